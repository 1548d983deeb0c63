using Quorzel.Interface;
using SkiaSharp;

namespace Quorzel;

/// <summary>Shows at a player's picture which men are his.</summary>
public sealed class SideBadge : StateWidget
{
    const float Size = 60;

    /// <summary>Wood on which the men of both sides stand out.</summary>
    static readonly SKColor wood = new(0xFFB98B5E);

    protected override string[] events { get; } = ["change:gs", "change:gs:players_info"];

    public required int screenSeat { get; init; }
    public required Image picture { get; init; }

    /// <summary>The pictures of both sides, by real seat.</summary>
    public required string[] men { get; init; }

    public static SceneObject Build(int screenSeat, params string[] men)
    {
        var picture = new Image { TakesRays = false };
        return new SceneObject("Side")
        {
            Transform = { Size = new(Size) },
            Components =
            {
                new RoundedImage
                {
                    Color = wood,
                    Radius = Corners.Pill,
                    OutlineColor = Theme.Brass,
                    OutlineWidth = 3,
                    TakesRays = false,
                },
                new SideBadge
                {
                    screenSeat = screenSeat,
                    picture = picture,
                    men = men,
                },
            },
            Children =
            {
                new SceneObject("Man") { Transform = { Size = new(Size - 10) }, Components = { picture } },
            },
        };
    }

    public override void Change()
    {
        var seat = GameStore.MapIndexToRealIndex(screenSeat);
        Transform.LocalScale = new(seat < 0 ? 0 : 1);
        if (seat >= 0)
            picture.Sprite = Resources.Load<Sprite>(men[seat]);
    }
}
