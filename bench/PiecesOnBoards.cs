using Newtonsoft.Json.Linq;
using Quorzel.Look;

namespace Quorzel.Bench;

/// <summary>Moves follow each other on the boards and tables of two players, without a pause.</summary>
static class PiecesOnBoards
{
    const int Frames = 600, MoveEvery = 30;

    public static IEnumerable<string> Run() =>
    [
        "Boards at 540 × 1170",
        Play("Chess", ChessSamples.All["chess"], move => [("board", Crossed("board", 3, move)), ("last_move", Json.Parse(move % 2 == 0 ? "[[7,3],[0,3]]" : "[[0,3],[7,3]]"))]),
        Play("Dama", DamaSamples.All["dama"], move => [("table", Crossed("table", 4, move))]),
        Play("Ludo", LudoSamples.All["ludo_two"], static move => [("last_moves", Json.Parse($$"""[{"pawn_id":2,"pawn_path":[{{string.Join(',', Enumerable.Range(move % 2 == 0 ? 20 : 26, 3))}}]}]"""))]),
        Play("Tawla", TawlaSamples.All["tawla_roll"], Pass),
        Play("Dominoes", DominoSamples.All["dominoes"], Grow),
        Play("Dominoes, the older table", DominoSamples.All["dominoes_older"], Grow),
    ];

    static string Play(string name, Action open, Func<int, (string Path, JToken Value)[]> next)
    {
        using var stage = new Stage();
        Shell.ClientStart.Load(stage.Host);
        open();
        OurWebSocket.Instance!.Object.DestroyNow();
        var costs = stage.Measure(Frames, frame =>
        {
            if (frame % MoveEvery != 0)
                return;
            var move = frame / MoveEvery;
            var changes = next(move).Append(("hs.player_turn", move % 2)).Select(change => new JArray("change", new JArray(change.Path.Split('.')), change.Value));
            GameStore.UpdateKeys([.. changes], silent: false, fromRecording: false);
        });
        return Costs.Line($"{name}: 95 of 100 frames", costs.Longest(0.95), "ms", 16);
    }

    /// <summary>A piece crosses the board, there and back.</summary>
    static JToken Crossed(string key, int column, int move)
    {
        var board = GameStore.Read(key)!.DeepClone();
        var (from, to) = move % 2 == 0 ? (7, 0) : (0, 7);
        (board[from]![column], board[to]![column]) = (new JArray(), board[from]![column]!.DeepClone());
        return board;
    }

    /// <summary>A pawn goes to the other half, and back.</summary>
    static (string, JToken)[] Pass(int move)
    {
        var board = GameStore.Read("board")!.DeepClone();
        var (from, to) = move % 2 == 0 ? (1, 13) : (13, 1);
        var pawn = board[from]!.Last!;
        pawn.Remove();
        ((JArray)board[to]!).Add(pawn);
        return [("last_move", new JObject { ["pawn_id"] = pawn, ["path"] = new JArray(from, to) }), ("board", board)];
    }

    static (string, JToken)[] Grow(int move)
    {
        var state = DominoSamples.StateOf(1 + move % 20);
        var stacks = state["hs"]!["stacks"]!;
        return [("chain", state["chain"]!), ("hs.stacks.stack_p_0", stacks["stack_p_0"]!), ("hs.stacks.table", stacks["table"]!)];
    }
}
