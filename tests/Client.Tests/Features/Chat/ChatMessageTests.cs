/*
 * Covers ChatMessage on its own, without a host or a store: how content is prepared for display,
 * which id a message goes by, and how deep a clone reaches.
 */
using Quorzel.Models;

namespace Quorzel.Client.Tests.Models;

public class ChatMessageTests
{
    [Fact]
    public void Only_a_plain_text_is_shortened_and_never_within_a_character()
    {
        // The limit is 1024 UTF-16 units. With "bc" the text has 1025 and loses its last letter;
        // the emoji fills two units, 1024 and 1025, so it is dropped whole instead of being cut in
        // half. Bubble data switches the shortening off.
        var text = new string('a', 1023);

        Assert.Equal(text + "b", ChatMessage.FormatContent(text + "bc", null)[0]);
        Assert.Equal(text, ChatMessage.FormatContent(text + "😀", null)[0]);
        Assert.Equal(text + "bc", ChatMessage.FormatContent(text + "bc", new BubbleData())[0]);
        Assert.Null(ChatMessage.FormatContent(null, null)[0]);
    }

    [Theory]
    [InlineData("a 🇮🇱 b", "a 🇵🇸 b")]
    [InlineData("🇸🇾", "\u07DB")]
    [InlineData("🇱🇧", "🇱🇧")]
    public void Some_flags_are_shown_as_others(string written, string shown) =>
        Assert.Equal(shown, ChatMessage.FormatContent(written, null)[0]);

    [Fact]
    public void A_message_is_known_by_the_clients_id_until_the_server_gives_one()
    {
        // An empty message_id counts as no id at all, not only null.
        var message = new ChatMessage { message_id = "", pseudo_id = "p" };
        Assert.Equal("p", message.GetID());
        message.message_id = "m";
        Assert.Equal("m", message.GetID());
    }

    [Fact]
    public void A_copy_stands_alone_but_hears_the_same_event()
    {
        var message = new ChatMessage
        {
            content = ["text"],
            user = new() { login = "a" },
            bubble_data = new()
            {
                term = "t",
                emote_data = new("wave", 1),
                banner = new(),
            },
            delivery_status = DeliveryStatus.FAILED,
        };

        var copy = message.Clone();
        // One chain writes into the array, the user and the emote data, so a clone that shared any
        // of them would change the original too.
        copy.content[0] = copy.user!.login = copy.bubble_data!.emote_data!.emote_name = "changed";

        Assert.Equal(("text", "a", "wave"), (message.Content(), message.user.login, message.bubble_data.emote_data.emote_name));
        Assert.Equal((DeliveryStatus.FAILED, "t"), (copy.delivery_status, copy.bubble_data.term));
        // The event and the banner are shared by reference, so a change made inside either shows
        // in both messages.
        Assert.Same(message.onboarding_event, copy.onboarding_event);
        Assert.Same(message.bubble_data.banner, copy.bubble_data.banner);
    }
}
