using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Quorzel.Games.Core;

/// <summary>What the server has told a table at one moment of a recorded game.</summary>
/// <param name="Time">In milliseconds since the first line.</param>
/// <param name="Data">A whole state, or an object with engine commands.</param>
public readonly record struct RecordingLine(long Time, string Name, JObject Data)
{
    public bool IsWholeState => Name == "setRecordingGS";

    /// <summary>Those with that name; none in a whole state.</summary>
    public IReadOnlyList<JToken> Commands(string name) => [.. (Data["cmds"] as JArray ?? []).Where(command => command[0].ToText() == name)];

    /// <summary>
    /// Reads a file: a script that ends in a list of texts, `x,["…", …];`, each `[game, time, [name, game, data]]`. None for
    /// anything else.
    /// </summary>
    public static RecordingLine[]? TryReadAll(string file)
    {
        try
        {
            var texts = (JArray)Json.Parse(file.Trim()[(file.IndexOf(',', StringComparison.Ordinal) + 1)..^1]);
            var lines = texts.Select(text => (JArray)Json.Parse((string)text!)).ToArray();
            var start = (long)lines[0][1];
            return [.. lines.Select(line => new RecordingLine((long)line[1] - start, line[2]![0].ToText(), (JObject)line[2]![2]!))];
        }
        catch (Exception exception)
            when (exception
                    is JsonException
                        or ArgumentException
                        or InvalidCastException
                        or IndexOutOfRangeException
                        or NullReferenceException
                        or FormatException
            )
        {
            Analytics.Log("Unreadable recording: " + exception.Message);
            return null;
        }
    }
}
