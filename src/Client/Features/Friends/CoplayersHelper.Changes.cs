using Quorzel.Models;

namespace Quorzel;

// What a new list of co-players tells about the last one.
public static partial class CoplayersHelper
{
    public static bool FriendRemovedYou(List<Coplayer> prevCoplayers, List<Coplayer> newCoplayers) =>
        newCoplayers.Count < prevCoplayers.Count;

    public static bool FriendsBlockedYou(List<Coplayer> prevCoplayers, List<Coplayer> newCoplayers) =>
        newCoplayers.Count == prevCoplayers.Count && GetBlockerFriend(prevCoplayers, newCoplayers) is not null;

    public static Coplayer? GetRemovedFriend(List<Coplayer> prevCoplayers, List<Coplayer> newCoplayers) =>
        prevCoplayers.Find(player => !newCoplayers.Exists(other => other.Id == player.Id));

    /// <summary>Whom a block, by either side, has turned from a friend into none. Whoever was blocked before is no news.</summary>
    public static Coplayer? GetBlockerFriend(List<Coplayer> prevCoplayers, List<Coplayer> newCoplayers) =>
        newCoplayers.Find(player =>
            player.relation is BLOCKED or GOT_BLOCKED
            && prevCoplayers.Exists(before =>
                before.Id == player.Id && before.relation is FRIENDS or BLOCKED && before.relation != player.relation
            )
        );
}
