namespace Quorzel;

/// <summary>What is heard of dice and pawns.</summary>
static class LudoAudioManager
{
    const int Sixes = 3;

    static readonly SoundFolder clips = new("Ludo");

    public static void PlayTossSound() => clips.PlayOneOf("toss");

    public static void PlayRollSound() => clips.PlayOneOf("roll");

    public static void PlayPawnSelectSound() => clips.Play("pawn_select");

    public static void PlayCaptureSound() => clips.Play("capture");

    public static void PlayPawnStepSound() => clips.PlayOneOf("step");

    public static void PlayPawnStepAsNaborSound() => clips.Play("step_beside");

    public static void PlayShieldSound() => clips.Play("shield");

    public static void PlayTooltipSound() => clips.Play("tooltip");

    public static void PlayHomeSound() => clips.Play("home");

    /// <summary>Each further six in a row sounds higher.</summary>
    public static void PlayRoll6Sound()
    {
        var sixes = (int)GameStore.Read("six_roll_count", 0);
        if (sixes is > 0 and <= Sixes)
            clips.Play($"six_{sixes}");
    }
}
