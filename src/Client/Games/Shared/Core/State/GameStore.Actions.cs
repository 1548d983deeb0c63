using Newtonsoft.Json.Linq;

namespace Quorzel.Games.Core;

// What the player does at the table. The server answers with batches.
public static partial class GameStore
{
    internal const string Source = "Quorzel-mobile";

    static readonly PerRun<Random> sampling = new(Randomness.Generator);

    /// <param name="args">Has an "action"; a move is told how the screen lies.</param>
    public static void UpdateGameState(JObject args)
    {
        if (args["action"].ToText() is "move" or "move_stone")
        {
            if (sampling.Value.Next(100) < 1)
                randomMoveTime = Time.SinceStart;
            Analytics.SendFirstEvent("FirstCardDrop", gameModuleName);
            args["orientation"] = OurSceneManager.GetDeviceOrientation() == "Portrait" ? 1 : 0;
        }
        Call("update_game_state", gs["id"], args);
    }

    public static void UpdateGameState(IReadOnlyDictionary<string, object?> args) => UpdateGameState((JObject)Json.ToTree(args));

    /// <summary>Sends a move between two stacks and gives back what was sent.</summary>
    /// <param name="isCardVal">The card is given by its value, not by its id.</param>
    public static JObject MoveCard(int card, string? from, string? to, JObject? extraArgs, bool isCardVal)
    {
        var move = new JObject { ["from_name"] = from, ["to_name"] = to };
        foreach (var addTo in MoveActionArguments.ToArray())
            move.Merge(
                addTo(
                    new MoveActionInput
                    {
                        card = card,
                        from = from,
                        to = to,
                        isCardVal = isCardVal,
                    }
                ) ?? []
            );
        move.Merge(extraArgs ?? []);
        return MoveCard(card, move);
    }

    public static JObject MoveCard(int card, JObject? extraArgs)
    {
        var move = new JObject
        {
            ["action"] = "move",
            ["card"] = card,
            ["source"] = Source,
        };
        move.Merge(extraArgs ?? []);
        UpdateGameState(move);
        return move;
    }

    /// <summary>Ends the player's turn on screen before the server does.</summary>
    public static void ChangeTurnAndTimeout() =>
        UpdateKeys([Change(-1, "hs", "player_turn"), Change(false, "timeouts", GetMyIndex())], false, false);

    public static void LeaveGame()
    {
        UpdateGameState(new JObject { ["action"] = "leave" });
        if (GameID is { } id)
            OnLeaveGame.Raise(id);
    }

    /// <summary>Asks to be told of what happens at a table where the player has no seat.</summary>
    public static void TryWatchGame()
    {
        if (!IsEmpty() && !IAmPlaying())
            UpdateGameState(new JObject { ["action"] = "watch" });
    }

    public static void UnsetIdle() => UpdateGameState(new JObject { ["action"] = "unset_idle" });

    public static void SetAwayPlayer() => ActAtTable(new JObject { ["action"] = "set_away" });

    public static void UnsetAwayPlayer() => ActAtTable(new JObject { ["action"] = "unset_away" });

    /// <param name="duration">In minutes.</param>
    public static void PauseGame(int duration) => ActAtTable(new JObject { ["action"] = "pause", ["pause_duration"] = duration });

    public static void KickOutPlayer(int index) => ActAtTable(new JObject { ["action"] = "kick", ["index"] = index });

    /// <summary>A command as batches carry it.</summary>
    internal static JArray Change(JToken? value, params ReadOnlySpan<JToken> path) =>
        ["change", new JArray(path.ToArray()), value ?? JValue.CreateNull()];

    static void ActAtTable(JObject action)
    {
        if (GameID is { } id)
            Call("update_game_state", id, action);
    }

    static void Call(string call, params ReadOnlySpan<JToken?> args)
    {
        var list = new JArray();
        foreach (var arg in args)
            list.Add(arg ?? JValue.CreateNull());
        OurWebSocket.Instance?.Send("engine", call, list);
    }
}
