/*
 * Chooses the stack that a touched card goes to. Selected works out whether a tap is the second on
 * the same card, and IsSentOff and FindByItself rely on that answer, so it has to run before them.
 * FindTarget looks near the card instead, and both searches leave the decision to Takes, which
 * applies the rules of SolitaireRaycaster.
 */
namespace Quorzel;

/// <summary>Klondike by touch. A second tap sends a card to its foundation.</summary>
public sealed class SolitaireRaycastController : GameRaycastController
{
    const double DoubleTap = 0.5;

    CardController? lastTapped;
    double tappedAt;
    bool doubleClickMode;

    protected override bool SelectsByStack => SolitaireHelper.IsSmartMatchingEnabled();

    protected override bool IsSentOff => doubleClickMode;

    protected override void Selected(CardController card)
    {
        // The last tap must be read here before the next line replaces it. A double tap clears it,
        // so taps on one card at 10.0, 10.3 and 10.5 count as single, double and single.
        doubleClickMode = card == lastTapped && Time.SinceStart - tappedAt < DoubleTap;
        (lastTapped, tappedAt) = doubleClickMode ? (null, 0) : (card, Time.SinceStart);
    }

    /// <summary>
    /// Sorting by name makes the choice repeatable where several foundations would do, as for an
    /// ace when all are empty.
    /// </summary>
    protected override PatienceStacker? FindByItself(CardController card) =>
        doubleClickMode
            ? Object
                .GetAllInChildren<SolitaireFoundationStacker>(includeInactive: false)
                .OrderBy(stack => stack.Object.Name, StringComparer.Ordinal)
                .FirstOrDefault(stack => Takes(stack, card))
            : null;

    protected override PatienceStacker? FindTarget(CardController card)
    {
        if (!SolitaireHelper.IsSmartMatchingEnabled())
            return StackBelow(card) is { } below && Takes(below, card) ? below : null;
        // Foundations must also be near enough: a squared distance of 5 is about 2.24 units. The
        // first stack that fits wins, in the order StacksAround gives.
        return StacksAround(card, SolitaireHelper.SmartMatchingSphereRadius)
            .FirstOrDefault(stack =>
                Takes(stack, card)
                && (
                    stack is not SolitaireFoundationStacker
                    || DistanceSquared(stack, card) <= SolitaireHelper.SmartMatchingDetectionDistance
                )
            );
    }

    protected override string? RuleFor(PatienceStacker stack) =>
        stack switch
        {
            SolitaireFoundationStacker => "ingame.solitaire.rule.foundation",
            SolitaireTableauStacker => CardsOf(stack).Count == 0 ? "ingame.solitaire.rule.empty" : "ingame.solitaire.rule.column",
            _ => null,
        };

    bool Takes(PatienceStacker stack, CardController card)
    {
        if (stack == Source)
            return false;
        // The last card is the top one; an empty stack gives null, which the rules treat as a case
        // of its own.
        var top = CardsOf(stack).LastOrDefault();
        return stack switch
        {
            SolitaireTableauStacker => SolitaireRaycaster.CanDropToTableauStack(card, top),
            SolitaireFoundationStacker => SolitaireRaycaster.CanDropToFoundationStack(card, top, Pile.Count),
            _ => false,
        };
    }
}
