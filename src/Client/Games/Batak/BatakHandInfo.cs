using Quorzel.Interface;
using SkiaSharp;

namespace Quorzel;

/// <summary>The tricks of a seat against those that it needs, and the trump at the bidder's.</summary>
sealed class BatakHandInfo : StateWidget
{
    protected override string[] events { get; } =
    [
        "change:gs",
        "change:gs:hs:states",
        "change:gs:state",
        "change:gs:hs:bid",
        "change:gs:hs:bidder",
        "change:gs:hs:trump",
        "change:gs:hs:num_eaten",
        "change:gs:hs:scores",
        "change:gs:hs:bids",
        "change:gs:eats",
        "change:gs:scores",
    ];

    /// <summary>The screen seat.</summary>
    public required int Index { get; init; }

    public required Label infoText { get; init; }
    public required ContractMark suitImage { get; init; }
    public required RoundedImage currentImage { get; init; }

    public static SceneObject Build(int screenSeat)
    {
        var (face, text, suit) = (HandInfoBadge.Face(), Theme.ButtonS.Label(Theme.Ivory), new ContractMark(HandInfoBadge.SuitSize));
        return HandInfoBadge.Build(
            new BatakHandInfo
            {
                Index = screenSeat,
                infoText = text,
                suitImage = suit,
                currentImage = face,
            },
            face,
            text,
            suit
        );
    }

    public override void Change()
    {
        var seat = GameStore.InState("in_hand") ? GameStore.MapIndexToRealIndex(Index) : -1;
        currentImage.Enabled = seat >= 0;
        infoText.Object.SetActive(seat >= 0);
        if (seat < 0)
        {
            suitImage.Object.SetActive(false);
            return;
        }
        var (info, score) = (GameStore.gameModule?.PlayerHandInfo(seat), GameStore.gameModule?.PlayerHandScore(seat));
        var suit = info?["suit"].ToText() ?? "";
        suitImage.Object.SetActive(suit != "");
        suitImage.Show(suit);
        var bid = info?["hand_info"].ToText() is { Length: > 0 } made ? made : "1";
        infoText.Text = $"{score?["score"].ToText() ?? "0"} / {bid}";
        currentImage.Color = ColorOf(score?["state"].ToText());
    }

    static SKColor ColorOf(string? state) =>
        state switch
        {
            "winning" => DesignConsts.LTOOSH_WIN,
            "losing" => DesignConsts.LTOOSH_LOSER,
            _ => Theme.Reef,
        };
}
