/*
 * Puts every entered tab into the page once and from then on only shows or hides it. ShowTabs
 * picks the offered tabs and rebuilds the bar when that choice changes. A tap on a title stores
 * the tab's key in the state, and the name followed there toggles the bar and is logged.
 */
using Quorzel.Interface;

namespace Quorzel.Store;

/// <summary>Shows the tabs that have entered the store. One alone needs no bar.</summary>
sealed class StoreTabManager : Component
{
    List<StoreTab> tabs = [];
    List<StoreTab> offered = [];
    NewTabsManager? bar;

    public required SceneObject Page { get; init; }

    protected override void WhenCreated()
    {
        // ShowTabs is handed over as a callback, so it can run on other occasions than a change of
        // settings.
        tabs = Entries.Enter<StoreTab>(Object, ShowTabs);
        foreach (var tab in tabs)
        {
            tab.Place.Components.Add(new LayoutElement { FlexibleHeight = 1 });
            Page.Children.Add(tab.Place);
        }
    }

    protected override void WhenEnabled()
    {
        UniduxWrapper.Follow(this, _ => SignedIn.Settings, _ => ShowTabs());
        UniduxWrapper.Follow(
            this,
            state => state.GetState<NotificationState>().currentTabName,
            name =>
            {
                // The bar is missing while fewer than two tabs are offered; the opening is logged
                // all the same.
                bar.OrNull()?.ForceToggle(name ?? "");
                StoreAnalytics.LogStoreOpen(name, UniduxWrapper.State.GetState<StoreState>().popupName);
            }
        );
    }

    /// <summary>The next store begins at its first tab.</summary>
    protected override void WhenDestroyed() => Remember(null);

    static void Remember(string? tab) => UniduxWrapper.Dispatch(StoreReducer.ActionCreator.ChangeCurrentTab(tab));

    void ShowTabs()
    {
        var now = tabs.FindAll(static tab => tab.IsOffered);
        // The same tabs in the same order keep their bar, so settings that do not touch the tabs
        // rebuild nothing.
        if (now.SequenceEqual(offered))
            return;
        offered = now;
        foreach (var tab in tabs)
            tab.Show(now.Contains(tab));
        bar.OrNull()?.Object.Destroy();
        bar = null;
        if (now.Count < 2)
            return;
        var made = new TabBar("Tabs", [.. now.Select(TitleOf)]);
        Page.Children.Add(made);
        // The tabs were added to the page earlier, so the bar must be moved in front of them.
        made.Object.SetAsFirstSibling();
        bar = made.Component;
    }

    static Tab TitleOf(StoreTab tab)
    {
        var title = new Tab(tab.Key, tab.Place) { Term = tab.Term };
        title.Button.Clicked.Add(() => Remember(tab.Key));
        return title;
    }
}
