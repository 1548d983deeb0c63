using Quorzel.Interface;
using Quorzel.Models;
using static Quorzel.ChatEventsManager.EventName;

namespace Quorzel.Shared.UI.Chat;

/// <summary>Shows above the line to write what is being answered.</summary>
sealed class ReplyContainer : Component
{
    public required AvatarNewUI avatar { get; init; }
    public required LoginTextUI login { get; init; }
    public required HarfBuzzText messageContent { get; init; }

    public static SceneObject Build()
    {
        const float picture = 64,
            mark = 8;
        var (avatar, login, text) = (
            new PlayerPicture(picture),
            new PlayerName(Theme.Body2_Bold),
            MessageFrame.Words(Theme.Body2, Theme.Mist)
        );
        text.MaxLines = 1;
        return new Row("ReplyContainer", Theme.Space.BetweenTargets)
        {
            Object = { ActiveSelf = false },
            Padding = new(0, 8, 0, 0),
            Components =
            {
                Theme.Panel.Image(Theme.Radius.Button),
                new ClosedByBackKey { Close = CancelReply },
                new ReplyContainer
                {
                    avatar = avatar.Component,
                    login = login.Component,
                    messageContent = text,
                },
            },
            Children =
            {
                new SceneObject("Mark")
                {
                    Components =
                    {
                        new RoundedImage
                        {
                            Color = Theme.Brass,
                            Radius = Corners.Pill,
                            TakesRays = false,
                        },
                        new LayoutElement { Width = mark, PreferredHeight = Theme.Space.TouchTarget },
                    },
                },
                avatar,
                new Column("Texts", alignment: Alignment.MiddleLeft)
                {
                    Grows = true,
                    Children =
                    {
                        login,
                        new SceneObject("Text") { Components = { text, new Upright() } },
                    },
                },
                new IconButton("CancelReply", "close")
                {
                    Surface = new(SkiaSharp.SKColors.Transparent, Theme.Ivory),
                    Clicked = { CancelReply },
                },
            },
        };
    }

    /// <summary>A message in a line, whatever it is.</summary>
    public static string MessageToReplyToContent(ChatMessage message) =>
        message.bubble_data switch
        {
            null => QuickChatCode.ToText(message.Content() ?? ""),
            { term: { Length: > 0 } term } => I18n.T(term, applyRTL: false),
            { game_data: { } game } => Named(game.game_module, "games.game"),
            { competition_data: { } competition } => Named(competition.game_module, "competition"),
            { event_data: { } request } => request.name ?? "",
            { gifted_event_data: { } lives } => lives.name ?? "",
            { gift_data: not null } => I18n.T("offers.gift_item", applyRTL: false),
            { image: not null } => I18n.T("chat.image", applyRTL: false),
            { voice: not null } => I18n.T("chat.voice_message", applyRTL: false),
            _ => "",
        };

    public void Show(ChatMessage message)
    {
        if (message.Author() is { } author)
        {
            avatar.SetUser(author);
            login.SetUser(author, ItemsHelpers.DARK_BACKGROUND);
        }
        messageContent.Text = message.IsDeleted() ? message.DeletedContent(false) : MessageToReplyToContent(message);
        Object.SetActive(true);
    }

    static void CancelReply() => ChatEventsManager.GetEvent(DisableReplyMode).Raise();

    static string Named(string? module, string term)
    {
        var (game, kind) = (I18n.T("games." + module, applyRTL: false), I18n.T(term, applyRTL: false));
        return I18n.IsCurrentLangRTL() ? $"{kind} {game}" : $"{game} {kind}";
    }
}
