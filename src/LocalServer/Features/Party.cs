namespace Quorzel.LocalServer.Features;

/// <summary>All parties, as they are kept.</summary>
sealed class PartyRegister
{
    /// <summary>Clubs and parties share their ids where clients name either of them.</summary>
    public long LastId { get; set; } = 100_000;
    public List<Party> Parties { get; set; } = [];
}

sealed class Party
{
    public long Id { get; set; }
    public string Name { get; set; } = "";

    /// <summary>As the client sent it.</summary>
    public string? Avatar { get; set; }

    /// <summary>How many have taken the place of the first. Each has an address of its own.</summary>
    public int Pictures { get; set; }

    /// <summary>Lets in whoever was given the link.</summary>
    public string Code { get; set; } = "";
    public DateTimeOffset Created { get; set; }

    /// <summary>Until then it has the features that are paid for.</summary>
    public DateTimeOffset? PaidUntil { get; set; }

    /// <summary>How many competitions its paid time still brings.</summary>
    public int PaidCompetitions { get; set; }

    /// <summary>When it began those that cost nothing, lately.</summary>
    public List<DateTimeOffset> FreeCompetitions { get; set; } = [];
    public List<PartyMember> Members { get; set; } = [];

    /// <summary>The games of this week at which several of its members sat together.</summary>
    public List<PartyGame> Games { get; set; } = [];

    public PartyMember? MemberOf(long player) => Members.Find(member => member.Player == player);
}

sealed class PartyMember
{
    public long Id { get; set; }
    public long Player { get; set; }
    public string Rank { get; set; } = "member";

    public bool Runs => Rank != "member";
}

/// <param name="Game">Its module.</param>
sealed record PartyGame(string Game, DateTimeOffset Ended, List<long> Winners, List<long> Losers);
