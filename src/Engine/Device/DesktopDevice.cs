/*
 * Answers for a desktop system what IDevice asks, through SDL, .NET and the picture dialogs. The
 * installation's number is read or made at its first use and then held in a field. Both picture
 * methods wait for a path from the dialog, and no path means that the player gave up.
 */
using System.Globalization;
using System.Net.NetworkInformation;
using System.Security.Cryptography;
using System.Text;
using static SDL.SDL3;

namespace Quorzel.Engine;

/// <param name="keys">Keeps the device's number, which opens the player's account.</param>
public sealed class DesktopDevice(string identifier, string version, DataFolder keys) : IDevice
{
    const string NumberFile = "device.key";
    const int LargestPicture = 32 << 20;

    string? number;

    public string ApplicationIdentifier => identifier;

    public string ApplicationVersion => version;

    /// <summary>
    /// Held after the first call, so the number stays the same during this run even if it could not
    /// be written.
    /// </summary>
    public string UniqueIdentifier => number ??= KeptNumber();

    public string Language
    {
        get
        {
            var culture = CultureInfo.CurrentUICulture;
            // Climbs from a region to its language, as from "pt-BR" to "pt". The invariant culture
            // has to end the loop too, being its own parent.
            while (!culture.IsNeutralCulture && !culture.Equals(CultureInfo.InvariantCulture))
                culture = culture.Parent;
            return culture.Equals(CultureInfo.InvariantCulture) ? "English" : culture.EnglishName.Split(' ')[0];
        }
    }

    public Reachability Reachability =>
        NetworkInterface.GetIsNetworkAvailable() ? Reachability.ReachableViaLocalAreaNetwork : Reachability.NotReachable;

    public MachineFacts Machine => MachineReader.Read();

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
            // The size is checked before reading, so a file above 32 MiB is never loaded; it comes
            // back with its path and empty content, just as an unreadable one does.
            return new(path, new FileInfo(path).Length > LargestPicture ? [] : await File.ReadAllBytesAsync(path));
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            return new(path, []);
        }
    }

    public async Task<bool> SavePicture(string name, byte[] png)
    {
        if (await PictureDialog.Save(name) is not { } path)
            return false;
        try
        {
            await File.WriteAllBytesAsync(path, png);
            return true;
        }
        catch (UnauthorizedAccessException exception)
        {
            // UnauthorizedAccessException is no IOException, and callers are promised only the
            // latter when writing fails.
            throw new IOException(exception.Message, exception);
        }
    }

    string KeptNumber()
    {
        // Made before the folder is touched, so that there is a number to return when reading or
        // writing fails.
        var made = RandomNumberGenerator.GetHexString(32, lowercase: true);
        try
        {
            if (keys.Read(NumberFile) is { Length: > 0 } kept)
                return Encoding.ASCII.GetString(kept);
            keys.Write(NumberFile, Encoding.ASCII.GetBytes(made), ownerOnly: true);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"This device will have another number at the next start: {exception.Message}");
        }
        return made;
    }
}
