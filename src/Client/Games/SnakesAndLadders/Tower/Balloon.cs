using System.Numerics;
using Quorzel.Rules.SnakesAndLadders;

namespace Quorzel.Tower;

/// <summary>Waits on the last block, and carries the winner away.</summary>
sealed class Balloon : Component
{
    const float Speed = 1,
        NumberHeight = 3.3f,
        BagHeight = 2;

    bool isRising;
    Player? passenger;

    public static SceneObject Build(int count) =>
        new("Balloon")
        {
            Transform = { AnchoredPosition = Platforms.GetPosition(Blocks.GridRowOf(count), Blocks.ColumnOf(count)) },
            Components = { new Balloon() },
            Children =
            {
                Part("balloon", BagHeight, TowerOrder.Body),
                Part($"balloon-{count}", NumberHeight, TowerOrder.Body + 1),
                Part("balloon-basket", 0, TowerOrder.Basket),
            },
        };

    public void Release(Player pawn)
    {
        Sounds.PlaySFX("game_over");
        (passenger, isRising) = (pawn, true);
        pawn.Transform.AnchoredPosition = Transform.AnchoredPosition + new Vector2(0, Platforms.BlockSize / 2);
    }

    protected override void Step()
    {
        if (!isRising)
            return;
        var rise = new Vector2(0, Speed * Time.Delta);
        Transform.AnchoredPosition += rise;
        passenger!.Transform.AnchoredPosition += rise;
    }

    static SceneObject Part(string picture, float height, int order) =>
        new("Part") { Transform = { AnchoredPosition = new(0, height) }, Components = { TowerPicture.Of(picture, order) } };
}
