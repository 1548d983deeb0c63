using System.Numerics;
using Quorzel.Interface;
using Quorzel.Rules.Boards;
using SkiaSharp;

namespace Quorzel;

/// <summary>The squares, the selected piece, and where it may go.</summary>
sealed class ChessBoard : Component
{
    /// <summary>In units of the world.</summary>
    public const float SquareSide = BoardTable.SquareSize / TableLayout.UnitsInWorld;

    static readonly PerRun<ChessBoard?> latest = new(() => null);

    [ReturnsAlive]
    public static ChessBoard? Instance => latest.Value.OrNull();

    /// <summary>Row by row.</summary>
    public required ChessSquare[] board { get; init; }

    /// <summary>Around the selected piece, and on the square that a dragged one is over.</summary>
    public required SpriteRenderer selectedFrame { get; init; }
    public required SpriteRenderer toFrame { get; init; }

    /// <summary>Shows below a finger where it points.</summary>
    public required SpriteRenderer Marker { get; init; }

    static bool IsTurned => ChessHelpers.MyColor == "b";

    public static SKColor legalSelectedColor => new(0xFF1B7352);

    public static SKColor ilegalSelectedColor => new(0xFFAE2840);

    public ChessPiece? selectedPiece { get; private set; }

    public Square selectedSquare { get; private set; }

    public List<ChessSquare> squareLegalMoves { get; private set; } = [];

    /// <summary>While a piece is dragged, the back key means it, and not the table.</summary>
    public ClosedByBackKey BackKey { get; private set; } = null!;

    /// <summary>A move has been sent, and the state does not know it yet.</summary>
    public bool AwaitsAnswer { get; set; }

    public static SceneObject Build(ChessBoardController controller)
    {
        ChessSquare[] squares = new ChessSquare[Square.Count];
        var board = new ChessBoard
        {
            board = squares,
            selectedFrame = Mark("mark-selected"),
            toFrame = Mark("mark-drop"),
            Marker = Mark("mark-finger"),
        };
        board.Marker.Size *= 2;
        var item = new SceneObject("Board")
        {
            Components = { controller.Board, board, controller },
            Children = { Place("Selected", board.selectedFrame), Place("To", board.toFrame), Place("Finger", board.Marker) },
        };
        for (byte index = 0; index < Square.Count; index++)
        {
            var square = ChessSquare.Build(new(index), SquareSide);
            squares[index] = square.Get<ChessSquare>()!;
            item.Children.Add(square);
        }
        return item;
    }

    /// <summary>A mark as large as a square.</summary>
    public static SpriteRenderer Mark(string picture, int order = ChessOrder.Selection) =>
        new()
        {
            Sprite = Resources.Load<Sprite>("Sprites/Chess/" + picture),
            Size = new(SquareSide),
            SortingLayer = SortingLayer.InGame,
            SortingOrder = order,
        };

    public ChessSquare GetSquare(Square square) => board[square.Index];

    /// <summary>As the player sees it, who has his own men below.</summary>
    public static Vector2 PlaceOf(Square square) => BoardTable.PlaceOf(square, IsTurned) * SquareSide;

    /// <summary>The rows between a square and the far edge.</summary>
    public static int RowFromFar(Square square) => IsTurned ? Square.Side - 1 - square.Row : square.Row;

    /// <summary>Puts the squares where the player sees them.</summary>
    public void LaySquares()
    {
        foreach (var square in board)
            square.Transform.LocalPosition = new(PlaceOf(square.indexInArray), 0);
    }

    public static ChessSquare? PointedSquare()
    {
        var point = Pointer.WorldPosition;
        return Colliders.At(new(point.X, point.Y)).Select(hit => hit.Object.Get<ChessSquare>()).FirstOrDefault(square => square != null);
    }

    public void Select(ChessPiece piece, List<ChessSquare> targets)
    {
        (selectedPiece, selectedSquare, squareLegalMoves) = (piece, piece.currentSquare, targets);
        foreach (var target in targets)
            target.PlayAnimation(isTaken: ChessBoardController.Instance!.PieceOn(target.indexInArray) != null);
    }

    public void ShowSelected(SKColor color)
    {
        selectedFrame.Color = color;
        selectedFrame.Transform.LocalPosition = new(PlaceOf(selectedSquare), 0);
        selectedFrame.Object.SetActive(true);
    }

    public void SlideSelectedTo(Square square)
    {
        AwaitsAnswer = true;
        selectedPiece.OrNull()?.SlideTo(PlaceOf(square));
    }

    /// <summary>Nothing is selected any more.</summary>
    public void DisableAllLegalMoves()
    {
        foreach (var target in squareLegalMoves)
            target.PauseAnimation();
        squareLegalMoves = [];
        selectedFrame.Object.SetActive(false);
        selectedPiece.OrNull()?.movement.UnSelectPiece();
        selectedPiece = null;
    }

    protected override void WhenCreated()
    {
        latest.Value = this;
        Object.Components.Add(BackKey = new() { Enabled = false, Close = DisableAllLegalMoves });
    }

    static SceneObject Place(string name, SpriteRenderer mark) => new(name) { ActiveSelf = false, Components = { mark } };
}
