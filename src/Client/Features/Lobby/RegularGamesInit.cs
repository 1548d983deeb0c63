using Quorzel.Home;
using Quorzel.Interface;

namespace Quorzel;

/// <summary>Home as the lobby of its game: the way back to a table where the player still sits, fresh tables and ranks, and a word to us.</summary>
sealed class RegularGamesInit : Component
{
    static readonly PerRun<RegularGamesInit?> latest = new(() => null);

    public required GenericButton Feedback { get; init; }
    public required GenericButton BackToGame { get; init; }

    static GameListState Lobby => UniduxWrapper.State.GetState<GameListState>();

    /// <summary>Where the player still sits, or 0.</summary>
    public static long CurrentGame => (long?)Lobby.currentGame?["id"] ?? 0;

    protected override void WhenCreated()
    {
        latest.Value = this;
        BackToGame.Component.OnClick(static () => GamesHelper.RedirectToGame(CurrentGame, recording: false));
        Feedback.Component.OnClick(static () =>
            FeedbackHelper.ShowFeedBackPopUp(FeedbackHelper.Categories.RegularGameFeedback, Lobby.gameName ?? "")
        );
        HomeHub.Register(ShowFeedback, callAfterRegister: true);
    }

    protected override void WhenStarted() => RegularGamesActions.RequestLeaderboard();

    protected override void WhenEnabled()
    {
        RegularGamesActions.RequestPublicGames();
        UniduxWrapper.SubscribeToField(
            this,
            state => state.GetState<GameListState>().currentGame,
            _ => BackToGame.Object.SetActive(CurrentGame > 0)
        );
    }

    protected override void WhenDestroyed()
    {
        HomeHub.UnRegister(ShowFeedback);
        // Home made anew has filled them already.
        if (!ReferenceEquals(latest.Value, this))
            return;
        UniduxWrapper.Dispatch<GameListReducer.ActionType, object?>(GameListReducer.ActionType.ClearReducer, null);
        UniduxWrapper.Dispatch(LeagueReducer.ActionCreator.ClearReducer());
    }

    void ShowFeedback(string game) => Feedback.Object.SetActive(GameStore.GetGame(game) is { AsksForFeedback: true });
}
