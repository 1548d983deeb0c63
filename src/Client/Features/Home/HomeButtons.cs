using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Home;

/// <summary>The buttons that tell more of home's game: its rules, best players and public tables.</summary>
static class HomeButtons
{
    public const string LeaderboardTemplate = "GamesLeaderBoard", TablesTemplate = "GamesList";

    public static void OpenRules()
    {
        Report("game_rules_clicked");
        GameRulesButton.Open(HomeHub.GetCurrentGame() ?? "");
    }

    public static void OpenCompetitionsList() => OurSceneManager.GoToScene("AllCompetitions");

    public static void OpenLeaderBoard() => Open("games_leaderboard_popup_home", LeaderboardTemplate, "game_leaderboard_clicked", RegularGamesActions.RequestLeaderboard);

    public static void OpenGameList() => Open("games_list_popup", TablesTemplate, "game_list_clicked", RegularGamesActions.RequestPublicGames);

    /// <param name="fill">Asks for the popup's content, once it has come up.</param>
    static void Open(string id, string template, string trigger, Action fill)
    {
        PopupsScheduler.Show(new BasePopup(id)
        {
            TemplatePath = template,
            OpenAnimation = new(PopupAnimation.PopupAnimationTween.BottomUp) { OnComplete = _ => fill() },
            DismissAnimation = new(PopupAnimation.PopupAnimationTween.TopDown),
        });
        Report(trigger);
    }

    static void Report(string trigger) => QuorzelHandlers.VarduneLog(new InterfaceEvent(new(trigger, InterfaceEvent.ComponentType.home)));
}
