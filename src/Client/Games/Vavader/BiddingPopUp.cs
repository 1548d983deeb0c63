/*
 * Sets up the number buttons of a bidding popup each time it is enabled, and sends the answer as
 * an update of the game state. WhenEnabled hides the buttons first, then offers either the bids
 * open to the player's own score (Syrian 41 and 400) or those from 7 to 13, greyed up to the
 * standing bid. Bid and Pass both end in Send, which updates the state and hides the popup.
 */
using Newtonsoft.Json.Linq;
using Quorzel.Interface;

namespace Quorzel;

/// <summary>Asks the player how many tricks to bid. The buttons are made for the state in which it is shown.</summary>
public sealed partial class BiddingPopUp : Component
{
    const int Lowest = 7,
        Highest = 13,
        LowestForHighest = 10;

    public void Bid(int bid)
    {
        // In Tarneeb, 13 is refused until the standing bid is at least 10. At 9 the player gets a
        // remark and the popup stays open for another choice; at 10 the bid goes out.
        if (GameStore.IsTarneeb() && bid == Highest && (int)GameStore.Read("hs.bid", 0) < LowestForHighest)
        {
            Remark.Say("No13Before10", "ingame.errors.no_13_before_10", "error");
            return;
        }
        Send(new JObject { ["action"] = "bid", ["bid"] = bid });
    }

    /// <summary>
    /// A bid action without a number is the pass.
    /// </summary>
    public void Pass() => Send(new JObject { ["action"] = "bid" });

    protected override void WhenEnabled()
    {
        var (bids, pass, mustBid) = (Object.Find("Bids")!, Object.Find("PassButton")!, Object.Find("MustBid")!);
        var columns = GameStore.IsTarneeb() && OurSceneManager.GetActiveScene() == "InGame" && !TablePopup.IsTight ? 3 : 4;
        Arrange(columns);
        foreach (var button in bids.Children)
            button.SetActive(false);
        if (GameStore.IsTarneebSyrian41() || GameStore.IsTarneeb400())
        {
            // Everybody bids for himself, and nobody may pass.
            pass.SetActive(false);
            mustBid.SetActive(false);
            OfferByScore(bids);
            return;
        }
        var bid = (int)GameStore.Read("hs.bid", 0);
        for (var i = Lowest; i <= Highest; i++)
            Offer(bids.Children[i], i, isHigher: i > bid);
        // With no bid yet, the last player left cannot pass: of four players, once three have
        // finished, 3 < 3 fails and the button goes.
        pass.SetActive(bid >= 1 || GameStore.GetNumFinishedBidding() < GameStore.GetNumPlayers() - 1);
        mustBid.SetActive(!pass.ActiveSelf && columns == 3);
    }

    static void OfferByScore(SceneObject bids)
    {
        // A score of 29 gives 2, 57 gives 5 and 139 gives 13. From 140 on the result is 14, so the
        // loop below does not run and no button is offered.
        var lowest = (int)GameStore.ReadFromArray($"overall_scores.{GameStore.GetMyIndex()}", 0)! switch
        {
            < 30 => 2,
            > 139 => Highest + 1,
            var score => score / 10,
        };
        for (var bid = lowest; bid <= Highest; bid++)
        {
            if (bid != 6 || !GameStore.IsTarneebSyrian41())
                Offer(bids.Children[bid - 1], bid, isHigher: true);
        }
    }

    static void Offer(SceneObject button, int bid, bool isHigher)
    {
        button.SetActive(true);
        button.Get<Button>()!.Interactable = isHigher;
        button.Get<ButtonFace>()!.Surface = isHigher ? Theme.Buttons.Green : Theme.Buttons.SolidGrey;
        if (isHigher)
            button.Get<BidButton>()!.UpdateBid(bid);
    }

    void Send(JObject action)
    {
        GameStore.UpdateGameState(action);
        Object.SetActive(false);
    }
}
