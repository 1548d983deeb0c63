using System.Diagnostics.CodeAnalysis;
using Quorzel.LocalServer.Accounts;

namespace Quorzel.LocalServer.Tables;

/// <summary>All tables, and the ways to them.</summary>
sealed class TableHall(ServerState server)
{
    readonly List<Table> tables = [];
    readonly Dictionary<Table, Table> following = [];
    long lastId = 4710;

    public Table? Find(long id) => tables.Find(table => table.Id == id);

    /// <summary>The table where a player's game is still on.</summary>
    public Table? Of(Account player) => tables.Find(table => !table.IsOver && table.SeatOf(player) >= 0);

    /// <summary>Seats a player with opponents, or with players who wait for company.</summary>
    public Table? PlayNow(Account player, GameSetup setup, Uri address)
    {
        var waiting = tables.Find(table => table.State == TableState.Waiting && table.HasFreeSeat &&
            table.Setup.Password.Length == 0 && table.Setup.Module == setup.Module && table.Setup.Quick == setup.Quick);
        if (waiting is not null)
        {
            waiting.Sit(player);
            return waiting;
        }
        var table = Open(player, setup, address);
        table?.FillWithResidents();
        return table;
    }

    /// <summary>Opens a table whose other seats are free until its creator starts the game.</summary>
    public Table? Open(Account player, GameSetup setup, Uri address) =>
        TryOpen(setup, address, isAnotherRound: false, out var table) && table.Sit(player) ? table : null;

    /// <summary>The next game for those who have just ended one; whoever asks first starts it.</summary>
    public Table? PlayAgain(Account player, Table ended, Uri address)
    {
        if (!ended.IsOver || ended.SeatOf(player) < 0) return null;
        if (!following.TryGetValue(ended, out var next) || next.State != TableState.Waiting)
        {
            if (!TryOpen(ended.Setup, address, isAnotherRound: true, out next)) return null;
            following[ended] = next;
            next.Sit(player);
            next.Invite(ended.Residents);
        }
        else if (next.SeatOf(player) < 0 && !next.Sit(player))
        {
            return null;
        }
        ended.ShowPlaysAgain(player);
        return next;
    }

    bool TryOpen(GameSetup setup, Uri address, bool isAnotherRound, [NotNullWhen(true)] out Table? table)
    {
        table = null;
        if (!TableGames.TryGet(setup.Module, out var make)) return false;
        foreach (var old in tables.Where(other => other.IsOver && !other.IsAttended).ToList())
        {
            tables.Remove(old);
            following.Remove(old);
        }
        table = new Table(++lastId, setup, make(setup), address, server) { IsAnotherRound = isAnotherRound };
        tables.Add(table);
        return true;
    }
}
