namespace Quorzel;

/// <summary>One load that all users of an address share. It ends when the last of them gives it back.</summary>
public sealed class AddressableOperation<T>(BundleLoad<T>? operation = null)
    where T : EngineObject
{
    int referenceCount;

    /// <summary>None before the first load and after the last release.</summary>
    public BundleLoad<T>? Operation { get; set; } = operation;

    public void AddRefCount() => referenceCount++;

    public T GetResult() => Operation?.Result ?? throw new InvalidOperationException("Operation is not valid or asset has been released.");

    public void Release(bool forceRelease = false)
    {
        if (Operation is null)
            return;
        referenceCount = forceRelease ? 0 : referenceCount - 1;
        if (referenceCount > 0)
            return;
        Operation.Release();
        Operation = null;
        referenceCount = 0;
    }
}
