using System.Collections.Specialized;

namespace Quorzel;

/// <summary>What the paths of our web site mean inside the application.</summary>
public sealed partial class Routes
{
    /// <param name="param">The part of the path that stands for a value, if the pattern has one.</param>
    public delegate void RouteCallback(NameValueCollection queries, string? param);

    static readonly PerRun<NameValueCollection> queries = new(() => []);

    /// <summary>The query of the link routed last. Screens read from it which tab to open.</summary>
    public static NameValueCollection _queries
    {
        get => queries.Value;
        set => queries.Value = value;
    }

    public void ExecCallback(string path, NameValueCollection queries) => NotYet.Say("The table of links");
}
