namespace Quorzel.Games.Pool;

static class PoolSounds
{
    /// <param name="volume">1 is as loud as everything else.</param>
    public static void Play(string sound, float volume = 1)
    {
        if (volume > 0.01f)
            SoundManager.PlaySound(Resources.Load<SoundClip>("Sounds/InGame/Pool/" + sound), volume);
    }
}
