using System.Globalization;
using Newtonsoft.Json.Linq;
using Quorzel.Ads;

namespace Quorzel;

/// <summary>Tells the monitoring service of an advert in one object.</summary>
public static class AdLoggingHelper
{
    /// <summary>Later parts win over the same keys of earlier ones.</summary>
    public static JObject FormAdInfo(AdInfo? adInfo, AdError? errorInfo, JObject? extraArgs)
    {
        var info = new JObject();
        foreach (
            var part in new[] { adInfo is null ? null : Json.ToTree(adInfo), errorInfo is null ? null : Json.ToTree(errorInfo), extraArgs }
        )
            info.Merge(part);
        // Numbers of any country would be read by another.
        if (adInfo is not null)
            info[nameof(AdInfo.Revenue)] = adInfo.Revenue.ToString(CultureInfo.InvariantCulture);
        return info;
    }
}
