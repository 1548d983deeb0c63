namespace Quorzel;

/// <summary>A screen as it was asked for: "InClubNew/42" is the club with that number.</summary>
public sealed class Route
{
    internal Route(string path, Dictionary<string, string>? parameters, bool withNumber = true)
    {
        Path = path;
        Name = RouteNameParser.GetRouteName(path);
        ModuleId = withNumber ? RouteNameParser.GetModuleId(path) : null;
        Parameters = parameters;
    }

    Route(string name) => Name = name;

    /// <summary>None for the splash screen, which nobody asks for.</summary>
    public string? Path { get; }

    public string Name { get; }

    public long? ModuleId { get; }

    /// <summary>What a link says besides.</summary>
    public Dictionary<string, string>? Parameters { get; }

    /// <summary>Of the screen that shows it.</summary>
    public RouteUIConfiguration Config { get; internal set; } = new();

    internal static Route Splash() => new("Splash");

    /// <summary>Has the screen show what the route is about.</summary>
    internal void Load() => Config.OnRouteLoad?.Invoke(ModuleId, Parameters);
}
