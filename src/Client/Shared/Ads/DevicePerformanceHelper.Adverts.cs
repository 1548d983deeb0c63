namespace Quorzel;

// Whether the device is strong enough for adverts.
public static partial class DevicePerformanceHelper
{
    /// <summary>No device is, as long as there are no adverts to show.</summary>
    public static bool IsBelowAdsMinSpecs() => false;

    /// <summary>Memory that could not be read is too little, unless the server asks for none.</summary>
    /// <param name="availRam">In bytes.</param>
    public static bool IsLowMemory(long availRam) => availRam < AdsHelper.GetDeviceMinSpecs()?.minimum_free_memory;
}
