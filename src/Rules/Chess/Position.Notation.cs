/*
 * Builds a position from its text form. The pieces go in through Put, which also keeps the
 * placement key and the kings' squares; the other fields are then set directly.
 */
using System.Globalization;
using Quorzel.Rules.Boards;

namespace Quorzel.Rules.Chess;

public partial struct Position
{
    public static Position Start { get; } = Read("rnbqkbnr/pppppppp/8/8/8/8/PPPPPPPP/RNBQKBNR w KQkq -");

    /// <summary>Reads the usual notation: rows from black's side, who is to move, castling, a square leapt over, and the quiet moves.</summary>
    public static Position Read(string notation)
    {
        var (parts, position, square) = (notation.Split(' '), new Position(), 0);
        foreach (var letter in parts[0])
        {
            if (char.IsDigit(letter))
                square += letter - '0';
            else if (letter != '/')
                position.Put(new((byte)square++), new(Piece.KindOf(letter), char.IsUpper(letter) ? Side.White : Side.Black));
        }
        position.Turn = parts[1] == "w" ? Side.White : Side.Black;
        // The order of the letters gives the bits that RightsAt uses: K is 1, Q 2, k 4, q 8.
        for (var right = 0; right < 4; right++)
            position.castling |= (byte)(parts[2].Contains("KQkq"[right], StringComparison.Ordinal) ? 1 << right : 0);
        // A lone "-" doesn't fit the pattern, so leapt stays null; "e3" gives row 5, column 4.
        if (parts[3] is [var column, var row])
            position.leapt = new Square('8' - row, column - 'a');
        if (parts.Length > 4)
            position.QuietMoves = int.Parse(parts[4], CultureInfo.InvariantCulture);
        return position;
    }
}
