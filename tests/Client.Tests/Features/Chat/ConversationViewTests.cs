/*
 * Puts a whole Conversation on a canvas and works it as a player would, by clicks, keys and drags,
 * while messages come in through the helpers of OnlineChat. Input and incoming frames change the
 * store first and the view follows when frames are run, so nearly every step is followed by
 * Frames, Seconds or Until. Checks read the visible rows, the input and the popups, and where
 * something must reach the server, the frame or web request that was sent. The constructor signs
 * in player 1001 and opens the channel with friend 7.
 */
using Newtonsoft.Json.Linq;
using Quorzel.Interface;
using Quorzel.Shared.UI.Chat;
using Quorzel.Shared.UI.Popups.Core;
using Quorzel.SocialGifting;

namespace Quorzel.Client.Tests.Chat;

/// <summary>What a player sees of a conversation, and does in it.</summary>
public sealed class ConversationViewTests : OnlineChat
{
    /// <summary>
    /// Built in the constructor's body because a field initializer would run before the assets are
    /// mounted.
    /// </summary>
    readonly Conversation conversation;

    public ConversationViewTests()
    {
        Resources.Mount(Repository.Folder("assets"));
        conversation = new();
        // Replying, swiping, deleting and reporting each depend on a setting, and the tests below
        // need all of them on. Reports are allowed by channel prefix, here "f_" for friends.
        UniduxWrapper.Dispatch(
            SettingsReducer.ActionCreator.UpdateUser(
                new()
                {
                    user = new() { id = 1001, login = "Yousef" },
                    user_settings = new()
                    {
                        enable_swipe_to_reply = true,
                        enable_friends_chat_message_reply = true,
                        enable_friends_chat_message_delete = true,
                        report_chat_rooms = ["f_"],
                    },
                }
            )
        );
        UniduxWrapper.Dispatch(ChatReducer.ActionCreator.SetChannelID(Channel));
        // Two canvases share the screen from here on, and the sorting order decides which is on
        // top where they overlap.
        Scenes.Find("LightBoxCanvas")!.Get<Canvas>()!.SortingOrder = 1;
        Scenes.Place(new SceneObject("Canvas") { Components = { new Canvas(), new CanvasScaler() }, Children = { conversation } });
    }

    /// <summary>
    /// Evaluated at each use, from the oldest visible row to the newest. Rows scrolled out of view
    /// are missing, and changes show only after frames have run.
    /// </summary>
    IEnumerable<TextChatMessage> Rows => conversation.List.VisibleRows.Select(row => (TextChatMessage)row.Row);

    /// <summary>
    /// The lowest visible row, which is the newest message only while the list stands at its end.
    /// </summary>
    string Newest => Rows.Last().Text.messageText.Text;

    /// <summary>
    /// Throws when no visible row has exactly this text, so the message must be in view.
    /// </summary>
    float HeightOf(string text) => Camera.WorldToScreen(Rows.First(row => row.Text.messageText.Text == text).Transform.Position).Y;

    void ReceiveMany(int count)
    {
        for (var i = 0; i < count; i++)
            Receive($"m{i}", $"message {i}");
        online.Host.Frames(3);
    }

    [Fact]
    public void What_comes_is_followed_at_the_end_and_counted_further_up()
    {
        ReceiveMany(40);
        Assert.Equal("message 39", Newest);
        // Forty messages are more than fit, so the list can be scrolled away from its end, where
        // it would follow what comes.
        conversation.List.View!.VerticalPosition = 0.5f;
        online.Host.Frames(2);
        // Messages were received from index 0 on, so the index is also the number in the text. It
        // has to be read now, as the older page shifts the indices by two.
        var (middle, count) = (conversation.List.VisibleRows[3].ItemIndex, conversation.Object.GetInChildren<CountBadge>(true)!);
        var height = HeightOf($"message {middle}");
        Receive("new", "news");
        // One message is added below and two above, and the row being read must not move by more
        // than 1. The data grows to 40 + 1 + 2 = 43, but only the news counts as unread, not the
        // history.
        Page(("old", "older", 7), ("oldest", "oldest", 7));
        online.Host.Frames(3);
        Assert.Equal(height, HeightOf($"message {middle}"), 1f);
        Assert.Equal((1, 43), (count.Count, conversation.List.Data.Count));

        // Going to the end counts as having read everything, so the badge returns to 0.
        online.Host.Click(conversation.Object.FindDeepChild("ScrollDown")!);
        online.Host.Frames(3);
        Assert.Equal(("news", 0), (Newest, count.Count));
    }

    [Fact]
    public void The_server_says_up_to_where_unread_messages_are_counted()
    {
        // The limit is written straight into the state, before any message is counted. Three
        // unread messages exceed 2 and are shown as "2+".
        UniduxWrapper.State.GetState<SettingsState>().consts = new() { app_consts = new() { max_unread_count = 2 } };
        ReceiveMany(40);
        conversation.List.View!.VerticalPosition = 0.5f;
        online.Host.Frames(2);
        for (var i = 0; i < 3; i++)
            Receive($"new{i}", "news");
        online.Host.Frames(3);
        Assert.Equal("2+", conversation.Object.GetInChildren<CountBadge>(true)!.label!.Text);
    }

    [Fact]
    public void Whoever_writes_sees_it_at_once_and_can_go_on_writing()
    {
        ReceiveMany(3);
        online.Host.Click(conversation.Input.Component.nativeInput.Object);
        // Tags are typed on purpose: they must appear as written and not be taken as formatting.
        online.Host.Type("<b>Hi</b>");
        online.Host.PressKey(Key.Enter);
        online.Host.Frames(2);
        Assert.Equal("<b>Hi</b>", Newest);
        var row = Rows.Last();
        // The acknowledgment changes the message's id, but the row must stay the same object
        // instead of being built again.
        Acknowledge("mine");
        // The input is not clicked again, so this text arrives only if sending has left it
        // focused.
        online.Host.Type("unsent");
        online.Host.Frames(2);
        Assert.Same(row, Rows.Last());

        // An unsent draft belongs to its channel: the club opens with an empty line, and coming
        // back to the friend restores "unsent".
        UniduxWrapper.Dispatch(ChatReducer.ActionCreator.SetChannelID("k_5"));
        online.Host.Frames();
        Assert.Equal(("", 0), (conversation.Input.Component.nativeInput.Text, conversation.List.Data.Count));
        UniduxWrapper.Dispatch(ChatReducer.ActionCreator.SetChannelID(Channel));
        online.Host.Frames();
        Assert.Equal("unsent", conversation.Input.Component.nativeInput.Text);
    }

    [Fact]
    public void Once_a_ban_is_over_one_can_write_again()
    {
        // The "s" format writes no time zone, so the "Z" is added to mark the time as UTC.
        UniduxWrapper.Dispatch(SettingsReducer.ActionCreator.UpdateBan(Time.UtcNow.AddMinutes(1).ToString("s") + "Z"));
        online.Host.Frames();
        var line = conversation.Input.Component.nativeInput.Object;
        Assert.False(line.IsActive);
        // Nothing is dispatched when the ban ends, so the view has to notice by itself that the
        // time has passed.
        online.Host.Until(() => line.IsActive, "the line", 120);
    }

    /// <summary>Opens the options of a message and takes one.</summary>
    void Choose(string text, string option)
    {
        // Takes the newest visible message if several have the same text. The options open on a
        // right click and need frames to appear before one can be clicked.
        var row = Rows.Last(row => row.Text.messageText.Text == text);
        online.Host.Click(row.Frame.Bubble, PointerButton.Right);
        online.Host.Frames(2);
        online.Host.Click(Scenes.Find("chat_message_options")!.FindDeepChild(option)!);
        online.Host.Frames(2);
    }

    [Fact]
    public void A_message_is_answered()
    {
        Receive("m1", "Tonight?");
        online.Host.Frames(2);
        Choose("Tonight?", "Reply");
        online.Host.Type("Yes");
        online.Host.PressKey(Key.Enter);
        online.Host.Frames(2);
        // The answer carries the id of the quoted message, and its own row shows the quoted words
        // at once.
        Assert.Equal("m1", (string?)Sent("send_message")["replied_to_message_id"]);
        Assert.Equal("Tonight?", Rows.Last().Quoted.Component.Words.Text);
        Assert.False(conversation.Input.Component.replyContainer.Object.IsActive);
        online.Host.Type("And");
        online.Host.PressKey(Key.Enter);
        // Sending ends the reply, so the next message quotes nothing.
        Assert.Null(Sent("send_message")["replied_to_message_id"]);
    }

    [Fact]
    public void Own_messages_are_chosen_and_deleted()
    {
        for (var i = 0; i < 3; i++)
        {
            Receive($"mine{i}", $"mine {i}", author: 1001);
            Receive($"other{i}", $"other {i}");
        }
        online.Host.Frames(2);
        // Taking Delete starts the selection with this message already in it.
        Choose("mine 0", "Delete");
        // The rows are copied first because each click may change what is visible. The click on
        // "other 1" must have no effect, as only own messages can be chosen; mine0 and mine2 are
        // therefore the only ids sent.
        foreach (var row in Rows.ToList().Where(row => row.Text.messageText.Text is "mine 2" or "other 1"))
            online.Host.Click(row.Frame.Bubble);
        online.Host.Click(conversation.Object.FindDeepChild("Submit")!);
        online.Host.Frames(2);
        // Sorted before comparing, so the order in which the ids are sent does not matter.
        Assert.Equal(["mine0", "mine2"], Sent("delete_messages")["message_ids"]!.Select(id => (string)id!).Order());
        Assert.Equal(2, Rows.Count(row => row.Frame.Deleted.Object.IsActive));
        Assert.False(ChatHelper.IsDeleteModeActive());
    }

    [Fact]
    public void A_report_is_sent_once_and_answered()
    {
        var web = (ScriptedWeb)online.Host.Engine.Platform.Web;
        web.Answer = _ => ScriptedWeb.Text("{}");
        Receive("m1", "Something rude");
        online.Host.Frames(2);
        Choose("Something rude", "Report");
        online.Host.Seconds(0.5);
        var report = PopupsScheduler.GetPopupFromList("report_chat_message")!;
        // Called twice in a row, like a double click before the popup has closed. The second call
        // must not send another report, which Assert.Single checks below.
        report.Buttons![0].Callback!();
        report.Buttons[0].Callback!();
        online.Host.Until(() => PopupsScheduler.ContainsPopup("report_successful"), "the answer");
        Assert.False(PopupsScheduler.ContainsPopup("report_chat_message"));
        var sent = Assert.Single(web.Asked, request =>
            request.Address.AbsolutePath.EndsWith("support/chat/report", StringComparison.Ordinal)
        );
        Assert.Contains("\"message_id\":\"m1\"", System.Text.Encoding.UTF8.GetString(sent.Body!), StringComparison.Ordinal);
    }

    /// <summary>
    /// Only a drag to the right that goes far enough starts a reply: 300 does, 120 does not, and
    /// neither does 300 to the left. In the last case the movement is mainly upwards, 300 against
    /// 100, so it scrolls the list instead.
    /// </summary>
    [Theory]
    [InlineData(300, 20, true)]
    [InlineData(120, 20, false)]
    [InlineData(-300, 20, false)]
    [InlineData(100, 300, false)]
    public void Drawn_far_enough_aside_a_message_is_answered(float right, float up, bool isAnswered)
    {
        ReceiveMany(40);
        var (row, scrolled) = (Rows.ElementAt(4), conversation.List.View!.VerticalPosition);
        online.Host.Press(row.Frame.Bubble);
        // The drag is split into five steps, so 300 to the right becomes 60 at a time, as a real
        // pointer would move. The sign of up is turned for DragBy.
        for (var step = 0; step < 5; step++)
            online.Host.DragBy(right / 5, -up / 5);
        online.Host.Release();
        // Leaves the bubble time to slide back to its place after the release.
        online.Host.Seconds(0.3);
        Assert.Equal(isAnswered, conversation.Input.Component.replyContainer.Object.IsActive);
        Assert.Equal(up > Math.Abs(right), conversation.List.View.VerticalPosition > scrolled);
        // The left edge is the anchored position less width times pivot. It must be back at 36,
        // within 1, whether or not the swipe led to a reply.
        Assert.Equal(0, row.Frame.Swipe.moved.AnchoredPosition.X - row.Frame.Swipe.moved.Size.X * row.Frame.Swipe.moved.Pivot.X - 36, 1f);
    }

    [Fact]
    public void A_gift_that_moves_does_so_in_its_row_until_that_shows_something_else()
    {
        SignedIn.Settings!.social_gifting_clubs =
            SignedIn.Settings.enable_social_gifting_animated_gifts =
            SignedIn.Settings.enable_social_gifting_in_club_animated_gifts =
                true;
        // The addressables have to be ready before the gift arrives, as its moving figure is
        // looked for right after.
        online.Host.Await(AddressableHelper.InitializeAsync());
        Give("a gift", "gift_lantern");
        online.Host.Until(() => Scenes.FindAll<AnimatedGift>().Any(), "the figure");
        var card = Scenes.FindFirst<SmartBubbleChatMessageContent>()!;
        // The still picture is hidden while the figure takes its place.
        Assert.False(card.picture.Enabled);
        // The same card is given other content, as happens when a row is used again. The figure
        // must go and the picture return, or the old gift would cover the new content.
        card.Render(new() { bubble_data = new() { game_data = new() { game_module = "Vavader" } } });
        online.Host.Frames(2);
        Assert.True(card.picture.Enabled);
        Assert.Empty(Scenes.FindAll<AnimatedGift>());
    }

    [Fact]
    public void The_way_to_pictures_is_shown_once()
    {
        // Picture messages are switched on for friends only, so the hint must not appear in the
        // club's channel.
        SignedIn.Settings!.enable_general_chat_new_input_field_section = SignedIn.Settings.enable_friends_chat_image_messages = true;
        Open("k_5");
        // An absence cannot be waited for, so time is run first; a hint that comes with a delay
        // would otherwise be missed.
        online.Host.Seconds(1.1);
        Assert.Null(Hint());
        Open(Channel);
        online.Host.Until(() => Hint() is not null, "the hint");
        // Using the hint opens the media deck and settles it for good: coming back to the channel
        // later does not bring it up again.
        online.Host.Click(Hint()!.Get<GenericToolTip>()!.toolTipButton!.Object);
        Assert.True(conversation.Input.Component.chatMediaDeck.ActiveSelf);
        online.Host.Frames();
        Assert.Null(Hint());
        Open("k_5");
        Open(Channel);
        online.Host.Seconds(1.1);
        Assert.Null(Hint());

        // Setting the stored flag makes the hint due once more, so its second way of ending can be
        // tried: a message arriving while it is shown.
        StorageHelper.ES3_Save(StorageHelper.ShowChatPlusButtonOnboarding, true);
        Open("k_5");
        Open(Channel);
        online.Host.Until(() => Hint() is not null, "the hint once more");
        Give("a", "rose");
        online.Host.Frames();
        Assert.Null(Hint());

        SceneObject? Hint() => conversation.Input.Component.plusButton.Object.Find("Tooltip");
    }

    [Fact]
    public void Whoever_may_not_be_heard_in_the_club_sees_it_at_the_microphone()
    {
        var settings = SignedIn.Settings!;
        settings.enable_friends_chat_voice_messages =
            settings.enable_club_voice_messages =
            settings.enable_general_chat_new_input_field_section =
            settings.enable_club_chat_new_input_field_section =
                true;
        // Voice messages are enabled for both channels, so the half transparent microphone in the
        // club does not come from the settings.
        Assert.Equal((0.5f, 1), (MicrophoneIn("k_5"), MicrophoneIn(Channel)));

        float MicrophoneIn(string channel)
        {
            Open(channel);
            return Scenes.FindFirst<MicrophoneButton>()!.Object.Get<TransparencyGroup>()!.Alpha;
        }
    }

    void Open(string channel)
    {
        UniduxWrapper.Dispatch(ChatReducer.ActionCreator.SetChannelID(channel));
        online.Host.Frames(3);
    }

    /// <summary>
    /// Hands a gift from friend 7 straight to the receiver as an updateChat frame. The id must be a
    /// new one each time, since a message with a known id is not added again.
    /// </summary>
    static void Give(string id, string figure) =>
        MuxReceiver.ExecCommand([
            "updateChat",
            Channel,
            new JObject
            {
                ["content"] = new JArray(""),
                ["color"] = "#FFFFFF",
                ["user"] = new JObject { ["id"] = 7 },
                ["uuid"] = id,
                ["content_type"] = "bubble",
                ["bubble_data"] = new JObject
                {
                    ["gift_data"] = new JObject
                    {
                        ["sender"] = "Huda",
                        ["receiver"] = "Yousef",
                        ["value"] = 10,
                        ["gift"] = new JObject { ["asset_name"] = figure },
                    },
                },
            },
        ]);
}
