using System.Numerics;

namespace Quorzel.Engine;

/// <summary>The one orthographic view on the world, looking along +z. Conversions are right at once after a move or resize.</summary>
public static class Camera
{
    sealed class View
    {
        public Vector2 Position;
        public float HalfHeight = 5;
    }

    static readonly PerRun<View> view = new(() => new View());

    /// <summary>The world point in the middle of the window.</summary>
    public static Vector2 Position
    {
        get => view.Value.Position;
        set
        {
            view.Value.Position = value;
            Moved();
        }
    }

    /// <summary>Half the visible height in world units.</summary>
    public static float HalfHeight
    {
        get => view.Value.HalfHeight;
        set
        {
            view.Value.HalfHeight = value;
            Moved();
        }
    }

    static Vector2 Window => new(GameHost.Current.Window.Size.Width, GameHost.Current.Window.Size.Height);

    public static float PixelsPerUnit => Window.Y / (2 * HalfHeight);

    /// <summary>The visible part of the world.</summary>
    public static Rect Visible
    {
        get
        {
            var size = Window / PixelsPerUnit;
            return new(Position - size / 2, size);
        }
    }

    static void Moved()
    {
        GameHost.MarkChanged();
        GameHost.Current.Layout.FitCanvases();
    }

    /// <summary>A world point in pixels from the lower left.</summary>
    public static Vector2 WorldToScreen(Vector3 world) => (new Vector2(world.X, world.Y) - Position) * PixelsPerUnit + Window / 2;

    public static Vector3 ScreenToWorld(Vector2 screen) => new((screen - Window / 2) / PixelsPerUnit + Position, 0);

    /// <summary>A world point as a share of the window, from 0, 0 in the lower left to 1, 1.</summary>
    public static Vector2 WorldToViewport(Vector3 world) => WorldToScreen(world) / Window;

    public static Vector3 ViewportToWorld(Vector2 viewport) => ScreenToWorld(viewport * Window);
}
