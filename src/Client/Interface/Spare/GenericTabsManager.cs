using SkiaSharp;

namespace Quorzel;

/// <summary>The older bar of tabs: the one that is open turns golden, with a line below it, and its panel is shown.</summary>
public class GenericTabsManager : Component
{
    const string Line = "Line";

    public SceneObject[] tabs = [];

    /// <summary>The panels in the order of the tabs, or none at all.</summary>
    public SceneObject?[] content = [];

    /// <summary>What keeps its colour, such as a count.</summary>
    public string[] ignoredColorizations = ["Count", "RequestsNotification", "RequestsAmount"];
    public SceneObject? currentActiveTab;

    public virtual void ToggleTab(SceneObject tab)
    {
        Analytics.Log("Switching to tab: " + tab.Name);
        currentActiveTab = tab;
        DeactivateTabs();
        ActivateTab(tab);
    }

    public void SetTab(SceneObject tab)
    {
        if (currentActiveTab != tab)
            ToggleTab(tab);
    }

    public void ActivateTab(SceneObject tab)
    {
        tab.FindDeepChild(Line)?.SetActive(true);
        Show(GetTabIndex(tab), DesignConsts.GOLD, true);
    }

    public void DeactivateTabs()
    {
        for (var i = 0; i < tabs.Length; i++)
        {
            tabs[i].FindDeepChild(Line)?.SetActive(false);
            Show(i, DesignConsts.LIGHT_GRAY, false);
        }
    }

    public void ColorifyTab(SceneObject tab, SKColor color)
    {
        foreach (var graphic in tab.GetAllInChildren<Graphic>())
        {
            if (graphic is Image or Label && graphic.Object.Parent != Object && !ignoredColorizations.Contains(graphic.Name))
                graphic.Color = color;
        }
    }

    /// <summary>The first one's for an object that is no tab.</summary>
    public int GetTabIndex(SceneObject tab) => Math.Max(0, Array.IndexOf(tabs, tab));

    protected override void WhenCreated()
    {
        foreach (var tab in tabs)
            tab.Get<Button>()!.Clicked.AddListener(() => SetTab(tab));
    }

    void Show(int index, SKColor color, bool isOpen)
    {
        ColorifyTab(tabs[index], color);
        if (index < content.Length)
            content[index].OrNull()?.SetActive(isOpen);
    }
}
