using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Accounts;
using Quorzel.LocalServer.Items;

namespace Quorzel.LocalServer.Features;

/// <summary>What a competition is to be, as its organizer has chosen.</summary>
sealed record CompetitionPlan(string Module)
{
    /// <summary>None for the platform.</summary>
    public Account? Organizer { get; init; }

    /// <summary>What the platform calls it.</summary>
    public string? Term { get; init; }

    public int Rounds { get; init; } = 2;
    public int Fee { get; init; }

    /// <summary>The winners share the tokens, and each has the rest.</summary>
    public Bundle Prize { get; init; } = Bundle.Nothing;

    /// <summary>What its organizer has paid for it.</summary>
    public int Price { get; init; }

    public int SeatsPerGame { get; init; } = 4;
    public int PlayTimeout { get; init; } = 20;

    /// <summary>As for a new table.</summary>
    public JObject GameOptions { get; init; } = [];

    /// <summary>Nobody is asked: whoever comes is in, and it starts once all seats are taken.</summary>
    public bool IsOpen { get; init; } = true;

    public bool Shuffles { get; init; }
    public bool HasChat { get; init; } = true;

    /// <summary>Until the end nobody knows whom he meets.</summary>
    public bool HidesNames { get; init; }

    /// <summary>Each game is one round only.</summary>
    public bool IsQuick { get; init; }

    /// <summary>Whoever wants to join must know it.</summary>
    public string? Code { get; init; }

    /// <summary>The option that it was made from, for quick competitions and others that the platform suggests.</summary>
    public SuggestedCompetition? Suggestion { get; init; }

    /// <summary>Only members may join.</summary>
    public Club? Club { get; init; }

    /// <summary>As for a club.</summary>
    public Party? Party { get; init; }

    /// <summary>Only parties with paid time may hold it.</summary>
    public bool NeedsPaidTime { get; init; }

    /// <summary>It belongs to a few, and is on no list for all.</summary>
    public bool IsAmongMembers => Club is not null || Party is not null;

    /// <summary>In the order in which they have joined the club or party.</summary>
    public IEnumerable<long> Members =>
        Club?.Members.Select(member => member.Player) ?? Party?.Members.Select(member => member.Player) ?? [];

    /// <summary>The chat of its club or party leads there.</summary>
    public bool IsInChat { get; init; }

    public int DivisionPoints { get; init; }

    /// <summary>Two play at each table, each with a computer partner opposite whom he has chosen.</summary>
    public bool HasPartners { get; init; }

    /// <summary>Players change seats among themselves.</summary>
    public bool AllowsChanges { get; init; }

    public TimeSpan StartsWithin { get; init; } = TimeSpan.FromMinutes(15);
    public DateTimeOffset? StartsAt { get; init; }
}

/// <summary>A tournament, from the first request to join until its prize is paid.</summary>
sealed class Competition(long id, CompetitionPlan plan)
{
    public const string Organizing = "organizing",
        Shuffling = "shuffling",
        ChangingSeats = "change_seats",
        Running = "running",
        OnHold = "on_hold",
        Judged = "org_frozen",
        Disputed = "dispute",
        Frozen = "frozen",
        Finished = "finished",
        Failed = "failed",
        Cancelled = "cancelled";

    const int RoundFinished = -1,
        RoundFailed = -2,
        RoundCancelled = -3;

    int round;

    public long Id { get; } = id;
    public CompetitionPlan Plan { get; } = plan;
    public string State { get; private set; } = Organizing;

    /// <summary>When the state ends by itself.</summary>
    public DateTimeOffset? Ends { get; private set; }

    /// <summary>Grows with each state: what was planned for an earlier one no longer holds.</summary>
    public int Step { get; private set; }

    public Bracket Bracket { get; } = new(id * 100, plan.Rounds, plan.SeatsPerGame);
    public List<Entrant> Players { get; } = [];
    public List<Entrant> Requests { get; } = [];

    /// <summary>Those who have won it; null until the last game is over.</summary>
    public IReadOnlyList<Entrant>? Winners { get; set; }

    public List<CompetitionEntry> Log { get; } = [];
    public List<Verdict> Verdicts { get; } = [];
    public int Kicked { get; set; }
    public long LastId { get; set; } = id * 10_000;

    /// <summary>When its organizer last had reason to wait for friends, as a timestamp.</summary>
    public long? Called { get; set; }

    /// <summary>Somebody was asked to it, who may not be here yet.</summary>
    public bool HasInvited { get; set; }

    public bool IsOver => State is Finished or Failed or Cancelled;

    /// <summary>0 before the first round, which is 1. Below 0 it tells how the competition has ended.</summary>
    public int Round
    {
        get =>
            State switch
            {
                Finished => RoundFinished,
                Failed => RoundFailed,
                Cancelled => RoundCancelled,
                _ => round,
            };
        set => round = value;
    }

    public long Next() => ++LastId;

    public void Enter(string state, DateTimeOffset? ends = null) => (State, Ends, Step) = (state, ends, Step + 1);

    public Entrant? PlayerOf(Account player) => Players.Find(entrant => entrant.Player == player);

    public Entrant? RequestOf(Account player) => Requests.Find(entrant => entrant.Player == player);

    public bool IsOrganizer(Account player) => Plan.Organizer == player;
}

/// <summary>Someone who plays in a competition, or has asked to.</summary>
sealed record Entrant(long Id, Account Player, DateTimeOffset At)
{
    public const string Accepted = "accepted",
        Missed = "missed",
        Left = "left",
        KickedOut = "kicked_out";

    public string Status { get; set; } = Accepted;

    /// <summary>Somebody else plays in his place.</summary>
    public bool IsGone => Status is Missed or Left or KickedOut;

    /// <summary>The ticket that has paid for it.</summary>
    public int? Ticket { get; init; }

    /// <summary>The computer partner whom he has chosen, and how many tricks more than usual that one bids.</summary>
    public (long Character, int Boldness) Partner { get; init; }

    public string? Source { get; init; }
    public long? SourceId { get; init; }
}

/// <summary>A line of a competition's log. Clients have a text for each kind, "log.KIND".</summary>
sealed record CompetitionEntry(long Id, DateTimeOffset At, string Kind, Account? By = null, Account? About = null)
{
    public JObject Details { get; init; } = [];
}

/// <summary>What an organizer has decided about a player. It holds once he says that he is done.</summary>
/// <param name="Action">"refund", "ban" or "set_winner".</param>
/// <param name="Days">How long a ban lasts.</param>
sealed record Verdict(long Id, Entrant About, string Action, string Source, int Days, string Reason, DateTimeOffset At);
