namespace Quorzel.Models;

/// <summary>The latest message of a channel, as the social list shows it.</summary>
public class LastMessage
{
    public long? coplayer_id;
    public User? author;
    public string? content;
    public string? message_id;
    public int unread_count;
    public long? msg_timestamp;
    public string? channel_id;
    public string? type;
    public bool channel_muted;
    public BubbleData? bubble_data;
    public ChatMessage? replied_to_message;
    public string? deleted_by;
    public string? content_type;

    public LastMessage() { }

    public LastMessage(
        long Coplayer_id,
        User? Author,
        string? Content,
        string? Channel_id,
        string? Message_id,
        long Msg_timestamp,
        int Unread_count,
        BubbleData? bubbleData,
        ChatMessage? repliedToMessage,
        string? deleted_by,
        string? contentType
    )
    {
        coplayer_id = Coplayer_id;
        author = Author;
        content = Content;
        channel_id = Channel_id;
        message_id = Message_id;
        msg_timestamp = Msg_timestamp;
        unread_count = Unread_count;
        bubble_data = bubbleData;
        replied_to_message = repliedToMessage;
        this.deleted_by = deleted_by;
        content_type = contentType;
    }

    /// <summary>Copies the message; whether the channel is muted stays behind.</summary>
    public LastMessage Clone()
    {
        var copy = (LastMessage)MemberwiseClone();
        copy.channel_muted = false;
        copy.replied_to_message = replied_to_message?.Clone();
        return copy;
    }
}
