namespace Quorzel.Engine;

/// <summary>A component that says how much room its object would like. Layout groups and fitters listen to it.</summary>
public interface ILayoutElement
{
    /// <summary>Of several elements on one object the highest is heard, value by value; among equals the larger value.</summary>
    int LayoutPriority => 0;

    /// <summary>Leaves the object out of its parent's layout.</summary>
    bool IgnoresLayout => false;

    /// <summary>Called before the sizes along an axis are read: the children's are known, and for heights the width is set.</summary>
    void Measure(Axis axis) { }

    LayoutSize SizeAlong(Axis axis);
}

/// <summary>A component that sets rectangles while a layout runs: first all widths, from the root down, then all heights.</summary>
public interface ILayoutController
{
    void SetLayout(Axis axis);
}

/// <summary>Places or sizes the children of its object.</summary>
public interface ILayoutGroup : ILayoutController;

/// <summary>Sizes the object it sits on.</summary>
public interface ILayoutSelf : ILayoutController;

/// <summary>Told once before and once after the next layout, when asked for with <see cref="Layouts.Observe"/>.</summary>
public interface ILayoutObserver
{
    void BeforeLayout();
    void AfterLayout();
}
