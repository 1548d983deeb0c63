/*
 * Checks how offers and heaps of tokens look and where buying them leads. Some tests go through
 * the store or a popup in the running client; others build a single OfferUI, place it in the scene
 * and fill it with SetOffer. Flags in SignedIn.Settings change the look, so they are set before
 * the thing they act on is built.
 */
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;
using Quorzel.Store;

namespace Quorzel.Client.Tests.Store;

public sealed class OfferCardTests : PlayerAtHome
{
    static OfferUI Card(string name) => Scenes.Find(name)!.Get<OfferUI>()!;

    [Fact]
    public void What_an_offer_holds_is_seen_more_closely_and_bought_from_there()
    {
        Host.Click("Store");
        // The item's button is awaited and not just the card, since that button opens the closer
        // look.
        Host.Until(() => Scenes.Find("offer_11")?.FindDeepChild("OfferItem")?.Get<Button>() is not null, "the offer");
        Host.Seconds(1);
        Scenes.Find("offer_11")!.GetInParents<PagedScrollView>()!.Reveal(Scenes.Find("offer_11")!.Transform);
        Host.Seconds(1);
        var tokens = SignedIn.User!.game_tokens;
        Host.Click(Scenes.Find("offer_11")!.FindDeepChild("OfferItem")!);
        // Naming the preview keeps the click to its own Buy, whatever else on the screen has that
        // name.
        Host.ClickIn(ItemPreviewPopup.LBOfferItemPreviewId, "Buy");
        Host.Until(() => SignedIn.User!.game_tokens == tokens - 500, "the price");
        Host.Until(() => !PopupsScheduler.ContainsPopup(ItemPreviewPopup.LBOfferItemPreviewId), "the store");
    }

    [Fact]
    public void Missing_tokens_are_bought_where_they_are_missing_which_closes()
    {
        Host.Frames();
        Shared.UI.Popups.CommonPopupsHelper.ShowNotEnoughTokensPopup("BuyOffer", 30_000);
        Host.Until(() => Scenes.FindFirst<TokenItemUI>() is not null, "the heaps");
        Host.Seconds(1);
        // 30,000 are asked for and 5,150 are missing, so the balance is 24,850.
        Assert.Equal("You need 5,150 more tokens", Scenes.FindFirst<TokensInstantBuyPopup>()!.title.Text);
        Host.Click(Scenes.FindFirst<TokenItemUI>()!.button.Object);
        Host.Until(() => PopupsScheduler.ContainsPopup("practice_shop"), "the shop");
        // The popup has to be gone by the time the shop is there, so no wait stands before this
        // check.
        Assert.False(PopupsScheduler.ContainsPopup("instant_purchase_popup"));
    }

    [Fact]
    public void The_server_may_have_heaps_of_tokens_shown_larger()
    {
        SignedIn.Settings!.new_tokens_bundle_design = true;
        Host.Click("Store");
        Host.Until(() => Scenes.FindAll<TokenItemUI>().Any(tile => tile.Object.IsActive), "the heaps");
        Host.Until(
            () => Scenes.FindAll<TokenItemUI>().First(tile => tile.Object.IsActive).Transform.Size == new System.Numerics.Vector2(300, 416),
            "their size"
        );
    }

    [Fact]
    public void The_server_may_have_a_badge_say_how_many_there_are()
    {
        SignedIn.Settings!.enable_super_offers_quantity_badge = true;
        var card = OfferUI.Build(OfferSize.medium, isForAdverts: false);
        Scenes.Place(card);
        card.Get<OfferUI>()!
            .SetOffer(
                new()
                {
                    price = 100,
                    offer_items =
                    [
                        new()
                        {
                            id = 3102,
                            amount = 3,
                            mini_item = new() { id = 3102 },
                        },
                    ],
                },
                new() { quantity_badge = new() { gradient = ["#7B61C5", "#3E316D"] } }
            );
        // An amount of 3 reads x3 in the badge, and the check after it wants the second title
        // empty while the badge tells the number.
        Host.Until(() => card.FindDeepChild("Quantity")?.GetInChildren<Label>()?.Text == "x3", "the badge");
        Assert.Equal(
            ("Bazaar pack", ""),
            (card.FindDeepChild("Name")!.Get<Label>()!.Text, card.FindDeepChild("SecondaryTitle")!.Get<Label>()!.Text)
        );
    }

    /// <summary>
    /// A medium card that is used up keeps its 1,500 beside the 2,000, but its button takes no more
    /// clicks; a small one says Bought and hides the earlier price. A price of 0 reads Free.
    /// </summary>
    [Theory]
    [InlineData("""{"size": "medium", "price": 1500, "scratched_price": "2,000"}""", "1,500 2,000")]
    [InlineData("""{"size": "medium", "price": 1500, "scratched_price": "2,000", "user_bought_quantity": 1}""", "1,500 2,000 spent")]
    [InlineData("""{"size": "small", "price": 1500, "scratched_price": "2,000", "user_bought_quantity": 1}""", "Bought spent")]
    [InlineData("""{"size": "small", "price": 0}""", "Free")]
    public void A_card_tells_its_price_the_one_before_and_whether_it_is_used_up(string offer, string expected)
    {
        // Built as medium in each case, so the size in the JSON is what makes the difference
        // between the expected texts.
        var card = OfferUI.Build(OfferSize.medium, isForAdverts: false);
        Scenes.Place(card);
        var face = card.Get<OfferUI>()!;
        var described = Json.Read<Offer>(offer)!;
        // With a limit of 1, a user_bought_quantity of 1 uses the offer up, and a missing one
        // leaves it open.
        described.max_per_user = 1;
        face.SetOffer(described, new());
        // Joins what the player sees into one line: the price, the earlier price if it is shown,
        // and "spent" if the button cannot be pressed.
        Assert.Equal(
            expected,
            string.Join(
                ' ',
                [
                    face.Price.Text,
                    .. face.ScratchedPrice.Object.IsActive ? [face.ScratchedPrice.Text] : Array.Empty<string>(),
                    .. face.Price.Interactable ? [] : new[] { "spent" },
                ]
            )
        );
    }
}
