using Quorzel.Interface;
using Quorzel.Rules.Boards;
using SkiaSharp;

namespace Quorzel;

/// <summary>A square, what it is marked for, and whether the last move went over it.</summary>
sealed class BoardCell : Component
{
    const byte Trodden = 60;

    Action? click;

    public required Image mark { get; init; }

    /// <summary>Beside the mark.</summary>
    public required Button button { get; init; }

    public required Image trace { get; init; }

    /// <summary>A mark is set as a whole: its picture, and what a click does.</summary>
    public enum Highlight { Selected, Movable, Target }

    public static SceneObject Build(Square square)
    {
        var (mark, trace) = (new Image { Color = DesignConsts.TRANSPARENT }, new Image { Color = DesignConsts.TRANSPARENT, TakesRays = false });
        var cell = new BoardCell { mark = mark, trace = trace, button = new Button { Target = mark, Interactable = false, Tints = Tints.None } };
        cell.button.Clicked.AddListener(cell.Click);
        var picture = new SceneObject("Trace") { Components = { trace } };
        picture.Transform.Fill(2);
        return new SceneObject($"{square.Row}{square.Column}")
        {
            Transform = { Size = new(BoardTable.SquareSize) },
            Components = { mark, cell.button, cell },
            Children = { picture },
        };
    }

    public void Mark(Highlight kind, Action clicked)
    {
        mark.Sprite = Resources.Load<Sprite>($"InGame/BoardPawns/Highlights/{(int)kind}");
        mark.Color = DesignConsts.WHITE;
        (button.Interactable, click) = (true, clicked);
    }

    public void Clear()
    {
        mark.Sprite = null;
        mark.Color = DesignConsts.TRANSPARENT;
        (button.Interactable, click) = (false, null);
    }

    public void ShowTrace(bool isTrodden) => trace.Color = isTrodden ? Theme.Brass.WithAlpha(Trodden) : SKColors.Transparent;

    void Click() => click?.Invoke();
}
