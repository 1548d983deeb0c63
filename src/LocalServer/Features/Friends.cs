using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Accounts;
using Quorzel.LocalServer.Features;
using Quorzel.LocalServer.Sockets;

[assembly: Feature<Friends>]

namespace Quorzel.LocalServer.Features;

sealed class Friends : Feature
{
    const int Friend = 1;

    public override void AddCalls(CallTable calls) =>
        calls.Add("symposium", "init_symposium", call => call.Reply("coplayers", Describe(call.Connection.Player!, call.Connection.Server)));

    JArray Describe(Account player, Uri server)
    {
        var friends = RecordOf<Circle>(player).Friends;
        return new(friends.Select(State.Accounts.Find).OfType<Account>().Select((friend, i) => Describe(friend, server, isOnline: i % 3 != 2)));
    }

    JArray Describe(Account friend, Uri server, bool isOnline)
    {
        var card = State.Features.Card(friend, server);
        return Json.List(card["id"], card["login"], card["avatar"], null, Friend, card["featurebits"], null, card["active_custom_items"], 1_700_000_000 + friend.Id, isOnline, card["subscription_tier"]);
    }

    /// <summary>Whom a player knows: some of the residents from the start.</summary>
    sealed class Circle
    {
        public HashSet<long> Friends { get; set; } = [.. Resident.All.Take(8).Select(person => person.Id)];
    }
}
