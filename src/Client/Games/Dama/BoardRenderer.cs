using System.Numerics;
using Newtonsoft.Json.Linq;
using Quorzel.Rules.Boards;

namespace Quorzel;

/// <summary>Keeps every man where the state has it, and marks those that the player may move.</summary>
sealed class BoardRenderer : StateWidget, IClickHandler
{
    readonly Dictionary<int, BoardPawn> pawns = [];

    /// <summary>The moves that are marked, or were until the player chose one of them.</summary>
    JArray marked = [];

    /// <summary>Whoever moved last. A man that takes several in a row leaves one trace.</summary>
    BoardPawn? mover;

    bool boardRotated;

    protected override string[] events { get; } =
    ["change:gs", "change:gs:table", "change:gs:board", "change:gs:legal_moves", "change:gs:state", "change:gs:players_info"];

    /// <summary>By row and column.</summary>
    public required BoardCell[] cells { get; init; }

    public override void Change()
    {
        RotateBoard();
        if (GameStore.Read("table") is JArray { Count: > 0 } table)
            MovePawns(table);
        HighlightAllLegalMoves();
    }

    /// <summary>A man was pressed that may not move: those beckon that may, and whoever has to take is told.</summary>
    public void OnPointerClick(PointerEvent pointer)
    {
        var place = Transform.ToLocal(Pointer.WorldPosition);
        var pressed = pawns.Values.FirstOrDefault(pawn =>
            Vector3.Distance(pawn.Transform.LocalPosition, place) < BoardTable.SquareSize / 2
        );
        if (pressed == null || !pressed.IsMine)
            return;
        if (marked.Any(BoardHelpers.Takes))
            ToastMessage.ShowText(I18n.T("dama.must_take"));
        foreach (var move in marked)
            pawns.Values.First(pawn => pawn.Square == move[0]!.ToSquare()).Beckon();
    }

    protected override void Restore()
    {
        foreach (var pawn in pawns.Values)
            pawn.Object.DestroyNow();
        pawns.Clear();
        ClearTrace();
        DeHighlightAll();
        marked = [];
        Change();
    }

    /// <summary>Players have their own men below. They may sit down when the board is already set.</summary>
    void RotateBoard()
    {
        var isFar = GameStore.GetMyIndex() == 1;
        if (isFar == boardRotated)
            return;
        boardRotated = isFar;
        LayCells();
        foreach (var pawn in pawns.Values)
            Place(pawn);
    }

    public void LayCells()
    {
        for (byte index = 0; index < Square.Count; index++)
            cells[index].Transform.AnchoredPosition = PlaceOf(new(index));
    }

    void MovePawns(JArray table)
    {
        var gone = pawns.Keys.ToHashSet();
        for (byte index = 0; index < Square.Count; index++)
        {
            var square = new Square(index);
            if (
                table.ElementAtOrDefault(square.Row) is not JArray row
                || row.ElementAtOrDefault(square.Column) is not JArray { Count: > 0 } token
            )
                continue;
            var id = BoardHelpers.GetPawnId(token);
            gone.Remove(id);
            if (!pawns.TryGetValue(id, out var pawn))
                InitializePawn(square, token);
            else if (pawn.Square != square)
                MovePawn(pawn, square, token);
        }
        foreach (var id in gone)
        {
            CellOf(pawns[id].Square).ShowTrace(isTaken: true);
            pawns[id].KillPawn();
            pawns.Remove(id);
        }
    }

    void InitializePawn(Square square, JToken token)
    {
        var id = BoardHelpers.GetPawnId(token);
        var item = BoardPawn.Build(id, (int)token[0]!, BoardHelpers.GetPawnSprite(token));
        Object.Children.Add(item);
        var pawn = pawns[id] = item.Get<BoardPawn>()!;
        pawn.Square = square;
        Place(pawn);
    }

    void MovePawn(BoardPawn pawn, Square square, JToken token)
    {
        if (mover != pawn)
            ClearTrace();
        mover = pawn;
        CellOf(pawn.Square).ShowTrace();
        CellOf(square).ShowTrace();
        pawn.Square = square;
        pawn.Animate(PlaceOf(square), BoardHelpers.GetPawnSprite(token));
    }

    /// <summary>Leaves the marks alone, and with them what the player has selected, as long as the moves are the same.</summary>
    void HighlightAllLegalMoves()
    {
        var moves = BoardHelpers.LegalMoves();
        if (JToken.DeepEquals(moves, marked))
            return;
        marked = moves;
        HighlightMovable();
    }

    void HighlightMovable()
    {
        DeHighlightAll();
        foreach (var move in marked)
            CellOf(move[0]!).Mark(BoardCell.Highlight.Movable, () => HighlightLegalMoves(move));
    }

    /// <summary>Selects a man.</summary>
    void HighlightLegalMoves(JToken move)
    {
        HighlightMovable();
        var from = move[0]!;
        CellOf(from).Mark(BoardCell.Highlight.Selected, () => HighlightLegalMoves(move));
        foreach (var to in move[1]!)
            CellOf(to).Mark(BoardCell.Highlight.Target, () => Send(from, to));
    }

    void Send(JToken from, JToken to)
    {
        DeHighlightAll();
        BoardHelpers.Send(from, to);
    }

    void DeHighlightAll()
    {
        foreach (var cell in cells)
            cell.Clear();
    }

    void ClearTrace()
    {
        foreach (var cell in cells)
            cell.ClearTrace();
        mover = null;
    }

    void Place(BoardPawn pawn)
    {
        Tweens.Kill(pawn.Transform, complete: true);
        pawn.Transform.AnchoredPosition = PlaceOf(pawn.Square);
    }

    BoardCell CellOf(Square square) => cells[square.Index];

    BoardCell CellOf(JToken place) => CellOf(place.ToSquare());

    /// <summary>The far player sees the rows the other way round, and the columns as they are.</summary>
    Vector2 PlaceOf(Square square) =>
        BoardTable.PlaceOf(boardRotated ? new(Square.Side - 1 - square.Row, square.Column) : square, isTurned: false)
        * BoardTable.SquareSize;
}
