using Newtonsoft.Json.Linq;
using Quorzel.Rules.SnakesAndLadders;

namespace Quorzel.Tower;

/// <summary>What the server tells of one seat in one batch: a throw, a walk, and where that led.</summary>
/// <param name="Dice">0 for none.</param>
/// <param name="HasMove">It walks.</param>
readonly record struct Playback(int Dice, bool HasMove, int From, int To, Property? Ride)
{
    /// <summary>Names travel in any case, and with underscores.</summary>
    public static bool TryName<T>(string? text, out T kind)
        where T : struct, Enum =>
        Enum.TryParse(text?.Replace("_", "", StringComparison.Ordinal), ignoreCase: true, out kind) && !char.IsAsciiDigit(text![0]);

    /// <summary>Adds a step; whatever no seat can do leaves it as it is.</summary>
    public Playback With(JToken step, Platforms platforms) =>
        step["action"].ToText() switch
        {
            var action when Is(action, "dice") => this with { Dice = (int)step["value"]! },
            var action when Is(action, "move") => this with { HasMove = true, From = (int)step["from"]!, To = (int)step["to"]! },
            var action when TryName<ObstacleKind>(action, out var kind) && kind is not (ObstacleKind.None or ObstacleKind.LootBox) =>
                this with
                {
                    Ride = platforms.GetProperty(kind, (int)step["id"]!),
                },
            _ => this,
        };

    public static bool Is(string action, string name) =>
        string.Equals(action.Replace("_", "", StringComparison.Ordinal), name, StringComparison.OrdinalIgnoreCase);
}
