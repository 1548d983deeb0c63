using Quorzel.Utilities;

[assembly: BeforeFirstScene<Quorzel.SoundManager>]

namespace Quorzel;

/// <summary>Plays the short sounds of the interface and the table, as loud as the player wants them.</summary>
public sealed partial class SoundManager : DoNotDestroy<SoundManager>, IBeforeFirstScene
{
    public enum SourceType
    {
        Default,
        UI,
    }

    static readonly PerRun<Run> run = new(() => new());

    /// <summary>Sound effects are on. Those of the interface have a switch of their own.</summary>
    public static bool isEnabled
    {
        get => run.Value.IsEnabled;
        set => run.Value.IsEnabled = value;
    }

    public static bool isUiEnable => run.Value.IsUiEnabled;

    /// <summary>The player hears music of his own choice, and tables are to play none.</summary>
    public static bool HasOtherMusic
    {
        get => run.Value.HasOtherMusic;
        set
        {
            if (value == run.Value.HasOtherMusic)
                return;
            run.Value.HasOtherMusic = value;
            run.Value.OtherMusicChanged.Raise();
        }
    }

    public static Signal OtherMusicChanged => run.Value.OtherMusicChanged;

    [ReturnsAlive]
    public static SoundSource? Source => run.Value.Main.OrNull() ?? (run.Value.Main = Find("SoundManager"));

    [ReturnsAlive]
    public static SoundSource? UISource => run.Value.Interface.OrNull() ?? (run.Value.Interface = Find("UIAudioSource"));

    public static void BeforeFirstScene() =>
        Scenes.Place(
            new("SoundManager")
            {
                Components = { new SoundSource(), new SoundManager() },
                Children = { new("UIAudioSource") { Components = { new SoundSource() } } },
            }
        );

    /// <param name="path">Below "Sounds/". Without such a sound nothing plays.</param>
    /// <param name="lang">There is one for languages that are read from the right and one for the others.</param>
    /// <param name="delay">In seconds. Leaving the table ends the wait.</param>
    public static void PlaySound(string path, bool lang = false, SourceType sourceType = SourceType.Default, float delay = 0)
    {
        run.Value.LastPlayed = path;
        var clip = ClipOf(path, lang);
        if (clip == null)
            return;
        if (delay > 0)
            Routines.Start(PlayLater(clip, sourceType, delay), RoutineGroups.Table);
        else
            PlayClip(clip, sourceType);
    }

    /// <summary>Begins to load sounds that will soon be played; long ones take longer than a frame.</summary>
    public static void Prepare(params ReadOnlySpan<string> paths)
    {
        foreach (var path in paths)
            Resources.Prepare<SoundClip>("Sounds/" + path);
    }

    /// <summary>What is spoken comes in the player's language, even where code doesn't know that it is spoken.</summary>
    public static SoundClip? ClipOf(string path, bool lang) =>
        (lang ? null : Resources.Load<SoundClip>("Sounds/" + path))
        ?? Resources.Load<SoundClip>($"Sounds/{path}_{I18n.CurrentFamilyLanguage()}");

    /// <summary>Plays a clip over whatever else sounds.</summary>
    /// <param name="volume">Makes it quieter; 0 or less leaves it as loud as all others.</param>
    public static void PlaySound(SoundClip? clip, float volume = -1)
    {
        if (!isEnabled || Source is not { } source)
            return;
        source.Clip = clip;
        source.Volume = GetVolume();
        source.PlayOneShot(clip, volume > 0 && source.Volume > 0 ? source.Volume * volume : 1);
    }

    /// <summary>Plays a sound of the table.</summary>
    public static void PlayGameSound(string sound, bool lang, float delay) => PlaySound("InGame/" + sound, lang, SourceType.Default, delay);

    public static void StopSound()
    {
        if (isEnabled)
            Source?.Stop();
    }

    public static bool IsPlaying(string path) => Source is { IsPlaying: true } && run.Value.LastPlayed == path;

    public static bool IsPlaying(SoundClip clip) => Source is { IsPlaying: true } source && source.Clip == clip;

    static IEnumerator<Wait> PlayLater(SoundClip clip, SourceType sourceType, float delay)
    {
        yield return Wait.Seconds(delay);
        PlayClip(clip, sourceType);
    }

    static void PlayClip(SoundClip clip, SourceType sourceType)
    {
        if (sourceType == SourceType.UI)
            PlayUiAudio(clip);
        else
            PlaySound(clip);
    }

    static void PlayUiAudio(SoundClip clip)
    {
        if (!isUiEnable || UISource is not { } source)
            return;
        source.Clip = clip;
        source.Volume = GetVolume();
        source.PlayOneShot(clip);
    }

    static SoundSource? Find(string name) => Scenes.Find(name)?.Get<SoundSource>();

    sealed class Run
    {
        public bool IsEnabled { get; set; } = true;
        public bool IsUiEnabled { get; set; } = true;
        public float NormalVolume { get; set; } = 1;
        public float VoiceVolume { get; set; } = UsualVoiceVolume;
        public string LastPlayed { get; set; } = "";
        public SoundSource? Main { get; set; }
        public SoundSource? Interface { get; set; }
        public bool HasOtherMusic { get; set; }
        public Signal<float> Adjusted { get; } = new();
        public Signal OtherMusicChanged { get; } = new();
    }
}
