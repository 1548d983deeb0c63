using Quorzel.Client.Tests.Connection;
using Quorzel.Models;

namespace Quorzel.Client.Tests.Store;

public sealed class StoreActionsTests : IDisposable
{
    readonly ScriptedServer server = new();

    public void Dispose() => server.Dispose();

    static StoreState Slice => UniduxWrapper.State.GetState<StoreState>();

    [Fact]
    public void Owned_items_are_in_the_store_before_anybody_is_told()
    {
        server.Answer(
            "get api/v4/items/my_items",
            """{"my_items": [{"id": 1, "item_id": 5, "item_version": 2}, {"id": 2, "item_id": 5, "item_version": 1}]}"""
        );
        server.Answer("get api/v4/items/", """{"items": [{"id": 5, "item_version": 2, "name": "Rose"}]}""");
        var owned = -1;
        StoreActions.GetMyItems(() => owned = Slice.myItems?.Count ?? 0);
        server.Host.Until(() => owned >= 0);
        Assert.Equal((2, "Rose"), (owned, ItemsHelpers.GetItem(5)?.name));
    }

    [Theory]
    [InlineData("""{"offer": {"id": 9, "super_offer_id": 3, "price": 70}}""", 200, 70)]
    [InlineData("{}", 200, 50)]
    [InlineData("""{"error": {"msg": "Sold out"}}""", 422, null)]
    public void An_offer_is_asked_for_at_the_price_that_it_has_now(string answer, int status, int? price)
    {
        server.Answer("post api/v4/offers/check_offer", answer, status);
        int? asked = null;
        StoreActions.CheckOffer(
            new()
            {
                id = 9,
                super_offer_id = 3,
                price = 50,
            },
            "",
            offer => asked = offer.price
        );
        Assert.Equal(["""post api/v4/offers/check_offer {"offer_id":9,"super_offer_id":3}"""], server.Asked);
        Assert.True(Shared.UI.Popups.Core.PopupsScheduler.ContainsPopup("loading_popup"));
        server.Host.Until(() => !Shared.UI.Popups.Core.PopupsScheduler.ContainsPopup("loading_popup"));
        Assert.Equal(price, asked);
    }

    [Theory]
    [InlineData(0, "may_be_paid")]
    [InlineData(500, "something_went_wrong")]
    public void Only_who_surely_has_not_paid_is_asked_to_try_again(int status, string popup)
    {
        server.Answer("post api/v4/items/purchase_item", "", status);
        StoreActions.PurchaseItem(new() { id = 5 }, duration: 7);
        server.Host.Until(() => Shared.UI.Popups.Core.PopupsScheduler.ContainsPopup(popup), popup);
    }

    [Fact]
    public void Revealed_offers_come_first_and_replace_what_they_say()
    {
        UniduxWrapper.Dispatch(
            StoreReducer.ActionCreator.SetStoreItems(
                new()
                {
                    super_offers =
                    [
                        new() { id = 3, offers = [new() { id = 1, super_offer_id = 3 }, new() { id = 2, super_offer_id = 3 }] },
                    ],
                }
            )
        );
        server.Answer("get api/v4/offers/show_hidden_offer", """{"offers": [{"id": 8, "super_offer_id": 3, "offers_ids_to_hide": [1]}]}""");
        List<Offer>? shown = null;
        StoreActions.ShowHiddenOffer("EID", offers => shown = offers, null);
        server.Host.Until(() => shown != null);
        Assert.Equal([8, 2], shown!.Select(offer => offer.id));
        Assert.Equal([8, 2], Slice.storeItems!.GetAllOffers().Select(offer => offer.id));
    }

    [Fact]
    public void One_thing_of_each_kind_is_worn()
    {
        UniduxWrapper.Dispatch(
            StoreReducer.ActionCreator.SetMyItems([
                new()
                {
                    id = 1,
                    applies_on = "card_back",
                    active = true,
                },
                new()
                {
                    id = 2,
                    applies_on = "card_back",
                    active = true,
                },
                new()
                {
                    id = 3,
                    applies_on = "emote",
                    active = true,
                },
                new() { id = 4, applies_on = "seat_color" },
            ])
        );
        server.Answer(
            "post api/v4/items/activate_items",
            """{"my_items": [], "new_active_items": {"5": {"version": 1, "applies_on": "card_back"}}}"""
        );
        StoreActions.ActivateItems(null);
        Assert.Equal(["""post api/v4/items/activate_items {"card_back":2}"""], server.Asked);
        server.Host.Until(() => new ActiveCustomItems(SignedIn.User!.active_custom_items).CheckVersion(5, 1));
    }
}
