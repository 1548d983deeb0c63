namespace Quorzel;

/// <summary>What arenas have at the tables where their rounds are played: `[assembly: Entry&lt;ArenaTable&gt;]`.</summary>
[EnteredBy("Entry")]
abstract class ArenaHost
{
    public static ArenaHost Current => Entries.Create<ArenaHost>().First();

    /// <summary>The table gives way to that of the next round.</summary>
    public abstract bool IsChangingOver { get; }

    /// <summary>The player is out, or the arena over, and has seen it.</summary>
    public abstract bool ShowsSummary { get; }

    /// <summary>Whether a game is the player's part in an arena.</summary>
    public abstract bool Has(long game);

    /// <summary>The table on display goes on with that game by itself.</summary>
    public abstract bool FollowsTo(long game);

    /// <summary>Stands above the cloth.</summary>
    public abstract SceneObject Build();
}
