namespace Quorzel.Engine;

/// <summary>Has a place of its own in the drawing order: by layer, order in the layer, depth, then place in the tree.</summary>
public interface ISorted
{
    SortingLayer SortingLayer { get; set; }

    /// <summary>The greater is drawn above the smaller in the same layer; it may be negative.</summary>
    int SortingOrder { get; set; }
}
