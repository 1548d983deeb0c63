/*
 * Keeps tabs by their keys, has a selector made from a template draw the bar, and fills a
 * container with the open tab's content. CreateTabController creates the controller and calls
 * InitiateTabs, which stores the options and builds the selector before it adds tabs, because
 * AddTab hands each tab to that selector. The selector gets SwitchToTab as its callback, and
 * AddTab calls the same method for the tab to open first. SwitchToTab updates the selector, and
 * SwitchContainerContent replaces the content or leaves that to the tab's onSwitch.
 */
using SkiaSharp;

namespace Quorzel.Core.DynamicTabController;

/// <summary>Builds a bar of tabs from their descriptions, and shows below it what belongs to the open one.</summary>
public sealed partial class DynamicTabController : Component
{
    const string Folder = "DynamicTabController/";
    const int LeastTabs = 2;

    public required Transform tabSelectorParent { get; set; }
    public required Transform tabContentContainer { get; init; }
    public required Image tabContentContainerImage { get; init; }
    public required VerticalGroup verticalLayoutGroup { get; init; }
    public required SceneObject activityIndicator { get; init; }

    /// <summary>
    /// Keeps the order in which tabs were added, so tabKeys lists them that way. Keys that differ
    /// only in case are different tabs.
    /// </summary>
    readonly OrderedDictionary<string, UITab> tabs = new(StringComparer.Ordinal);
    IDynamicTabSelector tabSelector = null!;
    DynamicTabControllerOptions tabOptions;
    /// <summary>
    /// Holds the key of the open tab rather than its title, and is empty while none is open.
    /// </summary>
    string currentSelectedTabTitle = "",
        initialTabKeyToOpen = "";

    public SceneObject? TabSelectorObject { get; private set; }

    public List<string> tabKeys => [.. tabs.Keys];

    /// <param name="initialTabKey">The first tab, if none is named.</param>
    public static DynamicTabController? CreateTabController(
        SceneObject parent,
        IReadOnlyList<TabInformation> tabsInformation,
        DynamicTabControllerOptions tabOptions,
        string initialTabKey = ""
    )
    {
        // Only a scrollable bar may have fewer than two tabs. A fixed bar with one tab is refused
        // before anything is created, so callers must expect null.
        if (tabsInformation.Count < LeastTabs && !tabOptions.Scrollable)
        {
            Log.Error(
                $"Minimum number of tabs to create a tab controller is {LeastTabs}, tab information passed count is {tabsInformation.Count}"
            );
            return null;
        }
        var controller = Resources.Load<Template>(Folder + "TabController")!.Create(parent).Get<DynamicTabController>()!;
        controller.InitiateTabs(tabsInformation, tabOptions, initialTabKey);
        return controller;
    }

    public void InitiateTabs(IReadOnlyList<TabInformation> tabsInformation, DynamicTabControllerOptions options, string initialTabKey)
    {
        (tabOptions, initialTabKeyToOpen) = (options, initialTabKey);
        CreateTabSelector();
        foreach (var information in tabsInformation)
            AddTab(new UITab(information));
    }

    public void CreateTabSelector()
    {
        // A parent given in the options replaces the controller's own, which is then not activated
        // here.
        if (tabOptions.SelectorParent is { } elsewhere)
            tabSelectorParent = elsewhere;
        else
            tabSelectorParent.Object.SetActive(true);
        if (tabOptions.Has(DynamicTabOptions.ContentContainerBackgroundVisible))
            tabContentContainerImage.Color = SKColors.White;
        if (tabOptions.Has(DynamicTabOptions.ZeroHorizontalPadding))
            verticalLayoutGroup.Padding = verticalLayoutGroup.Padding with { Left = 0, Right = 0 };
        // The first match wins: a scrollable bar ignores the docked and new design options, and a
        // docked one ignores the new design.
        var selector =
            tabOptions.Scrollable ? "TabScrollableSelector"
            : tabOptions.Has(DynamicTabOptions.DockedStyle) ? "TabDockedSelector"
            : tabOptions.Has(DynamicTabOptions.NewDesign) ? "TabDefaultSelectorNewDesign"
            : "TabDefaultSelector";
        TabSelectorObject = Resources.Load<Template>(Folder + selector)!.Create(tabSelectorParent.Object);
        tabSelector = TabSelectorObject.Get<IDynamicTabSelector>()!;
        tabSelector.ConfigureSelectorOptions(tabOptions);
    }

    public void AddTab(UITab tab)
    {
        var key = tab.tabInformation.tabKey;
        // A repeated key is refused before the selector hears of it, so the first tab keeps its
        // place and no second button appears.
        if (!tabs.TryAdd(key, tab))
        {
            Log.Error($"A tab with key \"{key}\" already exists in controller");
            return;
        }
        var isMarked = tabSelector.AddTabSelector(tab, SwitchToTab);
        // With no initial key, the tab that the selector marks is opened. If "b" is named and the
        // selector marks "a", "a" only has its text set back, and "b" opens once it is added. A
        // named key that matches no tab opens none.
        if (initialTabKeyToOpen == "" ? isMarked : key == initialTabKeyToOpen)
            SwitchToTab(key);
        else if (isMarked)
            tabSelector.AnimateTabSelectorText(tab.text!, false);
    }

    public void SwitchToTab(string tabKey)
    {
        if (!tabs.TryGetValue(tabKey, out var tab))
        {
            Log.Error($"The requested tab, {tabKey}, does not exist!");
            return;
        }
        // Choosing the open tab again neither rebuilds its content nor calls onSwitch.
        if (tabKey == currentSelectedTabTitle)
            return;
        if (currentSelectedTabTitle != "")
            tabSelector.AnimateTabSelectorText(tabs[currentSelectedTabTitle].text!, false);
        // Set before the content is switched, so that onSwitch can already hide the indicator
        // through the controller it receives.
        activityIndicator.SetActive(tab.tabInformation.showActivityIndicatorOnSwitch);
        tabSelector.AnimateTabSelectorText(tab.text!, true);
        SwitchContainerContent(tab.tabInformation);
        tabSelector.UpdateSelectorToggle(tab.button!.Transform);
        // Recorded last, so onSwitch still runs while the earlier key counts as the open one.
        currentSelectedTabTitle = tabKey;
    }

    public void ShowActivityIndicator() => activityIndicator.SetActive(true);

    public void HideActivityIndicator() => activityIndicator.SetActive(false);

    /// <summary>No tab is open any more; the next switch opens even the same one anew.</summary>
    public void DeSelectTab()
    {
        tabSelector.DeSelect();
        if (currentSelectedTabTitle != "")
            tabSelector.AnimateTabSelectorText(tabs[currentSelectedTabTitle].text!, false);
        currentSelectedTabTitle = "";
    }

    public void SwitchContainerContent(TabInformation tab)
    {
        // Here the container is left untouched, and onSwitch gets null in place of a content
        // object.
        if (tabOptions.Has(DynamicTabOptions.HandleContentManually))
        {
            tab.onSwitch?.Invoke(tab.tabKey, null, this);
            return;
        }
        // Goes through a copy, as destroying children may change the collection being read.
        foreach (var shown in tabContentContainer.Object.Children.ToArray())
            shown.Destroy();
        // onSwitch is called only when a template was loaded. A tab without a path, or whose
        // template is not found, leaves the container emptied and gets no call.
        if (tab.templateContentPath is { Length: > 0 } path && Resources.Load<Template>(path) is { } template)
            tab.onSwitch?.Invoke(tab.tabKey, template.Create(tabContentContainer.Object), this);
    }
}
