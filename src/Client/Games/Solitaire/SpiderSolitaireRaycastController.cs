/*
 * Decides on which column a dragged card lands and which card then moves. FindTarget and CardFor
 * both go through Fitting, which has SpiderSolitaireHelper.GetValidCard try the cards against the
 * last card of the column, so the target and the card sent agree.
 */
namespace Quorzel;

/// <summary>Spider by touch. Whatever is taken, the whole run that fits goes along.</summary>
public sealed class SpiderSolitaireRaycastController : GameRaycastController
{
    const float Reach = 1.5f;

    protected override bool SelectsByStack => SignedIn.Settings is { spider_solitaire_smart_selection: true };

    protected override PatienceStacker? FindTarget(CardController card) =>
        SignedIn.Settings is { spider_solitaire_smart_matching: true }
            ? StacksAround(card, Reach).FirstOrDefault(stack => Fitting(stack, card) is not null)
        : StackBelow(card) is { } below && Fitting(below, card) is not null ? below
        : null;

    protected override CardController CardFor(PatienceStacker stack, CardController card) => Fitting(stack, card) ?? card;

    protected override string? RuleFor(PatienceStacker stack) =>
        stack is SpiderSolitaireTableauStacker ? "ingame.spider_solitaire.rule" : null;

    /// <summary>
    /// An empty column has no last card, so there the dragged card itself fits, if it is open.
    /// </summary>
    CardController? Fitting(PatienceStacker stack, CardController card) =>
        stack is SpiderSolitaireTableauStacker && stack != Source
            ? SpiderSolitaireHelper.GetValidCard(card, CardsOf(Source!), CardsOf(stack).LastOrDefault())
            : null;
}
