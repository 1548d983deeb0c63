namespace Quorzel;

/// <summary>Plays quietly as long as the race lasts.</summary>
sealed class MinesweeperMusic : StateWidget
{
    const float Volume = 0.25f, FadeDuration = 0.5f;

    protected override string[] events { get; } = ["change:gs", "change:gs:state"];

    SoundSource source = null!;

    public override void Change()
    {
        var isRacing = SoundManager.isEnabled && !GameStore.IsVoiceGame() && GameStore.InState("in_hand");
        if (isRacing && !source.IsPlaying)
        {
            source.Volume = 0;
            source.Play();
        }
        if (source.IsPlaying)
            Tweens.To(source, static source => source.Volume, static (source, volume) => source.Volume = volume, isRacing ? SoundManager.GetVolume() * Volume : 0, FadeDuration);
    }

    protected override void WhenCreated()
    {
        source = Object.Get<SoundSource>()!;
        source.Clip = Resources.Load<SoundClip>("Sounds/Minesweeper/music");
        source.Loop = true;
        SoundManager.OnAdjustGameVolume += AdjustVolume;
    }

    protected override void WhenDestroyed()
    {
        SoundManager.OnAdjustGameVolume -= AdjustVolume;
        source.Stop();
    }

    void AdjustVolume(float volume) => source.Volume = volume * Volume;
}
