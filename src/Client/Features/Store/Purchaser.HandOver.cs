using Newtonsoft.Json.Linq;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;
using Quorzel.Store;
using Quorzel.Store.Subscriptions;

namespace Quorzel;

// What was paid for is handed to the server, which credits it. Only then is it confirmed to the shop.
public sealed partial class Purchaser
{
    internal const string Crediting = "inapp_purchase_loading_popup";
    const double MostForBalance = 3;

    readonly Queue<(ShopPurchase Purchase, Action? OnSuccess)> paid = new();

    /// <summary>The purchase that the server is asked about.</summary>
    ShopPurchase? handed;

    /// <summary>Begins anew with each player: what the last one has asked for is not answered any more.</summary>
    internal void Open()
    {
        (hasOpened, handed, isInitializingProducts, isBuying) = (false, null, false, false);
        initQueue.Clear();
        paid.Clear();
        InitializeProducts(new List<Models.InAppStoreIdentifier>(), null);
    }

    void HandOver(ShopPurchase purchase, Action? onPurchaseSuccess)
    {
        if (purchase.Type == ProductType.Subscription && !SubscriptionsHelper.IsSubscriptionsPurchaseEnabled())
            return;
        if (
            handed?.TransactionId == purchase.TransactionId
            || paid.Any(waiting => waiting.Purchase.TransactionId == purchase.TransactionId)
        )
            return;
        paid.Enqueue((purchase, onPurchaseSuccess));
        HandOverNext();
    }

    void HandOverNext()
    {
        if (handed is not null || !paid.TryDequeue(out var next))
            return;
        handed = next.Purchase;
        if (handed.Type == ProductType.Subscription)
            HandOverSubscription(handed);
        else
            HandOverGoods(handed, next.OnSuccess);
    }

    /// <summary>What the server refuses stays unconfirmed, and comes again.</summary>
    void HandOverSubscription(ShopPurchase purchase) =>
        SubscriptionsActions.Subscribe(
            new()
            {
                ["receipt"] = purchase.Receipt,
                ["metadata"] = Describe(purchase),
                ["device_id"] = DeviceHelper.GetUDID(),
            },
            isTaken =>
            {
                if (handed != purchase)
                    return;
                handed = null;
                if (isTaken)
                {
                    PurchaseNotes.Forget(purchase.Note);
                    Shop.Confirm(purchase);
                }
                HandOverNext();
            }
        );

    void HandOverGoods(ShopPurchase purchase, Action? onPurchaseSuccess)
    {
        var (arguments, player) = (PurchaseNotes.Read(purchase.Note), SignedIn.User?.id);
        PopupsScheduler.Show(
            new BasePopup(Crediting)
            {
                TemplatePath = "LoadingPopup",
                CloseBackground = false,
                CloseButton = false,
            }
        );
        var body = new JObject { ["receipt"] = purchase.Receipt, ["metadata"] = Describe(purchase) };
        body.Merge(arguments);
        QuorzelHandlers.HTTPRequestHandler("api/v3/in_app_purchases/purchase", "post", body, (_, response) =>
        {
            // To its buyer it comes again.
            if (handed != purchase || player != SignedIn.User?.id)
                return;
            handed = null;
            if (response is { IsSuccess: true })
                Conclude(purchase, isNew: response.StatusCode == 201, onPurchaseSuccess);
            else
                PutOff(purchase, arguments);
            HandOverNext();
        });
    }

    void Conclude(ShopPurchase purchase, bool isNew, Action? onPurchaseSuccess)
    {
        PurchaseNotes.Forget(purchase.Note);
        Shop.Confirm(purchase);
        if (!isNew)
        {
            PopupsScheduler.Dismiss(Crediting);
            return;
        }
        if (products.TryGetValue(purchase.ProductId, out var product))
            Analytics.SendEvent(
                "InAppPurchase",
                new()
                {
                    ["name"] = product.Id,
                    ["price"] = product.Price,
                    ["currency"] = product.Currency,
                }
            );
        if (onPurchaseSuccess is null)
        {
            PopupsScheduler.Dismiss(Crediting);
            PopupsScheduler.Show(new BasePopup("inapp_success_purchase_popup") { TemplatePath = "Store/SuccessPurchasePopUp" });
            return;
        }
        onPurchaseSuccess();
        // The balance closes it when it changes; but it need not be in sight.
        Routines.Start(CloseLater());
    }

    static void PutOff(ShopPurchase purchase, JObject arguments)
    {
        const string id = "purchase_server_error";
        PurchaseNotes.MarkTried(purchase.Note, arguments);
        PopupsScheduler.Dismiss(Crediting);
        PopupsScheduler.Show(
            new BasePopup(id)
            {
                Message = I18n.T("store.purchase_server_error"),
                CloseBackground = false,
                CloseButton = false,
                Buttons = [new() { Title = I18n.T("confirm"), Callback = () => PopupsScheduler.Dismiss(id) }],
            }
        );
    }

    static IEnumerator<Wait> CloseLater()
    {
        yield return Wait.Seconds(MostForBalance);
        PopupsScheduler.Dismiss(Crediting);
    }

    JObject Describe(ShopPurchase purchase) =>
        products.TryGetValue(purchase.ProductId, out var product)
            ? new() { ["isoCurrencyCode"] = product.Currency, ["localizedPrice"] = product.Price }
            : [];
}
