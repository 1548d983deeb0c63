[assembly: Quorzel.TableButton<Quorzel.Games.ShootIt.FormationsButton>(Quorzel.ButtonGroup.Info, order: 20)]

namespace Quorzel.Games.ShootIt;

/// <summary>Opens the ways to line up.</summary>
sealed class FormationsButton : TableButton
{
    public override string Icon => "formations";

    public override string Term => "game.shootit.formations";

    /// <summary>A choice before the match would be lost.</summary>
    public override bool IsOffered =>
        GameStore.IsShootIt()
        && GameStore.IAmPlaying()
        && !GameStore.IsWaitingToStart()
        && !GameStore.IsFinished()
        && SignedIn.Settings is { shoot_it_formations_enabled: true };

    public override void ButtonClicked() => ShootItFormationConfiguratorPopup.Show();
}
