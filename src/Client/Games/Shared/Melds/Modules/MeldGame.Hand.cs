using Newtonsoft.Json.Linq;

namespace Quorzel;

// The player's own hand: its order, and the melds that lie in it.
public abstract partial class MeldGame
{
    /// <summary>The hand that the order belongs to. The next one has the same ids.</summary>
    (long? Game, string Round) ordered;

    /// <summary>The term of what is said to whoever wants to lay down melds and has none.</summary>
    public virtual string NoMeldHint => "hand.no_summation_down";

    /// <summary>Whether nobody is asked which melds to lay down when there is only one.</summary>
    public virtual bool LaysSingleMeldAtOnce => false;

    /// <summary>Whether melds of more than five cards are laid down as they are.</summary>
    protected virtual bool KeepsLongMelds => SignedIn.Settings is not { hand_divide_melds_over_five: true };

    /// <summary>How many cards of a new hand lie in the upper of two rows.</summary>
    protected virtual int UpperRow(int cards) => cards / 2;

    /// <summary>Only melds whose cards lie side by side in one row, in their sequence.</summary>
    public override List<List<JToken>> GetPossibleGroups()
    {
        RestoreStack();
        List<JToken> hand = [.. GameStore.GetStack(MyHand)];
        var layout = MeldUIController.ins?.MyStackSortingController;
        layout?.CountRows(hand.ConvertAll(static card => (int)card["id"]!), UpperRow(hand.Count));
        var upper = Math.Clamp(layout?.upperRowCount ?? 0, 0, hand.Count);
        return [.. MeldsIn(hand[..upper]), .. MeldsIn(hand[upper..])];
    }

    /// <summary>The cards of a stack. Those of the player's own melds bear the colour of their meld.</summary>
    public override List<JToken> GetStackCards(string stkName, string realStackName)
    {
        if (realStackName != MyHand)
            return [.. GameStore.GetStack(realStackName)];
        var melds = GetPossibleGroups();
        return
        [
            .. GameStore
                .GetStack(MyHand)
                .Select(card =>
                {
                    var shown = card.DeepClone();
                    shown["corner"] = melds.FindIndex(meld => meld.Contains(card)) is >= 0 and var meld
                        ? DesignConsts.CARDS_CORNERS[meld % DesignConsts.CARDS_CORNERS.Length]
                        : "";
                    return shown;
                }),
        ];
    }

    /// <summary>Puts the hand into the order in which the player has left it. New cards come last.</summary>
    public void RestoreStack()
    {
        var present = (GameStore.GameID, GameStore.Read("round").ToText());
        if (ordered != present)
            stackOrder.Clear();
        ordered = present;
        if (stackOrder.Count == 0)
            return;
        var hand = GameStore.GetStack(MyHand);
        hand.ReplaceAll(
            hand.OrderBy(card => stackOrder.IndexOf((int)card["id"]!) is >= 0 and var place ? place : int.MaxValue).ToArray<object>()
        );
    }

    /// <summary>None among the closed cards that watchers see, which are all equal.</summary>
    List<List<JToken>> MeldsIn(List<JToken> row) =>
        row.TrueForAll(static card => (int)card["val"]! == CardController.Closed)
            ? []
            : [.. Rules.FindIn(row.ConvertAll(CardOf), KeepsLongMelds ? int.MaxValue : LongestMeld).Select(range => row[range])];
}
