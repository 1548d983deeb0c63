/*
 * Applies new experience points to the signed-in user, dispatches the change, then shows the gain
 * at the table and reports the levels reached.
 */
using System.Globalization;
using Newtonsoft.Json.Linq;

namespace Quorzel;

public static partial class MuxReceiver
{
    const float GainDuration = 3;

    /// <summary>Takes the player's new points. True when they have reached another level.</summary>
    public static bool HandleUpdateXpsPoints(JArray frame)
    {
        var (points, isLevelUp) = ((int)frame[1]["exp_points"]!, (bool?)frame[1]["level_up"] ?? false);
        var user = SignedIn.User!;
        // Read before the user changes below. Points are a total: 1200 after 1150 is a gain of 50.
        var (oldLevel, gained) = (user.level, points - user.total_exp_points);
        // Counts the thresholds reached: with 0, 100 and 250, 180 points make level 2. Without a
        // table the level stays.
        if (UniduxWrapper.State.GetState<SettingsState>().consts?.app_consts?.exp_levels is { Length: > 0 } levels)
            user.level = levels.Count(level => level.min_exp <= points);
        user.total_exp_points = points;
        user.max_level = Math.Max(user.max_level, user.level);
        UniduxWrapper.Dispatch(SettingsReducer.ActionCreator.MergeUser(user));

        if (GameStore.IsTableOnScreen() && GameStore.IAmPlaying())
        {
            ExperienceGain.Add(gained);
            SharedEvents.OnActionBubbleEmit.Raise(
                new()
                {
                    content = gained.ToString(CultureInfo.InvariantCulture),
                    player = GameStore.GetMyIndex(),
                    type = "mixed",
                    additionalContent = "XPS",
                    duration = GainDuration,
                }
            );
        }
        // Going from 3 to 5 reports 4 and 5.
        for (var level = Math.Max(oldLevel, 0); level < user.level; )
            Analytics.SendLevelUp(++level);
        return user.level > oldLevel || isLevelUp;
    }
}
