using SkiaSharp;

namespace Quorzel.Interface;

/// <summary>What a cue gives of one thing, in bars: `new CuePerk("power")`, then `perk.Show(cue.power, cue)`.</summary>
sealed class CuePerk : Row
{
    const int Bars = 12,
        UsualBars = 10;
    const float BarWidth = 13,
        BarHeight = 26,
        Gap = 5,
        LabelWidth = 118;

    static readonly SKColor perk = new(0xFFB48CE8);

    readonly RoundedImage[] bars = [.. Enumerable.Range(0, Bars).Select(static _ => new RoundedImage { Radius = 4, TakesRays = false })];

    /// <param name="name">One of "power", "spin", "aim" and "time".</param>
    public CuePerk(string name)
        : base(name, Gap)
    {
        var label = Theme.Caption2.Label(Theme.Mist);
        label.Wraps = false;
        (label.LargestSize, label.SmallestSize) = (Theme.Caption2.Size, 22);
        Children.Add(
            new Words("Name", label, atStart: true)
            {
                Term = "cues." + name,
                Components =
                {
                    new LayoutElement { Width = LabelWidth, PreferredHeight = BarHeight },
                },
            }
        );
        foreach (var bar in bars)
            Children.Add(
                new SceneObject("Bar")
                {
                    Components =
                    {
                        bar,
                        new LayoutElement { Width = BarWidth, PreferredHeight = BarHeight },
                    },
                }
            );
    }

    /// <summary>Only cues beyond the usual limit have the last two bars.</summary>
    /// <param name="value">From 0 to 1.</param>
    /// <param name="roundsUp">A bar that is begun is full.</param>
    public void Show(float value, Models.Cue cue, bool roundsUp = false)
    {
        var share = value * cue.GetPerksFactor();
        var filled = (int)(roundsUp ? MathF.Ceiling(share) : MathF.Round(share));
        for (var i = 0; i < Bars; i++)
        {
            bars[i].Color =
                i >= filled ? Theme.Night
                : i >= UsualBars ? perk
                : Theme.Brass;
            bars[i].Object.SetActive(i < UsualBars || cue.exceeded_limit);
        }
    }
}
