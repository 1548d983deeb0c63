/*
 * Opens the reward chest, the level popups and the announcements with made-up contents. Bundle and
 * Announcement build the data, Open and Celebrate put it under the parameter names the popups
 * read, and Show schedules the popup under the id "show". For a chest, Tap then presses its way
 * through the rewards after Open has returned. The older level popup takes no parameters and is
 * rendered by hand once it is in the scene.
 */
using Quorzel.LevelUp;
using Quorzel.Look;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Samples<RewardSamples>]

namespace Quorzel.Look;

/// <summary>Chests and levels.</summary>
sealed class RewardSamples : ISamples
{
    /// <summary>
    /// In the chest samples the first number is the items in the bundle and the second the taps.
    /// The emptied ones tap four times more than there are items: 1 and 5, 5 and 9, 15 and 19. A
    /// change to what Bundle holds may call for other numbers of taps.
    /// </summary>
    public static Dictionary<string, Action> All =>
        new()
        {
            ["chest"] = () => Open(Bundle(2)),
            ["chest_item"] = () => Open(Bundle(1), 1),
            ["chest_points"] = () => Open(new() { xps = 300, xps_multipliers = new(true, null) }, 1),
            ["chest_emptied"] = () => Open(Bundle(1), 5),
            ["chest_emptied_many"] = () => Open(Bundle(5), 9),
            ["chest_emptied_very_many"] = () => Open(Bundle(15), 19),
            ["new_level"] = () => Celebrate(Bundle(0)),
            ["new_level_many"] = () => Celebrate(Bundle(4)),
            ["announcement"] = () => Show(DynamicAnnouncementPopup.Path, new PopupParams().Set("Announcement", Announcement(isLong: true))),
            ["announcement_short"] = () =>
                Show(DynamicAnnouncementPopup.Path, new PopupParams().Set("Announcement", Announcement(isLong: false))),
            ["announcement_screen"] = () =>
                Show(
                    BasicAnnouncementPopup.Path,
                    new PopupParams().Set(
                        "Announcement",
                        new BasicImageAnnouncement
                        {
                            background_link_ar = "https://pictures.example/a.png",
                            background_link_en = "https://pictures.example/a.png",
                            button_text_ar = "إلى المسابقة",
                            button_text_en = "To the competition",
                            url = "https://quorzel.com/en/competitions",
                            has_tokens_icon = true,
                            ends_at = TimeAgo.ConvertToUnixTimestamp(Time.UtcNow) + 4000,
                        }
                    )
                ),
            ["new_level_older"] = () =>
            {
                // The popup must be shown first, since the next line finds it by the id that Show
                // gives it and then passes the bundle straight to Render.
                Show("Prefabs/Popups/LevelUpChestPopup", new());
                Scenes.Find("show")!.GetInChildren<LevelUp.Obsolete.LevelUpPopUp>()!.Render(Bundle(1), 5, 1600);
            },
            ["new_level_nothing"] = () => Celebrate(new()),
        };

    /// <summary>
    /// Each item is listed twice, by id alone in mini_items and with amount and duration in
    /// items_details, so both lists must come from the same items. Tokens, days and points do not
    /// depend on the count: Bundle(0) still rewards them, and only an empty new bundle rewards
    /// nothing.
    /// </summary>
    static RewardBundle Bundle(int count)
    {
        var items = BundleSamples.Items(count);
        return new()
        {
            tokens = 2400,
            zorva_days = 1,
            xps = 120,
            mini_items = items.ConvertAll(item => new MiniItem { id = item.id }),
            items_details = items.ConvertAll(item => new ItemDetails
            {
                id = item.id,
                amount = item.amount,
                duration_days = item.duration_days,
            }),
        };
    }

    /// <summary>
    /// The long form has a picture, a title and a second address, which the short form leaves null.
    /// The language is read at each call, so texts follow the one in use when the sample opens. The
    /// strings are not interpolated, so {[LOGIN]} reaches the popup as written. The end lies 4000
    /// seconds ahead, a little over an hour.
    /// </summary>
    static ImageAnnouncement Announcement(bool isLong) =>
        new()
        {
            image_link = isLong ? "https://pictures.example/a.png" : null,
            main_url = "https://quorzel.com/en/store",
            second_url = isLong ? "https://quorzel.com/en/clubs" : null,
            title_text = isLong
                ? I18n.IsCurrentLangRTL()
                    ? "سوق الليل"
                    : "The night market"
                : null,
            body_text = (isLong, I18n.IsCurrentLangRTL()) switch
            {
                (true, true) => "أهلًا {[LOGIN]}، فتحنا السوق لك حتى الصباح، وفيه اثنتا عشرة بطاقة وطاولة لمن يجمعها كلها.",
                (true, false) =>
                    "Welcome, {[LOGIN]}. The market is open until the morning, with twelve cards and a table for whoever has them all.",
                (false, true) => "ليلة سعيدة",
                _ => "Good night",
            },
            button1_text = I18n.IsCurrentLangRTL() ? "إلى السوق" : "To the market",
            button2_text = I18n.IsCurrentLangRTL() ? "النوادي" : "Clubs",
            ends_at = TimeAgo.ConvertToUnixTimestamp(Time.UtcNow) + 4000,
        };

    /// <summary>
    /// Returns as soon as the popup is scheduled, and the taps follow on their own. With zero taps
    /// the chest stays as it opened.
    /// </summary>
    static void Open(RewardBundle bundle, int taps = 0)
    {
        Show(RewardBundlePopup.Path, new PopupParams().Set("Reward", bundle));
        Tap(taps).Forget();
    }

    /// <summary>
    /// The level is 24 whatever the bundle, and DismissAction is passed explicitly as null.
    /// </summary>
    static void Celebrate(RewardBundle bundle) =>
        Show(LevelUpPopUp.Path, new PopupParams().Set("Reward", bundle).Set("NewLevel", 24).Set("DismissAction", null));

    /// <summary>
    /// Neither the background nor a button closes the popup. All popups here share one id, so a
    /// lookup by "show" works whichever template is used.
    /// </summary>
    static void Show(string path, PopupParams parameters) =>
        PopupsScheduler.Show(
            new BasePopup("show")
            {
                TemplatePath = path,
                CloseBackground = false,
                CloseButton = false,
                OpenAnimation = new(),
                Parameters = parameters,
            }
        );

    static async Task Tap(int times)
    {
        for (var i = 0; i < times; i++)
        {
            // The wait comes before the first tap too, which gives the popup time to appear.
            // Nineteen taps take about two seconds.
            await Wait.Seconds(0.1);
            // Looked up anew for each tap, so no reference is kept to an object the popup may have
            // replaced. A missing object or button ends the taps with an exception.
            Scenes.Find("Tap")!.Get<Button>()!.Clicked.Raise();
        }
    }
}
