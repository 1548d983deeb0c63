using Quorzel.Rules.Boards;

[assembly: Template<Quorzel.DamaBoard>("InGame/Boards/DamaBoard")]

namespace Quorzel;

abstract class DamaBoard : ITemplate
{
    public static SceneObject Build()
    {
        SceneObject[] cells = [.. Enumerable.Range(0, Square.Count).Select(index => BoardCell.Build(new((byte)index)))];
        var renderer = new BoardRenderer { cells = [.. cells.Select(cell => cell.Get<BoardCell>()!)] };
        var board = new SceneObject("Board")
        {
            Transform = { AnchoredPosition = BoardTable.Middle, Size = new(BoardTable.BoardSize) },
            Components =
            {
                new Image { Sprite = Resources.Load<Sprite>("InGame/Boards/dama") },
                renderer,
            },
        };
        foreach (var cell in cells)
            board.Children.Add(cell);
        renderer.LayCells();
        var counter = DamaIdleMoves.Build();
        counter.Transform.AnchoredPosition = BoardTable.AfterName(isMine: true, inRow: 300, below: 200);
        // As wide as the room beside a board that takes the whole height.
        if (TableLayout.Current.IsWide)
            counter.Transform.LocalScale = new(0.85f);
        return new SceneObject("DamaBoard") { Children = { board, counter } };
    }
}
