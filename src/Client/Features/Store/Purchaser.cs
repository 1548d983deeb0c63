using Quorzel.Models;

namespace Quorzel;

/// <summary>Sells for real money. There is no shop yet, so nothing is ever for sale.</summary>
public sealed class Purchaser
{
    static readonly PerRun<Purchaser> instance = new(() => new());

    Purchaser() { }

    public static Purchaser Instance => instance.Value;

    public bool PurchasingIsAvailable() => false;

    public bool IsInitialized() => false;

    /// <summary>Asks for the prices of products that can be bought again and again.</summary>
    /// <param name="callback">Takes all products known by then; not called without a shop.</param>
    public void InitializeProducts(string[] products, Action<JProduct[]>? callback) => NotYet.Say("Asking for prices in real money");

    public void InitializeProducts(List<InAppStoreIdentifier> idents, Action<JProduct[]>? callback) => NotYet.Say("Asking for prices in real money");

    public void InitializeSubscriptions(string[] subscriptions, Action<JProduct[]>? callback) => NotYet.Say("Asking for the prices of subscriptions");

    /// <param name="offerID">Empty for none.</param>
    /// <param name="superOfferId">-1 for none.</param>
    /// <param name="piggyBankId">Of the tokens safe that is bought out.</param>
    /// <param name="onPurchaseSuccess">Takes the place of the message that it worked.</param>
    /// <param name="instantTokensPurchase">It was offered where tokens were missing.</param>
    public void PurchaseProduct(string productId, string? offerID = "", int superOfferId = -1, string? offerPromoCode = null, string? piggyBankId = null,
        Action? onPurchaseSuccess = null, bool instantTokensPurchase = false) => NotYet.Tell("Buying for real money");

    public void RestorePurchases() => NotYet.Tell("Restoring purchases");

    public void ChangeSubscription(string oldSubscription, string newSubscription, string subscriptionName) => NotYet.Tell("Changing a subscription");
}
