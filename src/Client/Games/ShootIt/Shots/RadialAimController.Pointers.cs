using System.Numerics;

namespace Quorzel.Games.ShootIt;

// Two fingers aim: the one that pulls, and one that corrects. When the first is lifted, the other goes on correcting.
sealed partial class RadialAimController
{
    /// <summary>For each unit of the field, or second of a held key.</summary>
    const float SecondaryInputHorizontalSensitivity = 0.233f,
        SecondaryInputVerticalSensitivity = 14;

    static readonly PerRun<bool> hasFingers = new(() => false);

    // On the screen.
    Vector2 mainPointer,
        mainLast,
        secondaryLast;
    long mainFinger;
    int previousTouchCount;

    /// <summary>The pulling finger is gone.</summary>
    bool isAdditive;

    /// <summary>In degrees, and as a share of the full force.</summary>
    float angleOffset,
        powerOffset;

    /// <summary>The player has aimed with fingers before. Others have keys for what a second finger does.</summary>
    public static bool HasFingers => hasFingers.Value;

    void ReadPointers()
    {
        Touch[] fingers =
        [
            .. Enumerable
                .Range(0, Touches.Count)
                .Select(Touches.At)
                .Where(static finger => finger.Phase is not (TouchPhase.Ended or TouchPhase.Cancelled)),
        ];
        if (fingers.Length >= 2)
            ReadTwo(fingers[0], fingers[1]);
        else if (fingers.Length == 1)
            ReadOne(fingers[0]);
        else
            ReadMouse();
        previousTouchCount = fingers.Length;
        hasFingers.Value |= fingers.Length > 0;
    }

    void ReadTwo(Touch first, Touch second)
    {
        if (!isAdditive)
            (mainPointer, mainFinger) = (first.Position, first.Finger);
        if (previousTouchCount >= 2)
        {
            Correct(secondaryLast, second.Position);
            if (isAdditive)
                Correct(mainLast, first.Position, inverted: true);
        }
        (mainLast, secondaryLast) = (first.Position, second.Position);
    }

    void ReadOne(Touch touch)
    {
        if (previousTouchCount > 1)
        {
            if (touch.Finger == mainFinger && isAdditive)
            {
                isAdditive = false;
                mainPointer = touch.Position;
                // The aim must not jump to the new place of the finger.
                dragStart = ToField(mainPointer) + lastDirection * (lastPower * DragDistanceForMaxPower + DeadzoneRadius);
                (angleOffset, powerOffset) = (0, 0);
            }
            else if (touch.Finger != mainFinger && !isAdditive)
            {
                isAdditive = true;
                secondaryLast = touch.Position;
            }
        }
        if (isAdditive)
        {
            Correct(secondaryLast, touch.Position);
            secondaryLast = touch.Position;
            return;
        }
        (mainPointer, mainLast, mainFinger) = (touch.Position, touch.Position, touch.Finger);
    }

    void ReadMouse()
    {
        mainPointer = Pointer.Position;
        angleOffset += Keys.Vertical * SecondaryInputVerticalSensitivity * Time.Delta;
        AddPower(Keys.Horizontal * SecondaryInputHorizontalSensitivity * Time.Delta);
    }

    void Correct(Vector2 from, Vector2 to, bool inverted = false)
    {
        var way = (ToField(to) - ToField(from)) * (inverted || aimsRight != true ? -1 : 1);
        angleOffset += way.Y * SecondaryInputVerticalSensitivity;
        AddPower(way.X * SecondaryInputHorizontalSensitivity);
    }

    /// <summary>Nothing below no force, and nothing above full force.</summary>
    void AddPower(float more)
    {
        if (powerOffset + more + Math.Clamp(draggedDistance / DragDistanceForMaxPower, 0, 1) is >= 0 and <= 1)
            powerOffset += more;
    }

    Vector2 ToField(Vector2 screen)
    {
        var place = Transform.Parent!.ToLocal(Camera.ScreenToWorld(screen));
        return new(place.X, place.Y);
    }
}
