using Quorzel.Models;
using Quorzel.Shared.UI.Popups;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel;

/// <summary>
/// The club on display: its home with the chat, and pages that open over it, one at a time. Who is no member and no guest
/// sees only the page that tells of the club.
/// </summary>
sealed partial class InClubScene : Component, IStepsBack
{
    static readonly PerRun<InClubScene?> instance = new(() => null);

    /// <summary>None while no club's screen exists.</summary>
    [ReturnsAlive]
    public static InClubScene? ins => instance.Value.OrNull();

    public required ClubHomeBar bar { get; init; }
    public required InClubGuest guest { get; init; }
    public required SceneObject home { get; init; }
    public required SceneObject loading { get; init; }

    /// <summary>Runs once, when the screen goes.</summary>
    public Action? onInClubDestroy { get; set; }

    Group? thisClub;
    User? thisUser;
    bool IamMember,
        wasMine;

    /// <summary>The club for which all that happens once has happened.</summary>
    long begun;

    /// <summary>Where staff looks on unseen.</summary>
    long ghostJoined;

    /// <summary>Staff may enter any club.</summary>
    static bool IsStaff => SignedIn.Settings is { can_ghost_groups: true };

    bool IsInside => IamMember || IsStaff || guest.IamGuest();

    /// <summary>A page gives way to the home, and the home to where the player came from.</summary>
    public bool StepBack(Action leave)
    {
        if (!ClosePageOnWayBack())
            ShowKeepVoicePlatofrmOpenPopup(leave);
        return true;
    }

    /// <summary>Friends who may join by themselves are told of the club; others have to be asked in.</summary>
    public void InvitePeople()
    {
        if (thisClub is not { } club)
            return;
        var isOpen = club.group_type is null or "" || club.group_type.Contains("open", StringComparison.Ordinal);
        CommonPopupsHelper.ShowSharePopup(
            isOpen || !ClubsHelper.Can(ClubsHelper.ACCEPT_MEMBER) ? ClubsActions.ShareClub : ClubsActions.InviteToClub,
            OnSharePress,
            excludedIDs: [.. (club.group_users ?? []).Select(member => member.user?.id ?? 0)]
        );
    }

    protected override void WhenCreated() => instance.Value = this;

    protected override void WhenEnabled()
    {
        instance.Value = this;
        // What was told meanwhile is lost.
        Listen(OurWebSocket.OnSocketOpen, () =>
        {
            if (thisClub is { } club)
                ClubsActions.GetClub(club.id, getGuestMode: true);
        });
        Listen(ClubsEventsManager.GetEvent(ClubsEventsManager.EventName.OpenActivitiesList), OpenActivitiesList);
        Listen(ClubsEventsManager.GetEvent(ClubsEventsManager.EventName.OpenHome), () => OpenSubSceneByName("home"));
        Listen(SocialViewManager.OnConversationTrigger, GiveWay);
        UniduxWrapper.Subscribe(this, ["Settings", ClubsReducer.name], Render, useTakeUntilDisable: true);
    }

    protected override void WhenDisabled()
    {
        KeepVoiceInSight();
        MarkSeen();
        UnloadClubChat();
    }

    protected override void WhenDestroyed()
    {
        onInClubDestroy?.Invoke();
        onInClubDestroy = null;
        LeaveAsGhost();
        if (begun != 0 && ClubsActions.IsOpen(begun))
            UniduxWrapper.Dispatch(ClubsReducer.ActionCreator.UpdateCurrentClub(null));
    }

    void Render(State state)
    {
        (thisClub, thisUser) = (state.GetState<ClubsState>().currentGroup, SignedIn.User);
        loading.SetActive(thisClub is null);
        if (thisClub is not { } club || thisUser is not { } player)
        {
            home.SetActive(false);
            return;
        }
        if (begun != club.id)
            Begin(club);
        IamMember = ClubsHelper.IsMember(club, player);
        if (IsGone(club, player))
            return;
        ShowTitle(club);
        DisableVoiceChatPopup();
        guest.Render(club, player, IamMember);
        bar.Render(club);
        if (IsInside)
            RenderHome(club);
        else
            RenderForOutsider();
    }

    /// <summary>Another club has come onto the same screen.</summary>
    void Begin(Group club)
    {
        begun = club.id;
        wasMine = false;
        LeaveAsGhost();
        UnloadClubChat();
        DropPage();
        guest.Begin();
        if (IsStaff && SignedIn.User?.group?.id != club.id)
        {
            ghostJoined = club.id;
            ClubsActions.JoinAsGhost(club);
        }
    }

    void RenderHome(Group club)
    {
        // What an outsider was shown has no way back of its own, and a voice room that is closed takes its lists along.
        if (page is { IsClosable: false } || club.group_voice is null && page is { Name: "listeners" or "speakers" })
            DropPage();
        home.SetActive(page is null);
        RenderClubChat();
        RenderPendingState(club.approved);
    }

    void RenderForOutsider()
    {
        UnloadClubChat();
        home.SetActive(false);
        if (page is null or { IsClosable: true, Name: not ("trophies" or "hall_of_fame") })
        {
            DropPage();
            Open(ClubPages.Info);
        }
    }

    /// <summary>A club that was the player's own, and is nobody's any more, has been deleted.</summary>
    bool IsGone(Group club, User player)
    {
        var isMine = player.group?.id == club.id;
        if (!wasMine || isMine || !IamMember || ClubsHelper.IsCreator(club, player))
        {
            wasMine = isMine;
            return false;
        }
        wasMine = false;
        DropPage();
        OurSceneManager.GoToScene("Clubs", () =>
            PopupsScheduler.Show(new BasePopup("club_deleted") { Message = I18n.T("inclub.was_deleted") })
        );
        return true;
    }

    void LeaveAsGhost()
    {
        if (ghostJoined != 0)
            ClubsActions.LeaveAsGhost();
        ghostJoined = 0;
    }

    static void ShowTitle(Group club)
    {
        var title = I18n.Written(club.name ?? "", HeaderTitle.LettersInLine);
        if (UniduxWrapper.State.GetState<RoutesManagementState>().RouteConfig is not { } frame || frame.Title == title)
            return;
        UniduxWrapper.Dispatch(RoutesManagementReducer.ActionType.UpdateRouteTitle, title);
        OurSceneManager.GetActiveHeaderTitle()?.LoadSceneTitle();
    }

    void OnSharePress()
    {
        if (thisClub is { } club)
            ShareSheetController.Sharing.ShareText(
                $"{thisUser?.login} invited you to join {club.name} club {DeepLinking.SiteRoot}clubs/{club.id}"
            );
    }
}
