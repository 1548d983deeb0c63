using Newtonsoft.Json.Linq;

namespace Quorzel.Ads;

/// <summary>What becomes of an advert that is heard.</summary>
sealed class AudioAdEvent(string name, JObject info) : AbstractEvent(name)
{
    public string? ad_unit_id;
    public string? ad_id;
    public string? status;
    public string? reason;
    public float ecpm;
    public JObject info = info;
}
