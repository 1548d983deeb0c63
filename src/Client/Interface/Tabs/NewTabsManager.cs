/*
 * Keeps one tab open: its panel active, its title in the chosen colour and, where there is a
 * toggleTabController, its title grown and the mark moved to it. Clicks and calls from outside go
 * through SetTab, which ignores the tab that is already open, and ToggleTab does the switching.
 * Tabs, labels and panels belong together by index. WhenCreated opens the first tab unless one was
 * set before; WhenEnabled then applies a linked tab and places the mark.
 */
namespace Quorzel;

/// <summary>The newer bar of tabs: labels grow and brighten, and a mark moves below the one that is open. A link may name the tab to open.</summary>
public sealed partial class NewTabsManager : Component
{
    public delegate void TabToggled(int index);

    /// <summary>
    /// One list for all bars, so a listener hears from each bar with a mark, and the index alone
    /// does not say which one it was.
    /// </summary>
    static readonly PerRun<TabListeners> listeners = new(() => new());

    public float transitionSpeed = 0.3f;
    public Button[] tabs = [];
    public Label[] tabsText = [];
    public RichLabel[] tabsTextTMP = [];

    /// <summary>The panels in the order of the tabs.</summary>
    public SceneObject[] content = [];
    public SceneObject? currentActiveTab;

    /// <summary>A title that names the game whose competitions are shown.</summary>
    public LocalizedText? tabText;
    public ToggleTabContoller? toggleTabController;

    /// <summary>Only bars with a moving mark tell.</summary>
    public static event TabToggled OnTabToggled
    {
        add => listeners.Value.Told += value;
        remove => listeners.Value.Told -= value;
    }

    public SceneObject? GetCurrentActiveTab() => currentActiveTab;

    /// <summary>
    /// The first match if several tabs share the name, null if none has it.
    /// </summary>
    public SceneObject? GetTab(string name) => Array.Find(tabs, tab => tab.Name == name).OrNull()?.Object;

    /// <summary>The first one's for an object that is no tab.</summary>
    public int GetTabIndexByButton(SceneObject? tab) => Math.Max(0, Array.FindIndex(tabs, button => button.Object == tab));

    public void SetTab(SceneObject tab)
    {
        if (currentActiveTab != tab)
            ToggleTab(tab);
    }

    public void GoToTab(SceneObject tab) => SetTab(tab);

    public void ToggleTabFromOutSide(int index) => SetTab(tabs[index].Object);

    public void ForceToggle(int index) => SetTab(tabs[index].Object);

    public void ForceToggle(string name)
    {
        if (GetTab(name) is { } tab)
            SetTab(tab);
    }

    /// <summary>Opens a tab, even the one that is open.</summary>
    public void ToggleTab(SceneObject tab)
    {
        // Closing comes before opening, so that reopening the open tab ends with its panel active:
        // for tab 2, Show(2, false) and then Show(2, true). With no tab open yet, the index falls
        // back to 0.
        Show(GetTabIndexByButton(currentActiveTab), false);
        currentActiveTab = tab;
        var index = GetTabIndexByButton(tab);
        Show(index, true);
        if (toggleTabController == null)
            return;
        toggleTabController.ToggleMove(tab.Transform, index, false, transitionSpeed);
        // Told even if the mark did not move because it was already at this index.
        listeners.Value.Tell(index);
    }

    public void MarkTabAsInteractable(int index, bool interactable = false)
    {
        // The open tab is left as it is, whichever value is asked for.
        if (tabs[index].Object != currentActiveTab)
            tabs[index].Interactable = interactable;
    }

    public void LoggingJoinACompetitionButton() =>
        QuorzelHandlers.VarduneLog(
            new InterfaceEvent(new("my_competition_join_competition_button", InterfaceEvent.ComponentType.competitions_list))
        );

    protected override void WhenCreated()
    {
        // A tab set beforehand is kept, and its panel and title are not touched here.
        if (currentActiveTab == null)
        {
            currentActiveTab = tabs[0].Object;
            Show(0, true);
        }
        foreach (var tab in tabs)
            tab.Clicked.AddListener(() => SetTab(tab.Object));
    }

    protected override void WhenEnabled()
    {
        // Uses ToggleTab, so a linked tab is shown anew even if it is the open one. An unknown
        // name changes nothing.
        if (Whereabouts.Now.TakeLinkedTab() is { } name && GetTab(name) is { } linked)
            ToggleTab(linked);
        // A subject "Chess" would give the term "games.chess".
        if (tabText != null)
            tabText.Term = "games." + Whereabouts.Now.SubjectOf("Competitions").ToLowerInvariant();
        if (toggleTabController == null)
            return;
        var open = GetTabIndexByButton(currentActiveTab);
        Light(open, true);
        // Forced, so the mark appears in place without gliding. If the linked tab has just moved
        // it to this index, the call does nothing and the glide goes on.
        toggleTabController.ToggleMove(tabs[open].Transform, open, true, transitionSpeed);
    }

    void Show(int index, bool isOpen)
    {
        Light(index, isOpen);
        // There may be fewer panels than tabs, or none; a tab without one only lights up.
        if (index < content.Length)
            content[index].SetActive(isOpen);
    }

    void Light(int index, bool isOpen)
    {
        foreach (TextLabel[] labels in new TextLabel[][] { tabsText, tabsTextTMP })
        {
            // Either kind of label may be missing altogether, but an array in use needs one for
            // each tab.
            if (labels.Length == 0)
                continue;
            if (toggleTabController != null)
                TabTitle.Grow(labels[index].Transform, isOpen, transitionSpeed);
            labels[index].ColorTo(TabTitle.ColorOf(isOpen), transitionSpeed);
        }
    }

    sealed class TabListeners
    {
        public event TabToggled? Told;

        public void Tell(int index) => Told?.Invoke(index);
    }
}
