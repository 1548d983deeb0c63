using Newtonsoft.Json.Linq;

namespace Quorzel;

/// <summary>A game where everybody plays a card to each trick, and may choose it before the turn comes.</summary>
public abstract class TrickGame : Game
{
    public override bool ShouldHavePreDrop() => true;

    /// <summary>Whoever can must follow the suit that was led.</summary>
    public override JObject InvalidCards()
    {
        var invalid = new JObject();
        if (!GameStore.InState("in_hand") || !GameStore.IsMyTurn() || GamesHelper.LedCard() is not { } led)
            return invalid;
        var suit = GamesHelper.CardSuit(led);
        var hand = GameStore.GetMyStack();
        if (!hand.Any(card => GamesHelper.CardSuit(card) == suit))
            return invalid;
        foreach (var card in hand.Where(card => GamesHelper.CardSuit(card) != suit))
            invalid[card["id"].ToText()] = true;
        return invalid;
    }

    /// <summary>A hand together with what its player has laid open of it, which is marked.</summary>
    protected static List<JToken> WholeHand(string realStackName)
    {
        var open = GameStore.GetStack($"stack_pv_{GameStore.GetStackNum(realStackName)}")
            .Select(card => (JToken)new JObject { ["val"] = card["val"], ["id"] = card["id"], ["doubled"] = true });
        return [.. GameStore.GetStack(realStackName).Concat(open).OrderBy(card => (int)card["val"]!)];
    }
}
