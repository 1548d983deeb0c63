/*
 * One pill in a row of filters, with an idle and a chosen background of which one is active at a
 * time. A press only raises OnSelected; the row decides what is chosen and calls SetSelected on
 * its pills.
 */
using Quorzel.Interface;
using Quorzel.Utilities;
using SkiaSharp;

namespace Quorzel.Collectables;

/// <summary>One of several filters, of which one is chosen.</summary>
sealed class FilterItemView : KitObject
{
    public const float Height = 88;

    readonly Label title = Theme.Body2_Bold.Label(Theme.Ivory);
    /// <summary>
    /// Both backgrounds ignore the layout, so they lie behind the title and are not lined up beside
    /// it.
    /// </summary>
    readonly SceneObject unselected = new Filling("Idle", Theme.Panel.Image(Corners.Pill), new LayoutElement { IgnoresLayout = true }),
        selected;
    readonly ItemGradientBackground background = new();
    /// <summary>
    /// Remembered so that the title can return to it after being white while chosen.
    /// </summary>
    SKColor unselectedTitleColor = DesignConsts.GRAY;

    public FilterItemView(string label)
        : base(label)
    {
        selected = new Filling(
            "Chosen",
            new RoundedImage
            {
                Radius = Corners.Pill,
                OutlineColor = Theme.Ivory,
                OutlineWidth = Theme.Hairline,
            },
            new LayoutElement { IgnoresLayout = true },
            background
        );
        title.Text = label;
        title.Wraps = false;
        Components.Add(new Image { Color = SKColors.Transparent });
        // The lambda looks OnSelected up at the time of the press, so handlers added after
        // construction are called too.
        Components.Add(new Button { Clicked = { () => OnSelected?.Invoke() } });
        Components.Add(new HorizontalGroup { Padding = new(Theme.Space.Inside, 0), Alignment = Alignment.MiddleCenter });
        Components.Add(new LayoutElement { Height = Height });
        Children.Add(unselected);
        Children.Add(selected);
        Children.Add(new Words("Title", title));
        // Brings title and backgrounds into the idle state, so that a new pill does not show both
        // backgrounds.
        SetSelected(false);
    }

    public Action? OnSelected { get; set; }

    public void SetSelected(bool isSelected)
    {
        title.Color = isSelected ? DesignConsts.WHITE : unselectedTitleColor;
        selected.SetActive(isSelected);
        unselected.SetActive(!isSelected);
    }

    /// <summary>
    /// Recolours the title at once as well, so call it before the pill is chosen; afterwards it
    /// would replace the white until the next SetSelected.
    /// </summary>
    public void SetUnselectedTitleColor(SKColor color) => title.Color = unselectedTitleColor = color;

    public void SetSelectedBackgroundGradient(GradientUtils.GradientHex gradient) => background.SetBackgroundGradient(gradient);
}

/// <summary>The colours of a filter that is chosen.</summary>
sealed class ItemGradientBackground : GradientImage
{
    public void SetBackgroundGradient(GradientUtils.GradientHex colors) => SetGradient(colors);
}
