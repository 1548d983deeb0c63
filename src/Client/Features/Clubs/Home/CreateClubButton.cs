using Quorzel.Shared.UI.Popups;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel;

/// <summary>Makes the button beside it lead to a new club, for whoever may found one.</summary>
sealed class CreateClubButton : Component
{
    protected override void WhenStarted() => EventsManager.Throttle(Object.Get<Button>()!, OnPress, 500);

    public static void OnPress()
    {
        if (SignedIn.User is not { } player)
            return;
        if (player.group is not null)
            PopupsScheduler.Show(
                new BasePopup(CreateClub.Id) { Header = I18n.T("error"), Message = I18n.T("clubs.errors.already_in_club") }
            );
        else if (player.zorva_left > 0 || SignedIn.Settings is { free_create_club: true })
            CreateClub.Open(new());
        else
            CommonPopupsHelper.ShowJoinQuorzelZorvaPopup();
    }
}
