namespace Quorzel.Interface;

/// <summary>Pale rows in place of those that are on their way, with a glint that crosses them. They come only when it takes long.</summary>
sealed class LoadingRows : Component
{
    const double Patience = 0.15,
        Crossing = 1.2;
    const float Picture = 104,
        Fading = 0.78f;

    public required SceneObject Rows { get; init; }
    public required Graphic[] Glinting { get; init; }

    public static SceneObject Make(int count = 8)
    {
        var rows = new Column("Rows", Theme.Space.BetweenTargets) { Object = { ActiveSelf = false }, ExpandsWidth = true };
        rows.Transform.Fill();
        var bars = new List<Graphic>();
        for (var i = 0; i < count; i++)
            rows.Children.Add(Row(MathF.Pow(Fading, i), bars));
        var loading = new SceneObject("Loading")
        {
            Components =
            {
                new LoadingRows { Rows = rows, Glinting = [.. bars] },
            },
            Children = { rows },
        };
        loading.Transform.Fill();
        return loading;
    }

    protected override void WhenEnabled()
    {
        Rows.SetActive(false);
        CallLater(Begin, Patience);
    }

    protected override void WhenDisabled()
    {
        CancelCalls(Begin);
        foreach (var bar in Glinting)
            Tweens.Kill(bar.Material);
    }

    void Begin()
    {
        Rows.SetActive(true);
        foreach (var bar in Glinting)
        {
            bar.Material.SetFloat(Material.ShineLocation, 0);
            bar.Material.FloatTo(Material.ShineLocation, 1, Crossing).Loop();
        }
    }

    static SceneObject Row(float alpha, List<Graphic> bars)
    {
        var lines = new Column("Lines", 20, Alignment.MiddleLeft) { Grows = true };
        foreach (var (width, height) in new[] { (340f, 30f), (560f, 24f) })
        {
            var bar = new RoundedImage
            {
                Color = Theme.Reef,
                Radius = Corners.Pill,
                TakesRays = false,
            };
            bar.Material.SetColor(Material.ShineColor, Theme.Line);
            bars.Add(bar);
            lines.Children.Add(
                new SceneObject("Line")
                {
                    Components =
                    {
                        bar,
                        new LayoutElement { PreferredWidth = width, PreferredHeight = height },
                    },
                }
            );
        }
        return new Row("Row", Theme.Space.BetweenBlocks)
        {
            Padding = new(Theme.Space.BetweenBlocks, 0),
            Components =
            {
                new RoundedImage
                {
                    Color = Theme.Dusk,
                    Radius = Theme.Radius.Button,
                    TakesRays = false,
                },
                new TransparencyGroup { Alpha = alpha },
                new LayoutElement { MinHeight = ListRow.TwoLines },
            },
            Children =
            {
                new SceneObject("Picture")
                {
                    Components =
                    {
                        new RoundedImage
                        {
                            Color = Theme.Reef,
                            Radius = Corners.Pill,
                            TakesRays = false,
                        },
                        new LayoutElement { PreferredWidth = Picture, PreferredHeight = Picture },
                    },
                },
                lines,
            },
        };
    }
}
