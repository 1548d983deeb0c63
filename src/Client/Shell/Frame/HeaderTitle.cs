using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel;

/// <summary>The header over every screen: its title and buttons.</summary>
public sealed partial class HeaderTitle : Component
{
    /// <summary>The height of the canvas from which on screens have room for a row of their own below the bars.</summary>
    const float WithRowBelow = 2140;

    /// <summary>A longer title goes on in a second line.</summary>
    internal const int LettersInLine = 22;

    /// <summary>Tables say below the title by which rules they play.</summary>
    const float AboveRules = 14;

    static readonly string[] backArrowScenes =
    [
        "ClubsLeaderboard",
        "ClubActionsLog",
        "Settings",
        "CollectableItems",
        "ClubRules",
        "ClubActivitiesList",
        "ClubPost",
    ];

    public required Label titleText { get; init; }
    public required Button titleButton { get; init; }
    public required SceneObject backArrow { get; init; }
    public required SceneObject recordingCircle { get; init; }

    /// <summary>So many buttons leave the player room for his name and level.</summary>
    const int MostBesidePlayer = 4;

    /// <summary>So many where reading ends leave room for a short title.</summary>
    const int MostBesideTitle = 3;

    readonly ActionMenu others = new("Others");
    readonly Badge waiting = new();
    List<HeaderButton> buttons = [],
        inMenu = [];
    List<CountBadge> counts = [];

    /// <summary>Something lies over the screen that has its own way to notifications and friends.</summary>
    bool isCovered;

    /// <summary>What a temporary title stands in for.</summary>
    string prevTitle = "";

    public SceneObject? burgerMenu => Find(HeaderRole.Menu);

    public SceneObject? notifButton => Find(HeaderRole.Notifications);

    /// <summary>Leads to friends and chats.</summary>
    public SceneObject? socialButton => Find(HeaderRole.Social);

    public SceneObject? radioButton => Find(HeaderRole.Radio);

    public void SetTitle(string val) => titleText.Text = I18n.Written(val, titleText.Wraps ? LettersInLine : 0);

    /// <summary>Shows another title until <see cref="RevertTitle"/>. One at a time: a second is ignored.</summary>
    public void SetTempTitle(string title)
    {
        if (RoutesManagerHelper.ShouldUseNewRouteManager() || prevTitle != "")
            return;
        prevTitle = titleText.Text;
        SetTitle(title);
    }

    public void RevertTitle()
    {
        if (RoutesManagerHelper.ShouldUseNewRouteManager() || prevTitle == "")
            return;
        titleText.Text = prevTitle;
        ClearTitleHistory();
    }

    public void ClearTitleHistory() => prevTitle = "";

    public void SetTitleClick(Action action)
    {
        titleButton.Clicked.RemoveAll();
        titleButton.Clicked.AddListener(action);
    }

    /// <summary>The older router has come to a screen.</summary>
    public void LoadSceneTitle()
    {
        if (RoutesManagerHelper.ShouldUseNewRouteManager())
            return;
        recordingCircle.SetActive(false);
        Render(Wishes);
    }

    /// <summary>Shows or hides the ways to notifications and friends.</summary>
    public void ToggleButtonsVisiblty(bool show)
    {
        isCovered = !show;
        ShowButtons();
    }

    public void ToggleTitleVisibility(bool show) => titleText.Object.SetActive(show);

    /// <summary>The canvas is too low for a row of the screen's own below the bars.</summary>
    internal static bool IsShared => UprightCanvas.Height < WithRowBelow;

    /// <summary>What the buttons leave of the row.</summary>
    internal float FreeWidth =>
        Theme.CanvasWidth
        - 2 * Theme.Space.ScreenMargin
        - (buttons.Count(static button => button.Face.OrNull() is { ActiveSelf: true }) + (inMenu.Count > 0 ? 1 : 0))
            * (Theme.Space.TouchTarget + Theme.Space.BetweenTargets);

    /// <summary>Where the screen has something of its own in place of the title, all buttons stand at the end.</summary>
    public void ShareRow()
    {
        var isShared = IsShared && Wishes is { SharesHeader: true };
        titleButton.Object.SetActive(!isShared);
        var room = backArrow.Parent!.FindDeepChild("Room")!;
        if (isShared != (room.SiblingIndex == 0))
            room.SiblingIndex = isShared ? 0 : recordingCircle.SiblingIndex;
    }

    /// <summary>Where a key leads back, only these screens need an arrow.</summary>
    public static bool ShouldShowBackArrowOnAndroid() => backArrowScenes.Contains(OurSceneManager.GetActiveScene());

    /// <summary>For screens that don't say it themselves.</summary>
    public static bool ShouldShowBackArrow() => HasBackArrow(OurSceneManager.GetActiveScene());

    internal static bool HasBackArrow(string screen) =>
        !ScreenStack.IsGame(screen) && screen is not ("Home" or "Store" or "AllGames" or "Clubs" or "AllEvents");

    public static bool ShouldShowMenuButton() => OurSceneManager.GetActiveScene() is "InGame" or "InGameLandscape";

    public static bool ShouldShowNotificationButton() => !OurSceneManager.GetActiveScene().Contains("InGame", StringComparison.Ordinal);

    /// <summary>The title of the active screen as typed.</summary>
    public static string GetSceneName()
    {
        var scene = OurSceneManager.GetActiveScene();
        return Entries.Create<ScreenSubject>().Select(subject => subject.TitleOn(scene)).FirstOrDefault(title => title is not null)
            ?? scene switch
            {
                "Clubs" or "ClubsLeaderboard" => I18n.TFixer("sidepanel.clubs"),
                "AllEvents" => I18n.TFixer("game_event.challenge_title"),
                "InEvent" => I18n.TFixer("game_event.in_challenge_title"),
                "Competitions" or "InCompetition" or "InCompetitionNew" => I18n.TFixer("Competitions"),
                "InGame" or "InGameLandscape" => I18n.TFixer("games.game"),
                "Zirovav" => "",
                "Splash" => I18n.TFixer("sidepanel.home"),
                _ => I18n.TFixer("sidepanel." + scene.ToLowerInvariant()),
            };
    }

    /// <summary>The screen itself says what the header shows.</summary>
    public void Render(RouteUIConfiguration? configuration)
    {
        if (configuration is null)
            return;
        Object.Children[0].SetActive(configuration.ShowHeader);
        var isGame = ScreenStack.IsGame(OurSceneManager.GetActiveScene());
        (titleText.Text, titleText.Wraps) = (configuration.Title, !isGame);
        titleText.Transform.AnchoredPosition = new(0, isGame ? AboveRules : 0);
        backArrow.SetActive(configuration.ShowBackArrow);
        // A link may lead away from under it.
        others.Component.CloseMenu();
        ShareRow();
        ShowButtons();
    }

    protected override void WhenCreated() => LoadSceneTitle();

    protected override void WhenEnabled()
    {
        if (RoutesManagerHelper.ShouldUseNewRouteManager())
            UniduxWrapper.SubscribeToField(this, state => state.GetState<RoutesManagementState>().RouteConfig, Render);
    }

    protected override void WhenStarted()
    {
        SetTitleClick(RoutesManagerHelper.ShouldUseNewRouteManager() ? () => OurSceneManager.GetBack() : LeaveScreen);
        SettingsReducer.On(this, _ => ShowButtons());
    }

    static RouteUIConfiguration? Wishes => UniduxWrapper.State.GetState<RoutesManagementState>().RouteConfig;

    void ShowButtons()
    {
        var offered = buttons.FindAll(button => button.IsOffered && IsWanted(button.Role));
        FillMenu(Surplus(offered));
        foreach (var button in buttons)
            button.Show(offered.Contains(button) && !inMenu.Contains(button));
    }

    /// <summary>Those that share a menu, so that what stands beside the buttons has its room.</summary>
    static List<HeaderButton> Surplus(List<HeaderButton> offered)
    {
        var isShared = IsShared && Wishes is { SharesHeader: true };
        var crowd = isShared ? offered : offered.FindAll(static button => !button.IsAtStart);
        return crowd.Count > (isShared ? MostBesidePlayer : MostBesideTitle) ? crowd.FindAll(static button => button.Term != "") : [];
    }

    void FillMenu(List<HeaderButton> wanted)
    {
        others.Object.SetActive(wanted.Count > 0);
        if (!wanted.SequenceEqual(inMenu))
            MakeMenu(wanted);
        for (var i = 0; i < inMenu.Count; i++)
            counts[i].Count = inMenu[i].Count;
        waiting.Component.Count = inMenu.Sum(static button => button.Count);
    }

    void MakeMenu(List<HeaderButton> wanted)
    {
        (inMenu, counts) = (wanted, []);
        var menu = others.Component;
        foreach (var row in menu.optionsParent!.Children.Where(row => row.ActiveSelf).ToArray())
            row.Destroy();
        foreach (var button in wanted)
        {
            var (row, count) = (menu.AddOption(I18n.T(button.Term), Icon.Load(button.Icon), button.Press).Row, new Badge());
            row.Name = button.GetType().Name;
            row.Children.Add(count.InRow());
            counts.Add(count.Component);
        }
    }

    /// <summary>Tables have buttons of their own there.</summary>
    bool IsWanted(HeaderRole role) =>
        role switch
        {
            HeaderRole.Menu => Wishes is { ShowMenuButton: true },
            _ when ScreenStack.IsGame(OurSceneManager.GetActiveScene()) => false,
            HeaderRole.Notifications => !isCovered && ShouldShowNotificationButton(),
            HeaderRole.Social => !isCovered && Wishes is { ShowSocialButton: true },
            HeaderRole.Radio => Wishes is { ShowRadioButton: true },
            _ => true,
        };

    SceneObject? Find(HeaderRole role) => buttons.Find(button => button.Role == role).OrNull()?.Face;

    static void LeaveScreen()
    {
        if (QuorzelRouteRenderer.Current is { IsLeftByTitle: true } screen && OurSceneManager.routesArray.Count > 1)
            screen.Leave();
    }

    internal static void WarnOfRecording() =>
        PopupsScheduler.Show(new BasePopup("comp_recording_warning") { Message = I18n.T("competitions.recording_warning") });
}
