using Quorzel.Interface;
using SkiaSharp;

namespace Quorzel;

/// <summary>A card in a popup, which can be chosen.</summary>
sealed class DealCell : KitObject
{
    const float Mark = 48,
        SmallRadius = 16,
        LargeRadius = 22;

    readonly SceneObject border,
        disabled;

    /// <param name="value">Of the card.</param>
    /// <param name="isSmall">Square, without its words.</param>
    /// <param name="isOffered">It is dimmed until it is chosen.</param>
    public DealCell(int value, bool isSmall, bool isOffered)
        : base("Card")
    {
        Value = value;
        var radius = isSmall ? SmallRadius : LargeRadius;
        Components.Add(
            new Image
            {
                Sprite = Resources.Load<Sprite>(
                    isSmall ? CardDesign.Current.MiniFace(value) : CardDesign.Current.Face(value, isClassic: false)
                ),
                KeepsProportions = true,
            }
        );
        if (isOffered)
            Components.Add(Button);
        disabled = new Filling(
            "CardDisabled",
            new RoundedImage
            {
                Color = SKColors.Black.WithAlpha(80),
                Radius = radius,
                TakesRays = false,
            }
        );
        border = new Filling(
            "CardBorder",
            new RoundedImage
            {
                IsHollow = true,
                OutlineColor = Theme.Brass,
                OutlineWidth = 6,
                Radius = radius,
                TakesRays = false,
            }
        );
        border.Children.Add(
            new SceneObject("Check")
            {
                Transform =
                {
                    AnchorMin = new(1, 1),
                    AnchorMax = new(1, 1),
                    // Inside the card, or the edge of a part that scrolls would cut it.
                    AnchoredPosition = new(-Mark / 2, -Mark / 2),
                    Size = new(Mark),
                },
                Components =
                {
                    new RoundedImage
                    {
                        Color = Theme.Brass,
                        Radius = Corners.Pill,
                        TakesRays = false,
                    },
                },
                Children = { new Icon("check", Theme.Ink, 30) },
            }
        );
        Children.Add(disabled);
        Children.Add(border);
        border.ActiveSelf = false;
        disabled.ActiveSelf = isOffered;
    }

    public int Value { get; }

    public Button Button { get; } = new();

    public bool IsChosen
    {
        get => border.ActiveSelf;
        set
        {
            border.SetActive(value);
            disabled.SetActive(!value);
        }
    }

    /// <summary>A press on it is the choice: nothing is dimmed.</summary>
    public void Plain() => disabled.SetActive(false);
}
