namespace Quorzel;

/// <summary>The melds of a side: those of the player and the partner lie together. A hundred numbers belong to each seat.</summary>
public class SideNzoolStacksController : NzoolStacksController
{
    const int PlacesEach = 100;

    protected override bool IsOurs(string stack) => (GameStore.GetStackNum(stack) / PlacesEach + GameStore.GetMyIndex()) % 2 == indexUI;
}
