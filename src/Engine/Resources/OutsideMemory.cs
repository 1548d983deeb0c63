namespace Quorzel.Engine;

/// <summary>Tells the collector what an object of a few bytes keeps outside the managed memory, until that is disposed of or collected.</summary>
sealed class OutsideMemory : IDisposable
{
    readonly long bytes;

    public OutsideMemory(long bytes)
    {
        this.bytes = bytes;
        GC.AddMemoryPressure(bytes);
    }

    ~OutsideMemory() => GC.RemoveMemoryPressure(bytes);

    public void Dispose()
    {
        GC.RemoveMemoryPressure(bytes);
        GC.SuppressFinalize(this);
    }
}
