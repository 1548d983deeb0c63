using System.Globalization;
using System.Security.Cryptography;

namespace Quorzel;

/// <summary>What the player's settings say about the store.</summary>
public static class StoreHelper
{
    /// <summary>The button that confirms a purchase says "confirm".</summary>
    public static bool TokensConfirmPurchaseBtn => SignedIn.Settings is { purchase_by_tokens_popup_confirm_btn: true };

    /// <summary>The button that confirms a purchase says the price.</summary>
    public static bool TokensConfirmPurchaseTokensBtn => SignedIn.Settings is { purchase_by_tokens_popup_tokens_btn: true };

    /// <summary>Players are asked before tokens are spent.</summary>
    public static bool TokensPurchaseConfirmationEnabled => TokensConfirmPurchaseBtn || TokensConfirmPurchaseTokensBtn;

    /// <summary>What follows a purchase has a button that leads on.</summary>
    public static bool TokensPurchaseShowActionBtn => SignedIn.Settings is { purchase_by_tokens_popup_back_to_store_btn: true };

    public static bool IsGridLayoutEnabled => SignedIn.Settings is { store_grid_layout: true };

    public static bool IsTokensOutsideShop => SignedIn.Settings is { store_tokens_outside_shop: true };

    public static bool IsEmotesHidden => SignedIn.Settings is { hide_emotes_tab: true };

    public static bool IsProfileViewsHidden => SignedIn.Settings is { hide_profile_views_category: true };

    /// <summary>The moment and a number that nobody guesses.</summary>
    public static string GetUniqueRequestID =>
        Time.Now.ToString("yyyyMMddhhmmssfff", CultureInfo.InvariantCulture)
        + BitConverter.ToDouble(RandomNumberGenerator.GetBytes(sizeof(double))).ToString(CultureInfo.InvariantCulture);
}
