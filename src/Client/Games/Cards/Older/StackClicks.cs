namespace Quorzel;

/// <summary>A stack in the world from which a click takes a card, for tables where cards there are not lifted.</summary>
public abstract class StackClick : Component, IWorldPressHandler
{
    /// <summary>In seconds. Who clicks twice wants one card.</summary>
    const double DoubleClick = 0.5;

    double pressedAt = double.MinValue;

    /// <summary>Holds the cards.</summary>
    public required SceneObject stack { get; init; }

    void IWorldPressHandler.OnWorldPress()
    {
        var isSecond = Time.SinceStart - pressedAt < DoubleClick;
        pressedAt = Time.SinceStart;
        if (!isSecond && stack.ChildCount > 0 && RaycastInputController.CanRaycast(""))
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
