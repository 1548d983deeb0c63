using System.Numerics;
using Quorzel.Interface;
using SkiaSharp;

namespace Quorzel;

/// <summary>A small card among those of a hand, which may be picked as a proof.</summary>
sealed class BalootQaidCard : GenericButton
{
    const float WideCard = 72,
        NarrowCard = 52,
        Proportion = 1.36f,
        Rim = 6;

    readonly RoundedImage glow;

    public BalootQaidCard(int value)
        : base("Card")
    {
        Surface = new(SKColors.Transparent, Theme.Ink);
        Padding = default;
        Value = value;
        glow = new RoundedImage { Radius = Theme.Space.BetweenTargets, TakesRays = false };
        Children.Add(new Filling("Picked", glow, new LayoutElement { IgnoresLayout = true }) { Margin = -Rim });
        Children.Add(
            new Filling(
                "Face",
                new Image
                {
                    Sprite = CardsController.ins?.GetMiniCardSprite(value),
                    KeepsProportions = true,
                    TakesRays = false,
                },
                new LayoutElement { IgnoresLayout = true }
            )
        );
        Pick = -1;
    }

    public int Value { get; }

    /// <summary>Its place among those that are picked, or −1.</summary>
    public int Pick
    {
        set
        {
            glow.Object.SetActive(value >= 0);
            glow.Color = value == 0 ? Theme.Coral : Theme.BrassLight;
        }
    }

    public static Vector2 SizeFor(int inRow) => (inRow == 1 ? WideCard : NarrowCard) * new Vector2(1, Proportion);
}
