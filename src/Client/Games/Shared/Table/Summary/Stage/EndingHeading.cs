/*
 * Shows the result of a game as a heading that can be animated. The constructor chooses the form
 * once: Won and Watched get a ribbon, Drawn and Lost a star with an icon or a picture and the text
 * below it. Term can change the words later, but not the form. EndingBody places and scales the
 * heading first, and then calls PlayIn.
 */
using System.Numerics;
using Quorzel.Interface;

namespace Quorzel;

/// <summary>How a game has ended, for whoever looks at it.</summary>
enum Ending
{
    Won,
    Lost,
    Drawn,
    Watched,
}

/// <summary>Says it on the upper edge of the body: on a ribbon, or below a star with something for comfort.</summary>
sealed class EndingHeading : KitObject
{
    const float LabelSize = 64,
        SmallestLabel = 44,
        BelowStar = 140;

    readonly bool isRibbon;
    readonly Words result;

    public EndingHeading(Ending ending, string term)
        : base("Heading")
    {
        isRibbon = ending is Ending.Won or Ending.Watched;
        if (isRibbon)
        {
            // Added before the text, which has to lie on top of it.
            Children.Add(new Artwork("Endings/ribbon", 660, 160) { Transform = { AnchoredPosition = new(0, -6) } });
            Children.Add(result = Result(term, Theme.Ink, new(0, 5), width: 470));
            return;
        }
        var (isDrawn, size) = (ending == Ending.Drawn, 188);
        var star = new SceneObject("Star")
        {
            Transform = { Size = new(size) },
            Components =
            {
                new StarPlate
                {
                    Color = Theme.Dusk,
                    RimColor = isDrawn ? Theme.Brass : Theme.Line,
                    TakesRays = false,
                },
            },
        };
        star.Children.Add(
            isDrawn
                ? new Icon("draw", Theme.BrassLight, 84)
                : new Artwork("Endings/coffee", 100, 125) { Transform = { AnchoredPosition = new(0, 12) } }
        );
        Children.Add(star);
        // The star reaches 94 below its middle, and the text field of 96 begins at -140 + 48 =
        // -92, right at its lower tip.
        Children.Add(result = Result(term, Theme.Ivory, new(0, -BelowStar), width: 760));
    }

    public string Term
    {
        set => result.Term = value;
    }

    /// <summary>The ribbon opens from its middle, and the star grows.</summary>
    public void PlayIn(Sequence opening, double at)
    {
        // The scale given by the layout is the goal, so PlayIn must run after the placing; once it
        // has set the start value, the goal can no longer be read from the transform.
        var end = Transform.LocalScale;
        Transform.LocalScale = isRibbon ? end with { X = 0 } : Vector3.Zero;
        opening.Insert(at, Transform.ScaleTo(end, 0.25).Ease(isRibbon ? Ease.OutCubic : Ease.OutBack));
    }

    static Words Result(string term, SkiaSharp.SKColor color, Vector2 place, float width)
    {
        // A long translation stays on one line and shrinks from 64 down to 44 instead.
        var label = new TypeStyle(LabelSize, Bold: true).Label(color);
        (label.Wraps, label.LargestSize, label.SmallestSize) = (false, LabelSize, SmallestLabel);
        return new Words("Result", label) { Transform = { AnchoredPosition = place, Size = new(width, 96) }, Term = term };
    }
}
