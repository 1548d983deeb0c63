namespace Quorzel.Client.Tests.Competitions;

static class OwnCompetition
{
    /// <summary>From home to the room of a new competition of two rounds, whose places the server fills.</summary>
    public static void Found(PlayingHost host, string game)
    {
        host.Until(() => OurWebSocket.Instance?.IsOpen == true, "the connection");
        UniduxWrapper.Dispatch(CompetitionReducer.ActionCreator.UpdateGameModule(game));
        CompetitionActions.CreateCompetition(
            new OptionsState
            {
                numRounds = 1,
                entryFee = "100",
                prize = "2000",
                timer = 20,
                autoAccept = true,
                shuffle = true,
            }.CompetitionOptions()
        );
        host.Until(
            () =>
                UniduxWrapper.State.GetState<CompetitionState>().CurrentCompetition is { state: "organizing", num_rounds: 2 }
                && !OurSceneManager.loadingScene,
            "the room",
            10
        );
    }
}
