using System.Collections.Specialized;
using System.Text.RegularExpressions;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel;

/// <summary>What the paths of our web site mean inside the application.</summary>
public sealed partial class Routes
{
    /// <param name="param">The part of the path that stands for a value, if the pattern has one.</param>
    public delegate void RouteCallback(NameValueCollection queries, string? param);

    const string Any = ":path";
    const double BeforePopup = 1;

    static readonly PerRun<NameValueCollection> queries = new(() => []);
    static readonly PerRun<Dictionary<string, RouteCallback>> answers = new(() => []);

    readonly List<(string Pattern, RouteCallback Callback)> routes = [];

    /// <param name="isEmpty">Without what our web site has.</param>
    public Routes(bool isEmpty = false)
    {
        if (isEmpty)
            return;
        ListenToAll();
        routes.AddRange(
            answers
                .Value.Where(answer => !routes.Exists(route => route.Pattern == answer.Key))
                .Select(answer => (answer.Key, answer.Value))
                .ToList()
        );
    }

    /// <summary>The query of the link routed last. Screens read from it which tab to open.</summary>
    public static NameValueCollection _queries
    {
        get => queries.Value;
        set => queries.Value = value;
    }

    /// <summary>
    /// What a feature does for a link, said when it loads. The table keeps the order in which links are tried; those that
    /// it does not have are tried last.
    /// </summary>
    internal static void Answer(string path, RouteCallback callback) => answers.Value.Add(ToPattern(path), callback);

    /// <param name="path">One of its parts may stand for a value: "clubs/:id". What is entered first is tried first.</param>
    public void Listen(string path, RouteCallback callback) => routes.Add((ToPattern(path), callback));

    static string ToPattern(string path) => Parameter().Replace(path, "/" + Any);

    /// <summary>Does what the first matching pattern says; without one, nothing.</summary>
    public void ExecCallback(string path, NameValueCollection queries)
    {
        _queries = queries;
        path = Locale().Replace(path, "");
        if (path.EndsWith('/'))
            path = path[..^1];
        foreach (var (pattern, callback) in routes)
        {
            if (!Matches(pattern, path, out var param))
                continue;
            answers.Value.GetValueOrDefault(pattern, callback)(queries, param);
            if (_queries["popup"] is { Length: > 0 } popup)
                Routines.Start(RenderPopUp(path, popup, _queries));
            return;
        }
    }

    static bool Matches(string pattern, string path, out string? param)
    {
        param = null;
        if (pattern == path)
            return true;
        var parts = path.Split('/');
        for (var i = 0; i < parts.Length; i++)
        {
            (param, parts[i]) = (parts[i], Any);
            if (string.Join('/', parts) == pattern)
                return true;
            parts[i] = param;
        }
        return false;
    }

    static IEnumerator<Wait> RenderPopUp(string path, string popupPath, NameValueCollection values)
    {
        yield return Wait.Seconds(BeforePopup);
        LinkedPopup.Show(
            $"popup_link_{path}/{popupPath}",
            popupPath,
            values.AllKeys.Select(key => KeyValuePair.Create(key ?? "", values[key]))
        );
    }

    [GeneratedRegex("/:[a-zA-Z_]*")]
    private static partial Regex Parameter();

    [GeneratedRegex("^(en/|ar/|/en/|/ar/)")]
    private static partial Regex Locale();
}
