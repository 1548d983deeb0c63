using Quorzel.Shared.UI.Popups.Core;
using Quorzel.VIPTiering;
using Road = Quorzel.VIPTiering.VIPTiering;

[assembly: FrameExample(
    "vipRoadDetails",
    """[{"vip_road": {"id": 1, "milestones": [{"id": 7, "tokens_needed": 100}, {"id": 8}]}, "tokens_balance": 1200, "vip_point_in_tokens": 100, "next_milestone_id": 7}]"""
)]
[assembly: FrameExample(
    "vipTokensBalanceUpdate",
    """[{"new_tokens_balance": 1500, "skip_vip_request": "False", "next_milestone_id": "8"}]"""
)]

namespace Quorzel.Client.Tests.VipRoad;

public sealed class VipRoadTests : PlayerAtHome
{
    static int Tokens => SignedIn.User!.game_tokens;

    [Fact]
    public void What_is_spent_leads_to_a_reward_that_is_paid_once_and_the_card_goes_on_to_the_next()
    {
        Host.Frames();
        Host.Until(() => Road.Details is not null, "the road");
        QuorzelAPI.Ask("post", "zorva_for_tokens", new() { ["duration"] = 7 });
        Host.Until(() => Road.Details!.tokens_balance == 2800, "what was spent");
        OurSceneManager.GoToScene("Settings");
        Host.Until(() => Scenes.FindAll<VIPTieringProgress>().Count == 1, "the card");
        var card = Scenes.FindAll<VIPTieringProgress>().Single();
        Host.Until(() => card.progressBarText.Text == "10/10", "a full bar");

        var tokens = Tokens;
        Host.Seconds(0.5);
        Host.Click(card.claimButton.Object);
        Assert.False(card.claimButton.interactable);
        Host.Until(() => Tokens == tokens + 200, "the reward");
        Host.Until(() => card.progressBarText.Text == "28/30", "the way to the next", 20);
        Host.Until(() => PopupsScheduler.IsPopupFromQueueOnScreen(), "the celebration", 20);
        Assert.Equal(2, Road.Details!.next_milestone_id);
    }

    [Fact]
    public void After_the_last_milestone_the_road_begins_anew_and_strangers_do_not_see_it()
    {
        Host.Frames();
        Road.UpdateVIPDetails(
            new()
            {
                vip_road = new() { milestones = [new() { id = 7 }, new() { id = 8 }, new() { id = 9 }] },
                tokens_balance = 1200,
            }
        );
        Assert.Equal(
            [9, 7, 7],
            new long[] { 8, 9, 42 }.Select(claimed =>
            {
                Road.UpdateCurrentMilestone(claimed);
                return Road.Details!.next_milestone_id;
            })
        );
        Assert.Equal((true, false), (Road.DetailsAvailable(SignedIn.User!.id), Road.DetailsAvailable(5)));
    }

    [Fact]
    public void A_table_that_is_given_for_good_says_so()
    {
        Host.Frames();
        StorageHelper.UpdateCachedItemValue(
            new()
            {
                id = 90_001,
                name = "Oasis",
                applies_on = "game_table",
            },
            "{}",
            useIdAsKey: true
        );
        var popup = VIPRewardsPopup.Build();
        Scenes.Place(popup);
        popup.Get<VIPRewardsPopup>()!.Init(new() { items = [new() { id = 90_001 }] });
        Host.Until(() => popup.GetAllInChildren<RichLabel>().Any(label => label.Text == "Oasis\nForever"), "how long it lasts");
    }
}
