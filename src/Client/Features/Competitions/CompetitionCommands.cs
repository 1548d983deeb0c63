[assembly: AtLoad<Quorzel.CompetitionCommands>]

namespace Quorzel;

/// <summary>Competitions, arenas, events and divisions.</summary>
abstract class CompetitionCommands : IAtLoad
{
    public static void AtLoad()
    {
        MuxReceiver.Postpone(
            "go_to_competition", "updateCompetition", "competition_enqueued", "competitions_dequeued",
            "org_rating_leaderboard", "go_to_arena", "update_arena", "update_arena_scores", "leave_arena", "arenas_enqueued",
            "arenas_dequeued", "updateEventUser", "updatePowerEventPoints", "update_division_points");
    }
}
