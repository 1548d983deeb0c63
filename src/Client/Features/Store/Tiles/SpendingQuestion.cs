using Quorzel.Shared.UI.Popups;

namespace Quorzel.Store;

/// <summary>Asks before tokens are spent, in the newer or the older way, as the server has chosen.</summary>
/// <param name="Context">What is bought: names the newer popup.</param>
/// <param name="OlderId">Names the older one.</param>
/// <param name="Term">What is asked.</param>
/// <param name="CostName">The price's place in it.</param>
sealed record SpendingQuestion(string Context, string OlderId, string Term, string CostName, int Cost)
{
    /// <summary>What else the text names.</summary>
    public Dictionary<string, string> Values { get; init; } = [];

    public long? Count { get; init; }

    /// <param name="source">Tells the place that wants to spend them.</param>
    /// <param name="buy">Called if the player has enough, and agrees.</param>
    public void Ask(string source, Action buy)
    {
        if (SignedIn.User is not { } user || user.game_tokens < Cost)
            CommonPopupsHelper.ShowNotEnoughTokensPopup(source, Cost);
        else if (StoreHelper.TokensPurchaseConfirmationEnabled)
            AskWithPrice(buy);
        else
            AskPlainly(buy);
    }

    void AskWithPrice(Action buy)
    {
        var cost = Cost.Grouped();
        var message = I18n.T(Term, new Dictionary<string, string>(Values) { [CostName] = cost }, count: Count);
        CommonPopupsHelper.ShowConfirmTokensPurchasePopup(Context, I18n.T("store.store_items_tokens_purchase"), message, cost, buy);
    }

    void AskPlainly(Action buy)
    {
        var values = new Dictionary<string, string>(Values);
        values.TryAdd(CostName, Cost.Grouped());
        Confirmation.AskToSpend(OlderId, I18n.T("are_you_sure"), I18n.T(Term, values, count: Count), ("confirm", buy), ("cancel", null));
    }
}
