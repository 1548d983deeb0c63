using Quorzel.Shared.UI.Popups.Core;

[assembly: Quorzel.TableButton<Quorzel.InviteGameButton>(Quorzel.ButtonGroup.MoreActions, order: 50)]

namespace Quorzel;

/// <summary>Asks friends to the table.</summary>
public sealed class InviteGameButton : TableButton
{
    public override string Icon => "friends-add";

    public override string Term => "ingame.invite";

    public override bool IsOffered => GameStore.ShouldShowInviteButton() && !GameStore.IsInviteButtonHide();

    public static void Invite()
    {
        // Whoever plays on with the same people has a table that is full already.
        if (!GameStore.IsPlayAgain() || !GameStore.InState("new_game"))
        {
            GamesHelper.InviteToGame(whatsapp: false);
            return;
        }
        PopupsScheduler.Show(
            new BasePopup("invite_failed") { Header = I18n.T("error"), Message = I18n.T("ingame.share.play_again_error") }
        );
    }

    public override void ButtonClicked() => Invite();
}
