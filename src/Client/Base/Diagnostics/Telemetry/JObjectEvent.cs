using Newtonsoft.Json.Linq;

namespace Quorzel;

/// <summary>An event that is no more than a name and some values.</summary>
public sealed class JObjectEvent(string name, JObject? payload) : AbstractEvent(name)
{
    public JObject? payload = payload;
}
