using Newtonsoft.Json.Linq;

namespace Quorzel;

/// <summary>The addresses of whoever publishes the game, as `assets/publisher.json` tells them. What is empty there is not offered.</summary>
sealed record Publisher
{
    const string UsualSite = "quorzel.com";

    static readonly PerRun<Publisher> current = new(Read);

    public static Publisher Current
    {
        get => current.Value;
        set => current.Value = value;
    }

    /// <summary>The domain of the web site.</summary>
    public string Site { get; init; } = UsualSite;

    public string WebSite => $"https://www.{Site}/";

    /// <summary>Where pictures lie that the server names by their path alone.</summary>
    public string Content => $"https://content.{Site}/";

    /// <summary>The store's site.</summary>
    public string Store { get; init; } = "";

    /// <summary>The store's page of the edition that has all games, for those that have only some.</summary>
    public string AllGames { get; init; } = "";

    /// <summary>Where the store lets players manage their subscriptions.</summary>
    public string Subscriptions { get; init; } = "";

    /// <summary>Base addresses by the names that testers know them by.</summary>
    public IReadOnlyList<(string Name, string Address)> Servers { get; init; } = [];

    /// <summary>The presses at a table that bring up the log: 1 for the left corner, 2 for the right one.</summary>
    public string LogSequence { get; init; } = "";

    /// <summary>The page of a messenger that sends the text written behind its address.</summary>
    public string Messenger { get; init; } = "";

    /// <summary>The maker's own pages in social networks, by the network's name.</summary>
    public IReadOnlyDictionary<string, string> Accounts { get; init; } = new Dictionary<string, string>();

    /// <summary>The game's page in the store.</summary>
    public string? StorePage =>
        Store == ""
            ? null
            : $"{Store.TrimEnd('/')}/store/apps/details?id={Uri.EscapeDataString(GameHost.Current.Platform.Device.ApplicationIdentifier)}";

    static Publisher Read()
    {
        if (!Json.TryParse(Resources.Load<TextFile>("publisher")?.Text ?? "", out var tree) || tree is not JObject addresses)
            return new();
        return new()
        {
            Site = addresses["site"].ToText() is { Length: > 0 } site ? site : UsualSite,
            Store = addresses["store"].ToText(),
            AllGames = addresses["all_games"].ToText(),
            Messenger = addresses["messenger"].ToText(),
            Subscriptions = addresses["subscriptions"].ToText(),
            LogSequence = addresses["log_sequence"].ToText(),
            Servers = [.. Named("servers")],
            Accounts = Named("accounts").ToDictionary(),
        };

        IEnumerable<(string Name, string Address)> Named(string key) =>
            (addresses[key] as JObject ?? [])
                .Properties()
                .Select(entry => (entry.Name, Address: entry.Value.ToText()))
                .Where(entry => entry.Address != "");
    }
}
