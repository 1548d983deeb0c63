using Newtonsoft.Json.Linq;
using Quorzel.Models;

namespace Quorzel;

public static partial class StoreAnalytics
{
    public static void LogStoreItemClicked(Item item) =>
        Analytics.SendEvent(
            "StoreItemClicked",
            new()
            {
                ["item_id"] = item.id,
                ["item_name"] = item.name,
                ["applies_on"] = item.applies_on,
            }
        );

    public static void LogStoreTokensBundleClicked(InAppProduct product) =>
        Analytics.SendEvent("TokensBundleClicked", new() { ["item_id"] = product.id, ["store_identifier"] = product.store_identifier });

    /// <param name="iap">It is sold for money.</param>
    public static void LogStoreZorvaBundleClicked(InAppProduct product, bool iap)
    {
        var details = new JObject { ["item_id"] = product.id };
        if (iap)
            details["store_identifier"] = product.store_identifier;
        Analytics.SendEvent("ZorvaBundleClicked", details);
    }
}
