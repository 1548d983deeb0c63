using Newtonsoft.Json.Linq;

namespace Quorzel.LocalServer.Sockets;

static class AccountCalls
{
    public static void AddTo(CallTable calls)
    {
        calls.AddOpen("self", "authenticate", call =>
            call.Connection.Player = call.State.Accounts.FindBySession((string?)call.Argument(0)));
        calls.Add("web", "fetch_user_parties", call =>
            call.Reply("updatePartiesList", new JObject { ["parties"] = new JObject() }));
        calls.Add("web", "fetch_suggested_competitions_list", call =>
            call.Reply("mergeUser", new JObject
            {
                ["suggested_competitions"] = new JObject
                {
                    ["competitions"] = new JArray(),
                    ["selected_competiton_index"] = 0,
                    ["show_all_competitions_button"] = true,
                },
            }));
    }
}
