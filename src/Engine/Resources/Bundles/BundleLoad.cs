namespace Quorzel.Engine;

/// <summary>One load of something from the content. It can be asked at any time, after its release too.</summary>
public sealed class BundleLoad<T>
    where T : EngineObject
{
    Task<T?> task;

    internal BundleLoad(Task<T?> task) => this.task = task;

    /// <summary>Not released yet.</summary>
    public bool IsValid { get; private set; } = true;

    public bool IsDone => task.IsCompleted;

    /// <summary>None while it is under way, if it has failed, and after the release.</summary>
    [ReturnsAlive]
    public T? Result => task.IsCompletedSuccessfully ? task.GetAwaiter().GetResult().OrNull() : null;

    /// <summary>Ends when the load does, whatever came of it.</summary>
    public Task Done => task;

    /// <summary>Blocks until the load is done. It needs no frame for that.</summary>
    public T? Finish() => task.GetAwaiter().GetResult().OrNull();

    public void Release()
    {
        IsValid = false;
        task = Task.FromResult<T?>(null);
    }
}
