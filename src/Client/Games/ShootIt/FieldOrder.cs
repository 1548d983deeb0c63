using System.Numerics;

namespace Quorzel.Games.ShootIt;

/// <summary>What lies over what on the field.</summary>
static class FieldOrder
{
    public const int Field = 0,
        Shadow = 1,
        Trail = 2,
        Aim = 3,
        Highlight = 5,
        DefaultPuck = 7,
        PlayerOwnedPuck = 8,
        SelectedPuck = 9,
        Ball = 10,
        Net = 13,
        Lesson = 14,
        Coin = 20;

    /// <summary>Of a body with radius 1.</summary>
    public static SceneObject ShadowBelow() =>
        new("Shadow") { Transform = { LocalPosition = new(0, -0.16f, 0) }, Components = { Picture("shadow", new(2.6f), Shadow) } };

    /// <param name="size">In units of the field.</param>
    public static SpriteRenderer Picture(string name, Vector2 size, int order) =>
        new()
        {
            Sprite = Resources.Load<Sprite>("Sprites/ShootIt/" + name),
            Size = size,
            SortingLayer = SortingLayer.InGame,
            SortingOrder = order,
        };
}
