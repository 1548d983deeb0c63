using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.Shared.UI.Settings.DevicesList>("Settings/DevicesList")]

namespace Quorzel.Shared.UI.Settings;

/// <summary>The devices on which the account has signed in.</summary>
sealed class DevicesList : SettingsScrollDisablingPopup, ITemplate
{
    public required ListState List { get; init; }

    public required ItemList<DeviceModel, DevicesListItem> Devices { get; init; }

    public static SceneObject Build()
    {
        var devices = new ItemList<DeviceModel, DevicesListItem>();
        var list = new ListView("Devices", devices) { Empty = new NothingHere("devices", "settings.devices_list.none") };
        return new PopupSheet("DevicesList")
        {
            Components = { new DevicesList { List = list.Component, Devices = devices } },
            Frame =
            {
                Title = "settings.devices", Back = { () => PopupsScheduler.Dismiss("devices_list_popup") },
                Content = { PopupPanel.Line("Message", "settings.devices_list.message", Theme.Body1, Theme.Ivory), list },
            },
        };
    }

    protected override void WhenEnabled()
    {
        List.IsLoading = true;
        SettingsActions.GetUserDevices(Show, () => Show(null));
    }

    void Show(List<DeviceModel>? devices)
    {
        if (this != null)
            Devices.Data.Update(devices ?? [], device => device.device_id ?? "");
    }
}
