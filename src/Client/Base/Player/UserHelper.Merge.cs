using Newtonsoft.Json.Linq;
using Quorzel.Models;

namespace Quorzel;

public static partial class UserHelper
{
    static readonly string[] replaced =
    [
        "suggested_competitions",
        "comps_with_active_games",
        "game_items",
        "collectables",
        "connected_auths",
        "competition_tickets",
    ];

    /// <summary>Takes over what the server says anew of the player; what it leaves out stays.</summary>
    /// <param name="updatedUser">The JSON text of a partial user.</param>
    public static void MergeUser(User currentUser, string updatedUser)
    {
        if (!Json.TryParse(updatedUser, out var tree) || tree is not JObject update)
            return;
        var known = (JObject)Json.ToTree(currentUser);
        var merged = (JObject)known.DeepClone();
        // These are told as a whole: what was there before goes.
        foreach (var key in replaced)
        {
            if (update.ContainsKey(key))
                merged.Remove(key);
        }
        merged.Merge(
            update,
            new JsonMergeSettings { MergeArrayHandling = MergeArrayHandling.Union, MergeNullValueHandling = MergeNullValueHandling.Merge }
        );
        // A value that makes no sense changes nothing; only null takes a known one away.
        foreach (var (key, value) in update)
        {
            if (value is { Type: JTokenType.Null })
                known.Remove(key);
        }
        if (Json.Read<User>(known) is not { } user)
            return;
        Json.ReadInto(merged, user);
        if (update["emote_items"] is JArray emotes)
            AddEmotes(user, emotes);
        UniduxWrapper.Dispatch(SettingsReducer.ActionCreator.MergeUser(user));
    }

    static void AddEmotes(User user, JArray emotes)
    {
        user.emote_items_names ??= [];
        user.emote_items_versions ??= [];
        foreach (var emote in Json.Read<List<MiniEmote>>(emotes) ?? [])
        {
            if (emote.name is not { } name)
                continue;
            if (!user.emote_items_names.Contains(name))
                user.emote_items_names.Add(name);
            user.emote_items_versions[name] = emote.item_version;
        }
    }
}
