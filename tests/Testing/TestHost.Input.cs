using System.Numerics;

namespace Quorzel.Testing;

/// <summary>What a player does. It goes through the window's events, and waits first until the place can be reached.</summary>
public partial class TestHost
{
    const double LongestWait = 5;
    const int DragFrames = 10;

    readonly Dictionary<long, Vector2> fingers = [];
    Vector2 mouse;

    public void Click(Place place, PointerButton button = PointerButton.Left)
    {
        Press(place, button);
        Release(button);
    }

    /// <summary>For what the server may take away at any moment: false if it went before it could be clicked.</summary>
    public bool TryClick(SceneObject target)
    {
        if (!ComesToRest(target, () => target is not { IsActive: true }, out var at, out _))
            return false;
        Click(at);
        return true;
    }

    /// <summary>The second press of a double click, whatever lies there by now.</summary>
    public void ClickAgain() => Click(mouse);

    public void Press(Place place, PointerButton button = PointerButton.Left)
    {
        PointAt(place);
        // What the server tells meanwhile may have moved it from under the mouse.
        if (place.Obstacle() is not null || place.Middle() != mouse)
            PointAt(place);
        Window.Raise(new WindowEvent.MousePressed((int)button, FromAbove(mouse)));
        Frames();
    }

    public void Release(PointerButton button = PointerButton.Left)
    {
        Window.Raise(new WindowEvent.MouseReleased((int)button, FromAbove(mouse)));
        Frames();
    }

    /// <summary>Moves the mouse over a place, without a press.</summary>
    public void PointAt(Place place)
    {
        mouse = Reach(place);
        Window.Raise(new WindowEvent.MouseMoved(FromAbove(mouse)));
        Frames();
    }

    /// <summary>Moves the mouse in several frames, with whatever it holds.</summary>
    public void DragTo(Place place)
    {
        var (from, to) = (mouse, place.Middle());
        for (var i = 1; i <= DragFrames; i++)
        {
            mouse = Vector2.Lerp(from, to, i / (float)DragFrames);
            Window.Raise(new WindowEvent.MouseMoved(FromAbove(mouse)));
            Frames();
        }
    }

    public void DragBy(float x, float y) => DragTo(mouse + new Vector2(x, y));

    public void Turn(Place place, float notches)
    {
        PointAt(place);
        Window.Raise(new WindowEvent.Wheel(new(0, notches)));
        Frames();
    }

    /// <summary>Touches a place with a finger for a moment.</summary>
    public void Tap(Place place)
    {
        PutFinger(0, place);
        LiftFinger(0);
    }

    public void PutFinger(long finger, Place place)
    {
        fingers[finger] = Reach(place);
        Window.Raise(new WindowEvent.TouchBegan(finger, FromAbove(fingers[finger])));
        Frames();
    }

    public void MoveFinger(long finger, Place place)
    {
        fingers[finger] = place.Middle();
        Window.Raise(new WindowEvent.TouchMoved(finger, FromAbove(fingers[finger])));
        Frames();
    }

    public void LiftFinger(long finger)
    {
        Window.Raise(new WindowEvent.TouchEnded(finger, FromAbove(fingers[finger])));
        fingers.Remove(finger);
        Frames();
    }

    public void PressKey(Key key, KeyModifiers modifiers = KeyModifiers.None)
    {
        Window.Raise(new WindowEvent.KeyPressed(key, modifiers));
        Frames();
        Window.Raise(new WindowEvent.KeyReleased(key));
        Frames();
    }

    /// <summary>Enters text where the keys go.</summary>
    public void Type(string text)
    {
        foreach (var letter in text.EnumerateRunes())
            Window.Raise(new WindowEvent.TextEntered(letter.ToString()));
        Frames();
    }

    Vector2 Reach(Place place) =>
        ComesToRest(place, () => false, out var at, out var obstacle) ? at : throw new InvalidOperationException($"{place} {obstacle}");

    /// <summary>Waits until the place can be pointed at and rests. One that never rests is met on its way.</summary>
    bool ComesToRest(Place place, Func<bool> isGone, out Vector2 at, out string? obstacle)
    {
        string? hindrance = null;
        var found = Vector2.Zero;
        int seen = 0,
            resting = 0;
        var isReached = Wait(
            () =>
            {
                if (isGone())
                    return true;
                hindrance = place.Obstacle();
                if (hindrance is not null)
                {
                    seen = resting = 0;
                    return false;
                }
                var now = place.Middle();
                resting = seen++ > 0 && now == found ? resting + 1 : 0;
                found = now;
                return resting == 2 || seen == 60;
            },
            LongestWait,
            RealPatience
        );
        (at, obstacle) = (found, hindrance);
        return isReached && !isGone();
    }

    Vector2 FromAbove(Vector2 pixel) => new(pixel.X, Window.Size.Height - pixel.Y);
}
