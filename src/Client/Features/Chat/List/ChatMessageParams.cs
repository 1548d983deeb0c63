using Quorzel.Models;

namespace Quorzel.Shared.UI.Chat;

/// <summary>The rows of a conversation, one for each kind of message.</summary>
sealed class ChatMessageParams : ListParameters
{
    readonly Dictionary<string, SceneObject> rows = Entries.Create<MessageKind>().ToDictionary(kind => kind.ContentType, Hidden);

    /// <summary>None for a kind that nobody has entered.</summary>
    public SceneObject? GetPrefabFromMessageType(ChatMessage message) => rows.GetValueOrDefault(message.content_type ?? "");

    static SceneObject Hidden(MessageKind kind)
    {
        var row = kind.Build();
        row.ActiveSelf = false;
        return row;
    }
}

sealed class ChatMessageUIHolder : RowHolder
{
    public MessageRow Row { get; private set; } = null!;

    protected override void CollectViews() => Row = Root.Get<MessageRow>()!;
}
