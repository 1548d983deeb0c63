namespace Quorzel.Ads;

/// <summary>A device below these sizes, or listed here, shows no ads. A size of 0 sets no limit.</summary>
public class AdsDeviceMinSpecs
{
    public long minimum_free_memory;
    public long minimum_total_ram;
    public long minimum_free_storage;
    public List<string>? cpu_blocked;
    public List<string>? gpu_blocked;
    public List<string>? known_device_models_blocked;
}
