using Newtonsoft.Json.Linq;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;
using Quorzel.Store;

namespace Quorzel;

/// <summary>Sells for real money, through the shop of the platform. Here: buying.</summary>
public sealed partial class Purchaser
{
    const string Loading = "loading_popup";

    static readonly PerRun<Purchaser> instance = new(() => new());

    /// <summary>One purchase at a time.</summary>
    bool isBuying;

    Purchaser() { }

    public static Purchaser Instance => instance.Value;

    /// <summary>A test brings its own.</summary>
    internal IPlatformShop Shop { get; set; } = new PracticeShop();

    /// <param name="offerID">Empty for none.</param>
    /// <param name="superOfferId">-1 for none.</param>
    /// <param name="piggyBankId">Of the tokens safe that is bought out.</param>
    /// <param name="onPurchaseSuccess">Takes the place of the message that it worked.</param>
    /// <param name="instantTokensPurchase">It was offered where tokens were missing.</param>
    public void PurchaseProduct(
        string productId,
        string? offerID = "",
        int superOfferId = -1,
        string? offerPromoCode = null,
        string? piggyBankId = null,
        Action? onPurchaseSuccess = null,
        bool instantTokensPurchase = false
    ) =>
        Check(productId, product =>
            Buy(
                product,
                null,
                CreatePurchaseArgs(offerID, superOfferId, offerPromoCode, piggyBankId, instantTokensPurchase),
                onPurchaseSuccess
            )
        );

    /// <summary>Goes over from one subscription to another, which begins at once.</summary>
    public void ChangeSubscription(string oldSubscription, string newSubscription) =>
        Check(newSubscription, product => Buy(product, products.GetValueOrDefault(oldSubscription), CreatePurchaseArgs(), null));

    public void RestorePurchases() =>
        Log.Info("RestorePurchases FAIL. Not supported on this platform. Current = " + DeviceHelper.APP_PLATFORM);

    /// <summary>Says why something cannot be bought.</summary>
    void Check(string productId, Action<ShopProduct> buy)
    {
        if (isBuying || SignedIn.User is not { } user)
            return;
        if (user.purchase_blocked)
            Refuse("purchases_banned", "purchaser.purchases_banned");
        else if (!products.TryGetValue(productId, out var product) || !product.IsAvailable)
            Tell("purchaser_error", I18n.T("Error:" + (IsInitialized() ? "ProductUnavailable" : IPlatformShop.Unavailable)));
        else if (user.check_fraud && IsOverLimit(user, product.Price))
            Refuse("purchase_error", "purchase_limit_error");
        else
            buy(product);
    }

    /// <summary>What the server is told of a purchase besides its receipt.</summary>
    internal static JObject CreatePurchaseArgs(
        string? offerID = "",
        int superOfferId = -1,
        string? offerPromoCode = null,
        string? piggyBankId = null,
        bool instantTokensPurchase = false
    )
    {
        var arguments = new JObject();
        if (!string.IsNullOrEmpty(offerID))
            arguments["offer_id"] = offerID;
        if (superOfferId != -1)
            arguments["super_offer_id"] = superOfferId;
        if (!string.IsNullOrEmpty(offerPromoCode))
            arguments["offer_promo_code"] = offerPromoCode;
        if (!string.IsNullOrEmpty(piggyBankId))
            arguments["piggy_bank_id"] = piggyBankId;
        arguments["device_id"] = DeviceHelper.GetUDID();
        arguments["instant_purchase"] = instantTokensPurchase;
        return arguments;
    }

    void Buy(ShopProduct product, ShopProduct? replaced, JObject arguments, Action? onPurchaseSuccess)
    {
        isBuying = true;
        var note = PurchaseNotes.Keep(arguments);
        PopupsScheduler.Show(
            new BasePopup(Loading)
            {
                TemplatePath = "LoadingPopup",
                CloseBackground = false,
                CloseButton = false,
            }
        );
        Shop.Buy(product, replaced, note, (purchase, error) =>
        {
            isBuying = false;
            PopupsScheduler.Dismiss(Loading);
            if (purchase is not null)
            {
                HandOver(purchase, onPurchaseSuccess);
                return;
            }
            // After an error it may have been paid all the same.
            if (error is null)
                PurchaseNotes.Forget(note);
            else
                TellOfFailure(product, error);
        });
    }

    static void TellOfFailure(ShopProduct product, string error)
    {
        QuorzelHandlers.VarduneLog(
            "purchase_product_failed",
            new()
            {
                ["product_store_id"] = product.Id,
                ["failure_reason"] = error,
                ["description"] = "",
            }
        );
        Tell("purchaser_error", I18n.T("Error:" + error));
    }

    /// <summary>The number of purchases counts only when it is exactly the limit.</summary>
    static bool IsOverLimit(User user, decimal price) =>
        UniduxWrapper.State.GetState<SettingsState>().consts?.app_consts is { } limits
        && (user.purchases_count == limits.purchases_count_limit || user.purchases_sum + Math.Ceiling(price) > limits.purchases_sum_limit);

    static void Refuse(string id, string term)
    {
        PopupsScheduler.DismissAll();
        Tell(id, I18n.T(term));
    }

    static void Tell(string id, string message) => PopupsScheduler.Show(new BasePopup(id) { Message = message });
}
