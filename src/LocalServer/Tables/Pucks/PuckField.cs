/*
 * Supplies the fixed data of the puck game and builds from it what the simulation takes in. LineUp
 * turns one formation number for each seat into a starting scene, with ids from PucksOf and places
 * from Formations, mirrored in X for seat 1. Request then joins a scene and a shot with the shared
 * Settings and Properties. LineUp expects known numbers: Formation gives null for others, and
 * LineUp would fail on it.
 */
using static Quorzel.Rules.Physics.ExternalPhysics;
using static Quorzel.Rules.Physics.ExternalPhysics.ShootIt;

namespace Quorzel.LocalServer.Tables.Pucks;

/// <summary>A way for the pucks of a side to line up.</summary>
/// <param name="Price">In tokens; 0 for the one that everybody has.</param>
/// <param name="Places">As seat 0 sees them, with the own goal on the left.</param>
sealed record PuckFormation(int Id, string ArabicTitle, string Title, int Price, Point[] Places);

/// <summary>The field that everybody plays on, and how the pucks of a side may line up.</summary>
static class PuckField
{
    /// <summary>
    /// Each formation needs this many places: LineUp pairs ids with places and stops at the shorter
    /// list, so a missing place would silently leave out a puck.
    /// </summary>
    public const int PucksEach = 5,
        UsualFormation = -1;

    /// <summary>Seat 0 defends the goal on the left.</summary>
    public static SceneSettings Settings { get; } =
        new()
        {
            pitch_width = 18,
            pitch_height = 8.8f,
            goal_width = 1.16f,
            goal_height = 2.9f,
            puck_radius = 0.5f,
            ball_radius = 0.32f,
            step_size = 1 / 60f,
        };

    /// <summary>
    /// The frame limits count steps of 1/60 second, so a simulation is bounded between 30 frames,
    /// half a second, and 900, which is 15 seconds.
    /// </summary>
    public static PhysicalProperties Properties { get; } =
        new()
        {
            puck_mass = 16,
            puck_restitution = 0.75f,
            puck_linear_damping = 0.75f,
            puck_friction = 2,
            ball_mass = 11.5f,
            ball_restitution = 0.75f,
            ball_linear_damping = 0.6f,
            ball_friction = 1.2f,
            ball_after_goal_linear_damping = 7,
            wall_restitution = 0.6f,
            force_multiplier = 370,
            minimum_simulation_frames = 30,
            maximum_simulation_frames = 900,
            simulation_stop_threshold = 0.05f,
        };

    /// <summary>
    /// X is negative throughout, which keeps a side in its own half; mirroring turns (-7.6, 0) into
    /// (7.6, 0) for seat 1. New places must stay left of the middle too, or the two sides could
    /// overlap.
    /// </summary>
    public static IReadOnlyList<PuckFormation> Formations { get; } =
    [
        new(UsualFormation, "", "", 0, [new(-7.6f, 0), new(-5.4f, 2.2f), new(-5.4f, -2.2f), new(-2.6f, 1.1f), new(-2.6f, -1.1f)]),
        new(8801, "جدار", "Wall", 800, [new(-7.2f, 0), new(-6, 1.5f), new(-6, -1.5f), new(-4.2f, 3), new(-4.2f, -3)]),
        new(8802, "سهم", "Arrow", 1200, [new(-6.9f, 2.9f), new(-6.9f, -2.9f), new(-4.5f, 1.5f), new(-4.5f, -1.5f), new(-2.2f, 0)]),
        new(8803, "ماسة", "Diamond", 1500, [new(-7.7f, 0), new(-5.6f, 0), new(-3.9f, 2.4f), new(-3.9f, -2.4f), new(-2, 0)]),
        new(8804, "جناحان", "Wings", 2400, [new(-7.4f, 0.9f), new(-7.4f, -0.9f), new(-4.6f, 0), new(-2.2f, 3.3f), new(-2.2f, -3.3f)]),
        new(8805, "أزواج", "Pairs", 30_000, [new(-7.6f, 0), new(-5.4f, 1.2f), new(-5.4f, -1.2f), new(-2.4f, 2.8f), new(-2.4f, -2.8f)]),
    ];

    /// <summary>Null if there is none of that number.</summary>
    public static PuckFormation? Formation(int id) => Formations.FirstOrDefault(formation => formation.Id == id);

    /// <summary>
    /// Ids start at 1 and run on over the seats: seat 0 has 1 to 5, seat 1 has 6 to 10.
    /// </summary>
    public static IEnumerable<uint> PucksOf(int seat) => Enumerable.Range(1 + seat * PucksEach, PucksEach).Select(id => (uint)id);

    /// <param name="formations">By seat.</param>
    public static SceneState LineUp(IReadOnlyList<int> formations) =>
        new()
        {
            pucks =
            [
                .. formations.SelectMany(
                    (formation, seat) =>
                        PucksOf(seat)
                            .Zip(Formation(formation)!.Places, (id, place) =>
                                new Body { id = id, position = seat == 0 ? place : place with { x = -place.x } }
                            )
                ),
            ],
            ball = new(),
        };

    /// <summary>
    /// Settings and Properties are the same two objects in every request, so changing one of them
    /// would change the field for all tables.
    /// </summary>
    public static SimulationRequest Request(SceneState scene, ShotInfo shot, long turn) =>
        new()
        {
            scene_settings = Settings,
            physical_properties = Properties,
            scene_state = scene,
            shot_info = shot,
            turn = turn,
        };
}
