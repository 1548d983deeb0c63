using Newtonsoft.Json.Linq;

namespace Quorzel.LocalServer.Tables;

/// <summary>
/// One game at one table: its rules, what a simple opponent does, and what each seat may see.
/// The table does the rest: seats, time, opponents, and telling every client what changed.
/// </summary>
abstract class TableGame(GameSetup setup)
{
    readonly List<(JArray Command, int ExceptSeat)> announcements = [];

    protected GameSetup Setup { get; } = setup;

    public abstract int Seats { get; }

    /// <summary>The table's "state" from the first deal on; "after_hands" ends the game.</summary>
    public string State { get; protected set; } = TableState.Dealing;

    /// <summary>When set, nobody acts and <see cref="Continue"/> comes after it: time to see a trick, or a score.</summary>
    public TimeSpan? Pause { get; protected set; }

    /// <summary>The seats that are to act.</summary>
    public abstract IReadOnlyList<int> ToAct { get; }

    /// <summary>Deals the next hand.</summary>
    public abstract void Deal();

    public abstract void Continue();

    /// <summary>Does what the client of a seat asks, if the rules allow it.</summary>
    public abstract Outcome Act(int seat, JObject action);

    /// <summary>The action of a simple opponent in this seat, as a client would send it.</summary>
    public abstract JObject Choose(int seat);

    /// <summary>Writes the game's part of the state as a seat may see it; a watcher's seat is -1.</summary>
    /// <remarks>Must work before the first deal too. Everything that changes in a hand lies below "hs".</remarks>
    public abstract void Describe(JObject state, int viewer);

    /// <summary>Adds a command to the next batch, for all but one seat: a client has already played its own move.</summary>
    protected void Announce(JArray command, int exceptSeat) => announcements.Add((command, exceptSeat));

    public IReadOnlyList<(JArray Command, int ExceptSeat)> TakeAnnouncements()
    {
        var taken = announcements.ToArray();
        announcements.Clear();
        return taken;
    }
}
