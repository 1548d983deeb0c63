/*
 * Shows the guests of the open club in a list, with a button for the guest settings below it. On
 * enabling, ClubGuestsList asks for the guests and subscribes to the clubs state; the answer
 * reaches the list through that state and not as a result of the call. Each guest is drawn by a
 * ClubGuestPanel, whose Show sets the guest that its taps then refer to. A tap on the row looks up
 * the player, and the button invites them to the club.
 */
using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Shared.UI.DesignSystem.Buttons;

[assembly: Template<Quorzel.ClubGuestsList>("Clubs/Pages/guests")]

namespace Quorzel;

/// <summary>Who visits the open club without being a member.</summary>
sealed class ClubGuestsList : Component, ITemplate
{
    public required ItemList<GroupGuestsList, ClubGuestPanel> List { get; init; }
    public required SceneObject Settings { get; init; }

    public static SceneObject Build()
    {
        // The same list goes into the component and into the view, so data set in WhenEnabled
        // shows up in the view.
        var list = new ItemList<GroupGuestsList, ClubGuestPanel>();
        var settings = new DesignButton("GuestSettings")
        {
            Term = "inclub.guests.settings",
            Style = ButtonStyle.SolidGrey,
            Size = ButtonSize.Medium,
            Clicked = { InClubGuest.ModifyGuestModePopup },
        };
        return new Column("ClubGuests", Theme.Space.BetweenBlocks)
        {
            ExpandsWidth = true,
            Components =
            {
                new ClubGuestsList { List = list, Settings = settings },
                new LayoutElement { FlexibleHeight = 1 },
            },
            Children =
            {
                new ListView("Guests", list) { Component = { IsLoading = true }, Empty = new NothingHere("guests", "inclub.guests.none") },
                settings,
            },
        };
    }

    protected override void WhenEnabled()
    {
        // Asked for at each enabling, so a page that is opened again gets a new list.
        ClubsActions.GetGuests();
        UniduxWrapper.Subscribe(
            this,
            [ClubsReducer.name],
            state =>
            {
                var club = state.GetState<ClubsState>().currentGroup;
                // The settings button is for the creator and for those with the right to enable
                // guests. It is judged anew at each change, since rights can change while the page
                // is open.
                Settings.SetActive(
                    SignedIn.User is { } player
                        && (ClubsHelper.IsCreator(club, player) || ClubsHelper.Can(ClubsHelper.ENABLE_GUESTS, state))
                );
                // Null means that no guests are there to show yet, so the list is left as it is;
                // an empty collection does go through. The id is the key by which Update tells
                // guests apart.
                if (club?.group_guests is { } guests)
                    List.Data.Update(guests, guest => guest.id);
            },
            useTakeUntilDisable: true
        );
    }
}

/// <summary>A guest, whom the creator may ask to stay.</summary>
sealed class ClubGuestPanel : Component, IRow<GroupGuestsList>
{
    const float PictureSize = 108;

    public required PlayerPicture avatarPanel { get; init; }
    public required PlayerName loginPanel { get; init; }
    public required DesignButton invite { get; init; }

    /// <summary>
    /// The guest this row shows at present. It is null until Show has run, which therefore has to
    /// come before any tap.
    /// </summary>
    GroupGuestsList? u;

    public static SceneObject Build()
    {
        var panel = new ClubGuestPanel
        {
            avatarPanel = new(PictureSize),
            loginPanel = new(Theme.Title3, alignment: Alignment.MiddleLeft),
            invite = new("InviteGuest") { Term = "inclub.invite", Size = ButtonSize.Medium },
        };
        var row = new ListRow("Guest")
        {
            Height = ListRow.TwoLines,
            Start = panel.avatarPanel,
            Texts = { panel.loginPanel },
            End = { panel.invite },
            Components = { panel },
        };
        row.Clicked.Add(panel.AvatarPopup);
        return row;
    }

    /// <summary>
    /// Can be called again with another guest: each part is set anew, including the visibility of
    /// the button. It relies on the guest having a user.
    /// </summary>
    public void Show(GroupGuestsList guest)
    {
        u = guest;
        avatarPanel.Component.SetUser(guest.user!);
        loginPanel.Component.SetUser(guest.user!, ItemsHelpers.DARK_BACKGROUND);
        // Inviting takes a setting that allows guests and a signed-in player who created the open
        // club; if one of them is lacking, the button is hidden.
        invite.Object.SetActive(
            SignedIn.Settings is { allow_group_guests: true }
                && SignedIn.User is { } player
                && ClubsHelper.IsCreator(UniduxWrapper.State.GetState<ClubsState>().currentGroup, player)
        );
    }

    /// <summary>
    /// Wired once at creation, when u is still null. The handler reads u at the tap, so it invites
    /// the guest shown by then. Throttling keeps quick repeated taps from sending an invitation
    /// each.
    /// </summary>
    protected override void WhenCreated() => EventsManager.Throttle(invite.Button, () => ClubsActions.InviteToClub([u!.user!.id]), 500);

    void AvatarPopup() => CoplayersHelper.GetUser(u!.user!.id);
}
