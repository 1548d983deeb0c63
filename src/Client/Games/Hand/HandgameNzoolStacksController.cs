namespace Quorzel;

/// <summary>The melds of a seat. Each has four places, which the server counts by where players sit; two more are free to all.</summary>
public sealed class HandgameNzoolStacksController : NzoolStacksController
{
    /// <summary>In place of a screen seat: what belongs to none.</summary>
    public const int Extra = 4;

    const int PlacesEach = 4;

    protected override bool IsOurs(string stack)
    {
        if (indexUI == Extra)
            return GameStore.GetStackNum(stack) / PlacesEach == Extra;
        var seat = GameStore.MapIndexToRealIndex(indexUI);
        var group = (GameStore.GetNumPlayers(), seat) is (2, 1) or (3, 2) ? seat + 1 : seat;
        return GameStore.GetStackNum(stack) / PlacesEach == group;
    }
}
