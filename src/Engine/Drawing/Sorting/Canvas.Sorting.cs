namespace Quorzel.Engine;

public sealed partial class Canvas : Component, ISorted, IDrawingScope
{
    /// <summary>Above all else in its sorting layer.</summary>
    const int RaisedOrder = 30000;

    readonly SortBranch branch = new() { IsInTreeOrder = true };

    [Copied]
    SortingLayer sortingLayer = SortingLayer.Default;

    [Copied]
    int sortingOrder;

    [Copied]
    bool overridesSorting;

    /// <summary>Counts for the topmost canvas, and for one below it that <see cref="OverridesSorting"/>.</summary>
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

    /// <summary>Takes a canvas out of the one around it, with its masks, to the place of its own layer and order.</summary>
    public bool OverridesSorting
    {
        get => overridesSorting;
        set => SetOrder(ref overridesSorting, value);
    }

    /// <summary>Brings an object in front of what lies around it, and out of its masks.</summary>
    public static Canvas Raise(SceneObject item)
    {
        var around = item.Parent?.GetInParents<Canvas>();
        while (around is { IsRoot: false, OverridesSorting: false })
            around = around.Object.Parent!.GetInParents<Canvas>();
        var canvas = item.GetOrAdd<Canvas>();
        item.GetOrAdd<RayTester>();
        canvas.OverridesSorting = true;
        canvas.SortingLayer = around?.SortingLayer ?? canvas.SortingLayer;
        canvas.SortingOrder = RaisedOrder;
        return canvas;
    }

    void IDrawingScope.Enter(ref DrawingPlace place, DrawList list)
    {
        if (place.Canvas is not null)
        {
            if (!overridesSorting)
                return;
            place.Mask = null;
        }
        list.Add(branch, this, Transform, place.Group);
        place.Canvas = branch;
    }
}
