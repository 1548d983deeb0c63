using System.Security.Cryptography;

namespace Quorzel.Engine;

/// <summary>Everything outside the program that it runs on; a test brings its own.</summary>
public sealed record Platform
{
    public required IWindow Window { get; init; }
    public required IClock Clock { get; init; }
    public required IDevice Device { get; init; }
    public required IWeb Web { get; init; }

    public IMicrophone Microphone { get; init; } = new ScriptedMicrophone { IsPresent = false };

    /// <summary>Where settings, saves and caches lie.</summary>
    public required DataFolder Data { get; init; }

    /// <summary>Where keys lie that protect them: outside the data folder.</summary>
    public required DataFolder Keys { get; init; }

    /// <summary>False where sounds only pass in time, unheard.</summary>
    public bool HasSound { get; init; }

    /// <summary>Fixes all that is random.</summary>
    public int Seed { get; init; } = RandomNumberGenerator.GetInt32(int.MaxValue);

    /// <summary>Everything in memory, with a clock that moves by hand.</summary>
    public static Platform InMemory(int width = 1080, int height = 2340)
    {
        var disk = new MemoryDisk();
        return new()
        {
            Window = new MemoryWindow(width, height),
            Clock = new ManualClock(),
            Device = new ScriptedDevice(),
            Web = new ScriptedWeb(),
            Microphone = new ScriptedMicrophone(),
            Data = new DataFolder(disk, "/data"),
            Keys = new DataFolder(disk, "/keys"),
            Seed = 1,
        };
    }
}
