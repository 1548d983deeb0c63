using Newtonsoft.Json.Linq;
using Quorzel.Interface;

namespace Quorzel;

/// <summary>What the bidder has undertaken: the bid and its contract.</summary>
sealed class BiddingInfo : StateWidget
{
    const float PictureSize = 72;

    protected override string[] events { get; } = PlayerHandInfo.Declarations;

    public required ContractMark suitImage { get; init; }
    public required Label text { get; init; }

    /// <summary>A panel for the corners of a table.</summary>
    public static SceneObject Build()
    {
        var (mark, text) = (new ContractMark(PictureSize), Theme.Headline1.Label(Theme.BrassLight));
        text.Wraps = false;
        return new ContractPanel("Bidding", new BiddingInfo { suitImage = mark, text = text })
        {
            Children = { new Words("Bid", text), mark },
        };
    }

    public override void Change()
    {
        var info = GameStore.Read("hs.bidder") is JValue { Type: JTokenType.Integer } bidder
            ? GameStore.gameModule?.PlayerHandInfo((int)bidder)
            : null;
        var (bid, suit) = (info?["hand_info"].ToText() ?? "", info?["suit"].ToText() ?? "");
        // What may still be outbid stands at its seat only.
        var isSettled = bid != "" && suit != "" && !GameStore.InState("hand_more");
        Object.Get<RoundedImage>()!.Enabled = isSettled;
        text.Text = isSettled ? RunTimeTextFixer.Fix(bid) : "";
        suitImage.Object.SetActive(isSettled);
        suitImage.Show(suit);
    }
}
