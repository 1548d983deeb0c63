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
        requests.AddOpen("GET", "pages/{}", request => Find(request, request.PathValues[0]));
        requests.AddOpen("GET", "pages/{}/{}", request => Find(request, string.Join('/', request.PathValues)));
        // The site is asked for "trix_complex".
        requests.AddOpen("GET", "pages/rules", request => Find(request, "rules/" + ((string?)request.Query["g"])?.Replace("_", "")));
    }

    static ApiAnswer Find(ApiRequest request, string name)
    {
        var found = Array.Find(typeof(Pages).Assembly.GetManifestResourceNames(), known =>
            known.Equals($"Pages/{name}.{request.Locale}.txt", StringComparison.OrdinalIgnoreCase)
        );
        using var page = found is null ? null : typeof(Pages).Assembly.GetManifestResourceStream(found);
        return page is null ? ApiAnswer.NotFound : ApiAnswer.Text(200, new StreamReader(page, Encoding.UTF8).ReadToEnd(), "text/plain");
    }
}
