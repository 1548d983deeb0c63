using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel;

// Pages open over the home from below. Each is made when it opens, and gone when it closes.
sealed partial class InClubScene
{
    const float Duration = 0.35f;

    sealed record Page(string Name, SceneObject Panel, bool IsClosable);

    /// <summary>Where pages lie.</summary>
    public required SceneObject pages { get; init; }

    Page? page;

    /// <summary>
    /// Closes all popups and, once the club is there, opens a page of it, "members", "posts", …, or asks whom to invite.
    /// Any other name leads home.
    /// </summary>
    public void OpenSubSceneByName(string name)
    {
        // Who has just joined is home already, and is being welcomed there.
        if (page is not { IsClosable: true } && !ClubPages.Has(name) && name is not ("posts" or "games_picker" or "invite"))
            return;
        PopupsScheduler.DismissAll();
        StartRoutine(RunAfterLoad(name));
    }

    /// <param name="tabName">"Info" or "Posts".</param>
    public void OpenClubInfo(string tabName)
    {
        Open(ClubPages.Info);
        page?.Panel.GetInChildren<ClubInfo>()?.tabs.ForceToggle(tabName);
    }

    public void OpenClubTrophy() => Open("trophies");

    public void OpenTrophiesHallOfFame() => Open("hall_of_fame");

    public void OpenVoiceList() => Open("listeners");

    /// <summary>For those who speak, and for the room's creator.</summary>
    public void OpenInviteVoiceUsersList()
    {
        if (thisClub?.group_voice?.IamSpeaker() == true || ClubsHelper.IamVoiceCreator(thisClub, thisUser))
            Open("speakers");
        else
            PopupsScheduler.Show(new BasePopup("voice_cant_invite_popup") { Message = I18n.T("inclub.voice.title.cant_join_speaker") });
    }

    public void OpenMembersList() => Open("members");

    public void OpenGuestsList() => Open("guests");

    public void OpenActivitiesList() => Open("activities");

    /// <summary>For the creator, who chooses the game of the club's next week.</summary>
    public void OpenGamesPicker()
    {
        if (
            thisUser is { } player
            && ClubsHelper.IsCreator(thisClub, player)
            && UniduxWrapper.State.GetState<SettingsState>().consts?.app_consts is { enable_new_clubs_leaderboards: true }
        )
            PopupsScheduler.Show(new BasePopup(WeeklyGamePicker.Id) { TemplatePath = "Clubs/WeeklyGamePicker", OpenAnimation = new() });
    }

    public static void ToggleActionsMenu()
    {
        if (PopupsScheduler.ContainsPopup(ClubMenu.Popup))
            PopupsScheduler.Dismiss(ClubMenu.Popup);
        else
            PopupsScheduler.Show(new BasePopup(ClubMenu.Popup) { TemplatePath = "Clubs/ClubSettingsPopUp" });
    }

    /// <summary>A popup as large as the screen covers what lies below.</summary>
    public void HideHomeTemporary(bool hide) => home.SetActive(!hide && page is null && IsInside);

    public void CloseSubScene()
    {
        if (page is not { IsClosable: true } closing)
            return;
        page = null;
        var panel = closing.Panel.Transform;
        panel.AnchoredMoveYTo(-pages.Transform.Size.Y, Duration).Ease(Ease.OutCubic).OnComplete(closing.Panel.Destroy);
        if (thisClub is not null)
            Render(UniduxWrapper.State);
        if (ClubPages.Below(closing.Name) is { } covered)
            Open(covered);
    }

    /// <summary>For both routers: true if there was a page to close.</summary>
    internal bool ClosePageOnWayBack()
    {
        if (page is not { IsClosable: true })
            return false;
        CloseSubScene();
        return true;
    }

    IEnumerator<Wait> RunAfterLoad(string name)
    {
        while (thisClub is null)
            yield return Wait.NextFrame;
        if (!IsInside)
            yield break;
        if (name is "posts" or ClubPages.Info)
            OpenClubInfo(name == "posts" ? "Posts" : "Info");
        else if (name == "games_picker")
            OpenGamesPicker();
        else if (name == "invite")
            InvitePeople();
        else if (ClubPages.Has(name))
            Open(name);
        else
            CloseSubScene();
    }

    void Open(string name)
    {
        // What an outsider sees first has nothing below it.
        var isClosable = IsInside || name != ClubPages.Info;
        if (page?.Name == name || !ClubPages.MayOpen(name))
            return;
        DropPage();
        var panel = ClubPages.Build(name, isClosable ? CloseSubScene : null);
        page = new(name, panel, isClosable);
        MarkSeen();
        UnloadClubChat();
        home.SetActive(false);
        pages.Children.Add(panel);
        panel.Transform.Fill();
        if (!isClosable)
            return;
        panel.Transform.AnchoredPosition = new(0, -pages.Transform.Size.Y);
        panel.Transform.AnchoredMoveYTo(0, Duration).Ease(Ease.OutCubic);
    }

    void DropPage()
    {
        page?.Panel.Destroy();
        page = null;
    }
}
