using System.Numerics;

namespace Quorzel.Engine;

/// <summary>
/// Holds a part of the interface. The topmost canvas fills the camera's view exactly, in units that its
/// <see cref="CanvasScaler"/> decides; one below another keeps its parent's space.
/// </summary>
public sealed partial class Canvas : Component
{
    /// <summary>Keeps the place and size given to it, like any object of the table.</summary>
    public bool InWorld { get; set; }

    /// <summary>No other canvas lies above it.</summary>
    public bool IsRoot => Object.Parent?.GetInParents<Canvas>() is null;

    /// <summary>The topmost canvas above, or this one.</summary>
    public Canvas Root => Object.Parent?.GetInParents<Canvas>()?.Root ?? this;

    /// <summary>Pixels of the window in one unit of the canvas.</summary>
    public float ScaleFactor => MathF.Abs(Transform.LossyScale.X) * Camera.PixelsPerUnit;

    protected override void WhenEnabled() => GameHost.Current.Layout.Add(this);

    protected override void WhenDisabled() => GameHost.Current.Layout.Remove(this);

    internal void FitView()
    {
        var window = Screen.Size;
        if (InWorld || window.X <= 0 || window.Y <= 0 || !IsRoot)
            return;
        var pixels = Object.Get<CanvasScaler>() is { Enabled: true } scaler ? scaler.ScaleFor(window) : 1;
        var place = Transform;
        place.AnchorMin = place.AnchorMax = place.Pivot = new(0.5f);
        place.Size = window / pixels;

        var unit = pixels / Camera.PixelsPerUnit;
        var parent = place.Parent?.LossyScale ?? Vector3.One;
        place.LocalScale = new Vector3(unit) / Vector3.Max(Vector3.Abs(parent), new(1e-6f));
        place.Position = new(Camera.Position, place.Position.Z);
    }
}
