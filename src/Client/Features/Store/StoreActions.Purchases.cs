using Newtonsoft.Json.Linq;
using Quorzel.Models;
using Quorzel.MyItems;
using Quorzel.Shared.UI.Popups;
using Quorzel.Shared.UI.Popups.Core;
using Quorzel.Store;

[assembly: AtLoad<Quorzel.StoreActions.Listening>]

namespace Quorzel;

public static partial class StoreActions
{
    /// <param name="duration">In days; none for ever.</param>
    /// <param name="customCallback">Takes the place of the message that thanks the player.</param>
    public static void PurchaseItem(Item item, float? duration, bool isEmote = false, Action? customCallback = null) =>
        Purchase(
            item,
            duration,
            answer =>
            {
                if (customCallback is null)
                    SuccessfulPurchaseCallback(answer, isEmote, item);
                else
                    customCallback();
                ForgetMyItems();
            },
            onFailure: null
        );

    /// <summary>Buys premium days with tokens.</summary>
    /// <param name="duration">In days; 1 is the free day that playing has earned.</param>
    public static void BecomeZorva(int duration)
    {
        var change = $"zorva_for_tokens {duration}";
        if (!PendingChanges.Begin(change))
            return;
        // Days travel as text.
        QuorzelHandlers.HTTPRequestHandler("zorva_for_tokens", "post", new JObject { ["duration"] = $"{duration}" }, (_, response) =>
        {
            PendingChanges.End(change);
            if (response is not { IsSuccess: true })
            {
                if (response is null)
                    CommonPopupsHelper.ShowMayBePaidPopup();
                else
                    CommonPopupsHelper.ShowSomethingWentWrongPopup();
                return;
            }
            GetStoreItems();
            PopupsScheduler.Dismiss(StoreGridController.CategoryPopup);
            var bought = I18n.T("store.popups.zorva.success_purchase", "AMOUNT", $"{duration}", count: duration);
            if (StoreHelper.TokensPurchaseConfirmationEnabled)
                CommonPopupsHelper.ShowSuccessfulTokensPurchasePopup(
                    "zorva_purchase_success",
                    I18n.T("store.store_items_tokens_purchase"),
                    bought,
                    () => PopupsScheduler.Dismiss()
                );
            else
                Thank("zorva_purchase_success", "success", bought, null);
        });
    }

    /// <summary>Takes the changed catalogue, and thanks the player.</summary>
    /// <param name="data">The answer to the purchase.</param>
    public static void SuccessfulPurchaseCallback(JObject data, bool isEmote, Item? item)
    {
        PopupsScheduler.DismissAll();
        if (Json.Read<StoreItems>(data["store_items"]) is { } catalogue)
            OnStoreItemsDeserialized(catalogue);
        if (isEmote)
            Thank("successful_asset_purchase", "success", I18n.T("store.emotes_items.purchase_success"), "store.tabs.my_emotes");
        else if (StoreHelper.TokensPurchaseConfirmationEnabled)
            CommonPopupsHelper.ShowSuccessfulTokensPurchasePopup(
                "purchase_item_popup_success",
                I18n.T("sidepanel.store"),
                null,
                OpenMyItems,
                item
            );
        else
            Thank("purchase_item_popup_success", "sidepanel.store", I18n.T("store.popups.purchase_success"), "store.tabs.my_items");
    }

    internal abstract class Listening : IAtLoad
    {
        public static void AtLoad() =>
            BoughtAtTable.Add(static answer =>
            {
                SuccessfulPurchaseCallback(answer, isEmote: false, item: null);
                ForgetMyItems();
            });
    }

    /// <summary>Has the next look at the inventory fetch it anew.</summary>
    static void ForgetMyItems() => UniduxWrapper.Dispatch(MyItemsReducer.ActionCreator.ClearReducer());

    /// <param name="button">Leads to the player's items; none for no button.</param>
    static void Thank(string id, string header, string message, string? button) =>
        PopupsScheduler.Show(
            button is null
                ? new BasePopup(id) { Header = I18n.T(header), Message = message }
                : Confirmation.Of(id, I18n.T(header), message, (button, OpenMyItems))
        );

    static void OpenMyItems()
    {
        if (MyItemsHelper.ShowMyItemsInsideProfile())
            MyItemsHelper.RedirectToMyItemsInProfile();
        else
            OurSceneManager.GoToStore(nameof(Store.MyItemsTab));
    }
}
