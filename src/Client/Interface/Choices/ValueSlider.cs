using System.Numerics;
using SkiaSharp;

namespace Quorzel.Interface;

/// <summary>A number to be set by dragging: `new ValueSlider("Volume")`, or with a few steps, `{ Steps = ["10", "20", "30"] }`.</summary>
sealed class ValueSlider : KitObject
{
    const float KnobSize = 56,
        HaloSize = 92,
        LineHeight = 12,
        DotSize = 21,
        LabelDrop = 62,
        LabelRoom = 40,
        BubbleLift = 16;

    readonly SceneObject way = new("Way"),
        knob;
    readonly SliderLook look;
    readonly ReadingSpace reading = new() { TurnsTexts = false };
    readonly LayoutElement room = new()
    {
        Height = Theme.Space.TouchTarget,
        MinWidth = 200,
        FlexibleWidth = 1,
    };

    public ValueSlider(string name)
        : base(name)
    {
        var face = new RoundedImage
        {
            Color = Theme.Ivory,
            Radius = Corners.Pill,
            OutlineColor = Theme.Brass,
            OutlineWidth = 5,
            Shadow = Theme.Rest,
            TakesRays = false,
        };
        var fill = Line(Theme.Brass);
        var halo = new SceneObject("Halo")
        {
            ActiveSelf = false,
            Transform = { Size = new(HaloSize) },
            Components =
            {
                new RoundedImage
                {
                    Color = Theme.BrassLight.WithAlpha(46),
                    Radius = Corners.Pill,
                    TakesRays = false,
                },
            },
        };
        knob = new SceneObject("Knob")
        {
            Transform =
            {
                AnchorMin = new(0, 0.5f),
                AnchorMax = new(0, 0.5f),
                Size = new(KnobSize),
            },
            Children =
            {
                halo,
                new SceneObject("Face") { Transform = { Size = new(KnobSize) }, Components = { face } },
            },
        };
        way.Transform.Fill();
        way.Transform.SizeDelta = new(-KnobSize, 0);
        way.Children.Add(Line(Theme.Line));
        way.Children.Add(fill);
        way.Children.Add(knob);
        Component = new Slider
        {
            Handle = knob.Transform,
            Fill = fill.Transform,
            Target = face,
            Tints = ButtonFace.Tints,
        };
        look = new SliderLook { Halo = halo };
        Transform.Size = new(400, Theme.Space.TouchTarget);
        Components.Add(new Image { Color = SKColors.Transparent });
        Components.Add(room);
        Components.Add(new TransparencyGroup());
        Components.Add(new DisabledFade());
        Components.Add(reading);
        Components.Add(Component);
        Components.Add(look);
        Children.Add(way);
    }

    public Slider Component { get; }

    /// <summary>What is written below the places where the knob may stand. The value is then their index.</summary>
    public string[] Steps
    {
        set
        {
            Component.WholeNumbers = true;
            Component.Max = value.Length - 1;
            room.Height = Theme.Space.TouchTarget + LabelRoom;
            look.Dots = new RoundedImage[value.Length];
            look.Labels = new Label[value.Length];
            for (var i = 0; i < value.Length; i++)
            {
                var place = new Vector2(i / (value.Length - 1f), 0.5f);
                look.Dots[i] = new RoundedImage
                {
                    Radius = Corners.Pill,
                    OutlineColor = Theme.Night,
                    OutlineWidth = 3,
                    TakesRays = false,
                };
                look.Labels[i] = Theme.Caption2.Label(Theme.Mist, value[i]);
                look.Labels[i].Wraps = false;
                way.Children.Add(
                    new SceneObject("Dot")
                    {
                        Transform =
                        {
                            AnchorMin = place,
                            AnchorMax = place,
                            Size = new(DotSize),
                        },
                        Components = { look.Dots[i] },
                    }
                );
                way.Children.Add(
                    new Words("Label", look.Labels[i])
                    {
                        Transform =
                        {
                            AnchorMin = place,
                            AnchorMax = place,
                            AnchoredPosition = new(0, -LabelDrop),
                            Size = new(0, LabelRoom),
                        },
                    }
                );
            }
            knob.SetAsLastSibling();
        }
    }

    /// <summary>What a bubble above the knob says while that is held.</summary>
    public Func<float, string> Say
    {
        set
        {
            (look.Say, look.Said) = (value, Bubble.Label());
            var bubble = Bubble.Paper("Bubble", look.Said);
            (bubble.Transform.AnchorMin, bubble.Transform.AnchorMax, bubble.Transform.Pivot) = (new(0.5f, 1), new(0.5f, 1), new(0.5f, 0));
            bubble.Transform.AnchoredPosition = new(0, BubbleLift);
            var tip = Bubble.Tip(TooltipDir.TooltipTop);
            (tip.Transform.AnchorMin, tip.Transform.AnchorMax) = (new(0.5f, 1), new(0.5f, 1));
            tip.Transform.AnchoredPosition = new(0, BubbleLift - 8);
            look.Halo!.Children.Add(bubble);
            look.Halo.Children.Add(tip);
        }
    }

    /// <summary>Time runs from left to right in every language.</summary>
    public bool IsTime
    {
        set => reading.LeavesAsIs = value;
    }

    public float Value
    {
        set => Component.Value = value;
    }

    public bool Interactable
    {
        set => Component.Interactable = value;
    }

    static SceneObject Line(SKColor color)
    {
        var line = new SceneObject("Line")
        {
            Transform =
            {
                AnchorMin = new(0, 0.5f),
                AnchorMax = new(1, 0.5f),
                SizeDelta = new(0, LineHeight),
            },
            Components =
            {
                new RoundedImage
                {
                    Color = color,
                    Radius = Corners.Pill,
                    TakesRays = false,
                },
            },
        };
        return line;
    }
}
