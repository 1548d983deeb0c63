using Quorzel.LocalServer;
using Quorzel.LocalServer.Log;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;
using Quorzel.Store;

[assembly: FrameExample("updateOffer", """[{"id": 21, "user_bought_quantity": 1}]""")]
[assembly: FrameExample("superOfferPopUp", """[{"id": 9, "name": "Tonight", "until_ends": 600, "offers": [{"id": 91, "super_offer_id": 9, "size": "large", "tokens": 500, "price": 100, "max_per_user": 1}]}]""")]

namespace Quorzel.Client.Tests.Store;

/// <summary>A player goes round the store with the mouse.</summary>
public sealed class BuyingTests : IAsyncLifetime
{
    const string Question = "seat_color_ruby_confirm_purchase_popup";

    LocalServerHost server = null!;
    PlayingHost host = null!;

    public async Task InitializeAsync()
    {
        server = await LocalServerHost.StartAsync(new() { Seed = 1, AnswerDelay = TimeSpan.Zero });
        host = new PlayingHost(server, new(), language: "English");
        host.ComeHome();
    }

    public async Task DisposeAsync()
    {
        host.Dispose();
        await server.DisposeAsync();
    }

    static int Tokens => SignedIn.User!.game_tokens;

    static StoreItemUI Ruby => Tile("Ruby seat");

    static StoreItemUI Tile(string name) => Scenes.FindAll<StoreItemUI>().First(tile => tile.Object.IsActive && tile.Tile.Name.Text == name);

    int Orders(string path) => server.Log.Entries.Count(entry => entry.Kind == TrafficKind.Request && entry.Name.Contains(path, StringComparison.Ordinal));

    void OpenSeats()
    {
        if (OurSceneManager.GetActiveScene() != "Store")
            host.Click("Store");
        host.Until(() => Scenes.Find("seat_color") is not null, "the categories");
        host.Seconds(1);
        host.Click("seat_color");
        host.Until(() => Scenes.FindAll<StoreItemUI>().Any(tile => tile.Object.IsActive && tile.Tile.Name.Text == "Ruby seat"), "the seats");
        host.Seconds(1);
    }

    void Buy()
    {
        host.Until(() => Ruby.Tile.Buy.Interactable, "the button");
        host.Click(Ruby.Tile.Buy.Object);
        host.Until(() => PopupsScheduler.ContainsPopup(Question), "the question");
        host.Seconds(0.5);
        host.Click("Submit");
        host.Until(() => !PopupsScheduler.ContainsPopup(Question), "the answer to it");
        host.Seconds(0.5);
    }

    [Fact]
    public void An_item_costs_what_its_tile_says_once_and_is_the_players_then()
    {
        host.Frames();
        OpenSeats();
        var (before, price) = (Tokens, int.Parse(Ruby.Tile.Buy.Text));
        Assert.False(Ruby.Tile.Owned.IsActive);
        server.Control.Delay("items/purchase_item", TimeSpan.FromSeconds(1));
        Buy();
        Buy();
        host.Until(() => PopupsScheduler.ContainsPopup("purchase_item_popup_success"), "the thanks");
        host.Until(() => Tokens == before - price, "the price");
        Assert.Equal(1, Orders("purchase_item"));

        PopupsScheduler.DismissAll();
        OpenSeats();
        host.Until(() => Ruby.Tile.Owned.IsActive, "the mark of what one has");
    }

    [Fact]
    public void What_the_server_refuses_costs_nothing_and_can_be_tried_again()
    {
        host.Frames();
        OpenSeats();
        var before = Tokens;
        server.Control.Fail("items/purchase_item", 422, """{"error": {"msg": "Sold out"}}""");
        Buy();
        host.Until(() => Scenes.FindAll<Label>().Any(label => label.Object.IsActive && label.Text.Contains("Sold out", StringComparison.Ordinal)), "the reason");
        Assert.Equal(before, Tokens);
        PopupsScheduler.Dismiss();
        host.Seconds(0.5);
        Buy();
        host.Until(() => Tokens < before, "the price");
    }

    [Fact]
    public void Who_has_too_few_tokens_or_too_low_a_level_is_told_and_not_asked()
    {
        host.Frames();
        OpenSeats();
        UniduxWrapper.Dispatch(SettingsReducer.ActionCreator.MergeUser(new User { id = SignedIn.User!.id, game_tokens = 100 }));
        host.Click(Ruby.Tile.Buy.Object);
        host.Until(() => PopupsScheduler.ContainsPopup("not_enough_tokens"), "the reason");
        Assert.False(PopupsScheduler.ContainsPopup(Question));
        PopupsScheduler.Dismiss("not_enough_tokens");
        host.Seconds(0.5);

        host.Click(Tile("Pearl seat").Tile.Buy.Object);
        host.Until(() => Scenes.FindAll<Label>().Any(label => label.Object.IsActive && label.Text == "Opens at level 12."), "the level");
        Assert.Equal(0, Orders("purchase_item"));
    }

    [Fact]
    public void Tokens_for_money_are_credited_once_also_if_the_answer_is_lost()
    {
        host.Click("Store");
        host.Until(() => Scenes.FindAll<TokenItemUI>().Any(tile => tile.Object.IsActive), "the heaps");
        host.Seconds(1);
        var before = Tokens;
        server.Control.Fail("in_app_purchases/purchase", 500);
        host.Click(Scenes.FindAll<TokenItemUI>().First(tile => tile.Object.IsActive).button.Object);
        Pay();
        host.Until(() => PopupsScheduler.ContainsPopup("purchase_server_error"), "the comfort");
        Assert.Equal(before, Tokens);
        Assert.False(PopupsScheduler.ContainsPopup("loading_popup") || PopupsScheduler.ContainsPopup("inapp_purchase_loading_popup"));

        PopupsScheduler.DismissAll();
        OurSceneManager.ResetToSplash([], writeCookie: false);
        host.Until(() => SignedIn.User?.game_tokens == before + 2000, "the tokens", 20);
        host.Until(() => Orders("/confirm") == 1, "the confirmation");
        Assert.Equal(2, Orders("in_app_purchases/purchase"));
    }

    [Fact]
    public void Tokens_that_were_bought_fly_to_the_balance()
    {
        host.Click("Store");
        host.Until(() => Scenes.FindAll<TokenItemUI>().Any(tile => tile.Object.IsActive), "the heaps");
        host.Seconds(1);
        host.Click(Scenes.FindAll<TokenItemUI>().First(tile => tile.Object.IsActive).button.Object);
        Pay();
        host.Until(() => Scenes.Find("Animatable Coins") is not null, "the tokens");
        host.Until(() => Scenes.Find("Animatable Coins") is null, "their landing");
        host.Until(() => Scenes.FindAll<TokensRenderer>().First(balance => balance.Object.IsActive).text.Text == "26,850", "the balance");
        host.Until(() => !PopupsScheduler.ContainsPopup("inapp_purchase_loading_popup"), "the end of waiting");
    }

    [Fact]
    public void An_offer_for_money_brings_all_that_it_shows()
    {
        host.Click("Store");
        host.Until(() => Scenes.Find("offer_21")?.GetInChildren<OfferUI>() is { Price.Text: "$9.99" }, "the offer's price");
        host.Seconds(1);
        var (tokens, days) = (Tokens, SignedIn.User!.zorva_left);
        host.Click(Scenes.Find("offer_21")!.FindDeepChild("BuyOffer")!);
        Pay();
        host.Until(() => Tokens == tokens + 80_000 && SignedIn.User!.zorva_left == days + 30, "the goods");
        host.Until(() => UniduxWrapper.State.GetState<StoreState>().storeItems!.GetAllOffers().Single(offer => offer.id == 21).user_bought_quantity == 1, "the count");
        host.Until(() => !PopupsScheduler.ContainsPopup("inapp_purchase_loading_popup"), "the end of waiting");
    }

    [Fact]
    public void An_offer_may_come_as_a_popup()
    {
        host.Until(() => OurWebSocket.Instance is { IsOpen: true }, "the socket");
        server.Control.Push(Newtonsoft.Json.Linq.JArray.Parse("""
            ["superOfferPopUp", {"id": 9, "name": "Tonight", "until_ends": 600, "offers": [{"id": 32, "super_offer_id": 3, "size": "large", "tokens": 6000, "max_per_user": 5, "android_store_identifier": "offer_32"}]}]
            """));
        host.Until(() => Scenes.Find("offer_32")?.GetInChildren<OfferUI>() is { Price.Text: "$1.99" }, "the price");
        host.Seconds(1);
        var tokens = Tokens;
        host.Click("BuyOffer");
        Pay();
        host.Until(() => Tokens == tokens + 6000, "the tokens");
    }

    void Pay()
    {
        host.Until(() => PopupsScheduler.ContainsPopup("practice_shop"), "the shop");
        host.Seconds(0.5);
        host.Click(Scenes.FindAll<RichLabel>().First(label => label.Object.IsActive && label.Text == "Buy").Object.GetInParents<Button>()!.Object);
    }
}
