namespace Quorzel.Engine;

/// <summary>A machine whose facts are set by hand, and which only notes what it should open.</summary>
public sealed class ScriptedDevice : IDevice
{
    public string ApplicationIdentifier { get; set; } = "com.quorzel.main";
    public string ApplicationVersion { get; set; } = "1.0.0";
    public string UniqueIdentifier { get; set; } = "test-device";
    public string Language { get; set; } = "Arabic";
    public Reachability Reachability { get; set; } = Reachability.ReachableViaLocalAreaNetwork;
    public MachineFacts Machine { get; set; } = new() { TotalMemory = 16L << 30, FreeMemory = 8L << 30 };

    public List<Uri> Opened { get; } = [];

    /// <summary>What the player chooses.</summary>
    public PickedFile? Picture { get; set; }

    /// <summary>What the player has saved, by the names that were offered.</summary>
    public Dictionary<string, byte[]> Saved { get; } = [];

    public void Open(Uri address) => Opened.Add(address);

    public async Task<PickedFile?> PickPicture()
    {
        await Task.Yield();
        return Picture;
    }

    public async Task<bool> SavePicture(string name, byte[] png)
    {
        await Task.Yield();
        Saved[name] = png;
        return true;
    }
}
