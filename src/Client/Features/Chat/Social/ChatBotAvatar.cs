using Newtonsoft.Json.Linq;
using Quorzel.Models;

namespace Quorzel.Shared.UI.ChatBot;

/// <summary>The picture and name of the bot that writes to every player.</summary>
sealed class ChatBotAvatar : Component
{
    const long Id = -1;

    /// <summary>Unless the server has one for it.</summary>
    public const string Picture = "Avatars/assistant";

    public required AvatarNewUI avatar { get; init; }

    public required LoginTextUI login { get; init; }

    MinUser? minUser;

    public void LoadAvatar()
    {
        var settings = SignedIn.Settings?.chat_bot_settings;
        minUser ??= new()
        {
            id = Id,
            login = I18n.T("social_view.chat_bot_login", applyRTL: false),
            avatar = settings?.GetValueOrDefault("avatar") is { Type: JTokenType.String } picture ? picture.ToText() : null,
            active_custom_items = settings?.GetValueOrDefault("active_custom_items")?.ToText(),
        };
        avatar.SetUser(minUser);
        login.SetUser(minUser, ItemsHelpers.DARK_BACKGROUND);
        if (string.IsNullOrEmpty(minUser.avatar))
            avatar.SetAvatar(Resources.Load<Sprite>(Picture));
    }
}
