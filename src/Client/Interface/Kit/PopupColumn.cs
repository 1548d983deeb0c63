namespace Quorzel.Interface;

/// <summary>
/// The column of a popup that covers the screen, below a bar of its own: `new PopupColumn([timer], [close]) { Children = { … } }`.
/// A group that centres it makes it as high as the popup.
/// </summary>
sealed class PopupColumn : KitObject
{
    /// <param name="start">What the bar has where reading begins.</param>
    /// <param name="end">And opposite.</param>
    public PopupColumn(ReadOnlySpan<SceneObject> start, ReadOnlySpan<SceneObject> end)
        : base("Column")
    {
        Components.Add(
            new VerticalGroup
            {
                Spacing = Theme.Space.Inside,
                ExpandsWidth = true,
                Padding = new(0, Theme.Space.ScreenMargin),
            }
        );
        Components.Add(
            new LayoutElement
            {
                MinWidth = 0,
                PreferredWidth = Theme.CanvasWidth - 2 * Theme.Space.ScreenMargin,
                FlexibleWidth = 0,
            }
        );
        var bar = new Row("Top", Theme.Space.BetweenTargets)
        {
            Components =
            {
                new LayoutElement { MinHeight = Theme.Space.TouchTarget, FlexibleHeight = 0 },
            },
        };
        foreach (
            var part in (ReadOnlySpan<SceneObject>)
                [.. start, new("Room") { Components = { new LayoutElement { FlexibleWidth = 1 } } }, .. end]
        )
            bar.Children.Add(part);
        Children.Add(bar);
    }
}
