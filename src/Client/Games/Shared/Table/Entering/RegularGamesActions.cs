using Newtonsoft.Json.Linq;

namespace Quorzel;

/// <summary>Ways to a table. The server answers none of these calls by itself: it sends the player to a table when one is found.</summary>
public static partial class RegularGamesActions
{
    public static void PlayNow(string gameName, JObject? extraOption) =>
        AskForTable("play_now", gameName, EssentialGameOptions(extraOption));

    public static void QuickGame(string gameName, JObject? extraArgs)
    {
        if (GameStore.GetGame(gameName) is { HasQoyod: true } game)
            extraArgs = new JObject { [GameOptions] = game.ChosenOptions };
        AskForTable("quick_game", gameName, EssentialGameOptions(extraArgs));
    }

    /// <param name="gameProperties">See <see cref="DefaultGameOptions"/>.</param>
    public static void CreateGame(string gameName, JObject gameProperties) =>
        AskForTable("create_game_state", gameName, Json.Write(gameProperties));

    public static void VoiceChatMatchmake(string gameName, JObject gameProperties) =>
        AskForSeat("voice_chat", "join", gameName, Json.Write(gameProperties));

    public static void PlayEventGame(string gameName, long gameEventUserID, int eventID) =>
        AskForSeat("game_events", "join", gameName, new JObject { ["game_event_user_id"] = gameEventUserID, ["event_id"] = eventID });

    public static void PlayPowerEventGame(int powerEventID, long ticketId, long userEventId, string gameName) =>
        Matchmake(
            "power_events",
            gameName,
            new()
            {
                ["power_event_id"] = powerEventID,
                ["entry_ticket_id"] = ticketId,
                ["power_event_user_id"] = userEventId,
            }
        );

    public static void PlayRoomGame(int roomID, string gameName) => Matchmake("rooms", gameName, new() { ["room_id"] = roomID });

    /// <summary>Asks at which table the player sits, unless one is on screen.</summary>
    public static void CurrentGame()
    {
        if (OurSceneManager.GetActiveScene() != "InGame")
            Send("engine", "current_game", 0);
    }

    public static void RequestPublicGames() =>
        Send("engine", "public_games", 0, ChosenGame, new JObject { ["page_num"] = 0, ["source"] = GameStore.Source });

    public static void RequestLeaderboard() => Send("vorel", "leaderboard", ChosenGame, "game");

    /// <summary>Opens the membership's part of the store.</summary>
    public static void GoToStore() => OurSceneManager.GoToStore("zorva");

    static string? ChosenGame => UniduxWrapper.State.GetState<GameListState>().gameName;

    static void Matchmake(string queue, string? gameName, JObject request) => AskForSeat("matchmaking", "join", queue, gameName, request);

    static void AskForTable(string call, string gameName, JToken options) => GameStore.AskForTable(call, List([0, gameName, options]));

    static void AskForSeat(string service, string call, params ReadOnlySpan<JToken?> args) =>
        GameStore.AskForSeat(service, call, List(args));

    static void Send(string service, string call, params ReadOnlySpan<JToken?> args) =>
        OurWebSocket.Instance?.Send(service, call, List(args));

    static JArray List(ReadOnlySpan<JToken?> args)
    {
        var list = new JArray();
        foreach (var arg in args)
            list.Add(arg ?? JValue.CreateNull());
        return list;
    }
}
