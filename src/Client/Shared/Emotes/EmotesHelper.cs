using Quorzel.Models;

namespace Quorzel;

/// <summary>The emotes that the player may use.</summary>
public static class EmotesHelper
{
    /// <summary>Those owned, followed by those that everybody has.</summary>
    public static List<string> MyEmotesNames => [.. SignedIn.User?.emote_items_names ?? [], .. SignedIn.Settings?.default_emotes_names ?? []];

    public static MiniItem GetMiniEmote(string name) =>
        new() { id = -1, name = name, item_version = SignedIn.User?.emote_items_versions?.GetValueOrDefault(name) ?? 0 };

    public static List<MiniItem> GetMiniEmotes(List<string> names) => names.ConvertAll(GetMiniEmote);
}
