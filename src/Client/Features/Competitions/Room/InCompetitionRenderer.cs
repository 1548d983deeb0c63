/*
 * Runs the room of the competition held in the store: asks for it, shows a loading star until it
 * comes, then sets tabs, badges, chat, gifts and title. WhenCreated binds the tabs once, while
 * WhenEnabled fetches and subscribes each time the room is shown. From then on every change passes
 * through Render, which has to bear being run many times over. WhenDestroyed empties the store's
 * share, so that the next room does not open with this competition.
 */
using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel;

/// <summary>The room of one competition: its tabs, and what has to happen once it has come.</summary>
sealed partial class InCompetitionRenderer : Component
{
    public required SceneObject loadingCircle { get; init; }
    public required SceneObject content { get; init; }
    public required NewTabsManager tabsManager { get; init; }

    /// <summary>Bracket, requests, the organizer's decisions, and the wall.</summary>
    public required IReadOnlyList<Tab> btns { get; init; }
    public required CountBadge requestsNotificationBadge { get; init; }
    public required CountBadge activitiesNotificationBadge { get; init; }
    public required SceneObject quickChatButton { get; init; }
    public required CountBadge unread { get; init; }
    public required SceneObject socialGiftingButton { get; init; }
    public required InCompetitionRouteRenderer route { get; init; }

    SceneObject? complaint;
    /// <summary>
    /// False until the room is first enabled. It decides whether the store's competition may be
    /// trusted to be the one wanted.
    /// </summary>
    bool wasShown;

    /// <summary>For which the code was asked.</summary>
    long asked;

    static CompetitionState Slice => UniduxWrapper.State.GetState<CompetitionState>();

    protected override void WhenCreated()
    {
        for (var i = 0; i < btns.Count; i++)
        {
            // A copy for the handler: a for loop has one variable for all its turns, and every tab
            // would otherwise report 4, the value after the loop.
            var tab = i;
            btns[i]
                .Button.Clicked.AddListener(() =>
                {
                    if (Slice.activeTab != tab)
                        UniduxWrapper.Dispatch(CompetitionReducer.ActionCreator.UpdateActiveTab(tab));
                });
        }
    }

    /// <summary>
    /// The first time, the id comes from GameStore.CompID, even if the store still holds a
    /// competition. Later the store's own id goes first and CompID serves when there is none. With
    /// neither, nothing is fetched.
    /// </summary>
    protected override void WhenEnabled()
    {
        // Whoever comes from a table may never have been here.
        if (((wasShown ? Slice.CurrentCompetition?.id : null) ?? GameStore.CompID) is { } known)
            CompetitionActions.GetCompetition(known);
        wasShown = true;
        // "Chat" is listened to as well because the unread count comes from the chat's state and
        // can change while the competition does not.
        UniduxWrapper.Subscribe(this, [CompetitionReducer.name, "Chat"], _ => Render(Slice.CurrentCompetition), useTakeUntilDisable: true);
    }

    /// <summary>
    /// The chat is cleared first, since its id is read from the competition that is set to null
    /// further down.
    /// </summary>
    protected override void WhenDestroyed()
    {
        if (Slice.CurrentCompetition is { } competition)
            ChatActions.ClearChat(ChatHelper.COMP_CHAT, competition.id);
        UniduxWrapper.Dispatch(CompetitionReducer.ActionCreator.UpdateActiveTab(0));
        UniduxWrapper.Dispatch(CompetitionReducer.ActionCreator.UpdateCompetition(null));
        Slice.joinCompetitionCode = null;
    }

    /// <summary>
    /// The complaint is rendered before the way out for null, because it must be hidden too when
    /// the competition goes.
    /// </summary>
    void Render(Competition? competition)
    {
        loadingCircle.SetActive(competition is null);
        content.SetActive(competition is not null);
        RenderComplaint(competition);
        if (competition is null)
            return;
        AskForCode(competition);
        RenderCompetitionTabs(competition);
        RenderChat(competition);
        socialGiftingButton.SetActive(competition.state != "running" && GiftsHelper.IsCompetetionsTriggerActive());
        route.RenewTitle();
    }

    /// <summary>Whoever has come by a link must know the code too.</summary>
    void AskForCode(Competition competition)
    {
        // Asks just those who are neither playing nor organizing and have no code yet, and just
        // while the competition is "organizing".
        if (
            asked == competition.id
            || !competition.join_code_competition
            || competition.state != "organizing"
            || CompetitionsHelper.GetCompetitionJoinCode(competition) is not null
            || CompetitionsHelper.isPlayer()
            || CompetitionsHelper.isOrganizer()
        )
            return;
        // Noted before the popup is shown. Render comes back with every change, and without this a
        // player who closed the popup would meet it again at once.
        asked = competition.id;
        PopupsScheduler.Show(
            new BasePopup("enter_join_code_popup")
            {
                TemplatePath = "Competitions/EnterJoinCodePopup",
                CloseBackground = false,
                BlurBackground = true,
            }
        );
    }

    /// <summary>What is written stays while the player looks at the recording.</summary>
    void RenderComplaint(Competition? competition)
    {
        if (competition is null)
        {
            complaint.OrNull()?.SetActive(false);
            return;
        }
        // A complaint counts only if its game can be found in this competition.
        var wanted =
            competition.user_competition_complaint is { } asked && competition.GetCompetitionGame(asked.game_id) is not null ? asked : null;
        // An open popup for another complaint is ended first: with 5 open and 6 wanted, 5 ends.
        // With none wanted the id is null, so the open one ends as well.
        if (complaint.OrNull()?.Get<CrowdComplainPopUp>() is { } open && open.Id != wanted?.id)
            open.End(competition);
        if (wanted is null)
            return;
        if (complaint == null)
            complaint = Resources.Load<Template>(CrowdComplainPopUp.Path)!.Create(Object);
        complaint.SetActive(true);
    }

    void RenderCompetitionTabs(Competition competition)
    {
        var isOrganizer = CompetitionsHelper.isOrganizer();
        btns[1].Object.SetActive(isOrganizer && competition.state == "organizing" && competition.auto_accept != true);
        btns[2].Object.SetActive(isOrganizer && competition.state == "org_frozen");
        requestsNotificationBadge.Count = competition.join_requests?.Count ?? 0;
        activitiesNotificationBadge.Count = competition.organizer_actions?.Count ?? 0;
        var open = Slice.activeTab;
        // The stored tab may have been hidden by the lines above, so this must follow them. If 1
        // is stored and the requests tab is hidden, the bracket opens, yet the store keeps 1 and
        // the requests open again should their tab return.
        tabsManager.SetTab(btns[open < btns.Count && btns[open].Object.ActiveSelf ? open : 0].Object);
    }

    void RenderChat(Competition competition)
    {
        var mayTalk =
            competition.allow_comp_chat
            && (CompetitionsHelper.isOrganizer() || CompetitionsHelper.isPlayer())
            && !ChatHelper.IsChatBanned();
        // The last message is fetched when the button passes from hidden to shown, not at each
        // Render. The check must therefore come before SetActive.
        if (mayTalk && !quickChatButton.ActiveSelf)
            ChatActions.GetMUCLastMessage(ChatHelper.ResolveTargetChannel(ChatHelper.COMP_CHAT, competition.id));
        quickChatButton.SetActive(mayTalk);
        // A channel without an entry counts as zero unread.
        unread.Count = UniduxWrapper
            .State.GetState<ChatState>()
            .chatCount.GetValueOrDefault(ChatHelper.ResolveTargetChannel(ChatHelper.COMP_CHAT, competition.id));
    }

    static void OpenChat()
    {
        if (Slice.CurrentCompetition is { } competition)
            SocialViewManager.ShowConversationPopup(ChatHelper.ResolveTargetChannel(ChatHelper.COMP_CHAT, competition.id));
    }
}
