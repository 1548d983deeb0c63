using Newtonsoft.Json.Linq;
using Quorzel.Rules.Boards;

namespace Quorzel;

/// <summary>Keeps every piece where the state has it.</summary>
sealed class ChessBoardController : StateWidget
{
    const int FirstWhite = 16;

    static readonly PerRun<ChessBoardController?> latest = new(() => null);

    protected override string[] events { get; } = ["change:gs", "change:gs:state", "change:gs:hs:stacks", "change:gs:hs:player_turn"];

    /// <summary>By their numbers. Captured ones stay, hidden.</summary>
    public readonly Dictionary<int, ChessPiece> pieces = [];

    [ReturnsAlive]
    public static ChessBoardController? Instance => latest.Value.OrNull();

    /// <summary>The picture of the board.</summary>
    public required SpriteRenderer Board { get; init; }

    public override void Change()
    {
        if (GameStore.HasChanged("last_move"))
            ChessBoard.Instance!.AwaitsAnswer = false;
        if (GameStore.Read("board") is not JArray board)
        {
            ClearBoard();
            return;
        }
        var cells = CellsOf(board).ToList();
        var isNew = cells.Exists(cell => !pieces.ContainsKey((int)cell.Piece[2]!));
        if (isNew)
            SetPieces(cells);
        foreach (var (square, cell) in cells)
        {
            var piece = pieces[(int)cell[2]!];
            if (piece.name != (string)cell[1]!)
                piece.Promote((string)cell[1]!);
            piece.GoTo(square, atOnce: isNew);
        }
    }

    public ChessPiece? PieceOn(Square square) => pieces.Values.FirstOrDefault(piece => !piece.IsCaptured && piece.currentSquare == square);

    protected override void Restore()
    {
        ChessBoard.Instance!.AwaitsAnswer = false;
        ClearBoard();
        base.Restore();
    }

    protected override void WhenCreated() => latest.Value = this;

    static IEnumerable<(Square Square, JArray Piece)> CellsOf(JArray board) =>
        from row in Enumerable.Range(0, board.Count)
        from column in Enumerable.Range(0, board[row].Count())
        where board[row][column] is JArray { Count: > 0 }
        select (new Square(row, column), (JArray)board[row][column]!);

    /// <summary>All of them anew, and the board turned towards the player.</summary>
    void SetPieces(List<(Square Square, JArray Piece)> cells)
    {
        ClearBoard();
        var isBlack = ChessHelpers.MyColor == "b";
        Board.Sprite = Resources.Load<Sprite>(isBlack ? "Sprites/Chess/board-black" : "Sprites/Chess/board-white");
        ChessBoard.Instance!.LaySquares();
        foreach (var (_, cell) in cells)
        {
            var value = (int)cell[2]!;
            var piece = ChessPiece.Build(value >= FirstWhite ? "w" : "b", (string)cell[1]!, value);
            Object.Children.Add(piece);
            pieces[value] = piece.Get<ChessPiece>()!;
        }
    }

    void ClearBoard()
    {
        ChessBoard.Instance!.DisableAllLegalMoves();
        foreach (var piece in pieces.Values)
            piece.Object.DestroyNow();
        pieces.Clear();
    }
}
