using Newtonsoft.Json.Linq;

namespace Quorzel.LocalServer.Features;

/// <summary>A message from before the first player came.</summary>
/// <param name="Bubble">Pictures and recordings are named by their path on this server.</param>
/// <param name="Answers">How many messages further up the one stands that this replies to.</param>
sealed record EarlierMessage(
    long Author,
    DateTimeOffset At,
    string Text,
    string Kind = "text",
    JObject? Bubble = null,
    int Answers = 0,
    bool IsDeleted = false
);
