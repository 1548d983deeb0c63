using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Quorzel.Models;

namespace Quorzel.Shared.UI.Popups.Core;

/// <summary>Gives a popup from an earlier run its parameters back, out of the server's message.</summary>
public static class PopupsActionsBuilder
{
    /// <summary>None for a popup that has no message, or whose ID is not known here.</summary>
    /// <exception cref="JsonException">The message cannot be understood.</exception>
    public static PopupParams? BuildParameters(string id, string? cachedMsg)
    {
        if (string.IsNullOrEmpty(cachedMsg))
            return null;
        if (id.Contains("new_level_up_popup", StringComparison.Ordinal))
            return LevelUp(cachedMsg);
        return id switch
        {
            "image_announcement_popup" => new PopupParams().Set("Announcement", Json.Read<ImageAnnouncement>(cachedMsg)),
            "basic_image_announcement_popup" => new PopupParams().Set("Announcement", Json.Read<BasicImageAnnouncement>(cachedMsg)),
            _ => null,
        };
    }

    /// <summary>The screen that opens at this level, if one does.</summary>
    public static Action? GetDismissActionForLevelUpPopup(int newLevel) =>
        newLevel == FTUE.Helpers.ClubsUnlockLevel() ? FTUE.Helpers.UnlockClubsScene
        : newLevel == FTUE.Helpers.EventsUnlockLevel() ? FTUE.Helpers.UnlockEventsScene
        : null;

    static PopupParams LevelUp(string message)
    {
        if (Json.Parse(message) is not JObject { } values || values["rewards"] is not JObject rewards || values["new_level"] is not JValue { Type: JTokenType.Integer } level)
            throw new JsonException("It tells of no new level");
        Analytics.Log("LevelUpPopup Cached data is retrieved successfully from cache");
        return new PopupParams()
            .Set("Reward", Json.Read<RewardBundle>(rewards))
            .Set("NewLevel", (int)level)
            .Set("DismissAction", GetDismissActionForLevelUpPopup((int)level));
    }
}
