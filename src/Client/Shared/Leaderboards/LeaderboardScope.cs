/*
 * Lays out two tabs of equal width, each with an icon, a text and a line along its bottom edge.
 * The constructor creates these parts itself, lets `Tab` arrange them, and gives the same
 * instances to a `ChangeLeaderboardCountry` component. Nothing here reacts to a tap or picks a
 * tab.
 */
using Quorzel.Interface;
using SkiaSharp;

namespace Quorzel;

/// <summary>Two tabs above a leaderboard: the whole world, or the player's country with its flag.</summary>
sealed class LeaderboardScope : Row
{
    const float LineHeight = 6;

    public LeaderboardScope(string name)
        : base(name)
    {
        Label worldText = Theme.Title3.Label(Theme.Ivory),
            countryText = Theme.Title3.Label(Theme.Ivory);
        // A long country name stays on one line, as the tab has a fixed height.
        worldText.Wraps = countryText.Wraps = false;
        Icon world = new("world", Theme.Ivory),
            flag = new(null, SKColors.White);
        // Shown once it is there.
        flag.Object.ActiveSelf = false;
        // The lines are left out of hit testing; the clear image that fills the tab is there for
        // the taps.
        Image worldLine = new() { TakesRays = false },
            countryLine = new() { TakesRays = false };
        SceneObject global = Tab("World", world, worldText, worldLine),
            local = Tab("Country", flag, countryText, countryLine);
        // Only this text is a fixed term. The country's label gets none here.
        worldText.Object.Components.Add(new LocalizedText { Term = "leaderboard.world" });
        Group.ExpandsWidth = true;
        Components.Add(
            new ChangeLeaderboardCountry
            {
                btn1 = global,
                btn2 = local,
                globalText = worldText,
                localText = countryText,
                globalImg = world.Image,
                localImg = flag.Image,
                horizLine = worldLine,
                localHorizLine = countryLine,
            }
        );
        Children.Add(global);
        Children.Add(local);
    }

    /// <summary>
    /// A preferred width of 0 makes the tabs share the row evenly, however long their texts are.
    /// The line ignores the layout, so it takes no room beside icon and text: its anchors stretch
    /// it from the left to the right edge, and its pivot rests it on the bottom.
    /// </summary>
    static SceneObject Tab(string name, Icon icon, Label text, Image line) =>
        new Row(name, 16, Alignment.MiddleCenter)
        {
            Components =
            {
                new Image { Color = SKColors.Transparent },
                new Button(),
                new LayoutElement { PreferredWidth = 0, PreferredHeight = Theme.Space.TouchTarget },
            },
            Children =
            {
                icon,
                new Words("Text", text),
                new SceneObject("Line")
                {
                    Transform =
                    {
                        AnchorMin = new(0, 0),
                        AnchorMax = new(1, 0),
                        Pivot = new(0.5f, 0),
                        Size = new(0, LineHeight),
                    },
                    Components =
                    {
                        line,
                        new LayoutElement { IgnoresLayout = true },
                    },
                },
            },
        };
}
