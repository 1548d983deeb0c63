/*
 * Joins the card of a cue to its two buttons and decides what they do. Subclasses create the row
 * through Build and call Show, which keeps the item and the player's piece and sets up both
 * buttons. An owned cue leads to UseCue, which the subclass supplies; any other leads through
 * OfferToBuy to a purchase. After a purchase or a repair the player's things are fetched again.
 */
using System.Globalization;
using Quorzel.Interface;
using Quorzel.Models;

namespace Quorzel.Store;

/// <summary>A cue in a list, with what can be done with it: buy it, use it, have it repaired.</summary>
abstract class CueRow : Component
{
    public required CueContent Card { get; init; }
    public required GenericButton Use { get; init; }
    public required GenericButton RepairButton { get; init; }

    protected Item? currentItem { get; private set; }

    /// <summary>
    /// Can be null even for a cue that counts as owned, so a UseCue that reads it has to be sure of
    /// a piece.
    /// </summary>
    protected UserItem? userItem { get; private set; }

    /// <summary>
    /// The card and the buttons come first because a subclass has to be given them on creation, as
    /// they are required members.
    /// </summary>
    protected static SceneObject Build(Func<CueContent, GenericButton, GenericButton, CueRow> make)
    {
        var card = new CueContent("Cue");
        var (use, repair) = (Small("Use"), Small("Repair"));
        card.Actions.Children.Add(use);
        card.Actions.Children.Add(repair);
        card.Components.Add(make(card, use, repair));
        return card;
    }

    /// <param name="isOwned">Also without a piece of the player's own, such as the one that everybody has.</param>
    protected void Show(Item item, UserItem? owned, bool isOwned, bool isInUse, int? shotsLeft = null)
    {
        (currentItem, userItem) = (item, owned);
        Card.SetProfile(item, isOwned, owned, shotsLeft);
        Card.IsChosen = isInUse;
        if (isOwned)
        {
            // Sets each property of the button that OfferToBuy sets as well, since the same row
            // can turn from one state to the other, for example after a purchase.
            Use.Picture.Object.SetActive(false);
            Use.Surface = isInUse ? Theme.Buttons.Outline : Theme.Buttons.Green;
            Use.Component.SetText(I18n.T(isInUse ? "cues.in_use" : "cues.use"));
            Use.Component.OnClickAction(UseCue);
            Use.Interactable = !isInUse;
        }
        else
            OfferToBuy(item);
        var details = item.pool_cue_details;
        // With max_shots at 20, a piece with 20 left is not worn and one with 19 is. A given
        // shotsLeft goes before the piece's own count.
        var isWorn = owned is not null && details is { max_shots: > 0 } && (shotsLeft ?? owned.remaining_uses) < details.max_shots;
        RepairButton.Object.SetActive(isWorn);
        RepairButton.Component.SetText(ItemsHelpers.GetFormattedTokens(details?.repair_cost ?? 0));
        RepairButton.Component.OnClickAction(Repair);
    }

    protected abstract void UseCue();

    /// <summary>The list is drawn again once the player's things have come.</summary>
    protected static void Reload() => StoreActions.GetMyItems(null);

    protected virtual void Bought() => Reload();

    /// <summary>The place that not enough tokens are told of.</summary>
    protected virtual string Source => "BuyStoreItem";

    /// <summary>
    /// The piece cannot be missing here, as the button is shown only for a worn one, and that takes
    /// a piece.
    /// </summary>
    void Repair() => StoreActions.RepairItem(userItem!.id, static _ =>
        {
            UniduxWrapper.Dispatch(MyItemsReducer.ActionCreator.ClearReducer());
            Reload();
        });

    void OfferToBuy(Item item)
    {
        // Only the first offer counts: a duration above 0 makes the cue limited, while no offers,
        // or a first one of 0, leave it at its plain price.
        var isLimited = item.purchasable_durations_prices is [{ duration: > 0 }, ..];
        Use.Interactable = true;
        Use.Surface = Theme.Buttons.Play;
        Use.Picture.Object.SetActive(!isLimited);
        Use.Component.SetText(isLimited ? I18n.T("games.pool.store_limited_cue_preview") : (item.price ?? 0).Grouped());
        Use.Component.OnClickAction(() =>
        {
            // A cue for level 10 gives a player of level 8 only the message; from level 10 on it
            // can be bought. Without a user the level counts as 0.
            if (item.unlocked_at_level is { } level && level > (SignedIn.User?.level ?? 0))
                ToastMessage.ShowText(I18n.T("store.item.opens_at_level", "LEVEL", level.ToString(CultureInfo.InvariantCulture)));
            else if (isLimited)
                PoolLimitedCuePurchasePopup.Open(item);
            else
                Buy(item);
            // Comes after all three branches, so a click on a locked cue is logged too.
            StoreAnalytics.LogStoreItemClicked(item);
        });
    }

    void Buy(Item item)
    {
        // Sent before the question is put, so it also counts players who then decline.
        Analytics.SendEvent(
            "ConfirmItemPurchase",
            new()
            {
                ["item_id"] = item.id,
                ["item_name"] = item.name,
                ["applies_on"] = item.applies_on,
            }
        );
        // The purchase waits in the callback of Ask. Its duration is null because cues sold by
        // days take the way through PoolLimitedCuePurchasePopup.
        new SpendingQuestion(
            item.name ?? "",
            "store_item_cost_confirm",
            "store.item_confirmation_cost",
            "TOKENS",
            ItemsHelpers.GetItemStorePrice(item)
        )
        {
            Values = { ["ITEM"] = ItemsHelpers.TranslateItem(item) },
        }.Ask(Source, () => StoreActions.PurchaseItem(item, duration: null, customCallback: Bought));
    }

    static GenericButton Small(string name) =>
        new(name)
        {
            Type = Theme.ButtonS,
            Icon = "coin",
            IconSize = 32,
            Height = 72,
            Padding = new(8, 0),
            Spacing = 8,
        };
}
