using System.Numerics;

namespace Quorzel;

public sealed partial class GameTable
{
    /// <summary>Its middle and size on a screen of 1080 × 2340; the hand lies below it.</summary>
    public static readonly Vector2 Centre = new(0, 176), Size = new(912, 1190);

    /// <summary>For the templates of games.</summary>
    public static SceneObject Build() => new("Table")
    {
        Transform = { AnchoredPosition = Centre, Size = Size },
        Components = { new Image { TakesRays = false }, new GameTable() },
    };
}
