using System.Text.RegularExpressions;

namespace Quorzel;

/// <summary>What the device is, and what it has left. Each question measures anew.</summary>
public static partial class DevicePerformanceHelper
{
    static Platform Here => GameHost.Current.Platform;

    /// <summary>Bytes that the machine has left; -1 when that is not known.</summary>
    public static long GetFreeRam() => Here.Device.Machine.FreeMemory;

    /// <inheritdoc cref="GetFreeRam"/>
    public static long GetTotalRam() => Here.Device.Machine.TotalMemory;

    /// <summary>Bytes left where the application keeps its files. Where that is not known there is room enough.</summary>
    public static long GetFreeStorage()
    {
        try
        {
            return Here.Data.FreeSpace;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException or ArgumentException)
        {
            return long.MaxValue;
        }
    }

    /// <summary>The name of the processor, or an empty text.</summary>
    public static string GetSocString() => Here.Device.Machine.Processor;

    public static string GetManufacturer() => Here.Device.Machine.Maker;

    public static string GetModel() => Here.Device.Machine.Model;

    /// <summary>Maker and model in small letters, with the maker named once.</summary>
    public static string NormalizeDeviceModel(string? manufacturer, string? model)
    {
        var (maker, name) = (Spaces().Replace((manufacturer ?? "").Trim(), " "), Spaces().Replace((model ?? "").Trim(), " "));
        if (maker != "")
            name = Regex
                .Replace(name, $@"^{Regex.Escape(maker)}[\s\-_]*", "", RegexOptions.IgnoreCase | RegexOptions.CultureInvariant)
                .Trim();
        name = Spaces().Replace(Unusual().Replace(name.Replace('_', '-'), ""), " ");
        return (maker == "" ? name : $"{maker} {name}").ToLowerInvariant();
    }

    /// <param name="key">In small letters.</param>
    /// <param name="needles">Blank ones count for nothing.</param>
    public static bool ContainsAny(string? key, IEnumerable<string?>? needles) =>
        !string.IsNullOrEmpty(key)
        && needles?.Any(needle =>
            !string.IsNullOrWhiteSpace(needle) && key.Contains(needle.Trim().ToLowerInvariant(), StringComparison.Ordinal)
        ) == true;

    [GeneratedRegex(@"\s+")]
    private static partial Regex Spaces();

    [GeneratedRegex(@"[^\p{L}\p{Nd}\- ]+")]
    private static partial Regex Unusual();
}
