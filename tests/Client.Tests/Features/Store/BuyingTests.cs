/*
 * Walks through the purchases of the store: items for tokens, tokens and offers for money, premium
 * days, and an offer pushed as a popup. OpenSeats and Buy take the path to the ruby seat, and Pay
 * the one through the practice shop where money is involved. The tests compare the balance in the
 * client's state before and after, and Orders counts the requests that reached the server. The
 * server is given a clock that is held, so an answer delayed on purpose comes when a test lets the
 * time run.
 */
using Quorzel.LocalServer;
using Quorzel.LocalServer.Log;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;
using Quorzel.Store;

[assembly: FrameExample("updateOffer", """[{"id": 21, "user_bought_quantity": 1}]""")]
[assembly: FrameExample(
    "superOfferPopUp",
    """[{"id": 9, "name": "Tonight", "until_ends": 600, "offers": [{"id": 91, "super_offer_id": 9, "size": "large", "tokens": 500, "price": 100, "max_per_user": 1}]}]"""
)]

namespace Quorzel.Client.Tests.Store;

/// <summary>A player goes round the store with the mouse.</summary>
public sealed class BuyingTests : PlayerAtHome
{
    const string Question = "seat_color_ruby_confirm_purchase_popup";

    /// <summary>
    /// Held from the start, so a delay set on the server ends when RunWith moves the time. Field
    /// initializers run before the base constructor, so Options finds this set even if it is read
    /// from there.
    /// </summary>
    readonly SteppedTime time = new() { IsHeld = true };

    private protected override LocalServerOptions Options => base.Options with { Time = time };

    static int Tokens => SignedIn.User!.game_tokens;

    /// <summary>
    /// Looked up at each use, since opening the seats again may bring new tiles.
    /// </summary>
    static StoreItemUI Ruby => Tile("Ruby seat");

    /// <summary>
    /// Goes by the name that the tile shows and passes over tiles that are not active. Throws if
    /// none is left, so callers wait for the tiles first.
    /// </summary>
    static StoreItemUI Tile(string name) =>
        Scenes.FindAll<StoreItemUI>().First(tile => tile.Object.IsActive && tile.Tile.Name.Text == name);

    /// <summary>
    /// Counts requests and not answers, so one that the server failed counts too. A part of the
    /// name is enough: purchase_item finds items/purchase_item.
    /// </summary>
    int Orders(string path) =>
        Server.Log.Entries.Count(entry => entry.Kind == TrafficKind.Request && entry.Name.Contains(path, StringComparison.Ordinal));

    /// <summary>
    /// Works from within the store too, where the click on the tab is left out. It ends with the
    /// seats on the screen, which Ruby and Tile need.
    /// </summary>
    void OpenSeats()
    {
        if (OurSceneManager.GetActiveScene() != "Store")
            Host.Click("Store");
        Host.Until(() => Scenes.Find("seat_color") is not null, "the categories");
        Host.Seconds(1);
        Host.Click("seat_color");
        Host.Until(
            () => Scenes.FindAll<StoreItemUI>().Any(tile => tile.Object.IsActive && tile.Tile.Name.Text == "Ruby seat"),
            "the seats"
        );
        Host.Seconds(1);
    }

    /// <summary>
    /// Expects the seats to be open. It returns once the question has closed, which can be before
    /// the server has answered, so callers wait for the outcome themselves.
    /// </summary>
    void Buy()
    {
        Host.Until(() => Ruby.Tile.Buy.Interactable, "the button");
        Host.Click(Ruby.Tile.Buy.Object);
        Host.Until(() => PopupsScheduler.ContainsPopup(Question), "the question");
        Host.Seconds(0.5);
        Host.Click("Submit");
        Host.Until(() => !PopupsScheduler.ContainsPopup(Question), "the answer to it");
        Host.Seconds(0.5);
    }

    [Fact]
    public void An_item_costs_what_its_tile_says_once_and_is_the_players_then()
    {
        Host.Frames();
        OpenSeats();
        var (before, price) = (Tokens, int.Parse(Ruby.Tile.Buy.Text));
        Assert.False(Ruby.Tile.Owned.IsActive);
        // With the time held, the first order stays unanswered through both calls of Buy, and the
        // second call must not lead to another request.
        Server.Control.Delay("items/purchase_item", TimeSpan.FromSeconds(1));
        Buy();
        Buy();
        // The answer comes now.
        time.RunWith(Host);
        Host.Until(() => PopupsScheduler.ContainsPopup("purchase_item_popup_success"), "the thanks");
        Host.Until(() => Tokens == before - price, "the price");
        Assert.Equal(1, Orders("purchase_item"));

        PopupsScheduler.DismissAll();
        OpenSeats();
        Host.Until(() => Ruby.Tile.Owned.IsActive, "the mark of what one has");
    }

    [Fact]
    public void What_the_server_refuses_costs_nothing_and_can_be_tried_again()
    {
        Host.Frames();
        OpenSeats();
        var before = Tokens;
        // Strikes the first order; the second call of Buy goes through, and the price is taken
        // then.
        Server.Control.Fail("items/purchase_item", 422, """{"error": {"msg": "Sold out"}}""");
        Buy();
        Host.Until(
            () => Scenes.FindAll<Label>().Any(label => label.Object.IsActive && label.Text.Contains("Sold out", StringComparison.Ordinal)),
            "the reason"
        );
        Assert.Equal(before, Tokens);
        PopupsScheduler.Dismiss();
        Host.Seconds(0.5);
        Buy();
        Host.Until(() => Tokens < before, "the price");
    }

    [Fact]
    public void Who_has_too_few_tokens_or_too_low_a_level_is_told_and_not_asked()
    {
        Host.Frames();
        OpenSeats();
        // Lowers the balance in the client's state to 100, less than the seat costs, so that the
        // shortage is noticed before a question or a request.
        UniduxWrapper.Dispatch(SettingsReducer.ActionCreator.MergeUser(new User { id = SignedIn.User!.id, game_tokens = 100 }));
        Host.Click(Ruby.Tile.Buy.Object);
        Host.Until(() => PopupsScheduler.ContainsPopup("instant_purchase_popup"), "the reason");
        Assert.False(PopupsScheduler.ContainsPopup(Question));
        PopupsScheduler.Dismiss("instant_purchase_popup");
        Host.Seconds(0.5);

        // The balance is still 100 here, yet the pearl seat gives its level as the reason and not
        // the missing tokens.
        Host.Click(Tile("Pearl seat").Tile.Buy.Object);
        Host.Until(() => Scenes.FindAll<Label>().Any(label => label.Object.IsActive && label.Text == "Opens at level 12."), "the level");
        Assert.Equal(0, Orders("purchase_item"));
    }

    [Fact]
    public void Tokens_for_money_are_credited_once_also_if_the_answer_is_lost()
    {
        Host.Click("Store");
        Host.Until(() => Scenes.FindAll<TokenItemUI>().Any(tile => tile.Object.IsActive), "the heaps");
        Host.Seconds(1);
        var before = Tokens;
        // The practice shop has taken the payment when the server fails, so the client has to
        // remember the purchase and bring it up again later.
        Server.Control.Fail("in_app_purchases/purchase", 500);
        Host.Click(Scenes.FindAll<TokenItemUI>().First(tile => tile.Object.IsActive).button.Object);
        Pay();
        Host.Until(() => PopupsScheduler.ContainsPopup("purchase_server_error"), "the comfort");
        Assert.Equal(before, Tokens);
        Assert.False(PopupsScheduler.ContainsPopup("loading_popup") || PopupsScheduler.ContainsPopup("inapp_purchase_loading_popup"));

        PopupsScheduler.DismissAll();
        // Starting again from the splash screen sends the purchase a second time. The user may be
        // null meanwhile, hence the ?. in the wait.
        OurSceneManager.ResetToSplash([], writeCookie: false);
        Host.Until(() => SignedIn.User?.game_tokens == before + 2000, "the tokens", 20);
        Host.Until(() => Orders("/confirm") == 1, "the confirmation");
        // One order that failed and one that was credited, with a single confirmation for the two.
        Assert.Equal(2, Orders("in_app_purchases/purchase"));
    }

    [Fact]
    public void Tokens_that_were_bought_fly_to_the_balance()
    {
        Host.Click("Store");
        Host.Until(() => Scenes.FindAll<TokenItemUI>().Any(tile => tile.Object.IsActive), "the heaps");
        Host.Seconds(1);
        Host.Click(Scenes.FindAll<TokenItemUI>().First(tile => tile.Object.IsActive).button.Object);
        Pay();
        // Both waits are needed: without this one, the wait for the tokens to be gone would pass
        // before they had begun to fly.
        Host.Until(() => Scenes.Find("Animatable Coins") is not null, "the tokens");
        Host.Until(() => Scenes.Find("Animatable Coins") is null, "their landing");
        // A balance of 24,850 and the 2,000 of the first heap make 26,850. The label is read here
        // and not the state, so the shown number has to arrive there too.
        Host.Until(() => Scenes.FindAll<TokensRenderer>().First(balance => balance.Object.IsActive).text.Text == "26,850", "the balance");
        Host.Until(() => !PopupsScheduler.ContainsPopup("inapp_purchase_loading_popup"), "the end of waiting");
    }

    [Fact]
    public void An_offer_for_money_brings_all_that_it_shows()
    {
        Host.Click("Store");
        Host.Until(() => Scenes.Find("offer_21")?.GetInChildren<OfferUI>() is { Price.Text: "$9.99" }, "the offer's price");
        Host.Seconds(1);
        var (tokens, days) = (Tokens, SignedIn.User!.zorva_left);
        // Reads the state at each call, as an update may put another object in the offer's place.
        static Offer Bought() => UniduxWrapper.State.GetState<StoreState>().storeItems!.GetAllOffers().Single(offer => offer.id == 21);
        var things = Bought().offer_items!.Count;
        Host.Click(Scenes.Find("offer_21")!.FindDeepChild("BuyOffer")!);
        Pay();
        Host.Until(() => Tokens == tokens + 80_000 && SignedIn.User!.zorva_left == days + 30, "the goods");
        Host.Until(() => Bought().user_bought_quantity == 1, "the count");
        // An updateOffer message like the example above holds the id and the count but no items,
        // so the items known before have to survive it.
        Assert.Equal(things, Bought().offer_items!.Count);
        Host.Until(() => !PopupsScheduler.ContainsPopup("inapp_purchase_loading_popup"), "the end of waiting");
    }

    [Fact]
    public void Premium_days_cost_what_their_tile_says()
    {
        Host.Click("Store");
        Host.Until(() => Scenes.Find("zorva") is { IsActive: true }, "the categories");
        Host.Seconds(1);
        Host.Click("zorva");
        Host.Until(() => Scenes.FindAll<ZorvaItemUI>().Any(static tile => tile.Object.IsActive), "the days");
        Host.Seconds(1);
        var (tokens, days, tile) = (
            Tokens,
            SignedIn.User!.zorva_left,
            Scenes.FindAll<ZorvaItemUI>().First(static tile => tile.Object.IsActive)
        );
        Host.Click(tile.Tile.Buy.Object);
        Host.Until(() => Scenes.Find("Submit") is { IsActive: true }, "the question");
        Host.Seconds(0.5);
        Host.Click("Submit");
        // Opens while the order is under way. The finished purchase closes the popup of the
        // category, 7 days richer and 2,800 tokens poorer, and has to leave this one alone.
        PopupsScheduler.Show(new BasePopup("news"));
        Host.Until(
            () =>
                SignedIn.User!.zorva_left == days + 7
                && Tokens == tokens - 2_800
                && !PopupsScheduler.ContainsPopup(StoreGridController.CategoryPopup),
            "the days"
        );
        Assert.True(PopupsScheduler.ContainsPopup("news"));
    }

    [Fact]
    public void An_offer_may_come_as_a_popup()
    {
        // A push needs the open socket, or it would have nobody to reach.
        Host.Until(() => OurWebSocket.Instance is { IsOpen: true }, "the socket");
        Server.Control.Push(
            Newtonsoft.Json.Linq.JArray.Parse(
                """
                ["superOfferPopUp", {"id": 9, "name": "Tonight", "until_ends": 600, "offers": [{"id": 32, "super_offer_id": 3, "size": "large", "tokens": 6000, "max_per_user": 5, "android_store_identifier": "offer_32"}]}]
                """
            )
        );
        // The message holds a store identifier and no price, so $1.99 has to come from elsewhere
        // before the offer is bought.
        Host.Until(() => Scenes.Find("offer_32")?.GetInChildren<OfferUI>() is { Price.Text: "$1.99" }, "the price");
        Host.Seconds(1);
        var tokens = Tokens;
        Host.Click("BuyOffer");
        Pay();
        Host.Until(() => Tokens == tokens + 6000, "the tokens");
    }

    /// <summary>
    /// Something sold for money must have been clicked before, as this begins by waiting for the
    /// practice shop. The text Buy sits on a label, so the click goes to the button above it.
    /// </summary>
    void Pay()
    {
        Host.Until(() => PopupsScheduler.ContainsPopup("practice_shop"), "the shop");
        Host.Seconds(0.5);
        Host.Click(
            Scenes.FindAll<RichLabel>().First(label => label.Object.IsActive && label.Text == "Buy").Object.GetInParents<Button>()!.Object
        );
    }
}
