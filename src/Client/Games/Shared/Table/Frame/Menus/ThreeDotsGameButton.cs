namespace Quorzel;

/// <summary>Brings up the buttons of the game, and what else there is to do, where the table has no row for them.</summary>
public sealed class ThreeDotsGameButton : MenuListClicker
{
    public override string Icon => "more";

    public override bool IsOffered => !GameStore.IsMoreButtonHide() && !GameStore.recording;
}
