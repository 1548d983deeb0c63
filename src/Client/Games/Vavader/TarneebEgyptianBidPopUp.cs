/*
 * Runs the popup in which a player bids a level and a suit, passes, doubles or confirms. Change
 * starts over through Restore only when the bidding values in the store differ from those last
 * seen. Restore has Init copy the store into fields, and the render methods then work from these
 * fields alone. ChooseBid and ChooseSuit keep the pick in newBid and newSuit and refresh the
 * opposite row and the call button. Each answer goes out through Send, which also hides the popup.
 */
using System.Globalization;
using Newtonsoft.Json.Linq;
using Quorzel.Interface;

namespace Quorzel;

/// <summary>Asks for a level and a suit, offers to double the bid of the others, and to stand by one's own.</summary>
sealed partial class TarneebEgyptianBidPopUp : StateWidget
{
    /// <summary>
    /// Sun is a real choice and is sent like any suit; NoSuit only says that nothing has been
    /// picked or bid.
    /// </summary>
    const int Sun = -1,
        NoSuit = 4,
        HighestLevel = 7;
    const float Glide = 0.3f;

    /// <summary>Lowest first. All that is counted by suit is in this order.</summary>
    static readonly int[] suits = [3, 2, 0, 1, Sun];

    // Whoever is asked twice in a row keeps the popup.
    protected override string[] events { get; } =
    ["change:gs", "change:gs:hs:next_bidder", "change:gs:hs:bid", "change:gs:hs:bid_suit", "change:gs:multiplier"];

    /// <summary>
    /// The lowest level open to each suit, in the order of suits. A value above HighestLevel means
    /// that the suit cannot be bid.
    /// </summary>
    List<int> minBids = [];
    string question = "";
    int newBid,
        newSuit = NoSuit,
        currentBid,
        currentSuit,
        bidder,
        nextBidder,
        realIndex,
        multiplier;
    /// <summary>
    /// RenderCallButton sets confirms along with the button's label and Call reads it, so that a
    /// press sends what the label says.
    /// </summary>
    bool outOfCall,
        confirms;

    public required SceneObject bidSelector { get; init; }
    public required SceneObject suitSelector { get; init; }
    public required GenericButton callButton { get; init; }
    public required GenericButton doubleButton { get; init; }
    public required GenericButton passButton { get; init; }

    /// <summary>In the order of <see cref="suits"/>.</summary>
    public required GenericButton[] suitsButtons { get; init; }

    /// <summary>From the first level on.</summary>
    public required GenericButton[] bidsButtons { get; init; }

    bool amIBidder => bidder == realIndex;

    /// <summary>Nothing goes over it.</summary>
    bool sun_7 => (currentSuit, currentBid) == (Sun, HighestLevel);

    static string Question =>
        string.Join(
            ' ',
            new[] { "hs.next_bidder", "hs.bidder", "hs.bid", "hs.bid_suit", "multiplier" }.Select(key => GameStore.Read(key).ToText())
        );

    /// <summary>
    /// Partners sit at seats of equal parity. A bidder of -1 means that nobody has bid, and then it
    /// is nobody's team.
    /// </summary>
    bool IsBidderInMyTeam => bidder >= 0 && bidder % 2 == realIndex % 2;

    /// <summary>What the player has picked stays until something else is asked.</summary>
    public override void Change()
    {
        if (question != Question)
            Restore();
    }

    protected override void Restore()
    {
        question = Question;
        Init();
        // A seat that is out of the call is not asked: while nothing is doubled a pass is sent for
        // it at once, otherwise the popup just closes.
        if (outOfCall)
        {
            if (multiplier == 1)
                Pass();
            else
                Object.SetActive(false);
            return;
        }
        // No new bid is possible once the bid is doubled, for an opponent whose turn it is not and
        // who may only double, or over a sun at level 7 held by someone else.
        if (multiplier == 2 || (!IsBidderInMyTeam && realIndex != nextBidder) || (sun_7 && !amIBidder))
            DisableAllBidsAndSuits();
        else
            RenderBidsAndSuits();
        Object.Find("Title")!.Get<LocalizedText>()!.Term =
            multiplier == 2 ? "games.bid.doubled"
            : realIndex != nextBidder ? "games.bid.may_double"
            : "games.bid.title";
        RenderDoubleButton();
        RenderCallButton();
        // The bidder does not pass when his turn comes round again; he confirms his bid or raises
        // it.
        passButton.Interactable = multiplier == 1 && realIndex == nextBidder && !amIBidder;
    }

    protected override void WhenCreated()
    {
        passButton.Clicked.AddListener(Pass);
        doubleButton.Clicked.AddListener(() => Send(new() { ["action"] = "double" }));
        callButton.Clicked.AddListener(Call);
        for (var i = 0; i < suitsButtons.Length; i++)
        {
            // A for loop has one variable for all its rounds, so without this copy each handler
            // would see its final value, one past the last button.
            var place = i;
            suitsButtons[i].Clicked.AddListener(() => ChooseSuit(place));
        }
        for (var i = 0; i < bidsButtons.Length; i++)
        {
            var level = i + 1;
            bidsButtons[i].Clicked.AddListener(() => ChooseBid(level));
        }
    }

    void Init()
    {
        bidSelector.SetActive(false);
        suitSelector.SetActive(false);
        (newBid, newSuit) = (0, NoSuit);
        realIndex = GameStore.GetMyIndex();
        outOfCall = (bool)GameStore.ReadFromArray($"out_of_call.{realIndex}", false)!;
        multiplier = (int)GameStore.Read("multiplier", 1);
        nextBidder = (int)GameStore.Read("hs.next_bidder", -1);
        bidder = (int)GameStore.Read("hs.bidder", -1);
        currentBid = TarneebEgyptian.LevelOf((int)GameStore.Read("hs.bid", 0));
        currentSuit = (int)GameStore.Read("hs.bid_suit", NoSuit);
        // The store gives tricks, the popup works in levels. Without min_bid the list is empty,
        // Propose returns -1 and the bids stay disabled.
        minBids = [.. (GameStore.Read("min_bid") ?? new JArray()).Select(tricks => TarneebEgyptian.LevelOf((int)tricks))];
    }

    void DisableAllBidsAndSuits()
    {
        foreach (var button in suitsButtons.Concat(bidsButtons))
            button.Interactable = false;
    }

    /// <summary>Proposes the lowest bid that is possible, and shows what else is.</summary>
    void RenderBidsAndSuits()
    {
        var place = Propose();
        // Propose may already have set a level above 7, so the pick is cleared too; otherwise the
        // call button would take it for a valid one.
        if (place < 0 || newBid > HighestLevel)
        {
            (newBid, newSuit) = (0, NoSuit);
            DisableAllBidsAndSuits();
            return;
        }
        // Suits from the proposed one upwards are open. When sun stands, sun is proposed again at
        // a higher level, and lower suits open as well if that level reaches their minimum.
        for (var i = 0; i < suitsButtons.Length; i++)
            suitsButtons[i].Interactable = i >= place || (currentSuit == Sun && newBid >= minBids[i] && !amIBidder);
        for (var i = 0; i < bidsButtons.Length; i++)
            bidsButtons[i].Interactable = i + 1 >= newBid;
        // A proposal is marked at once; only the player's own choices glide.
        Mark(suitSelector, suitsButtons[place], 0);
        Mark(bidSelector, bidsButtons[newBid - 1], 0);
    }

    /// <returns>The place of the suit; below 0 if nothing is possible.</returns>
    int Propose()
    {
        // The code below and the choose handlers index minBids by suit, so a shorter list must end
        // here.
        if (minBids.Count < suits.Length)
            return -1;
        var place = -1;
        // The bidder starts from his own standing bid, which makes the call button a confirmation
        // until he picks something higher.
        if (amIBidder)
        {
            (newBid, newSuit) = (currentBid, currentSuit);
            return Array.IndexOf(suits, currentSuit);
        }
        if (currentBid == 0)
        {
            place = minBids[^1] == 5 ? suits.Length - 1 : 0;
        }
        else
        {
            // Starts one suit above the standing one and stops at the first that can be bid at the
            // same level. With suit 2 at level 3 and minimums 4, 4, 3, 3, 3 it starts at place 2
            // and stops there, proposing level 3 in suit 0. When sun stands, Math.Min keeps the
            // search on sun.
            for (var next = Math.Min(Array.IndexOf(suits, currentSuit) + 1, suits.Length - 1); next < suits.Length; next++)
            {
                if (minBids[next] <= HighestLevel + 1)
                    place = next;
                if (currentBid >= minBids[next])
                    break;
            }
        }
        if (place >= 0)
            (newBid, newSuit) = (minBids[place], suits[place]);
        return place;
    }

    void ChooseBid(int level)
    {
        newBid = level;
        // With minimums 4, 4, 3, 3, 3, level 3 opens the last three suits and level 4 opens all
        // five.
        for (var i = 0; i < suitsButtons.Length; i++)
            suitsButtons[i].Interactable = newBid >= minBids[i] || IsOwn(newBid, suits[i]);
        Mark(bidSelector, bidsButtons[level - 1], Glide);
        RenderCallButton();
    }

    void ChooseSuit(int place)
    {
        newSuit = suits[place];
        // The reverse of ChooseBid: here the suit is fixed, and the levels from its minimum up are
        // open.
        for (var i = 0; i < bidsButtons.Length; i++)
            bidsButtons[i].Interactable = i + 1 >= minBids[place] || IsOwn(i + 1, newSuit);
        Mark(suitSelector, suitsButtons[place], Glide);
        RenderCallButton();
    }

    /// <summary>Bidders may stand by their bid, or go over it.</summary>
    bool IsOwn(int level, int suit) => amIBidder && level >= currentBid && suit == currentSuit;

    void RenderDoubleButton()
    {
        doubleButton.Text = multiplier == 1 ? "x2" : "x4";
        // Opponents of the bidder may double at 1, and his own side may redouble at 2. At 4
        // neither condition holds, so doubling ends there.
        doubleButton.Interactable = bidder >= 0 && multiplier == (IsBidderInMyTeam ? 2 : 1);
    }

    void RenderCallButton()
    {
        var stands = amIBidder && (newBid, newSuit) == (currentBid, currentSuit);
        confirms = stands || multiplier == 2;
        callButton.Object.GetInChildren<LocalizedText>(includeInactive: true)!.Term =
            stands ? "confirm"
            : multiplier == 2 ? "games.bid.confirm_double"
            : "games.bid.call";
        // After a double only the bidder himself can confirm. Otherwise both a level and a suit
        // are needed, and only the bidder gets past a sun at level 7.
        callButton.Interactable = stands || (multiplier == 2 ? amIBidder : newSuit != NoSuit && newBid != 0 && (amIBidder || !sun_7));
    }

    /// <summary>
    /// The level goes back to tricks for the store, so level 3 is sent as "9"; sun is sent as "-1".
    /// </summary>
    void Call() =>
        Send(
            confirms
                ? new() { ["action"] = "confirm" }
                : new()
                {
                    ["action"] = "bid",
                    ["bid"] = TarneebEgyptian.TricksOf(newBid).ToString(CultureInfo.InvariantCulture),
                    ["suit"] = newSuit.ToString(CultureInfo.InvariantCulture),
                }
        );

    void Pass() => Send(new() { ["action"] = "pass" });

    void Send(JObject action)
    {
        GameStore.UpdateGameState(action);
        Object.SetActive(false);
    }

    static void Mark(SceneObject selector, GenericButton chosen, float seconds)
    {
        selector.SetActive(true);
        // For a glide the selector keeps its position on the screen while it changes parent, so
        // that it sets off from the old button; otherwise it jumps straight to the middle of the
        // new one.
        selector.SetParent(chosen, keepWorldPose: seconds > 0);
        if (seconds > 0)
            selector.Transform.AnchoredMoveTo(default, seconds).Ease(Ease.OutCubic);
        else
            selector.Transform.AnchoredPosition = default;
    }
}
