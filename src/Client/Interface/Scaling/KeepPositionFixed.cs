using System.Numerics;

namespace Quorzel;

/// <summary>Ties something on the table to a corner, an edge or the middle of what the camera sees.</summary>
public sealed class KeepPositionFixed : Component
{
    /// <summary>What is moved inwards by half its size.</summary>
    public enum ComponentType
    {
        Object,
        SpriteRenderer,
        BoxCollider,
    }

    public enum FixedPosition
    {
        TopLeft,
        TopCenter,
        TopRight,
        BottomLeft,
        BottomCenter,
        BottomRight,
        CenterLeft,
        Center,
        CenterRight,
    }

    const double ExtraWait = 0.5;

    /// <summary>Places after the frame's layout, and after half a second more if wanted.</summary>
    public bool useIEnumerator,
        waitExtraSec;

    /// <summary>Placed by another one that lists it.</summary>
    public bool executeByParent;
    public KeepPositionFixed[] childrenScripts = [];
    public ComponentType componentType;
    public FixedPosition fixedPosition;

    /// <summary>Otherwise <see cref="X"/> and <see cref="Y"/> are set to 0 at each placing.</summary>
    public bool enableManualPositions;
    public float X,
        Y;
    public SpriteRenderer? sprite;

    public void SetupPosition()
    {
        sprite = sprite.OrNull() ?? Object.Get<SpriteRenderer>();
        if (!enableManualPositions)
            X = Y = 0;
        var (side, height) = Direction;
        if (fixedPosition == FixedPosition.Center)
        {
            Transform.Position = Vector3.Zero;
            return;
        }
        var corner = Camera.ViewportToWorld(new(side > 0 ? 1 : 0, height > 0 ? 1 : 0));
        Transform.Position = new(side == 0 ? X : corner.X + X, height == 0 ? Y : corner.Y + Y, 0);
        if (componentType == ComponentType.SpriteRenderer && sprite != null)
        {
            var half = sprite.WorldBounds.Size / 2;
            sprite.Transform.LocalPosition += new Vector3(X - side * half.X, Y - height * half.Y, 0);
        }
        else if (
            componentType == ComponentType.BoxCollider
            && fixedPosition == FixedPosition.BottomCenter
            && Object.Get<BoxCollider>() is { } box
        )
            Transform.LocalPosition += new Vector3(0, box.Bounds.Height / 2, 0);
    }

    protected override void WhenStarted()
    {
        if (executeByParent)
            return;
        if (useIEnumerator)
            StartRoutine(PlaceLater());
        else
            PlaceAll();
    }

    /// <summary>−1 for left and bottom, 0 for the middle, 1 for right and top.</summary>
    (int Side, int Height) Direction =>
        (
            (int)fixedPosition % 3 - 1,
            fixedPosition switch
            {
                <= FixedPosition.TopRight => 1,
                <= FixedPosition.BottomRight => -1,
                _ => 0,
            }
        );

    IEnumerator<Wait> PlaceLater()
    {
        yield return Wait.EndOfFrame;
        if (waitExtraSec)
            yield return Wait.Seconds(ExtraWait);
        PlaceAll();
    }

    void PlaceAll()
    {
        SetupPosition();
        foreach (var child in childrenScripts)
            child.SetupPosition();
    }
}
