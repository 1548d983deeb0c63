using Quorzel.Interface;

namespace Quorzel;

/// <summary>Shows at a player's picture which pawns are whose.</summary>
sealed class LudoSeatColour : StateWidget
{
    const float Size = 60,
        Rim = 5;

    protected override string[] events { get; } = ["change:gs"];

    public required int Index { get; init; }

    /// <summary>The star below its rim.</summary>
    public required Image Star { get; init; }

    public required SceneObject Mark { get; init; }

    public static SceneObject Build(int screenSeat)
    {
        var star = Shape();
        var inner = new SceneObject("Star") { Transform = { Size = new(Size - 2 * Rim) }, Components = { star } };
        var rim = Shape();
        rim.Color = Theme.Ivory;
        var mark = new SceneObject("Mark")
        {
            Transform = { Size = new(Size) },
            Components = { rim },
            Children = { inner },
        };
        return new("Colour")
        {
            Components =
            {
                new LudoSeatColour
                {
                    Index = screenSeat,
                    Star = star,
                    Mark = mark,
                },
            },
            Children = { mark },
        };
    }

    public override void Change()
    {
        // Two players leave two seats out.
        Mark.SetActive(GameStore.MapIndexToRealIndex(Index) >= 0);
        if (Mark.ActiveSelf)
            Star.Color = LudoCell.bcColors[Ludo.ColourAt(Index)];
    }

    static Image Shape() => new() { Sprite = Resources.Load<Sprite>("Ludo/trail"), TakesRays = false };
}
