using System.Numerics;

namespace Quorzel;

public sealed partial class CardScaling : Component
{
    /// <summary>Less than this nobody sees.</summary>
    const float Near = 0.01f;

    float currentTargetScale = 1,
        transitionSpeed = 5;
    CardDesign design = null!;

    /// <summary>What the card grows or shrinks towards. Its extents go by this.</summary>
    public Vector3 CurrentScale { get; private set; } = Vector3.One;

    /// <summary>What its stack gave it.</summary>
    public float CurrentScaleForStack { get; private set; }

    /// <summary>Layouts leave its scale alone.</summary>
    public bool IsCardFreeze { get; private set; }

    /// <summary>In units of the world, at a scale of 1.</summary>
    public float Width => design.Size.X;

    public float Height => design.Size.Y;

    [ReturnsAlive]
    CardController Card => Object.Get<CardController>()!;

    public void FreezeScale(bool value) => IsCardFreeze = value;

    /// <param name="saveToStackScale">The stack gives it, and gets it back after a drag.</param>
    /// <param name="keepScale">Only the extents follow.</param>
    /// <param name="transitionSpeed">In units a second, along the diagonal.</param>
    public void SetScale(float newScale, bool saveToStackScale, bool keepScale, float transitionSpeed)
    {
        this.transitionSpeed = transitionSpeed;
        CurrentScale = new(newScale);
        var isAway = Card.CardPositioning.IsOutOfStack && RaycastInputController.ins is { RG_DragAndReorderOption: true };
        if (!keepScale && !isAway)
            currentTargetScale = newScale;
        if (saveToStackScale)
            CurrentScaleForStack = newScale;
    }

    public void ForceSetScale(float newScale, float transitionSpeed) =>
        (CurrentScale, currentTargetScale, this.transitionSpeed) = (new(newScale), newScale, transitionSpeed);

    /// <summary>Changes the extents alone.</summary>
    public void SetScaleWithoutScale(float newScale) => CurrentScale = new(newScale);

    /// <summary>Hides the card at once; whoever shows it again must give a speed.</summary>
    public void SetScaleZero()
    {
        ForceSetScale(0, 0);
        Transform.LocalScale = Vector3.Zero;
    }

    public void SetToTargetScaleInstantly() => Transform.LocalScale = new(currentTargetScale);

    /// <summary>For a routine of the caller's.</summary>
    /// <param name="delay">In seconds.</param>
    public IEnumerator<Wait> SetScaleWithDealy(float newScale, float delay, float transitionSpeed)
    {
        yield return Wait.Seconds(delay);
        ForceSetScale(newScale, transitionSpeed);
    }

    internal void Step(float delta) =>
        Transform.LocalScale =
            MathF.Abs(Transform.LocalScale.X - currentTargetScale) > Near
                ? Motion.Towards(Transform.LocalScale, CurrentScale, delta * transitionSpeed)
                : new(currentTargetScale);

    protected override void WhenCreated()
    {
        design = CardDesign.Current;
        (CurrentScale, currentTargetScale) = (Transform.LocalScale, Transform.LocalScale.X);
    }
}
