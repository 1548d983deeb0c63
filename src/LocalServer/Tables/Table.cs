using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Accounts;

namespace Quorzel.LocalServer.Tables;

/// <summary>A table where one game is played: who sits there, whose time runs, and what its clients know.</summary>
sealed partial class Table
{
    // Long enough to be seen to sit down.
    static readonly TimeSpan ResidentStarts = TimeSpan.FromSeconds(2);

    static readonly TimeSpan ResidentsWait = TimeSpan.FromSeconds(25);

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
        plans = new int[seats.Length + 1];
        game.PlayerAt = seat => seats[seat].Player;
        recording = new Recording(server.Time);
    }

    public long Id { get; }

    public GameSetup Setup => setup;

    public string State =>
        closed ? TableState.Closed : !started ? TableState.Waiting : IsPaused ? TableState.Paused : game.State;

    public bool IsOver => State is TableState.Over or TableState.Closed;

    /// <summary>Residents have opened it, for whoever comes.</summary>
    public bool IsHosted { get; init; }

    /// <summary>Nobody has opened it on purpose: once all seats are taken, the cards are dealt.</summary>
    public bool DealsWhenFull { get; init; }

    public bool IsPublic => setup.Password.Length == 0;

    /// <summary>Whether players wait here who would be content with such a game.</summary>
    public bool IsWaitingFor(GameSetup wanted) =>
        State == TableState.Waiting && IsPublic && !IsHosted && seats.Any(seat => seat.IsEmpty) && setup.IsLike(wanted);

    /// <summary>Whether anyone who sits or watches here still looks at it. Who goes home from the summary does not leave the table.</summary>
    public bool IsAttended => People.Any(player => server.Players.Of(player).Any(connection => connection.IsAt(Id)));

    /// <summary>All who sit or watch here, residents too.</summary>
    public IEnumerable<long> People => seats.Select(seat => seat.Taker?.Id).OfType<long>().Concat(watchers.Keys);

    IEnumerable<Account> FreeResidents => server.Accounts.Residents.Except(seats.Select(seat => seat.Resident).OfType<Account>());

    bool IsFull => !seats.Any(seat => seat.IsEmpty);

    // The first to sit, as clients see it too.
    int Creator => Array.FindIndex(seats, seat => !seat.IsEmpty);

    /// <summary>The seat of a player, or -1.</summary>
    public int SeatOf(Account player) => Array.FindIndex(seats, seat => seat.Player == player);

    /// <summary>A player has something new that the others may see.</summary>
    public void Refresh() => Tell();

    /// <summary>Seats a player, on the first free seat when none is named.</summary>
    public bool Sit(Account player, int? wanted = null)
    {
        var index = wanted ?? Array.FindIndex(seats, seat => seat.IsEmpty);
        if (IsOver || index < 0 || index >= seats.Length || !seats[index].IsEmpty) return false;
        seats[index].Give(player);
        known.Remove(index);
        watchers.Remove(player.Id);
        Tell();
        if (IsHosted) server.After(ResidentStarts, () => Start(Creator));
        DealWhenFull();
        return true;
    }

    /// <summary>Who plays alone is shown a task first, and begins when he has read it.</summary>
    void DealWhenFull()
    {
        if (!DealsWhenFull || !IsFull || seats.Length == 1 || server.Options.DealsAfter is not { } wait) return;
        server.After(wait, () =>
        {
            if (IsFull) Start(Creator);
        });
    }

    /// <summary>Whoever has not come by then finds the residents playing.</summary>
    public void StartWithoutPlayers()
    {
        if (server.Options.DealsAfter is not null) server.After(ResidentsWait, () => Start(Creator));
    }

    /// <summary>Seats a player of the game before, with the same neighbours and partner if that seat is still free.</summary>
    public bool SitAgain(Account player, Table before) => Sit(player, SeatAfter(before.SeatOf(player))) || Sit(player);

    /// <summary>Seats the residents of the game before as they sat there.</summary>
    public void InviteAgain(Table before)
    {
        for (var seat = 0; seat < seats.Length; seat++)
        {
            if (before.seats[seat].Resident is { } resident) seats[SeatAfter(seat)].Give(resident);
        }
        DealWhenFull();
    }

    /// <summary>Seats as many residents, or as there is room for, from the last seat on: the first stays with whoever starts the game.</summary>
    public void Invite(int most = int.MaxValue)
    {
        var free = FreeResidents.ToArray();
        server.Random.Shuffle(free);
        foreach (var resident in free.Take(Math.Min(most, seats.Length)))
        {
            var index = Array.FindLastIndex(seats, seat => seat.IsEmpty);
            if (index >= 0) seats[index].Give(resident);
        }
        DealWhenFull();
    }

    int SeatAfter(int seatBefore) => (seatBefore - (FirstSeatBefore ?? 0) + seats.Length) % seats.Length;

    public Outcome Act(Account player, JObject action)
    {
        var seat = SeatOf(player);
        var name = (string?)action["action"];
        if (name == "watch") Watch(player);
        if (name == "pass" && (bool?)action["refresh_time"] == true) return TellClocks(player);
        if (seat < 0 || IsOver) return Outcome.Ignored;
        switch (name)
        {
            case "start":
                if (IsForTesters) WishFor(action["cards_to_deal"]);
                return Start(seat);
            case "leave":
                Leave(seat);
                return Outcome.Done;
            case "set_away" or "unset_away":
                return Mark(seat, () => seats[seat].IsAway = name == "set_away");
            case "unset_idle":
                return Mark(seat, seats[seat].Return);
            default:
                return Manage(player, seat, name, action) ?? Play(seat, action);
        }
    }

    Outcome Play(int seat, JObject action)
    {
        if (!started) return Outcome.Ignored;

        // A card or a piece that its player has already seen move goes back.
        if (IsPaused) return (string?)action["action"] is "move" or "move_stone" or "move_pawn" ? Outcome.Refused : Outcome.Ignored;

        var outcome = game.Act(seat, action);
        if (outcome != Outcome.Done) return outcome;
        seats[seat].Return();
        GoOn(seat);
        return outcome;
    }

    public Outcome Start(int seat)
    {
        if (started || closed || seat != Creator) return Outcome.Ignored;
        Invite();
        started = true;
        setup.FitSpeed(isUnhurried: game.NeedsTime || seats.Count(other => other.Player is not null) < 2);
        game.Deal();
        GoOn();
        return Outcome.Done;
    }

    void Leave(int seat)
    {
        if (seats[seat].Player is { } player) Charge(player);
        Free(seat);
    }

    void Free(int seat)
    {
        seats[seat].Give(started ? FreeResidents.First() : null);
        if (!IsHosted)
        {
            if (seats.All(other => other.Player is null)) closed = true;

            // The first to sit starts the game, which a resident does only at a table of his own.
            if (!started)
                foreach (var early in seats.TakeWhile(other => other.Player is null)) early.Give(null);
        }

        Tell();
        Plan(seat);
        if (IsOver) End();
    }

    Outcome Mark(int seat, Action change)
    {
        change();
        Tell();
        Plan(seat);
        return Outcome.Done;
    }
}
