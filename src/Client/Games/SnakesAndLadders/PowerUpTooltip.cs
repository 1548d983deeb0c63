using Quorzel.Interface;

namespace Quorzel.Tower;

/// <summary>Says once on each device what power-ups are for.</summary>
static class PowerUpTooltip
{
    const double Stays = 4, Fades = 0.3;
    const float Above = 216, Width = 560;

    public static void ShowOnce(string name, Transform over)
    {
        var term = "snakes_and_ladders.power_up." + name;
        if (StorageHelper.ES3_Load(term, false))
            return;
        StorageHelper.ES3_Save(term, true);
        var group = new TransparencyGroup { Alpha = 0 };
        var bubble = new SceneObject("Tooltip")
        {
            Transform = { Size = new(Width, 0), Pivot = new(TableLayout.AfterReading > 0 ? 0.2f : 0.8f, 0), AnchoredPosition = new(0, Above) },
            Components =
            {
                group,
                new RoundedImage { Color = Theme.Ivory, Radius = Theme.Radius.Button, TakesRays = false },
                new VerticalGroup { Padding = new(Theme.Space.Inside, 20), ExpandsWidth = true },
                new ContentFitter { Height = Fit.Preferred },
            },
            Children = { new SceneObject("Text") { Components = { Theme.Body2.Label(Theme.Ink), new LocalizedText { Term = term } } } },
        };
        over.Object.Children.Add(bubble);
        group.FadeTo(1, Fades);
        group.FadeTo(0, Fades).After(Stays).OnComplete(() => bubble.Destroy());
    }
}
