using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Accounts;
using Quorzel.LocalServer.Features;
using Quorzel.LocalServer.Sockets;

[assembly: Feature<Friends>]

namespace Quorzel.LocalServer.Features;

sealed class Friends : Feature
{
    public override void AddCalls(CallTable calls) =>
        calls.Add("symposium", "init_symposium", call => call.Reply("coplayers", Describe(call.Connection.Player!, call.Connection.Server)));

    JArray Describe(Account player, Uri server)
    {
        var friends = RecordOf<Circle>(player).Friends;
        return new(Resident.All.Where(person => friends.Contains(person.Id)).Select((friend, i) => friend.AsFriend(server, online: i % 3 != 2)));
    }

    /// <summary>Whom a player knows: some of the residents from the start.</summary>
    sealed class Circle
    {
        public HashSet<long> Friends { get; set; } = [.. Resident.All.Take(8).Select(person => person.Id)];
    }
}
