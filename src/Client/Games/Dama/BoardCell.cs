using Quorzel.Interface;
using Quorzel.Rules.Boards;
using SkiaSharp;

namespace Quorzel;

/// <summary>A square, what it is marked for, and whether the last move went over it.</summary>
sealed class BoardCell : Component
{
    static readonly SKColor trodden = Theme.Brass.WithAlpha(85),
        taken = DesignConsts.RED.WithAlpha(90);

    Action? click;

    public required Image mark { get; init; }

    /// <summary>Beside the mark.</summary>
    public required Button button { get; init; }

    public required Image trace { get; init; }

    /// <summary>A mark is set as a whole: its picture, and what a click does.</summary>
    public enum Highlight
    {
        Selected,
        Movable,
        Target,
    }

    public static SceneObject Build(Square square)
    {
        var (mark, trace) = (
            new Image { Color = DesignConsts.TRANSPARENT },
            new Image { Color = DesignConsts.TRANSPARENT, TakesRays = false }
        );
        var cell = new BoardCell
        {
            mark = mark,
            trace = trace,
            button = new Button
            {
                Target = mark,
                Interactable = false,
                Tints = Tints.None,
            },
        };
        cell.Clear();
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
        (button.Interactable, mark.TakesRays, click) = (true, true, clicked);
    }

    /// <summary>A press goes through to the board.</summary>
    public void Clear()
    {
        mark.Sprite = null;
        mark.Color = DesignConsts.TRANSPARENT;
        (button.Interactable, mark.TakesRays, click) = (false, false, null);
    }

    /// <summary>The last move went over it.</summary>
    /// <param name="isTaken">And took the man that stood here.</param>
    public void ShowTrace(bool isTaken = false) => trace.Color = isTaken ? taken : trodden;

    public void ClearTrace() => trace.Color = SKColors.Transparent;

    void Click() => click?.Invoke();
}
