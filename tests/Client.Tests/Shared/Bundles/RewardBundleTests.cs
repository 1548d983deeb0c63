/*
 * Checks how reward bundles are added together and how their rewards are counted. Ordinary bundles
 * join their item lines by id into a new result, while an event bundle on the left is changed in
 * place.
 */
using Quorzel.Models;

namespace Quorzel.Client.Tests.Models;

public class RewardBundleTests
{
    [Theory]
    [InlineData(2, 3, 5)]
    [InlineData(2, null, null)]
    public void An_item_that_both_bundles_grant_becomes_one_line(int? mine, int? theirs, int? merged)
    {
        // With 2 and 3 for item 7 the merged line has 5; a null on one side makes the sum null,
        // not 2. Lines of the left bundle come first, then the new ones of the right.
        var left = new RewardBundle { tokens = 5, items_details = [Line(7, mine), Line(8, 1)] };
        var right = new RewardBundle { items_details = [Line(9, 1), Line(7, theirs)] };

        var sum = left + right;

        Assert.Equal([(7, merged), (8, 1), (9, 1)], sum.items_details!.Select(line => (line.id, line.amount)));
        Assert.Equal((5, 0, 0), (sum.tokens, sum.zorva_days, sum.xps));
    }

    [Fact]
    public void Merging_leaves_both_bundles_as_they_were()
    {
        var left = new RewardBundle { items_details = [Line(7, 1)] };
        // Item 8 stands twice on the right, and its 2 and 3 also become one line of 5.
        var right = new RewardBundle { items_details = [Line(7, 2), Line(8, 2), Line(8, 3)] };

        Assert.Equal([3, 5], left.Merge(right).items_details!.Select(line => line.amount));

        Assert.Equal([1], left.items_details!.Select(line => line.amount));
        Assert.Equal([2, 2, 3], right.items_details!.Select(line => line.amount));
    }

    [Fact]
    public void An_event_level_takes_over_lives_only()
    {
        RewardBundle level = new GameEventsRewardBundle { lives_cnt = 1, tokens = 5 };

        var sum = level + new GameEventsRewardBundle { lives_cnt = 2, tokens = 7 } + new RewardBundle { tokens = 9 };

        // Lives add up to 1 + 2 = 3, while the tokens stay at 5.
        Assert.Same(level, sum);
        Assert.Equal((3, 5), (((GameEventsRewardBundle)sum).lives_cnt, sum.tokens));
    }

    [Fact]
    public void Counts_what_there_is_to_show()
    {
        var bundle = Json.Read<GameEventsRewardBundle>(
            """{"mini_items": [{"id": 1}, {"id": 2}], "tokens": 10, "xps": 0, "lives_cnt": 1}"""
        )!;

        // Two items, the tokens and the lives make 4; zero points do not count.
        Assert.Equal(4, bundle.CountNumberOfRewardsInBundle());
        Assert.Equal(0, Json.Read<RewardBundle>("""{"mini_items": null}""")!.CountNumberOfRewardsInBundle());
    }

    static ItemDetails Line(int id, int? amount) => new() { id = id, amount = amount };
}
