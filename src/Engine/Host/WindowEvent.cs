using System.Numerics;

namespace Quorzel.Engine;

/// <summary>What a window tells the engine. Positions are in pixels from the upper left corner.</summary>
public abstract record WindowEvent
{
    public sealed record MouseMoved(Vector2 Position) : WindowEvent;

    /// <summary>The mouse is over something else than the window.</summary>
    public sealed record MouseLeft : WindowEvent;

    /// <summary>Button 0 is the left one, 1 the middle one, 2 the right one.</summary>
    public sealed record MousePressed(int Button, Vector2 Position) : WindowEvent;

    public sealed record MouseReleased(int Button, Vector2 Position) : WindowEvent;

    public sealed record Wheel(Vector2 Turn) : WindowEvent;

    public sealed record TouchBegan(long Finger, Vector2 Position) : WindowEvent;

    public sealed record TouchMoved(long Finger, Vector2 Position) : WindowEvent;

    public sealed record TouchEnded(long Finger, Vector2 Position, bool Cancelled = false) : WindowEvent;

    public sealed record KeyPressed(Key Key, KeyModifiers Modifiers = KeyModifiers.None, bool Repeated = false) : WindowEvent;

    public sealed record KeyReleased(Key Key) : WindowEvent;

    public sealed record TextEntered(string Text) : WindowEvent;

    /// <summary>An unfinished word of an input method; empty when it is done or given up.</summary>
    public sealed record TextComposed(string Text, int Cursor) : WindowEvent;

    /// <summary>The window has another size, scale or safe area.</summary>
    public sealed record Reshaped : WindowEvent;

    public sealed record Hidden : WindowEvent;

    public sealed record Shown : WindowEvent;

    public sealed record FocusGained : WindowEvent;

    public sealed record FocusLost : WindowEvent;

    /// <summary>What was drawn is lost, or a part of it was covered.</summary>
    public sealed record Exposed : WindowEvent;

    public sealed record LinkOpened(string Link) : WindowEvent;

    public sealed record CloseRequested : WindowEvent;
}

[Flags]
public enum KeyModifiers
{
    None = 0,
    Shift = 1,
    Control = 2,
    Alt = 4,
    Meta = 8,
}

public enum Key
{
    Unknown,
    Escape,
    Enter,
    Tab,
    Backspace,
    Delete,
    Space,
    Left,
    Right,
    Up,
    Down,
    Home,
    End,
    PageUp,
    PageDown,
    A,
    B,
    C,
    D,
    E,
    F,
    G,
    H,
    I,
    J,
    K,
    L,
    M,
    N,
    O,
    P,
    Q,
    R,
    S,
    T,
    U,
    V,
    W,
    X,
    Y,
    Z,
    Digit0,
    Digit1,
    Digit2,
    Digit3,
    Digit4,
    Digit5,
    Digit6,
    Digit7,
    Digit8,
    Digit9,
    F1,
    F2,
    F3,
    F4,
    F5,
    F6,
    F7,
    F8,
    F9,
    F10,
    F11,
    F12,
}
