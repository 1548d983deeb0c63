using Newtonsoft.Json.Linq;

namespace Quorzel;

/// <summary>Runs the commands that the game server pushes. Each family enters its own when the client loads.</summary>
public static partial class MuxReceiver
{
    static readonly PerRun<Dictionary<string, Action<JArray>>> commands = new(() => new(StringComparer.Ordinal));

    public static IReadOnlyDictionary<string, Action<JArray>> Commands => commands.Value;

    /// <summary>The handler is given the whole frame: its first element is the command's name.</summary>
    internal static void Handle(string command, Action<JArray> handler) => commands.Value.Add(command, handler);

    /// <summary>An unknown command does nothing. One that fails is reported, and disturbs no other.</summary>
    public static void ExecCommand(JArray? frame)
    {
        try
        {
            if (Commands.TryGetValue(frame![0].ToString(), out var handler))
                handler(frame);
        }
        catch (Exception exception)
        {
            Analytics.Log("Msg: " + (frame is null ? "" : Describe(frame)));
            Analytics.Log("Exception trace: " + exception.StackTrace);
            Analytics.LogException(exception);
        }
    }

    /// <summary>The frame as it may stand in a log.</summary>
    static string Describe(JArray frame)
    {
        var (text, session) = (Json.Write(frame), StorageHelper.ReadStorage(StorageHelper.SessionKey));
        return session == "" ? text : text.Replace(session, "***", StringComparison.Ordinal);
    }
}
