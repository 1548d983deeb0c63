using System.Buffers;
using System.Numerics;
using MessagePack;

namespace Quorzel;

/// <summary>How fingers have moved on a table since the last turn.</summary>
sealed class TelemetryDataEvent : AbstractEvent
{
    /// <summary>Packed: a list of strokes.</summary>
    public byte[] touches;
    public int screen_width = (int)Screen.Size.X;
    public int screen_height = (int)Screen.Size.Y;
    public TelemetryGameData game;

    public TelemetryDataEvent(IReadOnlyCollection<TelemetryProperties> strokes, TelemetryGameData game)
        : base("telemetry_data_collector")
    {
        var packed = new ArrayBufferWriter<byte>();
        var writer = new MessagePackWriter(packed);
        writer.WriteArrayHeader(strokes.Count);
        foreach (var stroke in strokes)
            stroke.Write(ref writer);
        writer.Flush();
        (touches, this.game) = (packed.WrittenSpan.ToArray(), game);
    }
}

/// <summary>The game as it stands now.</summary>
class TelemetryGameData
{
    /// <summary>-1 for none.</summary>
    public long id = GameStore.GameID ?? -1;
    public int turn = (int)GameStore.Read("total_turns", 0);
    public string? module = GameStore.GetGameModuleName();
}

/// <summary>The way of one finger, from touching the screen to leaving it.</summary>
sealed class TelemetryProperties(long finger, Vector2 begin)
{
    /// <summary>In pixels from the lower left.</summary>
    readonly List<Vector2> positions = [begin];
    readonly long began = Now;
    long ended;

    static long Now => new DateTimeOffset(Time.UtcNow).ToUnixTimeMilliseconds();

    public void Add(Vector2 position) => positions.Add(position);

    public void End() => ended = Now;

    public void Write(ref MessagePackWriter writer)
    {
        writer.WriteArrayHeader(4);
        writer.Write(finger);
        writer.Write(began);
        writer.Write(ended);
        writer.WriteArrayHeader(positions.Count);
        foreach (var position in positions)
        {
            writer.WriteArrayHeader(2);
            writer.Write(position.X);
            writer.Write(position.Y);
        }
    }
}
