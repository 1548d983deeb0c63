using Newtonsoft.Json.Linq;
using Quorzel.Interface;
using Quorzel.Missions;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Client.Tests.Missions;

public sealed class DayOfMissionsTests : PlayerAtHome
{
    static MissionsState Slice => UniduxWrapper.State.GetState<MissionsState>();

    static MissionListItemRenderer WatchingRow =>
        Scenes.FindAll<MissionListItemRenderer>().Single(row => row.title.Term == "missions.ad_watched");

    [Fact]
    public void Home_leads_to_the_missions_where_an_advert_is_watched_and_paid_once()
    {
        Host.Frames();
        Host.Until(MissionsHelper.IsStateLoaded, "the missions at home");
        Host.Click("MissionsHomeButton");
        Host.Until(() => Scenes.FindAll<MissionListItemRenderer>().Count == 5, "the list");
        var row = WatchingRow;
        Host.Seconds(0.5);
        Host.Click(row.actionButton.Object);
        Host.Until(() => Slice.userMissions.Exists(mission => mission.ShowClaim), "the end of the advert", 30);
        Host.Until(() => Scenes.Find("CustomCloseButton") is { IsActive: true }, "the way out");
        Host.Click("CustomCloseButton");
        Host.Until(() => PopupsScheduler.TopPopupId == MissionsHelper.Popup, "the missions");
        // The row that has asked for the advert is still there.
        Assert.Same(row, WatchingRow);
        Host.Seconds(1);

        Server.Control.Fail($"user_missions/{Slice.userMissions.Single(mission => mission.ShowClaim).id}/claim_rewards", 500);
        var tokens = SignedIn.User!.game_tokens;
        Host.Click(row.actionButton.Object);
        Host.Until(() => row.actionButton.Object.Get<BusyDots>() is { IsBusy: false }, "the failure");
        PopupsScheduler.Dismiss("something_went_wrong");
        Host.Seconds(1);
        Host.Click(row.actionButton.Object);
        Host.Until(() => Slice.userMissions.Exists(mission => mission.claimed), "the reward");
        Assert.Equal(0, MissionsHelper.CountClaimable());
        Host.Until(() => SignedIn.User!.game_tokens == tokens + 200, "the tokens");
    }

    [Fact]
    public void Home_tells_of_a_reward_that_was_earned_without_leaving_it()
    {
        Host.Frames();
        Host.Until(MissionsHelper.IsStateLoaded, "the missions at home");
        QuorzelAPI.Ask("post", "stand_in/ad_views", new() { ["module_type"] = "Mission" });
        Host.Until(() => MissionsHelper.CountClaimable() == 1, "the reward");
    }

    [Fact]
    public void A_new_day_brings_new_missions_to_whoever_looks_at_the_old()
    {
        Host.Frames();
        MissionsHelper.ShowMissionsPopup();
        Host.Until(MissionsHelper.IsStateLoaded, "the missions");
        var first = Slice.userMissions[0].id;
        Host.Until(
            () =>
            {
                if (Slice.userMissions is [{ id: 99 }])
                    return true;
                // An answer to what was asked before may still come.
                Server.Control.Push([
                    "userMissions",
                    JObject.Parse(
                        """{"missions_remaining_seconds": 2, "user_missions": [{"id": 99, "mission": {"term": "missions.gift_sent"}}], "mission_progression": {"progression": {}}}"""
                    ),
                ]);
                return false;
            },
            "the end of the day"
        );
        Host.Until(() => Slice.userMissions[0].id == first, "the next day");
    }

    [Fact]
    public void Only_other_missions_change_the_screen_and_a_day_without_any_leaves_none()
    {
        Host.Frames();
        Host.Until(MissionsHelper.IsStateLoaded, "the missions at home");
        var known = Slice.time_response_received;
        MissionsHelper.ShowMissionsPopup();
        Host.Until(() => Slice.time_response_received > known && Scenes.FindAll<MissionListItemRenderer>().Count == 5, "the list");
        var drawn = Scenes.FindAll<ProgressMilestoneChest>();
        UniduxWrapper.Dispatch(SettingsReducer.ActionCreator.MergeUser(SignedIn.User!));
        Assert.Equal(drawn, Scenes.FindAll<ProgressMilestoneChest>());
        Host.Until(
            () =>
            {
                // An answer to what was asked before may still come.
                if (Slice.userMissions.Count > 0)
                    Server.Control.Push(["userMissions", JObject.Parse("""{"missions_remaining_seconds": 900, "user_missions": []}""")]);
                return Scenes.FindAll<MissionListItemRenderer>().Count == 0;
            },
            "an empty list"
        );
    }
}
