using System.Numerics;

namespace Quorzel.Shared.UI.Generic;

/// <summary>Places children of any width in rows, like words on a page.</summary>
public sealed class FlexibleGridLayoutGroup : LayoutGroup
{
    [Copied]
    Vector2 spacing;

    public Vector2 Spacing
    {
        get => spacing;
        set => Set(ref spacing, value);
    }

    public override void SetLayout(Axis axis)
    {
        var places = Arrange();
        for (var i = 0; i < places.Count; i++)
        {
            Items[i].PlaceAlong(Axis.Horizontal, places[i].Position.X, places[i].Size.X);
            Items[i].PlaceAlong(Axis.Vertical, places[i].Position.Y, places[i].Size.Y);
        }
    }

    protected override LayoutSize MeasureItems(Axis axis)
    {
        if (Items.Length == 0)
            return LayoutSize.None;
        if (axis == Axis.Horizontal)
            return LayoutSize.Fixed(Transform.Size.X);
        return LayoutSize.Fixed(Arrange().Max(static item => item.Position.Y + item.Size.Y) + Padding.Bottom);
    }

    /// <summary>Places are counted from the upper left, y pointing down.</summary>
    List<ItemInfo> Arrange()
    {
        var places = new List<ItemInfo>(Items.Length);
        var room = Transform.Size.X - Padding.Sum(Axis.Horizontal);
        var (place, height, rowStart) = (new Vector2(0, Padding.Top), 0f, 0);
        foreach (var item in Items)
        {
            var size = new Vector2(Layouts.PreferredSize(item, Axis.Horizontal), Layouts.PreferredSize(item, Axis.Vertical));
            if (places.Count > 0 && place.X + size.X > room)
            {
                Align(places, rowStart, room);
                (place, height, rowStart) = (new(0, place.Y + height + spacing.Y), 0, places.Count);
            }
            places.Add(new(place, size));
            height = MathF.Max(height, size.Y);
            place.X += size.X + spacing.X;
        }
        Align(places, rowStart, room);
        return places;
    }

    void Align(List<ItemInfo> places, int from, float room)
    {
        if (from == places.Count)
            return;
        var width = places[^1].Position.X + places[^1].Size.X;
        var start = Padding.Left + (room - width) * Alignment.Along(Axis.Horizontal);
        for (var i = from; i < places.Count; i++)
            places[i] = places[i] with { Position = places[i].Position + new Vector2(start, 0) };
    }

    readonly record struct ItemInfo(Vector2 Position, Vector2 Size);
}
