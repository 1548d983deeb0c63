namespace Quorzel.Engine;

/// <summary>A machine whose facts are set by hand, and which only notes what it should open.</summary>
public sealed class ScriptedDevice : IDevice
{
    public string ApplicationIdentifier { get; set; } = "com.quorzel.main";
    public string ApplicationVersion { get; set; } = "1.0.0";
    public string UniqueIdentifier { get; set; } = "test-device";
    public string Language { get; set; } = "Arabic";
    public Reachability Reachability { get; set; } = Reachability.ReachableViaLocalAreaNetwork;

    public List<Uri> Opened { get; } = [];

    /// <summary>What the player chooses.</summary>
    public PickedFile? Picture { get; set; }

    public void Open(Uri address) => Opened.Add(address);

    public async Task<PickedFile?> PickPicture()
    {
        await Task.Yield();
        return Picture;
    }
}
