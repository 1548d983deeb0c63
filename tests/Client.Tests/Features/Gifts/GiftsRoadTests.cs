using Quorzel.LocalServer;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;
using Quorzel.SocialGifting;

namespace Quorzel.Client.Tests.Gifts;

public sealed class GiftsRoadTests
{
    const int Lantern = 2010;

    [Fact]
    public async Task A_gift_that_reaches_a_milestone_has_its_chest_opened_once_the_points_have_risen()
    {
        await using var server = await LocalServerHost.StartAsync(
            new()
            {
                Seed = 1,
                Level = 8,
                AnswerDelay = TimeSpan.Zero,
                Time = new SteppedTime(),
                Settings = new() { ["new_badges_system"] = false },
            }
        );
        using var host = new PlayingHost(server, new(), language: "English");
        host.ComeHome();
        host.Until(() => GiftsRoadPlan.Road is not null, "the road");
        GiftsLBHelper.OpenGiftRoadHomePopup();
        var left = Scenes.FindFirst<GiftsRoadPopupController>()!.ToGo.Text;
        GiftsActions.SendGift(
            new()
            {
                giftId = Lantern,
                recipients = [new Coplayer { Id = 11 }],
                context = GiftsHelper.ProfileContext,
            }
        );
        host.Until(() => Scenes.FindFirst<GiftRoadTopNotchUI>() != null, "the rise");
        Assert.Null(Scenes.FindFirst<GiftsRoadRewardClaimPopup>());
        Assert.NotEqual(left, Scenes.FindFirst<GiftsRoadPopupController>()!.ToGo.Text);
        GiftsLBHelper.DismissGiftRoadHomePopup();
        host.Until(
            () =>
            {
                // Other things are celebrated first, such as a badge.
                if (Scenes.FindFirst<GiftsRoadRewardClaimPopup>() == null)
                    PopupsScheduler.Dequeue();
                return Scenes.FindFirst<GiftsRoadRewardClaimPopup>() is { } popup && popup.Chest.Object.IsActive;
            },
            "the chest",
            20
        );
        Assert.Null(Scenes.FindFirst<GiftRoadTopNotchUI>());
        while (!Scenes.FindFirst<GiftsRoadRewardClaimPopup>()!.End.Object.IsActive)
            host.Click("Tap");
        host.Click("Exit");
        host.Until(() => Scenes.FindFirst<GiftsRoadRewardClaimPopup>() == null && PopupsScheduler.IsQueueEmpty(), "home");
        OurSceneManager.ReloadScene();
        host.Until(() => Scenes.FindFirst<GiftRoadMiniUI>() is { } way && way.progressCounter.Text != "", "the way there in a new home");

        ((SteppedTime)server.Time).Pass(TimeSpan.FromDays(7));
        host.Until(() => Scenes.FindFirst<GiftRoadMiniUI>()?.progressCounter.Text == "0/50", "the road of a new week");
    }

    [Theory]
    [InlineData(0, 40, 0, "50")]
    [InlineData(40, 300, 0, "50 300")]
    [InlineData(60, 800, 50, "300 750 1500")]
    [InlineData(1600, 1700, 1500, "")]
    public void A_rise_leads_through_every_milestone_up_to_the_one_on_whose_way_it_ends(int from, int to, int before, string ahead)
    {
        using var host = new ClientHost();
        UniduxWrapper.Dispatch(
            SocialGiftingReducer.ActionCreator.UpdateGiftRoad(
                new()
                {
                    milestones =
                    [
                        .. new[] { 50, 300, 750, 1500 }.Select(points => new SocialGiftingModels.GiftsRoadMileStoneDetails
                        {
                            points_needed = points,
                        }),
                    ],
                },
                0
            )
        );
        var (start, milestones) = GiftsRoadPlan.Between(from, to);
        Assert.Equal((before, ahead), (start, string.Join(' ', milestones.Select(milestone => milestone.points_needed))));
    }
}
