/*
 * Shows the devices list wherever the player happens to be: inside the settings when their
 * renderer is found in a scene, otherwise in a popup of its own. The "devices" route, bound at
 * load, ends in the same method.
 */
using Quorzel.Shared.UI.Popups.Core;
using static Quorzel.Shared.UI.Popups.Core.PopupAnimation;

[assembly: AtLoad<Quorzel.Shared.UI.Settings.DevicesLink>]

namespace Quorzel.Shared.UI.Settings;

public static class SettingsPopupHelper
{
    /// <summary>Over the settings if they are open.</summary>
    public static void DisplayDevicesListPopup()
    {
        if (Scenes.FindFirst<SettingsProfileRenderer>() is { } settings)
            settings.DisplayDevicesList();
        else
            PopupsScheduler.Show(
                new BasePopup("devices_list_popup")
                {
                    TemplatePath = "Settings/DevicesList",
                    OpenAnimation = new(PopupAnimationTween.BottomUpChildContainer),
                    DismissAnimation = new(PopupAnimationTween.TopDownChildContainer),
                }
            );
    }
}

abstract class DevicesLink : IAtLoad
{
    public static void AtLoad() => Routes.Answer("devices", (_, _) =>
        {
            // Null settings fail this pattern just as a false flag does, and the route then does
            // nothing. The method is passed on uncalled, for OpenThen to run.
            if (SignedIn.Settings is { show_devices_list: true })
                Routes.OpenThen("Settings", SettingsPopupHelper.DisplayDevicesListPopup);
        });
}
