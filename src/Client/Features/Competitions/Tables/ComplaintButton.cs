[assembly: Quorzel.TableButton<Quorzel.ComplaintButton>(Quorzel.ButtonGroup.Talk, order: 50)]

namespace Quorzel;

/// <summary>Beside a recorded game, while its competition waits for complaints: complains about the moment that is seen.</summary>
sealed class ComplaintButton : TableButton
{
    public override string Icon => "flag";

    public override string Term => "in_competition.actions.complain";

    public override bool IsOffered =>
        GameStore.recording
        && UniduxWrapper.State.GetState<CompetitionState>().CurrentCompetition
            is { state: "on_hold", new_complain_system_enabled: not true } competition
        && CompetitionsHelper.MyCompetitionUser(competition) is { status: not "no_complaints" };

    public override void ButtonClicked()
    {
        if (
            UniduxWrapper.State.GetState<CompetitionState>().CurrentCompetition is not { } competition
            || Scenes.FindFirst<LoadRecording>() is not { } player
        )
            return;
        player.ChangeVideoState(isPlaying: false);
        ComplaintPopUp.Show(
            competition.id,
            UniduxWrapper.State.GetState<GameListState>().goToGame ?? 0,
            Math.Clamp(GameStore.recordingStep, 0, GameStore.recordingCommands.Length - 1)
        );
    }
}
