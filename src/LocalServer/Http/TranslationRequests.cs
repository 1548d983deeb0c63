using Quorzel.LocalServer.Translations;

namespace Quorzel.LocalServer.Http;

static class TranslationRequests
{
    public static void AddTo(RouteTable routes, TranslationSheet sheet) =>
        routes.AddOpen("GET", "translations/sheet", _ => ApiAnswer.Text(200, sheet.Text, "text/csv"));
}
