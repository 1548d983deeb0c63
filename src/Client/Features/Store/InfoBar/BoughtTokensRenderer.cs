/*
 * Plays the flight of bought tokens from the store tile to the balance, or just writes the new
 * amount when the icon or tile is not on screen or the change was no purchase.
 */
using Quorzel.Store;

namespace Quorzel;

/// <summary>The balance to which tokens fly that are bought on the screen.</summary>
sealed class BoughtTokensRenderer : TokensRenderer
{
    const double BeforeFlight = 0.25;

    public required Transform tokenIcon { get; init; }

    protected override void ShowChange(int oldValue, string? tokenChangeSource)
    {
        if (
            !tokenIcon.Object.IsActive
            || !ShouldPlayTokenPurchaseAnim(tokenChangeSource)
            || TokenItemUI.AttemptedPurchaseTokenItem.OrNull() is not { } tile
            || !tile.Object.IsActive
        )
        {
            UpdateTokensAmountUI();
            return;
        }
        // Cleared once taken, so that a later change does not fly from the same tile.
        TokenItemUI.AttemptedPurchaseTokenItem = null;
        var tier = Math.Clamp(tile.storeItemIndex, 0, TokenAnimator.HighestTier);
        TokenAnimator
            .PlayTokenPurchaseAnim(text, oldValue, tokensAmount, tile.tokensImage.Transform, tokenIcon, tier)
            .After(BeforeFlight)
            .OnComplete(UpdateTokensAmountUI);
    }
}
