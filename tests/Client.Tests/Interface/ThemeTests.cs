/*
 * Measures the contrast between text colours and what lies behind them for both palettes, the
 * buttons and the card suits, and demands 4.5 to 1, the WCAG minimum for normal text. Contrast
 * compares two luminances from Light, which gets its channels from Linear.
 */
using Quorzel.Interface;
using SkiaSharp;

namespace Quorzel.Client.Tests.Interface;

public class ThemeTests
{
    static readonly Palette[] variants = [Theme.Dark, Theme.Light];

    [Fact]
    public void Text_stands_out_from_what_it_is_written_on()
    {
        // The palettes give 20 pairs, the eight buttons 16, and the suits 4.
        var pairs = variants
            .SelectMany(v =>
                from text in new[] { v.Text, v.SecondaryText, v.Title, v.Good, v.Bad }
                from ground in new[] { v.Panel, v.Row }
                select (text, ground)
            )
            .Concat(
                from b in new[]
                {
                    Theme.Buttons.Green,
                    Theme.Buttons.Yellow,
                    Theme.Buttons.Blue,
                    Theme.Buttons.Grey,
                    Theme.Buttons.Red,
                    Theme.Buttons.SolidGrey,
                    Theme.Buttons.Purple,
                    Theme.Buttons.Play,
                }
                from ground in new[] { b.Top, b.Bottom }
                select (b.Label, ground)
            )
            .Concat(from suit in new[] { Theme.Hearts, Theme.Diamonds, Theme.Spades, Theme.Clubs } select (suit, Theme.CardPaper));

        Assert.Empty(
            pairs.Where(p => Contrast(p.Item1, p.Item2) < 4.5).Select(p => $"{p.Item1} on {p.Item2}: {Contrast(p.Item1, p.Item2):0.0}")
        );
    }

    /// <summary>
    /// The order of the colours does not matter. Black and white give 1.05 / 0.05 = 21, equal
    /// colours 1.
    /// </summary>
    static double Contrast(SKColor a, SKColor b)
    {
        var (x, y) = (Light(a), Light(b));
        return (Math.Max(x, y) + .05) / (Math.Min(x, y) + .05);
    }

    /// <summary>
    /// The weights add up to 1. Alpha is left out, so colours count as opaque.
    /// </summary>
    static double Light(SKColor c) => .2126 * Linear(c.Red) + .7152 * Linear(c.Green) + .0722 * Linear(c.Blue);

    /// <summary>
    /// Undoes the sRGB curve: 128 becomes 0.502 and then about 0.216.
    /// </summary>
    static double Linear(byte part)
    {
        var v = part / 255.0;
        return v <= .04045 ? v / 12.92 : Math.Pow((v + .055) / 1.055, 2.4);
    }
}
