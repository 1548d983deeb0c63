/*
 * Checks chat rows that carry more than plain text: a reward with an emote, a bot's avatar and a
 * quoted picture. The constructor, which xUnit runs anew for each test, mounts the assets, makes
 * the scripted web answer each request with the same picture, loads the addressable content and
 * puts user 1001 in the store. A test then builds a message with Message, sets a row on a canvas
 * with Place, renders the one into the other and lets the host run until the effect shows.
 */
using Quorzel.Client.Tests.Pictures;
using Quorzel.Models;
using Quorzel.Shared.UI.Chat;

namespace Quorzel.Client.Tests.Chat;

/// <summary>Messages that are more than a text.</summary>
public sealed class MessageContentTests : OnlineChat
{
    public MessageContentTests()
    {
        Resources.Mount(Repository.Folder("assets"));
        ((ScriptedWeb)online.Host.Engine.Platform.Web).Answer = _ => new(200, PictureWeb.Picture, []);
        // A constructor cannot await, so the host is run until the task is complete; the tests
        // start with the content loaded.
        var known = AddressableHelper.InitializeAsync();
        online.Host.Until(() => known.IsCompleted, "the content");
        UniduxWrapper.Dispatch(
            SettingsReducer.ActionCreator.UpdateUser(
                new()
                {
                    user = new() { id = 1001 },
                    user_settings = new(),
                }
            )
        );
    }

    /// <summary>
    /// The text is empty and the author is 7, not the signed-in 1001, so what a row shows has to
    /// come from the kind, the data or the answered message.
    /// </summary>
    static ChatMessage Message(string kind, BubbleData data, ChatMessage? answered = null) =>
        new("1700000000", "", new() { id = 7 }, "#FFF", 5, kind, false, kind, data, answered, null, null);

    /// <summary>
    /// T must sit on the row's own object, because Get is asked of the row and its result is taken
    /// as not null.
    /// </summary>
    static T Place<T>(SceneObject row)
        where T : Component
    {
        Scenes.Place(
            new SceneObject("Canvas")
            {
                Components =
                {
                    new Canvas(),
                    new CanvasScaler(),
                    new ScrollView { Content = row.Transform },
                },
                Children = { row },
            }
        );
        return row.Get<T>()!;
    }

    [Fact]
    public void An_emote_among_rewards_is_played_by_a_press()
    {
        // The reward names its item by id 5 alone, so the name and the emote use have to be in the
        // cache under that id before the row is rendered.
        StorageHelper.UpdateCachedItemValue(
            new()
            {
                id = 5,
                name = "Happy",
                applies_on = "emote",
            },
            "{}",
            useIdAsKey: true
        );
        var row = Place<RewardBundleMessage>(RewardBundleMessage.Build());
        row.Render(
            Message(
                "reward_bundle",
                new()
                {
                    reward_bundle = new() { tokens = 5, mini_items = [new() { id = 5 }] },
                }
            ),
            null
        );
        online.Host.Until(() => row.Object.GetInChildren<EmoteFace>() is not null, "the emote");
        online.Host.Frames(2);
        online.Host.Click(row.Object.GetInChildren<EmoteFace>()!.Object);
        online.Host.Until(() => row.Object.GetInChildren<SpineEmote>() is not null, "that it moves");
    }

    [Fact]
    public void The_bot_looks_as_the_settings_say()
    {
        SignedIn.Settings!.chat_bot_settings = new() { ["avatar"] = "custom:https://x/bot.png" };
        UniduxWrapper.Dispatch(ChatReducer.ActionCreator.SetChannelID("b_1001"));
        var row = Place<TextChatMessage>(TextChatMessage.Build());
        row.Render(Message("text", new()), null);
        var web = (ScriptedWeb)online.Host.Engine.Platform.Web;
        // The web gives one picture for all addresses, so the request itself is checked: its path
        // is /bot.png once "custom:" is cut from the setting.
        online.Host.Until(() => web.Asked.Any(request => request.Address.AbsolutePath == "/bot.png"), "its picture");
    }

    [Fact]
    public void A_quoted_picture_is_seen()
    {
        var row = Place<TextChatMessage>(TextChatMessage.Build());
        var picture = Message("image", new() { image = new() { thumb_url = "https://x/small.png" } });
        row.Render(Message("text", new(), picture), null);
        online.Host.Until(() => row.Quoted.Component.Picture.Object.IsActive, "the picture");
        // The same row is rendered a second time, now quoting a text, so the picture left from the
        // first rendering has to be hidden again.
        row.Render(Message("text", new(), Message("text", new())), null);
        online.Host.Frames(3);
        Assert.False(row.Quoted.Component.Picture.Object.ActiveSelf);
    }
}
