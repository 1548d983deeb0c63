using Newtonsoft.Json.Linq;

namespace Quorzel.Models;

/// <summary>What a newer version of the application brings.</summary>
public class ReleaseNotes
{
    public JObject? Json;

    /// <summary>The popup cannot be dismissed.</summary>
    public bool force_update;
    public string? notes;

    public ReleaseNotes Clone() => new() { force_update = force_update, notes = notes };
}
