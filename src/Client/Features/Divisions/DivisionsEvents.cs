namespace Quorzel.Divisions;

/// <summary>The player has used something that belongs to divisions.</summary>
public sealed class DivisionsInterfaceEvent(string name, Dictionary<string, string?> buttonData) : AbstractEvent(name)
{
    public Dictionary<string, string?> button_data = buttonData;
}

/// <summary>The player has looked at somebody's titles, or pinned one of his own.</summary>
public sealed class DivisionsEvent(string name) : AbstractEvent(name)
{
    public bool is_my_profile;
    public string? prev_pin_title;
    public string? new_pin_title;
    public long player_profile_id;
}
