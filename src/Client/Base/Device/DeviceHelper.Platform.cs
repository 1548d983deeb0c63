namespace Quorzel;

public static partial class DeviceHelper
{
    const int OldestSDK = 20;

    /// <summary>The servers know "android", "ios" and "huawei"; they serve a desktop as the first.</summary>
    public static string APP_PLATFORM => "android";

    public static string STORAGE_PERMISSION => "android.permission.READ_EXTERNAL_STORAGE";

    /// <summary>The system itself, whatever the servers are told.</summary>
    public static bool IsAndroidOS() => OperatingSystem.IsAndroid();

    public static bool IsAndroidPlatform() => APP_PLATFORM == "android";

    public static bool IsHuaweiPlatform() => APP_PLATFORM == "huawei";

    public static bool IsIphone() => APP_PLATFORM == "ios";

    public static bool IsAboveiOS13() => false;

    /// <summary>A desktop has no such number, and counts as the oldest.</summary>
    public static int GetSDKInt() => OldestSDK;

    /// <summary>Who turns the device by hand wants the table to follow.</summary>
    public static bool DeviceAutoRotationIsOn() => true;
}
