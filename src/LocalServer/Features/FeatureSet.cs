using System.Reflection;
using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Http;
using Quorzel.LocalServer.Sockets;

namespace Quorzel.LocalServer.Features;

/// <summary>All features of a server, asked as one.</summary>
sealed class FeatureSet(ServerState state)
{
    static readonly FeatureAttribute[] Entered = [.. typeof(Feature).Assembly.GetCustomAttributes<FeatureAttribute>()];

    readonly Feature[] all = [.. Entered.Concat(state.Options.MoreFeatures).Select(feature => feature.Create(state))];

    public IEnumerable<ContentPicture> Content => all.SelectMany(feature => feature.Content);

    public void AddTo(RouteTable requests, CallTable calls)
    {
        foreach (var feature in all)
        {
            feature.AddRequests(requests);
            feature.AddCalls(calls);
        }
    }

    /// <summary>What the features say, in one object. Lists of the same name are joined.</summary>
    /// <exception cref="InvalidOperationException">Two of them give one name different values.</exception>
    public JObject Join(Func<Feature, JObject> part)
    {
        var joined = new JObject();
        foreach (var feature in all)
        {
            foreach (var (name, value) in part(feature))
            {
                if (joined[name] is not { } known) joined[name] = value;
                else if (known is JArray list && value is JArray more) list.Merge(more);
                else throw new InvalidOperationException($"{feature.GetType().Name} and another feature both say what {name} is");
            }
        }
        return joined;
    }
}
