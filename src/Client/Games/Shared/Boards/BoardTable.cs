using System.Numerics;
using Newtonsoft.Json.Linq;
using Quorzel.Rules.Boards;

namespace Quorzel;

/// <summary>The table of games on a board of eight by eight: one player below the board, the other above it.</summary>
public static class BoardTable
{
    /// <summary>The board with its frame, and one of its squares.</summary>
    public const float BoardSize = 1040, SquareSize = 120;

    /// <summary>The middle of the board.</summary>
    public static Vector2 Middle => new(0, 86);

    /// <summary>How far above and below that there is room for clocks and the like.</summary>
    public const float BesideBoard = 592;

    public static TableLayout Arrange(TableLayout usual) => usual with
    {
        Cloth = new(Middle.X, Middle.Y, 1320, 1554),
        Shape = "-near",
        Seats = [usual.Seats[0] with { Middle = new(0, -657) }, usual.Seats[1], usual.Seats[2] with { Middle = new(0, 834) }, usual.Seats[3]],
    };

    /// <summary>Counted from the middle of the board, in squares.</summary>
    /// <param name="isTurned">As the player of the far side sees it.</param>
    public static Vector2 PlaceOf(Square square, bool isTurned) =>
        new Vector2(square.Column - 3.5f, 3.5f - square.Row) * (isTurned ? -1 : 1);

    /// <summary>Reads [row, column].</summary>
    public static Square ToSquare(this JToken place) => new((int)place[0]!, (int)place[1]!);

    public static JArray ToJson(this Square square) => [square.Row, square.Column];
}
