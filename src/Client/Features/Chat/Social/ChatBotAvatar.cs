using Newtonsoft.Json.Linq;
using Quorzel.Models;

namespace Quorzel.Shared.UI.ChatBot;

/// <summary>The picture and name of the bot that writes to every player.</summary>
sealed class ChatBotAvatar : Component
{
    const long Id = -1;

    /// <summary>Unless the server has one for it.</summary>
    const string Picture = "Avatars/assistant";

    public required AvatarNewUI avatar { get; init; }

    public required LoginTextUI login { get; init; }

    MinUser? minUser;

    public void LoadAvatar()
    {
        minUser ??= Describe();
        Show(minUser, avatar);
        login.SetUser(minUser, ItemsHelpers.DARK_BACKGROUND);
    }

    /// <summary>Beside a message of its own.</summary>
    public static void ShowOn(AvatarNewUI picture) => Show(Describe(), picture);

    static void Show(MinUser bot, AvatarNewUI picture)
    {
        picture.SetUser(bot);
        if (string.IsNullOrEmpty(bot.avatar))
            picture.SetAvatar(Resources.Load<Sprite>(Picture));
    }

    static MinUser Describe()
    {
        var settings = SignedIn.Settings?.chat_bot_settings;
        return new()
        {
            id = Id,
            login = I18n.T("social_view.chat_bot_login", applyRTL: false),
            avatar = settings?.GetValueOrDefault("avatar") is { Type: JTokenType.String } picture ? picture.ToText() : null,
            active_custom_items = settings?.GetValueOrDefault("active_custom_items")?.ToText(),
        };
    }
}
