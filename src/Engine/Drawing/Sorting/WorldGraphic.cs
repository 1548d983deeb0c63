namespace Quorzel.Engine;

/// <summary>A graphic that takes its own place in the drawing order, wherever it lies in the tree.</summary>
public abstract class WorldGraphic : Graphic, ISorted
{
    [Copied]
    SortingLayer sortingLayer = SortingLayer.Default;

    [Copied]
    int sortingOrder;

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
}
