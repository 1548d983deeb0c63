/*
 * Turns the game state into popups, sounds, bubbles and score rows for a game in which a bid has a
 * suit and can be doubled. The store counts bids in tricks, while players see and hear levels;
 * LevelOf and TricksOf convert between them. PlaySounds and ActionBubble work out what just
 * happened by comparing the state with the one before it, so they belong after an update. The
 * methods about rounds read track_scores, whose entries are arrays read by position.
 */
using System.Globalization;
using Newtonsoft.Json.Linq;

[assembly: GameModule<Quorzel.TarneebEgyptian>(Colour = 0xFF8C5C12)]

namespace Quorzel;

/// <summary>
/// A bid names the trump too, or sun for none, and the other side may double it. Bids are called by their level: the
/// tricks above six.
/// </summary>
public sealed class TarneebEgyptian : Vavader
{
    public override IEnumerable<TableChoice> Choices => [new("final_score", 31, 41) { Otherwise = 31 }];

    const int BelowLevels = 6;

    protected override (int Bidder, int Bid, int Taken)? Contract => TricksBid;

    static bool IsBidNew => GameStore.HasChanged("hs.bid") || GameStore.HasChanged("hs.bid_suit");

    /// <summary>
    /// 7 tricks are level 1 and 13 are level 7. 0 stays 0, so that "no bid" does not become -6;
    /// TricksOf has no such exception and needs a real level.
    /// </summary>
    internal static int LevelOf(int tricks) => tricks == 0 ? 0 : tricks - BelowLevels;

    internal static int TricksOf(int level) => level + BelowLevels;

    public override string GetCurrentLB(bool suppressOwn)
    {
        var popup = base.GetCurrentLB(false);
        // Any other popup of the base class goes first; only an empty answer or the bid popup is
        // decided on here.
        if (popup is not ("" or "BidPopUp"))
            return popup;
        if (!GameStore.IAmPlaying())
            return "";
        return !suppressOwn && GameStore.InState("hand_more") && MaySpeak() && !IsBiddingOver(GameStore.Read("hs.finished_bidding"))
            ? "BidPopUp"
            : popup;
    }

    /// <summary>Whoever is asked; his partner too, who may double the bid of the others.</summary>
    static bool MaySpeak()
    {
        // Partners have seats of the same parity. With bidder 0 and next 1, seats 1 and 3 may
        // speak. With bidder 0 and next 2, only seat 2 may, as seat 0 would be doubling its own
        // side.
        var (me, next, bidder) = (GameStore.GetMyIndex(), (int)GameStore.Read("hs.next_bidder", -1), (int)GameStore.Read("hs.bidder", -1));
        return next == me || (next >= 0 && bidder >= 0 && me % 2 == next % 2 && me % 2 != bidder % 2);
    }

    public override void PlaySounds(bool suppressOwn)
    {
        base.PlaySounds(true);
        if (suppressOwn || !GameStore.WasInState("hand_more"))
            return;
        // The order tells the events apart: a new bid comes first and a changed multiplier is
        // ruled out, so that a change in hs.finished_bidding counts as a pass only when nothing
        // else explains it.
        if (IsBidNew)
        {
            if ((int?)GameStore.Read("hs.bid") is { } bid)
                PlayGameSound(string.Create(CultureInfo.InvariantCulture, $"tarneeb_{LevelOf(bid)}"), true, 0);
        }
        else if (!GameStore.HasChanged("multiplier") && GameStore.HasChanged("hs.finished_bidding"))
        {
            PlayGameSound("pass", false, 0);
        }
    }

    public override void ActionBubble()
    {
        if (!GameStore.WasInState("hand_more"))
            return;
        // As in PlaySounds, the pass is tested last. Its bubble goes to the former next bidder,
        // since the turn has already moved on from whoever passed.
        if (IsBidNew)
            EmitActionBubble(
                LevelOf((int)GameStore.Read("hs.bid", 0)).ToString(CultureInfo.InvariantCulture),
                (int)GameStore.Read("hs.bidder", -1),
                "text"
            );
        else if (GameStore.HasChanged("multiplier") && (int)GameStore.Read("multiplier", 1) is > 1 and var multiplier)
            ShowDouble(multiplier);
        else if (GameStore.HasChanged("hs.finished_bidding"))
            EmitActionBubble(I18n.TFixer("games.pass"), (int)GameStore.ReadOld("hs.next_bidder", -1), "text");
    }

    public override SceneObject? SeatBadge(int screenSeat) => TarneebEgyptianPlayerHandInfo.Build(screenSeat);

    public override string? ContractOfRound(int round) => (RoundAt(round)?[3]).ToText();

    public override string LabelOfRound(int round)
    {
        // Rounds count from 0 but are shown from 1: round 0 with multiplier 2 reads "1.(label)
        // 2x". The round must exist; ContractOfRound is the one that allows for a missing entry.
        var (label, multiplier) = (RoundAt(round)![2].ToText(), (int)RoundAt(round)![5]!);
        return string.Create(CultureInfo.InvariantCulture, $"{round + 1}.({label})") + (multiplier > 1 ? $" {multiplier}x" : "");
    }

    public override List<List<JToken>> GetRoundScores() =>
        [
            .. Rounds.Select(hand =>
            {
                // The label comes first, then one cell for each score, the multiplier and the
                // contract. The status goes to the side of the seat in hand[1]: seat 3 gives 1 + 3
                // % 2 = 2, the second score.
                List<JToken> row = [hand[2]!, .. hand[0]!.Select(score => new JObject { ["score"] = score }), hand[5]!, hand[3]!];
                row[1 + (int)hand[1]! % 2]["status"] = hand[4];
                return row;
            }),
        ];

    static JArray Rounds => GameStore.Read("track_scores") as JArray ?? [];

    static JToken? RoundAt(int round) => Rounds.ElementAtOrDefault(round);

    void ShowDouble(int multiplier)
    {
        // Without a known seat there is no bubble, as it would have no place to appear.
        var by = (int)GameStore.Read("multiplier_changed_by", -1);
        if (by >= 0)
            EmitActionBubble(multiplier == 2 ? "x2" : "x4", by, "text");
    }
}
