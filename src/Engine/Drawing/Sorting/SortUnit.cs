namespace Quorzel.Engine;

/// <summary>What the drawing order moves as one: a single graphic, or all of a canvas or group.</summary>
abstract class SortUnit : IComparable<SortUnit>
{
    /// <summary>Depths closer than this are the same: turning an object leaves some dust.</summary>
    const float DepthStep = 0.0001f;

    int layer,
        order,
        depth,
        treeIndex;
    int transformVersion;
    Transform? transform;

    /// <summary>Who gave the unit its layer and order; none for an interface graphic without a canvas.</summary>
    public ISorted? SortedBy { get; private set; }

    public abstract void Flatten(List<DrawItem> into);

    public void Place(ISorted? sortedBy, Transform at, int index)
    {
        SortedBy = sortedBy;
        (layer, order) = ((int)(sortedBy?.SortingLayer ?? SortingLayer.Default), sortedBy?.SortingOrder ?? 0);
        treeIndex = index;
        transform = at;
        transformVersion = at.Version;
        depth = Depth(at);
    }

    public bool DepthHasChanged()
    {
        if (transform!.Version == transformVersion)
            return false;
        transformVersion = transform.Version;
        return Depth(transform) != depth;
    }

    public int CompareTo(SortUnit? other)
    {
        if (layer != other!.layer)
            return layer.CompareTo(other.layer);
        if (order != other.order)
            return order.CompareTo(other.order);
        return depth != other.depth ? other.depth.CompareTo(depth) : treeIndex.CompareTo(other.treeIndex);
    }

    static int Depth(Transform at) => (int)MathF.Round(at.World.M43 / DepthStep);
}

sealed class SortBranch : SortUnit
{
    readonly List<SortUnit> parts = [];

    /// <summary>The parts are drawn as they lie in the tree, without orders of their own.</summary>
    public bool IsInTreeOrder { get; init; }

    public void Clear() => parts.Clear();

    public void Add(SortUnit part) => parts.Add(part);

    public override void Flatten(List<DrawItem> into)
    {
        if (!IsInTreeOrder)
            parts.Sort();
        foreach (var part in parts)
            part.Flatten(into);
    }
}
