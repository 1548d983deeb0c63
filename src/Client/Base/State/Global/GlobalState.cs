using Newtonsoft.Json.Linq;
using Quorzel.Models;
using Quorzel.QuorzelLeague;

[assembly: BeforeFirstScene<Quorzel.GlobalState>]

namespace Quorzel;

/// <summary>What belongs to no feature of its own.</summary>
public sealed class GlobalState : Slice<GlobalState>
{
    public ZozuraUser? leagueProfile;

    /// <summary>Whose profile is open.</summary>
    public User? PlayerProfile;
    public string? currentTab;

    /// <summary>Why the start failed; empty once it is tried again.</summary>
    public string? connError;
    public bool isBannedUser;
    public JObject? responseBannedUser;
}
