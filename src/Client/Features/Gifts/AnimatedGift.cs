using static Quorzel.Models.SocialGiftingModels;

namespace Quorzel.SocialGifting;

/// <summary>Has the figure of a gift move once, whenever it is told to. Until then it rests as its picture does.</summary>
public sealed class AnimatedGift : Component
{
    SkeletonPlayer? figure;
    SoundSource? audioSource;
    Gift? gift;
    Action? completed;
    bool isInitialized;

    /// <param name="onLoaded">Called at once, but only the first time.</param>
    public void Init(Gift? gift, Action? onLoaded = null, bool autoPlay = false, bool playSound = false)
    {
        if (isInitialized)
            return;
        this.gift = gift;
        if (gift is null)
            return;
        (figure, audioSource) = (Object.Get<SkeletonPlayer>(), Object.Get<SoundSource>());
        if (figure != null)
        {
            figure.Speed = 0;
            figure.Completed += _ => Complete();
        }
        isInitialized = true;
        onLoaded?.Invoke();
        if (autoPlay || gift.auto_play)
            PlayAnim(playSound);
    }

    /// <summary>From the beginning.</summary>
    /// <param name="callback">Called at the end, unless it has been played anew by then.</param>
    public void PlayAnim(bool playAudio, Action? callback = null)
    {
        if (!isInitialized)
        {
            Init(gift);
            return;
        }
        completed = callback;
        if (figure != null)
        {
            figure.Speed = 1;
            figure.Play(figure.FirstAnimation);
        }
        if (playAudio && audioSource != null)
        {
            // The recording keeps time with the figure from its first frame.
            audioSource.Volume = SoundManager.GetVolume();
            audioSource.Play();
        }
    }

    void Complete()
    {
        var callback = completed;
        completed = null;
        callback?.Invoke();
    }
}
