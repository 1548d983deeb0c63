using Quorzel.Interface;

namespace Quorzel;

/// <summary>What members have written, in whatever language; it scrolls if it is longer than there is room.</summary>
sealed class WrittenText : KitObject
{
    public WrittenText(string name, float width, float height)
        : base(name)
    {
        Text = new()
        {
            FontSize = Theme.Body1.Size,
            Color = Theme.Ivory,
            MaxWidth = width,
            TakesRays = false,
        };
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
            Children = { new SceneObject("Text") { Components = { Text, new Upright() } } },
        };
        Components.Add(new Image { Color = SkiaSharp.SKColors.Transparent });
        Components.Add(new RectangleMask());
        Components.Add(new ScrollView { Content = content.Transform, Horizontal = false });
        Components.Add(new LayoutElement { Height = height });
        Children.Add(content);
    }

    public HarfBuzzText Text { get; }

    public static void Show(HarfBuzzText label, string? text)
    {
        label.Text = text ?? "";
        label.Alignment = label.IsRightToLeft ? TextAlignment.TopRight : TextAlignment.TopLeft;
    }
}
