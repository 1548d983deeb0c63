namespace Quorzel;

/// <summary>Whoever tables belong to that no player has opened, such as a competition's: `[assembly: Entry&lt;CompetitionHost&gt;]`.</summary>
[EnteredBy("Entry")]
abstract class TableHost
{
    /// <summary>As it is called; none if the open table is not of this kind.</summary>
    public abstract string? Name { get; }

    /// <summary>The term of the way back once the game is over; null for the way home.</summary>
    public virtual string? BackTerm => null;

    /// <summary>What the player is in for after this game, in his language; null for nothing.</summary>
    public virtual string? Next => null;

    /// <summary>The term of the heading for a player who has lost the game, but not what it was played for; null for the usual one.</summary>
    public virtual string? LossTerm => null;

    /// <summary>What the first host says to which the open table belongs.</summary>
    public static string? Ask(Func<TableHost, string?> question) =>
        Entries.Create<TableHost>().Select(question).FirstOrDefault(answer => answer is not null);
}
