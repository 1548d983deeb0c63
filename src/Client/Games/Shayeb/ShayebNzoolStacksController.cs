namespace Quorzel;

/// <summary>The pairs of a seat, for which there are six places. A seventh takes the place of the first.</summary>
sealed class ShayebNzoolStacksController : NzoolStacksController
{
    const int PlacesEach = 6;

    protected override bool IsOurs(string stack) => GameStore.GetStackNum(stack) / PlacesEach == GameStore.MapIndexToRealIndex(indexUI);

    protected override MeldStacker CreateStacker() => new ShayebStacker();
}
