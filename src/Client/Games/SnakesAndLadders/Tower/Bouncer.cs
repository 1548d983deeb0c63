namespace Quorzel.Tower;

/// <summary>Throws a pawn forwards.</summary>
sealed class Bouncer : PlatformType
{
    public static SceneObject Build()
    {
        var (picture, figure) = TowerPicture.Figure("Bouncer", "IdleClosed", TowerOrder.Obstacle, loops: false);
        return new SceneObject("Bouncer")
        {
            Components =
            {
                picture,
                figure,
                new Bouncer { Figure = figure },
            },
        };
    }

    public override void OnPlayerMoving(Player pawn)
    {
        Figure!.Play("Open");
        Figure.Queue("Close", after: 1);
        Figure.Queue("IdleClosed");
    }

    protected override void WhenCreated() =>
        Figure!.Started += static name =>
        {
            if (name is "Open" or "Close")
                Sounds.PlaySFX(name == "Open" ? "bouncer_open" : "bouncer_close");
        };
}
