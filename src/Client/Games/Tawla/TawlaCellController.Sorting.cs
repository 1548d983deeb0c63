using System.Numerics;
using Newtonsoft.Json.Linq;

namespace Quorzel;

// How the pawns lie: in a column from the edge of the board, squeezed when it gets long, and side by side in a box.
sealed partial class TawlaCellController
{
    /// <summary>Neighbours in a column overlap by a hair.</summary>
    const float spacing = -0.02f;

    const float decreasingValue = 0.18f;
    const int FirstOrder = 4,
        LongColumn = 5,
        LengthOfLong = 4;

    static readonly float e = TawlaPawnController.Large.Y / 2;

    Vector2 Middle => Transform.AnchoredPosition;

    float HalfHeight => boxCollider2D.Size.Y / 2;

    /// <summary>The direction in which the column grows.</summary>
    int Growth => isItUpper ? -1 : 1;

    float Edge => Middle.Y - Growth * HalfHeight;

    /// <summary>The end of a column of so many pawns.</summary>
    float GetLastPawnBoundsPos(int count) => Edge + Growth * 2 * e * count - spacing * count;

    /// <summary>The pawn of the last move, as long as it has not been drawn here.</summary>
    bool IsItFromOtherCell(TawlaPawnController pawn, JObject? lastMove) =>
        (int?)lastMove?["pawn_id"] == pawn.ID && pawn.CellIndex != -1 && pawn.CellIndex != Index;

    void Sort(JArray ids, bool isRestoring)
    {
        var lastMove = isRestoring ? null : GameStore.Read("last_move") as JObject;
        for (var place = 0; place < ids.Count; place++)
        {
            var pawn = TawlaBoardController.ins.pawns[(int)ids[place]];
            var hasCome = IsItFromOtherCell(pawn, lastMove);
            var target = isItContainer ? PlaceInBox(place) : PlaceInColumn(place, ids.Count);
            if (hasCome)
                pawn.Sound = isItContainer ? TawlaSounds.PlayMovePawnOut : TawlaSounds.PlayMovePawn;
            pawn.SetSprite(
                isItContainer,
                isItContainer ? TawlaBoardController.GetSmallPawnSprite(Index) : TawlaBoardController.GetLargePawnSprite(pawn.ID)
            );
            pawn.SetSortingOrder(2 * place + FirstOrder);
            pawn.MoveToPosLinear(Index, hasCome && !isItContainer ? [.. Landings(lastMove!), target] : [target]);
            if (isRestoring)
                pawn.Arrive();
        }
    }

    Vector2 PlaceInBox(int place) =>
        firstPawnPos!.AnchoredPosition + Object.Get<TawlaCellContainerPos>()!.Shown - new Vector2(decreasingValue * place, 0);

    Vector2 PlaceInColumn(int place, int count) => new(Middle.X, Edge + Growth * (e + place * (2 * e + GapFor(count))));

    /// <summary>Up to five pawns are squeezed only if they would leave the point; more are as long as four.</summary>
    float GapFor(int count)
    {
        var bound = GetLastPawnBoundsPos(count);
        var limit = count > LongColumn ? GetLastPawnBoundsPos(LengthOfLong) : Middle.Y + Growth * HalfHeight;
        return (bound - limit) * Growth > 0 ? (Growth * (limit - bound) + spacing * (count - 1)) / (count - 1) : spacing;
    }

    /// <summary>Where the next pawn would lie: behind the others, or in place of the one that it takes.</summary>
    public Vector2 NextPlace(bool takes = false)
    {
        var count = takes ? 0 : GetCellCount();
        return PlaceInColumn(count, count + 1);
    }

    /// <summary>The same on the column as it lies now: a long one only closes up once the pawn has come.</summary>
    Vector2 NextOnTop(bool takes)
    {
        var count = takes ? 0 : GetCellCount();
        return count < LongColumn ? NextPlace(takes) : PlaceInColumn(count - 1, count) + new Vector2(0, Growth * e);
    }

    /// <summary>On top of what lies between the move's ends.</summary>
    static IEnumerable<Vector2> Landings(JObject lastMove) =>
        (lastMove["path"] ?? new JArray()).Skip(1).SkipLast(1).Select(static cell => TawlaBoardController.ins.cells[(int)cell].NextPlace());
}
