namespace Quorzel;

public static partial class DeviceHelper
{
    /// <summary>The servers know "android", "ios" and "huawei"; they serve a desktop as the first.</summary>
    public static string APP_PLATFORM => "android";

    public static bool IsAndroidPlatform() => APP_PLATFORM == "android";

    public static bool IsHuaweiPlatform() => APP_PLATFORM == "huawei";

    public static bool IsIphone() => APP_PLATFORM == "ios";
}
