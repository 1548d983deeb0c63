/*
 * Opens friends, conversations, sharing and item-giving views on a made-up circle of people. Most
 * samples pass through With, which fills the store with user, friends and messages before it runs
 * the action. AtTable does the same over an open game, but keeps the user already signed in.
 * People and Person make the circle, and Talk and Write make the conversations. The views are
 * opened last, when the store is filled.
 */
using System.Globalization;
using Quorzel.Look;
using Quorzel.Models;
using Quorzel.MyItems;
using Quorzel.Parties.Scripts.Models;
using Quorzel.Parties.Scripts.State;
using Quorzel.Shared.UI.Popups;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Samples<SocialSamples>]

namespace Quorzel.Look;

/// <summary>Friends, and the conversations with them.</summary>
sealed class SocialSamples : ISamples
{
    /// <summary>
    /// The id of the signed-in user in With. The channel "f_7,1001" below spells it out, so the two
    /// must change together.
    /// </summary>
    const long Me = 1001;

    public static Dictionary<string, Action> All =>
        new()
        {
            ["social_view"] = () => With(() => SocialViewManager.ToggleSocialView(true, false)),
            ["social_view_empty"] = () => With(() => SocialViewManager.ToggleSocialView(true, false), isEmpty: true),
            ["social_view_at_table"] = () => AtTable(isWide: false),
            ["social_view_at_table_wide"] = () => AtTable(isWide: true),
            ["social_search"] = () =>
                With(() =>
                {
                    // The popup must be open before the next line looks it up by id to put the
                    // focus in its text field.
                    SocialViewManager.ToggleSocialView(true, false);
                    PopupsScheduler.GetPopupFromList(SocialViewManager.SocialViewPopupId)!.SceneObject!.GetInChildren<TextField>()!.Focus();
                }),
            ["conversation_popup"] = () => With(() => SocialViewManager.ShowConversationPopup("f_7,1001")),
            ["friends"] = () => With(() => FriendsPopup.Open(FriendsPopup.Page.Friends)),
            ["friend_requests"] = () => With(() => FriendsPopup.Open(FriendsPopup.Page.Requests)),
            ["find_friends"] = () => With(() => FriendsPopup.Open(FriendsPopup.Page.Find)),
            ["blocked_players"] = () =>
                With(() => PopupsScheduler.Show(new BasePopup("blocked_list") { TemplatePath = "Settings/BlockedList" })),
            ["sharing"] = () => With(() => CommonPopupsHelper.ShowSharePopup(_ => { }, () => { })),
            ["send_items"] = () => With(GiveAway),
            ["send_items_amounts"] = () => With(() => ShareOut().Forget()),
            ["share_sheet"] = () => With(() => ShareSheetController.Sharing.ShareText(Invitation.Text())),
            ["share_picture"] = () =>
                With(() =>
                    PopupsScheduler.Show(
                        new BasePopup<ShareSheetParameters>("share_sheet")
                        {
                            TemplatePath = "ShareSheet",
                            Parameters = { Picture = SamplePictures.Draw("GameIcons/Vavader") },
                        }
                    )
                ),
            ["invite_friends"] = () =>
                With(() => PopupsScheduler.Show(new BasePopup("invite_friends_popup") { TemplatePath = "InviteFriendsPopup" })),
            ["chat_friends_elder"] = () =>
                With(() => PopupsScheduler.Show(new BasePopup("elder") { TemplatePath = "Chat/ChatFriendsList" })),
        };

    /// <summary>
    /// The order matters: Talk reads the id of the signed-in user, so the user is dispatched first,
    /// and the view comes last. With isEmpty the list of people is emptied and no conversation or
    /// party is added, but the user is still set.
    /// </summary>
    static void With(Action show, bool isEmpty = false)
    {
        var settings = new UserSettings
        {
            parties_enabled = true,
            social_view_show_referral_progression = true,
            show_facebook_signin = true,
            chat_bot = true,
        };
        // Takes the place of the user that Samples.Show dispatched, which has no id and other
        // settings.
        UniduxWrapper.Dispatch(
            SettingsReducer.ActionCreator.UpdateUser(
                new()
                {
                    user = new() { id = Me, login = "يوسف" },
                    user_settings = settings,
                }
            )
        );
        UniduxWrapper.Dispatch(FriendsReducer.ActionCreator.SetCoplayers(isEmpty ? [] : People()));
        if (!isEmpty)
            Talk();
        show();
    }

    /// <summary>
    /// Offers five copies of one seat, by their ids, with the name in both languages.
    /// </summary>
    static void GiveAway() =>
        MyItemsHelper.ShowBulkSendPopup(
            new() { ids = [1, 2, 3, 4, 5] },
            new()
            {
                name = "seat",
                applies_on = "seat_color",
                data = new()
                {
                    trans = new() { ar = "مقعد الجمشت", en = "Amethyst seat" },
                },
            }
        );

    /// <summary>
    /// Walks the sending popup on to its next step by pressing what a player would press.
    /// </summary>
    static async Task ShareOut()
    {
        GiveAway();
        // Two frames let the popup create its cells; without them there might be nothing to press.
        for (var i = 0; i < 2; i++)
            await Wait.NextFrame;
        // Takes at most three active cells. ToList fixes the choice before the first click, so
        // clicks that change the scene cannot disturb the search.
        foreach (var player in Scenes.FindAll<SharingCell>().Where(static cell => cell.Object.IsActive).Take(3).ToList())
            player.button.Clicked.Raise();
        Scenes.Find("Next")!.Get<Button>()!.Clicked.Raise();
    }

    /// <summary>
    /// The table opens before the messages are written, because the channel of the game chat is
    /// made from the current game's id. Free chat is switched on in the state.
    /// </summary>
    static void AtTable(bool isWide)
    {
        new TableSample
        {
            Module = isWide ? "Brazilian" : "Vavader",
            IsWide = isWide,
            State = """{"free_chat":true}""",
        }.Open();
        UniduxWrapper.Dispatch(FriendsReducer.ActionCreator.SetCoplayers(People()));
        Talk();
        // The only message in the game's own channel: five seconds old, with one unread.
        Write(ChatHelper.ResolveTargetChannel(ChatHelper.GAME_CHAT, GameStore.GameID ?? 0), "عمر", "ثوانٍ وأعود", 5, 1);
        SocialViewManager.ToggleSocialView(true, false);
    }

    /// <summary>
    /// Covers each relation used here: four friends, two of them online, one pending, two waiting,
    /// one blocked and two suggested. Talk writes to 7, 8 and 9 and takes the first three for its
    /// party, so these should stay friends and stay in front.
    /// </summary>
    static List<Coplayer> People() =>
        [
            Person(7, "سلمى", CoplayersHelper.FRIENDS, true),
            Person(8, "Karim_the_Great_of_Damascus", CoplayersHelper.FRIENDS, true),
            Person(9, "هدى", CoplayersHelper.FRIENDS, false),
            Person(10, "Idris", CoplayersHelper.FRIENDS, false),
            Person(11, "Nour", CoplayersHelper.PENDING, true),
            Person(12, "Samir", CoplayersHelper.WAITING, true),
            Person(13, "أمينة", CoplayersHelper.WAITING, false),
            Person(14, "Faisal", CoplayersHelper.BLOCKED, false),
            Person(15, "Layla", CoplayersHelper.SUGGESTED, true),
            Person(16, "Omar", CoplayersHelper.SUGGESTED, false),
        ];

    /// <summary>
    /// The time lies ten minutes back for each unit of the id: 70 minutes for 7 and 160 for 16. No
    /// two people share one, and a higher id means longer ago.
    /// </summary>
    static Coplayer Person(long id, string login, int relation, bool isOnline) =>
        new(id, login, "q:guest", relation, 0, "{}", new DateTimeOffset(Time.UtcNow).ToUnixTimeMilliseconds() - id * 600_000, isOnline, "");

    /// <summary>
    /// Needs a signed-in user, for the chat bot's channel. The conversations vary in age and unread
    /// count: a minute with 2, over an hour with none, and more than a day with 120.
    /// </summary>
    static void Talk()
    {
        Write(With(7), "سلمى", "هل نلعب الليلة؟", 60, 2);
        Write(With(8), "Karim_the_Great_of_Damascus", "Good game, thank you! See you on Thursday evening.", 4000, 0);
        Write(With(9), "هدى", "مبروك الفوز!", 100_000, 120);
        Write(ChatHelper.GetChatBotChannelID(SignedIn.User!.id), "", "x", 50, 1);
        // Mutes the channel of friend 8, the one without unread messages.
        UniduxWrapper.Dispatch(ChatReducer.ActionCreator.UpdateMuteStatus(new() { [With(8)] = true }));
        // The members come from a fresh call of People, cut to the first three: 7, 8 and 9.
        UniduxWrapper.Dispatch(
            PartyReducer.ActionType.AddParty,
            new Party
            {
                id = 4,
                name = "سهرة الخميس",
                created_at = Time.UtcNow,
                party_users = [.. People().Take(3).Select(player => new PartyUser { user = player.ToMinUser() })],
            }
        );

        // Inside Talk this local function hides the With of the class; it turns a friend's id into
        // the channel of that conversation.
        static string With(long friend) => ChatHelper.ResolveTargetChannel(ChatHelper.FRIENDS_CHAT, friend);
    }

    /// <summary>
    /// The age is in seconds and is taken off the current time, giving Unix seconds as text. The
    /// invariant culture keeps the digits and sign independent of the language shown.
    /// </summary>
    static void Write(string channel, string author, string text, long ago, int unread)
    {
        var date = (new DateTimeOffset(Time.UtcNow).ToUnixTimeSeconds() - ago).ToString(CultureInfo.InvariantCulture);
        UniduxWrapper.Dispatch(
            ChatReducer.ActionCreator.UpdateChat(
                channel,
                new(date, text, new() { id = 7, login = author }, "", 7, "text", false, channel, null, null, null, null)
            )
        );
        // The unread count is dispatched by itself and not counted from messages, so one message
        // can stand beside 120 unread.
        UniduxWrapper.Dispatch(ChatReducer.ActionCreator.UpdateChatCount(channel, unread));
    }
}
