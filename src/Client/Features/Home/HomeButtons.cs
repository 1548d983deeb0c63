/*
 * Builds the small row of home's game buttons and holds the actions behind them. Rules open
 * directly for the current game, while leaderboard and tables share Open, which shows a popup from
 * a template and requests its content later. Each of these three actions also logs a click through
 * Report; going to the competitions does not.
 */
using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Home;

/// <summary>The buttons that tell more of home's game: its rules, best players and public tables.</summary>
static class HomeButtons
{
    /// <summary>Of the buttons on the cloth of home's card.</summary>
    public static readonly Surface Quiet = new(new(0xFF0A3534), Theme.Ivory);

    public const string LeaderboardTemplate = "GamesLeaderBoard",
        TablesTemplate = "GamesList";

    /// <summary>The same three without words, for a row beside other buttons.</summary>
    public static SceneObject BuildSmall(float height) =>
        new("GameButtons")
        {
            Components = { new HorizontalGroup { Spacing = Theme.Space.BetweenTargets } },
            Children =
            {
                new IconButton("Rules", "rules")
                {
                    // Width equals height, which keeps the wordless buttons square.
                    Height = height,
                    Width = height,
                    Clicked = { OpenRules },
                },
                new IconButton("Leaderboard", "leaderboard")
                {
                    Height = height,
                    Width = height,
                    Clicked = { OpenLeaderBoard },
                },
                new IconButton("Tables", "table")
                {
                    Height = height,
                    Width = height,
                    Clicked = { OpenGameList },
                },
            },
        };

    public static void OpenRules()
    {
        Report("game_rules_clicked");
        // The current game is null until the hub has chosen one; an empty name is passed then.
        GameRulesButton.Open(HomeHub.GetCurrentGame() ?? "");
    }

    public static void OpenCompetitionsList() => OurSceneManager.GoToScene("AllCompetitions");

    /// <summary>
    /// The request goes out through Open's fill, not at the press itself.
    /// </summary>
    public static void OpenLeaderBoard() =>
        Open("games_leaderboard_popup_home", LeaderboardTemplate, "game_leaderboard_clicked", RegularGamesActions.RequestLeaderboard);

    public static void OpenGameList() =>
        Open("games_list_popup", TablesTemplate, "game_list_clicked", RegularGamesActions.RequestPublicGames);

    /// <param name="fill">Asks for the popup's content, once it has come up.</param>
    static void Open(string id, string template, string trigger, Action fill)
    {
        // The content is requested from OnComplete, when the opening animation has ended, so an
        // answer finds the popup already up. Calling fill right after Show would give up that
        // order.
        PopupsScheduler.Show(
            new BasePopup(id)
            {
                TemplatePath = template,
                OpenAnimation = new(PopupAnimation.PopupAnimationTween.BottomUp) { OnComplete = _ => fill() },
                DismissAnimation = new(PopupAnimation.PopupAnimationTween.TopDown),
            }
        );
        Report(trigger);
    }

    static void Report(string trigger) => QuorzelHandlers.VarduneLog(new InterfaceEvent(new(trigger, InterfaceEvent.ComponentType.home)));
}
