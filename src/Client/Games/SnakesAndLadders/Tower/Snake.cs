/*
 * Drives the head of a snake through its poses. HandleAnimation picks sleeping, awake or alerted
 * from where the pawns are, and Take plays the change. A walk that will end on the snake goes
 * through BeforeMoving and then OnPlayerStanding, which readies it and lets it eat. The field
 * currentAnimationName links these paths: it holds the pose last chosen and blocks HandleAnimation
 * during the meal. The block number must be set before WhenCreated, which derives the facing from
 * it.
 */
using Quorzel.Rules.SnakesAndLadders;

namespace Quorzel.Tower;

/// <summary>The head of a snake. It sleeps, wakes when pawns come near, and lies in wait for those that walk towards it.</summary>
sealed class Snake : PlatformType
{
    /// <summary>So many blocks away, pawns wake it.</summary>
    const int Hears = 16;

    const string Sleeping = "IdleSleeping",
        Awake = "IdleAwake",
        Alerted = "IdleAlerted",
        Ready = "TransitionAlertedToEat",
        Eat = "Eat";

    /// <summary>
    /// Starts as the same pose that Build gives the figure, so that the first Take compares with
    /// what is shown.
    /// </summary>
    string currentAnimationName = Sleeping;

    /// <summary>To the left in rows that run to the right, towards whoever comes.</summary>
    int defaultDirection => Blocks.RowOf(platform) % 2 == 0 ? -1 : 1;

    public static SceneObject Build(int platform)
    {
        var (picture, figure) = TowerPicture.Figure("SnakeHead", Sleeping, TowerOrder.Obstacle);
        return new SceneObject($"SnakeHead_{platform}")
        {
            Components =
            {
                picture,
                figure,
                new Snake { Figure = figure },
            },
        };
    }

    public override void BeforeMoving(int toPlatform)
    {
        // The shield asked about here is that of the player whose turn it is, while
        // HandleAnimation asks for each pawn's own.
        if (toPlatform != platform || currentAnimationName == Ready || IsPowerUpActivated(PowerUpKind.Shield))
            return;
        currentAnimationName = Ready;
        Figure!.Play(Ready);
        Sounds.PlaySFX("snake_before_eat");
    }

    public override void OnPlayerStanding(Player pawn)
    {
        if (IsPowerUpActivated(PowerUpKind.Shield))
            return;
        // Holds until the figure reports the end of this animation; the handler in WhenCreated
        // then turns it into Awake.
        currentAnimationName = Eat;
        Sounds.PlaySFX("snake_eat");
        Figure!.Play(Eat);
        Figure.Queue(Awake, loops: true, after: 2.1);
    }

    /// <summary>The pawn walks towards the snake, in its row.</summary>
    public bool IsAlerated(Player pawn)
    {
        // With the snake on 25 and a pawn on 22 of the same row, the pawn is ahead of danger only
        // if it walks upwards; under Reverse it would have to stand above 25. A place of 0 does
        // not count.
        var (seat, place) = (pawn.playerIndex, pawn.CurrentPlatform);
        return place > 0
            && Blocks.RowOf(place) == Blocks.RowOf(platform)
            && (PowerUp.IsPowerUpActivated(PowerUpKind.Reverse, seat) ? platform < place : place < platform);
    }

    /// <summary>Chooses its pose by who is near.</summary>
    public void HandleAnimation(IReadOnlyList<Player> pawns)
    {
        if (currentAnimationName == Eat)
            return;
        // Shielded pawns are left out altogether, so they neither alert the snake nor wake it.
        var seen = pawns.Where(pawn => !PowerUp.IsPowerUpActivated(PowerUpKind.Shield, pawn.playerIndex)).ToList();
        var prey = seen.Find(IsAlerated);
        if (prey != null)
        {
            // The first pawn found decides the facing: a reversed one comes from the other side,
            // so the head is mirrored.
            HandleDirection(PowerUp.IsPowerUpActivated(PowerUpKind.Reverse, prey.playerIndex));
            Take(Alerted);
        }
        else
        {
            // The limit itself is excluded: 15 blocks away wakes the snake, 16 does not.
            Take(seen.Exists(pawn => Math.Abs(pawn.CurrentPlatform - platform) < Hears) ? Awake : Sleeping);
        }
    }

    protected override void WhenCreated()
    {
        HandleDirection(isReversed: false);
        Figure!.Completed += name => currentAnimationName = name == Eat ? Awake : currentAnimationName;
    }

    void HandleDirection(bool isReversed) =>
        Transform.LocalScale = Transform.LocalScale with { X = isReversed ? -defaultDirection : defaultDirection };

    void Take(string pose)
    {
        // Keeps repeated calls with an unchanged pose from queueing the loop and playing the sound
        // again.
        if (currentAnimationName == pose)
            return;
        var before = currentAnimationName;
        currentAnimationName = pose;
        switch (pose)
        {
            case Sleeping:
                Figure!.Queue(Sleeping, loops: true);
                break;
            case Alerted:
                if (before == Awake)
                    Figure!.Play("TransitionAwakeToAlerted");
                Figure!.Queue(Alerted, loops: true);
                Sounds.PlaySFX("snake_alerted");
                break;
            default:
                if (before == Alerted)
                    Figure!.Play("TransitionAlertedToAwake");
                Figure!.Queue(Awake, loops: true);
                break;
        }
    }
}
