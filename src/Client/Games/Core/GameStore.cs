using System.Globalization;
using Newtonsoft.Json.Linq;

namespace Quorzel;

/// <summary>The state of the open table.</summary>
public static partial class GameStore
{
    /// <summary>No table is open.</summary>
    public static bool IsEmpty() => GameID is null;

    public static long? GameID => null;

    public static string GetGameModuleName() => "";

    public static bool IsZevizOvev() => GetGameModuleName() == "ZevizOvev";

    /// <summary>The player has a seat at the table, and it is no recording.</summary>
    public static bool IAmPlaying() => false;

    /// <summary>Asks the server for the whole state again, if a table is open.</summary>
    public static void ReloadGame(bool fromRecording) { }

    /// <summary>Asks for the whole state of a game, which comes as a push.</summary>
    public static void GetGsJSON(long gid, bool fromRecording, bool shouldNotRedirectToGame) => NotYet.Say("The state of a table");

    /// <summary>Writes below a dotted path. An index past the end of an array appends.</summary>
    /// <param name="gameState">The tree to write to.</param>
    public static void Write(string key, JToken value, bool silent, bool currentGame, JObject gameState)
    {
        var parts = key.Split('.');
        JToken node = gameState;
        foreach (var part in parts[..^1])
            node = node[part] is JContainer inner ? inner : node[part] = new JObject();
        if (node is not JArray array)
            node[parts[^1]] = value;
        else if (int.Parse(parts[^1], CultureInfo.InvariantCulture) is var index && index < array.Count)
            array[index] = value;
        else
            array.Add(value);
    }
}
