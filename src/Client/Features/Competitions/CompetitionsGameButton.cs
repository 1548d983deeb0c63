using Quorzel.Home;

[assembly: Quorzel.TableButton<Quorzel.CompetitionsGameButton>(Quorzel.ButtonGroup.Menu, order: 40)]

namespace Quorzel;

/// <summary>Leads from the table of a game that has competitions to them.</summary>
public sealed class CompetitionsGameButton : TableButton
{
    public override string Icon => "trophy";

    public override string Term => "sidepanel.allcompetitions";

    public override bool IsOffered =>
        SignedIn.Settings is not { hide_competitions: true }
        && UniduxWrapper
            .State.GetState<SettingsState>()
            .consts?.app_consts?.engine_competition_game_modules?.Contains(UniduxWrapper.State.GetState<GameListState>().gameName!) == true;

    public override void ButtonClicked() => HomeButtons.OpenCompetitionsList();
}
