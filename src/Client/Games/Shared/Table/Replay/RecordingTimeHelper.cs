namespace Quorzel;

/// <summary>Where the lines of the recorded game lie in time.</summary>
public static class RecordingTimeHelper
{
    /// <summary>In milliseconds since the first line.</summary>
    public static List<long> GetTimeStamps() => [.. GameStore.recordingCommands.Select(line => line.Time)];

    /// <summary>In whole seconds.</summary>
    public static long ConvertToTimeStamp(int step) => GameStore.recordingCommands[step].Time / 1000;

    /// <summary>The first line later than that; 0 if there is none.</summary>
    /// <param name="timestamp">In milliseconds.</param>
    public static int ConvertToIndex(double timestamp) =>
        Math.Max(0, Array.FindIndex(GameStore.recordingCommands, line => line.Time > timestamp));
}
