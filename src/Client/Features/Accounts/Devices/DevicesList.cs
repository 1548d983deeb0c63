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
        var sheet = new PopupSheet("Sheet")
        {
            Frame =
            {
                Title = "settings.devices",
                Back = { () => PopupsScheduler.Dismiss("devices_list_popup") },
                Content = { PopupPanel.Line("Message", "settings.devices_list.message", Theme.Body1, Theme.Ivory), list },
            },
        };
        // The popup stays where it is, and the sheet slides into it.
        var popup = new SceneObject("DevicesList")
        {
            Components =
            {
                new DevicesList { List = list.Component, Devices = devices },
            },
            Children = { sheet },
        };
        popup.Transform.Fill();
        return popup;
    }

    protected override void WhenEnabled()
    {
        List.IsLoading = true;
        Refresh();
    }

    public void Refresh() => SettingsActions.GetUserDevices(Show, () => Show(null));

    void Show(List<DeviceModel>? devices)
    {
        if (this != null)
            Devices.Data.Update(devices ?? [], device => device.device_id ?? "");
    }
}
