/*
 * Checks the calls and helpers behind the inventory without any popup. The first two tests let a
 * scripted server answer, compare the exact request text, and then run the host until the callback
 * has reported the outcome. The others work on the store and on stored settings alone.
 */
using Quorzel.Client.Tests.Connection;
using Quorzel.MyItems;
using static Quorzel.MyItems.MyItemsModels;
using CategoryItem = Quorzel.MyItems.MyItemsModels.CategoryItem;

namespace Quorzel.Client.Tests.MyItems;

public sealed class MyItemsTests : IDisposable
{
    readonly ScriptedServer server = new();

    public void Dispose() => server.Dispose();

    /// <summary>
    /// The amounts decide how many ids go out, taken from the front: 2 + 1 sends 1,2,3. A sum of 0,
    /// or one above the five there are, such as 4 + 4, sends all five. The amounts themselves go
    /// out unchanged, even when they are 0.
    /// </summary>
    [Theory]
    [InlineData(2, 1, "1,2,3")]
    [InlineData(0, 0, "1,2,3,4,5")]
    [InlineData(4, 4, "1,2,3,4,5")]
    public void As_many_things_are_sent_as_players_get(int first, int second, string sent)
    {
        server.Answer("post api/v4/my_items/bulk_send_items", "{}");
        bool? hasWorked = null;
        // The second receiver does not fit into an int, so ids of players must stay wider than
        // that on their way into the request.
        MyItemsActions.SendBulkItem(new() { [7] = first, [3_000_000_000] = second }, [1, 2, 3, 4, 5], worked => hasWorked = worked);
        Assert.Equal(
            [
                $$"""post api/v4/my_items/bulk_send_items {"receivers_info":[{"receiver":7,"amount":{{first}}},{"receiver":3000000000,"amount":{{second}}}],"users_item_ids":[{{sent}}]}""",
            ],
            server.Asked
        );
        server.Host.Until(() => hasWorked == true);
    }

    [Fact]
    public void What_is_refused_is_not_said_to_be_worn()
    {
        server.Answer("post api/v4/my_items/update_active_items", """{"error": {"msg": "It is over"}}""", 422);
        bool? hasWorked = null;
        // With null for what to put on, the body must leave that key out altogether.
        MyItemsActions.ActivateItems(null, [5], worked => hasWorked = worked);
        Assert.Equal(["""post api/v4/my_items/update_active_items {"deactivate_users_item_ids":[5]}"""], server.Asked);
        server.Host.Until(() => hasWorked == false);
    }

    [Fact]
    public void One_of_a_stack_is_put_to_use_in_front_of_the_others()
    {
        var category = new ItemCategory { id = 1, applies_on = "card_back" };
        var (worn, stack) = (
            new CategoryItem { active = true, ids = [9] },
            new CategoryItem
            {
                ids = [1, 2, 3],
                duration_days = 0.5f,
                siblingIndex = 1,
                transferable = true,
            }
        );
        var items = new CategoryItems { itemCategory = category, my_items = [worn, stack] };
        UniduxWrapper.Dispatch(MyItemsReducer.ActionCreator.UpdateMyItems(items));
        // The same category comes in twice and must still be held once.
        UniduxWrapper.Dispatch(MyItemsReducer.ActionCreator.UpdateMyItems(items));
        Assert.Single(UniduxWrapper.State.GetState<MyItemsState>().myItems);

        var single = MyItemsHelper.UnStackItem(category, stack);
        MyItemsHelper.MarkItemAsActive(category, single);
        // Id 1 leaves the stack and becomes an item of its own, placed first. Half a day gives 0.5
        // * 86,400 = 43,200 seconds, what was worn before is taken off, and the item in use can no
        // longer be passed on though its stack could.
        Assert.Equal("1 of 2,3", $"{string.Join(',', single.ids!)} of {string.Join(',', stack.ids!)}");
        Assert.Equal([single, worn, stack], items.my_items);
        Assert.Equal((43_200, false, false), (single.remaining_seconds, worn.active, single.transferable));
    }

    /// <summary>
    /// English keeps the first 4 characters. Arabic keeps the last ones, and one more than the
    /// length given: ten characters become "..56789", while five are left whole.
    /// </summary>
    [Theory]
    [InlineData("English", "Goldencard", 4, "Gold..")]
    [InlineData("English", "Gold", 4, "Gold")]
    [InlineData("Arabic", "0123456789", 4, "..56789")]
    [InlineData("Arabic", "01234", 4, "01234")]
    public void Long_titles_are_cut_at_their_end(string language, string title, int length, string shown)
    {
        StorageHelper.WriteStorage(StorageHelper.LanguageKey, language);
        Assert.Equal(shown, MyItemsHelper.GetShortendTitle(title, length));
    }
}
