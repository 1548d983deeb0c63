using System.Text;

namespace Quorzel.Engine;

/// <summary>A network whose answers come from a function, and which keeps what was asked.</summary>
public sealed class ScriptedWeb : IWeb
{
    /// <summary>Gives the answer to a request; none means that nobody is there.</summary>
    public Func<WebRequest, WebAnswer?> Answer { get; set; } = _ => null;

    public List<WebRequest> Asked { get; } = [];

    /// <summary>Every socket that was asked for, the newest last.</summary>
    public List<ScriptedSocket> Sockets { get; } = [];

    public static WebAnswer Text(string text, int status = 200) => new(status, Encoding.UTF8.GetBytes(text), []);

    public async Task<WebAnswer> Send(WebRequest request, CancellationToken stop = default)
    {
        lock (Asked)
            Asked.Add(request);
        // Never within the sending call, as on a real network.
        await Task.Yield();
        var answer = Answer(request) ?? WebAnswer.Failed(WebFailure.NoConnection, "Nobody is there");
        return answer.Body.Length <= request.MostBytes ? answer : WebAnswer.Failed(WebFailure.Broken, "Longer than asked for");
    }

    public async Task<WebStream> Open(WebRequest request, CancellationToken stop = default)
    {
        var answer = await Send(request, stop);
        return answer.IsSuccess ? new(new MemoryStream(answer.Body), answer.Headers) : throw new IOException(answer.Reason);
    }

    public ISocket Connect(SocketRequest request)
    {
        var socket = new ScriptedSocket(request);
        Sockets.Add(socket);
        return socket;
    }
}
