using System.Globalization;
using System.Security.Cryptography;
using System.Text;

namespace Quorzel;

/// <summary>What identifies this installation to the server.</summary>
public static partial class DeviceHelper
{
    static readonly PerRun<string> udid = new(FindUDID);

    public static string APP_VERSION => Device.ApplicationVersion;

    /// <summary>The edition: the third piece of the application's identifier.</summary>
    public static string APP_NAME => Device.ApplicationIdentifier.Split('.')[2];

    static IDevice Device => GameHost.Current.Platform.Device;

    public static bool IsTestBuild() => false;

    /// <summary>
    /// Names this installation to the server. Whoever knows it is let into the player's account there, so each server is
    /// told another one.
    /// </summary>
    public static string GetUDID() => udid.Value;

    public static string UserAgent() => $"{UserAgentForStrangers()} {GetUDID()}";

    public static string UserAgentForStrangers() => $"Quorzel-mobile {APP_PLATFORM} {APP_VERSION} {APP_NAME}";

    /// <summary>The games to begin with when the server names none.</summary>
    public static string[] GetAppFavGames() => ["Vavader", "TrixComplex", "Handgame"];

    /// <summary>Width to height in the smallest whole numbers, such as "9:20".</summary>
    public static string GetAspectRatio()
    {
        var (width, height) = ((int)Screen.Size.X, (int)Screen.Size.Y);
        var divisor = GCD(width, height);
        return divisor == 0 ? "0:0" : string.Create(CultureInfo.InvariantCulture, $"{width / divisor}:{height / divisor}");
    }

    public static int GCD(int a, int b) => b == 0 ? a : GCD(b, a % b);

    static string FindUDID()
    {
        var (found, server) = (Device.UniqueIdentifier, StorageHelper.ServerName);
        if (server != StorageHelper.BuiltInServer)
            found = Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes($"{found} {server}")));
        // It may be one that others could work out. The server takes the new one from whoever has a session.
        if (
            !StorageHelper.KeyExists(StorageHelper.DeviceID, EasySaveFile.EncryptedStorage)
            || StorageHelper.ES3_Load_Encrypted<string>(StorageHelper.DeviceID) != found
        )
            StorageHelper.ES3_Save_Encrypted(StorageHelper.DeviceID, found);
        return found;
    }
}
