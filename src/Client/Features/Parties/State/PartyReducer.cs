using Newtonsoft.Json.Linq;
using Quorzel.Parties.Scripts.Models;

[assembly: AtLoad<Quorzel.Parties.Scripts.State.PartyReducer>]

namespace Quorzel.Parties.Scripts.State;

/// <summary>Takes typed actions; watch single fields by <see cref="UniduxWrapper.SubscribeToField"/>.</summary>
public abstract class PartyReducer : IAtLoad
{
    static readonly JsonMergeSettings merging = new()
    {
        MergeArrayHandling = MergeArrayHandling.Replace,
        MergeNullValueHandling = MergeNullValueHandling.Ignore,
    };

    /// <summary>With what each is given.</summary>
    public enum ActionType
    {
        /// <summary>A <see cref="Party"/> or none.</summary>
        UpdateCurrentParty,

        /// <summary>The party's id and what has changed, as a <see cref="JObject"/>.</summary>
        UpdateParty,

        /// <summary>The party's id.</summary>
        DeleteParty,

        /// <summary>A game's module.</summary>
        UpdateCurrentPartyGame,

        /// <summary>A <see cref="Party"/>.</summary>
        AddParty,

        /// <summary>A <see cref="JObject"/> of all parties by id.</summary>
        UpdatePartiesList,

        /// <summary>Anything.</summary>
        ClearReducer,

        /// <summary>A list of <see cref="PartyPaidBundle"/>.</summary>
        SetPartyPaidBundles,

        /// <summary>A list of <see cref="PartyFreeBundle"/>.</summary>
        SetPartyFreeBundles,

        /// <summary>A <see cref="PartyStatsResponse"/>, for the current party.</summary>
        SetPartyStats,
    }

    static void IAtLoad.AtLoad() => UniduxWrapper.RegisterReducer(new Reducer());

    public sealed class Reducer : TypedReducer<ActionType>
    {
        protected override void Apply(Quorzel.State state, ActionType type, object? payload)
        {
            var slice = state.GetState<PartyState>();
            switch (type, payload)
            {
                case (ActionType.UpdateCurrentParty, _):
                    slice.currentParty = payload as Party;
                    break;
                case (ActionType.UpdateParty, (long id, JObject changes)):
                    Update(slice, id, changes);
                    break;
                case (ActionType.DeleteParty, long id) when slice.parties.ContainsKey(id):
                    slice.parties = new(slice.parties.Where(entry => entry.Key != id));
                    break;
                case (ActionType.UpdateCurrentPartyGame, _):
                    slice.currentPartyGame = payload as string;
                    break;
                case (ActionType.AddParty, Party party):
                    Keep(slice, Arrived(party));
                    break;
                case (ActionType.UpdatePartiesList, JObject all):
                    slice.parties = (Json.Read<Dictionary<long, Party>>(all) ?? []).ToDictionary(
                        entry => entry.Key,
                        entry => Arrived(entry.Value)
                    );
                    break;
                case (ActionType.ClearReducer, _):
                    (slice.parties, slice.currentParty, slice.currentPartyGame) = ([], null, "");
                    break;
                case (ActionType.SetPartyPaidBundles, _):
                    slice.partyPaidBundles = payload as List<PartyPaidBundle>;
                    break;
                case (ActionType.SetPartyFreeBundles, _):
                    slice.partyFreeBundles = payload as List<PartyFreeBundle>;
                    break;
                case (ActionType.SetPartyStats, _) when slice.currentParty is { } current:
                    current.stats = payload as PartyStatsResponse;
                    break;
            }
        }

        /// <summary>The party becomes the current one, unless another is.</summary>
        static void Update(PartyState slice, long id, JObject changes)
        {
            var known = slice.parties.GetValueOrDefault(id);
            var merged = known is null ? new() { ["id"] = id } : (JObject)Json.Parse(Json.Write(known));
            merged.Merge(changes, merging);
            var party = Json.Read<Party>(merged)!;
            var current = slice.currentParty;
            if (
                current is null
                || known?.features_valid_until != party.features_valid_until
                || (current.id == party.id && current.features_valid_until != party.features_valid_until)
            )
                Arrived(party);
            Keep(slice, party, id);
            if (current is null || current.id == party.id)
                slice.currentParty = party;
        }

        static void Keep(PartyState slice, Party party, long? id = null) => slice.parties = new(slice.parties) { [id ?? party.id] = party };

        /// <summary>What is paid for runs from now on.</summary>
        static Party Arrived(Party party)
        {
            party.response_received_at = (float)Time.SinceStart;
            return party;
        }
    }
}
