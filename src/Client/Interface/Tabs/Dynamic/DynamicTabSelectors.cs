/*
 * Three bars that tell the base class where chips go, which templates they are made of and how the
 * mark travels. Their styles read the stored options on each use, so chips and mark match only if
 * the options are configured before the first chip. The scrollable bar also turns the options into
 * a layout and a chip width.
 */
using Quorzel.Interface;

namespace Quorzel.Core.DynamicTabController;

/// <summary>Chips that share the width.</summary>
public sealed class DynamicTabDefaultSelector : DynamicTabSelector
{
    public required Transform tabSelectorParent { get; init; }

    protected override Transform ChipParent => tabSelectorParent;

    /// <summary>
    /// With no options configured yet, the mark slides.
    /// </summary>
    protected override Way ToggleWay => tabOptions.Has(DynamicTabOptions.NewDesign) ? Way.Fade : Way.Slide;

    protected override (string Chip, string Toggle, bool IsRich) Style =>
        tabOptions.Has(DynamicTabOptions.NewDesign)
            ? ("NewDesignTabChip", "NewDesignTabChipToggle", true)
            : ("TabSelectorTemplate", "TabSelectorToggle", false);
}

/// <summary>Tabs that stand on a line.</summary>
public sealed class DynamicTabDockedSelector : DynamicTabSelector
{
    public required Transform tabSelectorParent { get; init; }

    protected override Transform ChipParent => tabSelectorParent;

    protected override Way ToggleWay => Way.Jump;

    protected override (string Chip, string Toggle, bool IsRich) Style => ("TabDocked", "TabDockedToggle", false);
}

/// <summary>A row of chips that may be longer than the screen is wide.</summary>
public sealed class DynamicTabScrollableSelector : DynamicTabSelector
{
    public required HorizontalGroup horizontalLayoutGroup { get; init; }
    public required Transform scrollableContentParent { get; init; }
    /// <summary>
    /// At zero or below, chips keep the width of their template.
    /// </summary>
    public float selectorWidth;

    protected override Transform ChipParent => scrollableContentParent;

    protected override Way ToggleWay => Way.Fade;

    protected override (string Chip, string Toggle, bool IsRich) Style =>
        tabOptions.Has(DynamicTabOptions.NewDesign)
            ? ("NewDesignTabChip", "NewDesignTabChipToggle", true)
            : ("TabChip", "TabChipToggle", false);

    public override void ConfigureSelectorOptions(DynamicTabControllerOptions options)
    {
        base.ConfigureSelectorOptions(options);
        // The fixed width wins if both flags are set; with neither, ControlsWidth stays as the
        // group was built. A tab width of 0 keeps the selectorWidth set before.
        if (options.Has(DynamicTabOptions.ScrollableFixedWidth))
        {
            horizontalLayoutGroup.ControlsWidth = false;
            if (options.ScrollableSelectorTabWidth > 0)
                selectorWidth = options.ScrollableSelectorTabWidth;
        }
        else if (options.Has(DynamicTabOptions.ScrollableFlexibleWidth))
            horizontalLayoutGroup.ControlsWidth = true;
        var beginsAtRight = ReadingOrder.BeginsAtRight(Transform);
        // ScrollableAlignLeft beats both ScrollableAlignRight and a reading order that begins at
        // the right.
        var isAtRight =
            !options.Has(DynamicTabOptions.ScrollableAlignLeft) && (beginsAtRight || options.Has(DynamicTabOptions.ScrollableAlignRight));
        ShelfStart.Begin(scrollableContentParent, isAtRight);
        // The flag turns round whatever the reading order asks for: beginning at the right gives
        // true without the flag (false != true) and false with it (true != true).
        horizontalLayoutGroup.IsReversed = options.Has(DynamicTabOptions.ScrollableReverseAlignment) != beginsAtRight;
    }

    protected override void SizeChip(SceneObject chip)
    {
        // Runs once as a chip is added, so a width configured later does not reach chips that
        // already exist.
        if (selectorWidth > 0)
            chip.Transform.Size = chip.Transform.Size with { X = selectorWidth };
    }
}
