/*
 * Sets up the game for four in two partnerships and decides which question the player sees while
 * bidding. GetCurrentLB lets the common popups go first, then asks the seat to move for a bid, and
 * once bidding is over for the trump.
 */
using Newtonsoft.Json.Linq;

[assembly: GameModule<Quorzel.Vavader>(Colour = 0xFF0E4A45)]

namespace Quorzel;

/// <summary>Two pairs of partners; the highest bidder names the trump. Seats 0 and 2 play against 1 and 3.</summary>
public partial class Vavader : TrickGame
{
    /// <summary>
    /// Also tells when a bid is lost: a bid of 9 fails once the other side has more than 13 - 9 = 4
    /// tricks.
    /// </summary>
    const int Tricks = 13;

    public override bool ShowsCardBacks => true;

    public override IEnumerable<TableChoice> Choices =>
        [
            new("final_score", 31, 41, 61)
            {
                Term = "create_game.final_score",
                For = ChosenFor.NewTable | ChosenFor.Competition,
                Otherwise = 31,
                IsForWholeGames = true,
            },
        ];

    public override bool HasBiddingPartners => true;

    public override string GetCurrentLB(bool suppressOwn)
    {
        var common = base.GetCurrentLB(false);
        if (
            common != ""
            || suppressOwn
            || !GameStore.IAmPlaying()
            || !GameStore.InState("hand_more")
            || (int)GameStore.Read("hs.next_bidder", -1) != GameStore.GetMyIndex()
        )
            return common;
        if (!IsBiddingOver(GameStore.Read("hs.finished_bidding")))
            return "BidPopUp";
        return GameStore.Exists("hs.tarneeb") ? "" : "TarneebPopUp";
    }

    /// <summary>
    /// A missing or empty list counts as over; a single seat that isn't true keeps the bidding
    /// open.
    /// </summary>
    protected static bool IsBiddingOver(JToken? finished) => finished?.All(seat => (bool?)seat == true) ?? true;
}
