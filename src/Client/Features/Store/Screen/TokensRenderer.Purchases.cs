/*
 * Lets a bought heap of tokens fly from its tile to the balance, if the purchase was made in the
 * store and both ends are visible. On false nothing has been changed.
 */
using Quorzel.Store;

namespace Quorzel;

public sealed partial class TokensRenderer
{
    const double BeforeFlight = 0.25;

    /// <summary>Tokens that were bought on this screen fly here.</summary>
    public static bool ShouldPlayTokenPurchaseAnim(string? tokenChangeSource) =>
        OurSceneManager.GetActiveScene() == "Store" && "tokens_store_purchase".Equals(tokenChangeSource, StringComparison.OrdinalIgnoreCase);

    /// <returns>False if there is nowhere that they could fly from.</returns>
    bool TryFlyFromStore(int oldValue, string? tokenChangeSource)
    {
        if (tokenIcon == null || !tokenIcon.Object.IsActive || !ShouldPlayTokenPurchaseAnim(tokenChangeSource) || TokenItemUI.AttemptedPurchaseTokenItem.OrNull() is not { } tile || !tile.Object.IsActive)
            return false;
        // Forgotten before the flight starts, so one purchase cannot set off two.
        TokenItemUI.AttemptedPurchaseTokenItem = null;
        // The tile's index picks the tier: 7 becomes 5.
        var tier = Math.Clamp(tile.storeItemIndex, 0, TokenAnimator.HighestTier);
        // The balance's usual update follows when the flight is complete.
        TokenAnimator.PlayTokenPurchaseAnim(text, oldValue, tokensAmount, tile.tokensImage.Transform, tokenIcon, tier).After(BeforeFlight).OnComplete(UpdateTokensAmountUI);
        return true;
    }
}
