using Quorzel.Models;

[assembly: BeforeFirstScene<Quorzel.ChatState>]

namespace Quorzel;

/// <summary>Every conversation that the player can see. The maps are keyed by channel unless they say otherwise.</summary>
public sealed class ChatState : Slice<ChatState>
{
    public int GameID;
    public int CompID;

    /// <summary>Of the conversation that is open, or empty.</summary>
    public string? channelID = "";

    /// <summary>Newest first. Their authors' changes are made in place.</summary>
    public Dictionary<string, List<ChatMessage>> chatMessages = [];
    public Dictionary<string, int> chatCount = [];
    public ChatMessage? NewMessage;
    public string? lastDate;
    public List<string?>? lastMessageContent;

    /// <summary>The oldest message held, before which the next page of history begins.</summary>
    public Dictionary<string, string?> lastFetchedMessages = [];

    /// <summary>The connection was lost, and no fresh history has come since.</summary>
    public Dictionary<string, bool> socketDisconnected = [];

    /// <summary>There is no older history.</summary>
    public Dictionary<string, bool> blockHistoryRetreival = [];
    public Dictionary<string, LastMessage> lastMessages = [];
    public Dictionary<string, bool> channelsMuted = [];
    public Dictionary<string, bool> muteQuickChat = [];
    public List<string> currentActiveEmotesNames = [];
    public List<int> currentActivePhrases = [];

    /// <summary>What was typed and not sent.</summary>
    public Dictionary<string, string?> lastTypedMessages = [];

    /// <summary>Chosen to be deleted, by message id.</summary>
    public Dictionary<string, ChatMessage> selectedChatMessages = [];
    public bool isDeleteModeActive;

    /// <summary>The leave to upload a picture or a voice message.</summary>
    public MediaMessageMetadata? mediaMessageMetadata;
    public string? currentPlayingAudioMessageId;
}
