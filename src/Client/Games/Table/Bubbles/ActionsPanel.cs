/*
 * Connects the buttons for inviting, leaving and more actions once at the start, and decides at
 * each enabling whether inviting is offered.
 */
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel;

/// <summary>What players do at a table besides playing: invite, leave, and more.</summary>
sealed partial class ActionsPanel : Component
{
    public Button inviteButton = null!, leaveButton = null!, moreButton = null!;
    public SceneObject moreActions = null!;

    public static void Invite()
    {
        // Only a game that is played again and still in new_game gets the error popup. If either
        // does not hold, the invitation goes ahead.
        if (!GameStore.IsPlayAgain() || !GameStore.InState("new_game"))
        {
            GamesHelper.InviteToGame(whatsapp: false);
            return;
        }
        PopupsScheduler.Show(new BasePopup("invite_failed") { Header = I18n.T("error"), Message = I18n.T("ingame.share.play_again_error") });
    }

    protected override void WhenEnabled() => inviteButton.Object.SetActive(GameStore.ShouldShowInviteButton());

    protected override void WhenStarted()
    {
        inviteButton.Clicked.AddListener(Invite);
        leaveButton.Clicked.AddListener(GamesHelper.LeaveGame);
        moreButton.Clicked.AddListener(() => moreActions.SetActive(!moreActions.ActiveSelf));
    }
}
