namespace Quorzel.Engine;

/// <summary>Draws all below it as one unit: orders inside count only inside. Disabled, it groups nothing.</summary>
public sealed class SortingGroup : Component, ISorted, IDrawingScope
{
    readonly SortBranch branch = new();

    [Copied]
    SortingLayer sortingLayer = SortingLayer.Default;

    [Copied]
    int sortingOrder;

    [Copied]
    bool sortsAtRoot;

    public SortingLayer SortingLayer
    {
        get => sortingLayer;
        set => SetOrder(ref sortingLayer, value);
    }

    public int SortingOrder
    {
        get => sortingOrder;
        set => SetOrder(ref sortingOrder, value);
    }

    /// <summary>Takes its place among all that is drawn, not inside the group around it.</summary>
    public bool SortsAtRoot
    {
        get => sortsAtRoot;
        set => SetOrder(ref sortsAtRoot, value);
    }

    void IDrawingScope.Enter(ref DrawingPlace place, DrawList list)
    {
        list.Add(branch, this, Transform, sortsAtRoot ? list.Root : place.Group);
        place.Group = branch;
    }
}
