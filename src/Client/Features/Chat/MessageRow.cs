using Quorzel.Models;

namespace Quorzel.Shared.UI.Chat;

/// <summary>Shows one message of a conversation after another. Most kinds derive from <see cref="BaseChatMessage"/>.</summary>
abstract class MessageRow : Component
{
    /// <summary>Called whenever the row shows a message, also for the same one after a change.</summary>
    /// <param name="previousChatMessage">The one shown above it, if any.</param>
    public abstract void Render(ChatMessage currentChatMessage, ChatMessage? previousChatMessage);
}
