using Quorzel.NewEdge.GameState;

namespace Quorzel.Games.Pool;

/// <summary>Lights the cushions that count in this shot. One that is met flashes and goes out.</summary>
sealed class PoolCushionHighlights : EngineStateBehaviour
{
    /// <summary>In the order in which the state names them: from the left end on, against the clock.</summary>
    static readonly string[] sides = ["left", "bottom-left", "bottom-right", "right", "top-right", "top-left"];

    readonly bool[] collisionAnimationPlayed = new bool[sides.Length];

    public required SpriteRenderer[] cushionHighlights { get; init; }

    public required BallsSpawner ballsSpawner { get; init; }

    public static SceneObject Build(BallsSpawner balls, System.Numerics.Vector2 size)
    {
        SpriteRenderer[] lights = [.. sides.Select(side => PoolTable.Picture("cushion-" + side, size, PoolOrder.Lights))];
        var cushions = new SceneObject("Cushions")
        {
            Components =
            {
                new PoolCushionHighlights { cushionHighlights = lights, ballsSpawner = balls },
            },
        };
        foreach (var light in lights)
        {
            light.Color = PoolThemeManager.HightlightsColor.WithAlpha(0);
            cushions.Children.Add(new SceneObject("Light") { Components = { light } });
        }
        return cushions;
    }

    /// <summary>The cushion to which a piece of it belongs, by its number in the simulation, or -1.</summary>
    public static int GetCushionIndexFromId(int id) =>
        id switch
        {
            >= 101 and <= 105 => 2,
            >= 106 and <= 110 => 1,
            >= 111 and <= 115 => 0,
            >= 116 and <= 120 => 5,
            >= 121 and <= 124 => 4,
            >= 125 and <= 130 => 3,
            _ => -1,
        };

    [KeyChangeEvent("change:gs:allowed_cushions")]
    public void UpdateCushionHighlights()
    {
        var allowed = GameStore.Read("allowed_cushions") as Newtonsoft.Json.Linq.JArray;
        for (var i = 0; i < sides.Length; i++)
        {
            var isLit = allowed?.Count == sides.Length && (bool)allowed[i];
            Tweens.Kill(cushionHighlights[i]);
            if (isLit)
            {
                collisionAnimationPlayed[i] = false;
                cushionHighlights[i].Color = PoolThemeManager.HightlightsColor.WithAlpha(cushionHighlights[i].Color.Alpha);
            }
            cushionHighlights[i].FadeTo(isLit ? 1 : 0, 0.5);
        }
    }

    public override void Change()
    {
        base.Change();
        UpdateCushionHighlights();
    }

    protected override void WhenStarted() => ballsSpawner.OnBallCushionCollision.Add(OnCushionCollision);

    void OnCushionCollision(int ballId, int cushionId)
    {
        // Of the balls that belong to somebody, only those of the player in turn count.
        if (ballId is not (0 or GameManager.BlackBall) && GameManager.Instance.MyBall(ballId) != GameStore.IsMyTurn())
            return;
        var side = GetCushionIndexFromId(cushionId);
        if (side < 0 || collisionAnimationPlayed[side])
            return;
        collisionAnimationPlayed[side] = true;
        var light = cushionHighlights[side];
        if (light.Color.Alpha == 0)
            return;
        Tweens.Kill(light);
        var flashes = Tweens.Sequence().Append(light.ColorTo(SkiaSharp.SKColors.White, 0.1));
        for (var i = 0; i < 3; i++)
            flashes.Append(light.FadeTo(0, 0.25)).Append(light.FadeTo(0.65f, 0.25));
        flashes.Append(light.FadeTo(0, 0.25));
    }
}
