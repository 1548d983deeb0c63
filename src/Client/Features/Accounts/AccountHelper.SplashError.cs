using System.Globalization;
using Newtonsoft.Json.Linq;

namespace Quorzel.Shared.UI.Auth.Accounts;

public static partial class AccountHelper
{
    const double BetweenTries = 1;

    static readonly string[] signsOfBlocking = ["blocked", "violation", "usage"];
    static readonly PerRun<int> lostInARow = new(() => 0);

    /// <summary>The server has answered.</summary>
    public static void EndLosses() => lostInARow.Value = 0;

    /// <summary>Shows why the start stands still, on the splash screen. A connection that was lost on its way is tried once more first.</summary>
    /// <param name="errorName">What was asked for: "load_user" or "create_user".</param>
    public static void SetSplashError(HTTPRequest request, HTTPResponse? response, string errorName)
    {
        var isLost = request.Failure == WebFailure.TimedOut || request.FailureText.StartsWith("No route to host", StringComparison.Ordinal);
        if (isLost && ++lostInARow.Value == 1)
        {
            Analytics.Log("Internet: " + Internet);
            Routines.Start(TryAgain());
            return;
        }
        var text = TextFor(response);
        UniduxWrapper.Dispatch(GlobalReducer.ActionCreator.SetConnError(text));
        if (response?.StatusCode == 401)
            return;
        Report(request, response, text, errorName + (response is null ? "_null" : "_error"));
    }

    static string Internet => GameHost.Current.Platform.Device.Reachability.ToString();

    static string TextFor(HTTPResponse? response)
    {
        var answer = response is not null && Json.TryParse(response.Text, out var tree) ? tree as JObject : null;
        if (response?.StatusCode == 401 && answer?["error"]?.ToString() is { Length: > 0 } refusal)
            return refusal;
        if (answer is not null && IsBannedError(answer))
        {
            UniduxWrapper.Dispatch(GlobalReducer.ActionCreator.SetBannedUser(true, answer));
            return answer["error"]!["msg"]?.ToString() ?? I18n.TFixer("splash.not_connected");
        }
        var isBlocked = response is not null && signsOfBlocking.Any(sign => response.Text.Contains(sign, StringComparison.Ordinal));
        return I18n.TFixer(isBlocked ? "splash.probably_blocked" : "splash.not_connected");
    }

    static void Report(HTTPRequest request, HTTPResponse? response, string text, string error)
    {
        var status = response?.StatusCode.ToString(CultureInfo.InvariantCulture) ?? "";
        var message = request.Failure == WebFailure.None ? response?.Text ?? "" : request.FailureText;
        Analytics.Log("Message: " + message);
        Analytics.Log("Splash Message: " + text);
        Analytics.Log("Internet: " + Internet);
        Analytics.Log("Status Code: " + status);
        var arguments = new JObject
        {
            ["msg"] = message,
            ["exception"] = request.Failure == WebFailure.None ? "" : request.Failure.ToString(),
            ["state"] = request.Failure == WebFailure.None ? "Finished" : "Error",
            ["splash_msg"] = text,
            ["internet_connection"] = Internet,
            ["status_code"] = status,
            ["error"] = error,
        };
        Analytics.SendEvent(error, arguments);
        QuorzelHandlers.VarduneLog("splash_error", arguments);
    }

    static IEnumerator<Wait> TryAgain()
    {
        yield return Wait.UnscaledSeconds(BetweenTries);
        Scenes.Reload().Forget();
    }
}
