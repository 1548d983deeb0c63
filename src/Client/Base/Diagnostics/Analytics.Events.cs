using System.Globalization;
using Newtonsoft.Json.Linq;

namespace Quorzel;

// What players do. No service records it on the desktop, so it goes to the log.
public static partial class Analytics
{
    public static void SendEvent(string name) => Record(name, null);

    public static void SendEvent(string name, JObject args) => Record(name, args);

    public static void SendFinishedLoadingTime(string name, double seconds) => Record(name, new() { ["duration"] = seconds });

    public static void SendLevelUp(int level) =>
        Record("LevelComplete", new() { ["level"] = level.ToString(CultureInfo.InvariantCulture) });

    public static void SendSignUp(string userId) => Record("SignUp", new() { ["UserID"] = userId });

    /// <param name="method">How the player proved who he is, such as "email".</param>
    public static void SendSwitchAccount(string userId, string method) =>
        Record("SwitchAccount", new() { ["switchID"] = userId, ["switchMethod"] = method });

    public static void SendPushNotifClick(string category, string url) =>
        Record("PushNotifPress", new() { ["url"] = url, ["category"] = category });

    public static void SendDeepLink(string url, bool deferred) =>
        Record(deferred ? "DeferredDeepLink" : "DeepLink", new() { ["url"] = url });

    /// <param name="type">Empty for the screen itself, or the game that it is about.</param>
    public static void SendScreenVisit(string screen, string type)
    {
        if (string.IsNullOrEmpty(type))
            type = Whereabouts.Now.SubjectOf(screen);
        var view = new JObject { ["screen"] = screen, ["type"] = type };
        AddBugEnvVar("View", view);
        Record("View", view);
    }

    /// <summary>Sends a new player's milestone, once on this device.</summary>
    public static void SendFirstEvent(string name, string game)
    {
        if (!SignedIn.IsNew || !StorageHelper.IsKeyEmpty(name))
            return;
        Record(name, new() { ["game"] = game });
        StorageHelper.WriteStorage(name, "yes");
    }

    static void Record(string name, JObject? properties) => Log($"Event {name}{(properties is null ? "" : " " + Json.Write(properties))}");
}
