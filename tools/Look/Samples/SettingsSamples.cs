/*
 * Opens the settings screen, the feedback form and a few popups that need only a template.
 * ShowSettings completes the user it is given, dispatches user and constants to the store and only
 * then shows the screen. The other samples rely on the user that Samples.Show has signed in.
 * Feedback goes through its helper, with an optional callback that fills in the form.
 */
using Quorzel.Look;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Samples<SettingsSamples>]

namespace Quorzel.Look;

sealed class SettingsSamples : ISamples
{
    /// <summary>
    /// The two settings samples differ in the user alone: the second has the role "admin" and a
    /// connected mobile sign-in, and ShowSettings derives the rest from that.
    /// </summary>
    public static Dictionary<string, Action> All =>
        new()
        {
            ["settings"] = () => ShowSettings(new()),
            ["settings_of_a_tester"] = () =>
                ShowSettings(
                    new()
                    {
                        role = "admin",
                        connected_auths = new() { ["mobile"] = "1" },
                    }
                ),
            ["feedback"] = () =>
            {
                // The callback receives the form, so the sentiment and text are set on the form
                // itself and not looked up in the scene. The text follows the language in use at
                // that moment.
                FeedbackHelper.ShowFeedBackPopUp(FeedbackHelper.Categories.SettingsFeedback, "", form =>
                {
                    form.GetInChildren<FeedbackPopup>()!.SelectSentiment(3);
                    form.GetInChildren<TextField>()!.Text = I18n.IsCurrentLangRTL()
                        ? "الطاولة الجديدة رائعة. هل يمكن ترتيب أوراقي حسب اللون، والحكم أولًا؟"
                        : "The new table is lovely. Could the cards of my hand be sorted by suit, with the trump first?";
                });
            },
            ["feedback_empty"] = () => FeedbackHelper.ShowFeedBackPopUp(FeedbackHelper.Categories.SettingsFeedback),
            ["feedback_at_a_wide_table"] = () =>
            {
                // The table opens first, so that the form is laid out with a wide game already in
                // place.
                new TableSample { Module = "Brazilian", IsWide = true }.Open();
                FeedbackHelper.ShowFeedBackPopUp(FeedbackHelper.Categories.RegularGameFeedback);
            },
            ["rating_popup"] = () => PopupsScheduler.Show(new BasePopup("rating_popup") { TemplatePath = "Prefabs/Popups/RatingPopUp" }),
            ["nps_popup"] = () =>
                PopupsScheduler.Show(
                    new BasePopup("nps_popup")
                    {
                        TemplatePath = "NPSPopup",
                        CloseBackground = false,
                        CloseButton = false,
                    }
                ),
            ["debug_info"] = () => PopupsScheduler.Show(new BasePopup("debug_info") { TemplatePath = "Prefabs/Popups/DebugInfoPopup" }),
        };

    /// <summary>
    /// Fills in name, country, number and level on the caller's own object and leaves role and
    /// connected sign-ins as they came. Any value the caller gives for the fields set here is
    /// overwritten.
    /// </summary>
    static void ShowSettings(User user)
    {
        (user.login, user.country, user.country_code, user.player_number) = (
            I18n.IsCurrentLangRTL() ? "يوسف" : "Yousef",
            "Jordan",
            "jo",
            "48201137"
        );
        (user.level, user.total_exp_points) = (3, 175);
        // debug_info is on only for the role "admin", so the plain sample has it off and the
        // tester's has it on. The remaining switches are the same for both.
        UniduxWrapper.Dispatch(
            SettingsReducer.ActionCreator.UpdateUser(
                new()
                {
                    user = user,
                    user_settings = new()
                    {
                        can_appears_offline = true,
                        show_special_moments = true,
                        show_devices_list = true,
                        show_notification_settings = true,
                        show_delete_account = true,
                        haptics_on_by_default = true,
                        user_interface_sounds = true,
                        rules_and_regulation_link = "https://quorzel.com/en/rules",
                        debug_info = user.role == "admin",
                    },
                }
            )
        );
        // The levels begin at 0, 50, 100 and 250 points. The user's 175 points fall in the third,
        // which agrees with level 3 above, and lie halfway to the next: 75 of 150. Change the
        // points, the level and these limits together. The role listed here must match the
        // tester's.
        UniduxWrapper.Dispatch(
            SettingsReducer.ActionCreator.UpdateConsts(
                new()
                {
                    app_consts = new()
                    {
                        exp_levels = [new() { min_exp = 0 }, new() { min_exp = 50 }, new() { min_exp = 100 }, new() { min_exp = 250 }],
                        server_switchable_enabled_roles = ["admin"],
                    },
                }
            )
        );
        // Comes last, so that the screen is built with user and constants already in the store.
        SampleScreen.Show("Scenes/Settings");
    }
}
