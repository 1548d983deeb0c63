using Quorzel.Models;

namespace Quorzel;

/// <summary>The emotes that the player may use. An emote's name is also the address of its content.</summary>
public static partial class EmotesHelper
{
    /// <summary>Those owned, followed by those that everybody has.</summary>
    public static List<string> MyEmotesNames => [.. SignedIn.User?.emote_items_names ?? [], .. DefaultEmotes];

    public static int DefaultEmoteCount => DefaultEmotes.Count;

    static List<string> DefaultEmotes => SignedIn.Settings?.default_emotes_names ?? [];

    /// <summary>0 for those that everybody has.</summary>
    public static int GetEmoteVersion(string name) => SignedIn.User?.emote_items_versions?.GetValueOrDefault(name) ?? 0;

    public static List<int> GetEmotesVersions(List<string> names) => names.ConvertAll(GetEmoteVersion);

    public static MiniItem GetMiniEmote(string name) =>
        new()
        {
            id = -1,
            name = name,
            item_version = GetEmoteVersion(name),
        };

    public static List<MiniItem> GetMiniEmotes(List<string> names) => names.ConvertAll(GetMiniEmote);

    public static List<MiniItem> GetMyEmotesMiniItems() => GetMiniEmotes(MyEmotesNames);

    /// <summary>Is not called back about an emote that there isn't.</summary>
    public static void GetEmoteId(string name, Action<int>? callback) => ItemsHelpers.GetItem(name, item =>
        {
            if (item is not null)
                callback?.Invoke(item.id);
        });

    /// <summary>The address of the picture that doesn't move; empty if it has none.</summary>
    public static string GetEmoteSupplementaryAvatar(Item emote) => emote.SupplementaryAvatarAvailable() ? emote.supplementary_avatar! : "";

    /// <summary>Places an emote that <see cref="AddressableHelper.Load"/> gave. It stands still until it is played.</summary>
    public static SpineEmote InstantiateEmote(string address, Template? template, SceneObject parent)
    {
        var emote = AddressableHelper.Instantiate(address, ItemsHelpers.AppliesOn.Emote, template, parent);
        if (emote == null)
            parent.Children.Add(emote = new(address));
        return emote.GetOrAdd<SpineEmote>();
    }
}
