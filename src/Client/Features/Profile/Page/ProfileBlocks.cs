/*
 * Makes the building blocks from which profile pages are put together: scrolling columns, corner
 * button rows, margined rows and pill buttons. ScrollingBelowCorners extends Scrolling with a dark
 * edge whose opacity follows the scroll position. Block and Pill return inactive objects, so
 * whoever places them must activate them once there is something to show.
 */
using Quorzel.Interface;

namespace Quorzel.Shared.UI.UserProfile;

/// <summary>What profiles are laid out with.</summary>
static class ProfileBlocks
{
    /// <summary>
    /// EdgeComesWithin is the distance of scrolling over which the edge goes from clear to opaque.
    /// </summary>
    const float CornerTop = 36,
        PillHeight = 96,
        EdgeHeight = 156,
        EdgeFade = 48,
        EdgeComesWithin = 60;

    /// <summary>One block below the other.</summary>
    public static SceneObject Scrolling(string name, float spacing, params ReadOnlySpan<SceneObject> blocks)
    {
        var view = new ScrollingColumn(name, spacing);
        foreach (var block in blocks)
            view.Blocks.Add(block);
        return view;
    }

    /// <summary>The same below the buttons in the page's upper corners, under which nothing shows once it is scrolled.</summary>
    public static SceneObject ScrollingBelowCorners(string name, float spacing, params ReadOnlySpan<SceneObject> blocks)
    {
        var page = Scrolling(name, spacing, blocks);
        var (scroll, group) = (page.Get<ScrollView>()!, new TransparencyGroup { Alpha = 0 });
        // At rest the offset is 0 and the edge is clear; at 30 it is half there, from 60 on fully.
        // Pulling the content the other way gives a negative offset, which the clamp holds at 0.
        scroll.Moved.Add(_ => group.Alpha = Math.Clamp(scroll.Content!.AnchoredPosition.Y / EdgeComesWithin, 0, 1));
        // Goes to the page's own children and not to Blocks, so it is not one of the blocks in the
        // column. It stretches across the width and hangs from the top, and since it takes no
        // rays, it does not catch presses meant for what lies beneath.
        page.Children.Add(
            new SceneObject("Edge")
            {
                Transform =
                {
                    AnchorMin = new(0, 1),
                    AnchorMax = new(1, 1),
                    Pivot = new(0.5f, 1),
                    SizeDelta = new(0, EdgeHeight),
                },
                Components =
                {
                    new Image { Color = Theme.Night, TakesRays = false },
                    group,
                },
                Children =
                {
                    new SceneObject("Fade")
                    {
                        // Anchored to the lower side of the edge with the pivot at its own top, so
                        // it hangs below: solid colour down to 156, then a fade to 204. As a child
                        // of the edge it shares the group's alpha.
                        Transform =
                        {
                            AnchorMin = new(0, 0),
                            AnchorMax = new(1, 0),
                            Pivot = new(0.5f, 1),
                            SizeDelta = new(0, EdgeFade),
                        },
                        Components =
                        {
                            new RoundedImage { Gradient = new(Theme.Night, Theme.Night.WithAlpha(0)), TakesRays = false },
                        },
                    },
                },
            }
        );
        return page;
    }

    /// <summary>What lies between the page's upper corners and above all that scrolls.</summary>
    public static SceneObject Corner(string name, float side, params ReadOnlySpan<SceneObject> buttons)
    {
        // One number serves as anchor, pivot and direction: side 0 sits at the left and is moved
        // right by the margin, side 1 sits at the right and is moved left by it. The fitter sizes
        // the row to its buttons, so it grows away from its own corner.
        var corner = new SceneObject(name)
        {
            Transform =
            {
                AnchorMin = new(side, 1),
                AnchorMax = new(side, 1),
                Pivot = new(side, 1),
                AnchoredPosition = new(side == 0 ? Theme.Space.ScreenMargin : -Theme.Space.ScreenMargin, -CornerTop),
            },
            Components =
            {
                new HorizontalGroup { Spacing = Theme.Space.BetweenTargets, Alignment = Alignment.MiddleCenter },
                new ContentFitter { Width = Fit.Preferred, Height = Fit.Preferred },
            },
        };
        foreach (var button in buttons)
            corner.Children.Add(button);
        return corner;
    }

    /// <summary>A row with margins, which comes in as a whole.</summary>
    public static SceneObject Block(string name, float margin, out SceneObject row)
    {
        // The row is handed out for the caller to fill, while the returned column around it is
        // what gets placed and activated.
        row = new Row("Row", Theme.Space.BetweenBlocks, Alignment.UpperLeft) { ExpandsWidth = true };
        return Margined(name, margin, row);
    }

    /// <summary>
    /// Starts inactive, so an empty block takes no room before its content has come.
    /// </summary>
    static SceneObject Margined(string name, float margin, SceneObject content) =>
        new Column(name)
        {
            Object = { ActiveSelf = false },
            Padding = new(margin, 0),
            ExpandsWidth = true,
            Children = { content },
        };

    /// <summary>
    /// Inactive until the caller shows it, as with the blocks.
    /// </summary>
    public static GenericButton Pill(string name, string icon, string term, Action clicked) =>
        new(name)
        {
            Surface = new(Theme.Night, Theme.Ivory) { Rim = Theme.Brass, RimWidth = 3 },
            Radius = Corners.Pill,
            Icon = icon,
            IconColor = Theme.BrassLight,
            Type = Theme.Body2_Bold,
            Term = term,
            Height = PillHeight,
            Object = { ActiveSelf = false },
            Clicked = { clicked },
        };
}
