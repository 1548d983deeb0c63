namespace Quorzel;

/// <summary>
/// A button beside the line in which one writes into a conversation. It goes while a message is being answered. What it
/// builds stands there in place of the icon.
/// </summary>
abstract class ChatInputButton : EntryButton
{
    /// <summary>It takes the place of the send button while nothing is written.</summary>
    public virtual bool StandsForSend => false;

    /// <summary>The channel that is open, as in "k_5".</summary>
    protected static string Channel => UniduxWrapper.State.GetState<ChatState>().channelID ?? "";
}
