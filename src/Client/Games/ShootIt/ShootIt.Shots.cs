/*
 * Sends the player's actions to the server and works out shots ahead of it. ShootSelectedPuck
 * simulates a shot, passes the result to the events handler and then sends the same values to the
 * server; the handler also calls Simulate for the opponent's last shot. Differences reported to
 * OnClientSidePredictionDeSyncOccured are counted on the Match until prediction ends for this
 * table.
 */
using System.Numerics;
using Newtonsoft.Json.Linq;
using Quorzel.Rules.Physics;
using static Quorzel.Rules.Physics.ExternalPhysics.ShootIt;

namespace Quorzel.Games.ShootIt;

// What the player does, and what is worked out here before the server tells it.
public sealed partial class ShootIt
{
    /// <param name="direction">As it is seen here.</param>
    /// <param name="force">From 0 to 1.</param>
    internal static void ShootSelectedPuck(Vector2 direction, float force)
    {
        if (Match.SelectedPuck is not { } puck || Match.WaitingForPhysicsResponse)
            return;
        // Described once and used for both the simulation and the message, so the two start from
        // the same numbers.
        var aim = Describe(direction, force);
        // Stays up until the events handler reads a physics response or a new turn, or restores.
        // Meanwhile TriggerGoalScoredMoment takes the stored goals to be one short.
        Match.WaitingForBackendPhysicsResponseInternal = true;
        var shot = new ShotInfo
        {
            direction = new((float)aim["direction"]![0]!, (float)aim["direction"]![1]!),
            force = (float)aim["force"]!,
            puck_id = puck.assignedId,
        };
        // Without a result nothing is shown yet, and the shot waits for the server's answer. With
        // one, the handler raises it in the next frame, after the message below has gone out.
        if (Simulate(shot) is { } response)
            ShootItGameManager.Instance?.eventsHandler.OnClientSidePhysicsResponseEvent(response);
        GameStore.UpdateGameState(
            new JObject(new JProperty("action", "shoot"), aim.Properties(), new JProperty("puck_id", puck.assignedId))
        );
        ShootItGameManager.Instance?.OnPuckShoot();
    }

    /// <summary>Lets the others see how the player aims.</summary>
    internal static void SyncAimController(Vector2 direction, float force)
    {
        if (Match.SelectedPuck is not { } puck || Match.WaitingForPhysicsResponse)
            return;
        GameStore.VisualSyncUpdate(new JObject(Describe(direction, force).Properties(), new JProperty("id", puck.assignedId)));
        ShootItGameManager.Instance?.OnControllerInputUpdate();
    }

    internal static void UseBackendPhysics() => GameStore.UpdateGameState(new JObject { ["action"] = "use_backend_physics" });

    internal static void SelectFormation(int formationId) =>
        GameStore.UpdateGameState(new JObject { ["action"] = "choose_formation", ["formation_id"] = formationId });

    /// <summary>Null unless shots may be simulated here.</summary>
    internal static SimulationResponse? Simulate(ShotInfo shot) =>
        !ClientSidePredictionEnabled() || GameStore.recording
            ? null
            : ExternalPhysics.ShootIt.Simulate(
                new()
                {
                    scene_settings = Match.SceneSettings,
                    scene_state = Match.TrueSceneState,
                    physical_properties = Match.ScenePhysicalProperties,
                    shot_info = shot,
                    turn = (long)GameStore.Read("total_turns", 0),
                },
                static error => Log.Error(error)
            );

    /// <summary>The own simulation differed from the server's. After too many times the table does without.</summary>
    /// <param name="bodyId">0 is the ball.</param>
    internal static void OnClientSidePredictionDeSyncOccured(int bodyId, float diffDelta)
    {
        if (!ClientSidePredictionEnabled())
            return;
        Match.CSPDesyncCount++;
        if (GameStore.GameID is { } game)
            QuorzelHandlers.VarduneLog(new ShootItEvent(new(game, Match.BackEndPhysicsEngineVersion, bodyId, diffDelta)));
        // Asked a second time because the count has just risen. With a tolerance of 3, the third
        // difference makes 3 < 3 false and the server is asked to take over. A fourth already
        // returns at the top, so the request goes out once.
        if (!ClientSidePredictionEnabled())
            UseBackendPhysics();
    }

    /// <summary>A goal is seen. The server may not have counted it yet.</summary>
    internal static void TriggerGoalScoredMoment(int playerScoredIndex)
    {
        // Makes a new list and leaves the stored one alone. With goals 1 and 0, a goal of seat 0
        // while waiting gives 2 and 0, which wins if 2 are required. The server's own count
        // replaces the stored one later.
        var goals = Match.WaitingForBackendPhysicsResponseInternal
            ? [.. Match.Goals.Select((goals, seat) => seat == playerScoredIndex ? goals + 1 : goals)]
            : Match.Goals;
        Match.OnGoalMomentTriggered.Raise(new(playerScoredIndex, goals, goals.Contains(Match.GoalsRequiredToWin)));
    }

    static JObject Describe(Vector2 direction, float force)
    {
        // Turns the direction from how it is seen here to how the server counts it. The force is
        // kept within 0 and 1, so 1.2 is sent as 1.
        var way = Match.InvertHorizontally(direction);
        return new JObject { ["direction"] = new JArray(way.X, way.Y), ["force"] = Math.Clamp(force, 0, 1) };
    }
}
