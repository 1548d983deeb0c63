/*
 * Turns a button's style and the current theme into fonts, background, icons and measurements.
 * ApplyTheme is the entry: it picks the row or column first, then sets texts, icons and room from
 * the same style. It can run again at any time, as SetStyle does, because it rewrites each value
 * and replaces the layout group only when the direction has changed.
 */
using Quorzel.Interface;

namespace Quorzel.Shared.UI.DesignSystem.Buttons;

public sealed partial class UIButton
{
    /// <summary>
    /// SmallestText is the floor for shrinking texts; a font already below 24 keeps its own size as
    /// the floor.
    /// </summary>
    const float SmallestText = 24,
        IconGap = 16,
        SquareGap = 8,
        SquarePadding = 16;

    public override void ApplyTheme()
    {
        base.ApplyTheme();
        var preset = Theme.ButtonStyle;
        var (style, size) = (UIButtonStyle, UIButtonStyle.buttonSize);
        // Without a font for this style a line gets the colour only, and keeps the font and size
        // it had.
        foreach (var line in new[] { label!, subLabel! })
        {
            line.Color = preset.buttonFontColor;
            if (styleManager.GetFontStyleForButton(style) is not { } font)
                continue;
            font.SetFont(line);
            // Free buttons keep their size here, so one given through SetFontSize is not
            // overwritten by the theme.
            if (size != ButtonSize.Free)
                SetSize(line, font.size);
        }
        ChangeButtonLayout();
        SetText(text);
        // Set again because visibility depends on the size: a sub text hidden on a Square button
        // appears once the style turns Large.
        SetSubText(subText);

        background!.Surface = preset.GetButtonMaterial(style.buttonStyle);
        contentHolder!.Padding = contentHolder.Padding with { Bottom = style.buttonStyle == ButtonStyle.Outline ? 4 : 5 };
        contentHolder.ExpandsWidth = style.fillParentWidth;
        SetIcon(prependingImage!, IconOf(style.prependingIcon, style.customPrependingSprite));
        SetIcon(appendingImage!, IconOf(style.appendingIcon, style.customAppendingSprite));

        var room = preset.GetButtonSize(size);
        layoutElement!.Height = size == ButtonSize.Free ? -1 : room.Y;
        // The wider of the two wins: a minWidth of 300 against a preset of 240 gives 300. A Free
        // button takes nothing from the preset.
        layoutElement.MinWidth = size == ButtonSize.Free ? style.minWidth : MathF.Max(style.minWidth, room.X);
    }

    Sprite? IconOf(ButtonIcon icon, Sprite? custom) => icon == ButtonIcon.Custom ? custom.OrNull() : Theme.icons.Get(icon);

    void SetIcon(Image image, Sprite? sprite)
    {
        image.Sprite = sprite;
        image.Color = Theme.ButtonStyle.buttonFontColor;
        var room = image.Object.Get<LayoutElement>()!;
        room.MinWidth =
            room.MinHeight =
            room.PreferredWidth =
            room.PreferredHeight =
                UIButtonStyle.buttonSize == ButtonSize.Free ? -1 : Theme.icons.GetIconSize(UIButtonStyle.buttonSize);
        // An icon without a sprite is switched off, so it takes no place in the row or column.
        image.Object.SetActive(sprite != null);
        image.Object.Get<Upright>()!.Turn();
    }

    void ChangeButtonLayout()
    {
        var isSquare = UIButtonStyle.buttonSize == ButtonSize.Square;
        // Written into the style itself, so a layout chosen by a caller is replaced by the one
        // that follows from the size.
        UIButtonStyle.layout = isSquare ? UIButtonStyle.ButtonLayout.Vertical : UIButtonStyle.ButtonLayout.Horizontal;
        var holder = layoutObject!;
        if (isSquare ? holder.Get<VerticalGroup>() != null : holder.Get<HorizontalGroup>() != null)
            return;
        // The old group goes at once, before the new one is added, so that the holder has one
        // group arranging its children.
        holder.Get<LinearGroup>().OrNull()?.DestroyNow();
        holder.Add<LinearGroup>(
            isSquare
                ? new VerticalGroup
                {
                    Alignment = Alignment.MiddleCenter,
                    Spacing = SquareGap,
                    Padding = new(0, 0, 0, SquarePadding),
                }
                : new HorizontalGroup { Alignment = Alignment.MiddleCenter, Spacing = IconGap }
        );
        // The new group has not been through the reading order yet, so it is applied again here.
        holder.Get<ReadingOrder>()!.Apply();
    }
}
