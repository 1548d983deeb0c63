using System.Globalization;
using Newtonsoft.Json.Linq;
using Quorzel.Interface;

namespace Quorzel.Shared.UI.Settings;

sealed class DevicesListItem : Component, IRow<DeviceModel>
{
    const float ButtonHeight = 112;

    public required Label deviceModelText { get; init; }
    public required Label osVersionText { get; init; }
    public required Label deviceIdText { get; init; }
    public required Label platformText { get; init; }
    public required Label lastLoginText { get; init; }
    public required Label ipAddressText { get; init; }
    public required SceneObject notMine { get; init; }

    /// <summary>Stands in its place on the device that the player holds.</summary>
    public required SceneObject thisOne { get; init; }

    public static SceneObject Build()
    {
        var (model, system) = (Theme.Title2.Label(Theme.Ivory), Theme.Body2.Label(Theme.Mist));
        var (device, platform, login, address) = (Value(), Value(), Value(), Value());
        var notMine = new GenericButton("NotMine")
        {
            Surface = new(Theme.Reef, Theme.Coral),
            Type = Theme.ButtonS,
            Term = "settings.devices_list.not_mine",
            Height = ButtonHeight,
        };
        var thisOne = new Words("ThisOne", Theme.Body2_Bold, Theme.Mint) { Term = "settings.devices_list.this_one" };
        var item = new DevicesListItem
        {
            notMine = notMine,
            thisOne = thisOne,
            deviceModelText = model,
            osVersionText = system,
            deviceIdText = device,
            platformText = platform,
            lastLoginText = login,
            ipAddressText = address,
        };
        notMine.Clicked.Add(item.NotMyDevice);
        return new Column("Device", Theme.Space.Step)
        {
            Padding = new(Theme.Space.Inside),
            ExpandsWidth = true,
            Components =
            {
                Theme.Panel.Image(Theme.Radius.Panel),
                item,
                new ContentFitter { Height = Fit.Preferred },
            },
            Children =
            {
                new Row("Head", Theme.Space.BetweenBlocks)
                {
                    Children =
                    {
                        new Icon("devices", Theme.BrassLight, Theme.IconSize.Large),
                        new Column("Names", alignment: Alignment.MiddleLeft)
                        {
                            Grows = true,
                            Children = { Text("Model", model), Text("System", system) },
                        },
                        notMine,
                        thisOne,
                    },
                },
                Line("LastLogin", "settings.devices_list.last_login", login),
                Line("Address", "settings.devices_list.address", address),
                Line("Platform", "settings.devices_list.platform", platform),
                Line("DeviceId", "settings.devices_list.device", device),
            },
        };
    }

    public void Show(DeviceModel item) => Render(item);

    public void Render(DeviceModel device)
    {
        (deviceModelText.Text, osVersionText.Text, deviceIdText.Text, platformText.Text) = (
            device.device_model ?? "",
            device.os_version ?? "",
            device.device_id ?? "",
            device.platform ?? ""
        );
        notMine.SetActive(!device.current);
        thisOne.SetActive(device.current);
        ipAddressText.Text = device.ip_address ?? "";
        ipAddressText.Object.Parent!.SetActive(device.ip_address != null);
        lastLoginText.Text = DateTimeOffset.TryParse(device.last_login_at, CultureInfo.InvariantCulture, out var time)
            ? TimeZoneInfo.ConvertTime(time, GameHost.Current.Clock.Zone).ToString("MMM dd, yyyy h:mm tt", CultureInfo.InvariantCulture)
            : device.last_login_at ?? "";
    }

    public void NotMyDevice()
    {
        QuorzelHandlers.VarduneLog(
            "not_my_device_clicked",
            new JObject
            {
                ["User_id"] = SignedIn.User?.id,
                ["device_id"] = deviceIdText.Text,
                ["platform"] = platformText.Text,
                ["last_login_at"] = lastLoginText.Text,
                ["device_model"] = deviceModelText.Text,
                ["ip_address"] = ipAddressText.Text,
            }
        );
        var list = Object.GetInParents<DevicesList>();
        SettingsActions.SignOut(deviceIdText.Text, () => list.OrNull()?.Refresh());
        // A page of our site, or the whole address of another.
        WebView.LoadUrl(
            new Uri(new Uri(QuorzelHandlers.GetDeepLink()), I18n.TFixer("settings.devices_list.not_my_device_help_shift_link")).AbsoluteUri,
            ""
        );
    }

    static Label Value() => Theme.Body2.Label(Theme.Ivory);

    static SceneObject Text(string name, Label label)
    {
        label.Wraps = false;
        return new Words(name, label);
    }

    static SceneObject Line(string name, string term, Label value) =>
        new Row(name, Theme.Space.Inside)
        {
            Children =
            {
                new Words("Name", Theme.Body2.Label(Theme.Mist, alignment: TextAlignment.MiddleLeft), atStart: true)
                {
                    Term = term,
                    Grows = true,
                },
                Text("Value", value),
            },
        };
}
