using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel;

/// <summary>Shows how many tokens the player has.</summary>
public class TokensRenderer : SettingReducerRenderer
{
    const string InAppPurchaseLoadingPopupId = "inapp_purchase_loading_popup";

    public required TextLabel text { get; init; }

    protected int tokensAmount { get; private set; }

    public override void OnStateChanged(State state)
    {
        if (state.GetState<SettingsState>().user is { } user)
            UpdateTokensAmount(user.game_tokens, user.tokens_change_source);
    }

    /// <summary>Tokens that were bought on this screen fly to the balance above it.</summary>
    public static bool ShouldPlayTokenPurchaseAnim(string? tokenChangeSource) =>
        OurSceneManager.GetActiveScene() == "Store"
        && "tokens_store_purchase".Equals(tokenChangeSource, StringComparison.OrdinalIgnoreCase);

    /// <param name="tokenChangeSource">What has changed the amount, as the server calls it.</param>
    protected virtual void ShowChange(int oldValue, string? tokenChangeSource) => UpdateTokensAmountUI();

    protected void UpdateTokensAmountUI() => text.Text = tokensAmount.Grouped();

    void UpdateTokensAmount(int gameTokens, string? tokenChangeSource)
    {
        if (gameTokens != 0 && gameTokens == tokensAmount)
            return;
        var oldValue = tokensAmount;
        tokensAmount = gameTokens;
        // The purchase that it waits for has arrived.
        if (PopupsScheduler.ContainsPopup(InAppPurchaseLoadingPopupId))
            PopupsScheduler.Dismiss(InAppPurchaseLoadingPopupId);
        ShowChange(oldValue, tokenChangeSource);
    }
}
