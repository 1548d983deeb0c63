
namespace Quorzel;

// Pages open over the home from below. Each is made when it opens, and gone when it closes.
sealed partial class InClubScene
{
    const float Duration = 0.35f;

    sealed record Page(string Name, SceneObject Panel, bool IsClosable);

    /// <summary>Where pages lie.</summary>
    public required SceneObject pages { get; init; }

    Page? page;
    /// <summary>Opens again when the page that has covered it closes.</summary>
    string? minimizeScene;

    /// <summary>A page covers the chat of a member.</summary>
    public bool shouldRenderSocialViewHeader => page is not null && IamMember;

    /// <summary>Closes all popups and, once the club is there, opens a page of it: "members", "posts", … Any other name leads home.</summary>
    public void OpenSubSceneByName(string name)
    {
        Shared.UI.Popups.Core.PopupsScheduler.DismissAll();
        StartRoutine(RunAfterLoad(name));
    }

    /// <param name="tabName">"Info" or "Posts".</param>
    public void OpenClubInfo(string tabName) => Open(tabName == "Posts" ? "posts" : ClubPages.Info);

    public void OpenClubTrophy() => OpenOver("trophies");

    public void OpenTrophiesHallOfFame() => OpenOver("hall_of_fame");

    public void OpenVoiceList() => Open("listeners");

    public void OpenMembersList() => Open("members");

    public void OpenGuestsList() => Open("guests");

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
        if (minimizeScene is not { } covered)
            return;
        minimizeScene = null;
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
        if (ClubPages.Has(name))
            Open(name);
        else
            CloseSubScene();
    }

    void OpenOver(string name)
    {
        var covered = page?.Name;
        Open(name);
        minimizeScene = covered;
    }

    void Open(string name)
    {
        if (page?.Name == name || !ClubPages.MayOpen(name) || ClubPages.Build(name, IsInside ? CloseSubScene : null) is not { } panel)
            return;
        DropPage();
        page = new(name, panel, IsClosable: IsInside);
        MarkSeen();
        home.SetActive(false);
        pages.Children.Add(panel);
        panel.Transform.Fill();
        if (!IsInside)
            return;
        panel.Transform.AnchoredPosition = new(0, -pages.Transform.Size.Y);
        panel.Transform.AnchoredMoveYTo(0, Duration).Ease(Ease.OutCubic);
    }

    void DropPage()
    {
        page?.Panel.Destroy();
        (page, minimizeScene) = (null, null);
    }
}
