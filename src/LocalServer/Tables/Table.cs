using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Accounts;

namespace Quorzel.LocalServer.Tables;

/// <summary>A table where one game is played: who sits there, whose time runs, and what its clients know.</summary>
sealed partial class Table
{
    readonly ServerState server;
    readonly GameSetup setup;
    readonly TableGame game;
    readonly Seat[] seats;
    bool started;
    bool closed;

    public Table(long id, GameSetup setup, TableGame game, Uri address, ServerState server)
    {
        Id = id;
        this.setup = setup;
        this.game = game;
        this.address = address;
        this.server = server;
        seats = [.. Enumerable.Range(0, game.Seats).Select(_ => new Seat())];
    }

    public long Id { get; }

    public GameSetup Setup => setup;

    public string State => closed ? TableState.Closed : started ? game.State : TableState.Waiting;

    public bool IsOver => State is TableState.Over or TableState.Closed;

    public bool HasFreeSeat => seats.Any(seat => seat.IsEmpty);

    /// <summary>Whether anyone who sits or watches here is connected.</summary>
    public bool IsAttended => seats.Select(seat => seat.Player?.Id).OfType<long>().Concat(watchers)
        .Any(player => server.Players.Of(player).Count > 0);

    public IEnumerable<Resident> Residents => seats.Select(seat => seat.Resident).OfType<Resident>();

    /// <summary>The seat of a player, or -1.</summary>
    public int SeatOf(Account player) => Array.FindIndex(seats, seat => seat.Player == player);

    /// <summary>Seats a player, on the first free seat when none is named.</summary>
    public bool Sit(Account player, int? wanted = null)
    {
        var index = wanted ?? Array.FindIndex(seats, seat => seat.IsEmpty);
        if (IsOver || index < 0 || index >= seats.Length || !seats[index].IsEmpty) return false;
        seats[index].Give(player);
        watchers.Remove(player.Id);
        Tell();
        return true;
    }

    /// <summary>Seats residents from the last seat on, so that the first stays with whoever starts the game.</summary>
    public void Invite(IEnumerable<Resident> residents)
    {
        foreach (var resident in residents)
        {
            var index = Array.FindLastIndex(seats, seat => seat.IsEmpty);
            if (index >= 0) seats[index].Give(resident);
        }
    }

    public void FillWithResidents()
    {
        var free = Resident.All.Except(Residents).ToArray();
        server.Random.Shuffle(free);
        Invite(free);
    }

    public Outcome Act(Account player, JObject action)
    {
        var seat = SeatOf(player);
        var name = (string?)action["action"];
        if (name == "watch") watchers.Add(player.Id);
        if (seat < 0 || IsOver) return Outcome.Ignored;
        switch (name)
        {
            case "start":
                return Start(seat);
            case "leave":
                Leave(seat);
                return Outcome.Done;
            case "set_away" or "unset_away":
                return Mark(seat, () => seats[seat].IsAway = name == "set_away");
            case "unset_idle":
                return Mark(seat, () => seats[seat].IsIdle = false);
            default:
                if (!started) return Outcome.Ignored;
                var outcome = game.Act(seat, action);
                if (outcome == Outcome.Done) GoOn();
                return outcome;
        }
    }

    Outcome Start(int seat)
    {
        if (started || seat != Array.FindIndex(seats, other => !other.IsEmpty)) return Outcome.Ignored;
        FillWithResidents();
        started = true;
        game.Deal();
        GoOn();
        return Outcome.Done;
    }

    void Leave(int seat)
    {
        seats[seat].Give(started ? Resident.All.Except(Residents).First() : null);
        if (seats.All(other => other.Player is null)) closed = true;

        // The first to sit starts the game, which a resident never does.
        if (!started)
            foreach (var early in seats.TakeWhile(other => other.Player is null)) early.Give((Resident?)null);

        Tell();
        Plan();
    }

    Outcome Mark(int seat, Action change)
    {
        change();
        Tell();
        if (game.ToAct.Contains(seat)) Plan();
        return Outcome.Done;
    }
}
