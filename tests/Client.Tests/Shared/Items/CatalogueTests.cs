/*
 * Checks where items are found, in the app constants, in the cache or on the catalogue server, and
 * how few requests that takes. The scripted server knows the ids 1 to 200 at version 4 and keeps
 * the requests it got in Asked. Start brings up a client whose constants hold one item, or none
 * with the newer catalogue. Resolve and OfType run the host until the callback has come and return
 * what it was given.
 */
using Quorzel.Models;

namespace Quorzel.Client.Tests.Models;

public class CatalogueTests
{
    /// <summary>
    /// It shares id 1 with an item of the server but has another name and an older version, so a
    /// test can tell which of the two was given.
    /// </summary>
    static readonly Item common = new()
    {
        id = 1,
        name = "common",
        item_version = 1,
        applies_on = "xps",
    };

    readonly ScriptedCatalogue server = new([
        .. Enumerable
            .Range(1, 200)
            .Select(id => new
            {
                id,
                name = $"item {id}",
                item_version = 4,
            }),
    ]);

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Two_requests_bring_all_that_is_missing_in_the_order_asked_for(bool newerCatalogue)
    {
        using var host = Start(newerCatalogue);
        var byId = Resolve(host, Enumerable.Range(1, 50).Select(id => new MiniItem { id = id, item_version = 4 }));
        Assert.Equal(50, byId.Count);
        // Every third item is asked for by name alone, and item 50 comes first as well as in its
        // place. Item 201 is unknown to the server and is missing from the result.
        var wanted = Enumerable
            .Range(1, 201)
            .Select(id => id % 3 == 0 ? new MiniItem { name = $"item {id}" } : new MiniItem { id = id })
            .Prepend(new() { id = 50 })
            .ToList();
        Assert.Equal([50, .. Enumerable.Range(1, 200)], Resolve(host, wanted).ConvertAll(item => item.id));
        // One request fetched the first fifty and two more the rest.
        Assert.Equal(3, server.Asked.Count);
        // Item 201 is left out, since the server gave nothing for it that could be kept; the
        // others now come without a request.
        Resolve(host, wanted.SkipLast(1));
        Assert.Equal(3, server.Asked.Count);
        // Neither an item without id and name, nor a negative id, nor a null list is worth a
        // request.
        Assert.Empty(Resolve(host, [new(), new() { id = -1 }]));
        Assert.Empty(Resolve(host, null));
        Assert.Equal(3, server.Asked.Count);
    }

    /// <summary>
    /// A wanted version of 0 accepts whatever is known. Otherwise the known version must be at
    /// least the wanted one, so 3 is outdated when 4 is wanted.
    /// </summary>
    [Theory]
    [InlineData(0, 3, true)]
    [InlineData(4, 4, true)]
    [InlineData(4, 5, true)]
    [InlineData(4, 3, false)]
    public void An_item_is_asked_for_only_when_the_known_one_is_outdated(int wanted, int known, bool isKnown)
    {
        using var host = Start();
        StorageHelper.UpdateCachedItemValue(new() { id = 7, item_version = known }, "{}", useIdAsKey: true);
        Item? found = null;
        ItemsHelpers.GetItem(new MiniItem { id = 7, item_version = wanted }, item => found = item);
        // A known item is handed over before GetItem returns, so this is checked before the host
        // runs on.
        Assert.Equal(isKnown, found != null);
        host.Until(() => found != null);
        Assert.Equal(isKnown ? known : 4, found!.item_version);
    }

    [Fact]
    public void Whoever_asks_for_the_same_item_waits_for_one_answer()
    {
        using var host = Start();
        List<string> answers = [];
        ItemsHelpers.GetItem(7, item => answers.Add($"first {item!.id}"));
        ItemsHelpers.GetItem(7, item => answers.Add($"second {item!.id}"));
        ItemsHelpers.GetItem("item 8", item => answers.Add($"named {item!.id}"));
        ItemsHelpers.GetItem("item 8", item => answers.Add($"named again {item!.id}"));
        host.Until(() => answers.Count == 4);
        // The answers are sorted because the id and the name may be answered in either order; only
        // callers for the same item have a fixed order.
        Assert.Equal(["first 7", "named 8", "named again 8", "second 7"], answers.Order());
        Assert.True(answers.IndexOf("first 7") < answers.IndexOf("second 7"));
        Assert.Equal(["""{"id":[7]}""", """{"name":["item 8"]}"""], server.Asked.Order());
    }

    [Fact]
    public void Rules_that_cannot_wait_are_answered_with_what_is_known()
    {
        using var host = Start();
        Assert.Same(common, ItemsHelpers.GetItem(1));
        Assert.Same(common, ItemsHelpers.GetItem("common"));
        Assert.Same(common, Assert.Single(ItemsHelpers.GetItemsWhichAppliesOn("xps")));
        // An unknown id gives null, but an unknown name gives an empty item with id 0.
        Assert.Null(ItemsHelpers.GetItem(7));
        Assert.Equal(0, ItemsHelpers.GetItem("item 7").id);
        var isChecked = false;
        // The dictionary maps ids to wanted versions. Item 1 is known at version 1 but wanted at
        // 4, so it is fetched too and replaces the one from the constants.
        ItemsHelpers.CheckItems(new Dictionary<int, int> { [1] = 4, [7] = 1 }, () => isChecked = true);
        host.Until(() => isChecked);
        Assert.Equal(("item 1", "item 7"), (ItemsHelpers.GetItem(1)!.name, ItemsHelpers.GetItem(7)!.name));
    }

    [Fact]
    public void Without_an_answer_there_is_what_was_known_before_and_the_next_one_asks_again()
    {
        using var host = Start();
        server.IsDown = true;
        // The outdated item 1 is still better than none; the two that were never known are left
        // out.
        Assert.Equal(
            [1],
            Resolve(host, [new() { id = 1, item_version = 4 }, new() { id = 7 }, new() { name = "item 8" }]).ConvertAll(item => item.id)
        );
        Assert.Null(host.Await(ItemsHelpers.GetItemAsync(new() { id = 7 })));
        Assert.Null(host.Await(ItemsHelpers.GetItemAsync(null)));
        Assert.Empty(OfType(host));

        server.IsDown = false;
        // The failure is not remembered: the same id is asked for again and found.
        Assert.Equal(7, host.Await(ItemsHelpers.GetItemAsync(new() { id = 7 }))!.id);
        Assert.Equal(200, OfType(host).Count);
        var asked = server.Asked.Count;
        Assert.Equal(200, OfType(host).Count);
        Assert.Equal(asked, server.Asked.Count);
    }

    ClientHost Start(bool newerCatalogue = false)
    {
        var host = server.Start();
        UniduxWrapper.Dispatch(SettingsReducer.ActionCreator.MergeUserSettings(new() { remove_items_from_app_consts = newerCatalogue }));
        UniduxWrapper.State.GetState<SettingsState>().consts = new() { app_consts = new() { items = newerCatalogue ? null : [common] } };
        return host;
    }

    static List<Item> Resolve(ClientHost host, IEnumerable<MiniItem>? wanted)
    {
        // Null means that no answer has come yet, so an empty list also ends the wait.
        List<Item>? found = null;
        ItemsHelpers.GetItems(wanted?.ToList(), items => found = items);
        host.Until(() => found != null);
        return found!;
    }

    static List<Item> OfType(ClientHost host)
    {
        List<Item>? found = null;
        ItemsProvider.GetItemsByType("Items::PoolCue", items => found = items);
        host.Until(() => found != null);
        return found!;
    }
}
