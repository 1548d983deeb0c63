namespace Quorzel;

// Sound, haptics and appearance.
public static partial class StorageHelper
{
    public const string SoundKey = "Sounds";
    public const string UISounds = "UISounds";
    public const string GameVolume = "GameVolume";
    public const string VibrationsKey = "Vibrations";
    public const string MomentVibrationsKey = "MomentVibrations";
    public const string MicrophoneVolume = "MicrophoneVolume";
    public const string CardStyle = "CardStyle";
    public const string RadioVolumeKey = "RadioVolume";
    public const string RadioStationKey = "RadioStation";
    public const string RadioAnimationKey = "RadioAnimation";
}
