using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Quorzel.Games.Core;

/// <summary>Writes states and batches for the log, without the password of a private table.</summary>
static class TableLog
{
    const string Secret = "password";

    public static string Text(JToken tree)
    {
        var copy = tree.DeepClone();
        var all = copy is JContainer container ? container.DescendantsAndSelf().ToList() : [copy];
        foreach (var token in all)
        {
            if (token is JProperty { Name: Secret } member)
                member.Value = "***";
            else if (token is JArray { Count: 3 } change && change[1] is JArray { Last: { } name } && name.ToText() == Secret)
                change[2] = "***";
        }
        return copy.ToString(Formatting.None);
    }
}
