namespace Quorzel;

/// <summary>What players do on profiles.</summary>
public static partial class Logging
{
    /// <summary>Names the signed-in player, whoever's profile it is.</summary>
    public static void LogEvent(string eventName) => QuorzelHandlers.VarduneLog(new ProfileEvent("profile_page_" + eventName) { player_profile_id = SignedIn.User?.id ?? 0 });
}

public sealed class ProfileEvent(string name) : AbstractEvent(name)
{
    public bool is_my_profile;
    public long player_profile_id;
    public float? time_spent;
    public string? source;
    public string? prev_pin_title;
    public string? new_pin_title;
}
