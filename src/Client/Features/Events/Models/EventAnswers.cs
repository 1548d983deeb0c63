using Quorzel.TreasureHunts;

namespace Quorzel.Models;

public class MinGameEventsApi
{
    public List<MinGameEvent>? game_events;
}

public class GameEventApi
{
    public GameEvent? game_event;
    public GameEventUser? event_user;
}

public class GameEventLeaderboardApi
{
    public List<GameEventLeaderboardItem>? leaderboard;
    public GameEventLeaderboardItem? current_user_data;
    public List<GameEventLeaderboardPrizes>? leaderboard_prizes;
}

public class GameEventUserApi
{
    public GameEventUser? event_user;
}

public class PowerEventApi
{
    public PowerEvent? power_event;
    public PowerEventUser? power_event_user;
}

public class MiniPowerEventsApi
{
    public List<MiniPowerEvent>? power_events;
}

public class TreasureHuntsListApi
{
    public List<MiniTreasureHunt>? competition_roads;
}

public class TreasureHuntApi
{
    public TreasureHunt? competition_road;
    public TreasureHuntUser? competition_road_user;
}
