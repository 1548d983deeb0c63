namespace Quorzel.LocalServer.Sockets;

/// <summary>A gate that the bytes of all sockets pass.</summary>
sealed class Silence
{
    volatile TaskCompletionSource? ends;

    public bool IsOn => ends is not null;

    public void Set(bool on)
    {
        if (on == IsOn)
            return;
        var before = ends;
        ends = on ? new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously) : null;
        before?.SetResult();
    }

    public Task End(CancellationToken cancel) => ends?.Task.WaitAsync(cancel) ?? Task.CompletedTask;
}
