/*
 * Checks how reward bundles become what a player reads: lines for counted rewards and items, the
 * surplus of a second bundle, replaced items, and points that rise with a booster. Bundles are
 * read from JSON while item details come from a scripted catalogue. Rendered results arrive
 * through callbacks, so most tests run the host until the callback has been called.
 */
using Quorzel.Models;

namespace Quorzel.Client.Tests.Models;

/// <summary>Item 4 exists no more.</summary>
public class BundleInfoTests
{
    /// <summary>
    /// The three items differ in applies_on and in their pictures. The emote is shown with its
    /// supplementary avatar, while the others leave that empty and fall back on avatar.
    /// </summary>
    readonly ScriptedCatalogue server = new(
        new
        {
            id = 1,
            name = "Rose",
            item_version = 1,
            applies_on = "emote",
            avatar = "emote",
            supplementary_avatar = "still",
        },
        new
        {
            id = 2,
            name = "A vip seat",
            item_version = 1,
            applies_on = "seat_name",
            avatar = "seat",
            supplementary_avatar = "",
        },
        new
        {
            id = 3,
            name = "Sweets",
            item_version = 1,
            applies_on = "gift",
            avatar = "sweets",
            supplementary_avatar = "",
        }
    );

    [Fact]
    public void Counted_rewards_come_first_and_each_item_keeps_its_own_line()
    {
        using var host = server.Start();
        var bundle = Json.Read<QuorzelBundle>(
            """
            {
                "items": [{"id": 4, "mini_item": {"id": 4}, "amount": 9}, {"id": 2, "mini_item": {"id": 2}, "amount": 5, "duration_days": 0.5}, {"id": 1}, {"id": 2, "duration_days": 2}, {"id": 3, "duration_days": 2}],
                "xps": 40, "xps_multipliers": {"zorva": true}, "zorva_days": 7, "silver_tokens": -2, "tokens": 12500
            }
            """
        )!;
        // Nine matches the five item entries plus the four vitals below. Item 4 is counted here
        // although it gets no line later.
        Assert.Equal(9, bundle.CountNumberOfRewardsInBundle());
        QuorzelBundleRenderInfo? info = null;
        QuorzelBundleHelper.RenderInfo(bundle, answer => info = answer);
        host.Until(() => info != null);

        // The order is fixed and does not follow the JSON, where xps comes first. Large numbers
        // get a separator, negative ones are kept, and XP carries its amount in the name.
        Assert.Equal(
            [("Tokens", "12,500"), ("Silver tokens", "-2"), ("Zorva", "7 Zorva days"), ("40 XP", null)],
            info!.rewardVitals.Select(vital => (vital.textInfo.itemName, vital.textInfo.itemAdditionalInfo))
        );
        Assert.Equal((false, true), (info.rewardVitals[3].hasXpsMultipliers, info.rewardVitals[3].hasZorvaMultipliers));
        // Item 4 drops out together with its amount of 9, and the amounts of the others must not
        // shift. Half a day reads as 12 hours, and a missing amount counts as 1. Both entries of
        // item 2 stay apart because each has its own amount and duration. A gift shows its own
        // text in place of its two days.
        Assert.Equal(
            [
                new("seat", new("VIP", "12 hours", 5)),
                new("still", new("My emotes", "", 1)),
                new("seat", new("VIP", "2 days", 1)),
                new("sweets", new("Sweets", "A gift for a friend", 1)),
            ],
            info.rewardItems
        );
        // When everything is reduced to one reward, the first vital wins.
        Assert.Equal("Tokens", Assert.Single(QuorzelBundleHelper.ReduceToOneReward(info)!.rewardVitals).textInfo.itemName);
    }

    [Fact]
    public void The_older_bundle_shows_the_same_in_its_own_words()
    {
        using var host = server.Start();
        var bundle = Json.Read<RewardBundle>(
            """
            {
                "tokens": 100, "mini_items": [{"id": 2}, {"id": 4}, {"id": 2}, {"id": 3}],
                "items_details": [{"id": 4, "amount": 9}, {"id": 2, "amount": 5, "duration_days": 2}, {"id": 2}, {"id": 3}]
            }
            """
        )!;
        RewardBundleRenderInfo? info = null,
            reduced = null;
        RewardBundleHelper.RenderInfo(bundle, answer => info = answer);
        host.Until(() => info != null);
        RewardBundleHelper.RenderInfo(bundle, answer => reduced = answer, ReduceToOneReward: true);
        host.Until(() => reduced != null);

        Assert.Equal(new RewardTextInfo("100 tokens", amount: 100), Assert.Single(info!.rewardVitals).textInfo);
        // Details are matched by id and not by position, as the two lists are ordered differently.
        // The first item 2 takes the first details for that id, 5 pieces for 2 days, and the
        // second takes the next, which are bare.
        Assert.Equal(
            [new("A vip seat", "<color=#F7B900>2 days</color>", 5), new("A vip seat", "", 1), new("Sweets", "A gift for a friend", 1)],
            info.rewardItems.Select(item => item.textInfo)
        );
        Assert.Equal((true, false), (reduced!.hasRewardVitals, reduced.hasRewardItems));
        // The variable still holds the earlier result, so null shows that the callback was called
        // at once, with nothing to render.
        RewardBundleHelper.RenderInfo(new(), answer => reduced = answer, ReduceToOneReward: true);
        Assert.Null(reduced);
    }

    /// <summary>
    /// The text is the second bundle's surplus in something both contain: 1150 less 100 gives
    /// "1,050". Items are matched by id, so in the fourth row item 1 gives 3 less 1 although it
    /// stands second. Where the amount has not grown, the duration is compared, 3 days less 1. With
    /// nothing in common the text is empty.
    /// </summary>
    [Theory]
    [InlineData("""{"tokens": 100, "xps": 5}""", """{"tokens": 1150}""", "1,050")]
    [InlineData("""{"zorva_days": 2}""", """{"zorva_days": 5}""", "3 days")]
    [InlineData("""{"xps": 2}""", """{"xps": 5}""", "3 XP")]
    [InlineData("""{"items": [{"id": 1, "amount": 1}]}""", """{"items": [{"id": 2}, {"id": 1, "amount": 3}]}""", "2")]
    [InlineData(
        """{"items": [{"id": 1, "amount": 3, "duration_days": 1}]}""",
        """{"items": [{"id": 1, "amount": 1, "duration_days": 3}]}""",
        "2 days"
    )]
    [InlineData("""{"items": [{"id": 1}]}""", """{"items": null}""", "")]
    [InlineData("{}", """{"tokens": 5}""", "")]
    public void What_a_second_bundle_adds_is_said_without_changing_it(string main, string additional, string text)
    {
        using var host = server.Start();
        var more = Json.Read<QuorzelBundle>(additional)!;
        Assert.Equal(text, QuorzelBundleHelper.GetAdditionalQuorzelBundleText(Json.Read<QuorzelBundle>(main)!, more));
        // A fresh reading of the same JSON is the yardstick, so any change made to the bundle
        // passed in would show.
        Assert.Equal(Json.Write(Json.Read<QuorzelBundle>(additional)!), Json.Write(more));
    }

    [Fact]
    public void An_item_is_paired_with_what_it_replaces()
    {
        using var host = server.Start();
        var bundle = Json.Read<QuorzelBundle>(
            """
            {"items": [{"id": 4}, {"id": 1, "replacement_of": {"id": 3}}, {"id": 2}, {"id": 2, "replacement_of": {"id": 3}}, {"id": 3, "replacement_of": {"id": 4}}]}
            """
        )!;
        List<(int, int?)>? pairs = null;
        bundle.GetItemsWithReplacement(found => pairs = found.ConvertAll(pair => (pair.Shown.id, pair.Replaced?.id)));
        host.Until(() => pairs != null);
        // Item 4 is gone, so its own entry is dropped, and item 3, which replaced it, is paired
        // with null. Both entries of item 2 remain, one with a replacement and one without.
        Assert.Equal([(1, 3), (2, null), (2, 3), (3, null)], pairs!);
        Dictionary<int, Item>? replaced = null;
        bundle.GetReplacedItems(found => replaced = found);
        host.Until(() => replaced != null);
        // Only pairs whose replaced item was found get in, keyed by the id of the item shown.
        Assert.Equal([(1, 3), (2, 3)], replaced!.Select(entry => (entry.Key, entry.Value.id)));
    }

    [Fact]
    public void Points_begin_at_what_they_were_before_the_booster()
    {
        using var host = new ScriptedCatalogue(
            new
            {
                id = 5,
                name = "Booster",
                item_version = 1,
                applies_on = "xps",
                custom_value = "1.1 x",
            }
        ).Start();
        var (text, points, most, isOver) = (new Label(), MultipliedPoints.Build(), 0, false);
        Scenes.Place(new SceneObject("Text") { Components = { text } });
        Scenes.Place(points);
        var counted = points.Get<MultipliedPoints>()!;
        // The total of 110 already includes the booster of 1.1, so counting has to pause at 110 /
        // 1.1 = 100 until the booster appears.
        counted.Count(
            text,
            110,
            new(zorva: false, booster_id: 5),
            () => isOver = true,
            number =>
            {
                // Records the highest number formatted while the booster is hidden. Numbers after
                // the end are left out, since the booster may be inactive again by then.
                if (!counted.Booster.Object.IsActive && !isOver)
                    most = Math.Max(most, number);
                return $"{number}";
            }
        );
        host.Until(() => isOver);
        Assert.Equal((100, "110"), (most, text.Text));
    }
}
