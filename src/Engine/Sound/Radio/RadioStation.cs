namespace Quorzel.Engine;

public enum RadioFormat
{
    Mp3,
    Ogg,
}

/// <param name="Name">As shown to the listener.</param>
/// <param name="Address">The address of the stream itself, not of a playlist.</param>
/// <param name="Format">How the sound is packed.</param>
/// <param name="Bitrate">In kilobits a second, as far as known.</param>
public sealed record RadioStation(string Name, string Address, RadioFormat Format = RadioFormat.Mp3, int Bitrate = 0);

/// <summary>What a station says it plays; either part may be empty.</summary>
public sealed record RadioSong(string Title, string Artist)
{
    /// <summary>Stations write "artist - title" in one line.</summary>
    public static RadioSong Parse(string line)
    {
        var parts = line.Split(" - ", 2, StringSplitOptions.TrimEntries);
        return parts.Length == 2 ? new(parts[1], parts[0]) : new(parts[0], "");
    }
}
