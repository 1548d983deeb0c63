using Quorzel.Interface;
using Quorzel.Shared.UI.Chat;

namespace Quorzel.Client.Tests.Chat;

/// <summary>What a player sees of a conversation, and does in it.</summary>
public sealed class ConversationViewTests : OnlineChat
{
    readonly Conversation conversation = new();

    public ConversationViewTests()
    {
        Resources.Mount(Repository.Folder("assets"));
        UniduxWrapper.Dispatch(ChatReducer.ActionCreator.SetChannelID(Channel));
        Scenes.Place(new SceneObject("Canvas") { Components = { new Canvas(), new CanvasScaler() }, Children = { conversation } });
    }

    IEnumerable<BaseChatMessage> Rows => conversation.List.VisibleRows.Select(row => row.Row);

    string Newest => ((TextChatMessage)Rows.Last()).Text.messageText.Text;

    float HeightOf(string text) => Camera.WorldToScreen(Rows.OfType<TextChatMessage>().First(row => row.Text.messageText.Text == text).Transform.Position).Y;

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
        conversation.List.View!.VerticalPosition = 0.5f;
        online.Host.Frames(2);
        var (middle, count) = (conversation.List.VisibleRows[3].ItemIndex, conversation.Object.GetInChildren<CountBadge>(true)!);
        var height = HeightOf($"message {middle}");
        Receive("new", "news");
        Page(("old", "older", 7), ("oldest", "oldest", 7));
        online.Host.Frames(3);
        Assert.Equal(height, HeightOf($"message {middle}"), 1f);
        Assert.Equal((1, 43), (count.Count, conversation.List.Data.Count));

        online.Host.Click(conversation.Object.FindDeepChild("ScrollDown")!);
        online.Host.Frames(3);
        Assert.Equal(("news", 0), (Newest, count.Count));
    }

    [Fact]
    public void Whoever_writes_sees_it_at_once_and_can_go_on_writing()
    {
        ReceiveMany(3);
        online.Host.Click(conversation.Input.Component.Field.Object);
        online.Host.Type("<b>Hi</b>");
        online.Host.PressKey(Key.Enter);
        online.Host.Frames(2);
        Assert.Equal("<b>Hi</b>", Newest);
        var row = Rows.Last();
        Acknowledge("mine");
        online.Host.Type("unsent");
        online.Host.Frames(2);
        Assert.Same(row, Rows.Last());

        UniduxWrapper.Dispatch(ChatReducer.ActionCreator.SetChannelID("k_5"));
        online.Host.Frames();
        Assert.Equal(("", 0), (conversation.Input.Component.Field.Text, conversation.List.Data.Count));
        UniduxWrapper.Dispatch(ChatReducer.ActionCreator.SetChannelID(Channel));
        online.Host.Frames();
        Assert.Equal("unsent", conversation.Input.Component.Field.Text);
    }
}
