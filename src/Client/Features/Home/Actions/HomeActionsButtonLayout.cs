using Quorzel.Shared.UI.Popups;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Quorzel.StillToCome("Rooms/RoomsPopup")]

namespace Quorzel.Home;

/// <summary>The buttons that lead to a table: play now, competitions, and a table or room of one's own.</summary>
sealed class HomeActionsButtonLayout : Component
{
    const string RoomsTemplate = "Rooms/RoomsPopup";

    static readonly PerRun<HomeLayout> currentHomeLayout = new(() => HomeLayout.NormalLayout);

    public required QuorzelGenericButton playnowButton { get; init; }
    public required QuorzelGenericButton compButton { get; init; }
    public required HomeCompetitionsButton competitions { get; init; }
    public required QuorzelGenericButton createGameButton { get; init; }
    public required QuorzelGenericButton roomsButton { get; init; }
    /// <summary>Points at the first, for new players.</summary>
    public required SceneObject tooltipPlayButton { get; init; }
    /// <summary>Holds all but the first.</summary>
    public required SceneObject row { get; init; }

    public static HomeLayout CurrentHomeLayout => currentHomeLayout.Value;

    protected override void WhenCreated()
    {
        playnowButton.OnClick(Play);
        compButton.OnClick(GoToCompetition);
        createGameButton.OnClick(CommonPopupsHelper.ShowCreateGamePopup);
        roomsButton.OnClick(() => PopupsScheduler.Show(new BasePopup("rooms_popup") { TemplatePath = RoomsTemplate }));
    }

    protected override void WhenStarted()
    {
        SettingsReducer.On(this, _ => RenderButtons());
        HomeHub.Register(Render, callAfterRegister: false);
    }

    protected override void WhenDestroyed() => HomeHub.UnRegister(Render);

    void Render(string game) => RenderButtons();

    void RenderButtons()
    {
        currentHomeLayout.Value = SignedIn.Settings is { new_design_for_games_home_screen: true } ? HomeLayout.ExperimentLayout : HomeLayout.NormalLayout;
        tooltipPlayButton.SetActive(FTUEPlayButton.IsDue);
        competitions.RenderCompButton();
        var hasRooms = SignedIn.Settings?.rooms_game_modules?.Contains(HomeHub.GetCurrentGame()!) == true;
        roomsButton.Object.SetActive(hasRooms && Resources.HasTemplate(RoomsTemplate));
        createGameButton.Object.SetActive(!hasRooms && CommonPopupsHelper.CanCreateGames);
        row.SetActive(row.Children.Any(button => button.ActiveSelf));
    }

    void Play()
    {
        if (tooltipPlayButton.ActiveSelf)
            tooltipPlayButton.Get<FTUEPlayButton>()!.PlayNow();
        else
            ShowPlayNowPopup();
    }

    static void ShowPlayNowPopup() => PopupsScheduler.Show(new BasePopup("play_now_popup_home") { TemplatePath = "Games/PlayNowPopUp" });

    static void GoToCompetition()
    {
        CompetitionsAnalytics.LogInAppButton("CompetitionsButton" + (CurrentHomeLayout == HomeLayout.ExperimentLayout ? "new_layout" : "old_layout"), "HomeScene");
        HomeButtons.OpenCompetitionsList();
    }
}
