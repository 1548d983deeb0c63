namespace Quorzel;

/// <summary>The menu above every table: the ways out of it, and what concerns it as a whole.</summary>
public sealed class BurgerGameListMenu : MenuListClicker
{
    public override string Icon => "menu";

    public override bool IsOffered => !GameStore.IsBurgerMenuHide();
}
