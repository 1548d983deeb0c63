using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel;

/// <summary>The header over every screen: its title and buttons.</summary>
public sealed partial class HeaderTitle : Component
{
    static readonly string[] backArrowScenes =
        ["ClubsLeaderboard", "ClubActionsLog", "Settings", "CollectableItems", "ClubRules", "ClubActivitiesList", "ClubPost"];

    public required Label titleText { get; init; }
    public required Button titleButton { get; init; }
    public required SceneObject burgerMenu { get; init; }
    public required SceneObject backArrow { get; init; }
    public required SceneObject notifButton { get; init; }
    public required SceneObject socialButton { get; init; }
    public required SceneObject radioButton { get; init; }
    public required SceneObject settingsButton { get; init; }
    public required SceneObject recordingCircle { get; init; }

    /// <summary>Tables have their own buttons there, and the radio in the menu at their side.</summary>
    static bool HasRadio => !ScreenStack.IsGame(OurSceneManager.GetActiveScene()) && QuorzelRadio.Instance?.IsAvailable() == true;

    /// <summary>What a temporary title stands in for.</summary>
    string prevTitle = "";

    public void SetTitle(string val) => RunTimeTextFixer.Fix(titleText, val);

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

    /// <summary>Shows the title and the buttons of the active screen.</summary>
    public void LoadSceneTitle()
    {
        if (RoutesManagerHelper.ShouldUseNewRouteManager())
            return;
        recordingCircle.SetActive(false);
        backArrow.SetActive(ShouldShowBackArrowOnAndroid());
        Show(notifButton, ShouldShowNotificationButton());
        Show(radioButton, HasRadio);
        ShowSettings();
        SetTitle(GetSceneName());
    }

    public void ToggleButtonsVisiblty(bool show)
    {
        Show(notifButton, show && ShouldShowNotificationButton());
        Show(socialButton, show);
    }

    public void ToggleTitleVisibility(bool show) => titleText.Object.SetActive(show);

    public static bool ShouldShowBackArrowOnAndroid() => HasBackArrow(OurSceneManager.GetActiveScene());

    internal static bool HasBackArrow(string screen) => backArrowScenes.Contains(screen);

    public static bool ShouldShowNotificationButton() => !OurSceneManager.GetActiveScene().Contains("InGame", StringComparison.Ordinal);

    /// <summary>The title of the active screen as typed.</summary>
    public static string GetSceneName()
    {
        var scene = OurSceneManager.GetActiveScene();
        return scene switch
        {
            "Clubs" or "ClubsLeaderboard" => I18n.TFixer("sidepanel.clubs"),
            "AllEvents" => I18n.TFixer("game_event.challenge_title"),
            "InEvent" => I18n.TFixer("game_event.in_challenge_title"),
            "Competitions" or "InCompetition" or "InCompetitionNew" => I18n.TFixer("Competitions"),
            "InGame" or "InGameLandscape" => I18n.TFixer("games.game"),
            "Games" => I18n.TFixer("games." + UniduxWrapper.State.GetState<GameListState>().gameName?.ToLowerInvariant()),
            "InClub" or "InClubNew" or "ClubRules" or "ClubActivitiesList" or "ClubPost" =>
                UniduxWrapper.State.GetState<ClubsState>().currentGroup?.name?.ToLowerInvariant() ?? "",
            "Zirovav" => "",
            "Splash" => I18n.TFixer("sidepanel.home"),
            _ => I18n.TFixer("sidepanel." + scene.ToLowerInvariant()),
        };
    }

    /// <summary>Under the newer router the screen itself says what the header shows.</summary>
    public void Render(RouteUIConfiguration? configuration)
    {
        if (configuration is null)
            return;
        titleText.Text = configuration.Title;
        Show(notifButton, ShouldShowNotificationButton());
        backArrow.SetActive(configuration.ShowBackArrow);
        Show(burgerMenu, configuration.ShowMenuButton);
        Show(socialButton, configuration.ShowSocialButton);
        Show(radioButton, configuration.ShowRadioButton && HasRadio);
        ShowSettings();
    }

    protected override void WhenCreated() => LoadSceneTitle();

    protected override void WhenEnabled()
    {
        if (RoutesManagerHelper.ShouldUseNewRouteManager())
            UniduxWrapper.SubscribeToField(this, state => state.GetState<RoutesManagementState>().RouteConfig, Render);
    }

    protected override void WhenStarted() =>
        SetTitleClick(RoutesManagerHelper.ShouldUseNewRouteManager() ? () => OurSceneManager.GetBack() : LeaveTable);

    void ShowSettings() => Show(settingsButton, OurSceneManager.GetActiveScene() == "Home" && RoutesManagerHelper.IsRoute("Settings"));

    /// <summary>Newer tables have a button of their own for it.</summary>
    static void LeaveTable()
    {
        var isAtNewTable = GamesHelper.IsNewGameSystem() && OurSceneManager.GetActiveScene().StartsWith("InGame", StringComparison.Ordinal);
        if (!isAtNewTable && OurSceneManager.routesArray.Count > 1)
            GamesHelper.LeaveGame();
    }

    static void WarnOfRecording() =>
        PopupsScheduler.Show(new BasePopup("comp_recording_warning") { Message = I18n.T("competitions.recording_warning") });

    /// <summary>A button that nothing is bound to belongs to a feature still to come, and stays hidden.</summary>
    static void Show(SceneObject button, bool isShown) => button.SetActive(isShown && button.Get<Button>()!.Clicked.Any());
}
