namespace Quorzel.Client.Tests;

/// <summary>The real network. Frames pass much faster than on a screen; while somebody waits for the server they must not, or whoever has a patience of his own gives up.</summary>
class PacedWeb : IWeb
{
    /// <summary>No request is given up because the machine is busy.</summary>
    static readonly TimeSpan patience = TimeSpan.FromMinutes(5);

    readonly HttpWeb network = new();
    readonly Lock gate = new();
    readonly ManualResetEventSlim answered = new(initialState: true);
    int open;

    public virtual async Task<WebAnswer> Send(WebRequest request, CancellationToken stop = default)
    {
        Count(1);
        try
        {
            return await network.Send(request with { Timeout = patience }, stop).ConfigureAwait(false);
        }
        finally
        {
            Count(-1);
        }
    }

    public virtual Task<WebStream> Open(WebRequest request, CancellationToken stop = default) => network.Open(request, stop);

    public virtual ISocket Connect(SocketRequest request) => network.Connect(request);

    /// <summary>Waits until all is answered, but no longer than a frame lasts.</summary>
    public void Pace() => answered.Wait(TimeSpan.FromSeconds(TestHost.FrameTime));

    void Count(int change)
    {
        lock (gate)
        {
            open += change;
            if (open == 0)
                answered.Set();
            else
                answered.Reset();
        }
    }
}
