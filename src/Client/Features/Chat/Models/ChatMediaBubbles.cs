using Newtonsoft.Json;

namespace Quorzel.Chat;

public class ChatBubbleImage
{
    public string? url;
    public string? thumb_url;

    public ChatBubbleImage Clone() => (ChatBubbleImage)MemberwiseClone();
}

public class ChatEmoteBubble
{
    public string? emote_name;
    public int emote_version;

    /// <summary>Asks every view of the message to play the emote.</summary>
    [JsonIgnore]
    public readonly Signal playEmote = new();

    public ChatEmoteBubble() { }

    public ChatEmoteBubble(string? emote_name, int emote_version)
    {
        this.emote_name = emote_name;
        this.emote_version = emote_version;
    }

    public ChatEmoteBubble Clone() => new(emote_name, emote_version);
}

public class ChatVoice
{
    /// <summary>An Ogg Vorbis file.</summary>
    public string? url;

    public ChatVoice Clone() => (ChatVoice)MemberwiseClone();
}
