using Newtonsoft.Json.Linq;

namespace Quorzel.Parties.Scripts.Actions;

/// <summary>Memberships of parties. They have ids of their own.</summary>
public static class PartyUserActions
{
    /// <summary>The player joins.</summary>
    public static void CreatePartyUser(long partyID, string? joinCode, Action<JObject?>? onSuccess, Action? onFail = null) =>
        QuorzelAPI.Ask(
            "post",
            "party_users",
            new() { ["group_id"] = partyID, ["join_code"] = joinCode },
            answer => onSuccess?.Invoke(answer["group"] as JObject),
            onFail
        );

    /// <summary>Somebody leaves, or is sent away.</summary>
    public static void DeletePartyUser(long partyID, long partyUserID, Action? onSuccess = null) =>
        QuorzelAPI.Ask("delete", PathOf(partyUserID), new() { ["group_id"] = partyID }, _ => onSuccess?.Invoke());

    /// <param name="memberType">See <see cref="Models.MemberType"/>.</param>
    public static void UpdatePartyUser(long partyID, long partyUserID, string memberType, Action? onSuccess = null) =>
        QuorzelAPI.Ask("put", PathOf(partyUserID), new() { ["group_id"] = partyID, ["member_type"] = memberType }, _ =>
            onSuccess?.Invoke()
        );

    static string PathOf(long membership) => FormattableString.Invariant($"party_users/{membership}");
}
