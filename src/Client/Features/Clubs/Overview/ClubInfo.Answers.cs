/*
 * An outsider gets the buttons that fit the club's type and their own standing with it.
 * BindAnswers connects the buttons once, at creation; RenderAnswers decides on each render which
 * are visible and usable. Every button passes through the local Show, so isBlocked hides them all
 * together.
 */
using Quorzel.Interface;
using Quorzel.Models;

namespace Quorzel;

// The ways into the club, for those who are outside.
sealed partial class ClubInfo
{
    public required GenericButton joinButton { get; init; }
    public required GenericButton requestButton { get; init; }
    public required GenericButton cancelButton { get; init; }
    public required GenericButton acceptInvitationButton { get; init; }
    public required GenericButton declineButton { get; init; }
    public required GenericButton joinAsGuestButton { get; init; }

    /// <summary>Why there is no way in.</summary>
    public required LocalizedText privateMsg { get; init; }

    void BindAnswers()
    {
        joinButton.Component.OnClick(ClubsActions.JoinOpenClub);
        requestButton.Component.OnClick(ClubsActions.SendJoinRequest);
        cancelButton.Component.OnClick(ClubsActions.RemoveJoinRequestOrDeclineInvitation);
        acceptInvitationButton.Component.OnClick(ClubsActions.AcceptClubInvitation);
        declineButton.Component.OnClick(ClubsActions.RemoveJoinRequestOrDeclineInvitation);
        joinAsGuestButton.Component.OnClick(() =>
        {
            // The club is read at the click, not when binding, so the button acts on whichever
            // club is open then. After joining, the club is fetched again with its guest mode.
            if (UniduxWrapper.State.GetState<ClubsState>().currentGroup is { } club)
                ClubsActions.JoinAsGuest(club.id, () => ClubsActions.GetClub(club.id, getGuestMode: true));
        });
    }

    void RenderAnswers(Group club, User player)
    {
        var type = ClubFact.TypeOf(club);
        // No way in for a member, for anyone who already has a club, for a club not yet approved,
        // or while another club of the player's settings awaits approval. The id check keeps that
        // last clause from counting this very club.
        var isBlocked =
            ClubsHelper.IsMember(club, player)
            || player.group is not null
            || !club.approved
            || SignedIn.Settings?.unapproved_group is { } other && other.id != club.id;
        var (isAsking, isInvited) = (ClubsHelper.IsRequestingMembership(club, player), ClubsHelper.IsInvited(club, player));
        // A max_size of 0 means no limit. With 50, the club is full from the fiftieth member on.
        var isFull = club.max_size > 0 && ClubsHelper.GetClubMembersSize(club) >= club.max_size;
        Show(joinButton, type == "open");
        Show(requestButton, type == "closed" && !isAsking && !isInvited);
        Show(cancelButton, type == "closed" && isAsking && !isInvited);
        // An invitation matters only where joining is not free: in an open club the invited player
        // simply gets the join button.
        Show(acceptInvitationButton, type != "open" && isInvited && !isAsking);
        Show(declineButton, type != "open" && isInvited && !isAsking);
        Show(
            joinAsGuestButton,
            club.guests_enabled
                && club.guests_count < club.guests_max_count
                && !isAsking
                && !isInvited
                && !ClubsHelper.IsGuest(club, player)
        );
        // A full club still shows these two, but disabled. Accepting an invitation and looking
        // around are not held back here.
        joinButton.Interactable = requestButton.Interactable = !isFull;
        // The approval hint ignores isBlocked, so members of an unapproved club see it too. The
        // private message is for those who could otherwise join: not blocked and not invited.
        privateMsg.Object.SetActive(!club.approved || (!isBlocked && type == "private" && !isInvited));
        privateMsg.Term = club.approved ? "clubs.popups.join_private" : "clubs.approval_hint";

        void Show(GenericButton answer, bool isOffered) => answer.Object.SetActive(isOffered && !isBlocked);
    }
}
