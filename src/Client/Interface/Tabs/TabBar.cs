using SkiaSharp;

namespace Quorzel.Interface;

/// <summary>
/// Tabs on a line, each with the panel that it shows:
/// `new TabBar("Tabs", new Tab("Chats", chats) { Term = "sidepanel.clubs", Children = { unread } }, …)`.
/// The panels lie wherever the screen has them. A link may open a tab by its name.
/// </summary>
sealed class TabBar : KitObject
{
    const float Gliding = 0.2f,
        LineHeight = 6,
        LineMargin = 24;

    public TabBar(string name, params Tab[] tabs)
        : base(name)
    {
        var mark = Underline();
        var row = new Row("Row", alignment: Alignment.UpperLeft) { ExpandsWidth = true };
        foreach (var tab in tabs)
        {
            // All alike, however long their titles are.
            tab.Object.Get<LayoutElement>()!.PreferredWidth = 0;
            tab.Panel.ActiveSelf = tab == tabs[0];
            row.Children.Add(tab);
        }
        Component = new NewTabsManager
        {
            transitionSpeed = Gliding,
            toggleTabController = mark.Add(new ToggleTabContoller()),
            tabs = Array.ConvertAll(tabs, static tab => tab.Button),
            tabsText = Array.ConvertAll(tabs, static tab => tab.Title),
            content = Array.ConvertAll(tabs, static tab => tab.Panel),
        };
        Components.Add(new VerticalGroup { ExpandsWidth = true });
        Components.Add(Component);
        Children.Add(row);
        Children.Add(Base());
        Children.Add(mark);
    }

    public NewTabsManager Component { get; }

    /// <summary>The line that all tabs stand on.</summary>
    public static SceneObject Base() =>
        new("Base")
        {
            Components =
            {
                new Image { Color = Theme.Line, TakesRays = false },
                new LayoutElement { PreferredHeight = Theme.Hairline },
            },
        };

    /// <summary>What marks the open one.</summary>
    public static SceneObject Underline() =>
        new("Mark")
        {
            Components = { new LayoutElement { IgnoresLayout = true } },
            Children =
            {
                new SceneObject("Line")
                {
                    Transform =
                    {
                        AnchorMin = new(0, 0),
                        AnchorMax = new(1, 0),
                        Pivot = new(0.5f, 0),
                        SizeDelta = new(-2 * LineMargin, LineHeight),
                    },
                    Components =
                    {
                        new RoundedImage
                        {
                            Color = Theme.Brass,
                            Radius = Corners.Pill,
                            TakesRays = false,
                        },
                    },
                },
            },
        };
}

/// <summary>One of the tabs of a <see cref="TabBar"/>.</summary>
sealed class Tab : KitObject
{
    public Tab(string name, SceneObject panel)
        : base(name)
    {
        Panel = panel;
        Title.Wraps = false;
        Components.Add(new Image { Color = SKColors.Transparent });
        Components.Add(Button);
        Components.Add(new LayoutElement { PreferredHeight = Theme.Space.TouchTarget });
        Components.Add(new HorizontalGroup { Alignment = Alignment.MiddleCenter });
        Children.Add(new Words("Title", Title));
    }

    public SceneObject Panel { get; }

    public Button Button { get; } = new();

    public Label Title { get; } = Theme.Title3.Label(Theme.IdleTab);

    public string Term
    {
        set => Title.Object.Components.Add(new LocalizedText { Term = value });
    }
}
