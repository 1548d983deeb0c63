/*
 * Shows the small panels that describe a hand, laid over a table of the chosen module. Show opens
 * the table first, then builds the panels and hangs them on the table's own object.
 */
using Quorzel.Look;

[assembly: Samples<DealSamples>]

namespace Quorzel.Look;

/// <summary>What tells of the hand that is played, for games to put on their tables.</summary>
sealed class DealSamples : ISamples
{
    public static Dictionary<string, Action> All =>
        new()
        {
            ["deal"] = () => Show("Vavader", """{"dealer":3}"""),
            ["deal_contract"] = () =>
                Show(
                    "Trix",
                    """{"dealer":1,"partnering":false,"overall_scores":[-15,-155,40,-370],"current_hand":"Games::Trix::Queens"}"""
                ),
        };

    static void Show(string module, string state)
    {
        new TableSample
        {
            Module = module,
            State = state,
            Trick = [],
            Hand = """{"stacks":{"stack_deck":{"contains_new":[{"id":50,"val":-1},{"id":51,"val":-1}]}}}""",
        }.Open();
        // Only works after Open, since the table's controller has to be in the scene to be found.
        var cloth = Scenes.FindFirst<TableUIController>()!.Object;
        var bidding = BiddingInfo.Build();
        bidding.Transform.Size = new(220, 114);
        var partners = PartnersGameScore.Build();
        partners.Transform.AnchoredPosition = new(0, 170);
        partners.Transform.Size = new(560, 114);
        cloth.Children.Add(partners);
        // Panels alternate between x -130 and 130 while y falls by 110. The step after 290 is 220,
        // so the heights run 400, 290, 70, -40, -150, -260, and the partners' score at 170 fits in
        // the gap.
        var (x, y) = (-130, 400);
        foreach (
            var part in (SceneObject[])
                [
                    SuitBiddingInfo.Build(),
                    bidding,
                    DealerNameUI.Build(),
                    CardsLeft.Build(),
                    StackCardsCounter.Build("stack_p_1"),
                    StackCardsCounter.Build("stack_p_1", 5),
                ]
        )
        {
            part.Transform.AnchoredPosition = new(x, y);
            cloth.Children.Add(part);
            (x, y) = (-x, y - (y == 290 ? 220 : 110));
        }
    }
}
