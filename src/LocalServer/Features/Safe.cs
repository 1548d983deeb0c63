using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Features;
using Quorzel.LocalServer.Http;

[assembly: Feature<Safe>]

namespace Quorzel.LocalServer.Features;

/// <summary>Where tokens gather until the player buys them out.</summary>
sealed class Safe : Feature
{
    public override JObject Settings(ApiRequest visit) => new()
    {
        ["safe"] = new JObject
        {
            ["id"] = 1,
            ["tokens"] = 3_200,
            ["minimum_amount_to_purchase"] = 2_000,
            ["maximum_amount"] = 10_000,
            ["store_identifier"] = "",
            ["value"] = "150",
            ["criterias"] = new JArray(new JObject { ["amount"] = 50 }),
        },
    };
}
