namespace Quorzel;

/// <summary>Whoever tables belong to that no player has opened, such as a competition's: `[assembly: Entry&lt;CompetitionHost&gt;]`.</summary>
[EnteredBy("Entry")]
abstract class TableHost
{
    /// <summary>As it is called; none if the open table is not of this kind.</summary>
    public abstract string? Name { get; }
}
