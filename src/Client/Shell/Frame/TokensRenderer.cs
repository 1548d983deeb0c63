using System.Globalization;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel;

/// <summary>Shows how many tokens the player has.</summary>
public sealed partial class TokensRenderer : SettingReducerRenderer
{
    const string InAppPurchaseLoadingPopupId = "inapp_purchase_loading_popup";

    public required TextLabel text { get; init; }

    /// <summary>Where tokens fly to; none for a balance that only changes.</summary>
    public Transform? tokenIcon { get; set; }

    int tokensAmount;

    public override void OnStateChanged(State state)
    {
        if (state.GetState<SettingsState>().user is { } user)
            UpdateTokensAmount(user.game_tokens, user.tokens_change_source);
    }

    void UpdateTokensAmount(int gameTokens, string? tokenChangeSource)
    {
        if (gameTokens != 0 && gameTokens == tokensAmount)
            return;
        var oldValue = tokensAmount;
        tokensAmount = gameTokens;
        // The purchase that it waits for has arrived.
        if (PopupsScheduler.ContainsPopup(InAppPurchaseLoadingPopupId))
            PopupsScheduler.Dismiss(InAppPurchaseLoadingPopupId);
        if (!TryFlyFromStore(oldValue, tokenChangeSource))
            UpdateTokensAmountUI();
    }

    void UpdateTokensAmountUI() => text.Text = tokensAmount.ToString("N0", CultureInfo.InvariantCulture);
}
