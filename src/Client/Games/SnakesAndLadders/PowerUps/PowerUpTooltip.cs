/*
 * Hangs a bubble of text over an object and takes it away again after a few seconds. ShowOnce asks
 * the device's storage first and passes on to Show only if the name hasn't been shown; Show itself
 * doesn't ask.
 */
using Quorzel.Interface;

namespace Quorzel.Tower;

/// <summary>Says what power-ups are for.</summary>
static class PowerUpTooltip
{
    const double Stays = 4,
        Fades = 0.3;
    const float Above = 216,
        Width = 560;

    /// <summary>Only the first time on this device.</summary>
    public static void ShowOnce(string name, Transform over)
    {
        // The text's term is also the storage key, so changing a name makes its bubble appear once
        // more.
        if (StorageHelper.ES3_Load(Term(name), false))
            return;
        // Saved before showing, so a bubble that is cut short still counts as seen.
        StorageHelper.ES3_Save(Term(name), true);
        Show(name, over);
    }

    public static void Show(string name, Transform over)
    {
        // An object bears one bubble at a time; the earlier one goes at once, without its fade.
        if (over.Object.Find("Tooltip") is { } earlier)
            earlier.DestroyNow();
        var group = new TransparencyGroup { Alpha = 0 };
        var bubble = new SceneObject("Tooltip")
        {
            Transform =
            {
                Size = new(Width, 0),
                Pivot = new(TableLayout.AfterReading > 0 ? 0.2f : 0.8f, 0),
                AnchoredPosition = new(0, Above),
            },
            Components =
            {
                // It covers the hint on how to throw.
                new Canvas
                {
                    OverridesSorting = true,
                    SortingLayer = SortingLayer.InGameTemp,
                    SortingOrder = 1,
                },
                group,
                new RoundedImage
                {
                    Color = Theme.Ivory,
                    Radius = Theme.Radius.Button,
                    TakesRays = false,
                },
                new VerticalGroup { Padding = new(Theme.Space.Inside, 20), ExpandsWidth = true },
                new ContentFitter { Height = Fit.Preferred },
            },
            Children = { new Words("Text", Theme.Body2, Theme.Ink, wraps: true) { Term = Term(name) } },
        };
        over.Object.Children.Add(bubble);
        group.FadeTo(1, Fades);
        // Waits 4 seconds, well past the 0.3 of the fade in, so the two fades don't meet. The
        // bubble is destroyed when this one ends.
        group.FadeTo(0, Fades).After(Stays).OnComplete(() => bubble.Destroy());
    }

    static string Term(string name) => "snakes_and_ladders.power_up." + name;
}
