using Quorzel.Interface;

namespace Quorzel.Shared.UI.ChatBot;

/// <summary>The bot's row among the conversations.</summary>
sealed class ChatBotBanner : Component
{
    const float PictureSize = 108;

    public required Button bannerBtn { get; init; }
    public required SceneObject shortMessage { get; init; }
    public required Badge unreadCount { get; init; }
    public required ChatBotAvatar avatar { get; init; }

    static string ChannelID => ChatHelper.GetChatBotChannelID(SignedIn.User?.id ?? 0);

    public static SceneObject Build()
    {
        var row = new ListRow("ChatBot") { Height = ListRow.TwoLines };
        var (picture, name) = (new PlayerPicture(PictureSize), new PlayerName(Theme.Title3, alignment: Alignment.MiddleLeft));
        var (bot, badge) = (new ChatBotAvatar { avatar = picture.Component, login = name.Component }, new Badge("Unread"));
        var message = new Words("ShortMessage", Theme.Body2, Theme.Mist, atStart: true, wraps: true)
        {
            Term = "social_view.chat_bot_short_message",
        };
        row.Start = picture;
        row.Texts.Add(name);
        row.Texts.Add(message);
        row.End.Add(badge.InRow());
        row.Components.Add(bot);
        row.Components.Add(
            new ChatBotBanner
            {
                bannerBtn = row.Button,
                shortMessage = message,
                unreadCount = badge,
                avatar = bot,
            }
        );
        return row;
    }

    public void UpdateBanner()
    {
        if (SocialViewManager.IsConversationActive)
            return;
        var unread = UniduxWrapper.State.GetState<ChatState>().chatCount.GetValueOrDefault(ChannelID);
        shortMessage.SetActive(unread > 0);
        unreadCount.Component.Count = unread;
    }

    protected override void WhenCreated()
    {
        avatar.LoadAvatar();
        EventsManager.Throttle(bannerBtn, Open, 500);
    }

    protected override void WhenEnabled() => UniduxWrapper.Subscribe(this, ["Chat"], _ => UpdateBanner(), useTakeUntilDisable: true);

    void Open()
    {
        unreadCount.Component.Count = 0;
        SocialViewManager.ShowConversationPopup(ChannelID);
    }
}
