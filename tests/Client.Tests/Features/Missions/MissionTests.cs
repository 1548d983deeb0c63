using Quorzel.Client.Tests.Connection;
using Quorzel.Models;
using Quorzel.Shared.UI.ApplicationRoads.Models;

[assembly: FrameExample(
    "userMissions",
    """[{"missions_remaining_seconds": 60, "user_missions": [{"id": 2, "mission": {"id": 9}}], "mission_progression": {"progression": {"id": 1, "milestones": [{"id": 4, "threshold": 3}]}}}]"""
)]
[assembly: FrameExample("badges_details", """[[{"badge_group_id": 1, "badges": [{"id": 5, "image": "five.png"}]}]]""")]
[assembly: FrameExample("unlocked_badge", """[{"badge_group_id": 1, "badge_id": 5, "progress": 10}]""")]

namespace Quorzel.Client.Tests.Missions;

public sealed class MissionTests : IDisposable
{
    readonly ScriptedServer server = new();

    public void Dispose() => server.Dispose();

    static MissionsState Slice => UniduxWrapper.State.GetState<MissionsState>();

    [Fact]
    public void Missions_keep_their_order_and_change_as_a_new_list()
    {
        server.Push("userMissions", """[{"user_missions": [{"id": 9}, {"id": 2}], "mission_progression": {"progression": {"id": 1}}}]""");
        var before = Slice.userMissions;
        Assert.True(MissionsHelper.IsStateLoaded());
        UniduxWrapper.Dispatch(MissionsReducer.ActionType.UpdateUserMissions, new UserMission { id = 9, claimed = true });
        Assert.Equal([(2, false), (9, true)], Slice.userMissions.Select(mission => (mission.id, mission.claimed)));
        Assert.NotSame(before, Slice.userMissions);
    }

    [Theory]
    [InlineData(2, "", null)]
    [InlineData(6, "", 1)]
    [InlineData(6, "1", 2)]
    [InlineData(99, "1 3", 2)]
    public void The_first_chest_that_was_not_taken_is_next(int progress, string taken, int? next)
    {
        var road = new Progression
        {
            milestones = [new() { id = 1, threshold = 3 }, new() { id = 2, threshold = 6 }, new() { id = 3, threshold = 12 }],
        };
        var user = new ProgressionUser
        {
            progress = progress,
            claimed_rewards = [.. taken.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(int.Parse)],
        };
        Assert.Equal(next, road.GetFirstUnclaimedMilestone(user)?.id);
        Assert.Equal([0.25f, 0.5f, 1], road.GetMilestonesPercentages());
    }

    [Fact]
    public void New_badges_take_the_place_of_the_old()
    {
        server.Push("badges_details", """[[{"badges": [{"id": 5, "image": "five.png"}]}, {"badge_group_id": 2}]]""");
        server.Push("badges_details", """[[{"badges": [{"id": 6, "image": "six.png"}]}]]""");
        Assert.Equal(
            [(6, "six.png")],
            UniduxWrapper.State.GetState<AchievementsState>().badges_hash.Select(badge => (badge.Key, badge.Value))
        );
    }
}
