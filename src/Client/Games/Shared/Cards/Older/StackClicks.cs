namespace Quorzel;

/// <summary>A stack in the world from which a click takes a card, for tables where cards there are not lifted.</summary>
public abstract class StackClick : Component, IWorldPressHandler
{
    /// <summary>In seconds. Who clicks twice wants one card.</summary>
    const double DoubleClick = 0.5;

    double takenAt = double.MinValue;

    /// <summary>Holds the cards.</summary>
    public required SceneObject stack { get; init; }

    void IWorldPressHandler.OnWorldPress()
    {
        if (Time.SinceStart - takenAt < DoubleClick || stack.ChildCount == 0 || !RaycastInputController.CanRaycast(""))
            return;
        takenAt = Time.SinceStart;
        Take();
    }

    protected abstract void Take();
}

public sealed class DeckStackClick : StackClick
{
    protected override void Take() => GameStore.gameModule?.TakeFromDeck();
}

public sealed class FireStackClick : StackClick
{
    protected override void Take() => GameStore.gameModule?.TakeFromFire();
}
