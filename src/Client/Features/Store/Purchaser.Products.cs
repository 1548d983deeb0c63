using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;
using Quorzel.Store;

[assembly: Quorzel.Entry<Quorzel.OpenShop>]

namespace Quorzel;

// Which products there are, and what they cost. Screens ask one after the other.
public sealed partial class Purchaser
{
    readonly Queue<(List<InAppStoreIdentifier> Idents, Action<JProduct[]>? Callback)> initQueue = new();

    /// <summary>All that was ever asked for, each with the type that it was asked for with first.</summary>
    readonly Dictionary<string, InAppStoreIdentifier> cachedProducts = [];

    readonly Dictionary<string, ShopProduct> products = [];

    bool isInitializingProducts,
        isPurchasingAvailable,
        hasOpened;

    public bool PurchasingIsAvailable() => isPurchasingAvailable;

    public bool IsInitialized() => hasOpened;

    /// <summary>Asks for the prices of products that can be bought again and again.</summary>
    /// <param name="callback">Takes all products known by then; not called without a shop.</param>
    public void InitializeProducts(string[] products, Action<JProduct[]>? callback) =>
        InitializeProducts([.. products.Select(static id => new InAppStoreIdentifier(id, InAppStoreIdentifier.Type.Consumable))], callback);

    public void InitializeSubscriptions(string[] subscriptions, Action<JProduct[]>? callback) =>
        InitializeProducts(
            [.. subscriptions.Select(static id => new InAppStoreIdentifier(id, InAppStoreIdentifier.Type.Subscription))],
            callback
        );

    public void InitializeProducts(List<InAppStoreIdentifier> idents, Action<JProduct[]>? callback)
    {
        initQueue.Enqueue((idents, callback));
        ProcessQueue();
    }

    void ProcessQueue()
    {
        if (isInitializingProducts || !initQueue.TryDequeue(out var request))
            return;
        isInitializingProducts = true;
        foreach (var ident in request.Idents)
        {
            if (!string.IsNullOrEmpty(ident.identifier))
                cachedProducts.TryAdd(ident.identifier, ident);
        }
        if (hasOpened && SignedIn.Settings is { cache_in_app_store_idents: true } && cachedProducts.Keys.All(products.ContainsKey))
            Finish(request.Callback);
        else
            Shop.Find(cachedProducts.Values, (found, error) => Take(found, error, request.Callback));
    }

    void Take(IReadOnlyList<ShopProduct> found, string? error, Action<JProduct[]>? callback)
    {
        if (error is not null)
        {
            OnInitializeFailed(error);
            return;
        }
        foreach (var product in found)
        {
            products[product.Id] = product;
            if (!product.IsAvailable)
                QuorzelHandlers.VarduneLog("initialize_product_failed", new() { ["product"] = product.Id });
        }
        isPurchasingAvailable = true;
        var isFirst = !hasOpened;
        hasOpened = true;
        Finish(callback);
        if (isFirst)
            Routines.Start(Redeliver());
    }

    /// <summary>The new balance comes over the socket.</summary>
    IEnumerator<Wait> Redeliver()
    {
        while (OurWebSocket.Instance is not { IsOpen: true })
            yield return Wait.NextFrame;
        Shop.FindUnconfirmed(purchases => purchases.ToList().ForEach(purchase => HandOver(purchase, null)));
    }

    void Finish(Action<JProduct[]>? callback)
    {
        Guard.Run(
            static given => given.callback?.Invoke(given.all),
            (
                callback,
                all: products
                    .Values.Select(static product =>
                        JProduct.Of(product.Id, product.Type, product.PriceText, product.Price, product.IsAvailable)
                    )
                    .ToArray()
            )
        );
        isInitializingProducts = false;
        ProcessQueue();
    }

    /// <summary>Where there is no shop, prices in money hide, and nobody is told.</summary>
    void OnInitializeFailed(string reason)
    {
        QuorzelHandlers.VarduneLog("initialize_purchaser_failed", new() { ["failure_reason"] = reason });
        isPurchasingAvailable = reason != IPlatformShop.Unavailable;
        if (isPurchasingAvailable)
            PopupsScheduler.Show(new BasePopup("purchaser_init_error") { Message = "Error:" + reason });
        StoreActions.UpdateProductsPrice([]);
        isInitializingProducts = false;
        ProcessQueue();
    }
}

/// <summary>What was paid for and never arrived comes now.</summary>
sealed class OpenShop : AfterSignIn
{
    public override void Run() => Purchaser.Instance.Open();
}
