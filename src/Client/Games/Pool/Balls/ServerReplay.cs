/*
 * Turns the server's JSON into the types that the table plays and compares. Read makes a playback
 * of "physics_response", and ReadShot makes a ShotInfo of "last_shot", against which
 * PoolSimulationHandler checks the player's own shot.
 */
using MessagePack;
using Newtonsoft.Json.Linq;
using Quorzel.Rules.Physics;
using SimulationResponse = Quorzel.Rules.Physics.ExternalPhysics.Pool.SimulationResponse;

namespace Quorzel.Games.Pool;

/// <summary>What the server tells of a shot: its own result, and the shot itself.</summary>
static class ServerReplay
{
    /// <summary>None while no shot is being played.</summary>
    public static SimulationResponse? Read() => GameStore.Read("physics_response") is JObject response ? Read(response, out _) : null;

    /// <summary>
    /// Works on its argument alone, so PoolSimulationHandler can run it on a worker with a copy.
    /// Text that is not Base64 throws. The count is of decoded bytes: eight characters without
    /// padding give 6.
    /// </summary>
    public static SimulationResponse? Read(JObject response, out int bytes)
    {
        var playback = Convert.FromBase64String(response["playback_objects"].ToText());
        bytes = playback.Length;
        // Tested before the other fields are read, so a response with an empty playback may lack
        // them and still gives null instead of an exception.
        return bytes == 0
            ? null
            : new()
            {
                playback_objects = MessagePackSerializer.Deserialize<float[][][]>(playback),
                pottings = Json.Read<ExternalPhysics.Pool.PottingEventMessage[]>(response["pottings"]!),
                collisions = Json.Read<ExternalPhysics.Pool.CollisionInfo[]>(response["collisions"]!),
                iterations = (int)response["iterations"]!,
                turn = (int)response["turn"]!,
                full_simulation = true,
            };
    }

    /// <param name="shot">The state's "last_shot".</param>
    public static ExternalPhysics.Pool.ShotInfo ReadShot(JToken shot, bool isRandomized, bool hasBreakPower) =>
        new()
        {
            direction = [(float)shot["direction"]![0]!, (float)shot["direction"]![1]!],
            distance_from_center = [(float)shot["distance_from_center"]![0]!, (float)shot["distance_from_center"]![1]!],
            force = (float)shot["force"]!,
            modifiers = Json.Read<ExternalPhysics.Pool.Modifiers>(shot["modifiers"]!),
            incline_angle = shot["incline_angle"] is JValue { Value: not null } angle ? (float)angle : 0,
            randomly_offset_positions = isRandomized,
            add_break_power = hasBreakPower,
        };
}
