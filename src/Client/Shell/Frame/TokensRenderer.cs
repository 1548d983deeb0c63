using System.Globalization;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel;

/// <summary>Shows how many tokens the player has.</summary>
public sealed class TokensRenderer : SettingReducerRenderer
{
    const string InAppPurchaseLoadingPopupId = "inapp_purchase_loading_popup";

    public required TextLabel text { get; init; }

    int tokensAmount;

    public override void OnStateChanged(State state)
    {
        if (state.GetState<SettingsState>().user is { } user)
            UpdateTokensAmount(user.game_tokens);
    }

    void UpdateTokensAmount(int gameTokens)
    {
        if (gameTokens != 0 && gameTokens == tokensAmount)
            return;
        tokensAmount = gameTokens;
        // The purchase that it waits for has arrived.
        if (PopupsScheduler.ContainsPopup(InAppPurchaseLoadingPopupId))
            PopupsScheduler.Dismiss(InAppPurchaseLoadingPopupId);
        text.Text = tokensAmount.ToString("N0", CultureInfo.InvariantCulture);
    }
}
