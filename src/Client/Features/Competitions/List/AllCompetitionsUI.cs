using Quorzel.Divisions;
using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.AllCompetitionsUI>("Scenes/AllCompetitions")]

namespace Quorzel;

/// <summary>The competitions of one game: those to come, those that run, those that are over, and the player's own.</summary>
sealed class AllCompetitionsUI : Component, ITemplate
{
    public required DivisionCompetitionBox divisionCompetitionBox { get; init; }
    public required SceneObject joinCompetitionsButton { get; init; }
    public required AllCompetitionsRouteRenderer route { get; init; }

    public static SceneObject Build()
    {
        CompetitionPage[] shown = [CompetitionPage.New, CompetitionPage.InProgress, CompetitionPage.Finished, CompetitionPage.Mine];
        var pages = Array.ConvertAll(shown, page => (SceneObject)CompetitionsList.Build(page));
        var tabs = shown
            .Zip(pages, (page, list) => new Tab($"{page}", list) { Term = CompetitionStateChanger.TermOf(page, hasRooms: false) })
            .ToArray();
        tabs[^1].Children.Add(RunningCompetitionIndicator.Build(forIndex: false));
        var (bar, division) = (new TabBar("Tabs", tabs), DivisionCompetitionBox.Build());
        bar.Components.Add(new CompetitionStateChanger { tabsManager = bar.Component, tabs = tabs });
        var code = new GenericButton("JoinByCode")
        {
            Surface = Theme.Buttons.Outline,
            Icon = "code",
            Term = "competitions.have_code",
            Type = Theme.ButtonM,
            Height = Theme.Space.TouchTarget,
            Object = { ActiveSelf = false },
        };
        code.Component.OnClick(AskForCode);
        var frame = new ScreenFrame("Panel") { HasInfoBar = true, Content = { bar, FilterStateChanger.Build(code) } };
        foreach (var page in pages)
            frame.Content.Add(page);
        frame.Content.Add(division);
        frame.Content.Add(FindMeCompetition.Build());
        var route = new AllCompetitionsRouteRenderer();
        return new("AllCompetitions")
        {
            // The last one empties the store when all others have gone.
            Components =
            {
                route,
                new AllCompetitionsUI
                {
                    divisionCompetitionBox = division.Get<DivisionCompetitionBox>()!,
                    joinCompetitionsButton = code,
                    route = route,
                },
                new CompetitionActions(),
            },
            Children = { frame },
        };
    }

    protected override void WhenEnabled()
    {
        UniduxWrapper.Follow(
            this,
            state => state.GetState<CompetitionState>().DivisionProgressInfo,
            info =>
            {
                if (
                    info is not null
                    && Divisions.Helper.IsGameModuleHaveDivision(UniduxWrapper.State.GetState<CompetitionState>().gameModule ?? "")
                )
                    divisionCompetitionBox.Enable(info);
                else
                    divisionCompetitionBox.Disable();
            }
        );
        UniduxWrapper.Follow(
            this,
            state => state.GetState<CompetitionState>().showJoinCompetitionCodeButton,
            joinCompetitionsButton.SetActive
        );
        UniduxWrapper.Follow(this, state => state.GetState<CompetitionState>().gameModule, _ => route.RenewTitle());
    }

    static void AskForCode() =>
        PopupsScheduler.Show(
            new BasePopup("enter_join_code_popup")
            {
                TemplatePath = "Competitions/EnterJoinCodePopup",
                CloseBackground = false,
                BlurBackground = true,
            }
        );
}

sealed class AllCompetitionsRouteRenderer : QuorzelRouteRenderer
{
    public override RouteUIConfiguration UIConfiguration { get; } =
        new()
        {
            Name = "Competitions",
            ShowNavbar = false,
            ShowMenuButton = false,
            ShowRadioButton = false,
            ShowSocialButton = false,
        };

    protected override string Title =>
        I18n.T(
            "competitions.of_game",
            "GAME",
            I18n.T("games." + UniduxWrapper.State.GetState<CompetitionState>().gameModule, applyRTL: false),
            HeaderTitle.LettersInLine
        );
}

/// <summary>Which tabs there are, and what they are called.</summary>
sealed class CompetitionStateChanger : Component
{
    public required NewTabsManager tabsManager { get; init; }

    /// <summary>The player's own are the last one.</summary>
    public required Tab[] tabs { get; init; }

    public static string TermOf(CompetitionPage page, bool hasRooms) =>
        page switch
        {
            CompetitionPage.New => hasRooms ? "competitions.tabs.quorzel" : "competitions.tabs.new",
            CompetitionPage.InProgress => hasRooms ? "competitions.tabs.community" : "competitions.tabs.in_progress",
            CompetitionPage.Finished => hasRooms ? "competitions.tabs.other" : "competitions.tabs.finished",
            _ => "competitions.tabs.mine",
        };

    protected override void WhenEnabled() =>
        UniduxWrapper.Follow(
            this,
            state => state.GetState<CompetitionState>().Competitions,
            competitions =>
            {
                if (competitions is null)
                    return;
                var hasRooms = CompetitionPages.HasRooms(UniduxWrapper.State);
                for (var i = 0; i < tabs.Length; i++)
                    tabs[i].Title.Object.Get<LocalizedText>()!.Term = TermOf((CompetitionPage)i, hasRooms);
                var hasMine = competitions.Any(CompetitionPages.IsMine);
                tabs[^1].Object.SetActive(hasMine);
                if (!hasMine && tabsManager.GetCurrentActiveTab() == tabs[^1].Object)
                    tabsManager.GoToTab(tabs[0]);
            }
        );
}
