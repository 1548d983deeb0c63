/*
 * Shows the round numbers as a row that slides so that the present one stands in the middle, large
 * and golden among small grey ones. Build makes the empty row, PopulateRounds fills it, and
 * SelectRound then moves it; both take their positions from PlaceOf.
 */
using System.Globalization;
using Quorzel.Interface;
using SkiaSharp;

namespace Quorzel;

/// <summary>The numbers of an arena's rounds, of which the present one stands in the middle.</summary>
sealed class ArenaRoundRenderer : Component
{
    public const float RoundItemWidth = 25,
        Spacing = 15;

    const float ItemStep = RoundItemWidth + Spacing,
        Large = 45,
        Small = 32,
        Height = 64;
    const double Changing = 0.4;

    static readonly SKColor selectedColor = new(0xFFFFCC07),
        greyedColor = new(0xFF727272);

    readonly List<Label> roundItems = [];

    public required Transform contentParent { get; init; }

    public static SceneObject Build()
    {
        var content = new SceneObject("Content") { Transform = { Size = default } };
        // Room for three steps of 40, so 120 wide: the present round and a neighbour on either
        // side.
        return new("Rounds")
        {
            Transform = { Size = new(3 * ItemStep, Height) },
            Components = { new ArenaRoundRenderer { contentParent = content.Transform } },
            Children = { content },
        };
    }

    /// <param name="round">The present one, from 0.</param>
    public void PopulateRounds(int numberOfRounds, int round)
    {
        // The place of a label in roundItems is its round from 0, which SelectRound relies on.
        // Labels are only added, so a second call would lay a second row over the first.
        for (var i = 0; i < numberOfRounds; i++)
        {
            var isSelected = i == round;
            var number = Theme.Title1.Label(isSelected ? selectedColor : greyedColor, (i + 1).ToString(CultureInfo.InvariantCulture));
            (number.FontSize, number.Wraps) = (isSelected ? Large : Small, false);
            roundItems.Add(number);
            // A number stands where the row's shift for it is undone: read from the left, round 2
            // is at 92.5, and shifting the row by -92.5 brings it to the middle.
            contentParent.Object.Children.Add(
                new($"Round {i + 1}")
                {
                    Transform = { Size = new(RoundItemWidth, Height), AnchoredPosition = new(-PlaceOf(i), 0) },
                    Components = { number },
                }
            );
        }
        contentParent.AnchoredPosition = new(PlaceOf(round), 0);
    }

    /// <param name="round">From 1.</param>
    public void SelectRound(int round)
    {
        for (var i = 0; i < roundItems.Count; i++)
        {
            // The list counts from 0 and the argument from 1: SelectRound(3) lights the label at
            // index 2.
            var (number, isSelected) = (roundItems[i], i + 1 == round);
            number.ColorTo(isSelected ? selectedColor : greyedColor, Changing).Ease(Ease.InOutSine);
            Tweens.To(number, text => text.FontSize, (text, size) => text.FontSize = size, isSelected ? Large : Small, Changing);
        }
        contentParent.AnchoredMoveXTo(PlaceOf(round - 1), Changing).Ease(Ease.InOutSine);
    }

    /// <summary>Of the row, when that round stands in the middle. The first one stands where reading begins.</summary>
    static float PlaceOf(int round) => (round * ItemStep + RoundItemWidth / 2) * (I18n.IsCurrentLangRTL() ? 1 : -1);
}
