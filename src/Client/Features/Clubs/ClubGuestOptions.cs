using Quorzel.Models;
using Quorzel.Shared.UI.Popups;

[assembly: Quorzel.Entry<Quorzel.KickGuestOption>(order: 120)]
[assembly: Quorzel.Entry<Quorzel.InviteGuestOption>(order: 130)]

namespace Quorzel;

/// <summary>What the menu of a player's page has for those who are guests in the club on display.</summary>
abstract class ClubGuestOption : PlayerAction
{
    public override bool IsInMenu => true;

    public override bool IsOffered =>
        !IsMe
        && SignedIn.User is { } me
        && ClubsHelper.IsSuperMember(Club, me)
        && !ClubsHelper.IsMember(Club, Player)
        && ClubsHelper.GetGuestId(Club, Player.id) is not null;

    protected static Group? Club =>
        OurSceneManager.GetActiveScene().Contains("InClub", StringComparison.Ordinal)
            ? UniduxWrapper.State.GetState<ClubsState>().currentGroup
            : null;
}

sealed class KickGuestOption : ClubGuestOption
{
    public override string Icon => "leave";

    public override string Term => "profile.actions.kick";

    public override void Press() => KickFromClubOption.Ask(Player, () =>
        {
            if (ClubsHelper.GetGuestId(Club, Player.id) is { } guest)
                ClubsActions.RemoveGuest(guest);
        });
}

sealed class InviteGuestOption : ClubGuestOption
{
    public override string Icon => "clubs";

    public override string Term => "inclub.invite_guest";

    public override void Press()
    {
        if (SignedIn.User is { } me && (ClubsHelper.IsAdmin(Club, me) || ClubsHelper.IsCreator(Club, me)))
            ClubsActions.InviteToClub([Player.id]);
        else
            CommonPopupsHelper.ShowNoPermissionsPopup();
    }
}
