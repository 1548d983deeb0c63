using Quorzel.Interface;

[assembly: Template<Quorzel.WaitingRankedGame>("Loading/CanvasWaitingRankedGame")]

namespace Quorzel;

/// <summary>Stands above the tabs while the server looks for others, and goes with the screen on which the player asked.</summary>
sealed class WaitingRankedGame : Component, ITemplate
{
    const float FromBelow = 250,
        IconSize = 56;

    public required Wobble Looking { get; init; }

    public static SceneObject Build()
    {
        var (looking, text) = (new Wobble { Angle = 10, Seconds = 0.4 }, Theme.Title3.Label(Theme.Ivory));
        (text.Wraps, text.TakesRays) = (false, false);
        var face = Theme.Popup.Image(Theme.Radius.Button);
        face.TakesRays = false;
        return new Row("WaitingRankedGame", Theme.Space.BetweenTargets, Alignment.MiddleCenter)
        {
            Transform =
            {
                AnchorMin = new(0.5f, 0),
                AnchorMax = new(0.5f, 0),
                Pivot = new(0.5f, 0),
                AnchoredPosition = new(0, FromBelow),
            },
            Padding = new(Theme.Space.Inside, Theme.Space.BetweenTargets),
            Components =
            {
                face,
                new WaitingRankedGame { Looking = looking },
                new ContentFitter { Width = Fit.Preferred, Height = Fit.Preferred },
            },
            Children =
            {
                new SceneObject("Picture")
                {
                    Components =
                    {
                        new Image
                        {
                            Sprite = Icon.Load("search"),
                            Color = Theme.BrassLight,
                            KeepsProportions = true,
                            TakesRays = false,
                        },
                        looking,
                        new LayoutElement { PreferredWidth = IconSize, PreferredHeight = IconSize },
                    },
                },
                new SceneObject("Text")
                {
                    Components =
                    {
                        text,
                        new LocalizedText { Term = "matchmaking.searching" },
                    },
                },
            },
        };
    }

    protected override void WhenEnabled()
    {
        Looking.IsOn = true;
        Listen(SharedEvents.ScreenArrived, Object.Destroy);
    }
}
