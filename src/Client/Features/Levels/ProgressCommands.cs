using System.Globalization;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups;
using Quorzel.Shared.UI.Popups.Core;
using Quorzel.Shared.UI.Popups.Core.Helpers;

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
        MuxReceiver.Handle("updateNewItemsStatus", frame => NoteNewItems(frame[1]["has_new_items"].ToText()));
        MuxReceiver.Handle("got_zorva", frame => TellOfZorva(frame[2].ToText()));
        MuxReceiver.Handle("updateLevel", frame => Celebrate((JObject)frame[1]));
        MuxReceiver.Handle("show_reward_bundle", frame =>
            MuxPopupsHelper.EnqueueShowRewardBundle(Json.Read<RewardBundle>(frame[1]["rewards"])!)
        );
        Routes.Answer("xps_popup", static (_, _) =>
        {
            if (XpsPopupsHelper.IsXpsFeatureEnabled())
                XpsPopupsHelper.ShowNewPopup();
        });
    }

    /// <summary>Waits for its turn among what else is presented. If clubs and events open at one level, only the events are shown.</summary>
    static void Celebrate(JObject news)
    {
        var (rewards, level) = (
            Json.Read<RewardBundle>(news["rewards"]) ?? throw new JsonException("A level without rewards"),
            (int)news["new_level"]!
        );
        Action? then =
            level == FTUE.Helpers.EventsUnlockLevel() && FTUE.Helpers.ShouldLockEventsScene() ? FTUE.Helpers.UnlockEventsScene
            : level == FTUE.Helpers.ClubsUnlockLevel() && FTUE.Helpers.ShouldLockClubsScene() ? FTUE.Helpers.UnlockClubsScene
            : null;
        MuxPopupsHelper.ServeLevelUpPopup(rewards, level, news.ToString(Formatting.None), then);
    }

    static void AddSilver(int difference) =>
        UniduxWrapper.Dispatch(SettingsReducer.ActionCreator.UpdateSilverTokens(SignedIn.User!.silver_tokens + difference));

    static void NoteNewItems(string flag)
    {
        var settings = SignedIn.Settings!;
        settings.has_new_items = bool.TryParse(flag, out var hasNew) && hasNew;
        UniduxWrapper.Dispatch(SettingsReducer.ActionCreator.MergeUserSettings(settings));
    }

    static void TellOfZorva(string days)
    {
        PopupsScheduler.Show(
            new BasePopup("got_zorva_lb")
            {
                Message = I18n.T("store.got_zorva", "DAYS", days, count: int.Parse(days, CultureInfo.InvariantCulture)),
            }
        );
        if (UniduxWrapper.State.GetState<StoreState>().storeItems is not null)
            UniduxWrapper.Dispatch(StoreReducer.ActionCreator.UpdateReadyFreeZorva());
    }
}
