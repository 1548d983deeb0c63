/*
 * Tells the player that he has too few game tokens, in one of two popups chosen by a setting: an
 * instant purchase template that is given the shortfall, or a message whose button leads to the
 * store. The attempt is logged first, and either popup carries the same source and context data.
 */
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Shared.UI.Popups;

public static partial class CommonPopupsHelper
{
    const string InstantPurchaseTemplate = "Store/TokensInstantBuyPopUp";

    /// <param name="source">The place that wanted to spend the tokens.</param>
    /// <param name="varduneContextData">Is told to the monitoring service with the popup.</param>
    public static void ShowNotEnoughTokensPopup(string source, int modulePrice, Dictionary<string, string>? varduneContextData = null)
    {
        StoreAnalytics.LogNoEnoughTokens(source);
        var parameters = new PopupParams().Set("Source", source).Set("VarduneContextData", varduneContextData ?? []);
        // With a modulePrice of 500 and 120 tokens held, RequiredTokens is 380. Without a user the
        // balance counts as 0, so the whole price is required.
        PopupsScheduler.Show(
            SignedIn.Settings is { show_instant_purchase_popup: true }
                ? new BasePopup("instant_purchase_popup")
                {
                    TemplatePath = InstantPurchaseTemplate,
                    Parameters = parameters.Set("RequiredTokens", modulePrice - (SignedIn.User?.game_tokens ?? 0)),
                }
                : new BasePopup("not_enough_tokens")
                {
                    Title = I18n.T("competitions_msgs.tokens_error_title"),
                    Message = I18n.T("competitions_msgs.game_tokens_error"),
                    Buttons = [Button("competitions_msgs.buy_more_tokens", () =>
                        {
                            // Closes every popup and not just this one, before the store scene is
                            // entered.
                            PopupsScheduler.DismissAll();
                            OurSceneManager.GoToStore("tokens");
                        })],
                    Parameters = parameters,
                }
        );
    }
}
