/*
 * Closes the blades when a walk is about to pass and opens them if it ends here. The order is
 * BeforeMoving, then OnPlayerStanding or OnPlayerLeaving; a shield on the moving player skips the
 * first two.
 */
using Quorzel.Rules.SnakesAndLadders;

namespace Quorzel.Tower;

/// <summary>Blades that drive a pawn back. They lie flat while others cross them.</summary>
sealed class Spike : PlatformType
{
    const float Hastily = 5;

    public static SceneObject Build()
    {
        var (picture, figure) = TowerPicture.Figure("Spike", "Loop", TowerOrder.Obstacle);
        return new SceneObject("Spike")
        {
            Components =
            {
                picture,
                figure,
                new Spike { Figure = figure },
            },
        };
    }

    public override void BeforeMoving(int toPlatform)
    {
        if (IsPowerUpActivated(PowerUpKind.Shield))
            return;
        // The speed stays on the figure, so both later steps set it back to 1.
        Figure!.Speed = Hastily;
        Figure.Play("Close");
    }

    public override void OnPlayerStanding(Player pawn)
    {
        if (IsPowerUpActivated(PowerUpKind.Shield))
            return;
        Sounds.PlaySFX("spike");
        Figure!.Speed = 1;
        Figure.Play("Open");
        Figure.Queue("Loop", loops: true, after: 1);
    }

    public override void OnPlayerLeaving(Player pawn)
    {
        // Still looping means that the blades were not closed or have already recovered.
        if (Figure!.Animation == "Loop")
            return;
        Figure.Speed = 1;
        Figure.Queue("Loop", loops: true, after: 2);
    }
}
