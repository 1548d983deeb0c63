using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Accounts;

namespace Quorzel.LocalServer.Tables;

/// <summary>All tables, and the ways to them.</summary>
sealed class TableHall(ServerState server)
{
    const int RecordingsKept = 20;

    static readonly TimeSpan othersTake = TimeSpan.FromSeconds(5);

    /// <summary>A lost connection is usually found again sooner.</summary>
    static readonly TimeSpan UntilMissed = TimeSpan.FromSeconds(10);

    readonly List<Table> tables = [];
    readonly Dictionary<Table, Table> following = [];
    readonly Queue<(long Table, Recording Game)> recorded = [];
    readonly Dictionary<long, Recording> kept = [];

    long NextId() => server.Files.NextNumber("tables", after: 4710);

    /// <summary>Others play some seats from now on, also those that are asked already.</summary>
    public void PlanAnew()
    {
        foreach (var table in tables.Where(static table => table.State == TableState.Playing))
            table.PlanAll();
    }

    public Table? Find(long id) => tables.Find(table => table.Id == id);

    /// <summary>What a feature has opened a table for; null unless it is this.</summary>
    /// <param name="table">Its id, as clients send it.</param>
    public T? OccasionOf<T>(JToken? table)
        where T : class => long.TryParse($"{table}", out var id) ? Find(id)?.Setup.Occasion as T : null;

    /// <summary>The table where a player's game is still on.</summary>
    public Table? Of(Account player) => tables.Find(table => !table.IsOver && table.SeatOf(player) >= 0);

    /// <summary>A connection of the player has ended, perhaps with his program.</summary>
    public void Miss(Account player) => server.After(UntilMissed + server.Options.Patience, () =>
        {
            if (server.Players.Of(player.Id).Count == 0)
                Of(player)?.Lose(player);
        });

    /// <summary>The game that was played at a table, once it is over.</summary>
    public Recording? RecordingOf(long id) => kept.GetValueOrDefault(id) ?? recorded.FirstOrDefault(entry => entry.Table == id).Game;

    /// <summary>Keeps the latest, and those of appointed tables until somebody says that they are needed no more.</summary>
    public void Keep(Table table, Recording game)
    {
        if (table.Setup.Places is not null)
        {
            kept[table.Id] = game;
            return;
        }
        recorded.Enqueue((table.Id, game));
        if (recorded.Count > RecordingsKept)
            recorded.Dequeue();
    }

    public void Forget(long id) => kept.Remove(id);

    /// <summary>The tables of a game that anybody may come to. Where there is none, residents open two.</summary>
    public IReadOnlyList<Table> PublicTables(string module, Uri address)
    {
        IReadOnlyList<Table> Open() =>
            tables.FindAll(table => table.Setup.Module == module && table.Setup.Club == 0 && table.IsPublic && !table.IsOver);
        if (Open() is { Count: > 0 } open)
            return open;

        var waiting = Host(module, address);
        waiting?.Invite(2);
        waiting?.StartWithoutPlayers();
        var running = Host(module, address);
        running?.Invite();
        running?.Start(0);
        return Open();
    }

    /// <summary>The tables that a club's members may come to.</summary>
    /// <param name="module">What residents play there while nobody else does, if any belong to the club.</param>
    public IReadOnlyList<Table> ClubTables(long club, string? module, Uri address)
    {
        IReadOnlyList<Table> Open() => tables.FindAll(table => table.Setup.Club == club && table.IsPublic && !table.IsOver);
        if (module is null || Open().Count > 0)
            return Open();
        var waiting = Host(module, address, new() { ["group_id"] = club });
        waiting?.Invite(2);
        waiting?.StartWithoutPlayers();
        return Open();
    }

    /// <summary>Seats a player with others who wait for company at such a table, or else with residents.</summary>
    public Table? PlayNow(Account player, GameSetup setup, Uri address)
    {
        if (Make(setup) is not { } game)
            return null;
        if (tables.Find(table => table.IsWaitingFor(setup)) is { } waiting && waiting.Sit(player))
            return waiting;

        var table = Add(new Table(NextId(), setup, game, address, server) { DealsWhenFull = true, StartsTurned = DrawsSeats(game) });
        table.Sit(player);
        // Somebody else may be about to press the same button.
        if (server.Players.Of(null).Any(client => client.Player is { } other && other != player && Of(other) is null))
            server.After(othersTake, table.InviteIfWaiting);
        else
            table.Invite();
        return table;
    }

    /// <summary>Seats a player with others who wait for company, or opens a table for them.</summary>
    public Table? Gather(Account player, GameSetup setup, Uri address)
    {
        // The game completes the choices, by which tables are compared.
        if (Make(setup) is null)
            return null;
        return tables.Find(table => table.IsWaitingFor(setup)) is { } waiting && waiting.Sit(player)
            ? waiting
            : Open(player, setup, address);
    }

    /// <summary>Opens a table whose other seats are free until its creator starts the game.</summary>
    public Table? Open(Account player, GameSetup setup, Uri address)
    {
        if (Make(setup) is not { } game)
            return null;
        var table = Add(new Table(NextId(), setup, game, address, server) { IsForFriends = true });
        table.Sit(player);
        return table;
    }

    /// <summary>Seats players who have been brought together, and residents beside them.</summary>
    public Table? Seat(IReadOnlyList<Account> players, GameSetup setup, Uri address)
    {
        if (Make(setup) is not { } game)
            return null;
        var table = Add(new Table(NextId(), setup, game, address, server) { DealsWhenFull = true, StartsTurned = DrawsSeats(game) });
        foreach (var player in players)
            table.Sit(player);
        table.Invite();
        return table;
    }

    /// <summary>Opens a table for those whom its places are kept for. Players come and sit down themselves.</summary>
    public Table? Appoint(GameSetup setup, Uri address)
    {
        if (Make(setup) is not { } game)
            return null;
        var table = Add(new Table(NextId(), setup, game, address, server) { DealsWhenFull = true });
        table.SeatResidents();
        return table;
    }

    /// <summary>
    /// The next game for those who have just ended one; whoever asks first starts it. Whatever else a table was opened for,
    /// such as a prize, has to be paid for anew: that is for the feature that has opened it.
    /// </summary>
    public Table? PlayAgain(Account player, Table ended, Uri address)
    {
        if (!ended.IsOver || ended.Setup.Places is not null || ended.Setup.Occasion is not null || ended.SeatOf(player) < 0)
            return null;
        if (Make(ended.Setup.AfterThis()) is not { } game)
            return null;
        if (!following.TryGetValue(ended, out var next) || next.State != TableState.Waiting)
        {
            next = following[ended] = Add(
                new Table(NextId(), ended.Setup.AfterThis(), game, address, server)
                {
                    DealsWhenFull = true,
                    IsForFriends = ended.IsForFriends,
                    FirstSeatBefore = ended.SeatOf(player),
                    StartsTurned = game.ChangesSeats && ended.SeatOf(player) == 0,
                }
            );
            next.Sit(player);
            next.InviteAgain(ended);
        }
        else if (next.SeatOf(player) < 0 && !next.SitAgain(player, ended))
        {
            return null;
        }
        ended.ShowPlaysAgain(player);
        return next;
    }

    /// <summary>Whoever sits down first would always begin.</summary>
    bool DrawsSeats(TableGame game) => game.ChangesSeats && server.Options.DrawsFirstDealer && server.Random.Next(2) == 0;

    TableGame? Make(GameSetup setup)
    {
        setup.Foresight = server.Options.Foresight;
        return server.Options.StandIn?.Invoke(setup) ?? TableGames.Make(setup);
    }

    /// <summary>What residents play goes on by itself. With chance of its own it has no say in what players are dealt elsewhere.</summary>
    Table? Host(string module, Uri address, JObject? chosen = null)
    {
        GameSetup setup = new(module, Chance.From(server.Options.Seed is null ? null : server.Random.Next()), chosen);
        return Make(setup) is { } game ? Add(new Table(NextId(), setup, game, address, server) { IsHosted = true }) : null;
    }

    Table Add(Table table)
    {
        foreach (var old in tables.Where(other => other.IsOver && !other.IsAttended).ToList())
        {
            tables.Remove(old);
            following.Remove(old);
        }
        tables.Add(table);
        return table;
    }
}
