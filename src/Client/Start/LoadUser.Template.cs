/*
 * Builds the splash canvas in code and ties its parts to the LoadUser that drives them. Build
 * makes the parts first, because the same instances go both into LoadUser's properties and into
 * the tree of objects; a copy in either place would leave the pipeline or ShowError working on
 * something that is not on display. Mark, Bar, ErrorPanel and Retry each make one piece of that
 * tree.
 */
using Quorzel.Interface;

namespace Quorzel;

public sealed partial class LoadUser
{
    const float MarkSize = 512,
        BarWidth = 560,
        BarHeight = 16,
        FromFloor = 320;

    public static SceneObject Build()
    {
        // Starts empty; Loading fills it step by step. Its radius comes from the height, as the
        // track's does, so the ends of both coincide.
        var bar = new RoundedImage
        {
            Color = Theme.Brass,
            Radius = Theme.Radius.Pill(BarHeight),
            FillAmount = 0,
            TakesRays = false,
        };
        var track = Bar(
            "Track",
            new RoundedImage
            {
                Color = Theme.Reef,
                Radius = Theme.Radius.Pill(BarHeight),
                TakesRays = false,
            }
        );
        var message = Theme.Body1.Label(Theme.Ivory);
        var panel = new Button();
        // Hidden until ShowError finds a banned player, who gets it in place of the retry sign.
        var support = new GenericButton("Support")
        {
            Surface = Theme.Buttons.Outline,
            Height = Theme.ButtonHeight.Medium,
            Term = "support",
            Object = { ActiveSelf = false },
        };
        var retry = Retry();
        var picture = new Image { TakesRays = false };
        var splash = new LoadUser
        {
            splashBg = picture,
            progress = bar,
            emptySlider = track,
            errorText = message,
            errorPanel = panel,
            retryButton = retry,
            helpshiftButton = support.Button,
        };

        var floor = new Filling("Floor", new Image { Color = Theme.Night, TakesRays = false });
        // Lies over the floor and the mark, so it starts hidden to leave the mark in view.
        var behind = new Filling("Picture", picture) { Object = { ActiveSelf = false } };
        var canvas = StartScene.Canvas("SplashCanvas", SortingLayer.Splash);
        canvas.Tag = "SplashCanvas";
        canvas.Components.Add(splash);
        // Later children are painted over earlier ones: the track has to come before the bar, or
        // it would cover the filling, and the error panel comes last.
        foreach (
            var part in (SceneObject[])[floor, Mark(), behind, track, Bar("Progress", bar), ErrorPanel(panel, message, retry, support)]
        )
            canvas.Children.Add(part);
        return canvas;
    }

    static SceneObject Mark() => new Artwork("Marks/splash", MarkSize, name: "Mark") { Transform = { AnchoredPosition = new(0, 160) } };

    /// <summary>
    /// Track and filling both come from here and so share one place: 560 wide around the middle of
    /// the bottom edge, 280 to each side.
    /// </summary>
    static SceneObject Bar(string name, RoundedImage image) =>
        new(name)
        {
            Transform =
            {
                AnchorMin = new(0.5f, 0),
                AnchorMax = new(0.5f, 0),
                AnchoredPosition = new(0, FromFloor),
                Size = new(BarWidth, BarHeight),
            },
            Components = { image },
        };

    /// <summary>
    /// Stretches across the canvas less a margin on each side, hence the negative size. With its
    /// pivot at the bottom it stays 160 above the edge and grows upwards as the message gets
    /// longer. It may then reach the bar at 320, which ShowError hides while the panel is up. The
    /// button sits on the panel itself, so a press anywhere on it counts.
    /// </summary>
    static SceneObject ErrorPanel(Button panel, Label message, SceneObject retry, SceneObject support) =>
        new Column("ErrorPanel", Theme.Space.InsideWide)
        {
            Object = { ActiveSelf = false },
            Transform =
            {
                AnchorMin = new(0, 0),
                AnchorMax = new(1, 0),
                Pivot = new(0.5f, 0),
                AnchoredPosition = new(0, 160),
                SizeDelta = new(-2 * Theme.Space.ScreenMargin, 0),
            },
            Padding = new(Theme.Space.InsideWide),
            ExpandsWidth = true,
            Components =
            {
                new RoundedImage
                {
                    Color = Theme.Dusk,
                    Radius = Theme.Radius.Popup,
                    Shadow = Theme.Lifted,
                },
                new ContentFitter { Height = Fit.Preferred },
                panel,
            },
            Children =
            {
                new SceneObject("Message") { Components = { message, new OurTextFixer() } },
                retry,
                support,
            },
        };

    /// <summary>Only a sign: the whole panel is pressed.</summary>
    static SceneObject Retry() =>
        new Column("Retry")
        {
            Group = { ExpandsWidth = true, ExpandsHeight = true },
            Height = Theme.ButtonHeight.Medium,
            Components =
            {
                new RoundedImage { Gradient = new(Theme.Buttons.Green.Top, Theme.Buttons.Green.Bottom), Radius = Theme.Radius.Button },
            },
            Children =
            {
                new SceneObject("Label")
                {
                    // Carries a term instead of a fixed text, so the word follows the player's
                    // language.
                    Components =
                    {
                        Theme.ButtonM.Label(Theme.Buttons.Green.Label),
                        new LocalizedText { Term = "retry" },
                    },
                },
            },
        };
}
