using Quorzel.Interface;

namespace Quorzel;

/// <summary>What a seat stands for in this round: the bidder's suit, caller, "with", dash and risks. The plate below has the tricks.</summary>
sealed class EstimationPlayerHandInfo : StateWidget
{
    const float Height = 52, SuitSize = 40;

    protected override string[] events { get; } = [.. PlayerHandInfo.Declarations, "change:gs:hs", "change:gs:hs:estimations", "change:gs:hs:bid_suit"];

    /// <summary>The screen seat.</summary>
    public required int Index { get; init; }

    public required RoundedImage ground { get; init; }
    public required Label stateInfoText { get; init; }
    public required ContractMark suitImage { get; init; }

    public static SceneObject Build(int screenSeat)
    {
        var (text, suit) = (Theme.ButtonS.Label(Theme.BrassLight), new ContractMark(SuitSize));
        text.Wraps = false;
        var face = new RoundedImage { Color = Theme.Reef, Radius = Corners.Pill, OutlineColor = Theme.Night, OutlineWidth = 4, TakesRays = false };
        return new SceneObject("HandInfo")
        {
            Transform = { Size = new(0, Height) },
            Components =
            {
                face,
                new HorizontalGroup { Alignment = Alignment.MiddleCenter, Padding = new(12, 6), Spacing = 6 },
                new ReadingOrder(),
                new ContentFitter { Width = Fit.Preferred },
                new EstimationPlayerHandInfo { Index = screenSeat, ground = face, stateInfoText = text, suitImage = suit },
            },
            Children = { new SceneObject("Text") { Components = { text } }, suit },
        };
    }

    public override void Change()
    {
        var seat = GameStore.Exists(["num_players", "hs"]) ? GameStore.MapIndexToRealIndex(Index) : -1;
        var info = seat < 0 ? null : GameStore.gameModule?.PlayerHandInfo(seat);
        // The bid becomes the bidder's estimate.
        var bid = GameStore.InState("hand_more") ? info?["bid_info"].ToText() : "";
        var (text, suit) = ($"{bid} {info?["state_info"].ToText()}".Trim(), info?["suit"].ToText() ?? "");
        ground.Enabled = text != "" || suit != "";
        stateInfoText.Text = text;
        stateInfoText.Object.SetActive(text != "");
        suitImage.Object.SetActive(suit != "");
        suitImage.Show(suit);
    }
}
