using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;
using Quorzel.Store;

namespace Quorzel;

public static partial class ItemsHelpers
{
    /// <param name="duration">In days; none for ever.</param>
    /// <param name="cost">In tokens.</param>
    public static void BuyItem(Item item, float? duration, int cost) =>
        new SpendingQuestion(item.name ?? "", "store_confirm_purchase", "store.item_confirmation_cost", "TOKENS", cost)
        {
            Values = { ["ITEM"] = TranslateItem(item) },
        }.Ask("BuyStoreItem", () =>
        {
            StoreActions.PurchaseItem(item, duration);
            PopupsScheduler.DismissAll();
        });

    /// <summary>In tokens, for so many days: the longer, the less for each.</summary>
    public static int GetPriceForDays(Item item, float days)
    {
        var discounts = UniduxWrapper.State.GetState<SettingsState>().consts?.app_consts?.club_store_items_duration;
        var discount = discounts?.GetValueOrDefault(days) ?? 0;
        return (int)MathF.Ceiling((1 - discount) * (days * (item.price ?? 1)));
    }
}
