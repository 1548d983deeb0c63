using SkiaSharp;

namespace Quorzel.Interface;

/// <summary>A long text to read through.</summary>
sealed class ScrollingText : KitObject
{
    public ScrollingText(string name)
        : base(name)
    {
        var content = new Column("Content")
        {
            Transform =
            {
                AnchorMin = new(0, 1),
                AnchorMax = new(1, 1),
                Pivot = new(0.5f, 1),
            },
            ExpandsWidth = true,
            Components = { new ContentFitter { Height = Fit.Preferred } },
            Children = { new SceneObject("Text") { Components = { Label } } },
        };
        Components.Add(new Image { Color = SKColors.Transparent });
        Components.Add(new RectangleMask());
        Components.Add(new ScrollView { Content = content.Transform, Horizontal = false });
        Children.Add(content);
    }

    public Label Label { get; } = Theme.Caption2.Label(Theme.Ivory, alignment: TextAlignment.TopLeft);
}
