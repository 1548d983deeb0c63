using System.Globalization;
using Newtonsoft.Json.Linq;
using Quorzel.Models;
using Quorzel.Parties.Scripts.Controllers;
using Quorzel.Parties.Scripts.Models;
using Quorzel.Shared.UI.Popups;

namespace Quorzel.Parties.Scripts.Actions;

/// <summary>What parties ask of the server. The caller keeps the answers; what changes a party comes as a command.</summary>
public static class PartyActions
{
    /// <param name="displayImage">A JPEG.</param>
    public static void CreateParty(string partyName, byte[]? displayImage, Action<Party>? onSuccess) =>
        QuorzelAPI.Ask("post", "parties", Describe(partyName, displayImage), answer =>
            onSuccess?.Invoke(Json.Read<Party>(answer["party"])!)
        );

    /// <param name="joinCode">Lets somebody look at it who is no member yet.</param>
    public static void GetParty(long partyID, string? joinCode, Action<JObject?>? onSuccess, Action? onFailure = null) =>
        QuorzelAPI.Ask(
            "post",
            PathOf(partyID),
            new() { ["join_code"] = joinCode },
            answer => onSuccess?.Invoke(answer["party"] as JObject),
            onFailure
        );

    /// <param name="displayImage">None leaves the picture as it is.</param>
    public static void UpdatePartyInfo(
        string partyName,
        long partyID,
        byte[]? displayImage,
        Action? onSuccess = null,
        Action? onFailure = null
    ) => QuorzelAPI.Ask("put", PathOf(partyID), Describe(partyName, displayImage), _ => onSuccess?.Invoke(), onFailure);

    public static void DeleteParty(long partyId) => QuorzelAPI.Ask("delete", PathOf(partyId));

    public static void FetchCompetitionsList(long partyId, Action<List<Competition>>? onSuccess) =>
        QuorzelAPI.Ask("get", PathOf(partyId, "/competitions"), onSuccess: answer =>
            onSuccess?.Invoke(Json.Read<List<Competition>>(answer["competitions"]) ?? [])
        );

    /// <param name="onSuccess">Is given the presets, how many free ones are used up, when the next is free in Unix seconds or 0, and how many paid features bring.</param>
    public static void FetchCompetitionPresetsList(
        long partyId,
        string gameModule,
        Action<(List<Competition> Presets, int Used, int Next, int Paid)>? onSuccess
    ) =>
        QuorzelAPI.Ask(
            "get",
            FormattableString.Invariant(
                $"party_system_competitions_options?game_module={Uri.EscapeDataString(gameModule)}&party_id={partyId}"
            ),
            onSuccess: answer =>
            {
                var free = answer["free_competitions_details"];
                onSuccess?.Invoke(
                    (
                        Json.Read<List<Competition>>(answer["system_competition_options"]) ?? [],
                        (int?)free?["count"] ?? 0,
                        (int?)free?["next_available_competition_date"] ?? 0,
                        (int?)answer["num_of_paid_features_competition"] ?? 0
                    )
                );
            }
        );

    public static void CreateCompetitionByPreset(long presetId, long partyId, bool voiceChatEnabled, Action<Competition>? onSuccess) =>
        QuorzelAPI.Ask(
            "post",
            FormattableString.Invariant($"party_system_competitions_options/{presetId}/create_competition"),
            new() { ["party_id"] = partyId, ["voice_chat"] = voiceChatEnabled },
            answer => onSuccess?.Invoke(Json.Read<Competition>(answer)!)
        );

    public static void FetchPartyInvitationLink(long partyId, Action<string?>? onSuccess) =>
        QuorzelAPI.Ask("get", FormattableString.Invariant($"party_join_requests/{partyId}/invitation_link"), onSuccess: answer =>
            onSuccess?.Invoke((string?)answer["invitation_link"])
        );

    /// <summary>Into the party whose conversation is open.</summary>
    public static void InviteToParty(List<long> ids)
    {
        if (UniduxWrapper.State.GetState<PartyState>().currentParty is { } party)
        {
            QuorzelAPI.Ask(
                "post",
                FormattableString.Invariant($"party_join_requests/{party.id}/invite"),
                new() { ["ids"] = new JArray(ids) },
                _ => PartyPopupsController.InviteSentPopup()
            );
        }
    }

    public static void PurchasePaidFeaturesBundle(long partyId, long bundleId, Action? onSuccess = null, Action? onFailure = null) =>
        QuorzelAPI.Ask(
            "post",
            PathOf(partyId, "/party_paid_features/purchase"),
            new() { ["party_feature_bundle_id"] = bundleId },
            _ => onSuccess?.Invoke(),
            onFailure,
            onNoAnswer: CommonPopupsHelper.ShowMayBePaidPopup
        );

    public static void FetchPaidBundles(Action<List<PartyPaidBundle>>? onSuccess) =>
        QuorzelAPI.Ask("get", "party_paid_features", onSuccess: answer =>
            onSuccess?.Invoke(Json.Read<List<PartyPaidBundle>>(answer["paid_features_bundles"]) ?? [])
        );

    /// <param name="usersItemId">Of the ownership, not of the item.</param>
    public static void ActivateFreeBundleItem(long partyId, long usersItemId, Action? onSuccess = null, Action? onFailure = null) =>
        QuorzelAPI.Ask(
            "post",
            PathOf(partyId, "/party_paid_features/activate_item"),
            new() { ["users_item_id"] = usersItemId },
            _ => onSuccess?.Invoke(),
            onFailure
        );

    public static void FetchFreeBundles(long partyId, Action<List<PartyFreeBundle>>? onSuccess) =>
        QuorzelAPI.Ask("get", PathOf(partyId, "/party_paid_features/users_items"), onSuccess: answer =>
            onSuccess?.Invoke(Json.Read<List<PartyFreeBundle>>(answer["users_items"]) ?? [])
        );

    public static void FetchPartyStats(long partyId, Action<PartyStatsResponse>? onSuccess) =>
        QuorzelAPI.Ask("get", PathOf(partyId, "/party_stats/weekly_stats"), onSuccess: answer =>
        {
            if (Json.Read<PartyStatsResponse>(answer["party_stats"]) is { } stats)
                onSuccess?.Invoke(stats);
        });

    static string PathOf(long party, string below = "") => "parties/" + party.ToString(CultureInfo.InvariantCulture) + below;

    static JObject Describe(string name, byte[]? image) =>
        new()
        {
            ["party"] = new JObject
            {
                ["name"] = name,
                ["avatar"] = image is null ? null : "data:image/jpeg;base64," + Convert.ToBase64String(image),
            },
        };
}
