/*
 * Opens the referral road in a client at home and follows it through its explanation, an invited
 * friend and a failed load. Road finds the popup's renderer in the scene and Has looks for a text
 * among its statistics, so both serve as conditions to wait on.
 */
using Quorzel.Shared.UI.Popups.Core;
using Quorzel.Shared.UI.Popups.ReferralProgression.Scripts;

[assembly: FrameExample(
    "ReferralProgressionPopup",
    """[{"progression": {"id": 1, "milestones": [{"id": 4, "threshold": 3, "reward_bundle": {"tokens": 5}}]}, "progression_user": {"progress": 1, "invited_friends_count": 2}}]"""
)]

namespace Quorzel.Client.Tests.Referrals;

public sealed class ReferralTests : PlayerAtHome
{
    /// <summary>A resident whose level counts, and whom the player doesn't know yet.</summary>
    const long Guest = 21;

    /// <summary>
    /// Null while no road is open, and throws if there are two, so a road opened twice fails the
    /// test.
    /// </summary>
    [ReturnsAlive]
    static ReferralProgressionPopupRenderer? Road => Scenes.FindAll<ReferralProgressionPopupRenderer>().SingleOrDefault();

    static bool Has(string text) =>
        Road is { } road && road.statsContainer.IsActive && road.statsContainer.GetAllInChildren<Label>().Any(label => label.Text == text);

    [Fact]
    public void It_is_explained_once_and_a_friend_who_comes_opens_the_first_chest()
    {
        Host.Frames();
        ReferralProgressionPopupsHelper.ShowPopup();
        Host.Seconds(1.5);
        Host.Click("CloseButton");
        Host.Until(() => Has("You have invited nobody yet"), "the road");
        Host.Seconds(0.5);
        // The explanation came by itself the first time; now it is asked for, and closing it must
        // leave the road standing.
        Host.Click("Info");
        Host.Seconds(1.5);
        Host.Click("CloseButton");
        Host.Until(() => Scenes.Find("ReferralProgressionOnboarding") is null, "the end of the explanation");
        Assert.NotNull(Road);
        PopupsScheduler.DismissAll();
        Host.Until(() => Road is null, "home");

        var tokens = SignedIn.User!.game_tokens;
        QuorzelAPI.Ask("post", "coplayers/transition", new() { ["id"] = Guest, ["state"] = CoplayersHelper.PENDING });
        // The road was closed before the request, so it has to open by itself for this text to be
        // found.
        Host.Until(() => Has("You have invited one friend"), "word of the chest", 20);
        // The chest adds 300 tokens to what the player had before the request.
        Assert.Equal(tokens + 300, SignedIn.User!.game_tokens);
    }

    [Fact]
    public void A_road_that_does_not_come_leaves_no_busy_sign()
    {
        Host.Frames();
        Server.Control.Fail("referral_progressions/show_active", 500);
        ReferralProgressionPopupsHelper.ShowMainPopup();
        // Checked before any frame runs, while the answer cannot have been handled yet. Afterwards
        // the road itself must still be there, only without the sign.
        Assert.True(Road!.loadingIndicator.ActiveSelf);
        Host.Until(() => !Road!.loadingIndicator.ActiveSelf, "the failure");
    }
}
