using System.Globalization;
using Newtonsoft.Json.Linq;
using Quorzel.Shared.UI.Popups.Core;

[assembly: AtLoad<Quorzel.ProgressCommands>]

namespace Quorzel;

/// <summary>Levels, purchases and rewards.</summary>
abstract class ProgressCommands : IAtLoad
{
    public static void AtLoad()
    {
        MuxReceiver.Handle("mergeUser", frame => UserHelper.MergeUser(SignedIn.User!, frame[1].ToString()));
        MuxReceiver.Handle("updateExpPoints", frame => MuxReceiver.HandleUpdateXpsPoints(frame));
        MuxReceiver.Handle("update_silver_tokens", frame => AddSilver((int)frame[1]["silver_tokens_difference"]!));
        MuxReceiver.Handle("updateSafeUser", frame => UpdateSafe((JObject)frame[1]));
        MuxReceiver.Handle("updateNewItemsStatus", frame => NoteNewItems(frame[1]["has_new_items"].ToText()));
        MuxReceiver.Handle("got_zorva", frame => TellOfZorva(frame[2].ToText()));
        MuxReceiver.Postpone(
            "updateLevel", "show_reward_bundle", "vipTokensBalanceUpdate", "vipRoadDetails",
            "lootBoxRewarded", "timedLootBoxRewarded", "timedLootBoxFullSlots", "unlocked_badge", "badges_details",
            "userMissions", "missionsSyncRequired");
    }

    static void AddSilver(int difference) =>
        UniduxWrapper.Dispatch(SettingsReducer.ActionCreator.UpdateSilverTokens(SignedIn.User!.silver_tokens + difference));

    static void UpdateSafe(JObject update)
    {
        if (update.TryGetValue("next_allowed_purchase", out var time))
            UniduxWrapper.Dispatch(SettingsReducer.ActionCreator.UpdateSafeNextAllowedPurchase(ReadTime(time.ToText())));
        if (update.ContainsKey("tokens"))
            Analytics.Log("Tokens Safe - Purchasing is not available");
    }

    /// <summary>A time that cannot be read has long passed.</summary>
    static DateTime? ReadTime(string text)
    {
        if (text == "")
            return null;
        DateTime.TryParse(text, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal, out var time);
        return time;
    }

    static void NoteNewItems(string flag)
    {
        var settings = SignedIn.Settings!;
        settings.has_new_items = bool.TryParse(flag, out var hasNew) && hasNew;
        UniduxWrapper.Dispatch(SettingsReducer.ActionCreator.MergeUserSettings(settings));
    }

    static void TellOfZorva(string days)
    {
        PopupsScheduler.Show(new BasePopup("got_zorva_lb")
        {
            Message = I18n.T("store.got_zorva", "DAYS", days, count: int.Parse(days, CultureInfo.InvariantCulture)),
        });
        if (UniduxWrapper.State.GetState<StoreState>().storeItems is not null)
            UniduxWrapper.Dispatch(StoreReducer.ActionCreator.UpdateReadyFreeZorva());
    }
}
