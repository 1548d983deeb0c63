using Quorzel.Interface;

namespace Quorzel.Home;

/// <summary>The way to the competitions, for those games that have some.</summary>
sealed class HomeCompetitionsButton : Component
{
    public required Image compIcon { get; init; }

    public void RenderCompButton()
    {
        var game = HomeHub.GetCurrentGame()!;
        Object.SetActive(IsAvailable(game));
        var isEvent = SignedIn.Settings?.duva_event_game_modules?.Contains(game) == true;
        compIcon.Sprite = Icon.Load(isEvent ? "events" : "trophy");
        Object.Get<ButtonFace>()!.Surface = isEvent ? Theme.Buttons.Yellow
            : HomeActionsButtonLayout.CurrentHomeLayout == HomeLayout.NormalLayout ? Theme.Buttons.SolidGrey : Theme.Buttons.Green;
    }

    static bool IsAvailable(string game) =>
        RoutesManagerHelper.IsRoute("AllCompetitions")
        && UniduxWrapper.State.GetState<SettingsState>().consts?.app_consts?.engine_competition_game_modules?.Contains(game) == true
        && (SignedIn.Settings is not { hide_competitions: true } settings || settings.shown_competitions_game_modules?.Contains(game) == true);
}
