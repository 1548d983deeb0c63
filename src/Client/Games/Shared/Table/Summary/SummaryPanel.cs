namespace Quorzel;

/// <summary>What a feature tells at the end of a game, below who has won. It fills the room that it is given.</summary>
public abstract class SummaryPanel : EntryPanel
{
    /// <summary>Half as wide as the others, beside another one.</summary>
    public virtual bool IsTile => false;

    /// <summary>Is left out first where there is no room for all.</summary>
    public virtual bool GivesWay => false;

    /// <summary>Everybody has been shown: whatever counts or moves begins now. It is called again after each game at the same table.</summary>
    public virtual void Begin() { }
}
