/*
 * Lets the parts of a conversation's screen signal each other without holding references. The
 * first request for a name creates its signal and later ones get the same object, so it does not
 * matter whether the listener or the raiser comes first. That first request also fixes the
 * signal's type.
 */
using Quorzel.Models;

namespace Quorzel;

/// <summary>What the parts of a conversation's screen tell each other. There is one event for each name.</summary>
public static class ChatEventsManager
{
    public enum EventName
    {
        InvokeReplyMode,
        DisableReplyMode,
        RenderReplyContainer,
        InvokeDeleteMode,
        DisableDeleteMode,
        UpdateChatMessage,
        UpdateChatMessageID,
        DisableMessageOptionsMenu,
        HideKeyboard,
        ScrollToMessage,
        ShowKeyboard,
        ShowImagePreview,
        HideMediaDeck,
        /// <summary>
        /// Raised with the channel's id and the largest size allowed for the content.
        /// </summary>
        OpenMediaGallery,
        ShowImageSelectConfirmation,
        StartRecording,
        FinishRecording,
        CancelRecording,
        SetAudioRecording,
        EnableAudioSending,
        ShowRecordingButtonTooltip,
        ResetVoiceMessage,
        PlayNextVoiceMessage,
        PlayVoiceMessageWithID,
        ToggleMediaDeckEmotesPanel,
        UpdateEmoteInteractable,
        SetInputFieldState,
        JoinParty,
    }

    /// <summary>
    /// Holds plain objects, because signals with different numbers of arguments share it.
    /// </summary>
    static readonly PerRun<Dictionary<EventName, object>> events = new(() => []);

    public static Signal GetEvent(EventName name) => Get<Signal>(name);

    public static Signal<T> GetEvent<T>(EventName name) => Get<Signal<T>>(name);

    public static Signal<T0, T1> GetEvent<T0, T1>(EventName name) => Get<Signal<T0, T1>>(name);

    /// <param name="id">The one that the message was known by until now.</param>
    internal static void RaiseChange(EventName name, string? id, ChatMessage message) =>
        GetEvent<string?, ChatMessage>(name).Raise(id, message);

    static T Get<T>(EventName name)
        where T : new()
    {
        if (!events.Value.TryGetValue(name, out var known))
            events.Value[name] = known = new T();
        // Throws InvalidCastException if the name was first asked for with other type arguments.
        return (T)known;
    }
}
