/*
 * Tries on, saves, activates and buys items by mouse, with the client and server that the base
 * class provides. The inventory tests open the popup and use Choose to get to a tile; what they
 * click next decides whether a change is only tried on or sent to the server. Results are read
 * from the signed-in user, from the tiles and from the server's log, so that what is shown and
 * what is stored are both covered.
 */
using Quorzel.LocalServer.Log;
using Quorzel.MyItems;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Client.Tests.MyItems;

/// <summary>A player looks through what he owns, with the mouse.</summary>
public sealed class TryingOnTests : PlayerAtHome
{
    const string Inventory = "my_items_categories_popup";

    /// <summary>
    /// Opens a category and selects the active tile whose loaded item has this name. It returns
    /// only when the tile reports itself selected, so that the next click on a button acts on this
    /// item. The category button must be within reach, which means that the list of categories is
    /// showing.
    /// </summary>
    CategoryItem Choose(string kind, string name)
    {
        Host.Until(() => Scenes.Find(kind) is { IsActive: true }, "the category");
        Host.Click(kind);
        CategoryItem? tile = null;
        Host.Until(
            () =>
                (tile = Scenes.FindAll<CategoryItem>().FirstOrDefault(tile => tile.Object.IsActive && tile.LoadedItem?.GetName() == name))
                    is not null,
            name
        );
        Host.Click(tile!.Object);
        Host.Until(() => tile.activeState, "the choice");
        return tile;
    }

    [Fact]
    public void What_is_tried_on_is_worn_once_it_is_saved()
    {
        Host.Frames();
        MyItemsLBHelper.OpenMyItemsPopup();
        Choose("seat_color", "Amethyst seat");
        Host.Click("Use");
        Choose("seat_special", "Spade badge");
        Host.Click("Use");
        // Two things have been tried on, yet the user's record is still empty, because nothing is
        // stored before saving.
        Assert.Equal("{}", SignedIn.User!.active_custom_items);

        Host.Click("game_table");
        Host.Until(() => Scenes.Find("seat_color") is not { IsActive: true }, "the tables");
        // The first Escape only leads from the tables back to the categories. The second would
        // leave the inventory with changes unsaved, which is why it brings up the question; Cancel
        // must then keep the inventory open.
        Host.PressKey(Key.Escape);
        Host.Until(() => Scenes.Find("seat_color") is { IsActive: true }, "the categories");
        Host.PressKey(Key.Escape);
        Host.Until(() => PopupsScheduler.ContainsPopup("Discard_send_item_confirmation_popup"), "the question");
        Host.Click("Cancel");
        Host.Until(() => !PopupsScheduler.ContainsPopup("Discard_send_item_confirmation_popup"), "the way back");
        Assert.True(PopupsScheduler.ContainsPopup(Inventory));

        Host.Click("SaveItems");
        Host.Click("Confirm");
        Host.Until(() => SignedIn.User!.active_custom_items is { } worn && worn.Contains("1104") && worn.Contains("1122"), "both of them");
        Host.Click("BackArrow");
        Host.Until(() => !PopupsScheduler.ContainsPopup(Inventory), "the way out");
        // Both items have to travel in one request. Single fails if each was sent on its own.
        Assert.Single(Server.Log.Entries, static entry =>
            entry.Kind == TrafficKind.Request && entry.Name.Contains("update_active_items", StringComparison.Ordinal)
        );
    }

    [Fact]
    public void What_the_server_refuses_is_not_shown_as_worn()
    {
        Host.Frames();
        MyItemsLBHelper.OpenMyItemsPopup();
        Choose("game_table", "Pomegranate table");
        Server.Control.Fail("my_items/update_active_items", 422, """{"error": {"msg": "It is over"}}""");
        Host.Click("Activate");
        Host.Click("Confirm");
        Host.Until(
            () =>
                Scenes
                    .FindAll<Label>()
                    .Any(static label => label.Object.IsActive && label.Text.Contains("It is over", StringComparison.Ordinal)),
            "the reason"
        );
        // The tile must have its item loaded, or an empty tile, which is not active either, would
        // pass for the table as it was. SingleOrDefault gives null while no tile is active, and
        // the wait goes on.
        Host.Until(
            () =>
                Scenes.FindAll<CategoryItem>().SingleOrDefault(static tile => tile.Object.IsActive)
                    is { activeState: false, Data.active: false, LoadedItem: not null },
            "the table as it was"
        );
    }

    [Fact]
    public void A_moment_of_the_house_is_in_use_wherever_the_player_has_chosen_none_of_his_own()
    {
        Host.Frames();
        MyItemsLBHelper.OpenMyItemsPopup();
        Choose("special_moment", "Sandstorm");
        // Three moments are in use, and all of them are the one of the house. Choosing Sandstorm
        // replaces just one of the three, and choosing item 8300 later gives that place back to
        // the house.
        Assert.Equal("Sparks Sparks Sparks", InUse());
        Host.Click("Activate");
        Host.Click("Confirm");
        Host.Until(() => InUse() == "Sandstorm Sparks Sparks", "the player's own");

        var ofTheHouse = Scenes.FindAll<CategoryItem>().Single(static tile => tile.LoadedItem?.id == 8300);
        Host.Click(ofTheHouse.Object);
        Host.Click("Activate");
        Host.Click("Confirm");
        Host.Until(() => InUse() == "Sparks Sparks Sparks", "that of the house");

        // Lists the names of the tiles in use, sorted, so that the order of the tiles on the
        // screen does not matter.
        static string InUse() =>
            string.Join(
                ' ',
                Scenes
                    .FindAll<CategoryItem>()
                    .Where(static tile => tile.Data.active == true)
                    .Select(static tile => tile.LoadedItem?.GetName())
                    .Order()
            );
    }

    [Fact]
    public void The_price_below_a_preview_is_the_one_that_is_paid()
    {
        Host.Frames();
        var before = SignedIn.User!.game_tokens;
        ItemPreviewPopup? preview = null;
        ItemsHelpers.GetItem(1102, item => preview = ItemPreviewPopup.PreviewItem(item!, showPriceData: true));
        Host.Until(() => preview != null, "the preview");
        Host.Seconds(1);
        // The button is picked by the price it shows, and exactly that amount must then leave the
        // balance. A button without a label is passed over instead of failing the search.
        var month = Scenes
            .FindAll<QuorzelGenericButton>()
            .Single(static button => button.Object.Name == "Price" && button.label.OrNull()?.Text == "1,080");
        Host.Click(month.Object);
        Host.Click("Submit");
        Host.Until(() => SignedIn.User!.game_tokens == before - 1_080, "the price");
    }
}
