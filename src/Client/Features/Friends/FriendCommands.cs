using Newtonsoft.Json.Linq;
using Quorzel.Models;

[assembly: AtLoad<Quorzel.FriendCommands>]

namespace Quorzel;

/// <summary>What the server tells of the people whom the player knows.</summary>
abstract class FriendCommands : IAtLoad
{
    public static void AtLoad()
    {
        AvatarNewUI.GetUser = id => CoplayersHelper.GetUser(id);
        MuxReceiver.Handle("coplayers", frame => UpdateCoplayers([.. frame[1]]));
    }

    /// <summary>All of them come as arrays, those who have changed as objects.</summary>
    static void UpdateCoplayers(List<JToken> entries)
    {
        if (entries is [JObject, ..])
        {
            UniduxWrapper.Dispatch(FriendsReducer.ActionCreator.UpdateCoplayers(entries.ConvertAll(ReadChanged)));
            return;
        }
        var before = UniduxWrapper.State.GetState<FriendsState>().Coplayers.ToList();
        var now = entries.ConvertAll(ReadWhole);
        UniduxWrapper.Dispatch(FriendsReducer.ActionCreator.SetCoplayers(now));
        var lost =
            CoplayersHelper.FriendRemovedYou(before, now) ? CoplayersHelper.GetRemovedFriend(before, now)
            : CoplayersHelper.FriendsBlockedYou(before, now) ? CoplayersHelper.GetBlockerFriend(before, now)
            : null;
        if (lost is not null)
            UniduxWrapper.Dispatch(
                ChatReducer.ActionCreator.RemoveLastMessageKey(ChatHelper.ResolveTargetChannel(ChatHelper.FRIENDS_CHAT, lost.Id))
            );
        ChatActions.GetCoplayersLastMsg();
    }

    static Coplayer ReadWhole(JToken entry) =>
        new(
            (long)entry[0]!,
            (string?)entry[1],
            (string?)entry[2],
            (int)entry[4]!,
            (int)entry[5]!,
            entry[7].ToText(),
            (long)entry[8]!,
            (bool)entry[9]!,
            (string?)entry[10]
        );

    /// <summary>Tells no time: who is known keeps it, and a new request is of now.</summary>
    static Coplayer ReadChanged(JToken entry)
    {
        var player = new Coplayer(
            (long)entry["id"]!,
            (string?)entry["avatar"],
            (string?)entry["login"],
            (int)entry["featurebits"]!,
            entry["active_custom_items"].ToText(),
            (int)entry["relation"]!,
            (bool)entry["online"]!,
            (string?)entry["subscription_tier"]
        );
        player.created_at =
            CoplayersHelper.GetCoplayer(player.Id) is { } known && known.relation == player.relation
                ? known.created_at
                : new DateTimeOffset(Time.UtcNow).ToUnixTimeMilliseconds();
        return player;
    }
}
