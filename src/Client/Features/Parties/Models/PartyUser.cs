using Newtonsoft.Json;
using Quorzel.Models;

namespace Quorzel.Parties.Scripts.Models;

/// <summary>A membership, which has an id of its own.</summary>
public class PartyUser : Membership, IPlayer
{
    public long id;
    public string? member_type;

    /// <summary>The player's, not the membership's.</summary>
    [JsonIgnore]
    public long Id
    {
        get => user?.id ?? 0;
        set
        {
            if (user != null)
                user.id = value;
        }
    }

    [JsonIgnore]
    public string? SubscriptionTier
    {
        get => user?.subscription_tier;
        set
        {
            if (user != null)
                user.subscription_tier = value;
        }
    }

    public bool IsCreator() => member_type == MemberType.Creator;

    public bool IsAdmin() => member_type == MemberType.Admin;

    public bool IsNormalMember() => member_type == MemberType.Member;
}

public static class MemberType
{
    public const string Member = "member",
        Admin = "admin",
        Creator = "creator";
}
