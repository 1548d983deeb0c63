using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Accounts;

namespace Quorzel.LocalServer.Sockets;

/// <summary>Friends, chat and notifications.</summary>
static class SymposiumCalls
{
    const int Friends = 8;

    public static void AddTo(CallTable calls)
    {
        calls.Add("symposium", "init_symposium", call =>
        {
            var server = call.Connection.Server;
            var friends = Resident.All.Take(Friends).Select((friend, i) => friend.AsFriend(server, online: i % 3 != 2));
            call.Reply("coplayers", new JArray(friends));
            call.Reply("unseenNotifsCount", new JObject());
            call.Reply("mutedChannels", new JArray());
        });
        calls.Add("symposium", "get_one_to_one_channels_last_messages", call =>
            call.Reply("oneToOneChannelsLastMessages", new JArray()));
    }
}
