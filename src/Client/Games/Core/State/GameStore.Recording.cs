namespace Quorzel.Games.Core;

// The recorded game being shown, if any.
public static partial class GameStore
{
    /// <summary>A recorded game is on the table instead of a live one.</summary>
    public static bool recording
    {
        get => table.Value.IsRecording;
        set => table.Value.IsRecording = value;
    }

    /// <summary>Its lines.</summary>
    public static string[]? recordingCommands
    {
        get => table.Value.Recording;
        set => table.Value.Recording = value;
    }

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

    /// <summary>The screen is rebuilt to jump within the recording: the state outlives it.</summary>
    public static bool reloadingFromRecording
    {
        get => table.Value.IsReloading;
        set => table.Value.IsReloading = value;
    }
}
