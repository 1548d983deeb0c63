using Quorzel.LocalServer.Accounts;
using Quorzel.LocalServer.Items;
using Quorzel.LocalServer.Tables;

namespace Quorzel.LocalServer.Features;

/// <summary>An arena as it is offered at any time.</summary>
/// <param name="Name">Of its picture, and of its term.</param>
/// <param name="Seats">After each round the better half goes on, so that two are left for the last one.</param>
/// <param name="Colours">Of its card, from dark to light.</param>
sealed record ArenaOption(int Id, string Name, int Seats, int Fee, string[] Colours, params ArenaPrizes[] Prizes)
{
    public int Rounds => int.Log2(Seats);

    public Bundle PrizeFor(int rank) =>
        Prizes.SelectMany(group => group.Ranks).FirstOrDefault(band => band.First <= rank && rank <= band.Last).Prize ?? Bundle.Nothing;
}

/// <summary>Ranks that stand together.</summary>
/// <param name="Name">Of its term.</param>
sealed record ArenaPrizes(string Name, bool HasBadges, params (int First, int Last, Bundle Prize)[] Ranks);

/// <summary>One arena, from its first player to its last round.</summary>
sealed class Arena(long id, ArenaOption option, DateTimeOffset startsBy)
{
    public const string New = "new",
        Running = "running",
        Finished = "finished";

    public long Id { get; } = id;
    public ArenaOption Option { get; } = option;

    /// <summary>All seats are taken by then.</summary>
    public DateTimeOffset StartsBy { get; } = startsBy;

    public string State { get; set; } = New;

    /// <summary>From 0.</summary>
    public int Round { get; set; }

    /// <summary>When the present round did, as a timestamp.</summary>
    public long Began { get; set; }

    /// <summary>In the end by rank.</summary>
    public List<Contestant> Players { get; set; } = [];

    public bool IsFull => Players.Count == Option.Seats;

    /// <summary>Those who still play, the best first. Who came first stands before others with the same score.</summary>
    public IReadOnlyList<Contestant> Standing =>
        [.. Players.Where(player => player.Rank is null).OrderByDescending(player => player.Score)];

    /// <summary>The score of the last who would stay, if the round ended now.</summary>
    public int Target => Standing is { Count: > 0 } all ? all[(all.Count + 1) / 2 - 1].Score : 0;

    public Contestant? Of(Account player) => Players.Find(contestant => contestant.Player == player);
}

sealed class Contestant(Account player)
{
    public Account Player { get; } = player;

    /// <summary>Where he plays the present round.</summary>
    public Table? Table { get; set; }

    /// <summary>He was elsewhere when the round began, and has not come to his table yet.</summary>
    public bool IsAwaited { get; set; }

    /// <summary>His score in the last round that is over; none if he was out before.</summary>
    public int? Before { get; set; }

    /// <summary>In the last round that he has played.</summary>
    public int Reached { get; set; }

    /// <summary>None as long as he plays.</summary>
    public int? Rank { get; set; }

    /// <summary>Of the present round. Who has left his seat has none.</summary>
    public int Score => Table?.PointsOf(Player) ?? 0;

    /// <summary>As clients know it.</summary>
    public string StateIn(Arena arena) =>
        Rank is not null ? "finished"
        : arena.State == Arena.New ? "new"
        : "playing";
}
