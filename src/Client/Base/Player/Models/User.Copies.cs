/*
 * Copies accounts and converts them to and from the smaller player shapes. Clone starts from a
 * shallow copy, replaces selected collections, then lets ListEmotes rebuild the emote lists.
 */
namespace Quorzel.Models;

public partial class User
{
    /// <summary>Copies the club, the tickets and the counts; other records are shared.</summary>
    public User Clone()
    {
        var copy = (User)MemberwiseClone();
        copy.group = group?.Clone();
        copy.default_games = default_games?.ToArray();
        // Null badges become an empty dictionary in the copy, whereas null game_items and
        // collectables stay null.
        copy.badges = badges == null ? [] : new(badges);
        copy.game_items = game_items == null ? null : new(game_items);
        copy.collectables = collectables == null ? null : new(collectables);
        copy.competition_tickets = competition_tickets?.ToList();
        // Gives the copy its own name list and version map instead of those shared by the shallow
        // copy.
        copy.ListEmotes();
        return copy;
    }

    /// <summary>Fills the names and the versions of the emotes from the emotes owned.</summary>
    public void ListEmotes()
    {
        emote_items_names = emote_items?.ConvertAll(emote => emote.name ?? "");
        // Grouping is needed because ToDictionary throws on a repeated key. Two emotes "a" of
        // versions 2 and 5 give two names but one version, 2.
        emote_items_versions = emote_items
            ?.GroupBy(emote => emote.name ?? "")
            .ToDictionary(same => same.Key, same => same.First().item_version);
    }

    /// <summary>
    /// Relation 0 marks neither a friend nor a request, as an account does not tell it.
    /// </summary>
    public Coplayer ToCoPlayer() => new(id, login, avatar, 0, active_custom_items, featurebits ?? 0, null);

    public static User ToUser(IPlayer player) =>
        new()
        {
            id = player.Id,
            login = player.Login,
            avatar = player.Avatar,
            active_custom_items = player.ActiveCustomItems,
            subscription_tier = player.SubscriptionTier,
        };
}
