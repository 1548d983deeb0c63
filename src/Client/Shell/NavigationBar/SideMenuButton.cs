[assembly: Quorzel.TableButton<Quorzel.SideMenuButton>(Quorzel.ButtonGroup.Menu, order: 20)]

namespace Quorzel;

/// <summary>Opens the menu at the side of a table, and closes it.</summary>
sealed class SideMenuButton : TableButton
{
    public override string Icon => "menu";

    public override bool IsOffered => MiniSideBarController.HasEntries;

    public override void ButtonClicked() => OurSceneManager.ToggleMiniSideBar();
}
