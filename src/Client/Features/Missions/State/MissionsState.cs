using Quorzel.Models;

[assembly: BeforeFirstScene<Quorzel.MissionsState>]

namespace Quorzel;

/// <summary>The list is never changed in place, so that those who follow it notice.</summary>
public sealed class MissionsState : Slice<MissionsState>
{
    /// <summary>At <see cref="time_response_received"/>.</summary>
    public int missions_remaining_seconds;

    /// <summary>By their ids.</summary>
    public List<UserMission> userMissions = [];
    public MissionsProgressionDetails? missionsProgressionDetails;

    /// <summary>They are to be fetched again.</summary>
    public bool sync_state;

    /// <summary>When missions and road came, by the wall clock: what counts down goes on while the computer sleeps.</summary>
    public DateTime time_response_received;

    /// <summary>When there are new missions.</summary>
    public DateTime Renewal => time_response_received.AddSeconds(missions_remaining_seconds);
}
