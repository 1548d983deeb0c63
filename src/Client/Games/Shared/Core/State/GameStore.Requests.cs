using Newtonsoft.Json.Linq;

namespace Quorzel.Games.Core;

public static partial class GameStore
{
    static readonly PerRun<Action?> seatAskedFor = new(() => null);

    /// <summary>Asks for the whole state of a game, which comes as a push.</summary>
    public static void GetGsJSON(long gid, bool fromRecording, bool shouldNotRedirectToGame)
    {
        if (!fromRecording)
            recording = false;
        Call("get_gs_json", gid, new JObject { ["source"] = Source, ["should_not_redirect_to_game"] = shouldNotRedirectToGame });
        OnGetGs.Raise();
    }

    /// <summary>Asks for the next game with the same players.</summary>
    public static void PlayAgain()
    {
        if (GameID is { } id)
            AskForSeat("engine", "play_again", [id]);
    }

    public static void JoinGame(JArray args) => AskForSeat("engine", "join_game", args);

    /// <summary>Any call that brings the player to a table, so that it can be repeated.</summary>
    internal static void AskForSeat(string service, string call, JArray args)
    {
        seatAskedFor.Value = () => OurWebSocket.Instance?.Send(service, call, args);
        AskForSeatAgain();
    }

    /// <summary>The same for calls that the server answers by sending the player to a table.</summary>
    internal static void AskForTable(string call, JArray args)
    {
        seatAskedFor.Value = () => OurWebSocket.Instance?.Ask("engine", call, args);
        AskForSeatAgain();
    }

    /// <summary>What stood against it is gone.</summary>
    internal static void AskForSeatAgain() => seatAskedFor.Value?.Invoke();

    /// <summary>Tells the other players what this one's simulation shows.</summary>
    public static void VisualSyncUpdate(JObject args) => Call("visual_sync", gs["id"], args);

    public static void RequestArenaScores(int arenaId, long gameId) => Call("get_arena_scores", gameId, arenaId);
}
