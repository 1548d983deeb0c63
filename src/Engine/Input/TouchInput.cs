using System.Numerics;

namespace Quorzel.Engine;

/// <summary>
/// The fingers on the screen. Each presses and drags for itself. The primary pointer is the one that came while no other led it, until
/// it lifts: what it held doesn't go over to a finger that rests elsewhere.
/// </summary>
sealed class TouchInput(PrimaryPointer primary)
{
    sealed class Finger(long id)
    {
        public readonly PointerGesture Gesture = new(PointerButton.Left, id);
        public readonly Hover Hover = new(new PointerEvent { Finger = id });
    }

    readonly List<Finger> fingers = [];
    Finger? leader;

    /// <summary>In step with the fingers.</summary>
    public List<Touch> Touches { get; } = [];

    public bool IsHeld => Touches.Exists(static touch => !touch.IsOver);

    public void BeginFrame()
    {
        for (var i = Touches.Count - 1; i >= 0; i--)
        {
            if (Touches[i].IsOver)
            {
                Touches.RemoveAt(i);
                fingers.RemoveAt(i);
            }
            else
            {
                Touches[i] = Touches[i] with { Delta = Vector2.Zero, Phase = TouchPhase.Still };
            }
        }
    }

    /// <summary>The finger came or went in this frame.</summary>
    public bool IsSettled(long finger) => Find(finger) is >= 0 and var i && Touches[i].Phase is not (TouchPhase.Still or TouchPhase.Moved);

    public void Begin(long id, Vector2 position)
    {
        if (Find(id) >= 0)
            return;
        var finger = new Finger(id);
        if (!finger.Gesture.IsMeant(position))
            return;
        fingers.Add(finger);
        Touches.Add(new(id, position, Vector2.Zero, TouchPhase.Began));
        if (leader is null)
        {
            leader = finger;
            primary.Position = position;
            primary.Press();
        }
        finger.Hover.Update(position);
        finger.Gesture.Press(position);
    }

    public void Move(long id, Vector2 position)
    {
        if (Find(id) is not (>= 0 and var i))
            return;
        Touches[i] = Touches[i] with
        {
            Position = position,
            Delta = Touches[i].Delta + position - Touches[i].Position,
            Phase = TouchPhase.Moved,
        };
        if (fingers[i] == leader)
            primary.Position = position;
    }

    public void End(long id, Vector2 position, bool cancelled)
    {
        if (Find(id) is not (>= 0 and var i))
            return;
        Move(id, position);
        fingers[i].Gesture.Move(position);
        Touches[i] = Touches[i] with { Phase = cancelled ? TouchPhase.Cancelled : TouchPhase.Ended };
        if (fingers[i] == leader)
        {
            leader = null;
            primary.Release();
        }
        fingers[i].Gesture.Release(cancelled);
        fingers[i].Hover.Leave();
    }

    /// <summary>Tells of movements, of the fingers or of what lies under them.</summary>
    public void Follow(bool pictureChanged)
    {
        for (var i = 0; i < Touches.Count; i++)
        {
            var touch = Touches[i];
            if (touch.Phase == TouchPhase.Moved)
                fingers[i].Gesture.Move(touch.Position);
            if (touch.Phase == TouchPhase.Moved || (pictureChanged && !touch.IsOver))
                fingers[i].Hover.Update(touch.Position);
        }
    }

    int Find(long finger)
    {
        for (var i = 0; i < Touches.Count; i++)
        {
            if (Touches[i].Finger == finger)
                return i;
        }
        return -1;
    }
}
