[assembly: Quorzel.DropRules<Quorzel.TarneebRaycaster>(nameof(Quorzel.TrickGame), nameof(Quorzel.GuidedGame))]

namespace Quorzel;

/// <summary>Cards go to the trick by dragging, a swipe or a double tap, and may be chosen before the turn.</summary>
public sealed class TarneebRaycaster : RaycasterGame
{
    public override bool SwipeOption => true;

    public override bool DoubleClickOption => true;

    public override bool PreDropOption => true;

    public override bool IsSaneTable() => true;
}
