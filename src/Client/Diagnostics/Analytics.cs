namespace Quorzel;

/// <summary>Diagnostics and product events. On the desktop the crash reporter is the program's own log, ready from the start.</summary>
public static partial class Analytics
{
    public static void Log(string message) => Engine.Log.Info(message);

    /// <summary>Reports an exception that was caught.</summary>
    public static void LogException(Exception exception) => Engine.Log.Error(exception.Message, exception);
}
