/*
 * Shows the notifications popup filled and empty, an older view of the same list, and the
 * notification settings. Tell turns the fixed texts into Notification objects through JSON, dated
 * back from the present. Show signs a user in, sets the counts, adds the list and opens the popup,
 * whereas the older view gets its list by a dispatch to the store. The settings sample signs in as
 * well but supplies its own rows.
 */
using Newtonsoft.Json.Linq;
using Quorzel.Look;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups;

[assembly: Samples<NotificationSamples>]

namespace Quorzel.Look;

/// <summary>What players are told while they are away.</summary>
sealed class NotificationSamples : ISamples
{
    /// <summary>
    /// Ordered from newest to oldest, with Minutes as the age of each. Tell relies on the order, as
    /// it marks entries as seen by their position.
    /// </summary>
    static readonly (string Kind, string Arabic, string English, string Avatar, int Minutes)[] told =
    [
        ("gift", "أهدتك سلمى فانوسًا", "Salma has sent you a gift: a brass lantern", "x", 4),
        ("game_invitation", "يدعوك إدريس إلى طاولته", "Idris invites you to a table", "x", 11),
        ("gifts_road", "صندوق ينتظرك عند 600 نقطة على طريق الهدايا", "A chest is waiting for you at 600 points on the gifts road", "", 60),
        (
            "club",
            "نادي الفوانيس: نلعب بطولة فافادر مساء الخميس القادم في تمام التاسعة، ومن يتأخر يجلس على مقاعد البدلاء حتى الجولة الثانية",
            "The Lanterns: our Vavader cup begins on Thursday at nine, and whoever comes late sits with the substitutes until the second round",
            "x",
            190
        ),
        ("club", "للنادي قائدة جديدة: أمينة", "Your club has a new captain: Amina", "", 1600),
        ("party", "يدعوك فيصل إلى جلسة الجمعة", "Faisal invites you to the party Friday", "x", 3000),
    ];

    public static Dictionary<string, Action> All =>
        new()
        {
            ["notifications"] = () => Show(Tell()),
            ["notifications_none"] = () => Show([]),
            ["notifications_older"] = () =>
            {
                // This path bypasses the popup: the list goes into the store first, then the entry
                // is built and added to the canvas by hand.
                SignIn();
                UniduxWrapper.Dispatch(
                    NotificationsReducer.ActionCreator.SetNotifications(Tell(), NotificationsActions.Categories, updateCount: true)
                );
                Scenes.Find("LightBoxCanvas")!.Children.Add(NotificationsEntry.Build());
            },
            ["notification_settings"] = () =>
            {
                SignIn();
                // Opening the settings comes first, because the next step looks for that screen
                // and would fail on null without it. The labels follow the language direction at
                // the moment the sample runs, so a later change of language leaves them as they
                // are.
                NewNotificationsView.DisplayNotificationSettings();
                Scenes
                    .FindFirst<NotificationSettings.NotificationSettingsScreen>()!
                    .RenderSettings([
                        new("game_invitation", I18n.IsCurrentLangRTL() ? "الدعوات إلى الطاولات" : "Invitations to tables", false),
                        new("gift", I18n.IsCurrentLangRTL() ? "الهدايا" : "Gifts", true),
                        new("club", I18n.IsCurrentLangRTL() ? "النوادي" : "Clubs", false),
                    ]);
            },
        };

    static void SignIn() =>
        UniduxWrapper.Dispatch(
            SettingsReducer.ActionCreator.UpdateUser(
                new()
                {
                    user = new() { id = 1001, login = "Yusuf" },
                    user_settings = new(),
                }
            )
        );

    /// <summary>
    /// The alert count is taken from the list itself: the six from Tell give 3 unseen, an empty
    /// list gives 0. The muted count is 2 in both cases.
    /// </summary>
    static void Show(List<Notification> notifications)
    {
        SignIn();
        UserNotifications.SetBubbleCount(
            new() { ["alerts"] = notifications.Count(notification => !notification.seen), ["alerts_muted"] = 2 }
        );
        UserNotifications.AddNotifications("alerts", notifications, true, "");
        CommonPopupsHelper.ShowNotificationsPopup();
    }

    /// <summary>
    /// The first three entries are unseen, as seen is true from index 3 on. Ids start at 1 while
    /// uuids start at "0". Times are worked out on each call, so the club cup news is 190 minutes
    /// old whenever it is shown. Both languages travel in data.trans, leaving the choice to whoever
    /// displays them.
    /// </summary>
    static List<Notification> Tell() =>
        [
            .. told.Select(
                (news, i) =>
                    Json.Read<Notification>(
                        new JObject
                        {
                            ["id"] = i + 1,
                            ["uuid"] = $"{i}",
                            ["category"] = "alerts",
                            ["sub_category"] = news.Kind,
                            ["seen"] = i > 2,
                            ["created_at"] = Time.UtcNow.AddMinutes(-news.Minutes).ToString("O"),
                            ["data"] = new JObject
                            {
                                ["avatar"] = news.Avatar,
                                ["trans"] = new JObject { ["ar"] = news.Arabic, ["en"] = news.English },
                            },
                        }
                    )!
            ),
        ];
}
