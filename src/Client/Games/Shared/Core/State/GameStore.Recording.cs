using Newtonsoft.Json.Linq;
using Quorzel.Games.Common.Scripts;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Games.Core;

// The recorded game being shown, if any. It stays as it was when its table is turned.
public static partial class GameStore
{
    /// <summary>A recorded game is on the table instead of a live one.</summary>
    public static bool recording
    {
        get => table.Value.IsRecording;
        set => table.Value.IsRecording = value;
    }

    /// <summary>Its first state, then all that the server has told since.</summary>
    public static RecordingLine[] recordingCommands
    {
        get => table.Value.Recording;
        private set => table.Value.Recording = value;
    }

    /// <summary>How many lines the table shows; −1 before anybody has looked.</summary>
    public static int recordingStep
    {
        get => table.Value.RecordingStep;
        set => table.Value.RecordingStep = value;
    }

    /// <summary>It plays, rather than stands still.</summary>
    public static bool recordingState
    {
        get => table.Value.IsPlaying;
        set => table.Value.IsPlaying = value;
    }

    /// <summary>No clock runs meanwhile.</summary>
    public static bool IsReplayStopped => recording && !recordingState;

    /// <summary>Fetches a recorded game and puts it on the table, where nothing of a live one arrives meanwhile.</summary>
    public static void GetGsCompetitionJSON(long gid)
    {
        recording = true;
        var path = UniduxWrapper.State.GetState<SettingsState>().consts?.app_consts?.recordings_path;
        QuorzelHandlers.HTTPRequestHandler(nonQuorzel: true, $"{path}/{gid}.js", (_, response) =>
        {
            // The player may have gone elsewhere.
            var wanted = UniduxWrapper.State.GetState<GameListState>();
            if (wanted.goToGame != gid || wanted.isRecording != true)
                return;
            if (response is { IsSuccess: true } && RecordingLine.TryReadAll(response.Text) is { } lines)
            {
                ShowRecording(lines);
            }
            else
            {
                PopupsScheduler.Dismiss(GamesHelper.Loading);
                if (IsTableOnScreen())
                    Routines.Start(LoadGame.GetBack());
                ShowNotice("error", "error", "generic.popups.recording_error");
            }
            Events.LoadGame.Raise();
        });
    }

    /// <summary>Another game is to be shown, or this one from its beginning.</summary>
    internal static void ForgetRecording() => (recordingCommands, recordingStep, recordingState) = ([], -1, false);

    /// <summary>From its beginning.</summary>
    internal static void ShowRecording(RecordingLine[] lines)
    {
        (recording, recordingCommands, recordingStep, recordingState) = (true, lines, -1, false);
        SetGS(GetRecordedState(0), silent: false);
    }

    /// <summary>The state after so many lines, which nobody sees or hears played.</summary>
    public static JObject GetRecordedState(int step)
    {
        var state = (JObject)recordingCommands[0].Data.DeepClone();
        foreach (var line in recordingCommands.Take(step).Skip(1))
        {
            // Later states only repeat what the changes have brought.
            foreach (var change in line.Commands("change"))
                Write(PathOf(change), change[2]!, silent: true, currentGame: true, state);
        }
        return state;
    }
}
