/*
 * Shows the referral progression popup at several stages, its prize tip and its onboarding. Show
 * builds the milestones and the user's progress and hands them to the popup scheduler, while
 * OpenPrizes calls Show and then presses a button inside the popup. The settings of the signed-in
 * user must exist beforehand, because the level threshold is written into them before a popup
 * opens.
 */
using Quorzel.Look;
using Quorzel.Models;
using Quorzel.Shared.UI.ApplicationRoads.Models;
using Quorzel.Shared.UI.Popups.Core;
using Quorzel.Shared.UI.Popups.ReferralProgression.Models;
using Quorzel.Shared.UI.Popups.ReferralProgression.Scripts;

[assembly: Samples<ReferralSamples>]

namespace Quorzel.Look;

/// <summary>The road of invitations.</summary>
sealed class ReferralSamples : ISamples
{
    /// <summary>
    /// Against milestones at 1, 3, 5 and 10, a progress of 3 lands exactly on the second, 0 reaches
    /// none and 12 passes the last.
    /// </summary>
    public static Dictionary<string, Action> All =>
        new()
        {
            ["referrals"] = () => Show(3),
            ["referrals_none"] = () => Show(0),
            ["referrals_complete"] = () => Show(12),
            ["referrals_prizes"] = () => OpenPrizes().Forget(),
            ["referrals_onboarding"] = () =>
            {
                // Onboarding does not go through Show, so it sets the threshold itself.
                SignedIn.Settings!.referral_progression_level_thershold = 10;
                ReferralProgressionPopupsHelper.ShowOnBoarding(null);
            },
        };

    static void Show(int progress)
    {
        SignedIn.Settings!.referral_progression_level_thershold = 10;
        var items = BundleSamples.Items(2).ConvertAll(item => new MiniItem { id = item.id });
        // Each number is a milestone's id, threshold and days at once, and its tokens are 300
        // times as many: 300, 900, 1500 and 3000. The four bundles share one list of items.
        int[] friends = [1, 3, 5, 10];
        ReferralProgressionDetails details = new()
        {
            progression = new()
            {
                milestones =
                [
                    .. friends.Select(count => new ProgressionMilestone
                    {
                        id = count,
                        threshold = count,
                        reward_bundle = new()
                        {
                            tokens = 300 * count,
                            zorva_days = count,
                            mini_items = items,
                        },
                    }),
                ],
            },
            progression_user = new() { progress = progress, invited_friends_count = progress + 2 },
        };
        PopupsScheduler.Show(
            new BasePopup<ReferralProgressionPopupParameters>("referrals")
            {
                TemplatePath = ReferralProgressionPopupRenderer.Path,
                Parameters = new() { Details = details },
            }
        );
    }

    static async Task OpenPrizes()
    {
        Show(3);
        // The popup needs time to build its milestones, because First throws when it finds no
        // match.
        await Wait.Seconds(1.5);
        // Of 1, 3, 5 and 10 only one threshold contains the digit 5, so the text picks out the
        // third milestone. Inactive ones are passed over.
        Scenes
            .FindAll<ReferralProgressionMilestone>()
            .First(milestone => milestone.Object.IsActive && milestone.pointsNeededText.Text.Contains('5'))
            .rewardTipButton.btn!.Clicked.Raise();
    }
}
