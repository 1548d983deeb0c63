using Newtonsoft.Json.Linq;

[assembly: GameModule<Quorzel.Batak>(Colour = 0xFF7E1523)]

namespace Quorzel;

/// <summary>Everybody plays for himself, and the highest bidder names the trump.</summary>
public sealed partial class Batak : GuidedGame
{
    public override IEnumerable<TableChoice> Choices => [new("num_rounds", 3, 5, 9) { Usual = 5 }];

    static readonly string[] TarneebS = ["hearts", "spades", "diamonds", "clubs"];

    public override string TrumpSuit => SuitAt("hs.trump");

    public override GamesOrientationInfo Orientation(string name) => new(name, OrientationMode.Portrait, IsInNewSystem: false);

    public override TableSizes? Sizes => TableSizes.Cards;

    public override bool LaysTricksAside => true;

    protected override bool TellsPoints => true;

    public override string GetCurrentLB(bool suppressOwn)
    {
        var common = base.GetCurrentLB(false);
        if (common != "" || suppressOwn || !GameStore.IAmPlaying() || !GameStore.IsMyTurn())
            return common;
        if (GameStore.InState("bidding"))
            return (GameStore.Read("hs.finished_bidding") ?? new JArray()).All(seat => (bool?)seat == true) ? "" : "BidPopUp";
        return GameStore.InState("hand_more") && !GameStore.Exists("hs.trump") ? "TarneebPopUp" : "";
    }

    public override void ActionBubble()
    {
        if (GameStore.InState("bidding"))
            ShowBidding();
        else if (GameStore.WasInState("hand_more") && GameStore.Read("trump").ToText() is { Length: > 0 } trump)
        {
            EmitActionBubble(trump, Bidder, "image");
            PlayGameSound(TarneebS[(int)GameStore.Read("trump")!], true, 0);
        }
    }

    static int Bidder => (int)GameStore.Read("hs.bidder", -1);

    void ShowBidding()
    {
        if (GameStore.HasChanged("hs.bid"))
        {
            var bid = GameStore.Read("hs.bid").ToText();
            if (bid is "" or "0")
                return;
            EmitActionBubble(bid, Bidder, "text");
            PlayGameSound($"tarneeb_{bid}_tr", false, 0);
        }
        else if (GameStore.HasChanged("hs.finished_bidding"))
        {
            EmitActionBubble(I18n.TFixer("games.pass"), (int)GameStore.ReadOld("hs.player_turn", -1), "text");
            PlayGameSound("batak_pass", false, 0);
        }
    }
}
