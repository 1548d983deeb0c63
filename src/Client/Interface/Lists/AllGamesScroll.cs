namespace Quorzel;

/// <summary>The scroll view of the games' catalogue.</summary>
public sealed class AllGamesScroll : ScrollView
{
    /// <summary>How far the content moves for each unit of a drag.</summary>
    public float scrollFactor
    {
        get => DragFactor;
        set => DragFactor = value;
    }
}
