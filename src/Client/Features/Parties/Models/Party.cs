using System.Globalization;
using Quorzel.Chat;

namespace Quorzel.Parties.Scripts.Models;

/// <summary>A few players with a chat of their own. The server calls it a group.</summary>
public class Party : ISocialViewListItem
{
    /// <summary>Above whatever is ordered by its plain time.</summary>
    const long AboveOthers = int.MaxValue;

    public long id;
    public string? name;
    public string? avatar;
    public List<PartyUser> party_users = [];
    public DateTime created_at;

    /// <summary>Without all that a screen needs: it has to be fetched whole.</summary>
    public bool is_partial;

    /// <summary>Seconds from <see cref="response_received_at"/> on.</summary>
    public float? features_valid_until;

    /// <summary>Seconds since the application started. Filled by the client, as the next.</summary>
    public float response_received_at;
    public PartyStatsResponse? stats;

    public string GetChannelID() => "p_" + id.ToString(CultureInfo.InvariantCulture);

    public bool HasPaidFeatures() => features_valid_until > 0;

    public PartyUser? GetPartyUser(long userId) => party_users.Find(member => member.user?.id == userId);

    public bool IamMember() => Me != null;

    public bool IamNormalMember() => Me?.IsNormalMember() == true;

    public bool IamCreator() => Me?.IsCreator() == true;

    public bool IsEmpty() => party_users.Count < 2;

    public bool IsFull() => party_users.Count == UniduxWrapper.State.GetState<SettingsState>().consts?.app_consts?.party_max_size;

    public bool ContainsPartialData() => is_partial;

    public long GetSortingOrder(long? lastMessageTimestamp = null) =>
        (lastMessageTimestamp ?? new DateTimeOffset(DateTime.SpecifyKind(created_at, DateTimeKind.Utc)).ToUnixTimeSeconds()) + AboveOthers;

    PartyUser? Me => SignedIn.User is { } player ? GetPartyUser(player.id) : null;
}

public class MinParty
{
    public long id;
    public string? name;
    public string? avatar;
    public bool is_partial;
}
