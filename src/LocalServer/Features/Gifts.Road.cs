using System.Globalization;
using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Accounts;
using Quorzel.LocalServer.Items;

namespace Quorzel.LocalServer.Features;

// The gifts road: a week of points for what one gives, and half as many for what one gets, with prizes on the way.
sealed partial class Gifts
{
    const int RoadOpensAtLevel = 8;

    static readonly (int Id, int Points, string Chest, Bundle Prize)[] milestones =
    [
        (1, 50, "small", new() { Tokens = 100 }),
        (2, 300, "middle", new() { Tokens = 200, Items = [new(2005)] }),
        (
            3,
            750,
            "large",
            new()
            {
                Tokens = 400,
                Points = 50,
                Items = [new(2010)],
            }
        ),
        (4, 1500, "grand", new() { Tokens = 1000, PremiumDays = 3 }),
    ];

    /// <summary>The road opens with a level, and begins anew with each week: whoever is here at midnight has changed, too.</summary>
    public override void PlayerChanged(Account player, bool isSeen)
    {
        if (!player.IsResident && RecordOf<Wall>(player).RoadOf != WeekOf(State.Time.GetUtcNow()))
            ShowRoad(player);
    }

    int RoadPoints(Account player)
    {
        var (wall, week) = (WallOf(player), WeekOf(State.Time.GetUtcNow()));
        return wall.Given.Weeks.GetValueOrDefault(week) + wall.Gained.Weeks.GetValueOrDefault(week) / 2;
    }

    /// <summary>Those of an earlier week count no more.</summary>
    HashSet<int> ReachedBy(Account player)
    {
        var (wall, week) = (WallOf(player), WeekOf(State.Time.GetUtcNow()));
        if (wall.RoadOf != week)
            (wall.RoadOf, wall.Reached) = (week, []);
        return wall.Reached;
    }

    void ShowRoad(Account player)
    {
        if (player.HighestLevel < RoadOpensAtLevel)
            return;
        var (now, reached) = (State.Time.GetUtcNow(), ReachedBy(player));
        var end = ISOWeek.ToDateTime(ISOWeek.GetYear(now.UtcDateTime), ISOWeek.GetWeekOfYear(now.UtcDateTime), DayOfWeek.Monday).AddDays(7);
        State.Players.Tell(player.Id, server => [
                "gift_road_details",
                new JObject
                {
                    ["ends_in"] = (int)(end - now.UtcDateTime).TotalSeconds,
                    ["user_points"] = RoadPoints(player),
                    ["sending_points_multiplier"] = 1,
                    ["receiving_points_multiplier"] = 0.5,
                    ["milestones"] = new JArray(
                        milestones.Select(milestone => new JObject
                        {
                            ["id"] = milestone.Id,
                            ["points_needed"] = milestone.Points,
                            ["claimed"] = reached.Contains(milestone.Id),
                            ["hidden"] = false,
                            ["image"] = new Uri(server, $"pictures/chests/{milestone.Chest}.png").AbsoluteUri,
                            ["reward"] = milestone.Prize.Describe(State.Catalogue),
                        })
                    ),
                },
            ]);
    }

    /// <summary>Tells of new points, and gives what they have won.</summary>
    void GoOn(Account player)
    {
        if (player.IsResident || player.HighestLevel < RoadOpensAtLevel)
            return;
        var (points, reached) = (RoadPoints(player), ReachedBy(player));
        State.Players.Tell(player.Id, "update_gift_road_progress", new JObject { ["points"] = points, ["play_notch_animation"] = true });
        var won = milestones.Where(milestone => milestone.Points <= points && reached.Add(milestone.Id)).ToList();
        if (won.Count == 0)
            return;
        foreach (var milestone in won)
            State.Belongings.Give(player, milestone.Prize, "gift");
        State.Players.Tell(
            player.Id,
            "claim_gift_road_milestones",
            new JObject { ["claimed_milestones"] = new JArray(won.Select(milestone => milestone.Id)) }
        );
    }
}
