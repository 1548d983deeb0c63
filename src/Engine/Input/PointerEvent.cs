using System.Numerics;

namespace Quorzel.Engine;

public enum PointerButton
{
    Left,
    Middle,
    Right,
}

/// <summary>What a handler learns of the mouse or finger. Positions are in pixels from the lower left.</summary>
public sealed class PointerEvent
{
    public PointerButton Button { get; internal init; }

    /// <summary>The finger; none for the mouse.</summary>
    public long? Finger { get; internal init; }

    public Vector2 Position { get; internal set; }

    /// <summary>Movement since the last event.</summary>
    public Vector2 Delta { get; internal set; }

    /// <summary>Where the pointer went down.</summary>
    public Vector2 PressPosition { get; internal set; }

    /// <summary>Turn of the wheel in notches: y is positive away from the player.</summary>
    public Vector2 Scroll { get; internal set; }

    /// <summary>The topmost object under the pointer when it went down or up.</summary>
    public SceneObject? Hit { get; internal set; }

    /// <summary>The object that took the press.</summary>
    public SceneObject? Pressed { get; internal set; }

    public bool IsDragging { get; internal set; }
}
