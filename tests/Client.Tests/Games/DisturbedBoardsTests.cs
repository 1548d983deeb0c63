/*
 * Plays board games against a local server and checks that lost connections, reloads and a refused
 * move leave no trace on the screen. One test drives each game through a Board, whose subclasses
 * say when a move is possible, list the pieces by the state and by the scene, and make moves by
 * clicks. Both lists use the same wording, such as "piece at 34", so that they can be compared as
 * text. After the disturbed moves the board is made to offer an illegal move, and the screen must
 * again agree with the state once that has been tried.
 */
using System.Numerics;
using Newtonsoft.Json.Linq;
using Quorzel.Games.Dominoes;
using Quorzel.LocalServer;
using Quorzel.Rules.Dominoes;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Client.Tests.Games;

/// <summary>Whatever becomes of a move on its way, the board then looks as the state says, and the game goes on.</summary>
public sealed partial class DisturbedBoardsTests
{
    [Theory]
    [InlineData("Chess", false)]
    [InlineData("Dama", false)]
    [InlineData("Ludo", false)]
    [InlineData("Sheeshbeesh", false)]
    [InlineData("Zadezuza", false)]
    [InlineData("DominoesPartner", false)]
    [InlineData("DominoesPartner", true)]
    public async Task Nothing_is_left_of_a_disturbance(string game, bool isOlder)
    {
        // With answers held back for 1.5 seconds, the drops at 0 and 0.4 seconds come before the
        // answer to a move, and the one at 1.7 seconds comes after it.
        await using var server = await LocalServerHost.StartAsync(
            FastServer.Options() with
            {
                AnswerDelay = TimeSpan.FromSeconds(1.5),
                OpponentPause = TimeSpan.FromSeconds(3),
                Settings = new(FastServer.Settings) { ["use_new_dominoes_game"] = !isOlder },
            }
        );
        using var host = new PlayingHost(server, new MemoryDisk(), small: true);
        host.ComeHome();
        Quorzel.Home.HomeHub.SetCurrentGame(game);
        OurWebSocket.Instance!.Send(
            "engine",
            "play_now",
            [
                0,
                game,
                new JObject
                {
                    ["game_options"] = new JObject { ["play_timeout"] = 300, ["chess_player_time"] = 3600 },
                },
            ]
        );
        host.Click("Start");
        Board board = game switch
        {
            "Chess" => new ChessPieces(),
            "Dama" => new DamaMen(),
            "Ludo" => new LudoPawns(),
            "Sheeshbeesh" => new TawlaPawns(),
            "Zadezuza" => new Marbles(),
            _ => new Tiles(),
        };

        // True from the request for a reload until a state is set. Without it AssertBoard could
        // accept the old state, which stays readable while the new one is under way.
        var isAwaited = false;
        GameStore.OnReloadGame.Add(_ => isAwaited = true);
        GameStore.OnSetGS.Add(_ => isAwaited = false);
        // The first entry does nothing, so that a plain move is checked before the disturbed ones.
        foreach (
            var disturb in (Action[])
                [() => { }, () => server.Control.Drop(), () => Drop(0.4), () => Drop(1.7), () => GameStore.ReloadGame(false)]
        )
        {
            AssertBoard();
            board.Move(host);
            disturb();
            // Leaves time for a drop to be noticed, as IsOpen could otherwise still be true from
            // before it.
            host.Seconds(0.2);
            host.Until(() => OurWebSocket.Instance!.IsOpen, "the connection", 60);
            // Five seconds outlast one answer delay and one opponent pause together, 1.5 + 3 =
            // 4.5.
            host.Seconds(5);
        }
        AssertBoard();
        // Matters for dominoes, where a tile that fits neither end must be held first. The other
        // boards keep the default MayCheat and skip the loop.
        while (!board.MayCheat)
        {
            board.Move(host);
            host.Seconds(5);
            AssertBoard();
        }
        // Changes the client's store alone. The move that follows is then offered on the screen,
        // while the server still judges it by its own state.
        board.Cheat();
        board.Move(host);
        host.Seconds(5);
        AssertBoard();

        void AssertBoard()
        {
            host.Until(() => !isAwaited && board.MayMove, "the player's turn", 120);
            host.Seconds(1);
            // The older dominoes tell how the last round has ended.
            PopupsScheduler.DismissAll();
            // Both lists are sorted before they are joined, because the scene and the state may
            // name the same pieces in a different order.
            host.UntilSame(() => string.Join(", ", board.InState.Order()), () => string.Join(", ", board.Shown.Order()), "the board");
        }

        void Drop(double after)
        {
            host.Seconds(after);
            server.Control.Drop();
        }
    }

    abstract class Board
    {
        public abstract bool MayMove { get; }

        /// <summary>What lies where, by the state and on the screen.</summary>
        public abstract IEnumerable<string> InState { get; }

        public abstract IEnumerable<string> Shown { get; }

        public abstract void Move(TestHost host);

        /// <summary>There is something that the server would refuse.</summary>
        public virtual bool MayCheat => true;

        /// <summary>Lets the client believe that it may do what the server refuses.</summary>
        public abstract void Cheat();

        /// <summary>
        /// Puts one value into the client's store without sending anything from here. The path is
        /// gathered from the trailing arguments, so Tell(moves, "legal_moves") makes ["change",
        /// ["legal_moves"], moves].
        /// </summary>
        protected static void Tell(JToken value, params JArray path) =>
            GameStore.UpdateKeys([new JArray("change", path, value)], silent: true, fromRecording: false);
    }

    /// <summary>
    /// An 8 by 8 board kept in the state under the given key. An empty square has no values, and a
    /// taken one has its piece's mark at index 2. Each legal move is [from, [to, ...]], with
    /// squares written as [row, column].
    /// </summary>
    abstract class Squares(string key) : Board
    {
        /// <summary>
        /// The last condition also holds when there is no ChessBoard instance, so it does not hold
        /// back a game without one.
        /// </summary>
        public override bool MayMove =>
            GameStore.IsMyTurn()
            && GameStore.InState("in_hand")
            && GameStore.Read("legal_moves") is JArray { Count: > 0 }
            && ChessBoard.Instance is not { AwaitsAnswer: true };

        public override IEnumerable<string> InState =>
            from row in Enumerable.Range(0, 8)
            from column in Enumerable.Range(0, 8)
            where GameStore.Read(key)![row]![column]!.HasValues
            select $"{GameStore.Read(key)![row]![column]![2]} at {row}{column}";

        protected abstract string NameOf(JToken square);

        /// <summary>
        /// Takes the last legal move and its first target. After Cheat the list has a single entry
        /// with a single target, so the same two clicks make the false move.
        /// </summary>
        public override void Move(TestHost host)
        {
            var move = GameStore.Read("legal_moves")!.Last!;
            host.Click(NameOf(move[0]!));
            host.Click(NameOf(move[1]![0]!));
        }

        public override void Cheat()
        {
            var move = GameStore.Read("legal_moves")!.Last!;
            // The target must be empty and not already offered for this piece. The comparer is
            // needed because two JArrays with equal contents are otherwise different objects to
            // Contains.
            var free = (
                from row in Enumerable.Range(0, 8)
                from column in Enumerable.Range(0, 8)
                let square = new JArray(row, column)
                where !GameStore.Read(key)![row]![column]!.HasValues && !move[1]!.Contains(square, JToken.EqualityComparer)
                select square
            ).First();
            Tell(new JArray { new JArray(move[0]!, new JArray { free }) }, "legal_moves");
        }
    }

    sealed class ChessPieces() : Squares("board")
    {
        /// <summary>
        /// A piece that is not exactly on its square's place is left out. One that is stuck halfway
        /// is therefore missing from the list, and the comparison with the state fails.
        /// </summary>
        public override IEnumerable<string> Shown =>
            ChessBoardController
                .Instance!.pieces.Values.Where(piece => !piece.IsCaptured && At(piece) == ChessBoard.PlaceOf(piece.currentSquare))
                .Select(piece => $"{piece.value} at {piece.currentSquare.Row}{piece.currentSquare.Column}");

        protected override string NameOf(JToken square) => $"Square{square[0]}{square[1]}";

        static Vector2 At(Component item) => new(item.Transform.LocalPosition.X, item.Transform.LocalPosition.Y);
    }

    sealed class DamaMen() : Squares("table")
    {
        // Until a move is answered, nothing is marked.
        public override bool MayMove => base.MayMove && Scenes.FindAll<BoardCell>().Any(cell => cell.button.Interactable);

        /// <summary>
        /// The square is taken from where the pawn really lies: the name of the cell within 0.01 of
        /// it. First throws when there is no such cell, so the pawns must be at rest.
        /// </summary>
        public override IEnumerable<string> Shown =>
            Scenes
                .FindAll<BoardPawn>()
                .Select(pawn =>
                    $"{pawn.id} at {Scenes.FindAll<BoardCell>().First(cell => Vector3.Distance(cell.Transform.Position, pawn.Transform.Position) < 0.01f).Object.Name}"
                );

        protected override string NameOf(JToken square) => $"{square[0]}{square[1]}";
    }

    /// <summary>On either table.</summary>
    sealed class Tiles : Board
    {
        public override bool MayMove => GameStore.IsMyTurn() && GameStore.InState("in_hand") && Playable.Any();

        /// <summary>
        /// A laid tile may be stored either way round, so its ends are sorted first: 5-2 and 2-5
        /// both become the tile 2-5, as on the screen.
        /// </summary>
        public override IEnumerable<string> InState =>
            DominoesHelper
                .TilesOf(GameStore.GetMyIndex())
                .Select(tile => $"held {tile.Face!.Value.Value}")
                .Concat(
                    DominoesHelper.Chain().Select(tile => $"laid {new Tile(Math.Min(tile.A, tile.B), Math.Max(tile.A, tile.B)).Value}")
                );

        public override IEnumerable<string> Shown => Seen.Select(tile => $"{(IsHeld(tile) ? "held" : "laid")} {FaceOf(tile)!.Value.Value}");

        /// <summary>
        /// Tiles whose sprite matches no known face are left out.
        /// </summary>
        static IEnumerable<DominoTile> Seen => Scenes.FindAll<DominoTile>(includeInactive: false).Where(tile => FaceOf(tile) is not null);

        static IEnumerable<DominoTile> Playable => Seen.Where(tile => IsHeld(tile) && tile.IsValidPlay);

        /// <summary>
        /// The place is worked out once, before the first click, so that both clicks hit the same
        /// point even if the tile moves. If PreviewLeft is there afterwards, a side has still to be
        /// chosen, and the left one is taken.
        /// </summary>
        public override void Move(TestHost host)
        {
            Place place = Camera.WorldToScreen(Playable.First().Transform.Position);
            host.Click(place);
            host.Click(place);
            host.Seconds(0.1);
            if (Scenes.Find("PreviewLeft") is { } preview)
                host.Click(Camera.WorldToScreen(preview.Transform.Position));
        }

        public override bool MayCheat => Unfit.Any();

        /// <summary>
        /// Held tiles that match neither open end. With ends 3 and 5, the tile 6-2 is listed and
        /// 3-1 is not. Without ends the list is empty, so MayCheat is false.
        /// </summary>
        static IEnumerable<Tile> Unfit =>
            DominoesHelper.Ends() is var (left, right)
                ? DominoesHelper
                    .TilesOf(GameStore.GetMyIndex())
                    .Select(tile => tile.Face!.Value)
                    .Where(tile => !tile.Has(left) && !tile.Has(right))
                : [];

        /// <summary>
        /// Replaces the chain by one double of the unfit tile's higher number. For 6-2 it becomes
        /// [[6,6]], to which that tile fits.
        /// </summary>
        public override void Cheat()
        {
            var end = Unfit.First().High;
            Tell(Json.Parse($"[[{end},{end}]]"), "chain");
        }

        /// <summary>
        /// Told by height: what lies below the player's own seat is in the hand, the rest is on the
        /// table.
        /// </summary>
        static bool IsHeld(DominoTile tile) => tile.Transform.Position.Y < Scenes.Find("Player0Playing")!.Transform.Position.Y;

        /// <summary>
        /// Recognises a tile by the sprite it shows, not by its data. The cast to a nullable type
        /// makes FirstOrDefault give null when nothing matches, instead of a default Tile that
        /// could pass for a real one.
        /// </summary>
        static Tile? FaceOf(DominoTile tile) =>
            Tile
                .All.Cast<Tile?>()
                .FirstOrDefault(face => Resources.Load<Sprite>($"Dominoes/tile-{face!.Value.High}-{face.Value.Low}") == tile.Face.Sprite);
    }
}
