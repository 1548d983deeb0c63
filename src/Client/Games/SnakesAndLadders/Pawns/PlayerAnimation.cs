using Quorzel.Rules.SnakesAndLadders;

namespace Quorzel.Tower;

/// <summary>How a pawn looks at what it does.</summary>
sealed class PlayerAnimation : Component
{
    const string idle = "idle",
        climbFail = "climb-fail",
        angry = "angry";

    static readonly string[] skins = ["Red", "Yellow", "Green", "Blue"];

    bool isDamgedBySpikes;

    public required SkeletonPlayer skeletonAnimation { get; init; }

    public required SpriteRenderer meshRenderer { get; init; }

    public required Player player { get; init; }

    bool IsOnLadder => player.CurrentPlatform > 0 && GameController.Instance.Platforms[player.CurrentPlatform].platformType is Ladder;

    public static SceneObject Build(Player player)
    {
        var (picture, figure) = TowerPicture.Figure("Pawn", idle, TowerOrder.Pawn);
        figure.Skin = skins[player.playerIndex];
        return new SceneObject("Figure")
        {
            Components =
            {
                picture,
                figure,
                new PlayerAnimation
                {
                    skeletonAnimation = figure,
                    meshRenderer = picture,
                    player = player,
                },
            },
        };
    }

    /// <summary>Looks along the row, or back if it is to walk backwards.</summary>
    public void Direction(int platform)
    {
        var isBack = Blocks.RowOf(platform) % 2 != 0 != PowerUp.IsPowerUpActivated(PowerUpKind.Reverse, player.playerIndex);
        Transform.LocalScale = Transform.LocalScale with { X = isBack ? -1 : 1 };
    }

    public void Idle()
    {
        if (!IsOnLadder)
            ResetLayer();
        if (isDamgedBySpikes)
            isDamgedBySpikes = false;
        else if (skeletonAnimation.Animation is climbFail or angry)
            skeletonAnimation.Queue(idle, loops: true);
        else
            skeletonAnimation.Play(idle, loops: true);
    }

    public void TurnAnimation(bool myTurn)
    {
        skeletonAnimation.Play(myTurn ? "turn-arrow" : "turn", loops: myTurn);
        if (!myTurn)
            skeletonAnimation.Queue(idle, loops: true);
        if (!IsOnLadder)
            TurnLayer();
    }

    public void Angry()
    {
        skeletonAnimation.Play(angry);
        Idle();
    }

    public void Jump() => Hop("jump-small");

    public void JumpBig() => Hop("jump-big");

    public void Climb() => skeletonAnimation.Play("climb", loops: true);

    public void SnakeMeal() => skeletonAnimation.Play("snake-meal", loops: true);

    public void TrapFall() => skeletonAnimation.Play("trap-fall");

    public void Damage()
    {
        isDamgedBySpikes = true;
        skeletonAnimation.Play("spike-damage");
        skeletonAnimation.Queue(idle, loops: true, after: 1.5);
    }

    public void ClimbFail()
    {
        skeletonAnimation.Play(climbFail);
        skeletonAnimation.Queue(idle, loops: true);
    }

    public void ChangeLayer(int order) => meshRenderer.SortingOrder = order;

    /// <summary>Before the others.</summary>
    public void TurnLayer() => ChangeLayer(TowerOrder.Pawn + 2);

    public void ResetLayer() => ChangeLayer(TowerOrder.Pawn);

    protected override void WhenCreated() =>
        skeletonAnimation.Completed += static name =>
        {
            if (name == climbFail)
                Sounds.PlaySFX("player_falling");
        };

    void Hop(string animation)
    {
        Sounds.PlayFootsteps();
        skeletonAnimation.Play(animation);
    }
}
