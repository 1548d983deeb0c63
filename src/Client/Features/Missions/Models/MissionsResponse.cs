using Quorzel.Shared.UI.ApplicationRoads.Models;

namespace Quorzel.Models;

public class MissionsResponse
{
    /// <summary>Until there are new ones.</summary>
    public int missions_remaining_seconds;
    public List<UserMission>? user_missions;
    public MissionsProgressionDetails? mission_progression;
}

/// <summary>A mission of the player's.</summary>
public class UserMission
{
    public long id;
    public Mission? mission;
    public int progress;
    public bool finished;
    public bool claimed;

    public bool ShowClaim => finished && !claimed;
}

public class Mission
{
    public int id;

    /// <summary>What kind it is: "ad_watched" is done by watching adverts.</summary>
    public string? name;
    public string? term;
    public int threshold;
    public string? deep_link;
    public string? game_module;
    public RewardBundle? reward_bundle;

    public bool ShouldShowProgress => threshold > 1;
}

/// <summary>The road that missions lead along.</summary>
public class MissionsProgressionDetails
{
    public MissionsProgression? progression;
    public ProgressionUser? progression_user;

    /// <summary>By the wall clock; filled by the client.</summary>
    [Newtonsoft.Json.JsonIgnore]
    public DateTime ReceivedAt { get; set; }
}

public class MissionsProgression : Progression
{
    public string? banner_url;

    /// <summary>Seconds left when the answer came.</summary>
    public float ends_at;
}
