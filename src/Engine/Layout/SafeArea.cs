using System.Numerics;

namespace Quorzel.Engine;

/// <summary>How a panel keeps clear of what the device covers at an edge of the screen.</summary>
public enum SafeAreaFit
{
    None,

    /// <summary>The panel's edge moves inwards.</summary>
    Snap,

    /// <summary>The whole panel moves inwards.</summary>
    Push,

    /// <summary>The panel grows inwards: its background still reaches the edge of the screen.</summary>
    Enlarge,
}

public enum HorizontalSides
{
    Left,
    Right,
    Both,
}

public enum VerticalSides
{
    Top,
    Bottom,
    Both,
}

/// <summary>Fits a panel that was laid out for the whole screen to its safe part, whenever the window changes its shape.</summary>
public sealed class SafeArea : Component
{
    [Copied]
    Vector2 movedMin,
        movedMax;
    bool isApplying;

    public SafeAreaFit Horizontal { get; set; } = SafeAreaFit.Snap;
    public SafeAreaFit Vertical { get; set; } = SafeAreaFit.Snap;
    public HorizontalSides HorizontalSides { get; set; } = HorizontalSides.Both;
    public VerticalSides VerticalSides { get; set; } = VerticalSides.Both;

    /// <summary>Puts the panel back as it was laid out.</summary>
    public void Restore()
    {
        Move(-movedMin, -movedMax);
        movedMin = movedMax = Vector2.Zero;
    }

    /// <summary>Fits the panel to a safe area in pixels, the screen's own if none is given.</summary>
    public void Apply(Rect? safeArea = null)
    {
        Restore();
        var safe = safeArea ?? Screen.SafeArea;
        var pixels = Object.GetInParents<Canvas>()?.Root.ScaleFactor ?? Camera.PixelsPerUnit;
        var low = safe.Min / pixels;
        var high = (Screen.Size - safe.Max) / pixels;

        var (left, right) = Shifts(
            Horizontal,
            HorizontalSides == HorizontalSides.Right ? 0 : low.X,
            HorizontalSides == HorizontalSides.Left ? 0 : high.X
        );
        var (bottom, top) = Shifts(
            Vertical,
            VerticalSides == VerticalSides.Top ? 0 : low.Y,
            VerticalSides == VerticalSides.Bottom ? 0 : high.Y
        );
        movedMin = new(left, bottom);
        movedMax = new(right, top);
        Move(movedMin, movedMax);
    }

    protected override void WhenEnabled()
    {
        GameHost.Current.Reshaped += Refresh;
        Refresh();
    }

    protected override void WhenDisabled() => GameHost.Current.Reshaped -= Refresh;

    protected override void WhenResized() => Refresh();

    void Refresh()
    {
        if (isApplying)
            return;
        isApplying = true;
        Apply();
        isApplying = false;
    }

    /// <summary>How far the lower and the upper edge move for what is covered at each.</summary>
    static (float Lower, float Upper) Shifts(SafeAreaFit fit, float low, float high) =>
        fit switch
        {
            SafeAreaFit.Snap => (low, -high),
            SafeAreaFit.Push => (low - high, low - high),
            SafeAreaFit.Enlarge => (-high, low),
            _ => (0, 0),
        };

    void Move(Vector2 min, Vector2 max)
    {
        Transform.OffsetMin += min;
        Transform.OffsetMax += max;
    }
}
