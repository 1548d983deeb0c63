using Newtonsoft.Json;

namespace Quorzel.Models;

/// <summary>What a player belongs to a club or a party by. It answers for the player, and knows nothing without one.</summary>
public abstract class Membership
{
    public MinUser? user;

    [JsonIgnore]
    public string? Login
    {
        get => user?.login;
        set
        {
            if (user != null)
                user.login = value;
        }
    }

    [JsonIgnore]
    public string? Avatar
    {
        get => user?.avatar;
        set
        {
            if (user != null)
                user.avatar = value;
        }
    }

    [JsonIgnore]
    public string? ActiveCustomItems
    {
        get => user?.active_custom_items;
        set
        {
            if (user != null)
                user.active_custom_items = value;
        }
    }
}
