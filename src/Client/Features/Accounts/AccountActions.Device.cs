/*
 * Completes the body of the "main/load_user" request with facts about the app, the device and what
 * is cached on it. Load calls DescribeDevice right before posting, and it writes into the caller's
 * own object, replacing values under the same keys. The digest of the constants goes along only if
 * HasSocketAddress finds an address to connect to.
 */
using System.Runtime.InteropServices;
using Newtonsoft.Json.Linq;
using Quorzel.Models;

namespace Quorzel.Shared.UI.Auth.Accounts;

public static partial class AccountActions
{
    static void DescribeDevice(JObject data)
    {
        data["version"] = DeviceHelper.APP_VERSION;
        data["platform"] = DeviceHelper.APP_PLATFORM;
        data["app_locale"] = I18n.Locale();
        data["app_name"] = DeviceHelper.APP_NAME;
        data["gcm_token"] = StorageHelper.ReadStorage(StorageHelper.FcmTokenKey);
        data["device_id"] = DeviceHelper.GetUDID();
        data["device_model"] = "Desktop computer";
        data["os_version"] = RuntimeInformation.OSDescription;
        data["device_locale"] = GameHost.Current.Platform.Device.Language;
        // An empty stored game is sent as a JSON null, not as "".
        data["game_module"] = StorageHelper.ReadStorage(StorageHelper.lastGamePrefs) is { Length: > 0 } game ? game : null;
        // No store has installed it, and nothing reaches it while it is closed.
        data["installer_name"] = "";
        data["install_mode"] = "Unknown";
        data["push_notifications_enabled"] = false;
        data["screen_width"] = (int)Screen.Size.X;
        data["screen_height"] = (int)Screen.Size.Y;
        data["aspect_ratio"] = DeviceHelper.GetAspectRatio();
        data["cached_patch_id"] = StorageHelper.ES3_Load("patch_version", -1);
        // Whoever sends it is told no others, and would stay offline with those.
        if (
            UniduxWrapper.State.GetState<SettingsState>().consts is { app_consts_md5: { Length: > 0 } digest } consts
            && HasSocketAddress(consts)
        )
            data["app_consts_md5"] = digest;
    }

    /// <summary>
    /// One absolute ws or wss address is enough; an https address or a bare path does not count. A
    /// missing list gives false, so the digest is left out.
    /// </summary>
    static bool HasSocketAddress(Consts consts) =>
        consts.app_consts?.ws_urls?.Exists(url => Uri.TryCreate(url, UriKind.Absolute, out var address) && address.Scheme is "ws" or "wss")
        == true;
}
