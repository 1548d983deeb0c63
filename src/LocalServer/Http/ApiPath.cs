namespace Quorzel.LocalServer.Http;

/// <summary>Paths look like "/ar/api/v4/main/load_user", at times with slashes to spare.</summary>
static class ApiPath
{
    const string DefaultLocale = "ar";

    public static (string Path, string Locale) Read(string path)
    {
        ReadOnlySpan<string> parts = path.Split('/', StringSplitOptions.RemoveEmptyEntries);
        var locale = DefaultLocale;
        if (parts is [{ Length: 2 }, ..])
        {
            locale = parts[0];
            parts = parts[1..];
        }
        if (parts is ["api", "v3" or "v4", ..])
            parts = parts[2..];
        return (string.Join('/', parts), locale);
    }
}
