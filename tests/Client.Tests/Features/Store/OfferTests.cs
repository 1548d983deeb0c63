/*
 * Checks the arithmetic, the clocks and the layout of offers. The tests of prices and rows call a
 * static method and compare its answer; those of time run a host. Where a new offer has to be
 * fetched, a ScriptedServer gives the prepared answers, and its Asked list shows how often the
 * client asked.
 */
using Quorzel.Client.Tests.Connection;
using Quorzel.Home;
using Quorzel.Models;
using Quorzel.Store;

namespace Quorzel.Client.Tests.Store;

public sealed class OfferTests
{
    /// <summary>
    /// The price is divided by what the discount leaves: 4.99 / 0.5 = 9.98 and 9.00 / 0.75 = 12.00.
    /// The second case is 4.99 in Arabic digits with the Arabic decimal separator. Without a
    /// discount, or without a number in the price, the answer is empty.
    /// </summary>
    [Theory]
    [InlineData("$4.99", 50, "9.98")]
    [InlineData("\u0664\u066B\u0669\u0669 $", 50, "9.98")]
    [InlineData("9.00 SAR", 25, "12.00")]
    [InlineData("9.00 SAR", 0, "")]
    [InlineData("free", 25, "")]
    public void The_price_before_the_discount_is_read_from_any_script(string price, int discount, string before) =>
        Assert.Equal(before, OfferPrice.Undiscounted(price, discount));

    [Fact]
    public void The_time_of_an_offer_runs_on_while_nobody_looks()
    {
        using var host = new ClientHost();
        var offer = new SuperOffer { until_ends = 100 };
        // The last argument is a tolerance of 1 second, so the time left need not be a whole
        // number.
        Assert.Equal(100, offer.GetSecondsLeft(), 1f);
        host.Seconds(10);
        Assert.Equal(90, offer.GetSecondsLeft(), 1f);
    }

    [Fact]
    public void An_offer_on_home_counts_down_anew_even_if_the_server_begins_its_day_later()
    {
        const string question = "get api/v4/items/store_items.json";
        using var server = new ScriptedServer();
        // Three dollar signs make {{{left}}} the inserted number and leave the braces of the JSON
        // alone.
        static string Offer(int left) =>
            $$$"""{"store_items": {"super_offers": [{"id": 2, "until_ends": {{{left}}}, "offers": [{"id": 21, "payment_method": "tokens"}]}]}}""";
        // This answer has 0 seconds left, as if the next day had not begun. The banner must ask
        // again and gets 50000 then.
        server.Answer(question, Offer(0));
        UniduxWrapper.State.GetState<SettingsState>().user_settings = new()
        {
            super_offer_banners =
            [
                new()
                {
                    super_offer = new()
                    {
                        id = 2,
                        until_ends = 3,
                        offers = [new()],
                    },
                },
            ],
        };
        var banners = BannersRenderer.Build();
        Scenes.Place(banners);
        // The early answer has to arrive before it is exchanged for the next one, or it would not
        // be tried at all.
        server.Host.Until(() => UniduxWrapper.State.GetState<StoreState>().storeItems is not null, "an answer that comes too early");
        server.Answer(question, Offer(50000));
        server.Host.Until(() => banners.FindDeepChild("TimeLeft") is { IsActive: true }, "the time of the next day");
        // One question follows the end of the banner's 3 seconds and one the answer that came too
        // early; a higher count would mean needless asking.
        Assert.Equal(2, server.Asked.Count);
        // What costs nothing calls for the player again.
        Assert.Equal(1, SignedIn.Settings!.offers_count);
    }

    [Fact]
    public void The_store_asks_what_follows_an_offer_that_has_ended()
    {
        using var server = new ScriptedServer();
        server.Answer("get api/v4/items/store_items.json", "{}");
        Scenes
            .Place(OffersRenderer.Build())
            .Get<OffersRenderer>()!
            .StartRender(
                new()
                {
                    super_offers =
                    [
                        new()
                        {
                            id = 1,
                            until_ends = 3,
                            offers = [new()],
                        },
                    ],
                }
            );
        // After one second the offer still has about 2 of its 3 left, so nothing may have been
        // asked yet.
        server.Host.Seconds(1);
        Assert.Empty(server.Asked);
        server.Host.Until(() => server.Asked.Count > 0, "the next offers");
    }

    /// <summary>
    /// A large card fills a row alone, a medium one opens a row of up to 2 and a small one a row of
    /// up to 3, so medium small small gives 2 and 1. Sizes such as huge and nano stand alone.
    /// </summary>
    [Theory]
    [InlineData("large medium medium small small small small", "1 2 3 1")]
    [InlineData("medium small small", "2 1")]
    [InlineData("huge nano", "1 1")]
    public void The_first_card_of_a_row_decides_how_many_it_holds(string sizes, string rows) =>
        Assert.Equal(
            rows,
            string.Join(' ', SuperOfferUI.Rows([.. sizes.Split(' ').Select(size => new Offer { size = size })]).Select(row => row.Count))
        );
}
