namespace Quorzel.Shared.UI.Settings;

public static class SettingsActions
{
    /// <param name="onSuccess">Takes the devices on which the account has signed in; none if the answer tells of none.</param>
    /// <param name="onFailure">Called once the player has been told.</param>
    public static void GetUserDevices(Action<List<DeviceModel>?> onSuccess, Action? onFailure = null) =>
        QuorzelAPI.Ask(
            "get",
            "users/devices",
            onSuccess: answer => onSuccess(Json.Read<DevicesResponse>(answer)?.devices),
            onFailure: onFailure
        );

    /// <summary>Whoever holds the device is signed out at once.</summary>
    public static void SignOut(string device, Action onSuccess) =>
        QuorzelAPI.Ask("delete", "users/devices/" + device, onSuccess: _ => onSuccess());
}

public sealed class DevicesResponse
{
    public List<DeviceModel>? devices;
}

public sealed class DeviceModel
{
    public string? device_model;
    public string? os_version;
    public string? device_id;

    /// <summary>The one that the player holds. Its id is not told.</summary>
    public bool current;
    public string? platform;

    /// <summary>A date and time with its offset.</summary>
    public string? last_login_at;
    public string? ip_address;
}
