using System.Globalization;
using System.Net.NetworkInformation;
using System.Security.Cryptography;
using System.Text;
using static SDL.SDL3;

namespace Quorzel.Engine;

/// <param name="player">Tells apart those who play on one machine.</param>
public sealed class DesktopDevice(string identifier, string version, string player = "") : IDevice
{
    const int LargestPicture = 32 << 20;

    public string ApplicationIdentifier => identifier;

    public string ApplicationVersion => version;

    public string UniqueIdentifier { get; } =
        Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes($"{identifier}/{MachineName()}/{Environment.UserName}{player}")))[..32];

    public string Language
    {
        get
        {
            var culture = CultureInfo.CurrentUICulture;
            while (!culture.IsNeutralCulture && !culture.Equals(CultureInfo.InvariantCulture))
                culture = culture.Parent;
            return culture.Equals(CultureInfo.InvariantCulture) ? "English" : culture.EnglishName.Split(' ')[0];
        }
    }

    public Reachability Reachability =>
        NetworkInterface.GetIsNetworkAvailable() ? Reachability.ReachableViaLocalAreaNetwork : Reachability.NotReachable;

    public void Open(Uri address)
    {
        if (!SDL_OpenURL(address.AbsoluteUri))
            Log.Warning($"The system cannot open a {address.Scheme} address: {SDL_GetError()}");
    }

    public async Task<PickedFile?> PickPicture()
    {
        if (await PictureDialog.Open() is not { } path)
            return null;
        try
        {
            return new(path, new FileInfo(path).Length > LargestPicture ? [] : await File.ReadAllBytesAsync(path));
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            return new(path, []);
        }
    }

    static string MachineName()
    {
        const string machineId = "/etc/machine-id";
        try
        {
            return File.Exists(machineId) ? File.ReadAllText(machineId).Trim() : Environment.MachineName;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            return Environment.MachineName;
        }
    }
}
