using Quorzel.Shared.UI.Popups;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Home;

/// <summary>The buttons that lead to a table: play now, competitions, and a table or room of one's own.</summary>
sealed class HomeActionsButtonLayout : Component
{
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
    public required SceneObject gameCard { get; init; }

    /// <summary>What the game's card offers, for when rooms take its place.</summary>
    public required SceneObject gameButtons { get; init; }
    public required SceneObject quickCompetition { get; init; }
    public required SceneObject quickCompetitionCarousel { get; init; }
    public required SceneObject roomsList { get; init; }

    public static HomeLayout CurrentHomeLayout => currentHomeLayout.Value;

    protected override void WhenCreated()
    {
        playnowButton.OnClick(Play);
        compButton.OnClick(GoToCompetition);
        createGameButton.OnClick(CommonPopupsHelper.ShowCreateGamePopup);
        roomsButton.OnClick(() => PopupsScheduler.Show(new BasePopup("rooms_popup") { TemplatePath = "Rooms/RoomsPopup" }));
    }

    protected override void WhenStarted()
    {
        SettingsReducer.On(this, _ => RenderButtons());
        HomeHub.Register(Render, callAfterRegister: false);
    }

    protected override void WhenEnabled() =>
        UniduxWrapper.SubscribeToField(this, state => state.GetState<GameListState>().currentGame, _ => RenderButtons());

    protected override void WhenDestroyed() => HomeHub.UnRegister(Render);

    void Render(string game) => RenderButtons();

    void RenderButtons()
    {
        var (settings, game, isSeated) = (SignedIn.Settings, HomeHub.GetCurrentGame()!, RegularGamesInit.CurrentGame > 0);
        // Only there is the button that new players are shown first.
        var layout =
            isSeated || PlayHint.IsDue ? HomeLayout.NormalLayout
            : settings is { new_design_for_games_home_screen: true } ? HomeLayout.ExperimentLayout
            : QuickCarousel.Suggested is not null ? HomeLayout.QuickCompetitionsCarouselLayout
            : HomeQuickGameCompetition.Suggested is not null ? HomeLayout.QuickCompetitionLayout
            : HomeLayout.NormalLayout;
        currentHomeLayout.Value = layout;
        var (hasCarousel, hasRooms) = (
            layout == HomeLayout.QuickCompetitionsCarouselLayout,
            layout == HomeLayout.QuickCompetitionsCarouselLayout && RoomsList.HasRooms
        );
        gameCard.SetActive(!hasRooms);
        gameButtons.SetActive(hasRooms);
        roomsList.SetActive(hasRooms);
        quickCompetitionCarousel.SetActive(hasCarousel && !hasRooms);
        quickCompetition.SetActive(layout == HomeLayout.QuickCompetitionLayout);
        playnowButton.Object.SetActive(!isSeated && !hasCarousel);
        tooltipPlayButton.SetActive(PlayHint.IsDue);
        competitions.RenderCompButton();
        var hasTables = settings?.rooms_game_modules?.Contains(game) == true;
        roomsButton.Object.SetActive(hasTables);
        createGameButton.Object.SetActive(!hasTables && !hasCarousel);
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
        CompetitionsAnalytics.LogInAppButton(
            "CompetitionsButton" + (SignedIn.Settings is { new_design_for_games_home_screen: true } ? "new_layout" : "old_layout"),
            "HomeScene"
        );
        HomeButtons.OpenCompetitionsList();
    }
}
