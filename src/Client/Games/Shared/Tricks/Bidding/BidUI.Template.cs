/*
 * Builds the corner that shows the contract, and hands its parts to the BidUI component, whose
 * Change later fills, shows and hides them. A narrow corner gets less width for the name and lets
 * its label give way to the bid.
 */
using Quorzel.Interface;

namespace Quorzel;

sealed partial class BidUI
{
    const float SuitSize = 72,
        NameWidth = 200,
        NarrowName = 130,
        SmallestName = 24;

    /// <summary>For the templates of games.</summary>
    /// <param name="isNarrow">The scores beside it leave little room.</param>
    public static SceneObject Build(bool isNarrow = false)
    {
        var (number, name) = (Theme.Headline1.Label(Theme.BrassLight), Theme.Title3.Label(Theme.Ivory));
        var progress = Theme.Title3.Label(Theme.BrassLight);
        number.Wraps = name.Wraps = progress.Wraps = false;
        var bid = new Words("Bid", number);
        var bidder = new Words("Bidder", name);
        var none = new Words("NoBid", Theme.Headline2.Label(Theme.Line, "–"));
        var suit = new ContractMark(SuitSize, "Suit");
        // Shown from the start unless the table is wide. In a narrow corner it is also the
        // placeholder, so Change and Reset switch it; otherwise they leave it alone.
        var label = new Words("Label", Theme.Caption1, Theme.Mist, wraps: true)
        {
            Object = { ActiveSelf = !TableLayout.Current.IsWide },
            Term = GameStore.gameModule?.ContractTerm ?? "",
        };
        return new ContractPanel(
            "BiddingCorner",
            new BidUI
            {
                bid = bid,
                bidder = bidder,
                progress = progress,
                suit = suit,
                none = none,
                placeholder = isNarrow ? label : null,
                nameWidth = isNarrow ? NarrowName : NameWidth,
            }
        )
        {
            Children = { label, none, bid, suit, bidder, new Words("Progress", progress) },
        };
    }
}
