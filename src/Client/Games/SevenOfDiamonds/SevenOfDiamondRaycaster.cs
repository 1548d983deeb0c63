[assembly: Quorzel.DropRules<Quorzel.SevenOfDiamondRaycaster>("SevenOfDiamondsPartner")]

namespace Quorzel;

/// <summary>Cards go to the table as such: the server knows the row.</summary>
public sealed class SevenOfDiamondRaycaster : RaycasterGame
{
    public override bool SwipeOption => true;

    public override bool DoubleClickOption => true;

    public override bool IsSaneTable() => false;

    public override bool CanDropToTable() => true;

    public override bool KeepPreDrop() => GameStore.gameModule is { HasNothingToPlay: true };
}
