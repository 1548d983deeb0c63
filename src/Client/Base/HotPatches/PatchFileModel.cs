namespace Quorzel.Models;

/// <summary>A correction of the client's own code.</summary>
public class PatchFileModel
{
    public int id;

    /// <summary>The application version that it is made for.</summary>
    public int version;
    public string? assembly_name;

    /// <summary>Where to download it.</summary>
    public string? file;

    /// <summary>The patch itself in Base64, in place of a download.</summary>
    public string? data;
    public bool cachingDisabled;
}
