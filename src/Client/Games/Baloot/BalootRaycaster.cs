[assembly: Quorzel.DropRules<Quorzel.BalootRaycaster>("Baloot")]

namespace Quorzel;

/// <summary>Cards go to the trick by dragging, a swipe or a double tap. Whether they may be chosen ahead, the game says.</summary>
public sealed class BalootRaycaster : RaycasterGame
{
    public override bool SwipeOption => true;

    public override bool DoubleClickOption => true;
}
