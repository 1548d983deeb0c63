using SkiaSharp;

namespace Quorzel.Games.Zadezuza;

/// <summary>A hole of the board, and what it tells of a way that leads through it.</summary>
sealed class ZadezuzaHole : Component
{
    const float Size = 36,
        TargetSize = 38;
    const double Fade = 0.1,
        Breath = 0.4,
        Trail = 1.5;

    public required int Cell { get; init; }

    /// <summary>A ring on every hole of a way.</summary>
    public required SpriteRenderer circleRenderer { get; init; }

    /// <summary>Where a way ends.</summary>
    public required SpriteRenderer highlightRenderer { get; init; }

    public static SceneObject Build(int cell)
    {
        SpriteRenderer ring = ZadezuzaTable.Picture("path-ring", Size, 2),
            target = ZadezuzaTable.Picture("target-red", TargetSize, 3);
        return new SceneObject($"{cell}")
        {
            Components =
            {
                ZadezuzaTable.Picture(
                    "hole-" + (ZadezuzaHelper.OwnerOf(cell) is { } seat ? ZadezuzaTable.Colours[seat] : "neutral"),
                    Size,
                    1
                ),
                new ZadezuzaHole
                {
                    Cell = cell,
                    circleRenderer = ring,
                    highlightRenderer = target,
                },
            },
            Children =
            {
                new SceneObject("Ring") { ActiveSelf = false, Components = { ring } },
                new SceneObject("Target") { ActiveSelf = false, Components = { target } },
            },
        };
    }

    /// <summary>A marble would come through here.</summary>
    public void ShowWay() => ShowRing(SKColors.White);

    /// <summary>A marble of that seat would come to stand here.</summary>
    public void ShowTarget(int seat)
    {
        ShowRing(ZadezuzaTable.Bright[seat]);
        circleRenderer.Transform.ScaleTo(1.25f, Breath).Ease(Ease.InOutSine).Loop(thereAndBack: true);
        highlightRenderer.Sprite = Resources.Load<Sprite>("Zadezuza/target-" + ZadezuzaTable.Colours[seat]);
        highlightRenderer.Object.SetActive(true);
    }

    public void Clear()
    {
        highlightRenderer.Object.SetActive(false);
        if (!circleRenderer.Object.ActiveSelf)
            return;
        Stop();
        circleRenderer.FadeTo(0, Fade).OnComplete(() => circleRenderer.Object.SetActive(false));
    }

    /// <summary>A marble has just come through, which is seen for a moment.</summary>
    public void ShowTrail(int seat)
    {
        ShowRing(ZadezuzaTable.Bright[seat]);
        circleRenderer.Transform.LocalScale = new(0.6f);
        circleRenderer.FadeTo(0, Trail).Ease(Ease.InQuad).OnComplete(() => circleRenderer.Object.SetActive(false));
    }

    void ShowRing(SKColor color)
    {
        Stop();
        circleRenderer.Color = color;
        circleRenderer.Object.SetActive(true);
    }

    void Stop()
    {
        Tweens.Kill(circleRenderer);
        Tweens.Kill(circleRenderer.Transform);
        circleRenderer.Transform.LocalScale = System.Numerics.Vector3.One;
    }
}
