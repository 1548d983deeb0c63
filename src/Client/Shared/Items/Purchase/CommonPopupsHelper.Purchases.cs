using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Shared.UI.Popups;

public static partial class CommonPopupsHelper
{
    /// <param name="context">Where the tokens are to be spent: each place may ask once at a time.</param>
    public static void ShowConfirmTokensPurchasePopup(string context, string title, string message, string amount, Action? onBtnClicked) =>
        PopupsScheduler
            .Show<ConfirmItemPurchasePopup>(
                new BasePopup(context + "_confirm_purchase_popup") { TemplatePath = "Store/ConfirmItemPurchasePopup" }
            )
            .OrNull()
            ?.ConfirmPopUp(title, message, amount, onBtnClicked);

    public static void ShowSuccessfulTokensPurchasePopup(
        string context,
        string title,
        string? message,
        Action? onBtnClicked,
        Item? item = null
    ) =>
        PopupsScheduler
            .Show<ConfirmItemPurchasePopup>(
                new BasePopup(context)
                {
                    TemplatePath =
                        item?.applies_on == "special_moment" ? "Store/ConfirmSpecialMomentPurchasePopup" : "Store/ConfirmItemPurchasePopup",
                }
            )
            .OrNull()
            ?.PurchaseSuccessPopUp(title, message, onBtnClicked);
}
