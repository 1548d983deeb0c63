/*
 * Builds a finished result badge in its constructor: a dark disc, an empty ring with a coloured
 * arc over it for the share that was left, and on these an icon, the text and a check or a cross.
 * The caller brings text and share ready-made, while hasWon picks the colours, the mark and the
 * height on the stage. Nothing is kept for later updates, so another result needs a new object.
 */
using Quorzel.Interface;
using SkiaSharp;

namespace Quorzel;

/// <summary>Stands on the stage where others have their picture: a ring with the time or the moves that were left.</summary>
sealed class WhatWasLeft : KitObject
{
    const float Radius = 172,
        RingWidth = 18,
        LargestText = 108,
        SmallestText = 34;

    static readonly SKColor emptyRing = new(0xFF3A2F1A);

    /// <summary>
    /// The share goes to the ring's FillAmount as it comes, without clamping, so the caller has to
    /// keep it in range.
    /// </summary>
    public WhatWasLeft(string text, float share, string icon, bool hasWon)
        : base("Left")
    {
        // The text stays on one line and may shrink from 108 down to 34, so a longer value gets
        // smaller instead of breaking within its box of 290 by 130.
        var label = new TypeStyle(LargestText, Bold: true).Label(Theme.Ivory, text);
        (label.Wraps, label.LargestSize, label.SmallestSize) = (false, LargestText, SmallestText);
        var mark = new Icon(hasWon ? "check" : "close", Theme.Ivory, 50);
        // The ground measures 2 * (172 + 16) = 376 across and leaves a rim of 16 around the rings,
        // which are 344 wide. "Empty" and "Full" share radius and width, so that the arc lies
        // exactly on the empty ring; change them together.
        Children.Add(
            new SceneObject("Ring")
            {
                Transform = { AnchoredPosition = new(0, hasWon ? -267 : -376), Size = new(2 * Radius) },
                Children =
                {
                    Round("Ground", Radius + 16, new RoundedImage { Color = Theme.Night.WithAlpha(204), Radius = Corners.Pill }),
                    Round(
                        "Empty",
                        Radius,
                        new RoundedImage
                        {
                            IsHollow = true,
                            Radius = Corners.Pill,
                            OutlineColor = emptyRing,
                            OutlineWidth = RingWidth,
                        }
                    ),
                    Round(
                        "Full",
                        Radius,
                        new TurnRing
                        {
                            Color = hasWon ? Theme.BrassLight : Theme.Coral,
                            Width = RingWidth,
                            FillAmount = share,
                        }
                    ),
                    new Icon(icon, Theme.Brass, 60) { Transform = { AnchoredPosition = new(0, 88) } },
                    new Words("Stats", label) { Transform = { AnchoredPosition = new(0, -10), Size = new(290, 130) } },
                    new SceneObject("Mark")
                    {
                        Transform = { AnchoredPosition = new(0, -Radius), Size = new(88) },
                        Components =
                        {
                            new RoundedImage
                            {
                                Color = (hasWon ? Theme.Buttons.Green : Theme.Buttons.Red).Top,
                                Radius = Corners.Pill,
                                OutlineColor = hasWon ? Theme.BrassLight : Theme.Line,
                                OutlineWidth = 5,
                                TakesRays = false,
                            },
                        },
                        Children = { mark },
                    },
                },
            }
        );
    }

    /// <summary>
    /// Puts the graphic on a square of twice the radius, which pill corners turn into a circle. The
    /// graphic passed in is itself changed, so each call should get one of its own.
    /// </summary>
    static SceneObject Round(string name, float radius, Graphic graphic)
    {
        graphic.TakesRays = false;
        return new(name) { Transform = { Size = new(2 * radius) }, Components = { graphic } };
    }
}
