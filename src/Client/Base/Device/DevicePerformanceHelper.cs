namespace Quorzel;

public static partial class DevicePerformanceHelper
{
    /// <summary>Bytes that the machine has left; -1 when that is not known.</summary>
    public static long GetFreeRam()
    {
        var memory = GC.GetGCMemoryInfo();
        return memory.TotalAvailableMemoryBytes > 0 ? Math.Max(0, memory.TotalAvailableMemoryBytes - memory.MemoryLoadBytes) : -1;
    }
}
