namespace Quorzel;

/// <summary>What a feature adds to the replay of its own games: `[assembly: Entry&lt;CrowdReplay&gt;]`.</summary>
[EnteredBy("Entry")]
abstract class ReplayControls
{
    /// <summary>The game on the table is one of them.</summary>
    public abstract bool IsOffered { get; }

    /// <param name="isNew">The player has just come to it. Otherwise only its table was turned or laid out anew.</param>
    public abstract void Open(LoadRecording player, bool isNew);
}
