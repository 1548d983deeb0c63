namespace Quorzel.Models;

/// <summary>The server's leave to upload a picture or a voice message.</summary>
public class MediaMessageMetadata
{
    public string? url;

    /// <summary>Sent with the message that refers to the upload.</summary>
    public string? object_key;
    public string? channel_id;
    public int max_content_size;

    /// <summary>"voice" or "image".</summary>
    public string? content_type;

    public MediaMessageMetadata Clone() => (MediaMessageMetadata)MemberwiseClone();
}
