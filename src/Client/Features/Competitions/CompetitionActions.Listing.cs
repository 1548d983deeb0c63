using Quorzel.Home;
using Quorzel.Shared.UI.Popups;

namespace Quorzel;

// On the screen of the list: has the list filled, and emptied in the end.
public sealed partial class CompetitionActions
{
    internal const string ListScreen = "AllCompetitions";

    const double BeforeHome = .5;

    /// <summary>The game that was chosen on the list's own screen; none for home's.</summary>
    static readonly PerRun<string?> chosenGame = new(() => null);

    string? listedGame;

    /// <param name="game">None for home's.</param>
    public static void GoToList(string? game)
    {
        chosenGame.Value = game;
        ChooseListedGame();
        OurSceneManager.GoToScene(ListScreen);
    }

    internal static void ChooseListedGame()
    {
        var game = chosenGame.Value ?? HomeHub.GetCurrentGame();
        if (Slice.gameModule != game)
            UniduxWrapper.Dispatch(CompetitionReducer.ActionCreator.UpdateGameModule(game));
    }

    protected override void WhenEnabled()
    {
        if (RoutesManagerHelper.ShouldUseNewRouteManager())
            ChooseListedGame();
        UniduxWrapper.Follow(this, state => state.GetState<CompetitionState>().gameModule, List);
    }

    protected override void WhenDisabled() => CancelCalls(GoToHome);

    protected override void WhenDestroyed()
    {
        // A room may have been opened meanwhile, which goes on.
        var open = OurSceneManager.GetActiveScene() is "InCompetition" or "InCompetitionNew" ? Slice.CurrentCompetition : null;
        chosenGame.Value = null;
        UniduxWrapper.Dispatch(CompetitionReducer.ActionCreator.ClearReducer());
        if (open is not null)
            UniduxWrapper.Dispatch(CompetitionReducer.ActionCreator.UpdateCompetition(open));
    }

    /// <summary>A game whose competitions this client cannot show leads home.</summary>
    void List(string? game)
    {
        CancelCalls(GoToHome);
        if (UniduxWrapper.State.GetState<SettingsState>().consts?.app_consts?.client_competition_game_modules?.Contains(game ?? "") != true)
        {
            CallLater(GoToHome, BeforeHome);
            return;
        }
        if (listedGame != game)
            UniduxWrapper.Dispatch(CompetitionReducer.ActionCreator.UpdateCompetitionList(new()));
        listedGame = game;
        GetCompetitions(onFailure: GiveUp, onSuccess: null);
    }

    /// <summary>Nothing is on its way any more.</summary>
    static void GiveUp()
    {
        if (Slice.Competitions is null)
            UniduxWrapper.Dispatch(CompetitionReducer.ActionCreator.UpdateCompetitionList(new() { competitions = [] }));
        CommonPopupsHelper.ShowSomethingWentWrongPopup();
    }
}
