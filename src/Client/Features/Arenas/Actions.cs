using Newtonsoft.Json.Linq;
using Quorzel.Models;

namespace Quorzel.Zirovav;

/// <summary>What arenas ask of the server. The player is told of failures.</summary>
public static class Actions
{
    /// <summary>Empty when there are none, or they cannot be had.</summary>
    public static Task<List<Arena>> RetrieveAvailableArenas(string gameName)
    {
        var found = new TaskCompletionSource<List<Arena>>();
        QuorzelAPI.Ask(
            "get",
            "arena_options",
            new() { ["game_module"] = gameName },
            answer => found.SetResult(Json.Read<List<Arena>>(answer["arenas"]) ?? []),
            () => found.SetResult([])
        );
        return found.Task;
    }

    /// <param name="id">Of an arena that is being played.</param>
    public static Task<ArenaGame?> RetrieveArenaDetails(long id)
    {
        var found = new TaskCompletionSource<ArenaGame?>();
        QuorzelAPI.Ask(
            "get",
            $"arenas/{id}",
            onSuccess: answer =>
            {
                var arena = Json.Read<ArenaGame>(answer["arena"]);
                arena?.timeResponseReceived = Time.UtcNow;
                found.SetResult(arena);
            },
            onFailure: () => found.SetResult(null)
        );
        return found.Task;
    }

    /// <summary>Ends with the answer, whatever it is. The player is out only with the command "leave_arena".</summary>
    public static Task LeaveArena(int activeArenaID)
    {
        var finished = new TaskCompletionSource();
        QuorzelAPI.Ask("post", $"arenas/leave?id={activeArenaID}", onSuccess: _ => finished.SetResult(), onFailure: finished.SetResult);
        return finished.Task;
    }

    /// <summary>Has the server look for others; what comes of it comes as commands.</summary>
    public static void JoinArena(int id, string gameModule) =>
        GameStore.AskForSeat(
            "matchmaking",
            "join",
            new("arenas", gameModule, new JObject { ["source"] = "arenas_list", ["arena_option_id"] = id })
        );
}
