using Newtonsoft.Json.Linq;

namespace Quorzel;

/// <summary>Runs the commands that the game server pushes. Each family enters its own when the client loads.</summary>
public static partial class MuxReceiver
{
    static readonly PerRun<Dictionary<string, Action<JArray>>> commands = new(() => new(StringComparer.Ordinal));
    static readonly PerRun<HashSet<string>> postponed = new(() => new(StringComparer.Ordinal));

    public static IReadOnlyDictionary<string, Action<JArray>> Commands => commands.Value;

    /// <summary>The handler is given the whole frame: its first element is the command's name.</summary>
    internal static void Handle(string command, Action<JArray> handler)
    {
        if (postponed.Value.Remove(command))
            commands.Value.Remove(command);
        commands.Value.Add(command, handler);
    }

    /// <summary>Commands whose feature is still to be built, and then takes them by itself.</summary>
    internal static void Postpone(params ReadOnlySpan<string> names)
    {
        foreach (var name in names)
        {
            if (commands.Value.TryAdd(name, _ => NotYet.Say($"What the command {name} asks for")))
                postponed.Value.Add(name);
        }
    }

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
