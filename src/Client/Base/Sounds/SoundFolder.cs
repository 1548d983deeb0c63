namespace Quorzel;

/// <summary>The sounds of one table, which are heard over each other.</summary>
/// <param name="name">That of their folder.</param>
sealed class SoundFolder(string name)
{
    static readonly PerRun<Random> random = new(Randomness.Generator);

    public void Play(string sound) => SoundManager.PlaySound(Resources.Load<SoundClip>($"Sounds/InGame/{name}/{sound}"));

    /// <summary>For what is heard often, there are three of each kind.</summary>
    public void PlayOneOf(string sound) => Play($"{sound}_{random.Value.Next(1, 4)}");
}
