using System.Numerics;

namespace Quorzel.Engine;

/// <summary>
/// The primary pointer: the mouse with its left button, or the finger that was put down first. A press and
/// a release between two frames are seen in two frames.
/// </summary>
public static class Pointer
{
    static InputSystem Input => GameHost.Current.Input;

    public static bool WentDown => Input.Primary.WentDown;

    /// <summary>True from the frame it went down until the one before it goes up.</summary>
    public static bool IsHeld => Input.Primary.IsHeld;

    public static bool WentUp => Input.Primary.WentUp;

    /// <summary>The mouse's right button did.</summary>
    public static bool RightWentDown => Input.RightWentDown;

    /// <summary>Notches that the wheel turned in this frame, y being positive away from the player. None where a list takes them.</summary>
    public static Vector2 Scroll => Input.Scroll;

    /// <summary>As of a finger, whichever it is; null while nothing is held.</summary>
    public static TouchPhase? Phase =>
        WentDown ? TouchPhase.Began
        : WentUp ? TouchPhase.Ended
        : IsHeld ? TouchPhase.Moved
        : null;

    /// <summary>In pixels from the lower left.</summary>
    public static Vector2 Position => Input.Primary.Position;

    public static Vector3 WorldPosition => Camera.ScreenToWorld(Position);

    /// <summary>How many pixels a held pointer moves before that is a drag.</summary>
    public static int DragThreshold
    {
        get => Input.DragThreshold;
        set => Input.DragThreshold = value;
    }
}
