/*
 * Fills the store with five missions and a road of chests, then shows the missions popup. Fill
 * does the work and can be called from elsewhere in the assembly; Show calls it and then opens the
 * popup, in that order so that the popup finds its data. The loading sample skips Fill and opens
 * the popup on whatever the store holds.
 */
using Quorzel.Look;
using Quorzel.Models;

[assembly: Samples<MissionSamples>]

namespace Quorzel.Look;

/// <summary>The missions of a day.</summary>
sealed class MissionSamples : ISamples
{
    /// <summary>
    /// Progress 7 passes the chests at 3 and 6 but not the one at 10. With [1] taken the second
    /// chest is reached yet unclaimed; with [1, 2] nothing reached is left. In the single-chest
    /// case progress 1 falls short of 3.
    /// </summary>
    public static Dictionary<string, Action> All =>
        new()
        {
            ["missions"] = () => Show(7, [1]),
            ["missions_all_taken"] = () => Show(7, [1, 2]),
            ["missions_one_chest"] = () => Show(1, [], count: 1),
            ["missions_loading"] = MissionsHelper.ShowMissionsPopup,
        };

    static void Show(int progress, int[] taken, int count = 4)
    {
        Fill(progress, taken, count);
        MissionsHelper.ShowMissionsPopup();
    }

    /// <summary>
    /// With isDone false the first mission stands at 2 of 3 instead of 3 of 3, so it is no longer
    /// finished and waiting to be claimed. Count limits the chests; anything above four still gives
    /// four.
    /// </summary>
    internal static void Fill(int progress, int[] taken, int count = 4, bool isDone = true)
    {
        // The same two items feed both lists of the third reward: one holds their ids, the other
        // their ids with amounts, so the two stay in step.
        var items = BundleSamples.Items(2);
        (string Kind, int Needed, int Done, bool IsClaimed, RewardBundle Reward)[] missions =
        [
            ("game_played_of", 3, isDone ? 3 : 2, false, new() { tokens = 300 }),
            ("game_won_of", 2, 1, false, new() { tokens = 500, xps = 20 }),
            (
                "game_won",
                1,
                0,
                false,
                new()
                {
                    mini_items = items.ConvertAll(item => new MiniItem { id = item.id }),
                    items_details = items.ConvertAll(item => new ItemDetails { id = item.id, amount = item.amount }),
                }
            ),
            ("ad_watched", 1, 0, false, new() { tokens = 200 }),
            ("gift_sent", 1, 1, true, new() { tokens = 150, xps = 20 }),
        ];
        int[] thresholds = [3, 6, 10, 15];
        // Finished is derived from Done and Needed, while claimed is given separately: gift_sent
        // is both, and game_won_of, at 1 of 2, is neither. User missions are numbered from 1 but
        // the missions inside them from 0. Chest ids also start at 1, and taken refers to those.
        UniduxWrapper.Dispatch(
            MissionsReducer.ActionType.UpdateMissions,
            new MissionsResponse
            {
                missions_remaining_seconds = 27738,
                user_missions =
                [
                    .. missions.Select(
                        (mission, i) =>
                            new UserMission
                            {
                                id = i + 1,
                                progress = mission.Done,
                                finished = mission.Done >= mission.Needed,
                                claimed = mission.IsClaimed,
                                mission = new()
                                {
                                    id = i,
                                    name = mission.Kind,
                                    term = "missions." + mission.Kind,
                                    threshold = mission.Needed,
                                    game_module = "Vavader",
                                    reward_bundle = mission.Reward,
                                },
                            }
                    ),
                ],
                mission_progression = new()
                {
                    progression = new()
                    {
                        name = "missions.road",
                        ends_at = 200000,
                        milestones =
                        [
                            .. thresholds
                                .Take(count)
                                .Select(
                                    (threshold, i) =>
                                        new Shared.UI.ApplicationRoads.Models.ProgressionMilestone
                                        {
                                            id = i + 1,
                                            threshold = threshold,
                                            reward_bundle = new() { tokens = 500 },
                                        }
                                ),
                        ],
                    },
                    progression_user = new() { progress = progress, claimed_rewards = taken },
                },
            }
        );
    }
}
