using System.Reflection;
using System.Text.RegularExpressions;
using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Accounts;
using Quorzel.LocalServer.Http;
using Quorzel.LocalServer.Items;
using Quorzel.LocalServer.Sockets;
using Quorzel.LocalServer.Tables;

namespace Quorzel.LocalServer.Features;

/// <summary>All features of a server, asked as one.</summary>
sealed partial class FeatureSet(ServerState state)
{
    static readonly FeatureAttribute[] Entered = [.. typeof(Feature).Assembly.GetCustomAttributes<FeatureAttribute>()];

    readonly Feature[] all = [.. Entered.Concat(state.Options.MoreFeatures).Select(feature => feature.Create(state))];

    public IEnumerable<ContentPicture> Content => all.SelectMany(feature => feature.Content);

    public IEnumerable<CatalogueItem> Items => all.SelectMany(feature => feature.Items);

    /// <summary>A player as everybody sees him at tables and in lists.</summary>
    public JObject Card(Account player, Uri server) => Join(feature => feature.Card(player, server));

    /// <summary>A player as everybody sees him on his profile page.</summary>
    public JObject Page(Account player, Uri server) => Join(Card(player, server), feature => feature.Page(player, server));

    /// <summary>A player as he is told of himself.</summary>
    public JObject OwnAccount(Account player, Uri server) => Join(Page(player, server), feature => feature.Profile(player, server));

    public JObject AtTable(Table table, int seat) => Join(feature => feature.AtTable(table, seat));

    /// <summary>One of them, for what others ask of it.</summary>
    public T Get<T>()
        where T : Feature => all.OfType<T>().Single();

    /// <summary>Nobody, if it isn't written as the server does: one conversation has one name.</summary>
    public IReadOnlyList<long> MembersOf(string channel) =>
        ChannelName.IsMatch(channel)
            ? [.. all.Select(feature => feature.MembersOf(channel)).FirstOrDefault(members => members is not null) ?? []]
            : [];

    /// <summary>Whose it is, and the ids of what it belongs to.</summary>
    [GeneratedRegex(@"^[a-z]_[1-9][0-9]*(,[1-9][0-9]*)?\z")]
    static partial Regex ChannelName { get; }

    public bool MayWrite(Account player, string channel, string kind) => all.All(feature => feature.MayWrite(player, channel, kind));

    public bool? MayDeleteIn(string channel, long player) =>
        all.Select(feature => feature.MayDeleteIn(channel, player)).FirstOrDefault(answer => answer is not null);

    public IEnumerable<EarlierMessage> SaidBefore(string channel) => all.SelectMany(feature => feature.SaidBefore(channel));

    public IEnumerable<(Feature Feature, DateTimeOffset End)> EndsOf(Account player) =>
        all.SelectMany(feature => feature.EndsOf(player).Select(end => (feature, end)));

    public void TellOfChange(Account player, bool isSeen) => Array.ForEach(all, feature => feature.PlayerChanged(player, isSeen));

    public void TellOfBeginning(Table table) => Array.ForEach(all, feature => feature.GameBegins(table));

    public void TellOfLeaving(Table table, Account player) => Array.ForEach(all, feature => feature.GameLeft(table, player));

    public void TellOfFreedSeat(Table table, Account player) => Array.ForEach(all, feature => feature.SeatFreed(table, player));

    public void TellOfEnd(Table table, GameResult result) => Array.ForEach(all, feature => feature.GameEnded(table, result));

    public void AddTo(RouteTable requests, CallTable calls)
    {
        foreach (var feature in all)
        {
            feature.AddRequests(requests);
            feature.AddCalls(calls);
        }
    }

    public void TellOfClosing(Table table) => Array.ForEach(all, feature => feature.GameClosed(table));

    public void TellOfServersEnd() => Array.ForEach(all, feature => feature.ServerEnds());

    /// <summary>What the features say, in one object. Lists of the same name are joined.</summary>
    /// <exception cref="InvalidOperationException">Two of them give one name different values.</exception>
    public JObject Join(Func<Feature, JObject> part) => Join([], part);

    JObject Join(JObject joined, Func<Feature, JObject> part)
    {
        foreach (var feature in all)
        {
            foreach (var (name, value) in part(feature))
            {
                if (joined[name] is not { } known)
                    joined[name] = value;
                else if (known is JArray list && value is JArray more)
                    list.Merge(more);
                else
                    throw new InvalidOperationException($"{feature.GetType().Name} and another feature both say what {name} is");
            }
        }
        return joined;
    }
}
