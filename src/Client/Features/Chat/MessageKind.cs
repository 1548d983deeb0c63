using Quorzel.Models;

namespace Quorzel.Shared.UI.Chat;

/// <summary>Draws one kind of message in a conversation.</summary>
public abstract partial class BaseChatMessage : Component
{
    /// <param name="previousChatMessage">The one shown above it, if any.</param>
    public abstract void Render(ChatMessage currentChatMessage, ChatMessage? previousChatMessage);
}

/// <summary>Knows the rows of messages of one kind. Messages of no kind that has entered are not shown.</summary>
public abstract class MessageKind(string contentType)
{
    /// <summary>As the server names it: <see cref="ChatMessage.content_type"/>.</summary>
    public string ContentType => contentType;

    /// <summary>A new row, with its <see cref="BaseChatMessage"/> on the root.</summary>
    public abstract SceneObject Build();
}

/// <summary>`sealed class VoiceMessages() : MessageKind&lt;VoiceChatMessage&gt;("voice")`.</summary>
public abstract class MessageKind<TRow>(string contentType) : MessageKind(contentType) where TRow : BaseChatMessage, ITemplate
{
    public override SceneObject Build() => TRow.Build();
}
