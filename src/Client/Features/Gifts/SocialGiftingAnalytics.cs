/*
 * Turns each gift-related action into one statistics event with a fixed name and, where needed, a
 * few parameters. The methods keep no state and pass straight on to Analytics.SendEvent, so
 * callers need no order. Event names and keys are plain strings that whoever reads the statistics
 * has to match.
 */
namespace Quorzel;

/// <summary>What players do with gifts.</summary>
static class SocialGiftingAnalytics
{
    public static void LogGiftsDeckOpen(string context) => Analytics.SendEvent("GiftsDeckOpened", new() { ["context"] = context });

    public static void LogGiftsWallOpen() => Analytics.SendEvent("GiftsWallOpened");

    public static void LogGiftsPrivacySettingsOpen() => Analytics.SendEvent("GiftsPrivacySettingsOpened");

    /// <summary>
    /// The state goes out as text, "True" or "False", unlike the plain bool in
    /// LogSendableGiftPressed.
    /// </summary>
    public static void LogRecentGiftersPrivacyToggleChanged(bool state) =>
        Analytics.SendEvent("RecentGiftersPrivacyToggle", new() { ["value"] = state.ToString() });

    public static void LogTopGiftersPrivacyToggleChanged(bool state) =>
        Analytics.SendEvent("TopGiftersPrivacyToggle", new() { ["value"] = state.ToString() });

    public static void LogLeaderboardsButtonPressed(bool deeplink) =>
        Analytics.SendEvent("LeaderboardsBtnPressed", new() { ["source"] = deeplink ? "deeplink" : "btn_pressed" });

    /// <summary>
    /// The week is told by the key, not the value: last week's list "x" is sent as last_week = x.
    /// The prizes button shares the event name and differs by its key, value.
    /// </summary>
    public static void LogLeaderboardsWeeklyListBtnPressed(bool lastWeek, string listName) =>
        Analytics.SendEvent("GiftsLeaderboards", new() { [lastWeek ? "last_week" : "current_week"] = listName });

    public static void LogLeaderboardsPrizesBtnPressed() =>
        Analytics.SendEvent("GiftsLeaderboards", new() { ["value"] = "prizes_btn_pressed" });

    public static void LogMyBagGiftsBtnPressed() => Analytics.SendEvent("BagGiftsOpened");

    public static void LogGiftsCategoryBtnPressed(string? categoryName) =>
        Analytics.SendEvent("GiftsCategoryBtnPressed", new() { ["category_name"] = categoryName });

    public static void LogGiftsPlayerSelectorBtnPressed(string playerSelectorContext) =>
        Analytics.SendEvent("GiftsPlayerSelectorBtnPressed", new() { ["player_selector_context"] = playerSelectorContext });

    public static void LogSendableGiftPressed(bool bagGift, string? giftName) =>
        Analytics.SendEvent("SendableGiftPressed", new() { ["is_bag_gift"] = bagGift, ["gift_name"] = giftName });
}
