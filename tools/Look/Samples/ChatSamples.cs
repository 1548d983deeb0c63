/*
 * Opens chat conversations in many states: empty, in a club, with all kinds of messages, while
 * answering, recording, deleting or holding a message. Talk and Kinds make the messages with
 * rising times, and Show puts the user, the settings and the history in the store before it places
 * the conversation on screen. Samples of a mode call Show first and then raise the event or open
 * the menu that starts it. Those that act on a particular message keep the list they passed to
 * Show, so that they refer to the same objects.
 */
using System.Globalization;
using Quorzel.Look;
using Quorzel.Models;
using Quorzel.Shared.UI.Chat;

[assembly: Samples<ChatSamples>]

namespace Quorzel.Look;

sealed class ChatSamples : ISamples
{
    /// <summary>
    /// Holds the ids of both users below, 7 and 1001. Its start, "f_", is also listed among the
    /// rooms that can be reported in the settings, unlike the "k_" and "p_" channels of other
    /// samples.
    /// </summary>
    const string Channel = "f_7,1001";

    /// <summary>
    /// Shared instances: Show signs in the first one, and the deleting sample finds its messages by
    /// comparing authors with it.
    /// </summary>
    static readonly User me = new() { id = 1001, login = "يوسف" },
        friend = new() { id = 7, login = "سلمى" };

    /// <summary>
    /// Switches on the features that the samples display, such as voice messages, answers and
    /// deletion.
    /// </summary>
    static readonly UserSettings settings = new()
    {
        default_emotes_names = ["Happy", "Sad", "Angry", "Confused"],
        social_gifting_clubs = true,
        enable_social_gifting_animated_gifts = true,
        enable_social_gifting_in_club_animated_gifts = true,
        emote_chat = true,
        enable_friends_chat_image_messages = true,
        enable_friends_chat_voice_messages = true,
        enable_general_chat_new_input_field_section = true,
        enable_friends_chat_message_reply = true,
        enable_friends_chat_message_delete = true,
        report_chat_rooms = ["f_"],
    };

    public static Dictionary<string, Action> All =>
        new()
        {
            ["conversation"] = () => Show(Channel, Talk()),
            ["conversation_of_a_club"] = () => Show("k_5", Talk()),
            ["conversation_empty"] = () => Show(Channel, []),
            ["conversation_of_all_kinds"] = () => ShowKinds().Forget(),
            ["conversation_answer"] = () =>
            {
                // Kept in a local because the event must carry a message from the shown list; a
                // second call to Talk would build new ones. The last but one is "On my way", as
                // the last is marked deleted.
                var messages = Talk();
                Show(Channel, messages);
                ChatEventsManager.GetEvent<ChatMessage>(ChatEventsManager.EventName.InvokeReplyMode).Raise(messages[^2]);
            },
            ["conversation_recording"] = () => Record(seconds: 4, finished: false),
            ["conversation_recorded"] = () => Record(seconds: 4, finished: true),
            ["conversation_hint"] = () =>
            {
                var messages = Talk();
                Show(Channel, messages);
                // Gives the conversation a frame to build its rows before the message's event is
                // raised.
                GameHost.Current.Frame();
                messages[2].onboarding_event.Raise();
            },
            ["emotes_to_send"] = () =>
            {
                // The popup is opened over an empty conversation, once the user's settings are in
                // the store.
                Show(Channel, []);
                Chat.ChatEmotesHelper.OpenSendEmotesPopUp();
            },
            ["conversation_options"] = () => HoldMessage(),
            ["conversation_deleting"] = () =>
            {
                // Delete mode starts from the first message of the signed-in user, the third in
                // Talk.
                var messages = Talk();
                Show(Channel, messages);
                // The store learns the message first, and then the event tells the screen to
                // switch.
                UniduxWrapper.Dispatch(ChatReducer.ActionCreator.EnableDeleteMode(messages.First(message => message.user == me)));
                ChatEventsManager.GetEvent(ChatEventsManager.EventName.InvokeDeleteMode).Raise();
            },
        };

    /// <summary>
    /// Plays a recording through on the manual clock, so the same arguments give the same take.
    /// Both cases share the steps up to the end, and only a finished one raises the last event.
    /// </summary>
    static void Record(int seconds, bool finished)
    {
        Show(Channel, Talk());
        var microphone = (ScriptedMicrophone)GameHost.Current.Platform.Microphone;
        // A tone of 440 Hz whose loudness swings between 0.05 and 0.45, peaking about every 0.63
        // seconds, so the level visibly rises and falls.
        microphone.Sound = time => (0.05 + 0.4 * Math.Abs(Math.Sin(5 * time))) * Math.Sin(time * 440 * Math.Tau);
        // Opened after the sound is scripted, and handed to the screen before any of it has been
        // listened to.
        var take = new VoiceTake(microphone.Open()!);
        ChatEventsManager.GetEvent<VoiceTake>(ChatEventsManager.EventName.StartRecording).Raise(take);
        // Ten steps of a tenth of a second make each second, so 4 seconds take 40 frames. Within a
        // step the clock moves first, then the take listens, and then the frame draws the outcome.
        for (var frame = 0; frame < seconds * 10; frame++)
        {
            ((ManualClock)GameHost.Current.Clock).Advance(0.1);
            take.Listen();
            GameHost.Current.Frame();
        }
        // Listening ends here in either case; the finishing event passes on a take that is already
        // closed.
        take.Dispose();
        if (finished)
            ChatEventsManager.GetEvent<VoiceTake>(ChatEventsManager.EventName.FinishRecording).Raise(take);
    }

    /// <summary>
    /// Opens the options as if a message were held, without any pointer input.
    /// </summary>
    static void HoldMessage()
    {
        Show(Channel, Talk());
        // The rows are searched for next, so they need a frame to appear.
        GameHost.Current.Frame();
        // Inactive rows are left out, and the third of the rest is used, so at least three text
        // messages must be on screen. The menu takes both the message and the bubble to attach to.
        var rows = Scenes.FindAll<TextChatMessage>().Where(row => row.Object.IsActive).ToList();
        ChatMessageOptionsMenu.Show(rows[2].CurrentMessage!, rows[2].Frame.Bubble);
    }

    static async Task ShowKinds()
    {
        // Awaited before the conversation is shown, so the screen appears only once the
        // addressables are ready.
        await AddressableHelper.InitializeAsync();
        Show("p_5", Kinds());
    }

    /// <summary>
    /// One conversation with a message of each kind under test. The last is plain text that gets
    /// its content after the list is built, because it answers the picture message, which must
    /// exist before it can be found.
    /// </summary>
    static List<ChatMessage> Kinds()
    {
        // A fixed start in Unix seconds, so the times shown do not depend on the day of the run.
        var at = new DateTimeOffset(2026, 12, 22, 18, 12, 0, TimeSpan.Zero).ToUnixTimeSeconds();
        // The entries are built from top to bottom and each moves the clock on, so the order here
        // is also the order in time.
        List<ChatMessage> messages =
        [
            Of(
                friend,
                "party_log",
                new()
                {
                    party_log = new() { actor = "نور", action = "join" },
                }
            ),
            Of(
                friend,
                "bubble",
                new()
                {
                    game_data = new()
                    {
                        id = 5,
                        game_module = "Vavader",
                        game_speed = 20,
                        no_leaving = true,
                        public_chat = true,
                    },
                }
            ),
            Of(
                me,
                "bubble",
                new()
                {
                    competition_data = new()
                    {
                        id = 5,
                        game_module = "Baloot",
                        entry = 500,
                        prize = 20000,
                        max_seats = 16,
                        party_paid_feature_competition = true,
                    },
                }
            ),
            Of(
                friend,
                "bubble",
                new()
                {
                    event_data = new()
                    {
                        request_id = 5,
                        revival_cost = 200,
                        name = "ليلة الخميس",
                    },
                }
            ),
            Of(
                friend,
                "bubble",
                new()
                {
                    gift_data = new()
                    {
                        sender = "Salma",
                        receiver = "Yousef",
                        value = 150,
                        gift = new() { image = SamplePictures.Address("Gifts/lantern"), asset_name = "gift_lantern" },
                    },
                }
            ),
            Of(
                friend,
                "image",
                new()
                {
                    image = new() { url = "https://x/a.png", thumb_url = "https://x/b.png" },
                }
            ),
            Of(friend, "voice", new() { voice = new() { url = "https://x/a.ogg" } }),
            Of(me, "voice", new() { voice = new() { url = "https://x/b.ogg" } }),
            Of(friend, "banner", new() { banner = new() { image_url = "https://x/c.png" } }),
            Of(friend, "CTA", new() { term = "chat.no_messages", btn_term = "chat.join_table" }),
            Of(
                friend,
                "reward_bundle",
                new()
                {
                    reward_bundle = new()
                    {
                        tokens = 500,
                        zorva_days = 3,
                        xps = 40,
                    },
                }
            ),
            Of(me, "text", new()),
        ];
        (messages[^1].content, messages[^1].replied_to_message) = (["ما أجملها!"], messages.Find(message => message.IsImageMessage()));
        return messages;

        // Each call adds 70 seconds to the shared time and uses the result as both id and time,
        // which keeps ids unique and times rising. The text is left empty, since the data carries
        // what a bubble shows.
        ChatMessage Of(User author, string kind, BubbleData data) =>
            new((at += 70).ToString(CultureInfo.InvariantCulture), "", author, "#3B3C3D", 7, kind, false, $"{at}", data, null, null, null);
    }

    /// <summary>
    /// Five messages on one day and three on the next, mixing directions, scripts, emoji, markup
    /// and a link to test how texts are laid out.
    /// </summary>
    static List<ChatMessage> Talk()
    {
        var at = new DateTimeOffset(2026, 12, 22, 18, 12, 0, TimeSpan.Zero).ToUnixTimeSeconds();
        List<ChatMessage> messages =
        [
            Text(friend, "مساء الخير يا يوسف!"),
            Text(friend, "هدى وعمر جاهزان، ينقصنا رابع. نلعب فافادر الليلة؟"),
            Text(me, "أكيد"),
            Text(me, "أنزل أولًا الـ update الجديد (v2.4)، بقي له 5 دقائق، ثم أكون معكم على الطاولة. 😀🎉"),
            Text(friend, "OK, see you <b>there</b>! 👍🏽 https://quorzel.com/en/rules"),
        ];
        // The fifth message answers the fourth. This runs before more are added, while the fifth
        // is still the last.
        messages[^1].replied_to_message = messages[^2];
        // A day in seconds, so the rest falls on the next date and the conversation spans two.
        at += 86400;
        messages.Add(Text(friend, "It was a long evening, but in the end the four of us won it by 31 to 24."));
        messages.Add(Text(me, "On my way"));
        messages.Add(Text(friend, "x"));
        // Marks the final "x" as deleted by its own author, so a removed message can be seen too.
        messages[^1].deleted_by = friend.login;
        return messages;

        // Adds 70 seconds before use, so the first message is 70 seconds after the start. The id
        // and the time come from the same number because the arguments are evaluated from left to
        // right.
        ChatMessage Text(User author, string text) =>
            new(
                (at += 70).ToString(CultureInfo.InvariantCulture),
                text,
                author,
                "#3B3C3D",
                7,
                "text",
                false,
                $"{at}",
                null,
                null,
                null,
                null
            );
    }

    /// <summary>
    /// The store is filled before the conversation is built, with the channel chosen after its
    /// history is in.
    /// </summary>
    static void Show(string channel, List<ChatMessage> messages)
    {
        UniduxWrapper.Dispatch(SettingsReducer.ActionCreator.UpdateUser(new() { user = me, user_settings = settings }));
        // The list runs from oldest to newest and is handed over reversed. An empty list
        // dispatches no history at all.
        if (messages.Count > 0)
            UniduxWrapper.Dispatch(ChatReducer.ActionCreator.UpdateNewChatHistory([.. messages.AsEnumerable().Reverse()], channel));
        UniduxWrapper.Dispatch(ChatReducer.ActionCreator.SetChannelID(channel));
        // Raises the canvas of popups, so that menus and popups opened later are drawn over the
        // new screen, whose order is not set.
        Scenes.Find("LightBoxCanvas")!.Get<Canvas>()!.SortingOrder = 1;
        Scenes.Place(
            new SceneObject("Screen")
            {
                Components = { new Canvas(), new CanvasScaler() },
                Children = { new Conversation { Components = { new RTL() } } },
            }
        );
    }
}
