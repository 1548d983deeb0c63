using System.Numerics;

namespace Quorzel;

/// <summary>Glides a card to its place in the stack, or after the finger.</summary>
public sealed partial class CardPositioning : Component
{
    enum Mode
    {
        Still,
        ToPlace,
        Dragged,
        Selected,
        PreDropped,
    }

    /// <summary>Nearer than this, in units of the world, a card is there.</summary>
    const float Arrived = 0.001f;

    Mode mode;
    Vector3? way;
    Vector3 held,
        velocity;
    float smoothTime = 0.25f;
    double startsAt,
        dealtAt;

    /// <summary>Its home in the stack.</summary>
    public Vector3 CurrentPos { get; private set; }

    public bool IsDragging
    {
        get => mode == Mode.Dragged;
        set =>
            Enter(
                value ? Mode.Dragged
                : mode == Mode.Dragged ? Mode.Still
                : mode
            );
    }

    /// <summary>It is dragged outside its own stack.</summary>
    public bool IsOutOfStack { get; set; }

    /// <summary>Layouts leave it where it is.</summary>
    public bool IsCardFreeze { get; private set; }

    /// <summary>It sets off later.</summary>
    internal bool IsWaiting => mode == Mode.ToPlace && Time.Game < startsAt;

    /// <summary>The rest of its way, in the world.</summary>
    internal Vector3 Ahead =>
        mode == Mode.ToPlace && Object.Parent is { } stack ? stack.Transform.ToWorld(way!.Value) - Transform.Position : default;

    [ReturnsAlive]
    CardController Card => Object.Get<CardController>()!;

    /// <summary>Held cards only note where they belong.</summary>
    bool IsHeld => mode == Mode.Dragged || Card.IsPreDrop;

    public void FreezeMoving(bool value) => IsCardFreeze = value;

    /// <summary>Sets the home and goes there. A card that is dragged or was chosen in advance only notes it.</summary>
    /// <param name="startDelay">In seconds.</param>
    public void MoveToPos(Vector3 newPos, float smoothTime, float startDelay = 0)
    {
        CurrentPos = newPos;
        if (!IsHeld)
            Go(newPos, smoothTime, startDelay);
    }

    /// <summary>Puts the card there at once. Its home becomes the stack's origin.</summary>
    public void MoveToPosQuickly(Vector3 newPos)
    {
        CurrentPos = Vector3.Zero;
        if (!IsHeld)
            Put(newPos);
    }

    public void MoveToZeroPos() => MoveToPosQuickly(Vector3.Zero);

    /// <summary>Ends the way to where the card is going.</summary>
    public void MoveToTargetPosInstantly()
    {
        CurrentPos = Vector3.Zero;
        if (!IsHeld && way is { } end)
            Put(end);
    }

    /// <summary>The card is not dealt before that, wherever it is told to go.</summary>
    /// <param name="delay">In seconds.</param>
    public void DealAfter(float delay) => dealtAt = Time.Game + delay;

    /// <summary>Sends the card home.</summary>
    public void DeSelectedCard(float smoothTime)
    {
        Card.ResetSortingOrder();
        Card.CardRotating.RotateDeSelectedCard();
        Card.FadingCard(1);
        Card.CardMarkerBounds.ResetColliderValues();
        IsOutOfStack = false;
        Go(CurrentPos, smoothTime);
    }

    public void MoveToNewStack(Transform stack)
    {
        IsDragging = false;
        Card.CardRotating.RotateDeSelectedCard();
        Object.SetParent(stack.Object);
    }

    public void MoveToSaneTable(Transform saneTable, Transform cardPos, float smoothTime)
    {
        Card.CardRotating.RotateDeSelectedCard();
        Object.SetParent(saneTable.Object);
        Go(saneTable.ToLocal(cardPos.Position), smoothTime);
    }

    public void ResetFlags()
    {
        Enter(Mode.Still);
        IsOutOfStack = IsCardFreeze = false;
        dealtAt = 0;
    }

    internal void Step(float delta)
    {
        switch (mode)
        {
            case Mode.Still:
                break;
            case Mode.ToPlace:
                Transform.LocalPosition = Near(Transform.LocalPosition, way!.Value, delta);
                if (Transform.LocalPosition == way)
                    Enter(Mode.Still);
                break;
            default:
                Transform.Position = Near(Transform.Position, held, delta);
                break;
        }
    }

    Vector3 Near(Vector3 from, Vector3 to, float delta)
    {
        var next = Motion.Smooth(from, to, ref velocity, smoothTime, delta);
        return Vector3.DistanceSquared(next, to) < Arrived * Arrived ? to : next;
    }

    void Go(Vector3 place, float smoothTime, float startDelay = 0)
    {
        (way, this.smoothTime) = (place, smoothTime);
        startsAt = Math.Max(dealtAt, Time.Game + startDelay);
        Enter(Mode.ToPlace);
    }

    void Put(Vector3 place)
    {
        way = null;
        Enter(Mode.Still);
        Transform.LocalPosition = place;
    }

    void Hold(Mode how, Vector3 place, float smoothTime)
    {
        (way, held, this.smoothTime) = (null, place, smoothTime);
        Enter(how);
    }

    void Enter(Mode mode)
    {
        this.mode = mode;
        Card.Lift(mode > Mode.ToPlace);
    }
}
