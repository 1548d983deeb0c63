namespace Quorzel.Engine;

/// <summary>Where something of the content is to be had.</summary>
/// <param name="Address">What it is asked for by.</param>
/// <param name="Labels">What it is found by together with others.</param>
public sealed record BundleLocation(string Address, IReadOnlyList<string> Labels)
{
    /// <summary>Path of a resource that ships with the application; none for a picture that is downloaded.</summary>
    internal string? Resource { get; init; }

    /// <summary>As a template the picture moves: path of the skeleton, which rests as the picture does.</summary>
    internal string? Figure { get; init; }

    /// <summary>Path of what is heard while it moves.</summary>
    internal string? Sound { get; init; }

    internal BundleFile? File { get; init; }

    /// <summary>Addresses of what is downloaded together with it.</summary>
    internal IReadOnlyList<string> Needs { get; init; } = [];

    /// <summary>As a template the picture lies in the world, not in the interface.</summary>
    internal bool IsInWorld { get; init; }
}

/// <param name="Checksum">SHA-256 of the content, under which it is kept.</param>
sealed record BundleFile(Uri Address, long Size, string Checksum);
