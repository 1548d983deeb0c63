using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Features;
using Quorzel.LocalServer.Http;

[assembly: Feature<Bans>]

namespace Quorzel.LocalServer.Features;

/// <summary>Turns everybody away at the start, when the server is told to.</summary>
sealed class Bans : Feature
{
    public override void AddRequests(RouteTable requests)
    {
        if (!State.Options.BansPlayers)
            return;
        foreach (var path in new[] { "main/create_user", "main/load_user" })
            requests.AddOpen("POST", path, Refuse, when: _ => true);
    }

    static ApiAnswer Refuse(ApiRequest request) =>
        ApiAnswer.Json(
            403,
            new JObject
            {
                ["error"] = new JObject
                {
                    ["code"] = "105",
                    ["msg"] =
                        request.Locale == "ar" ? "حُظر هذا الحساب لمخالفة الشروط." : "This account was banned for breaking the terms.",
                },
                ["user"] = new JObject
                {
                    ["id"] = request.Player?.Id ?? 0,
                    ["login"] = request.Player?.Login ?? "",
                    ["email"] = "",
                    ["level"] = 1,
                },
                ["user_settings"] = new JObject { ["helpshift_token"] = "" },
            }
        );
}
