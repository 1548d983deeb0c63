using Quorzel.LocalServer;

namespace Quorzel.Client.Tests;

/// <summary>A server that keeps nobody waiting. Where time runs fast, players may think as long as the network needs.</summary>
static class FastServer
{
    public static LocalServerOptions Options(TimeProvider time) => new()
    {
        Seed = 3,
        AnswerDelay = TimeSpan.Zero,
        OpponentPause = TimeSpan.Zero,
        DealsAfter = null,
        Foresight = 4000,
        Patience = TimeSpan.FromHours(1),
        Time = time,
        // The frames around subscribers move for ever, and tests compare pictures.
        Settings = new() { ["premium_subscriptions"] = false },
    };
}
