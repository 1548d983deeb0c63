/*
 * Registers the parts of tab bars under template paths and builds the scene objects behind them.
 * Bar templates carry their selector, already wired to the transform that chips go to. Chip
 * templates carry a Button and a label, which AddTabSelector looks up among the children, and mark
 * templates are laid behind a chip's title. The paths of chips and marks have to match the names
 * in each selector's Style, since DynamicTabSelector loads them by that name.
 */
using Quorzel.Core.DynamicTabController;
using Quorzel.Interface;
using SkiaSharp;

[assembly: Template<DynamicTabTemplates.Controller>("DynamicTabController/TabController")]
[assembly: Template<DynamicTabTemplates.Shared>("DynamicTabController/TabDefaultSelector")]
[assembly: Template<DynamicTabTemplates.Chips>("DynamicTabController/TabDefaultSelectorNewDesign")]
[assembly: Template<DynamicTabTemplates.Docked>("DynamicTabController/TabDockedSelector")]
[assembly: Template<DynamicTabTemplates.Scrollable>("DynamicTabController/TabScrollableSelector")]
[assembly: Template<DynamicTabTemplates.Segment>("DynamicTabController/TabSelectorTemplate")]
[assembly: Template<DynamicTabTemplates.Rim>("DynamicTabController/TabSelectorToggle")]
[assembly: Template<DynamicTabTemplates.RichChip>("DynamicTabController/NewDesignTabChip")]
[assembly: Template<DynamicTabTemplates.Pill>("DynamicTabController/NewDesignTabChipToggle")]
[assembly: Template<DynamicTabTemplates.DockedTab>("DynamicTabController/TabDocked")]
[assembly: Template<DynamicTabTemplates.Underline>("DynamicTabController/TabDockedToggle")]
[assembly: Template<DynamicTabTemplates.Chip>("DynamicTabController/TabChip")]
[assembly: Template<DynamicTabTemplates.Pill>("DynamicTabController/TabChipToggle")]

namespace Quorzel.Core.DynamicTabController;

/// <summary>What bars of tabs are made of.</summary>
static class DynamicTabTemplates
{
    /// <summary>
    /// SegmentHeight is that of the whole bar with its padding, so a segment itself is two steps
    /// lower; ChipHeight is that of the chip alone.
    /// </summary>
    const float ChipHeight = 96,
        SegmentHeight = 104;

    public sealed class Controller : ITemplate
    {
        public static SceneObject Build()
        {
            // The controller gets this same group as verticalLayoutGroup, so a change made through
            // that field changes the layout of bar and content.
            var column = new VerticalGroup
            {
                Padding = new(Theme.Space.ScreenMargin, 0),
                Spacing = Theme.Space.BetweenBlocks,
                ExpandsWidth = true,
            };
            // Invisible at first and no obstacle to presses; the controller holds it as
            // tabContentContainerImage.
            var background = new Image { Color = SKColors.Transparent, TakesRays = false };
            // Inactive until something switches it on, so an unused bar takes no room above the
            // content.
            var bar = new Column("Selector") { Object = { ActiveSelf = false }, ExpandsWidth = true };
            // The flexible height of 1 lets the content take the height that the bar leaves.
            var content = new Column("Content")
            {
                Group = { ExpandsWidth = true, ExpandsHeight = true },
                Components =
                {
                    background,
                    new LayoutElement { FlexibleHeight = 1 },
                },
            };
            var indicator = new LoadingStar("ActivityIndicator") { Object = { ActiveSelf = false } };
            // Without this the column would give the star a row of its own below the content
            // whenever it is active.
            indicator.Components.Add(new LayoutElement { IgnoresLayout = true });
            var controller = new SceneObject("TabController")
            {
                Components =
                {
                    column,
                    new DynamicTabController
                    {
                        tabSelectorParent = bar.Transform,
                        tabContentContainer = content.Transform,
                        tabContentContainerImage = background,
                        verticalLayoutGroup = column,
                        activityIndicator = indicator,
                    },
                },
                Children = { bar, content, indicator },
            };
            controller.Transform.Fill();
            return controller;
        }
    }

    public sealed class Shared : ITemplate
    {
        public static SceneObject Build()
        {
            // One step of padding keeps the segments off the panel's edge. Segment and Rim count
            // on the same step for their height and radius, so change them together.
            var bar = SharedWidth(new HorizontalGroup { Padding = new(Theme.Space.Step), ExpandsWidth = true });
            bar.Components.Add(Theme.Panel.Image(Theme.Radius.Button));
            return bar;
        }
    }

    public sealed class Chips : ITemplate
    {
        /// <summary>
        /// Needs no panel and no padding, because each chip brings a face of its own; spacing keeps
        /// them apart.
        /// </summary>
        public static SceneObject Build() => SharedWidth(new HorizontalGroup { Spacing = Theme.Space.BetweenTargets, ExpandsWidth = true });
    }

    public sealed class Docked : ITemplate
    {
        public static SceneObject Build()
        {
            // Chips go into this row and not into the column, where they would stack up below the
            // base line.
            var row = new Row("Row", alignment: Alignment.UpperLeft) { ExpandsWidth = true };
            return new Column("Selector")
            {
                ExpandsWidth = true,
                Components = { new DynamicTabDockedSelector { tabSelectorParent = row.Transform } },
                Children = { row, TabBar.Base() },
            };
        }
    }

    public sealed class Scrollable : ITemplate
    {
        public static SceneObject Build()
        {
            var shelf = new Shelf("Selector", ChipHeight);
            // The selector gets the shelf's own group and row: it sets the order and widths on the
            // one and adds chips to the other.
            shelf.Components.Add(
                new DynamicTabScrollableSelector { horizontalLayoutGroup = shelf.Group, scrollableContentParent = shelf.Row.Transform }
            );
            return shelf;
        }
    }

    public sealed class Segment : ITemplate
    {
        /// <summary>
        /// The face is transparent so that the bar's panel shows through, yet the button still has
        /// an Image as its target.
        /// </summary>
        public static SceneObject Build() =>
            Button(
                "Segment",
                SegmentHeight - 2 * Theme.Space.Step,
                Theme.Title3.Label(Theme.IdleTab),
                new Image { Color = SKColors.Transparent }
            );
    }

    public sealed class DockedTab : ITemplate
    {
        /// <summary>
        /// Tab asks for a panel, which it only stores, so an empty object is enough here. The
        /// selector uses just the button and the label.
        /// </summary>
        public static SceneObject Build() => new Tab("Tab", new());
    }

    public sealed class Chip : ITemplate
    {
        public static SceneObject Build() => Button("Chip", ChipHeight, Theme.Title3.Label(Theme.IdleTab), Theme.Panel.Image(Corners.Pill));
    }

    /// <summary>
    /// The title has to be a RichLabel: the styles that name this template set IsRich, and
    /// AddTabSelector then looks for that type.
    /// </summary>
    public sealed class RichChip : ITemplate
    {
        public static SceneObject Build() =>
            Button("Chip", ChipHeight, Theme.Title3.RichLabel(Theme.IdleTab), Theme.Panel.Image(Corners.Pill));
    }

    public sealed class Rim : ITemplate
    {
        /// <summary>
        /// A segment lies one step inside the panel, so a radius one step smaller keeps both curves
        /// parallel.
        /// </summary>
        public static SceneObject Build() => Mark(Theme.Radius.Button - Theme.Space.Step);
    }

    public sealed class Pill : ITemplate
    {
        public static SceneObject Build() => Mark(Corners.Pill);
    }

    public sealed class Underline : ITemplate
    {
        /// <summary>
        /// The line is a child of the mark, so when the selector stretches the mark over a chip,
        /// the line stays at the lower edge and keeps its height.
        /// </summary>
        public static SceneObject Build() => TabBar.Underline();
    }

    /// <summary>
    /// The selector is added last because it needs the transform of the finished bar, which is
    /// itself the parent of the chips.
    /// </summary>
    static SceneObject SharedWidth(HorizontalGroup row)
    {
        var bar = new SceneObject("Selector") { Components = { row, new ReadingOrder() } };
        bar.Components.Add(new DynamicTabDefaultSelector { tabSelectorParent = bar.Transform });
        return bar;
    }

    /// <summary>
    /// Takes a TextLabel so that plain and rich chips share one build. The width of 220 is only a
    /// start: the scrollable bar replaces it when its selectorWidth is above 0. The title stays on
    /// one line, so the height holds however long it is.
    /// </summary>
    static SceneObject Button(string name, float height, TextLabel title, Image face)
    {
        title.Wraps = false;
        return new SceneObject(name)
        {
            Transform = { Size = new(220, height) },
            Components =
            {
                face,
                new Button { Target = face },
                new LayoutElement { PreferredHeight = height },
                // Room for the title when it has grown.
                new HorizontalGroup { Padding = new(44, 0), Alignment = Alignment.MiddleCenter },
            },
            Children = { new Words("Title", title) },
        };
    }

    /// <summary>
    /// The mark becomes a child of a chip, whose HorizontalGroup would set it beside the title if
    /// it did not ignore the layout. It takes no rays, so that presses reach the button.
    /// </summary>
    static SceneObject Mark(Corners radius) =>
        new("Toggle")
        {
            Components =
            {
                new RoundedImage
                {
                    Color = Theme.Reef,
                    OutlineColor = Theme.Brass,
                    OutlineWidth = 4,
                    Radius = radius,
                    TakesRays = false,
                },
                new LayoutElement { IgnoresLayout = true },
            },
        };
}
