using Newtonsoft.Json.Linq;

namespace Quorzel;

public sealed partial class SoundManager
{
    const float UsualVoiceVolume = 0.1f;
    const float MostStoredVoiceVolume = 0.25f;

    public static float normalGameVolume => run.Value.NormalVolume;

    /// <summary>While the players talk.</summary>
    public static float voiceGameVolume => run.Value.VoiceVolume;

    /// <summary>For whoever plays longer sounds on a source of their own.</summary>
    public static event Action<float> OnAdjustGameVolume
    {
        add => run.Value.Adjusted.Add(value);
        remove => run.Value.Adjusted.Remove(value);
    }

    /// <summary>What sounds play at now. The player's volume counts at the table only.</summary>
    public static float GetVolume()
    {
        if (!Whereabouts.Now.Screen.Contains("InGame", StringComparison.Ordinal))
            return 1;
        if (!isEnabled)
            return 0;
        return Whereabouts.Now.IsTalking ? voiceGameVolume : normalGameVolume;
    }

    public static void AdjustGameVolume(float volume)
    {
        if (Whereabouts.Now.IsTalking)
            run.Value.VoiceVolume = volume;
        else
            run.Value.NormalVolume = volume;
        run.Value.Adjusted.Raise(volume);
    }

    /// <summary>Keeps both volumes for the next run.</summary>
    public static void StoreSoundLevels() =>
        StorageHelper.WriteStorage(
            StorageHelper.GameVolume,
            Json.Write(new JObject { ["normalGame"] = normalGameVolume, ["voiceGame"] = voiceGameVolume })
        );

    /// <summary>Takes the switch of the interface's sounds as it is stored.</summary>
    public static void UpdateUISourceMute() => run.Value.IsUiEnabled = StorageHelper.ES3_Load(StorageHelper.UISounds, true);

    protected override void InitializeOnAwake()
    {
        if (Json.TryParse(StorageHelper.ReadStorage(StorageHelper.GameVolume), out var levels))
        {
            run.Value.NormalVolume = Level(levels, "normalGame") ?? normalGameVolume;
            run.Value.VoiceVolume = Level(levels, "voiceGame") ?? voiceGameVolume;
        }
        if (voiceGameVolume > MostStoredVoiceVolume)
            run.Value.VoiceVolume = UsualVoiceVolume;
        isEnabled = StorageHelper.ReadStorage(StorageHelper.SoundKey) is "" or "true";
        UpdateUISourceMute();
    }

    static float? Level(JToken levels, string name) =>
        levels is JObject && levels[name] is { Type: JTokenType.Float or JTokenType.Integer } level ? (float)level : null;
}
