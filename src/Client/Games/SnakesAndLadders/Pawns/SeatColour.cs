using Quorzel.Interface;
using SkiaSharp;

namespace Quorzel.Tower;

/// <summary>Shows at a player's picture which pawn is whose.</summary>
sealed class SeatColour : StateWidget
{
    const float Size = 44;

    static readonly SKColor[] colours = [new(0xFFD91625), new(0xFFFFB40A), new(0xFF419A19), new(0xFF1067B4)];

    protected override string[] events { get; } = ["change:gs", "change:gs:players_info"];

    public required int screenSeat { get; init; }

    public required RoundedImage mark { get; init; }

    public static SceneObject Build(int screenSeat)
    {
        var mark = new RoundedImage
        {
            Radius = Corners.Pill,
            OutlineColor = Theme.Ivory,
            OutlineWidth = 4,
            TakesRays = false,
        };
        return new SceneObject("Colour")
        {
            Transform = { Size = new(Size) },
            Components =
            {
                mark,
                new SeatColour { screenSeat = screenSeat, mark = mark },
            },
        };
    }

    public override void Change()
    {
        var seat = GameStore.MapIndexToRealIndex(screenSeat);
        Transform.LocalScale = new(seat < 0 ? 0 : 1);
        mark.Color = seat >= 0 && seat < colours.Length ? colours[seat] : SKColors.White;
    }
}
