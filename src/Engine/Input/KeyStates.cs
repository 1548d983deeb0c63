namespace Quorzel.Engine;

/// <summary>Which keys are held and which changed in this frame.</summary>
sealed class KeyStates
{
    [Flags]
    enum State : byte
    {
        None = 0,
        Held = 1,
        WentDown = 2,
        WentUp = 4,
    }

    readonly State[] states = new State[Enum.GetValues<Key>().Length];

    public bool WentDown(Key key) => states[(int)key].HasFlag(State.WentDown);

    public bool IsHeld(Key key) => states[(int)key].HasFlag(State.Held);

    public bool WentUp(Key key) => states[(int)key].HasFlag(State.WentUp);

    public void BeginFrame()
    {
        foreach (ref var state in states.AsSpan())
            state &= State.Held;
    }

    public void Press(Key key) => states[(int)key] |= State.Held | State.WentDown;

    public void Release(Key key) => states[(int)key] = states[(int)key] & ~State.Held | State.WentUp;
}
