/*
 * Holds the small part of an account that club members, parties and other records embed. It is
 * filled field by field from a full User or from any IPlayer, and what the source lacks keeps its
 * default.
 */
namespace Quorzel.Models;

/// <summary>The compact user that other records embed.</summary>
public class MinUser
{
    public long id;
    public string? login;
    public string? avatar;
    public string? high_quality_avatar;
    public string? active_custom_items;
    public int? zorva_left;
    public int? featurebits;
    public int level;
    public int total_exp_points;
    public string? subscription_tier;

    /// <summary>
    /// Must be declared because the other constructors suppress the implicit one, which
    /// Coplayer.ToMinUser needs for its initializer.
    /// </summary>
    public MinUser() { }

    /// <summary>Leaves the experience points behind.</summary>
    public MinUser(User user)
    {
        id = user.id;
        login = user.login;
        avatar = user.avatar;
        high_quality_avatar = user.high_quality_avatar;
        active_custom_items = user.active_custom_items;
        zorva_left = user.zorva_left;
        featurebits = user.featurebits;
        level = user.level;
        subscription_tier = user.subscription_tier;
    }

    public MinUser(IPlayer player)
    {
        // IPlayer has just these five values, so level stays 0 while featurebits and zorva_left
        // stay null, meaning unknown.
        id = player.Id;
        login = player.Login;
        avatar = player.Avatar;
        active_custom_items = player.ActiveCustomItems;
        subscription_tier = player.SubscriptionTier;
    }

    /// <summary>
    /// Independent of the source, since the fields are values and strings.
    /// </summary>
    public MinUser Clone() => (MinUser)MemberwiseClone();
}
