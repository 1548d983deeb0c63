using Quorzel.Models;
using static Quorzel.ChatEventsManager.EventName;

namespace Quorzel.Shared.UI.Chat;

/// <summary>Plays the voice messages of a conversation, one at a time. It belongs to the list, as rows come and go.</summary>
sealed class VoiceMessagePlayer : Component
{
    string? playing,
        loading;

    ClipPlayer Sound => Object.GetOrAdd<ClipPlayer>();

    /// <summary>The one of the list that a row is in.</summary>
    public static VoiceMessagePlayer Of(BaseChatMessage row) =>
        row.Object.GetInParents<ConversationMessagesList>()!.Object.GetOrAdd<VoiceMessagePlayer>();

    /// <summary>None unless it is this message's turn.</summary>
    public ClipPlayer? PlayerOf(ChatMessage message) => playing is not null && playing == message.GetID() ? Sound : null;

    public bool IsLoading(ChatMessage message) => loading is not null && loading == message.GetID();

    /// <param name="from">Where it begins, from 0 to 1, unless it is halted somewhere else.</param>
    public void Toggle(ChatMessage message, float from)
    {
        if (PlayerOf(message) is { } current)
            current.Toggle();
        else
            FetchAndPlay(message, from).Forget();
    }

    protected override void WhenEnabled()
    {
        Listen(Sound.Finished, () => ChatEventsManager.GetEvent<string?>(PlayNextVoiceMessage).Raise(playing));
        Listen(ChatEventsManager.GetEvent<string?>(PlayVoiceMessageWithID), PlayNext);
        UniduxWrapper.Follow(this, state => state.GetState<ChatState>().channelID, _ => Stop());
    }

    protected override void WhenDisabled() => Stop();

    void PlayNext(string? id)
    {
        if (Object.Get<ConversationMessagesList>()!.Data.FirstOrDefault(message => message.GetID() == id) is { } next)
            FetchAndPlay(next, 0).Forget();
    }

    void Stop()
    {
        (playing, loading) = (null, null);
        Sound.Clip = null;
    }

    async Task FetchAndPlay(ChatMessage message, float from)
    {
        if (message is not { bubble_data.voice.url: { } url } || message.IsDeleted() || message.GetID() is not { } id || loading == id)
            return;
        Stop();
        loading = id;
        SoundClip? clip = null;
        try
        {
            clip = await AudioLoader.LoadAudio(id, url);
        }
        catch (IOException exception)
        {
            Log.Warning($"A voice message cannot be loaded: {exception.Message}");
        }
        // Another one was asked for, or nobody listens any more.
        if (this == null || loading != id)
            return;
        loading = null;
        if (clip == null)
            return;
        (playing, Sound.Clip) = (id, clip);
        Sound.Share = from;
        Sound.Play();
    }
}
