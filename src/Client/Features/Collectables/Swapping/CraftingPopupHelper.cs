using Newtonsoft.Json.Linq;
using Quorzel.Collectables.Helpers;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;
using static Quorzel.Shared.UI.Popups.Core.PopupAnimation.PopupAnimationTween;

namespace Quorzel.Collectables;

sealed class CraftingPopupParameters
{
    public UserItemExchange? UserItemExchange { get; set; }
    public Collectable? SelectedCard { get; set; }
    public int DesiredItemId { get; set; }
    public List<int> ItemIdsToExchange { get; set; } = [];
    public int RemainingExchanges { get; set; }
    public int SilverTokensCost { get; set; }
}

/// <summary>The steps in which cards are swapped for another: which one, what for, a look at both, and a question.</summary>
static class CraftingPopupHelper
{
    const string Choice = "crafting_crafting_cards_drawer",
        Payment = "crafting_exchange_cards_drawer",
        Preview = "crafting_preview_popup";

    public static void ShowCraftingDrawer(UserItemExchange? exchange, Collectable? selectedCard) =>
        Show(Choice, "Crafting/CraftingCardsDrawer", new() { UserItemExchange = exchange, SelectedCard = selectedCard });

    public static void ShowCardsExchangeDrawer(UserItemExchange? exchange, Collectable selectedCard) =>
        Show(Payment, "Crafting/CraftingExchangeDrawer", new() { UserItemExchange = exchange, SelectedCard = selectedCard });

    public static void ShowCraftingPreviewPopup(
        UserItemExchange? exchange,
        int desiredItemId,
        List<int> itemIds,
        int remainingExchanges,
        int silverTokensCost
    ) =>
        Show(
            Preview,
            "Crafting/PreviewExchangeDrawer",
            new()
            {
                UserItemExchange = exchange,
                DesiredItemId = desiredItemId,
                ItemIdsToExchange = itemIds,
                RemainingExchanges = remainingExchanges,
                SilverTokensCost = silverTokensCost,
            }
        );

    public static void ShowCraftingConfirmationPopup(int desiredItemId, List<int> itemIds, int silverTokensCost, int remainingExchanges) =>
        PopupsScheduler.Show(
            new BasePopup<CraftingPopupParameters>("crafting_confirmation_popup")
            {
                TemplatePath = "Crafting/ExchangeConfirmationPopup",
                BlurBackground = true,
                OpenAnimation = new(None),
                DismissAnimation = new(None),
                Parameters = new()
                {
                    DesiredItemId = desiredItemId,
                    ItemIdsToExchange = itemIds,
                    RemainingExchanges = remainingExchanges,
                    SilverTokensCost = silverTokensCost,
                },
            }
        );

    public static void CloseCraftingDrawer() => PopupsScheduler.Dismiss(Choice);

    public static void CloseExchangeDrawer() => PopupsScheduler.Dismiss(Payment);

    public static void ClosePreviewExchangeDrawer() => PopupsScheduler.Dismiss(Preview);

    /// <param name="itemIdsToExchange">A card that is given twice is named twice.</param>
    public static void ExchangeItems(int desiredItemId, List<int> itemIdsToExchange)
    {
        var before = Owned(desiredItemId);
        QuorzelAPI.Ask(
            "post",
            "special_items_store/apply_item_exchange",
            new() { ["desired_item_id"] = desiredItemId, ["item_ids_to_pay"] = new JArray(itemIdsToExchange) },
            _ => Present(desiredItemId),
            () =>
            {
                // Only the answer was lost: whoever tried again would pay again.
                if (Owned(desiredItemId) > before)
                    Present(desiredItemId);
            }
        );
    }

    static int Owned(int card) => SignedIn.User?.collectables?.GetValueOrDefault(card) ?? 0;

    static void Present(int card)
    {
        PopupsScheduler.DismissAll();
        UniduxWrapper.Dispatch(CollectablesReducer.ActionCreator.UpdatePreviewItemCollection(null));
        var version = CollectablesHelper.GetAllCollectables().Find(known => known.id == card)?.item_version ?? 0;
        var bundle = new QuorzelBundle
        {
            items =
            [
                new()
                {
                    id = card,
                    mini_item = new() { id = card, item_version = version },
                },
            ],
        };
        QuorzelBundleClaimingPopup.Show(bundle, I18n.T("collectables.claim_moment"), withoutFading: true, static () => { });
    }

    static void Show(string id, string template, CraftingPopupParameters parameters) =>
        PopupsScheduler.Show(
            new BasePopup<CraftingPopupParameters>(id)
            {
                TemplatePath = template,
                BlurBackground = true,
                OpenAnimation = new(BottomUpChildContainer),
                DismissAnimation = new(TopDownChildContainer),
                Parameters = parameters,
            }
        );
}
