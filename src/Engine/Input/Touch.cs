using System.Numerics;

namespace Quorzel.Engine;

public enum TouchPhase
{
    Began,
    Moved,
    Still,
    Ended,
    Cancelled,
}

/// <summary>A finger on the screen, in pixels from the lower left. In its last frame it is <see cref="TouchPhase.Ended"/>.</summary>
public readonly record struct Touch(long Finger, Vector2 Position, Vector2 Delta, TouchPhase Phase)
{
    internal bool IsOver => Phase is TouchPhase.Ended or TouchPhase.Cancelled;
}

/// <summary>The fingers on the screen, the oldest first. The mouse is none of them.</summary>
public static class Touches
{
    static List<Touch> List => GameHost.Current.Input.Touches;

    public static int Count => List.Count;

    public static Touch At(int index) => List[index];
}
