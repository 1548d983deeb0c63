using Quorzel.Models;

namespace Quorzel.Shared.UI.Chat;

/// <summary>Shows what a message says: as it was typed, or the translation of its term.</summary>
sealed class TextChatMessageContent : Component
{
    /// <summary>Letters of these scripts reach far over the messages around them.</summary>
    static readonly (char First, char Last)[] leftOut = [('\uA980', '\uA9DF'), ('\u1000', '\u109F')];

    public required HarfBuzzText messageText { get; init; }

    public void Render(ChatMessage message)
    {
        messageText.RendersLinks = !ChatHelper.IsDeleteModeActive();
        messageText.Text = message.bubble_data?.term is { Length: > 0 } term
            ? I18n.T(term, applyRTL: false)
            : Readable(QuickChatCode.ToText(message.Content() ?? ""));
        messageText.Alignment = messageText.IsRightToLeft ? TextAlignment.TopRight : TextAlignment.TopLeft;
        messageText.Color = message.color is null or "#FFF" ? DesignConsts.BLACK : ChatHelper.ResolveColorFromStr(message.color);
    }

    /// <summary>Follows a link to our own site; all others are only seen.</summary>
    public void OnClick(PointerEvent pointer)
    {
        if (
            !ChatHelper.IsDeleteModeActive()
            && messageText.LinkAt(Camera.ScreenToWorld(pointer.Position)) is { } link
            && DeepLinking.IsAUrlMessage(link)
            && DeepLinking.IsQuorzelURL(link)
        )
            DeepLinking.GoTo(link);
    }

    static string Readable(string text) =>
        Array.Exists(leftOut, script => text.AsSpan().ContainsAnyInRange(script.First, script.Last))
            ? string.Concat(text.Where(letter => !Array.Exists(leftOut, script => letter >= script.First && letter <= script.Last)))
            : text;
}
