/*
 * Checks the rules that ItemsHelpers applies to items: prices, boosters, kinds that can be worn,
 * picture addresses, lookups and profile covers. The first tests are plain calculations on items
 * built in place and need no host. The later ones start a host, because catalogue answers,
 * pictures and moving content arrive only while it runs, and the cover tests depend on the order
 * in which those come in.
 */
using Newtonsoft.Json.Linq;
using Quorzel.Models;

namespace Quorzel.Client.Tests.Models;

public class ItemRulesTests
{
    /// <summary>
    /// An emote is paid by the day: 10 for 7 days is 70, and 10 for a quarter of a day is 2.5,
    /// which becomes 2. Without a duration the price stands as it is, and without a price the cost
    /// is 0. A cue costs 500 for any time. Only the first duration counts, not the 30 behind it.
    /// </summary>
    [Theory]
    [InlineData("emote", 10, 7.0, 70)]
    [InlineData("emote", 10, 0.25, 2)]
    [InlineData("emote", 10, null, 10)]
    [InlineData("emote", null, 7.0, 0)]
    [InlineData("pool_cue", 500, 7.0, 500)]
    public void An_item_costs_its_price_for_each_day_or_for_any_time(string kind, int? price, double? days, int cost) =>
        Assert.Equal(
            cost,
            ItemsHelpers.GetItemStorePrice(
                new()
                {
                    applies_on = kind,
                    price = price,
                    validity_duration = days is null ? null : [new JValue(days), new JValue(30)],
                }
            )
        );

    /// <summary>
    /// The value is a factor, and what it adds is the part above 1, so 1.5 adds 0.5, or 50 as a
    /// percentage. The number at the start of "2 hours" is enough. Text without a number and null
    /// add 0, not -1.
    /// </summary>
    [Theory]
    [InlineData("1.5", 0.5f)]
    [InlineData("2 hours", 1)]
    [InlineData("double", 0)]
    [InlineData(null, 0)]
    public void A_booster_tells_what_it_adds(string? value, float adds)
    {
        var booster = new Item { custom_value = value };
        Assert.Equal(adds, ItemsHelpers.GetBoosterMultiplier(booster));
        Assert.Equal(100 * adds, ItemsHelpers.GetBoosterMultiplier(booster, percentage: true));
    }

    /// <summary>
    /// A kind can also be neither, as "both" shows.
    /// </summary>
    [Theory]
    [InlineData("emote", true, false)]
    [InlineData("both", false, false)]
    [InlineData("voice_chat", false, true)]
    [InlineData("competition", false, true)]
    public void Tickets_are_told_of_and_not_worn(string kind, bool worn, bool toldOf) =>
        Assert.Equal(
            (worn, toldOf),
            (ItemsHelpers.CanActivate(new() { applies_on = kind }), ItemsHelpers.ContainsInfo(new() { applies_on = kind }))
        );

    [Fact]
    public void A_picture_has_three_sizes()
    {
        // The sizes differ only in one folder of the address. The last check starts from the
        // medium address, so the way back to the small one is covered too.
        const string small = "https://pictures.example/thumb/1.png";
        Assert.Equal("https://pictures.example/original/1.png", ItemsHelpers.GetOriginalImageURL(small));
        Assert.Equal("https://pictures.example/medium/1.png", ItemsHelpers.GetMediumImageURL(small));
        Assert.Equal(small, ItemsHelpers.GetThumnailImageURL(ItemsHelpers.GetMediumImageURL(small)));
    }

    [Fact]
    public void Worn_items_and_tickets_are_found_in_the_catalogue()
    {
        var server = new ScriptedCatalogue(
            new
            {
                id = 12,
                name = "red",
                item_version = 3,
                applies_on = "seat_color",
            },
            new
            {
                id = 13,
                name = "ticket",
                item_version = 1,
                applies_on = "competition",
            },
            new
            {
                id = 14,
                name = "booster",
                item_version = 1,
                applies_on = "xps",
            }
        );
        using var host = server.Start();
        // The record of worn items is JSON text keyed by item id.
        const string worn = """{"12": {"version": 3, "applies_on": "seat_color"}}""";
        Item? colour = null;
        ItemsHelpers.GetActiveItem(worn, "seat_color", item => colour = item);
        var all = ItemsHelpers.GetActiveItems(worn, "seat_color");
        // The list is returned at once and filled when the catalogue has answered, hence the wait
        // for its count. Item 14 is a booster and is left out.
        var tickets = ItemsHelpers.GetCompetitionTickets([new() { id = 14 }, new() { id = 13 }]);
        host.Until(() => colour != null && tickets.Count > 0);
        Assert.Equal((12, 12, 13), (colour!.id, host.Await(all).Single().id, tickets.Single().id));
        // Nothing of this kind is worn, so the callback gets null before the call returns. The
        // variable still held the red item, so null proves that the callback ran.
        ItemsHelpers.GetActiveItem(worn, "font_color", item => colour = item);
        Assert.Null(colour);
    }

    [Fact]
    public void A_moving_cover_that_cannot_be_had_leaves_no_hole()
    {
        using var host = new Pictures.PictureWeb().Start();
        var image = new Image();
        Scenes.Place(new("Cover") { Components = { image } });
        ItemsHelpers.LoadProfileCover(new() { asset_name = "unknown", applies_on = "profile_cover" }, "Rana", image);
        // Full alpha tells that the image is visible again after the moving cover failed to load.
        host.Until(() => image.Color.Alpha == 255, "the usual cover");
    }

    [Fact]
    public void A_profile_cover_is_the_one_asked_for_last()
    {
        var device = new Pictures.PictureWeb();
        using var host = device.Start();
        Resources.Mount(Path.Combine(AppContext.BaseDirectory, "assets"));
        var known = AddressableHelper.InitializeAsync();
        host.Until(() => known.IsCompleted);
        var image = new Image();
        var slot = Scenes.Place(new("Cover") { Components = { image } });
        var moving = new Item { asset_name = "Happy", applies_on = "profile_cover" };
        // The picture is asked for first and the moving cover second, so the picture must not be
        // painted when it arrives.
        ItemsHelpers.LoadProfileCover(new() { avatar = "https://pictures.example/1.png" }, "Rana", image);
        ItemsHelpers.LoadProfileCover(moving, "Rana", image);
        // Loading the same address here gives the test something to wait for; without it the check
        // could pass before the late picture had come.
        var tooLate = ImageLoader.LoadSpriteAsync("https://pictures.example/1.png");
        host.Until(() => slot.ChildCount == 1 && tooLate.IsCompleted);
        Assert.Null(image.Sprite);
        // Now the other way round: the picture is asked for last, so the moving cover must neither
        // stay from before nor be placed when it arrives late.
        ItemsHelpers.LoadProfileCover(moving, "Rana", image);
        ItemsHelpers.LoadProfileCover(new() { avatar = "https://pictures.example/2.png" }, "Rana", image);
        // This load serves as the same kind of signal for the moving cover.
        var moved = AddressableHelper.Load("Happy", "profile_cover");
        host.Until(() => image.Sprite != null && moved.IsCompleted);
        // No child is left in the slot, and the image, which a moving cover may hide, is fully
        // opaque.
        Assert.Equal((0, byte.MaxValue), (slot.ChildCount, image.Color.Alpha));
    }
}
