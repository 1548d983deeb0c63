using Newtonsoft.Json.Linq;
using Quorzel.Models;

namespace Quorzel;

/// <summary>Buys items of the catalogue with tokens.</summary>
public static class StoreActions
{
    /// <param name="duration">In days; none for ever.</param>
    /// <param name="onResponseReceived">Told whether it worked. No failure is told to the player.</param>
    public static void PurchaseItem(Item item, float? duration, Action<bool> onResponseReceived) => QuorzelAPI.HTTPRequest(new()
    {
        [QuorzelAPI.URL] = "items/purchase_item",
        [QuorzelAPI.REQUEST_METHOD] = "post",
        [QuorzelAPI.DATA] = new JObject { ["item_id"] = item.id, ["duration"] = duration },
        [QuorzelAPI.ON_SUCCESS_CALLBACK] = new QuorzelAPICallBack((_, _) =>
        {
            Analytics.SendEvent("PurchasedItem");
            SceneEssential.ReloadPlayer();
            onResponseReceived(true);
        }),
        [QuorzelAPI.ON_FAILURE_CALLBACK] = new QuorzelAPICallBack((HTTPResponse? _) => onResponseReceived(false)),
    });
}
