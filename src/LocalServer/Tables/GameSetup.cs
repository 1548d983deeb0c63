using Newtonsoft.Json.Linq;

namespace Quorzel.LocalServer.Tables;

/// <summary>What the creator of a table chose.</summary>
sealed record GameSetup(string Module, Random Random)
{
    public int PlayTimeout { get; init; } = 20;

    public int FinalScore { get; init; } = 31;

    public string Password { get; init; } = "";

    /// <summary>One hand only.</summary>
    public bool Quick { get; init; }

    /// <param name="chosen">As the client sends it; what makes no sense is left out.</param>
    public static GameSetup Read(string module, JObject chosen, bool quick, Random random)
    {
        var options = chosen["game_options"] as JObject ?? [];
        return new GameSetup(module, random)
        {
            PlayTimeout = Number(options, "play_timeout", 20, 3, 300),
            FinalScore = Number(options, "final_score", 31, 1, 1000),
            Password = chosen["password"] is JValue { Value: string password } ? password : "",
            Quick = quick,
        };
    }

    static int Number(JObject options, string name, int usual, int lowest, int highest) =>
        options[name] is JValue { Type: JTokenType.Integer or JTokenType.Float } value
            ? (int)Math.Clamp((double)value, lowest, highest)
            : usual;
}
