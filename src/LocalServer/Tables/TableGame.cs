using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Accounts;

namespace Quorzel.LocalServer.Tables;

/// <summary>
/// One game at one table: its rules, what an opponent does, and what each seat may see.
/// The table does the rest: seats, time, opponents, and telling every client what changed.
/// </summary>
abstract class TableGame(GameSetup setup)
{
    readonly List<(JArray Command, int ExceptSeat)> announcements = [];

    protected GameSetup Setup { get; } = setup;

    protected Random Random => Setup.Random;

    public abstract int Seats { get; }

    /// <summary>Who plays in a seat; null for a resident. For games in which players use what they own.</summary>
    public Func<int, Account?> PlayerAt { get; set; } = static _ => null;

    /// <summary>The seat of whoever decides about the table, as long as he is the first who sits there.</summary>
    public Func<int> Host { get; set; } = static () => 0;

    /// <summary>How many tricks more than it should the computer bids in a seat, where a player has asked for it.</summary>
    public Func<int, int> BoldnessOf { get; set; } = static _ => 0;

    /// <summary>The table's "state" from the first deal on; "after_hands" ends the game.</summary>
    public string State { get; protected set; } = TableState.Dealing;

    /// <summary>When set, nobody acts and <see cref="Continue()"/> comes after it: time to see a trick, or a score.</summary>
    public TimeSpan? Pause { get; protected set; }

    /// <summary>The same for one seat, while the others play on: then <see cref="Continue(int)"/> comes after it.</summary>
    public virtual TimeSpan? OwnPause(int seat) => null;

    /// <summary>The seats that are to act. Each has a time of its own.</summary>
    public abstract IReadOnlyList<int> ToAct { get; }

    /// <summary>A seat that is asked something while another one is to move, or −1. No time runs for the answer.</summary>
    public virtual int Asked => -1;

    /// <summary>Whoever sits first in one game sits last in the next: for games of two in which it matters who begins.</summary>
    public virtual bool ChangesSeats => false;

    /// <summary>There is much to read before a move.</summary>
    public virtual bool NeedsTime => false;

    /// <summary>How much of the game has been played, from 0 to 100.</summary>
    public virtual int PercentCompleted => 0;

    /// <summary>Leaves to chance who deals first, where that is not for the rules to say.</summary>
    public virtual void DrawFirstDealer() { }

    /// <summary>Deals the next hand.</summary>
    public abstract void Deal();

    public abstract void Continue();

    public virtual void Continue(int seat) { }

    /// <summary>Does what the client of a seat asks, if the rules allow it.</summary>
    public abstract Outcome Act(int seat, JObject action);

    /// <summary>Whether somebody plays by this action, and doesn't only give up or ask for something.</summary>
    public virtual bool IsMove(JObject action) => true;

    /// <summary>Whether others play on without this seat, which has nothing more to do.</summary>
    public virtual bool IsDone(int seat) => false;

    /// <summary>The action of an opponent in this seat, as a client would send it.</summary>
    public abstract JObject Choose(int seat);

    /// <summary>
    /// For opponents who think for long: the same, but worked out on a copy of the position while other tables go on.
    /// Limit it by what is tried and not by time, or a seed no longer gives the same game.
    /// </summary>
    public virtual Func<JObject>? Ponder(int seat) => null;

    /// <summary>How many times as long as usual an opponent thinks.</summary>
    public virtual double Hesitation(int seat) => 1;

    /// <summary>How long an opponent in this seat waits at least, because there is something to be seen.</summary>
    public virtual TimeSpan WatchesFor(int seat) => TimeSpan.Zero;

    /// <summary>
    /// What an opponent is seen to do before this action, in the form in which clients tell each other, and how long each of it takes.
    /// </summary>
    public virtual IEnumerable<(JObject Gesture, TimeSpan Lasts)> LeadUpTo(int seat, JObject action) => [];

    /// <summary>
    /// The time that a seat has left by the game's own clock, if it has one. Nobody plays for a player then.
    /// </summary>
    public virtual TimeSpan? Clock(int seat) => null;

    /// <summary>Takes from the game's own clock what a seat has used.</summary>
    public virtual void Spend(int seat, TimeSpan time) { }

    /// <summary>The game's own clock has run out for a seat.</summary>
    public virtual void RunOut(int seat) { }

    /// <summary>Whether players may ever resign from this game.</summary>
    public virtual bool KnowsResigning => false;

    public virtual bool CanResign(int seat) => false;

    /// <summary>Ends the game by its own rules.</summary>
    public virtual void Resign(int seat) { }

    /// <summary>Ends the game with these scores, as testers wish.</summary>
    public virtual bool EndWith(IReadOnlyList<int> scores) => false;

    /// <summary>
    /// For each seat, who is to sit there from now on; null if nobody moves. All clients get the whole state then.
    /// </summary>
    public virtual IReadOnlyList<int>? TakeSeating() => null;

    /// <summary>Writes the game's part of the state as a viewer may see it.</summary>
    /// <remarks>Must work before the first deal too. Everything that changes in a hand lies below "hs".</remarks>
    public abstract void Describe(JObject state, Viewer viewer);

    /// <summary>Writes what runs on by itself.</summary>
    /// <param name="left">What each seat has left of its time; null where none runs.</param>
    public virtual void DescribeClocks(JObject state, IReadOnlyList<TimeSpan?> left) { }

    /// <summary>Whether a change here is only time that has passed. Clients hear of it when clocks may have stopped or begun.</summary>
    public virtual bool IsRunningClock(string path) => false;

    public virtual bool StartsClocks(string path) => path == "state";

    /// <summary>
    /// Whether what lies at this path, such as "hs.stacks", travels piece by piece, so that clients hear of each.
    /// </summary>
    public virtual bool IsSentInPieces(string path) => false;

    /// <summary>
    /// Whether "hs.player_turn" goes along with a change here. Clients draw most games anew when they hear of the turn.
    /// </summary>
    public virtual bool BringsTurn(string path) => true;

    /// <summary>The state's "final_result".</summary>
    /// <param name="scores">By seat.</param>
    /// <param name="winners">Null until the game is over; nobody when it is drawn.</param>
    protected static JObject FinalResult(IReadOnlyList<int> scores, IReadOnlyCollection<int>? winners)
    {
        JArray SeatsWhere(bool won) =>
            new(
                scores
                    .Select((score, seat) => new JArray(seat, score))
                    .Where((_, seat) => winners is not null && winners.Contains(seat) == won)
            );
        return new()
        {
            ["winners"] = SeatsWhere(true),
            ["losers"] = SeatsWhere(false),
            ["draw"] = winners is { Count: 0 },
        };
    }

    /// <summary>Adds a command to the next batch, for all but one seat: a client has already played its own move.</summary>
    protected void Announce(JArray command, int exceptSeat = -1) => announcements.Add((command, exceptSeat));

    public IReadOnlyList<(JArray Command, int ExceptSeat)> TakeAnnouncements()
    {
        var taken = announcements.ToArray();
        announcements.Clear();
        return taken;
    }
}
