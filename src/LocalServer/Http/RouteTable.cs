using System.Net.WebSockets;
using Newtonsoft.Json.Linq;

namespace Quorzel.LocalServer.Http;

delegate ApiAnswer ApiHandler(ApiRequest request);

/// <summary>Ends with the socket.</summary>
delegate Task SocketHandler(WebSocket socket, CancellationToken stop);

/// <summary>Which handler answers which request. Features add theirs in any order: the closest match answers.</summary>
sealed class RouteTable
{
    static readonly ApiAnswer NotSignedIn = ApiAnswer.Json(401, new JObject { ["error"] = "Please sign in again" });

    readonly List<Route> routes = [];
    readonly Dictionary<string, SocketHandler> sockets = [];

    /// <summary>Adds a request that only a signed-in player may make.</summary>
    /// <param name="path">May hold "{}" in place of a part that differs, such as an id.</param>
    /// <param name="when">Takes only the requests for which this holds, before the handler that takes them all.</param>
    public void Add(string method, string path, ApiHandler handler, Predicate<ApiRequest>? when = null) =>
        AddOpen(method, path, request => request.Player is null ? NotSignedIn : handler(request), when);

    /// <summary>Adds a request that anybody may make.</summary>
    public void AddOpen(string method, string path, ApiHandler handler, Predicate<ApiRequest>? when = null)
    {
        if (path.Contains(':') || path.StartsWith('/'))
            throw new ArgumentException($"No request matches {path}: it begins with its first part, and has {{}} where it differs");
        if (when is null && routes.Exists(other => other.When is null && other.Method == method && other.Path == path))
            throw new ArgumentException($"{method} {path} is answered already");
        routes.Add(new(method, path, handler, when));
    }

    /// <summary>Adds a socket that anybody may open, apart from the players' own.</summary>
    public void AddSocket(string path, SocketHandler serve) => sockets.Add(path, serve);

    public SocketHandler? SocketAt(string path) => sockets.GetValueOrDefault(path);

    public ApiAnswer Answer(ApiRequest request)
    {
        var parts = request.Path.Split('/');
        var route = routes
            .Where(route => route.Method == request.Method && route.Matches(parts) && route.When?.Invoke(request) != false)
            .MaxBy(route => route.Closeness);
        if (route is null)
            return ApiAnswer.NotFound;
        request.PathValues = [.. parts.Where((_, i) => route.Parts[i] == Route.Any)];
        return route.Handler(request);
    }

    sealed record Route(string Method, string Path, ApiHandler Handler, Predicate<ApiRequest>? When)
    {
        public const string Any = "{}";

        public string[] Parts { get; } = Path.Split('/');

        public (int, bool) Closeness => (Parts.Count(part => part != Any), When is not null);

        public bool Matches(string[] path) =>
            path.Length == Parts.Length && path.Zip(Parts).All(pair => pair.Second == Any || pair.First == pair.Second);
    }
}
