using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;
using SkiaSharp;
using static Quorzel.ChatEventsManager.EventName;

[assembly: Template<Quorzel.Shared.UI.Chat.ChatMessageOptionsMenu>("Chat/MessageOptions")]

namespace Quorzel.Shared.UI.Chat;

sealed class MessageOptions
{
    public ChatMessage? Message { get; set; }

    /// <summary>As it is seen in the conversation.</summary>
    public SceneObject? Bubble { get; set; }
}

/// <summary>What can be done with a message. It stays in the light while all else is dimmed.</summary>
sealed class ChatMessageOptionsMenu : PopupRenderer<MessageOptions>, ITemplate
{
    const string PopupId = "chat_message_options";
    const float Width = 520,
        Gap = 16,
        Margin = 40;

    static readonly SKColor dim = SKColors.Black.WithAlpha(160);

    TransparencyGroup? hidden;
    ChatMessage message = new();

    public required SceneObject stack { get; init; }
    public required ListRow replyButton { get; init; }
    public required ListRow deleteButton { get; init; }
    public required ListRow reportButton { get; init; }

    public static SceneObject Build()
    {
        var menu = new ChatMessageOptionsMenu
        {
            replyButton = Option("Reply", "undo", "chat.reply", Theme.Ivory),
            deleteButton = Option("Delete", "remove", "chat.delete", Theme.Coral),
            reportButton = Option("Report", "flag", "profile.actions.report", Theme.Coral),
            stack = new("Stack")
            {
                Components =
                {
                    new VerticalGroup { Spacing = Gap },
                    new ContentFitter { Width = Fit.Preferred, Height = Fit.Preferred },
                },
            },
        };
        menu.replyButton.Clicked.Add(menu.Reply);
        menu.deleteButton.Clicked.Add(menu.Delete);
        menu.reportButton.Clicked.Add(menu.Report);
        menu.stack.Children.Add(
            new Column("OptionsMenu")
            {
                Padding = new(8),
                ExpandsWidth = true,
                Components =
                {
                    Theme.Popup.Image(Theme.Radius.Panel),
                    new LayoutElement { PreferredWidth = Width, FlexibleWidth = 0 },
                },
                Children = { menu.replyButton, menu.deleteButton, menu.reportButton },
            }
        );
        var screen = new SceneObject("MessageOptions") { Components = { menu }, Children = { menu.stack } };
        screen.Transform.Fill();
        return screen;
    }

    public static void Show(ChatMessage message, SceneObject bubble) =>
        PopupsScheduler.Show(
            new BasePopup<MessageOptions>(PopupId)
            {
                TemplatePath = "Chat/MessageOptions",
                BackgroundColor = dim,
                OpenAnimation = new(),
                DismissAnimation = new(),
                Parameters = new() { Message = message, Bubble = bubble },
            }
        );

    public override void OnPopupLoaded(MessageOptions parameters)
    {
        message = parameters.Message!;
        replyButton.Object.SetActive(message.CanReply());
        deleteButton.Object.SetActive(message.CanDelete());
        reportButton.Object.SetActive(message.CanReport());
        ShowBubble(parameters.Bubble!);
    }

    public override void OnPopupDismissed()
    {
        if (hidden != null)
            hidden.Alpha = 1;
    }

    protected override void WhenEnabled()
    {
        Listen(ChatEventsManager.GetEvent(DisableMessageOptionsMenu), HideMenu);
        Listen(SocialViewManager.OnConversationTrigger, HideMenu);
    }

    static void HideMenu() => PopupsScheduler.Dismiss(PopupId);

    /// <summary>A copy lies exactly above the message, and moves only if there is no room for the menu.</summary>
    void ShowBubble(SceneObject bubble)
    {
        var (isMine, place) = (message.IsMyMessage(), bubble.Transform);
        var copy = bubble.Copy(stack);
        copy.SetAsFirstSibling();
        copy.Get<LayoutElement>()!.PreferredWidth = place.Size.X;
        stack.Get<VerticalGroup>()!.Alignment = isMine ? Alignment.UpperRight : Alignment.UpperLeft;
        stack.Transform.Pivot = new(isMine ? 1 : 0, 1);
        stack.Transform.Position = place.ToWorld(new(isMine ? place.Rect.Max.X : place.Rect.Min.X, place.Rect.Max.Y, 0));
        Layouts.Rebuild(stack.Transform);
        var (own, room) = (stack.Transform, Transform.Rect);
        var top = Math.Clamp(own.LocalPosition.Y, Math.Min(room.Min.Y + Margin + own.Size.Y, room.Max.Y - Margin), room.Max.Y - Margin);
        own.LocalPosition = own.LocalPosition with { Y = top };
        hidden = bubble.Get<TransparencyGroup>();
        hidden!.Alpha = 0;
    }

    void Reply()
    {
        HideMenu();
        ChatEventsManager.GetEvent<ChatMessage>(InvokeReplyMode).Raise(message);
        ChatEventsManager.GetEvent(DisableDeleteMode).Raise();
    }

    void Delete()
    {
        HideMenu();
        UniduxWrapper.Dispatch(ChatReducer.ActionCreator.EnableDeleteMode(message));
        ChatEventsManager.GetEvent(InvokeDeleteMode).Raise();
        ChatEventsManager.GetEvent(DisableReplyMode).Raise();
        ChatEventsManager.GetEvent(CancelRecording).Raise();
    }

    void Report()
    {
        HideMenu();
        ChatReport.ReportMessage(message);
    }

    static ListRow Option(string name, string icon, string term, SKColor color)
    {
        var option = new ListRow(name)
        {
            Surface = new(SKColors.Transparent, color),
            Icon = icon,
            Term = term,
        };
        option.Title.Color = color;
        return option;
    }
}
