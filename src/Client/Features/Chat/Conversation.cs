using Quorzel.Interface;
using Quorzel.Shared.UI.Chat;

namespace Quorzel;

/// <summary>
/// The open conversation of the store, with all that one does in it: `Children = { header, new Conversation() }`. It takes
/// the room that a column leaves, from one edge of the screen to the other. Whoever shows it has set the channel before:
/// `UniduxWrapper.Dispatch(ChatReducer.ActionCreator.SetChannelID("k_5"))`, and switches it off while another one lies above.
/// </summary>
sealed class Conversation : KitObject
{
    const float ButtonInset = 40;

    public Conversation(string name = "conversation")
        : base(name)
    {
        var messages = new ListView("Messages", List) { Empty = new NothingHere("chat", "chat.no_messages") };
        var fetcher = new ConversationDataFetcher { List = List };
        var (button, unread) = (
            new IconButton("ScrollDown", "arrow-down")
            {
                Surface = Theme.Row with { Rim = Theme.Line, RimWidth = Theme.Hairline, Shadow = Theme.Rest },
                Radius = Corners.Pill,
            },
            new Badge()
        );
        button.Children.Add(unread);
        button.Object.ActiveSelf = false;
        button.Transform.AnchorMin = button.Transform.AnchorMax = button.Transform.Pivot = default;
        button.Transform.AnchoredPosition = new(ButtonInset, ButtonInset / 2);
        List.Settings.OpensAtEnd = true;
        List.Settings.Spacing = 8;
        List.Settings.Padding = new(0, 0, Theme.Space.BetweenBlocks, Theme.Space.BetweenBlocks);
        // Whose message it is tells the side, in every language.
        messages.Components.Add(new Upright());
        messages.Components.Add(fetcher);
        messages.Components.Add(
            new ScrollDownButton
            {
                List = List,
                Fetcher = fetcher,
                Button = button,
                Unread = unread,
            }
        );
        messages.Children.Add(button);
        Transform.Fill();
        Components.Add(new VerticalGroup { ExpandsWidth = true });
        Components.Add(new LayoutElement { FlexibleWidth = 1, FlexibleHeight = 1 });
        Children.Add(
            new("Column")
            {
                Components =
                {
                    new HorizontalGroup { ExpandsWidth = true, ExpandsHeight = true },
                    new InColumn(),
                    new LayoutElement { FlexibleHeight = 1 },
                },
                Children = { messages },
            }
        );
        Children.Add(Input);
    }

    public ConversationMessagesList List { get; } = new();

    public ChatInputBar Input { get; } = new();
}
