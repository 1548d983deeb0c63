namespace Quorzel.Shared.UI.Chat;

abstract partial class BaseChatMessage
{
    /// <summary>What a conversation can show, by the names of <see cref="Models.ChatMessage.content_type"/>.</summary>
    public enum ContentType
    {
        banner,
        CTA,
        localized_text,
        reward_bundle,
        emote,
        image,
        text,
        bubble,
        party_log,
        voice,
    }
}
