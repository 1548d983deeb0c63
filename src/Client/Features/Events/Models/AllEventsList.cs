using Quorzel.TreasureHunts;

namespace Quorzel.Models;

/// <summary>All that the events page shows.</summary>
public class AllEventsList
{
    public List<MinGameEvent>? game_events;
    public List<MiniTreasureHunt>? competition_roads;
    public AllEventsExpandableBanners? expandable_banners;
}

/// <summary>Leads to a page of its own for one kind of event.</summary>
public class AllEventsExpandableBanners
{
    /// <summary>"competition_road" or "game_events".</summary>
    public string? type;
    public string? image;
    public int sort_index;
    public DateTime starts_at;
    public DateTime ends_at;
    public bool finished;
}
