namespace Quorzel;

public static class AndroidVibrationUtil
{
    public enum ANDROID_RINGER_MODES
    {
        RINGER_MODE_NORMAL,
        RINGER_MODE_SILENT,
        RINGER_MODE_VIBRATE,
        RINGER_MODE_UNKNOWN,
    }

    /// <summary>The name of one of the modes. A desktop has no ringer.</summary>
    public static string GetDeviceRingerMode() => nameof(ANDROID_RINGER_MODES.RINGER_MODE_UNKNOWN);
}
