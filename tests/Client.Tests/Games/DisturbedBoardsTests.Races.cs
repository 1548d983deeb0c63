/*
 * Lets the tests of disturbed boards handle three racing games alike. Each nested Board tells
 * where the pawns are by the state and where they are drawn, both in the same wording, whether the
 * player may act, and how to take one step by mouse. Cheat uses Pretend to change only what the
 * client holds, so that it believes in something the server has not said.
 */
using System.Numerics;
using Newtonsoft.Json.Linq;
using Quorzel.Games.Cards;
using Quorzel.Games.Zadezuza;

namespace Quorzel.Client.Tests.Games;

// The boards on which pawns race home.
public sealed partial class DisturbedBoardsTests
{
    /// <summary>Lets the client believe it, and has the table drawn again.</summary>
    static void Pretend(params (string Path, JToken Value)[] changes) =>
        GameStore.UpdateKeys(
            [.. changes.Select(change => new JArray("change", new JArray(change.Path.Split('.')), change.Value))],
            silent: false,
            fromRecording: false
        );

    /// <summary>
    /// The cell is the one the client has noted for the pawn, and it is reported only if the pawn
    /// is also drawn there, within 0.01. A pawn noted on 17 but left elsewhere reads "3 at no
    /// place", which matches no line of the state.
    /// </summary>
    static string Seen(int pawn, int cell, Component item, Vector2 place) =>
        $"{pawn} at {(Vector2.Distance(item.Transform.AnchoredPosition, place) < 0.01f ? cell : "no place")}";

    sealed class LudoPawns : Board
    {
        static LudoDiceController Die => Scenes.FindFirst<LudoDiceController>()!;

        static LudoPawn? Movable =>
            LudoBoardController.Instance.pawns.FirstOrDefault(pawn => pawn.collider2D.Enabled && pawn.validMoves.Length > 0);

        /// <summary>
        /// The player can act either by moving a pawn or by throwing a die that lies idle. While it
        /// rolls and no pawn is free, there is nothing to do.
        /// </summary>
        public override bool MayMove =>
            GameStore.InState("in_hand")
            && GameStore.IsMyTurn()
            && (Movable != null || Die.currentState == LudoDiceController.DiceState.Idle);

        public override IEnumerable<string> InState => GameStore.Read("hs.pawns")!.Select((cell, pawn) => $"{pawn} at {cell}");

        public override IEnumerable<string> Shown =>
            LudoBoardController.Instance.pawns.Select(pawn =>
                Seen(pawn.pawnID, pawn.currentCell, pawn, LudoBoardController.Instance.PlaceOf(pawn.currentCell))
            );

        public override void Move(TestHost host)
        {
            var pawn = Movable;
            if (pawn == null)
            {
                host.Click(Die);
                return;
            }
            host.Click(pawn);
            // If a die is still offered after the click on the pawn, the first one is chosen to
            // complete the move.
            if (Scenes.Find("Die0") is { IsActive: true } die)
                host.Click(die);
        }

        /// <summary>
        /// Pawns are numbered in fours by player, so index 2 offers pawn 8. The move is built on a
        /// 7, which no die shows.
        /// </summary>
        public override void Cheat() =>
            Pretend(
                (
                    "valid_moves",
                    Json.Parse($$"""[{"pawn_id":{{4 * GameStore.GetMyIndex()}},"pawn_valid_dices":[7],"pawn_invalid_dices":[]}]""")
                )
            );
    }

    sealed class TawlaPawns : Board
    {
        static TawlaBoardController Table => TawlaBoardController.ins;

        /// <summary>
        /// Without permission to move there is no source, and Move then falls back to the roll.
        /// </summary>
        static JObject? Source => TawlaBoardController.CanMove ? GameStore.Read("valid_moves")!.FirstOrDefault() as JObject : null;

        public override bool MayMove => Source is not null || Scenes.Find("Roll") is { IsActive: true };

        /// <summary>
        /// The lists of killed pawns follow the board, so their cell numbers run on from its last
        /// cell.
        /// </summary>
        public override IEnumerable<string> InState =>
            GameStore
                .Read("board")!
                .Concat(GameStore.Read("killed_pawns")!)
                .SelectMany((pawns, cell) => pawns.Select(pawn => $"{pawn} at {cell}"));

        public override IEnumerable<string> Shown => Table.pawns.Select(pawn => Seen(pawn.ID, pawn.CellIndex, pawn, pawn.CurrentPos));

        public override void Move(TestHost host)
        {
            if (Source is not { } source)
            {
                host.Click("Roll");
                return;
            }
            // A source that is not a number stands for the graveyard, from which a killed pawn
            // comes back.
            host.Click(source["cell_index"]!.Type == JTokenType.Integer ? Table.cells[(int)source["cell_index"]!] : Table.graveyard[0]);
            host.Click(Table.cells[(int)source["cell_valid_moves"]![0]!["destination"]!]);
        }

        public override void Cheat()
        {
            // Finds the first cell whose last pawn is the player's. The invented step goes one
            // cell further, from 5 to 6, and from 24 round to 1.
            var mine = GameStore
                .Read("board")!
                .ToList()
                .FindIndex(pawns => pawns.Any() && TawlaBoardController.IsItMyPawn((int)pawns.Last!));
            // The board goes in as an unchanged copy, so the pawns stay where they are and only
            // the roll and the offered move are untrue.
            Pretend(
                ("valid_roll", false),
                ("board", GameStore.Read("board")!.DeepClone()),
                (
                    "valid_moves",
                    Json.Parse($$"""[{"cell_index":{{mine}},"cell_valid_moves":[{"destination":{{mine % 24 + 1}},"dices_values":[7]}]}]""")
                )
            );
        }
    }

    sealed class Marbles : Board
    {
        static ZadezuzaManager Table => ZadezuzaManager.Instance;

        static ZadezuzaMarble? Selectable => Table.Marbles.FirstOrDefault(marble => marble.selectable);

        static PlayableCard? Playable =>
            Scenes.FindAll<PlayableCard>().FirstOrDefault(card => card.interactable && card.Object.Parent?.Name == "Hand");

        public override bool MayMove =>
            GameStore.InState("in_hand")
            && GameStore.IsMyTurn()
            && (Playable != null || Selectable != null || Scenes.Find("Option0") is not null);

        public override IEnumerable<string> InState => GameStore.Read("hs.pawns")!.Select(pawn => $"{pawn["id"]} at {pawn["pos"]}");

        public override IEnumerable<string> Shown =>
            Table.Marbles.Select(marble => Seen(marble.PawnId, marble.CurrentPos, marble, Table.PlaceOf(marble.CurrentPos)));

        public override void Move(TestHost host)
        {
            var card = Playable;
            if (card != null)
            {
                // Worked out once, so that both clicks land on the same point even if the card
                // shifts after the first.
                Place place = Camera.WorldToScreen(card.Transform.Position);
                host.Click(place);
                host.Click(place);
            }
            else if (Scenes.Find("Option0") is { } option)
            {
                host.Click(option);
            }
            else if (Selectable != null)
            {
                host.Click(Camera.WorldToScreen(Selectable.Transform.Position));
            }
            // The chooser exists even while it is closed, shrunk to nothing, so its scale tells
            // whether a marble must still be picked.
            if (Scenes.Find("MarbleChooser")!.Transform.LocalScale.X > 0)
                host.Click("Pick0");
        }

        /// <summary>
        /// One flag is enough here, with no invented move as on the other two boards.
        /// </summary>
        public override void Cheat() => Pretend(("hs.next_should_burn", true));
    }
}
