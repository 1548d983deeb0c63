namespace Quorzel.Engine;

/// <summary>The keyboard as it stands in this frame. Typed text goes to the selected <see cref="IKeyHandler"/>.</summary>
public static class Keys
{
    static KeyStates States => GameHost.Current.Input.Keys;

    public static bool WentDown(Key key) => States.WentDown(key);

    public static bool IsHeld(Key key) => States.IsHeld(key);

    public static bool WentUp(Key key) => States.WentUp(key);

    /// <summary>From −1 (left, A) to 1 (right, D).</summary>
    public static float Horizontal => Axis(Key.Right, Key.D) - Axis(Key.Left, Key.A);

    /// <summary>From −1 (down, S) to 1 (up, W).</summary>
    public static float Vertical => Axis(Key.Up, Key.W) - Axis(Key.Down, Key.S);

    static float Axis(Key arrow, Key letter) => IsHeld(arrow) || IsHeld(letter) ? 1 : 0;
}
