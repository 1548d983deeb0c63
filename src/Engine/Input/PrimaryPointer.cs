using System.Numerics;

namespace Quorzel.Engine;

/// <summary>State behind <see cref="Pointer"/>: down while the left button or the finger that leads is.</summary>
sealed class PrimaryPointer
{
    int holders;

    public bool WentDown { get; private set; }
    public bool IsHeld => holders > 0;
    public bool WentUp { get; private set; }
    public Vector2 Position { get; set; }

    public void BeginFrame() => WentDown = WentUp = false;

    public void Press()
    {
        if (holders++ == 0)
            WentDown = true;
    }

    public void Release()
    {
        if (--holders == 0)
            WentUp = true;
    }
}
