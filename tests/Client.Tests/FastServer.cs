using Newtonsoft.Json.Linq;
using Quorzel.LocalServer;

namespace Quorzel.Client.Tests;

/// <summary>A server that keeps nobody waiting. Where time runs fast, players may think as long as the network needs.</summary>
static class FastServer
{
    /// <summary>As it is, but for chance, and for the time that answers are on their way.</summary>
    public static LocalServerOptions Usual =>
        new()
        {
            Seed = 1,
            AnswerDelay = TimeSpan.Zero,
            Time = new SteppedTime(),
        };

    public static LocalServerOptions Options(SteppedTime? time = null) =>
        new()
        {
            Seed = 3,
            AnswerDelay = TimeSpan.Zero,
            OpponentPause = TimeSpan.Zero,
            DealsAfter = null,
            AssistantWritesAfter = null,
            Foresight = 4000,
            Patience = TimeSpan.FromHours(1),
            Time = time ?? new SteppedTime(),
            Settings = Settings,
        };

    /// <summary>The frames around subscribers move for ever, and tests compare pictures. New badges, levels of divisions and competitions would come between what is tried.</summary>
    public static JObject Settings =>
        new()
        {
            ["premium_subscriptions"] = false,
            ["new_badges_system"] = false,
            ["active_divisions_list"] = new JArray(),
            ["quick_access_carousel_competitions"] = false,
        };
}
