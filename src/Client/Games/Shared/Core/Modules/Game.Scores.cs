using Newtonsoft.Json.Linq;

namespace Quorzel.Games.Core;

public abstract partial class Game
{
    /// <summary>What a seat's badge says of the hand: {"hand_info", "suit"}.</summary>
    public virtual JObject? PlayerHandInfo(int playerIndex) => null;

    /// <summary>What stands at a seat's picture in place of that badge.</summary>
    public virtual SceneObject? SeatBadge(int screenSeat) => null;

    /// <summary>A seat's score in the hand: {"score", "state"}.</summary>
    public virtual JObject? PlayerHandScore(int playerIndex) => null;

    /// <summary>The same from "hs.scores", for games in which the highest score leads.</summary>
    protected static JObject? CountedScore(int seat)
    {
        if (GameStore.Read("hs.scores") is not JArray scores)
            return null;
        var values = scores.Select(score => (int)score).ToList();
        var mine = values[seat];
        return new JObject
        {
            ["score"] = mine,
            ["state"] =
                mine == values.Max() ? "winning"
                : mine == values.Min() ? "losing"
                : "",
        };
    }

    /// <summary>How many tricks were bid for the hand, and taken; none where that is not all that counts.</summary>
    protected virtual (int Bidder, int Bid, int Taken)? Contract => null;

    /// <summary>{"max", "min"} of scores that differ.</summary>
    public virtual JObject ScoresInfo(JArray scores)
    {
        var values = scores.Select(score => (float)score).ToList();
        return values.Distinct().Skip(1).Any() ? new JObject { ["max"] = values.Max(), ["min"] = values.Min() } : [];
    }

    /// <summary>Whether there are rounds to look back at, for which <see cref="GetRoundScores"/> is asked.</summary>
    public virtual bool HasScoreSheet => true;

    /// <summary>Scores are counted and shown.</summary>
    public virtual bool IsScored => true;

    /// <summary>The fewest points win, which newcomers don't expect.</summary>
    public virtual bool IsWonByFewest => false;

    /// <summary>Partners win together, but each has a score of his own.</summary>
    public virtual bool HasOwnScores => false;

    /// <summary>Each has a column of his own in the table of scores.</summary>
    public virtual bool ListsOwnScores => HasOwnScores;

    /// <summary>The scores are those of two sides, the player's own first.</summary>
    public virtual bool HasTwoScores => false;

    /// <summary>A round's label on that sheet is for players, and stands beside its number.</summary>
    public virtual bool TellsRoundLabel => true;

    /// <summary>The popup with the table of scores.</summary>
    public virtual string ScoresPopup => "Prefabs/Popups/Games/ScoresPopup";

    /// <summary>The rows of the score table: a label, then a cell {"score", …} for each column.</summary>
    public abstract List<List<JToken>> GetRoundScores();

    /// <summary>What a round was played for, in games with contracts; empty if there was no such round.</summary>
    public virtual string? ContractOfRound(int round) => null;

    /// <summary>What stands beside that contract's picture.</summary>
    public virtual string LabelOfRound(int round) => I18n.T(HandPictures.TermOf(ContractOfRound(round)!));

    public virtual bool HasPlayerScore() => true;

    /// <summary>The end has an effect of its own.</summary>
    public virtual bool HasCustomEffect() => false;

    public virtual bool HasConfettiPreSummary() => true;

    /// <summary>There is a last position to look at.</summary>
    public virtual bool HasBoard => false;

    /// <summary>Why the game has ended, in the player's language, where that needs to be told.</summary>
    public virtual string? EndReason() => null;

    /// <summary>Why another hand is dealt, in the player's language, where that needs to be told.</summary>
    public virtual string? WhyAnotherHand() => (bool)GameStore.Read("reseted_round", false) ? I18n.T("ingame.round_reset") : null;

    /// <summary>
    /// The end in the game's own way, once the winners have been honoured. Completes the popup, or switches it off, and
    /// that brings the summary.
    /// </summary>
    /// <param name="effectLasts">In seconds; 0 without an effect.</param>
    public virtual void Conclude(PreSummaryPopUp popup, float effectLasts) => popup.CompletePreSummary(effectLasts);
}
