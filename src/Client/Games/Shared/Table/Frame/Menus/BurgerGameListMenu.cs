namespace Quorzel;

/// <summary>The menu above every table: the ways out of it, and what concerns it as a whole. It slides in from the side.</summary>
public sealed class BurgerGameListMenu : MenuListClicker
{
    const double Slide = 0.3;

    public override string Icon => "menu";

    public override bool IsOffered => !GameStore.IsBurgerMenuHide();

    protected override double? StaysOpen => null;

    protected override void Show(bool isOpen)
    {
        Tweens.Kill(list.Transform);
        if (isOpen)
            list.SetActive(true);
        var slide = list
            .Transform.AnchoredMoveTo(TableMenu.Place(TableLayout.Current, isOpen), Slide)
            .Ease(isOpen ? Ease.OutCubic : Ease.InCubic);
        if (!isOpen)
            slide.OnComplete(() => list.SetActive(false));
    }
}
