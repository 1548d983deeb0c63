using System.Globalization;

[assembly: AtLoad<Quorzel.CompetitionLinks>]

namespace Quorzel;

/// <summary>Ways to the competitions: of a game, or to a single one.</summary>
abstract class CompetitionLinks : IAtLoad
{
    public static void AtLoad()
    {
        SharedEvents.ScreenChosen.Add(static screen =>
        {
            if (screen == CompetitionActions.ListScreen)
                CompetitionActions.ChooseListedGame();
        });
        Routes.Answer("competitions/:game_module", static (_, param) =>
        {
            if (long.TryParse(param, CultureInfo.InvariantCulture, out var competition))
            {
                Routes.OpenThen("InCompetition", () => CompetitionActions.GetCompetition(competition));
                return;
            }
            OurSceneManager.GoToGameIndex(param!, directToHome: false);
            CompetitionActions.GoToList(game: null);
        });
    }
}
