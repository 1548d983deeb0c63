using Newtonsoft.Json.Linq;

namespace Quorzel.LocalServer.Tables;

/// <summary>A game as it can be shown again: its first state, and every change since.</summary>
sealed class Recording(TimeProvider time)
{
    readonly List<string> lines = [];
    readonly long began = time.GetTimestamp();

    public void Add(string command, long game, JToken data)
    {
        var sent = (long)time.GetElapsedTime(began).TotalMilliseconds;
        lines.Add(new JArray(game, sent, new JArray(command, game, data)).Text());
    }

    /// <summary>The file that clients ask for, which is a script of one assignment's length.</summary>
    public string ToScript() => $"recording,{lines.ToJson().Text()};";
}
