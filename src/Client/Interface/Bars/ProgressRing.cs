namespace Quorzel.Interface;

/// <summary>A ring that empties round a number: `ring.Fill.FillAmount = 0.7f`, `ring.Label.Text = "21"`.</summary>
sealed class ProgressRing : KitObject
{
    const float Size = 110,
        Width = 10;

    public ProgressRing(string name)
        : base(name)
    {
        Transform.Size = new(Size);
        Components.Add(Ring(Theme.Reef));
        Components.Add(
            new LayoutElement
            {
                Width = Size,
                Height = Size,
                FlexibleHeight = 0,
            }
        );
        Fill = Ring(Theme.BrassLight);
        Fill.FillMethod = FillMethod.Radial;
        Fill.FillFrom = Side.Top;
        foreach (var (part, content) in new (string, Component)[] { ("Fill", Fill), ("Number", Label) })
        {
            var item = new SceneObject(part) { Components = { content, new Upright() } };
            item.Transform.Fill();
            Children.Add(item);
        }
    }

    public RoundedImage Fill { get; }

    public Label Label { get; } = Theme.Title1.Label(Theme.Ivory);

    static RoundedImage Ring(SkiaSharp.SKColor color) =>
        new()
        {
            IsHollow = true,
            Radius = Corners.Pill,
            OutlineColor = color,
            OutlineWidth = Width,
            TakesRays = false,
        };
}
