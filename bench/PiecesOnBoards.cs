/*
 * Plays board and table games by writing state changes to the store, with no server involved. Run
 * hands Play a sample to open and a function that turns a move number into changes; Play applies
 * them at a fixed pace and measures the frames. Most of these functions start from what the store
 * holds now, so each move builds on the one before. Afterwards Play stops the clocks and counts
 * the pictures still presented. A stage lives only as long as its game.
 */
using Newtonsoft.Json.Linq;
using Quorzel.Look;

namespace Quorzel.Bench;

/// <summary>Moves follow each other on boards and tables, without a pause; then nobody's time runs.</summary>
static class PiecesOnBoards
{
    /// <summary>
    /// At this pace 600 frames hold 20 moves, numbered 0 to 19. A game played with every: 90 gets
    /// seven, at frames 0, 90 and so on up to 540.
    /// </summary>
    const int Frames = 600,
        MoveEvery = 30;

    public static IEnumerable<string> Run() =>
        [
            "Boards at 540 × 1170",
            .. Play("Chess", ChessSamples.All["chess"], move =>
                [("board", Crossed("board", 3, move)), ("last_move", Json.Parse(move % 2 == 0 ? "[[7,3],[0,3]]" : "[[0,3],[7,3]]"))]
            ),
            .. Play("Dama", DamaSamples.All["dama"], move => [("table", Crossed("table", 4, move))]),
            .. Play("Ludo", LudoSamples.All["ludo_two"], static move =>
                [
                    (
                        "last_moves",
                        Json.Parse($$"""[{"pawn_id":2,"pawn_path":[{{string.Join(',', Enumerable.Range(move % 2 == 0 ? 20 : 26, 3))}}]}]""")
                    ),
                ]
            ),
            .. Play("Tawla", TawlaSamples.All["tawla_roll"], Pass),
            .. Play("Dominoes", DominoSamples.All["dominoes"], Grow),
            .. Play("Dominoes, the older table", DominoSamples.All["dominoes_older"], Grow),
            .. Play("Zadezuza", ZadezuzaSamples.All["zadezuza"], Throw, every: 90),
            .. Play("Zadezuza at 1080 × 2340", ZadezuzaSamples.All["zadezuza"], Throw, every: 90, scale: 2),
        ];

    static IEnumerable<string> Play(
        string name,
        Action open,
        Func<int, (string Path, JToken Value)[]> next,
        int every = MoveEvery,
        int scale = 1
    )
    {
        using var stage = new Stage(540 * scale, 1170 * scale);
        Shell.ClientStart.Load(stage.Host);
        open();
        // The socket's object is removed right after the sample opens, so that only the changes
        // below drive the game.
        OurWebSocket.Instance!.Object.DestroyNow();
        var costs = stage.Measure(Frames, frame =>
        {
            // The move number also decides whose turn it is: frame 30 is move 1 and gives the turn
            // to player 1, frame 60 gives it back to player 0.
            if (frame % every == 0)
                Change([.. next(frame / every), ("hs.player_turn", frame / every % 2)]);
        });
        yield return Costs.Line($"{name}: 95 of 100 frames", costs.Longest(0.95), "ms", 16);

        Change(("timeouts", new JArray(false, false, false, false)), ("players_timer", new JArray(0, 0)), ("hs.player_turn", 0));
        // This result is dropped on purpose: the last move and its animations get time to end
        // before pictures are counted. Whatever is presented during the second measurement counts
        // against a limit of 0.
        stage.Measure(Frames);
        var shown = stage.Window.Presented;
        stage.Measure(Frames);
        yield return Costs.Line($"{name}: pictures at rest", stage.Window.Presented - shown, "", 0);
    }

    /// <summary>
    /// Sends all changes in a single update. A path is split at its dots, so "hs.player_turn"
    /// becomes the keys "hs" and "player_turn"; a key that itself contains a dot can't be
    /// addressed.
    /// </summary>
    static void Change(params (string Path, JToken Value)[] changes) =>
        GameStore.UpdateKeys(
            [.. changes.Select(change => new JArray("change", new JArray(change.Path.Split('.')), change.Value))],
            silent: false,
            fromRecording: false
        );

    /// <summary>A piece crosses the board, there and back.</summary>
    static JToken Crossed(string key, int column, int move)
    {
        var board = GameStore.Read(key)!.DeepClone();
        // Even moves go from row 7 to row 0, odd ones back. The target square is overwritten, and
        // the square left behind becomes an empty array.
        var (from, to) = move % 2 == 0 ? (7, 0) : (0, 7);
        (board[from]![column], board[to]![column]) = (new JArray(), board[from]![column]!.DeepClone());
        return board;
    }

    /// <summary>A pawn goes to the other half, and back.</summary>
    static (string, JToken)[] Pass(int move)
    {
        var board = GameStore.Read("board")!.DeepClone();
        var (from, to) = move % 2 == 0 ? (1, 13) : (13, 1);
        // The last pawn is taken and later appended at the end, so the next move picks up the same
        // one. It must be removed before it is added: Json.NET copies a token that still has a
        // parent, and the pawn would then stand in both places.
        var pawn = board[from]!.Last!;
        pawn.Remove();
        ((JArray)board[to]!).Add(pawn);
        return [("last_move", new JObject { ["pawn_id"] = pawn, ["path"] = new JArray(from, to) }), ("board", board)];
    }

    static (string, JToken)[] Grow(int move)
    {
        // Steps through the sample states 1 to 20, then starts again at 1. The chain and both
        // stacks come from one state and so fit together.
        var state = DominoSamples.StateOf(1 + move % 20);
        var stacks = state["hs"]!["stacks"]!;
        return [("chain", state["chain"]!), ("hs.stacks.stack_p_0", stacks["stack_p_0"]!), ("hs.stacks.table", stacks["table"]!)];
    }

    /// <summary>Players throw cards, and their marbles walk on; with every third card, a jack, they change places.</summary>
    static (string, JToken)[] Throw(int move)
    {
        // Moves 0 and 1 throw a 10, move 2 a 9, and so on in threes, while the players alternate.
        var (turn, card) = (move % 2, move % 3 == 2 ? 9 : 10);
        var (hand, fire, pawns) = (
            GameStore.GetStack($"stack_p_{turn}").DeepClone(),
            GameStore.GetStack("stack_fire").DeepClone(),
            GameStore.Read("hs.pawns")!.DeepClone()
        );
        // The thrown card goes to the end of the fire and the fire's first card to the end of the
        // hand, so both keep their length and the moves can go on without end.
        var (thrown, dealt) = (hand[0]!, fire[0]!);
        thrown.Remove();
        dealt.Remove();
        (thrown["val"], dealt["val"]) = (card, turn == 0 ? 11 : -1);
        ((JArray)hand).Add(dealt);
        ((JArray)fire).Add(thrown);
        // Player 0 moves the pawn at index 0 and player 1 the one at index 4. A 9 swaps the two
        // positions; otherwise the own pawn goes 12 further on a ring of 76, so that 70 becomes 6.
        var (mine, other) = (pawns[4 * turn]!, pawns[4 - 4 * turn]!);
        (mine["pos"], other["pos"]) = card == 9 ? (other["pos"], mine["pos"]) : (((int)mine["pos"]! + 12) % 76, other["pos"]);
        return
        [
            ("last_thrown", new JObject { ["card"] = card, ["burned"] = false }),
            ($"hs.stacks.stack_p_{turn}.contains_new", hand),
            ("hs.stacks.stack_fire.contains_new", fire),
            ("hs.pawns", pawns),
        ];
    }
}
