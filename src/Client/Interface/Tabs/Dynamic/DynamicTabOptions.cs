namespace Quorzel.Core.DynamicTabController;

/// <summary>The scrollable ones mean something only to a row of chips that scrolls.</summary>
[Flags]
public enum DynamicTabOptions
{
    None = 0,
    ScrollableFixedWidth = 1,
    ScrollableFlexibleWidth = 4,
    ScrollableAlignLeft = 8,
    ScrollableAlignRight = 16,
    ScrollableReverseAlignment = 32,
    DisableSelectionTextScaleAnimation = 64,

    /// <summary>The screen itself shows what belongs to a tab.</summary>
    HandleContentManually = 128,
    DisableTabTitleRTLFix = 256,
    DockedStyle = 512,
    ContentContainerBackgroundVisible = 1024,
    ZeroHorizontalPadding = 2048,
    NewDesign = 4096,
}

public struct DynamicTabControllerOptions
{
    public bool Scrollable;
    public float ScrollableSelectorTabWidth;

    /// <summary>Where the bar goes, if not above the content.</summary>
    public Transform? SelectorParent;
    public DynamicTabOptions Options;

    public readonly bool Has(DynamicTabOptions option) => Options.HasFlag(option);
}
