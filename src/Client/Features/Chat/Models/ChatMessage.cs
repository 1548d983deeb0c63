using Newtonsoft.Json;

namespace Quorzel.Models;

/// <summary>How far a message that the player sent has come.</summary>
public enum DeliveryStatus
{
    SENT,
    DELIVERED,
    FAILED,
}

/// <summary>One message of a conversation, as the client keeps it.</summary>
public partial class ChatMessage
{
    /// <summary>Unix seconds, as text.</summary>
    public string? date;
    public List<string?> content = [];
    public string? type;
    public User? user;
    public string? color;

    /// <summary>The friend, club or game of the conversation.</summary>
    public long target;

    /// <summary>The list view has to measure the message again.</summary>
    public bool HasPendingVisualSizeChange;

    /// <summary>Empty until the server has acknowledged the message.</summary>
    public string? message_id;

    /// <summary>Arrived live, not with the history.</summary>
    public bool from_mux;
    public BubbleData? bubble_data;
    public ChatMessage? replied_to_message;

    /// <summary>Who deleted the message, if anyone did.</summary>
    public string? deleted_by;

    /// <summary>The client's own id of a message that it sent.</summary>
    public string? pseudo_id;

    [JsonIgnore]
    public Signal onboarding_event = new();
    public DeliveryStatus delivery_status;
    public string? content_type;
}
