using Quorzel.Models;

namespace Quorzel;

// The backs that players have chosen for their cards.
public partial class CardsController
{
    const string Kind = "card_back";

    readonly List<string> backCards = [];
    string defaultBackCardName = "";
    Template? defaultBackCard;

    /// <summary>
    /// Gives all cards the back that a player has chosen, and the callback its name. That is at once: a design still
    /// to be loaded is seen when the callback comes again.
    /// </summary>
    public void CreateBackCard(MinUser? user, Action<string> callback) =>
        ItemsHelpers.GetActiveItem(user?.active_custom_items, Kind, item =>
        {
            if (item is null || ItemsHelpers.GetAssetName(item) is not { } name)
            {
                callback(defaultBackCardName);
                return;
            }
            if (!backCards.Contains(name))
                AddressableHelper.LoadAfterGameLoaded(name, item.applies_on, back => Add(name, item.applies_on, back, callback)).Forget();
            callback(name);
        });

    void Add(string name, string? appliesOn, Template? back, Action<string> callback)
    {
        if (IsDestroyed)
            return;
        if (!backCards.Contains(name))
        {
            foreach (var card in allCards)
                card.CreateBackCard(name, appliesOn, back);
            backCards.Add(name);
        }
        callback(name);
    }

    void LoadDefaultBack()
    {
        var item = SignedIn.User?.default_card_back;
        defaultBackCardName = item?.asset_name ?? "";
        defaultBackCard = AddressableHelper.LoadWaitForCompletion(defaultBackCardName, item?.applies_on ?? Kind);
        backCards.Add(defaultBackCardName);
    }

    void TakeDefaultBack(CardController card)
    {
        card.CreateBackCard(defaultBackCardName, Kind, defaultBackCard);
        card.ActiveCardBack = defaultBackCardName;
        card.CloseCard();
    }
}
