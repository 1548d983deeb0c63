using Newtonsoft.Json.Linq;

[assembly: GameModule<Quorzel.Vavader>(Colour = 0xFF0E4A45)]

namespace Quorzel;

/// <summary>Two pairs of partners; the highest bidder names the trump. Seats 0 and 2 play against 1 and 3.</summary>
public partial class Vavader : Game
{
    const int Tricks = 13;

    public override bool ShouldHavePreDrop() => true;

    public override string GetCurrentLB(bool suppressOwn)
    {
        var common = base.GetCurrentLB(false);
        if (common != "" || suppressOwn || !GameStore.IAmPlaying() || !GameStore.InState("hand_more")
            || (int)GameStore.Read("hs.next_bidder", -1) != GameStore.GetMyIndex())
            return common;
        if (!IsBiddingOver(GameStore.Read("hs.finished_bidding")))
            return "BidPopUp";
        return GameStore.Exists("hs.tarneeb") ? "" : "TarneebPopUp";
    }

    /// <summary>Whoever can must follow the suit that was led.</summary>
    public override JObject InvalidCards()
    {
        var invalid = new JObject();
        if (!GameStore.InState("in_hand") || !GameStore.IsMyTurn() || GamesHelper.LedCard() is not { } led)
            return invalid;
        var suit = GamesHelper.CardSuit(led);
        var hand = GameStore.GetStack($"stack_p_{GameStore.GetMyIndex()}");
        if (!hand.Any(card => GamesHelper.CardSuit(card) == suit))
            return invalid;
        foreach (var card in hand.Where(card => GamesHelper.CardSuit(card) != suit))
            invalid[card["id"].ToText()] = true;
        return invalid;
    }

    protected static bool IsBiddingOver(JToken? finished) => finished?.All(seat => (bool?)seat == true) ?? true;
}
