namespace Quorzel;

/// <summary>Whether the player can be heard. A desktop lets every program use the microphone, if there is one.</summary>
static class InputDevicePermissions
{
    public static bool IsMicPermissionGranted() => GameHost.Current.Platform.Microphone.IsPresent;
}
