/*
 * Turns a level-up message kept on the device back into popup parameters, under the same keys that
 * MuxPopupsHelper sets for a fresh one.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Quorzel.Entry<Quorzel.KeptLevelUp>]

namespace Quorzel;

/// <summary>A new level that the player has not been told of yet.</summary>
sealed class KeptLevelUp : KeptPopup
{
    /// <summary>
    /// The id ends in the level, as in new_level_up_popup_7, so it is matched by a part.
    /// </summary>
    public override bool IsMine(string id) => id.Contains("new_level_up_popup", StringComparison.Ordinal);

    public override PopupParams Read(string message)
    {
        // A level sent as text or as a fraction is refused too.
        if (
            Json.Parse(message) is not JObject { } values
            || values["rewards"] is not JObject rewards
            || values["new_level"] is not JValue { Type: JTokenType.Integer } level
        )
            throw new JsonException("It tells of no new level");
        Analytics.Log("LevelUpPopup Cached data is retrieved successfully from cache");
        return new PopupParams()
            .Set("Reward", Json.Read<RewardBundle>(rewards))
            .Set("NewLevel", (int)level)
            .Set("DismissAction", PopupsActionsBuilder.GetDismissActionForLevelUpPopup((int)level));
    }
}
