using SkiaSharp;

namespace Quorzel;

/// <summary>What the player's settings say about special offers.</summary>
public static class OffersHelper
{
    public static bool IsOfferQuantityBadgeEnabled() => SignedIn.Settings is { enable_super_offers_quantity_badge: true };

    public static bool IsOfferItemPreviewPurchaseBtnEnabled() =>
        SignedIn.Settings is { super_offer_item_preview_purchase_button_enabled: true };

    public static bool ShowFreeOfferLabel() => SignedIn.Settings is { super_offer_show_free_offer_label: true };

    /// <summary>Two colours: the usual ones where the settings have another number of them.</summary>
    public static SKColor[] GetFreeOfferGradientColor() =>
        Utilities.GradientUtils.GetGradientColor(
            SignedIn.Settings?.super_offer_free_offer_gradient_color is { Length: 2 } colors ? colors : DesignConsts.GradientPurple
        );
}
