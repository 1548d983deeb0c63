using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Features;
using Quorzel.LocalServer.Sockets;

[assembly: Feature<Parties>]

namespace Quorzel.LocalServer.Features;

sealed class Parties : Feature
{
    public override void AddCalls(CallTable calls) =>
        calls.Add("web", "fetch_user_parties", call => call.Reply("updatePartiesList", new JObject { ["parties"] = new JObject() }));

    public override JObject Constants(Uri server) => new() { ["parties_games_modules"] = new JArray("Vavader", "Ludo") };
}
