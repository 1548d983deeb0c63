namespace Quorzel.LocalServer.Http;

delegate ApiAnswer ApiHandler(ApiRequest request);

/// <summary>Which handler answers which request. Each family of requests adds its own.</summary>
sealed class RouteTable
{
    readonly List<Route> routes = [];

    /// <summary>Adds a request that only a signed-in player may make.</summary>
    /// <param name="path">May hold "{}" in place of a part that differs, such as an id.</param>
    public void Add(string method, string path, ApiHandler handler) =>
        routes.Add(new Route(method, path.Split('/'), request => request.Player is null ? NotSignedIn : handler(request)));

    /// <summary>Adds a request that anybody may make.</summary>
    public void AddOpen(string method, string path, ApiHandler handler) =>
        routes.Add(new Route(method, path.Split('/'), handler));

    public ApiAnswer Answer(ApiRequest request)
    {
        var parts = request.Path.Split('/');
        foreach (var route in routes)
        {
            if (route.Method != request.Method || !route.Matches(parts)) continue;
            request.PathValues = [.. parts.Where((_, i) => route.Parts[i] == Route.Any)];
            return route.Handler(request);
        }
        return ApiAnswer.NotFound;
    }

    static readonly ApiAnswer NotSignedIn =
        ApiAnswer.Json(401, new Newtonsoft.Json.Linq.JObject { ["error"] = "Please sign in again" });

    sealed record Route(string Method, string[] Parts, ApiHandler Handler)
    {
        public const string Any = "{}";

        public bool Matches(string[] path) =>
            path.Length == Parts.Length && path.Zip(Parts).All(pair => pair.Second == Any || pair.First == pair.Second);
    }
}
