using Quorzel.Models;

namespace Quorzel.Shared.UI.Chat;

/// <summary>Knows the rows of messages of one kind. Messages of no kind that has entered are not shown.</summary>
[EnteredBy("Entry")]
abstract class MessageKind(string contentType)
{
    /// <summary>As the server names it: <see cref="ChatMessage.content_type"/>.</summary>
    public string ContentType => contentType;

    /// <summary>A new row, with its <see cref="MessageRow"/> on the root.</summary>
    public abstract SceneObject Build();
}

/// <summary>`sealed class VoiceMessages() : MessageKind&lt;VoiceChatMessage&gt;("voice")`.</summary>
abstract class MessageKind<TRow>(string contentType) : MessageKind(contentType)
    where TRow : MessageRow, ITemplate
{
    public override SceneObject Build() => TRow.Build();
}
