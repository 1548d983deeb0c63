using System.IO.Compression;
using System.Text;
using Newtonsoft.Json.Linq;

namespace Quorzel.LocalServer.Tables;

/// <summary>A game as it can be shown again: its first state, and every change since.</summary>
sealed class Recording(TimeProvider time)
{
    readonly long began = time.GetTimestamp();
    readonly List<long> times = [];
    List<string> lines = [];
    bool isOver;
    byte[]? packed;

    /// <summary>When each line was written, in milliseconds.</summary>
    public IReadOnlyList<long> Times => times;

    public void Add(string command, long game, JToken data)
    {
        if (isOver)
            return;
        var sent = (long)time.GetElapsedTime(began).TotalMilliseconds;
        times.Add(sent);
        lines.Add(new JArray(game, sent, new JArray(command, game, data)).Text());
    }

    /// <summary>Nothing follows any more. A game of pool takes 12 MB, so it is packed, on another core.</summary>
    public void End(ServerState server)
    {
        isOver = true;
        server.Elsewhere(Pack, result => (packed, lines) = (result, []));
    }

    /// <summary>The file that clients ask for, which is a script of one assignment's length.</summary>
    public string ToScript()
    {
        if (packed is null)
            return $"recording,{lines.ToJson().Text()};";
        using var reader = new StreamReader(new BrotliStream(new MemoryStream(packed), CompressionMode.Decompress), Encoding.UTF8);
        return reader.ReadToEnd();
    }

    byte[] Pack()
    {
        using var result = new MemoryStream();
        using (var packing = new BrotliStream(result, CompressionLevel.Fastest))
            packing.Write(Encoding.UTF8.GetBytes(ToScript()));
        return result.ToArray();
    }
}
