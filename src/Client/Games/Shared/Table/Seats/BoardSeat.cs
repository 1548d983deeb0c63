using System.Numerics;

namespace Quorzel;

/// <summary>Seats beside a board, for games that count nothing before their end.</summary>
static class BoardSeat
{
    /// <summary>From the middle of the screen, as far as a seat may be for words to stand beyond it.</summary>
    const float PhraseRoom = 300;

    /// <param name="turnMarkAt">The side of the picture, as a sign, where there is always room for the mark of the player's turn.</param>
    public static SceneObject Build(int screenSeat, bool isPlaying = false, int turnMarkAt = 1)
    {
        var seat = PlayerUI.Seat(screenSeat, isPlaying);
        var player = seat.Get<PlayerUI>()!;
        player.scoreBadge!.ActiveSelf = false;
        player.scoreBadge = null;
        var place = TableLayout.Current.Seats[screenSeat];
        // Bars tell no turn, and beside a picture that is beside a wide table's board there is no room.
        if (!isPlaying || place.BarLength > 0 || TableLayout.Current.IsWide)
            return seat;
        PutBeside(seat.Find("YourTurn")!.Transform, turnMarkAt);
        seat.Find("YourTurn/Mark")!.Transform.Pivot = new(turnMarkAt > 0 ? 0 : 1, 0.5f);
        // What the player says stands on the other side, unless that is the edge of the screen. Then the turn is over, and its mark gone.
        if (place.Side == TableSide.Near)
            PutBeside(seat.Find("PhraseParent")!.Transform, place.Middle.X * turnMarkAt < -PhraseRoom ? turnMarkAt : -turnMarkAt);
        return seat;
    }

    static void PutBeside(Transform part, int side)
    {
        part.AnchoredPosition = new Vector2(side * MathF.Abs(part.AnchoredPosition.X), part.AnchoredPosition.Y);
        part.Pivot = part.Pivot with { X = side > 0 ? 0 : 1 };
    }
}
