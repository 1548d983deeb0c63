using Quorzel.Interface;

namespace Quorzel;

/// <summary>The pill at a player's picture, for games that fill it in their own way.</summary>
static class HandInfoBadge
{
    public const float SuitSize = 40;

    const float Height = 52;

    public static RoundedImage Face() =>
        new()
        {
            Color = Theme.Reef,
            Radius = Corners.Pill,
            OutlineColor = Theme.Night,
            OutlineWidth = 4,
            TakesRays = false,
        };

    /// <param name="info">Fills the other parts.</param>
    public static SceneObject Build(Component info, RoundedImage face, Label text, ContractMark suit)
    {
        text.Wraps = false;
        return new Row("HandInfo", 6, Alignment.MiddleCenter)
        {
            Transform = { Size = new(0, Height) },
            Padding = new(14, 6),
            Components =
            {
                face,
                new ContentFitter { Width = Fit.Preferred },
                info,
            },
            Children = { new Words("Text", text), suit },
        };
    }
}
