namespace Quorzel;

/// <summary>Plays quietly as long as the race lasts.</summary>
sealed class MinesweeperMusic : StateWidget
{
    const float Volume = 0.25f,
        FadeDuration = 0.5f;
    const double MayLag = 1;
    const string Music = "Sounds/Minesweeper/music";

    protected override string[] events { get; } = ["change:gs", "change:gs:state", "change:gs:remaining_match_time"];

    SoundSource source = null!;
    bool isLoud;

    public override void Change()
    {
        var isRacing = SoundManager.isEnabled && !GameStore.IsVoiceGame() && GameStore.InState("in_hand");
        if (isRacing && !source.IsPlaying)
        {
            (source.Clip, source.Volume) = (Resources.Load<SoundClip>(Music), 0);
            source.Play();
        }
        if (isRacing)
            CatchUp();
        if (isLoud == isRacing)
            return;
        isLoud = isRacing;
        if (source.IsPlaying)
            Tweens.To(
                source,
                static source => source.Volume,
                static (source, volume) => source.Volume = volume,
                isRacing ? SoundManager.GetVolume() * Volume : 0,
                FadeDuration
            );
    }

    /// <summary>Whoever comes later hears what the others hear.</summary>
    void CatchUp()
    {
        var place = Math.Max(0, (double)GameStore.Read("match_length", 0) - SolitaireHelper.GetMatchRemainingTime()) % source.Clip!.Length;
        if (place - source.Time >= MayLag)
            source.Time = place;
    }

    protected override void WhenCreated()
    {
        source = Object.Get<SoundSource>()!;
        source.Loop = true;
        Resources.Prepare<SoundClip>(Music);
        SoundManager.OnAdjustGameVolume += AdjustVolume;
    }

    protected override void WhenDestroyed()
    {
        SoundManager.OnAdjustGameVolume -= AdjustVolume;
        source.Stop();
    }

    void AdjustVolume(float volume) => source.Volume = isLoud ? volume * Volume : 0;
}
