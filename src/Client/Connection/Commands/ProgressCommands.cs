[assembly: AtLoad<Quorzel.ProgressCommands>]

namespace Quorzel;

/// <summary>Levels, purchases and rewards.</summary>
abstract class ProgressCommands : IAtLoad
{
    public static void AtLoad()
    {
        MuxReceiver.Handle("mergeUser", frame => UserHelper.MergeUser(SignedIn.User!, frame[1].ToString()));
        MuxReceiver.Postpone(
            "updateExpPoints", "updateLevel", "show_reward_bundle", "updateSafeUser", "update_silver_tokens",
            "vipTokensBalanceUpdate", "vipRoadDetails", "updateOffer", "superOfferPopUp", "got_zorva", "lootBoxRewarded",
            "timedLootBoxRewarded", "timedLootBoxFullSlots", "unlocked_badge", "badges_details", "userMissions",
            "missionsSyncRequired", "updateNewItemsStatus");
    }
}
