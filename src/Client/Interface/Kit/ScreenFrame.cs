namespace Quorzel.Interface;

/// <summary>
/// Holds what a screen shows, from top to bottom, in a column that stays readable in a wide window:
/// `new ScreenFrame("Friends") { Content = { tabs, list } }`. The header of the application lies above it.
/// </summary>
sealed class ScreenFrame : KitObject
{
    public const float NavigationBar = 232;

    /// <summary>What lies above a screen: the header, and the player's tokens.</summary>
    public const float BelowBars = BelowHeader + InfoBar;

    const float BelowHeader = 172,
        InfoBar = 132,
        HeaderMargin = 36;

    readonly VerticalGroup column = new()
    {
        Spacing = Theme.Space.BetweenBlocks,
        ExpandsWidth = true,
        Padding = new(0, 0, BelowHeader, Theme.Space.BetweenBlocks),
    };
    readonly SceneObject content;
    SceneObject? header;

    public ScreenFrame(string name)
        : base(name)
    {
        content = new SceneObject("Column")
        {
            Components =
            {
                column,
                new LayoutElement
                {
                    MinWidth = 0,
                    PreferredWidth = Theme.CanvasWidth - 2 * Theme.Space.ScreenMargin,
                    FlexibleWidth = 0,
                },
            },
        };
        Transform.Fill();
        Components.Add(
            new HorizontalGroup
            {
                Padding = new(Theme.Space.ScreenMargin, 0),
                Alignment = Alignment.UpperCenter,
                ExpandsHeight = true,
            }
        );
        Children.Add(content);
    }

    public ChildList Content => content.Children;

    /// <summary>Leaves room for the player's tokens below the header.</summary>
    public bool HasInfoBar
    {
        set => column.Padding = column.Padding with { Top = value ? BelowBars : BelowHeader };
    }

    /// <summary>Leaves room for the bar at the bottom of the main screens.</summary>
    public bool HasNavigationBar
    {
        set => column.Padding = column.Padding with { Bottom = value ? NavigationBar : Theme.Space.BetweenBlocks };
    }

    /// <summary>The term of a title of its own, for what opens over other screens, with an arrow that leads <see cref="Back"/>.</summary>
    public string Title
    {
        set
        {
            var title = new Words("Title", Theme.Headline1, Theme.Ivory, wraps: true)
            {
                Term = value,
                Components = { new LayoutElement { IgnoresLayout = true } },
            };
            title.Transform.Fill();
            Header.Add(new("Room") { Components = { new LayoutElement { FlexibleWidth = 1 } } });
            Header.Add(title);
        }
    }

    /// <summary>The line of the title, for buttons that stand where reading ends, or for what takes its place.</summary>
    public ChildList Header => header.OrNull()?.Children ?? MakeHeader();

    public UiEvent Back { get; } = new();

    ChildList MakeHeader()
    {
        column.Padding = column.Padding with { Top = HeaderMargin };
        header = new Row("Header", Theme.Space.BetweenTargets)
        {
            Children = { new IconButton("BackArrow", "arrow-left") { Clicked = { Back.Raise } } },
        };
        Content.Add(header);
        return header.Children;
    }
}
