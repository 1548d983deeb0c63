namespace Quorzel;

/// <summary>How a special moment looks and feels at the table.</summary>
public class SpecialMomentDetail
{
    public int id;
    public string? moment_type;
    public string? category;

    /// <summary>The address of the effect for each place that it plays at.</summary>
    public Dictionary<string, string>? addressables;
    public Dictionary<string, float>? haptic_settings;
}
