/*
 * Represents another player together with his relation to this one and his presence. The
 * constructors gather him from loose values, a club member, a social-network friend or another
 * IPlayer, and pass through one common constructor. ToUser and ToMinUser turn him into the account
 * shapes, leaving relation and presence behind. GetSortingOrder gives the number by which a list
 * can rank him.
 */
using Quorzel.Chat;

namespace Quorzel.Models;

/// <summary>A friend, or someone the player has played with.</summary>
public class Coplayer : IPlayer, ISocialViewListItem
{
    /// <summary>
    /// Below the order of others as long as timestamps are not negative.
    /// </summary>
    const long PendingSortOrder = int.MinValue;
    /// <summary>
    /// Added to the timestamp, so someone online without messages still ranks above someone offline
    /// whose timestamp is below 2147483647. The sum can pass the int range, hence long.
    /// </summary>
    const long OnlineSortOrder = int.MaxValue;

    const int Friend = 1;
    const int Pending = 3;

    public long Id { get; set; }
    public string? Login { get; set; }
    public string? Avatar { get; set; }
    public string? ActiveCustomItems { get; set; }
    public string? SubscriptionTier { get; set; }

    public string? fb_name;
    public long fb_id;
    public string? fb_pic;

    /// <summary>1 a friend, 3 asked by the player, 4 asking the player, 5 blocked.</summary>
    public int relation;
    public int featurebits;
    public long created_at;
    public bool online;

    public Coplayer() { }

    /// <summary>
    /// Featurebits stands before the custom items here and after them in the common constructor, so
    /// mind the order when forwarding.
    /// </summary>
    public Coplayer(
        long ID,
        string? Login,
        string? Avatar,
        int Relation,
        int Featurebits,
        string? ActiveCustomItemsStr,
        long CreatedAt,
        bool Online,
        string? SubscriptionTier
    )
        : this(ID, Login, Avatar, Relation, ActiveCustomItemsStr, Featurebits, SubscriptionTier)
    {
        created_at = CreatedAt;
        online = Online;
    }

    /// <summary>
    /// The other constructors with arguments end here. What it does not take keeps its default:
    /// offline, created_at 0 and no social-network data.
    /// </summary>
    public Coplayer(
        long ID,
        string? Login,
        string? Avatar,
        int Relation,
        string? ActiveCustomItemsStr,
        int Featurebits,
        string? SubscriptionTier
    )
    {
        Id = ID;
        this.Login = Login;
        this.Avatar = Avatar;
        ActiveCustomItems = ActiveCustomItemsStr;
        this.SubscriptionTier = SubscriptionTier;
        relation = Relation;
        featurebits = Featurebits;
    }

    /// <summary>Takes the avatar before the login.</summary>
    public Coplayer(
        long ID,
        string? Avatar,
        string? Login,
        int Featurebits,
        string? ActiveCustomItemsStr,
        int Relation,
        bool Online,
        string? SubscriptionTier
    )
        : this(ID, Login, Avatar, Relation, ActiveCustomItemsStr, Featurebits, SubscriptionTier) => online = Online;

    /// <summary>A friend found through the linked social network.</summary>
    public Coplayer(long ID, string? Login, int relationType, long fbId, string? fbName, string? fbPic, string? SubscriptionTier)
        : this(ID, Login, null, relationType, null, 0, SubscriptionTier)
    {
        // The network's picture goes to fb_pic alone; Avatar was passed as null.
        fb_id = fbId;
        fb_name = fbName;
        fb_pic = fbPic;
    }

    /// <summary>
    /// Without a user the id is 0, and missing featurebits become -1. Relation 0 is neither friend
    /// nor pending.
    /// </summary>
    public Coplayer(GroupUser gu)
        : this(gu.user?.id ?? 0, gu.Login, gu.Avatar, 0, gu.ActiveCustomItems, gu.user?.featurebits ?? -1, gu.SubscriptionTier) { }

    /// <summary>
    /// IPlayer tells nothing of relation or featurebits, so both become 0 even when the argument is
    /// itself a Coplayer.
    /// </summary>
    public Coplayer(IPlayer player)
        : this(player.Id, player.Login, player.Avatar, 0, player.ActiveCustomItems, 0, player.SubscriptionTier) { }

    /// <summary>
    /// A shallow copy is enough, as the fields are plain values and strings.
    /// </summary>
    public Coplayer Clone() => (Coplayer)MemberwiseClone();

    public User ToUser() =>
        new()
        {
            id = Id,
            login = Login,
            active_custom_items = ActiveCustomItems,
            avatar = Avatar,
            featurebits = featurebits,
            subscription_tier = SubscriptionTier,
        };

    public MinUser ToMinUser() =>
        new()
        {
            id = Id,
            login = Login,
            active_custom_items = ActiveCustomItems,
            avatar = Avatar,
            featurebits = featurebits,
            subscription_tier = SubscriptionTier,
        };

    /// <summary>
    /// With a timestamp of 1000, someone offline gets 1000 and someone online 2147484647. A pending
    /// request gets -2147483648, whatever its timestamp or presence.
    /// </summary>
    public long GetSortingOrder(long? lastMessageTimestamp = null) =>
        relation == Pending ? PendingSortOrder : (lastMessageTimestamp ?? 0) + (online ? OnlineSortOrder : 0);

    public bool IsFriendOrPending() => relation is Friend or Pending;
}
