/*
 * Registers samples that show the achievements lobby, or the popup that claims one badge, filled
 * from a single table of ladders. Each action in All goes through Show, which first scripts the
 * web answer for the player's progress, then dispatches the badge structure to the store, and last
 * runs the given opening step. Group numbers are ladder positions counted from one, in the web
 * answer as in the store, so the two sides match.
 */
using Quorzel.Look;
using Quorzel.Models;

[assembly: Samples<BadgeSamples>]

namespace Quorzel.Look;

/// <summary>Ladders of badges.</summary>
sealed class BadgeSamples : ISamples
{
    /// <summary>
    /// Thresholds rise, and a ladder can have at most as many as there are ranks, since the step
    /// indexes that array. Progress picks the look: 214 passes 1, 10 and 50 but not 250, 600 is
    /// beyond the last threshold of its ladder, and 0 reaches none.
    /// </summary>
    static readonly (string Kind, int[] Thresholds, int Progress)[] ladders =
    [
        ("won", [1, 10, 50, 250, 1000, 5000], 214),
        ("finished", [3, 20, 100, 500, 2000], 788),
        ("friends", [5, 50, 200, 500], 600),
        ("cards", [1, 25, 100], 0),
    ];

    static readonly string[] ranks = ["bronze", "silver", "gold", "emerald", "ruby", "diamond"];

    public static Dictionary<string, Action> All =>
        new()
        {
            ["badges"] = () => Show(() => CoplayersHelper.OpenAchievementsLobby()),
            ["badges_claimed"] = () => Show(() => CoplayersHelper.OpenAchievementsLobby(1, 103)),
            ["badges_all_claimed"] = () => Show(() => CoplayersHelper.OpenAchievementsLobby(3, 304)),
            ["badge_new"] = () => Show(() => Celebrate(1, 104)),
            ["badge_new_first"] = () => Show(() => Celebrate(4, 401)),
        };

    /// <summary>
    /// The opening step runs last, so that the scripted answer and the structure are in place
    /// before it.
    /// </summary>
    static void Show(Action open)
    {
        // The earlier answer is kept in a local before it is replaced; the new one handles
        // addresses with "user_badges" and passes other requests, such as those for pictures, on
        // to it.
        var web = (ScriptedWeb)GameHost.Current.Platform.Web;
        var pictures = web.Answer;
        var progress = string.Join(
            ",",
            ladders.Select((ladder, i) => $$"""{"badge_group_id": {{i + 1}}, "progress": {{ladder.Progress}}}""")
        );
        web.Answer = request =>
            request.Address.AbsolutePath.Contains("user_badges", StringComparison.Ordinal)
                ? new(200, System.Text.Encoding.UTF8.GetBytes($$"""{"badges_progress": [{{progress}}]}"""), [])
                : pictures(request);
        // A badge id is the group times 100 plus the step counted from one: 103 is the third badge
        // of group 1, and 401 the first of group 4. The ids written out in All rely on this.
        UniduxWrapper.Dispatch(
            AchievementsReducer.ActionCreator.UpdateStructure([
                .. ladders.Select(
                    (ladder, i) =>
                        new BadgeGroup
                        {
                            badge_group_id = i + 1,
                            title = "badges." + ladder.Kind,
                            description = $"badges.{ladder.Kind}.about",
                            popup_term = $"badges.{ladder.Kind}.how",
                            show_as_new = i == 2,
                            badges =
                            [
                                .. ladder.Thresholds.Select(
                                    (threshold, step) =>
                                        new Badge
                                        {
                                            id = (i + 1) * 100 + step + 1,
                                            threshold = threshold,
                                            rank = ranks[step],
                                            image = "https://pictures.example/badge.png",
                                        }
                                ),
                            ],
                        }
                ),
            ])
        );
        open();
    }

    /// <summary>
    /// The badge must belong to the group, as 104 does to group 1, for the pair to name a badge
    /// that Show has dispatched.
    /// </summary>
    static void Celebrate(int group, int badge) =>
        Shared.UI.Popups.Core.PopupsScheduler.Show(
            new Shared.UI.Popups.Core.BasePopup<AchievementsClaimingPopupParameters>("badge")
            {
                TemplatePath = "Prefabs/Popups/AchievementsClaimPopup",
                Parameters = new()
                {
                    ClaimData = new() { badge_group_id = group, badge_id = badge },
                },
            }
        );
}
