/*
 * Runs a trap door: it alerts when an unshielded walk will end on it, then opens under the pawn
 * and closes again. The sounds hang on the figure's Started event instead of on the calls.
 */
using Quorzel.Rules.SnakesAndLadders;

namespace Quorzel.Tower;

/// <summary>A door in the floor.</summary>
sealed class Trap : PlatformType
{
    public static SceneObject Build()
    {
        var (picture, figure) = TowerPicture.Figure("Trap", "IdleClosed", TowerOrder.Obstacle, loops: false);
        return new SceneObject("Trap")
        {
            Components =
            {
                picture,
                figure,
                new Trap { Figure = figure },
            },
        };
    }

    public override void BeforeMoving(int toPlatform)
    {
        if (toPlatform == platform && !IsPowerUpActivated(PowerUpKind.Shield))
            Figure!.Play("Alert", loops: true);
    }

    public override void OnPlayerStanding(Player pawn)
    {
        if (IsPowerUpActivated(PowerUpKind.Shield))
            return;
        // Layer 9 puts the pawn behind the door, which has 10, but still in front of blocks and
        // ladders.
        pawn.Animation.ChangeLayer(TowerOrder.Obstacle - 1);
        Figure!.Play("Open");
        Figure.Queue("IdleOpened");
        Figure.Queue("Close", after: 1);
        Figure.Queue("IdleClosed");
    }

    protected override void WhenCreated() =>
        Figure!.Started += static name =>
        {
            // Closing is queued, so a sound played in OnPlayerStanding would come too early.
            if (name is "Open" or "Close")
                Sounds.PlaySFX(name == "Open" ? "trap_open" : "trap_close");
        };
}
