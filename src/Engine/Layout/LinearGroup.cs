namespace Quorzel.Engine;

/// <summary>Places children one after another along an axis.</summary>
public abstract class LinearGroup(Axis direction) : LayoutGroup
{
    [Copied]
    float spacing;

    [Copied]
    bool controlsWidth = true,
        controlsHeight = true,
        expandsWidth,
        expandsHeight,
        isReversed;

    /// <summary>Room between neighbours; below 0 they overlap.</summary>
    public float Spacing
    {
        get => spacing;
        set => Set(ref spacing, value);
    }

    /// <summary>Gives children the width that they ask for; one that asks for none keeps its own.</summary>
    public bool ControlsWidth
    {
        get => controlsWidth;
        set => Set(ref controlsWidth, value);
    }

    public bool ControlsHeight
    {
        get => controlsHeight;
        set => Set(ref controlsHeight, value);
    }

    /// <summary>Shares spare width among all children, also those that ask for none of it.</summary>
    public bool ExpandsWidth
    {
        get => expandsWidth;
        set => Set(ref expandsWidth, value);
    }

    public bool ExpandsHeight
    {
        get => expandsHeight;
        set => Set(ref expandsHeight, value);
    }

    /// <summary>Begins with the last child.</summary>
    public bool IsReversed
    {
        get => isReversed;
        set => Set(ref isReversed, value);
    }

    public override void SetLayout(Axis axis)
    {
        if (axis == direction)
            SetAlong(axis);
        else
            SetAcross(axis);
    }

    protected override LayoutSize MeasureItems(Axis axis)
    {
        var (min, preferred, flexible) = (0f, 0f, 0f);
        foreach (var item in Items)
        {
            var size = Ask(item, axis, out _);
            if (axis == direction)
                (min, preferred, flexible) = (min + size.Min, preferred + size.Preferred, flexible + size.Flexible);
            else
                (min, preferred, flexible) = (
                    MathF.Max(min, size.Min),
                    MathF.Max(preferred, size.Preferred),
                    MathF.Max(flexible, size.Flexible)
                );
        }
        var extra = Padding.Sum(axis) + (axis == direction ? Spacing * Math.Max(0, Items.Length - 1) : 0);
        return new(min + extra, MathF.Max(min, preferred) + extra, flexible);
    }

    void SetAlong(Axis axis)
    {
        var wanted = SizeAlong(axis);
        var room = Transform.Size.Along(axis);
        var spare = room - wanted.Preferred;
        var position = spare > 0 && wanted.Flexible <= 0 ? StartOf(wanted.Preferred - Padding.Sum(axis), axis) : Padding.Start(axis);
        var share = spare > 0 && wanted.Flexible > 0 ? spare / wanted.Flexible : 0;
        var squeeze = wanted.Preferred > wanted.Min ? Math.Clamp((room - wanted.Min) / (wanted.Preferred - wanted.Min), 0, 1) : 1;
        for (var i = 0; i < Items.Length; i++)
        {
            var item = Items[IsReversed ? Items.Length - 1 - i : i];
            var size = Ask(item, axis, out var isSized);
            var given = size.Min + (size.Preferred - size.Min) * squeeze + size.Flexible * share;
            Give(item, axis, position, given, isSized);
            position += given + Spacing;
        }
    }

    void SetAcross(Axis axis)
    {
        var room = Transform.Size.Along(axis) - Padding.Sum(axis);
        foreach (var item in Items)
        {
            var size = Ask(item, axis, out var isSized);
            var given = MathF.Max(size.Min, size.Flexible > 0 ? room : MathF.Min(room, size.Preferred));
            Give(item, axis, StartOf(given, axis), given, isSized);
        }
    }

    /// <summary>Puts a child into its slot, which a child that keeps its size need not fill.</summary>
    void Give(Transform item, Axis axis, float start, float slot, bool isSized)
    {
        if (isSized)
            item.PlaceAlong(axis, start, slot);
        else
            item.PlaceAlong(axis, start + (slot - item.Size.Along(axis)) * Alignment.Along(axis));
    }

    /// <summary>What a child wants along an axis, and whether the group sets its size or leaves it.</summary>
    LayoutSize Ask(Transform item, Axis axis, out bool isSized)
    {
        var (controls, expands) = axis == Axis.Horizontal ? (ControlsWidth, ExpandsWidth) : (ControlsHeight, ExpandsHeight);
        var size = controls ? Layouts.SizeOf(item, axis) : LayoutSize.None;
        isSized = controls && (expands || !size.IsNone);
        if (!isSized)
            size = LayoutSize.Fixed(item.Size.Along(axis));
        var min = MathF.Max(0, size.Min);
        return new(min, MathF.Max(min, size.Preferred), MathF.Max(expands ? 1 : 0, size.Flexible));
    }
}

/// <summary>A row, from left to right.</summary>
public sealed class HorizontalGroup() : LinearGroup(Axis.Horizontal);

/// <summary>A column, from top to bottom.</summary>
public sealed class VerticalGroup() : LinearGroup(Axis.Vertical);
