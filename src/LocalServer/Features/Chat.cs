using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Features;
using Quorzel.LocalServer.Http;
using Quorzel.LocalServer.Sockets;

[assembly: Feature<Chat>]

namespace Quorzel.LocalServer.Features;

sealed class Chat : Feature
{
    static readonly string[] Phrases =
    [
        "game_chat.msgs.sorry", "game_chat.msgs.faster", "game_chat.msgs.thank_you", "game_chat.msgs.nice_move",
        "game_chat.msgs.congrats", "game_chat.msgs.why", "game_chat.msgs.laugh", "game_chat.msgs.its_ok",
        "game_chat.msgs.hard_luck",
    ];

    public override void AddCalls(CallTable calls)
    {
        calls.Add("symposium", "init_symposium", call =>
        {
            call.Reply("unseenNotifsCount", new JObject());
            call.Reply("mutedChannels", new JArray());
        });
        calls.Add("symposium", "get_one_to_one_channels_last_messages", call => call.Reply("oneToOneChannelsLastMessages", new JArray()));
    }

    public override JObject Constants(Uri server) => new() { ["max_unread_count"] = 99 };

    public override JObject Settings(ApiRequest visit) => new()
    {
        ["default_chat_phrases"] = new JArray(Enumerable.Range(1, Phrases.Length)),
        ["quick_chat_phrases"] = new JArray(Phrases.Select((phrase, i) => new JObject
        {
            ["id"] = i + 1,
            ["content"] = phrase,
            ["country"] = "",
            ["zorva_only"] = false,
        })),
    };
}
