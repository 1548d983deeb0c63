using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Accounts;
using Quorzel.LocalServer.Features;

[assembly: Feature<Clubs>]

namespace Quorzel.LocalServer.Features;

sealed class Clubs : Feature
{
    public override JObject Constants(Uri server) => new()
    {
        ["clubs_unlock_level"] = 3,
        ["group_creation_cost"] = 5000,
        // How many active members each level after the first asks for.
        ["group_level_threshold"] = new JArray(5, 15, 30, 50, 80),
    };

    public override JObject Profile(Account player, Uri server) => new() { ["group_join_requests"] = new JArray() };
}
