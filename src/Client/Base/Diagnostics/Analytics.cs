using System.Collections.Concurrent;
using Newtonsoft.Json.Linq;

namespace Quorzel;

/// <summary>Diagnostics and product events. On the desktop the crash reporter is the program's own log, ready from the start.</summary>
public static partial class Analytics
{
    static readonly PerRun<ConcurrentDictionary<string, string>> variables = new(() => []);

    /// <summary>What a report of a failure would carry.</summary>
    public static IReadOnlyDictionary<string, string> BugEnvVars => variables.Value;

    public static void Log(string message) => Engine.Log.Info(message);

    /// <summary>Reports an exception that was caught.</summary>
    public static void LogException(Exception exception) => Engine.Log.Error(exception.Message, exception);

    public static void AddBugEnvVar(string key, string? value) => variables.Value[key] = Engine.Log.Concealed(value ?? "");

    /// <summary>One variable for each member, named after both.</summary>
    public static void AddBugEnvVar(string key, JObject values)
    {
        foreach (var (name, value) in values)
            AddBugEnvVar($"{key}_{name}", value?.ToString());
    }

    public static void SetUser(string? login, string id, string? ip_country)
    {
        AddBugEnvVar("username", login);
        AddBugEnvVar("user_id", id);
        AddBugEnvVar("ip_country", ip_country);
        AddBugEnvVar("dev_build", DeviceHelper.IsTestBuild().ToString());
        AddBugEnvVar("server_url", QuorzelHandlers.GetActiveWebURL());
        AddBugEnvVar("app_name", DeviceHelper.APP_NAME);
    }
}
