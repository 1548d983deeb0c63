[assembly: Quorzel.DropRules<Quorzel.TrixRaycaster>("Trix")]

namespace Quorzel;

public sealed class TrixRaycaster : RaycasterGame
{
    public override bool SwipeOption => true;

    public override bool DoubleClickOption => true;

    /// <summary>In the rows a chosen card waits until something can be laid.</summary>
    public override bool KeepPreDrop() => GameStore.gameModule is Trix { IsInRows: true, HasNothingToPlay: true };
}
