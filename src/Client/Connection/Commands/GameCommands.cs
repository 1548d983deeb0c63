[assembly: AtLoad<Quorzel.GameCommands>]

namespace Quorzel;

/// <summary>Matchmaking and tables.</summary>
abstract class GameCommands : IAtLoad
{
    public static void AtLoad()
    {
        MuxReceiver.Postpone(
            "redirectToGame", "currentGame", "updateGameList", "game_leaderboard", "visual_sync", "quickChat",
            "playEmote", "matchmaking_enqueued", "matchmaking_dequeued", "game_events_queued", "game_events_dequeued",
            "game_events_timeout", "normal_queued", "normal_enqueue", "normal_dequeued", "should_fetch_suggested_competition",
            "should_fetch_suggested_competitions_list");
    }
}
