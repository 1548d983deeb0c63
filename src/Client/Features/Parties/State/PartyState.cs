using Quorzel.Parties.Scripts.Models;

[assembly: BeforeFirstScene<Quorzel.PartyState>]

namespace Quorzel;

public sealed class PartyState : Slice<PartyState>
{
    /// <summary>All of the player's, by id. Every change makes a new map.</summary>
    public Dictionary<long, Party> parties = [];

    /// <summary>The one whose conversation is open.</summary>
    public Party? currentParty;

    /// <summary>The game chosen for it.</summary>
    public string? currentPartyGame;
    public List<PartyPaidBundle>? partyPaidBundles;
    public List<PartyFreeBundle>? partyFreeBundles;
}
