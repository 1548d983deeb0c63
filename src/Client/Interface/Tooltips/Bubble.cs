using System.Numerics;

namespace Quorzel.Interface;

/// <summary>The paper on which hints are written, with its tip.</summary>
static class Bubble
{
    const float Radius = 24,
        TipWidth = 44,
        TipLength = 20,
        Overlap = 2,
        Gap = 8;

    /// <summary>A tooltip that opens at that side. Its own rectangle is the way between what is explained and the bubble.</summary>
    public static SceneObject Tooltip(TooltipDir side)
    {
        var label = Label();
        return new SceneObject("Tooltip")
        {
            Transform = { Size = new(TipLength - Overlap + Gap) },
            Components =
            {
                new LayoutElement { IgnoresLayout = true },
                new TooltipItem { localize = label },
            },
            Children = { Paper("Bubble", label), Tip(side) },
        };
    }

    public static Label Label()
    {
        var label = new TypeStyle(Theme.Caption1.Size, Bold: true).Label(Theme.Ink);
        label.Wraps = false;
        return label;
    }

    public static SceneObject Paper(string name, Label label) =>
        new(name)
        {
            Components =
            {
                new RoundedImage
                {
                    Color = Theme.CardPaper,
                    Radius = Radius,
                    Shadow = Theme.Rest,
                },
                new HorizontalGroup { Padding = new(28, 20) },
                new ContentFitter { Width = Fit.Preferred, Height = Fit.Preferred },
            },
            Children = { new Words("Label", label) },
        };

    /// <summary>Points from a bubble at that side to what it explains.</summary>
    public static SceneObject Tip(TooltipDir side)
    {
        var (direction, angle) = side switch
        {
            TooltipDir.TooltipTop => (new Vector2(0, 1), 0),
            TooltipDir.TooltipBottom => (new Vector2(0, -1), 180),
            TooltipDir.TooltipRight => (new Vector2(1, 0), 270),
            _ => (new Vector2(-1, 0), 90),
        };
        return new SceneObject("Tip")
        {
            Transform =
            {
                Size = new(TipWidth, TipLength),
                Angle = angle,
                AnchoredPosition = direction * (Gap + Overlap) / 2,
            },
            Components =
            {
                new Image
                {
                    Sprite = Resources.Load<Sprite>("Marks/tip"),
                    Color = Theme.CardPaper,
                    TakesRays = false,
                },
            },
        };
    }
}
