namespace Quorzel;

// Whether the device is strong enough for adverts.
public static partial class DevicePerformanceHelper
{
    const long Unmeasured = -1;

    /// <summary>Tests the device against what the server asks for. What it fails is told to the monitoring service, each time.</summary>
    public static bool IsBelowAdsMinSpecs()
    {
        try
        {
            if (AdsHelper.GetDeviceMinSpecs() is not { } least)
            {
                Report("ads_device_min_spec_missing_config", null, gpu: Here.Window.CardName);
                return false;
            }
            var (gpu, cpu, model) = (
                Here.Window.CardName.ToLowerInvariant(),
                GetSocString().ToLowerInvariant(),
                NormalizeDeviceModel(GetManufacturer(), GetModel())
            );
            if (ContainsAny(gpu, least.gpu_blocked))
                return Fails("gpu blocked", gpu: gpu);
            if (ContainsAny(cpu, least.cpu_blocked))
                return Fails("cpu blocked", cpu: cpu);
            if (ContainsAny(model, least.known_device_models_blocked))
                return Fails("device model blocked", model: model);
            if (GetTotalRam() is var total && IsTooLittle(total, least.minimum_total_ram))
                return Fails("total ram below threshold", total: total);
            if (GetFreeRam() is var free && IsTooLittle(free, least.minimum_free_memory))
                return Fails("free ram below threshold", free: free);
            return GetFreeStorage() is var storage
                && IsTooLittle(storage, least.minimum_free_storage)
                && Fails("free storage below threshold", storage: storage);
        }
        catch (Exception exception)
        {
            Report("ads_device_min_specs_error_fetching_device_info", exception.GetType().Name);
            return false;
        }
    }

    /// <summary>Memory that could not be read is too little, unless the server asks for none.</summary>
    /// <param name="availRam">In bytes.</param>
    public static bool IsLowMemory(long availRam) => availRam < AdsHelper.GetDeviceMinSpecs()?.minimum_free_memory;

    static bool IsTooLittle(long measured, long least) => least > 0 && measured > 0 && measured < least;

    static bool Fails(
        string test,
        long free = Unmeasured,
        long total = Unmeasured,
        long storage = Unmeasured,
        string? gpu = null,
        string? cpu = null,
        string? model = null
    )
    {
        Report("below_ads_min_specs", test, free, total, storage, gpu, cpu, model);
        return true;
    }

    static void Report(
        string name,
        string? meta,
        long free = Unmeasured,
        long total = Unmeasured,
        long storage = Unmeasured,
        string? gpu = null,
        string? cpu = null,
        string? model = null
    ) =>
        QuorzelHandlers.VarduneLog(
            new DevicePerformanceDataEvent(name)
            {
                free_memory = ImageLoader.GetReadableByes(free),
                total_memory = ImageLoader.GetReadableByes(total),
                free_storage = ImageLoader.GetReadableByes(storage),
                gpu_name = gpu,
                cpu_name = cpu,
                device_model = model,
                meta = meta,
            }
        );

    /// <summary>What was measured in the test that failed, and nothing else.</summary>
    sealed class DevicePerformanceDataEvent(string name) : AbstractEvent(name)
    {
        public string? free_memory;
        public string? total_memory;
        public string? free_storage;
        public string? gpu_name;
        public string? cpu_name;
        public string? device_model;
        public string? meta;
    }
}
