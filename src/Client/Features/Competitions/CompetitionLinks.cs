using System.Globalization;

[assembly: AtLoad<Quorzel.CompetitionLinks>]

namespace Quorzel;

/// <summary>Ways to the competitions: of a game, to a single one, or to one's seat in it.</summary>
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
                CompetitionActions.GoToRoom(competition);
                return;
            }
            OurSceneManager.GoToGameIndex(param!, directToHome: false);
            CompetitionActions.GoToList(game: null);
        });
        Routes.Answer("competition_tables/:game_id", static (_, param) =>
        {
            if (long.TryParse(param, CultureInfo.InvariantCulture, out var game))
                CompetitionActionButtons.TakeMySeat(game);
        });
    }
}
