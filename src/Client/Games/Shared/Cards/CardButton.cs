using Quorzel.Interface;
using SkiaSharp;

namespace Quorzel;

/// <summary>A card of the usual pack as a button of a popup.</summary>
class CardButton : GenericButton
{
    public const int Closed = -1;

    const float Rim = 8,
        MarkSize = 52;

    /// <summary>Nothing but the card.</summary>
    static readonly Surface bare = new(SKColors.Transparent, Theme.Ink);

    readonly SceneObject glow,
        mark;
    readonly Image face;

    public CardButton(float width, int value = 0)
        : base("Card")
    {
        var height = HeightOf(width);
        Surface = bare;
        Padding = default;
        (Width, Height) = (width, height);
        face = new Image { TakesRays = false };
        glow = new Filling(
            "CardGlow",
            new RoundedImage
            {
                Color = Theme.Brass,
                Radius = width / 10 + Rim,
                TakesRays = false,
            },
            new LayoutElement { IgnoresLayout = true }
        )
        {
            Margin = -Rim,
        };
        mark = new SceneObject("Doubled")
        {
            ActiveSelf = false,
            Transform = { AnchoredPosition = new(width / 2 - Rim, height / 2 - Rim), Size = new(MarkSize) },
            Components =
            {
                new Image { Sprite = Resources.Load<Sprite>("Marks/doubled"), TakesRays = false },
                new LayoutElement { IgnoresLayout = true },
            },
        };
        glow.ActiveSelf = false;
        Children.Add(glow);
        Children.Add(new Filling("CardImage", face, new LayoutElement { IgnoresLayout = true }));
        Children.Add(mark);
        Value = value;
    }

    public int Value
    {
        get;
        set
        {
            field = value;
            face.Sprite = Resources.Load<Sprite>(value == Closed ? CardDesign.Current.Back : CardDesign.Current.Face(value));
        }
    }

    /// <summary>Marked with a rim alone.</summary>
    public bool IsChosen
    {
        get => glow.ActiveSelf;
        set => glow.SetActive(value);
    }

    /// <summary>Shows that it is to count double.</summary>
    public bool IsDoubled
    {
        get => glow.ActiveSelf;
        set
        {
            glow.SetActive(value);
            mark.SetActive(value);
        }
    }

    public static float HeightOf(float width) => width * CardDesign.Current.Size.Y / CardDesign.Current.Size.X;
}
