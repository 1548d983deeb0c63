/*
 * Offers one sample, "pucks", which opens a wide two-player table of the ShootIt module from a
 * fixed JSON state, with hand, trick and closed cards left empty.
 */
using Quorzel.Look;

[assembly: Samples<PuckSamples>]

namespace Quorzel.Look;

/// <summary>Football with pucks.</summary>
sealed class PuckSamples : ISamples
{
    /// <summary>
    /// Puck ids must agree in two places: player_pucks gives 1 to 5 to player 0 and 6 to 10 to
    /// player 1, and scene_state places those same ten. Positions are signed and stay within half
    /// the pitch, 9 across and 4.4 up: the farthest are x 7.7 and y -3.3. The goals, 2 and 1, are
    /// still under max_goals of 3.
    /// </summary>
    const string Field = """
        {"partnering":false,"max_goals":3,"goals":[2,1],"timers":[125,108],"total_turns":7,"player_pucks":{"0":[1,2,3,4,5],"1":[6,7,8,9,10]},
         "scene_settings":{"pitch_width":18,"pitch_height":8.8,"goal_width":1.16,"goal_height":2.9,"puck_radius":0.5,"ball_radius":0.32,"step_size":0.0166667},
         "physical_properties":{"puck_friction":2,"puck_mass":16,"puck_restitution":0.75,"puck_linear_damping":0.75,"ball_friction":1.2,"ball_mass":11.5,"ball_restitution":0.75,"ball_linear_damping":0.6,
          "ball_after_goal_linear_damping":7,"wall_restitution":0.6,"force_multiplier":370,"minimum_simulation_frames":30,"maximum_simulation_frames":900,"simulation_stop_threshold":0.05},
         "scene_state":{"ball":{"id":0,"position":[2.2,1]},"pucks":[
          {"id":1,"position":[-7.5,-0.5]},{"id":2,"position":[-4.7,2.3]},{"id":3,"position":[-4.4,-2.5]},{"id":4,"position":[-1.7,1.8]},{"id":5,"position":[0.9,-1.5]},
          {"id":6,"position":[7.7,-1.3]},{"id":7,"position":[4.3,2.8]},{"id":8,"position":[5.1,-2.6]},{"id":9,"position":[-3.1,0.1]},{"id":10,"position":[-0.5,-3.3]}]}}
        """;

    public static Dictionary<string, Action> All =>
        new()
        {
            ["pucks"] = () =>
                new TableSample
                {
                    Module = "ShootIt",
                    Players = 2,
                    IsWide = true,
                    State = Field,
                    Mine = [],
                    Trick = [],
                    Closed = 0,
                }.Open(),
        };
}
