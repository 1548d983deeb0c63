using System.Collections.Concurrent;

namespace Quorzel.Engine;

/// <summary>Brings continuations of `await` back to the main thread, where they run with the routines.</summary>
sealed class MainThreadContext : SynchronizationContext
{
    readonly ConcurrentQueue<(SendOrPostCallback Callback, object? State)> posted = new();

    public override void Post(SendOrPostCallback callback, object? state) => posted.Enqueue((callback, state));

    public override void Send(SendOrPostCallback callback, object? state) =>
        throw new NotSupportedException("Waiting for the main thread would block it: post instead");

    public override SynchronizationContext CreateCopy() => this;

    /// <summary>Runs what was posted before this call; what it posts in turn waits for the next frame.</summary>
    public void RunPosted()
    {
        for (var left = posted.Count; left > 0 && posted.TryDequeue(out var item); left--)
        {
            try
            {
                item.Callback(item.State);
            }
            catch (Exception exception)
            {
                Guard.Report(exception, item.Callback.Target);
            }
        }
    }
}
