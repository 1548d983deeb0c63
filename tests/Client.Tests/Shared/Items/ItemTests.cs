/*
 * Checks how items and the record of what a player has switched on are read from JSON, along with
 * small rules about rarity and the second picture. Reading has to cope with nulls, mixed number
 * forms and broken text, because a record that cannot be read counts as empty and does not throw.
 */
using Quorzel.Models;

namespace Quorzel.Client.Tests.Models;

public class ItemTests
{
    [Fact]
    public void Reads_an_item_with_the_details_of_its_kind()
    {
        // The text holds the awkward cases together: a null for purchasable, whole and broken
        // numbers in one list, a number as a dictionary key, and limits written as strings.
        var item = Json.Read<Item>(
            """
            {
                "id": 4, "applies_on": "loot_box", "validity_duration": [7, 30.5], "purchasable": null,
                "data": {"trans": {"en": "Chest", "ar": "صندوق"}, "gradient": ["#fff", "#000"]},
                "item_collection_level": {"level": 2, "collectable_payment_details": {"required_collectable_items": {"12": 3}}},
                "loot_box_details": {"seconds_to_unlock": 60, "content": {"will_include": {"wild_rare": {"min": "1", "max": "2"}}}},
                "purchasable_durations_prices": [{"duration": 0.5, "price": 100}]
            }
            """
        )!;

        Assert.Equal([7, 30.5], item.validity_duration!.Select(duration => (double)duration));
        Assert.Equal("صندوق", item.data!.trans!.ar);
        Assert.Equal(3, item.item_collection_level!.collectable_payment_details!.required_collectable_items![12]);
        Assert.Equal("2", item.loot_box_details!.LootboxContent!.will_include!.wild_rare!.max);
        Assert.Equal(0.5f, item.purchasable_durations_prices![0].duration);
    }

    /// <summary>
    /// An unknown or missing rarity ranks lowest with 0.
    /// </summary>
    [Theory]
    [InlineData("Epic", 2)]
    [InlineData("legendary", 3)]
    [InlineData("mythic", 0)]
    [InlineData(null, 0)]
    public void Ranks_rarities_in_any_letter_case(string? rarity, int rank) =>
        Assert.Equal(rank, new Item { rarity = rarity }.GetRarityOrder());

    /// <summary>
    /// The word false in capitals counts as no picture, just like empty text and null.
    /// </summary>
    [Theory]
    [InlineData("FALSE", false)]
    [InlineData("", false)]
    [InlineData(null, false)]
    [InlineData("https://pictures.example/1.png", true)]
    public void A_second_picture_may_be_refused_in_words(string? address, bool available) =>
        Assert.Equal(available, new Item { supplementary_avatar = address }.SupplementaryAvatarAvailable());

    [Fact]
    public void Reads_the_items_that_a_player_has_switched_on()
    {
        const string text = """{"12": {"version": 2, "applies_on": "seat_name"}, "13": {"version": 1, "applies_on": "seat_white"}}""";

        // Some records carry the text, others the object itself.
        foreach (var items in new[] { new ActiveCustomItems(text), new ActiveCustomItems(Json.Parse(text)) })
        {
            // The crown comes from seat_name and the white from seat_white; neither counts as a
            // colour item.
            Assert.True(items.HasCrown() && items.HasWhite());
            Assert.False(items.HasBlack() || items.HasColorItem());
            Assert.Equal([12], items.GetCustomAppliesOnId("seat_name"));
            Assert.True(items.CheckVersion(12, 2));
        }
    }

    /// <summary>
    /// The last case is valid JSON, but one entry is null and the other has a key that is not a
    /// number, so both are passed over.
    /// </summary>
    [Theory]
    [InlineData(null)]
    [InlineData("")]
    [InlineData("{broken")]
    [InlineData("[]")]
    [InlineData("""{"12": null, "hat": {"version": 1}}""")]
    public void A_player_without_readable_items_has_none(string? text) => Assert.Empty(new ActiveCustomItems(text));
}
