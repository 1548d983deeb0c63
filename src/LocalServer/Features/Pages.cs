using System.Text;
using Quorzel.LocalServer.Features;
using Quorzel.LocalServer.Http;

[assembly: Feature<Pages>]

namespace Quorzel.LocalServer.Features;

/// <summary>Plain texts of the web site, such as the rules of a game: the files below `Pages`, in the path's language.</summary>
sealed class Pages : Feature
{
    public override void AddRequests(RouteTable requests)
    {
        requests.AddOpen("GET", "pages/{}", Find);
        requests.AddOpen("GET", "pages/{}/{}", Find);
    }

    static ApiAnswer Find(ApiRequest request)
    {
        using var page = typeof(Pages).Assembly.GetManifestResourceStream($"Pages/{string.Join('/', request.PathValues)}.{request.Locale}.txt");
        return page is null ? ApiAnswer.NotFound : ApiAnswer.Text(200, new StreamReader(page, Encoding.UTF8).ReadToEnd(), "text/plain");
    }
}
