using Quorzel.Interface;

namespace Quorzel;

/// <summary>What a seat stands for in this round: the bidder's suit, caller, "with", dash and risks. The plate below has the tricks.</summary>
sealed class EstimationPlayerHandInfo : StateWidget
{
    protected override string[] events { get; } =
    [.. PlayerHandInfo.Declarations, "change:gs:hs", "change:gs:hs:estimations", "change:gs:hs:bid_suit"];

    /// <summary>The screen seat.</summary>
    public required int Index { get; init; }

    public required RoundedImage ground { get; init; }
    public required Label stateInfoText { get; init; }
    public required ContractMark suitImage { get; init; }

    public static SceneObject Build(int screenSeat)
    {
        var (face, text, suit) = (HandInfoBadge.Face(), Theme.ButtonS.Label(Theme.BrassLight), new ContractMark(HandInfoBadge.SuitSize));
        return HandInfoBadge.Build(
            new EstimationPlayerHandInfo
            {
                Index = screenSeat,
                ground = face,
                stateInfoText = text,
                suitImage = suit,
            },
            face,
            text,
            suit
        );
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
