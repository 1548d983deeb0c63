using System.Numerics;

namespace Quorzel;

/// <summary>A cell of the mine field: closed, marked with a flag, or open with what lies there.</summary>
public sealed class Cell : Component
{
    public const int UnOpened = -2,
        Mine = -1,
        Empty = 0;

    const float Opening = 0.12f,
        Dropping = 0.16f,
        High = 1.4f;

    public required Image Ground { get; init; }

    /// <summary>A number, a mine or a flag.</summary>
    public required Image Mark { get; init; }

    /// <summary>Like a chessboard, neighbours differ.</summary>
    public required bool IsOther { get; init; }

    /// <summary>What it shows: how many mines touch it, or one of the constants.</summary>
    public int Code { get; private set; } = UnOpened;

    public bool IsFlagged { get; private set; }

    internal static SceneObject Build(int x, int y, float size)
    {
        var (ground, mark) = (new Image { TakesRays = false }, new Image { TakesRays = false, Enabled = false });
        var cell = new Cell
        {
            Ground = ground,
            Mark = mark,
            IsOther = (x + y) % 2 == 1,
        };
        return new SceneObject($"Cell{x}-{y}")
        {
            Transform = { Size = new(size) },
            Components = { ground, cell, new KeptClear() },
            Children =
            {
                new SceneObject("Mark") { Transform = { Size = new(size) }, Components = { mark } },
            },
        };
    }

    /// <param name="animate">Lets it be seen.</param>
    public void UpdateCell(int code, bool animate)
    {
        Code = code;
        if (code != UnOpened)
            IsFlagged = false;
        Draw();
        if (animate)
            Grow(Ground.Object.Transform, 0.8f, Opening);
    }

    public void Flag(bool isFlagged, bool isHeard)
    {
        IsFlagged = isFlagged;
        Draw();
        if (!isHeard)
            return;
        if (!isFlagged)
        {
            MinesweeperHelper.PlaySound("FlagRemove");
            return;
        }
        MinesweeperHelper.PlayVariant("FlagAdd");
        Grow(Mark.Object.Transform, High, Dropping);
    }

    /// <summary>A number that does not add up yet answers a press.</summary>
    public void Glow() => Grow(Mark.Object.Transform, 1.2f, Dropping);

    /// <param name="isFlagMode">Closed cells show where a flag may go.</param>
    public void EnableFlagPlaceholder(bool isFlagMode)
    {
        if (Code == UnOpened && !IsFlagged)
            Show(isFlagMode ? "flag-place" : "");
    }

    protected override void WhenCreated() => Draw();

    void Draw()
    {
        Ground.Sprite = Resources.Load<Sprite>(
            "Minesweeper/"
                + Code switch
                {
                    UnOpened => IsOther ? "cell-other" : "cell",
                    Mine => "cell-mine",
                    _ => "cell-open",
                }
        );
        Show(
            Code switch
            {
                UnOpened => IsFlagged ? "flag" : "",
                Mine => "mine",
                Empty => "",
                _ => Code.ToString(System.Globalization.CultureInfo.InvariantCulture),
            }
        );
    }

    void Show(string mark)
    {
        Mark.Enabled = mark != "";
        if (mark != "")
            Mark.Sprite = Resources.Load<Sprite>("Minesweeper/" + mark);
    }

    static void Grow(Transform part, float from, float seconds)
    {
        part.LocalScale = new Vector3(from, from, 1);
        part.ScaleTo(1, seconds).Ease(Ease.OutBack);
    }
}
