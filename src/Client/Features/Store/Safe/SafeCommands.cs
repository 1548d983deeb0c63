using System.Globalization;
using Newtonsoft.Json.Linq;
using Quorzel.Store;

[assembly: AtLoad<Quorzel.SafeCommands>]

namespace Quorzel;

/// <summary>Tokens gather in the safe while the player plays.</summary>
abstract class SafeCommands : IAtLoad
{
    public static void AtLoad() => MuxReceiver.Handle("updateSafeUser", static frame => UpdateSafe((JObject)frame[1]));

    static void UpdateSafe(JObject update)
    {
        if (update.TryGetValue("next_allowed_purchase", out var time))
            UniduxWrapper.Dispatch(SettingsReducer.ActionCreator.UpdateSafeNextAllowedPurchase(ReadTime(time.ToText())));
        if (!update.TryGetValue("tokens", out var text) || SignedIn.Settings?.safe is not { } safe)
            return;
        if (!Purchaser.Instance.PurchasingIsAvailable())
        {
            Analytics.Log("Tokens Safe - Purchasing is not available");
            return;
        }
        var (before, now) = (safe.tokens, int.Parse(text.ToText(), CultureInfo.InvariantCulture));
        UniduxWrapper.Dispatch(SettingsReducer.ActionCreator.UpdateSafeTokens(now));
        if (now >= before)
            TokensSafeToast.Show(before);
    }

    /// <summary>A time that cannot be read has long passed.</summary>
    static DateTime? ReadTime(string text)
    {
        if (text == "")
            return null;
        DateTime.TryParse(
            text,
            CultureInfo.InvariantCulture,
            DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal,
            out var time
        );
        return time;
    }
}
