using System.Globalization;
using System.Numerics;
using Quorzel.Interface;

namespace Quorzel;

/// <summary>Says how many pawns lie on each other where one can't see it any more.</summary>
sealed class TawlaBoxCounter : Component
{
    const float transitionSpeed = 5,
        Size = 64;
    const int AbovePawns = 80;

    float currentTargetScale;

    /// <summary>It shows only beyond that.</summary>
    public int showCount { get; init; } = 5;

    public required Label textCounter { get; init; }

    public static SceneObject Build(Vector2 place, int showCount = 5)
    {
        var text = Theme.Caption1.Label(Theme.BrassLight);
        text.Wraps = false;
        return new SceneObject("Counter")
        {
            Transform = { AnchoredPosition = place, LocalScale = Vector3.Zero },
            Components =
            {
                new Canvas
                {
                    OverridesSorting = true,
                    SortingLayer = SortingLayer.InGame,
                    SortingOrder = AbovePawns,
                },
                new TawlaBoxCounter { textCounter = text, showCount = showCount },
            },
            Children =
            {
                new SceneObject("Picture")
                {
                    Transform = { Size = new(Size) },
                    Components =
                    {
                        new Image { Sprite = TawlaBoardController.Picture("counter"), TakesRays = false },
                    },
                },
                new Words("Text", text) { Transform = { Size = new(Size) } },
            },
        };
    }

    public void SetCount(int count)
    {
        var isShown = count > showCount;
        textCounter.Text = (isShown ? count : 0).ToString(CultureInfo.InvariantCulture);
        currentTargetScale = isShown ? 1 / TableLayout.UnitsInWorld : 0;
    }

    protected override void Step()
    {
        if (Transform.LocalScale.X != currentTargetScale)
            Transform.LocalScale = Motion.Towards(
                Transform.LocalScale,
                new(currentTargetScale),
                Time.Delta * transitionSpeed / TableLayout.UnitsInWorld
            );
    }
}
