/*
 * Opens the popups, pages and help that the entries of the settings lead to. The popups built here
 * go to PopupsScheduler with an id and a template path, and differ in how they treat the list
 * behind them. ShowOverList hides and restores the list itself through its animations, while
 * ShowSheet and DisplayDeletedClubsList hand the list over in SettingsPopupsParameters and leave
 * it to the popup. Those need settingsScroll, which is set when the screen is built; the static
 * methods do without it.
 */
using Quorzel.Shared.UI.Auth.Accounts;
using Quorzel.Shared.UI.Popups.Core;
using Quorzel.Shared.UI.Popups.Core.Helpers;
using static Quorzel.Shared.UI.Popups.Core.PopupAnimation;

namespace Quorzel.Shared.UI.Settings;

// What the entries open.
sealed partial class SettingsProfileRenderer
{
    /// <summary>
    /// Goes through ShowOverList, as do the next two. The list disappears when the popup starts to
    /// rise and is back when it starts to go down, so it can be seen behind the leaving popup. The
    /// way back checks OrNull, because the settings may be gone by then.
    /// </summary>
    public void DisplayTokensLog() => ShowOverList("tokens_log", "Settings/TokensLog");

    public void DisplayBlockedList() => ShowOverList("blocked_list", "Settings/BlockedList");

    public void AccountSetting() => ShowOverList("account_setting", "Settings/AccountSetting");

    public void DisplayDevicesList() => ShowSheet("devices_list_popup", "Settings/DevicesList");

    public void DisplayNotificationSettings() => ShowSheet("notification_settings", "Settings/NotificationSettings");

    /// <summary>
    /// Does not use ShowSheet, because here the popup moves as a whole and over a transparent
    /// ground, not just its child container over a dark one.
    /// </summary>
    public void DisplayDeletedClubsList() =>
        PopupsScheduler.Show(
            new BasePopup<SettingsPopupsParameters>("deleted_clubs_list")
            {
                TemplatePath = "Settings/DeletedClubs",
                BackgroundColor = SkiaSharp.SKColors.Transparent,
                OpenAnimation = new(PopupAnimationTween.BottomUp),
                DismissAnimation = new(PopupAnimationTween.TopDown),
                Parameters = { SettingsScroll = settingsScroll },
            }
        );

    /// <summary>Who could not come back by another way first chooses one.</summary>
    public static void DisplayDisconnectMobile()
    {
        // The second way opens the same popup as SwitchAccount; the flag tells it that the choice
        // is part of disconnecting.
        if (AccountAccessHelper.IsVerifiedExceptMobile())
            AccountAccessPopupsHelper.ShowDisconnectConfirmation();
        else
            AccountAccessPopupsHelper.SwitchAccountPopup(isDisconnectProcess: true);
    }

    public static void SwitchAccount() => AccountAccessPopupsHelper.SwitchAccountPopup(isDisconnectProcess: false);

    public static void GoToHelpCenter()
    {
        QuorzelHandlers.VarduneLog(new InterfaceEvent(new("help_center_shown", InterfaceEvent.ComponentType.help_center)));
        HelpshiftHelper.Desk.ShowAll(HelpshiftHelper.GetHSConfig(bannedUser: false));
    }

    public static void DisplayFeedbackPopup() =>
        FeedbackHelper.ShowFeedBackPopUp(FeedbackHelper.Categories.SettingsFeedback, FeedbackPopup.Edition);

    /// <summary>
    /// Without settings the link is null and is passed on as such.
    /// </summary>
    public static void DisplayRulesAndRegulations() => WebView.LoadUrl(SignedIn.Settings?.rules_and_regulation_link, "");

    /// <summary>The list is hidden as long as something covers it.</summary>
    void ShowOverList(string id, string template) =>
        PopupsScheduler.Show(
            new BasePopup(id)
            {
                TemplatePath = template,
                OpenAnimation = new(PopupAnimationTween.BottomUp) { OnStart = () => settingsScroll.SetActive(false) },
                DismissAnimation = new(PopupAnimationTween.TopDown) { OnStart = () => settingsScroll.OrNull()?.SetActive(true) },
            }
        );

    /// <summary>
    /// The ground is black at 0x66, which is 102 of 255 or 40 percent, so the settings still show
    /// through unless the popup hides their list.
    /// </summary>
    void ShowSheet(string id, string template) =>
        PopupsScheduler.Show(
            new BasePopup<SettingsPopupsParameters>(id)
            {
                TemplatePath = template,
                BackgroundColor = SkiaSharp.SKColors.Black.WithAlpha(0x66),
                OpenAnimation = new(PopupAnimationTween.BottomUpChildContainer),
                DismissAnimation = new(PopupAnimationTween.TopDownChildContainer),
                Parameters = { SettingsScroll = settingsScroll },
            }
        );
}
