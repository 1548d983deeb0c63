using System.Numerics;

[assembly: Template<Quorzel.ChessTable>("Scenes/Games/Chess")]

namespace Quorzel;

/// <summary>The board, and on each player's side his clock and what he has taken.</summary>
abstract class ChessTable : ITemplate
{
    public static SceneObject Build()
    {
        var board = ChessBoard.Build(new ChessBoardController { Board = ChessBoard.Mark("board-white", ChessOrder.Board) });
        board.Get<ChessBoardController>()!.Board.Size = new(BoardTable.BoardSize / TableLayout.UnitsInWorld);
        var (moveFrom, moveTo) = (
            ChessMark.Build("MoveFrom", "mark-last", ChessOrder.LastMove),
            ChessMark.Build("MoveTo", "mark-last", ChessOrder.LastMove)
        );
        var (checkFrom, checkTo) = (
            ChessMark.Build("CheckFrom", "mark-check", ChessOrder.Check),
            ChessMark.Build("CheckTo", "mark-check", ChessOrder.Check)
        );
        foreach (var mark in new[] { moveFrom, moveTo, checkFrom, checkTo })
            board.Children.Add(mark);
        var world = CardTable.World("World", board);
        world.Transform.AnchoredPosition = BoardTable.Middle;

        var (myTimer, otherTimer) = (ChessClock.Build("MyTimer"), ChessClock.Build("OpponentTimer"));
        var (myTray, otherTray) = (ChessTray.Build("MyTray", isMine: true), ChessTray.Build("OpponentTray", isMine: false));
        (myTimer.Transform.AnchoredPosition, otherTimer.Transform.AnchoredPosition) = (ClockOf(isMine: true), ClockOf(isMine: false));
        (myTray.Transform.AnchoredPosition, otherTray.Transform.AnchoredPosition) = (TrayOf(isMine: true), TrayOf(isMine: false));
        var controller = new ChessGameUI
        {
            chessBoard = board.Get<ChessBoard>()!,
            myTimer = myTimer.Get<ChessClock>()!,
            opponentTimer = otherTimer.Get<ChessClock>()!,
            deadPawnsPlayer0 = myTray.Get<ChessTray>()!,
            deadPawnsPlayer1 = otherTray.Get<ChessTray>()!,
            moveFromMarker = moveFrom.Get<ChessMark>()!,
            moveToMarker = moveTo.Get<ChessMark>()!,
            checkFromMarker = checkFrom.Get<ChessMark>()!,
            checkToMarker = checkTo.Get<ChessMark>()!,
        };
        return SeatedTable.Build("Chess", world, controller, myTimer, otherTimer, myTray, otherTray);
    }

    static Vector2 ClockOf(bool isMine) => BoardTable.AfterName(isMine, inRow: -8, below: 200);

    static Vector2 TrayOf(bool isMine) => BoardTable.AfterName(isMine, inRow: 334, below: 310);
}
