using Newtonsoft.Json.Linq;
using Quorzel.Rules.Boards;

namespace Quorzel;

/// <summary>What the state says of men on a board. Each is [owner, crowned, id].</summary>
static class BoardHelpers
{
    public static int GetPawnId(JToken pawn) => (int)pawn[2]!;

    /// <summary>The pictures are men and then kings, of both owners.</summary>
    public static int GetPawnIndex(JToken pawn) => ((bool)pawn[1]! ? 2 : 0) + ((int)pawn[0]! == 0 ? 0 : 1);

    public static Sprite? GetPawnSprite(JToken pawn) => Resources.Load<Sprite>(PictureOf(GetPawnIndex(pawn)));

    public static string PictureOf(int pawnIndex) => $"InGame/BoardPawns/{GameStore.GetGameModuleName()}/{pawnIndex}";

    public static bool IsMyPawn(int owner) => GameStore.IAmPlaying() && owner % 2 == GameStore.GetMyIndex() % 2;

    /// <summary>What the player may do now: each man's square, and then those that it may go to.</summary>
    public static JArray LegalMoves()
    {
        if (
            !GameStore.InState("in_hand")
            || GameStore.Read("table") is not JArray table
            || GameStore.Read("legal_moves") is not JArray moves
        )
            return [];
        return new(
            moves.Where(move => table[(int)move[0]![0]!][(int)move[0]![1]!] is JArray { Count: > 0 } pawn && IsMyPawn((int)pawn[0]!))
        );
    }

    /// <summary>Whether a piece is taken by a move: then there is one on the way.</summary>
    public static bool Takes(JToken move)
    {
        var (from, to) = (move[0]!.ToSquare(), move[1]![0]!.ToSquare());
        return Lines
            .From(from, Lines.Towards(from, to))
            .TakeWhile(square => square != to)
            .Any(square => GameStore.Read("table")![square.Row]![square.Column]!.HasValues);
    }

    public static void Send(JToken from, JToken to) =>
        GameStore.UpdateGameState(new JObject { ["action"] = "move_pawn", ["step"] = new JArray(from, to) });
}
