namespace Quorzel;

/// <summary>What a feature tells at the end of a game, below who has won. It fills the room that it is given.</summary>
public abstract class SummaryPanel : EntryPanel
{
    /// <summary>Half as wide as the others, beside another one.</summary>
    public virtual bool IsTile => false;

    /// <summary>Can stand beside a single tile, as another one, where there is no room for all.</summary>
    public virtual bool Shrinks => false;

    /// <summary>It does so now.</summary>
    public bool IsSmall
    {
        get;
        internal set
        {
            if (field == value)
                return;
            field = value;
            Resize();
        }
    }

    /// <summary>Takes up half its room, or all of it.</summary>
    protected virtual void Resize() { }

    /// <summary>Is left out first where there is no room for all.</summary>
    public virtual bool GivesWay => false;

    /// <summary>Everybody has been shown: whatever counts or moves begins now. It is called again after each game at the same table.</summary>
    public virtual void Begin() { }
}
