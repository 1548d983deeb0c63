using System.Numerics;
using Newtonsoft.Json.Linq;

namespace Quorzel;

// Columns and foundations of games for one.
public sealed partial class StackSortingController
{
    const float BetweenDealt = 0.075f,
        BetweenCollected = 0.055f;

    /// <summary>The top card of a column has just been dealt: it waits for those before it.</summary>
    internal bool IsDealing { get; set; }

    /// <summary>Cards that lay there before are not to be seen flying.</summary>
    internal bool LaysAtOnce { get; set; }

    /// <summary>From one card of a column to the next, where either is closed.</summary>
    internal float closedSpacing { get; set; }

    /// <summary>From the first card of a column to the last. What would be longer lies closer.</summary>
    internal float room { get; set; } = float.PositiveInfinity;

    void LayDown(List<CardController> cards)
    {
        float Below(int card) => cards[card].Value < 0 || cards[card - 1].Value < 0 ? closedSpacing : spacing;
        var length = Enumerable.Range(1, cards.Count - 1).Sum(Below);
        var closeness = length > room ? room / length : 1;
        var y = 0f;
        for (var i = 0; i < cards.Count; i++)
        {
            if (i > 0)
                y -= Below(i) * closeness;
            if (cards[i].CardPositioning.IsCardFreeze)
                continue;
            var isDealt = IsDealing && i == cards.Count - 1;
            cards[i].CardPositioning.MoveToPos(new(0, y, 0), Glide, isDealt ? (Object.Name[^1] - '0') * BetweenDealt : 0);
            cards[i].CardRotating.RotateCard(0, Turn);
            cards[i].SetSortingOrder(2 * i + 2);
        }
        IsDealing = false;
    }

    /// <summary>They fly there one after the other when the server plays for the player, or a whole suit goes.</summary>
    void LayFoundation(List<CardController> cards)
    {
        var isWholeSuit = stackType == StacksType.SpiderFoundationStack;
        var isPlayedForMe = GameStore.Read("fake_turn") is JValue { Type: JTokenType.Integer } seat && (int)seat == GameStore.GetMyIndex();
        var between =
            isWholeSuit ? BetweenCollected
            : isPlayedForMe ? BetweenDealt
            : 0;
        var moved = 0;
        for (var i = 0; i < cards.Count; i++)
        {
            var card = cards[isWholeSuit ? cards.Count - 1 - i : i];
            card.SetSortingOrder(i + 1);
            if (card.CardPositioning.IsCardFreeze)
                continue;
            card.CardRotating.RotateCard(0, Turn);
            if (LaysAtOnce)
                card.CardPositioning.MoveToZeroPos();
            else if (card.Transform.LocalPosition != Vector3.Zero)
                card.CardPositioning.MoveToPos(Vector3.Zero, Glide, between * moved++);
        }
        LaysAtOnce = false;
    }
}
