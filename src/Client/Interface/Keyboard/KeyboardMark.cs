[assembly: BeforeFirstScene<Quorzel.Interface.KeyboardMark>]

namespace Quorzel.Interface;

/// <summary>Draws the ring round the control that the player has reached with the keyboard, in the shape that is seen.</summary>
sealed class KeyboardMark : IBeforeFirstScene
{
    static readonly PerRun<SceneObject?> ring = new(() => null);

    public static void BeforeFirstScene() => Selection.Changed += Follow;

    /// <summary>Drawn in front of all around it, the ring would shine through what covers its control.</summary>
    public static void Hide()
    {
        ring.Value.OrNull()?.Destroy();
        ring.Value = null;
    }

    public static void Follow()
    {
        Hide();
        // A field marks itself, since it is marked for the mouse as well.
        if (!Selection.IsByKeys || Selection.Current is not { } item || item.Get<FocusRing>() is not null)
            return;
        if ((item.Get<Control>()?.Target ?? item.GetInChildren<Graphic>()) is not { } face)
            return;
        face.Object.Children.Add(ring.Value = Around(face));
        Canvas.Raise(ring.Value);
    }

    static SceneObject Around(Graphic face)
    {
        // What touches the edge of the window has no room outside.
        var margin = IsAtEdge(face) ? -Theme.States.FocusGap : Theme.States.FocusGap + Theme.States.FocusRing;
        var made = new SceneObject("KeyboardMark")
        {
            Components =
            {
                new LayoutElement { IgnoresLayout = true },
                new RoundedImage
                {
                    Radius = face is RoundedImage rounded ? rounded.Radius.Grown(margin) : Theme.Radius.Button,
                    IsHollow = true,
                    OutlineColor = Theme.BrassLight,
                    OutlineWidth = Theme.States.FocusRing,
                    TakesRays = false,
                },
            },
        };
        made.Transform.Fill(-margin);
        return made;
    }

    static bool IsAtEdge(Graphic face)
    {
        var (seen, bounds) = (Camera.Visible, face.WorldBounds);
        return bounds.Min.X <= seen.Min.X || bounds.Min.Y <= seen.Min.Y || bounds.Max.X >= seen.Max.X || bounds.Max.Y >= seen.Max.Y;
    }
}
