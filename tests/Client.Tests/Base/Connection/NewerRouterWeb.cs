/*
 * Wraps HttpWeb and switches one flag in the answers that come through Send, while streams and
 * sockets pass through untouched.
 */
using System.Text;

namespace Quorzel.Client.Tests.Connection;

/// <summary>The real network, where the server hands every player to the newer router.</summary>
sealed class NewerRouterWeb : IWeb
{
    readonly HttpWeb real = new();

    public async Task<WebAnswer> Send(WebRequest request, CancellationToken stop = default)
    {
        var answer = await real.Send(request, stop);
        // The replacement needs the exact text, with no space after the colon. An answer that
        // names the flag in another form keeps its text, and one without the name is returned as
        // it came.
        return answer.Text.Contains("use_new_routes_management", StringComparison.Ordinal)
            ? answer with
            {
                Body = Encoding.UTF8.GetBytes(
                    answer.Text.Replace(
                        "\"use_new_routes_management\":false",
                        "\"use_new_routes_management\":true",
                        StringComparison.Ordinal
                    )
                ),
            }
            : answer;
    }

    public Task<WebStream> Open(WebRequest request, CancellationToken stop = default) => real.Open(request, stop);

    public ISocket Connect(SocketRequest request) => real.Connect(request);
}
