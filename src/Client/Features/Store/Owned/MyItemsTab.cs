/*
 * Lays out the store tab of owned items as two lists, one of unused and one of used things.
 * Enabling the tab lets LoadMyItems request the items, while each OwnedItems follows myItems in
 * the store state and picks its own share. The two parts do not call each other; the state is
 * their only link. Until the state holds a list, both show that they are loading.
 */
using Newtonsoft.Json.Linq;
using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.MyItems;

[assembly: Quorzel.Entry<Quorzel.Store.MyItemsTab>(order: 10)]

namespace Quorzel.Store;

/// <summary>What the player owns, where that is not found in his profile.</summary>
sealed class MyItemsTab : StoreTab
{
    public override string Key => nameof(MyItemsTab);

    public override string Term => "store.tabs.my_items";

    /// <summary>
    /// The tab and the list inside the profile exclude each other, by the same helper.
    /// </summary>
    public override bool IsOffered => !MyItemsHelper.ShowMyItemsInsideProfile();

    public override SceneObject Build() =>
        new Column("MyItems")
        {
            ExpandsWidth = true,
            Components =
            {
                new LoadMyItems(),
                new LayoutElement { FlexibleHeight = 1 },
            },
            Children =
            {
                OwnedItems.Build("store.my_items.bought", areUsed: false),
                OwnedItems.Build("store.my_items.in_use", areUsed: true),
            },
        };
}

/// <summary>Asks anew whenever the tab is looked at.</summary>
sealed class LoadMyItems : Component
{
    protected override void WhenEnabled()
    {
        Analytics.SendEvent("ViewStoreTabs", new JObject { ["tab"] = "my_items" });
        StoreActions.GetMyItems(null);
    }
}

/// <summary>Either what still lies there, or what has been used.</summary>
sealed class OwnedItems : Component
{
    // They are used otherwise.
    static readonly string[] leftOut = [ItemsHelpers.AppliesOn.Emote, ItemsHelpers.AppliesOn.Kobraflip];

    /// <summary>
    /// Items holds the rows, List the loading state of the view around them; both belong to the
    /// same ListView made in Build.
    /// </summary>
    public required ItemList<UserItem, MyItemUI> Items { get; init; }
    public required ListState List { get; init; }
    public required bool AreUsed { get; init; }

    public static SceneObject Build(string term, bool areUsed)
    {
        var items = new ItemList<UserItem, MyItemUI>();
        items.Settings.Columns = StoreTile.Columns;
        // Loading from the start, so that the note for an empty list does not stand there before
        // the items are known.
        var list = new ListView("Items", items) { Empty = new NothingHere("bag", "my_items.none"), Component = { IsLoading = true } };
        return new Column(areUsed ? "UsedItems" : "BoughtItems")
        {
            ExpandsWidth = true,
            Components =
            {
                new LayoutElement { PreferredHeight = 0, FlexibleHeight = 1 },
                new OwnedItems
                {
                    Items = items,
                    List = list.Component,
                    AreUsed = areUsed,
                },
            },
            Children =
            {
                new SectionHeader("Heading") { Term = term },
                list,
            },
        };
    }

    protected override void WhenEnabled() =>
        UniduxWrapper.Follow(
            this,
            static state => state.GetState<StoreState>().myItems,
            owned =>
            {
                // Null means that nothing was loaded yet, so the list keeps loading. An empty list
                // goes on and ends the loading.
                if (owned is null)
                    return;
                Items.Data.Update(
                    owned.FindAll(item => !leftOut.Contains(item.applies_on) && item.used_at is not null == AreUsed),
                    static item => item.id
                );
                List.IsLoading = false;
            }
        );
}
