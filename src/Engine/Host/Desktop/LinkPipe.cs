using System.IO.Pipes;

namespace Quorzel.Engine;

/// <summary>
/// Takes links from later starts of the program, for a player expects them in the window that is open. One that brings
/// none sends an empty text. Only the same user's programs can send any.
/// </summary>
public sealed class LinkPipe : IDisposable
{
    const int LongestLink = 4096;
    const int Patience = 200;

    readonly CancellationTokenSource stop = new();

    /// <param name="name">Known to all who may send links here.</param>
    /// <param name="received">Told each link, on any thread.</param>
    public LinkPipe(string name, Action<string> received) => Listen(name, received).Forget();

    /// <summary>False when nobody takes it.</summary>
    public static bool TrySend(string name, string link)
    {
        try
        {
            using var pipe = new NamedPipeClientStream(".", name, PipeDirection.Out, PipeOptions.CurrentUserOnly);
            pipe.Connect(Patience);
            using var writer = new StreamWriter(pipe);
            writer.Write(link);
            return true;
        }
        // The last is what a name gets that is too long.
        catch (Exception exception)
            when (exception is TimeoutException or IOException or UnauthorizedAccessException or ArgumentOutOfRangeException)
        {
            return false;
        }
    }

    public void Dispose()
    {
        stop.Cancel();
        stop.Dispose();
    }

    async Task Listen(string name, Action<string> received)
    {
        var isOver = stop.Token;
        var next = Open(name);
        try
        {
            while (true)
            {
                await next.WaitForConnectionAsync(isOver).ConfigureAwait(false);
                // The one after it is open before this one can be closed, for with the last one all that knock are turned away.
                var pipe = next;
                next = Open(name);
                Read(pipe, received, isOver).Forget();
            }
        }
        finally
        {
            await next.DisposeAsync().ConfigureAwait(false);
        }
    }

    static NamedPipeServerStream Open(string name) =>
        new(
            name,
            PipeDirection.In,
            NamedPipeServerStream.MaxAllowedServerInstances,
            PipeTransmissionMode.Byte,
            PipeOptions.Asynchronous | PipeOptions.CurrentUserOnly
        );

    static async Task Read(Stream pipe, Action<string> received, CancellationToken isOver)
    {
        using var reader = new StreamReader(pipe);
        var link = new char[LongestLink];
        var length = await reader.ReadBlockAsync(link, isOver).ConfigureAwait(false);
        received(new string(link, 0, length));
    }
}
