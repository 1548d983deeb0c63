using System.Numerics;

namespace Quorzel.Games.Pool;

/// <summary>Shows where the cue ball will go, and what it will do there.</summary>
sealed class TargetLinesRenderer : Component
{
    /// <summary>The line of the cue ball is never shorter.</summary>
    const float ShortestLine = 0.035f;

    const float Width = 12 / PoolTable.Unit;

    /// <param name="PositionStart">Where the cue ball lies.</param>
    /// <param name="PositionEnd">Where it touches something.</param>
    /// <param name="PositionHit">The middle of what it touches.</param>
    /// <param name="IsWrongBall">The player may not hit this ball first.</param>
    public readonly record struct TargetLineRendererSettings(
        Vector2 PositionStart,
        Vector2 PositionEnd,
        Vector2 PositionHit,
        bool IsTargetBall,
        bool IsWrongBall,
        float AimMultiplyer
    );

    public required SceneObject ghostBall { get; init; }
    public required SceneObject wrongBall { get; init; }
    public required SpriteRenderer lineRenderer1 { get; init; }
    public required SpriteRenderer lineRenderer2 { get; init; }
    public required SpriteRenderer lineRenderer3 { get; init; }

    public static SceneObject Build()
    {
        static SceneObject Mark(string name, string picture) =>
            new(name)
            {
                ActiveSelf = false,
                Components = { PoolTable.Picture(picture, new Vector2(46) / PoolTable.Unit, PoolOrder.Ghost) },
            };
        static SpriteRenderer Line() =>
            new()
            {
                Sprite = Sprite.White,
                Color = Interface.Theme.Ivory,
                SortingLayer = SortingLayer.InGame,
                SortingOrder = PoolOrder.Lines,
            };
        var lines = new TargetLinesRenderer
        {
            ghostBall = Mark("Ghost", "ghost-ball"),
            wrongBall = Mark("Wrong", "wrong-ball"),
            lineRenderer1 = Line(),
            lineRenderer2 = Line(),
            lineRenderer3 = Line(),
        };
        return new("Lines")
        {
            Components = { lines },
            Children =
            {
                new SceneObject("Aim") { ActiveSelf = false, Components = { lines.lineRenderer1 } },
                new SceneObject("CueBall") { ActiveSelf = false, Components = { lines.lineRenderer2 } },
                new SceneObject("Target") { ActiveSelf = false, Components = { lines.lineRenderer3 } },
                lines.ghostBall,
                lines.wrongBall,
            },
        };
    }

    public void HideAll()
    {
        foreach (var part in new[] { ghostBall, wrongBall, lineRenderer1.Object, lineRenderer2.Object, lineRenderer3.Object })
            part.SetActive(false);
    }

    public void Display(TargetLineRendererSettings settings)
    {
        var way = Vector2.Normalize(settings.PositionEnd - settings.PositionStart);
        Draw(lineRenderer1, settings.PositionStart + way * (PoolTable.Radius + 0.006f), settings.PositionEnd - way * PoolTable.Radius);
        var mark = settings is { IsTargetBall: true, IsWrongBall: true } ? wrongBall : ghostBall;
        ghostBall.SetActive(mark == ghostBall);
        wrongBall.SetActive(mark == wrongBall);
        mark.Transform.AnchoredPosition = settings.PositionEnd;
        if (settings is { IsTargetBall: true, IsWrongBall: false })
            DisplayHelperLines(settings);
        else
            HideHelperLines();
    }

    /// <summary>How far the shot is from a full hit, in degrees; above 0 the ball is met on its left side.</summary>
    public static float CutAngle(TargetLineRendererSettings settings)
    {
        var (aim, towards) = (settings.PositionEnd - settings.PositionStart, settings.PositionHit - settings.PositionEnd);
        return float.RadiansToDegrees(MathF.Atan2(aim.Y * towards.X - aim.X * towards.Y, Vector2.Dot(aim, towards)));
    }

    /// <summary>The end of the line along which the other ball will go: the fuller the hit, the longer.</summary>
    public static Vector2 CalculateHitPosition(TargetLineRendererSettings settings) =>
        settings.PositionHit
        + (settings.PositionHit - settings.PositionEnd) * settings.AimMultiplyer * (1 - MathF.Abs(CutAngle(settings)) / 90);

    /// <summary>The end of the line along which the cue ball will leave.</summary>
    public static Vector2 CalculateCuePosition(TargetLineRendererSettings settings)
    {
        var (angle, towards) = (CutAngle(settings), settings.PositionHit - settings.PositionEnd);
        var aside = angle < 0 ? new Vector2(towards.Y, -towards.X) : new(-towards.Y, towards.X);
        var way = aside * settings.AimMultiplyer * MathF.Abs(angle) / 90;
        if (way.Length() < ShortestLine)
            way = aside.Length() > 1e-5f ? Vector2.Normalize(aside) * ShortestLine : Vector2.Zero;
        return settings.PositionEnd + way;
    }

    void DisplayHelperLines(TargetLineRendererSettings settings)
    {
        Draw(lineRenderer3, settings.PositionHit, CalculateHitPosition(settings), PoolTable.Radius);
        Draw(lineRenderer2, settings.PositionEnd, CalculateCuePosition(settings), PoolTable.Radius);
    }

    void HideHelperLines()
    {
        lineRenderer2.Object.SetActive(false);
        lineRenderer3.Object.SetActive(false);
    }

    /// <param name="from">The line begins this far from there, and ends as much farther, so that a ball does not hide it.</param>
    static void Draw(SpriteRenderer line, Vector2 start, Vector2 end, float from = 0)
    {
        var way = end - start;
        var length = way.Length();
        line.Object.SetActive(length > 1e-5f);
        if (length <= 1e-5f)
            return;
        line.Transform.AnchoredPosition = start + way / length * from + way / 2;
        line.Transform.Angle = float.RadiansToDegrees(MathF.Atan2(way.Y, way.X));
        line.Size = new(length, Width / 3);
    }
}
