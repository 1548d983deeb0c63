namespace Quorzel.Models;

public partial class ChatMessage
{
    /// <summary>In UTF-16 units.</summary>
    const int LongestText = 1024;

    public ChatMessage() { }

    public ChatMessage(
        string? Date,
        string? Content,
        string? Type,
        User? User,
        string? Color,
        long Target,
        string? ContentType,
        bool From_mux,
        string? Message_id,
        BubbleData? Bubble_data,
        ChatMessage? replied_to_message,
        string? deleted_by,
        string? pseudo_id
    )
        : this(
            Date,
            Content,
            User,
            Color,
            Target,
            ContentType,
            From_mux,
            Message_id,
            Bubble_data,
            replied_to_message,
            deleted_by,
            pseudo_id
        ) => type = Type;

    public ChatMessage(
        string? Date,
        string? Content,
        User? User,
        string? Color,
        long Target,
        string? ContentType,
        bool From_mux,
        string? Message_id,
        BubbleData? Bubble_data,
        ChatMessage? replied_to_message,
        string? deleted_by,
        string? pseudo_id
    )
    {
        date = Date;
        content = FormatContent(Content, Bubble_data);
        user = User;
        color = Color;
        target = Target;
        content_type = ContentType;
        from_mux = From_mux;
        message_id = Message_id;
        bubble_data = Bubble_data;
        this.replied_to_message = replied_to_message;
        this.deleted_by = deleted_by;
        this.pseudo_id = pseudo_id;
    }

    public bool IsDeleted() => !string.IsNullOrEmpty(deleted_by);

    public bool IsMyMessage() => user != null && user.id == SignedIn.User?.id;

    /// <summary>The player is known by the name and picture that he has by now.</summary>
    public User? Author() => IsMyMessage() ? SignedIn.User : user;

    public string? Content() => content.FirstOrDefault();

    public string? GetID() => string.IsNullOrEmpty(message_id) ? pseudo_id : message_id;

    public bool IsBubbleMessage() => bubble_data != null;

    public bool HasSenderLogin() => !IsPartyLogMessage();

    public bool IsBannerMessage() => content_type == "banner";

    public bool IsCTAMessage() => content_type == "CTA";

    public bool IsLocalizedTextMessage() => content_type == "localized_text";

    public bool IsRewardBundleMessage() => content_type == "reward_bundle";

    public bool IsEmoteMessage() => content_type == "emote";

    public bool IsImageMessage() => content_type == "image";

    public bool IsTextMessage() => content_type == "text";

    public bool IsSmartBubbleMessage() => content_type == "bubble";

    public bool IsPartyLogMessage() => content_type == "party_log";

    public bool IsVoiceMessage() => content_type == "voice";

    public ChatMessage Clone()
    {
        var copy = (ChatMessage)MemberwiseClone();
        copy.content = content.ToList();
        copy.user = user?.Clone();
        copy.bubble_data = bubble_data?.Clone();
        copy.replied_to_message = replied_to_message?.Clone();
        return copy;
    }

    /// <summary>Shortens a plain text; what comes with a bubble stays whole.</summary>
    public static List<string?> FormatContent(string? content, BubbleData? bubble_data) =>
        [bubble_data == null ? StringHelpers.ReplaceFlags(content is null ? null : StringHelpers.Start(content, LongestText)) : content];
}
