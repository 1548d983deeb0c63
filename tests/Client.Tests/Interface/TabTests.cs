/*
 * Drives two kinds of tab control on a canvas that the constructor places for each test. A TabBar
 * switches panels that exist beforehand and announces the change through
 * NewTabsManager.OnTabToggled. DynamicTabController.CreateTabController instead builds its tabs
 * from TabInformation, fills one container with the selected tab's content and reports through
 * onSwitch, which the test records in a list.
 */
using Quorzel.Core.DynamicTabController;
using Quorzel.Interface;

namespace Quorzel.Client.Tests.Interface;

public class TabTests : IDisposable
{
    readonly ClientHost host = new();
    readonly SceneObject canvas = new("Canvas") { Components = { new Canvas(), new CanvasScaler() } };

    public TabTests()
    {
        Resources.Register(typeof(TabBar).Assembly);
        Scenes.Place(canvas);
    }

    public void Dispose() => host.Dispose();

    [Fact]
    public void A_bar_shows_the_panel_of_the_tab_that_was_clicked_or_linked_to()
    {
        SceneObject[] panels = [new("One"), new("Two"), new("Three")];
        var told = new List<int>();
        NewTabsManager.OnTabToggled += told.Add;
        // Must be set before the bar is made: the bar takes its first tab from it and then sets it
        // to null.
        Routes._queries = new() { ["tab"] = "B" };
        var bar = new TabBar("Bar", new Tab("A", panels[0]), new Tab("B", panels[1]), new Tab("C", panels[2]));
        bar.Transform.Size = new(900, 120);
        canvas.Children.Add(bar);
        Assert.Equal([false, true, false], panels.Select(panel => panel.ActiveSelf));
        Assert.Null(Routes._queries["tab"]);

        host.Click("C");
        host.Click("C");
        host.Seconds(0.3);
        Assert.Equal([false, false, true], panels.Select(panel => panel.ActiveSelf));
        // 1 comes from the link and 2 from the first click on C; the second click changes nothing
        // and is not told.
        Assert.Equal([1, 2], told);
        var (mark, tab) = (bar.Component.toggleTabController!.Transform, bar.Component.tabs[2].Transform);
        Assert.Equal(tab.Position.X, mark.Position.X, 0.01f);
        Assert.Equal(tab.Size, mark.Size);
        // Whatever the name suggests, a click on A after this call is expected to leave the third
        // panel open.
        bar.Component.MarkTabAsInteractable(0);
        host.Click("A");
        Assert.True(panels[2].ActiveSelf);
    }

    [Theory]
    [InlineData(DynamicTabOptions.None, false)]
    [InlineData(DynamicTabOptions.NewDesign, false)]
    [InlineData(DynamicTabOptions.DockedStyle, false)]
    [InlineData(DynamicTabOptions.None, true)]
    public void Made_tabs_replace_what_lies_below_them(DynamicTabOptions look, bool scrolls)
    {
        var opened = new List<string>();
        TabInformation Tab(string key, string? content) =>
            new()
            {
                tabKey = key,
                title = key,
                templateContentPath = content,
                onSwitch = (name, made, _) => opened.Add($"{name} {made.OrNull()?.Name}"),
            };
        var options = new DynamicTabControllerOptions { Scrollable = scrolls, Options = look };
        // The second b is refused with this error and the others are kept, so four entries make
        // three tabs.
        host.ExpectError("A tab with key \"b\" already exists in controller");
        var tabs = DynamicTabController.CreateTabController(
            canvas,
            [Tab("a", "Gallery/People"), Tab("b", "Gallery/Buttons"), Tab("b", null), Tab("c", "")],
            options,
            "b"
        )!;
        host.Seconds(0.5);
        Assert.Equal(["a", "b", "c"], tabs.tabKeys);
        Assert.Equal(["b Buttons(Clone)"], opened);
        // Only the selected title is opaque; 102 is 0.4 of 255.
        Assert.Equal([102, 255, 102], tabs.TabSelectorObject!.GetAllInChildren<TextLabel>().Select(title => (int)title.Color.Alpha));

        host.Click("a");
        host.Click("c");
        host.Seconds(0.5);
        // Opening c empties the container and adds no line here.
        Assert.Equal(["b Buttons(Clone)", "a People(Clone)"], opened);
        Assert.Equal(0, tabs.tabContentContainer.Object.ChildCount);
        // The mark is the first child of the tab it marks, and the tabs lie under Row in the
        // scrolling and docked looks.
        var mark = tabs.TabSelectorObject.Find(scrolls || look == DynamicTabOptions.DockedStyle ? "Row/c" : "c")!.Children[0];
        Assert.Equal(mark.Parent!.Transform.Size, mark.Transform.Size);
        tabs.DeSelectTab();
        host.Click("a");
        Assert.Equal(3, opened.Count);
    }

    [Fact]
    public void One_tab_needs_no_bar()
    {
        host.ExpectError("Minimum number of tabs to create a tab controller is 2, tab information passed count is 1");
        Assert.Null(DynamicTabController.CreateTabController(canvas, [new() { tabKey = "a" }], default));
        // A single tab is refused by default but accepted when the bar scrolls.
        Assert.NotNull(DynamicTabController.CreateTabController(canvas, [new() { tabKey = "a" }], new() { Scrollable = true }));
    }
}
