/*
 * Shows a collection as a card in a list, with its title, level, progress and item picture. Init
 * fills in what is known at once and fetches the item afterwards, while WhenEnabled keeps the
 * progress bar in step with the player's cards. The collection on display lives in Card.Shown,
 * which both the late item and the card updates consult. The two derived classes reuse this flow
 * and change the card's shape, the title's length or the item that is drawn.
 */
using System.Globalization;
using Quorzel.Collectables.Helpers;
using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.MyItems;

namespace Quorzel.Collectables;

/// <summary>A collection among others: the item that one works towards, and how far one has come.</summary>
class ItemCollectionUI : Component, IRow<ItemCollection>
{
    public CollectionCard Card { get; init; } = null!;

    /// <summary>Whatever the next level takes will be lent.</summary>
    public bool IsPaidFor { get; set; }

    /// <summary>
    /// The number of characters handed to GetShortendTitle; larger cards override it to allow more.
    /// </summary>
    protected virtual int TitleLength => 18;

    public static SceneObject Build() => CollectionCard.Row(card => new ItemCollectionUI { Card = card });

    public void Show(ItemCollection item) => Init(item);

    /// <param name="onClickAction">In place of the collection's popup.</param>
    public void Init(ItemCollection? itemCollection, Action? onClickAction = null)
    {
        if (itemCollection is null)
            return;
        // A row may be reused for another collection, whose picture must not linger. For a newer
        // copy of the same collection the old picture stays until the new one is ready, which
        // avoids a flicker.
        if (Card.Shown?.id != itemCollection.id)
            Card.Clear();
        // Has to be set before the item is requested, because the callback compares against it.
        Card.Shown = itemCollection;
        RenderTextTitles(itemCollection);
        RenderProgressBar(itemCollection);
        // A new event replaces the old one, so a reused card opens just the collection it shows
        // now and does not collect a handler from each Init.
        Card.Button.Clicked = new() { onClickAction ?? (() => CollectablesPopupsHelper.ShowItemCollectionPopup(itemCollection)) };
        ItemsHelpers.GetItem(ShownItem(itemCollection), item =>
        {
            // The card may show another by now.
            if (this != null && Card.Shown == itemCollection && item is not null)
                Render(itemCollection, item);
        });
    }

    // Cards may come while it is on display.
    protected override void WhenEnabled() =>
        UniduxWrapper.Follow(
            this,
            static _ => SignedIn.User?.collectables,
            _ =>
            {
                // Titles and picture do not depend on the cards owned, so the bar alone is drawn
                // again.
                if (Card.Shown is { } shown)
                    RenderProgressBar(shown);
            }
        );

    /// <summary>Before anything is unlocked, one sees what all leads to.</summary>
    protected virtual MiniItem? ShownItem(ItemCollection collection) =>
        collection.current_level_number == 0 ? collection.levels?.LastOrDefault()?.item : collection.current_level?.item;

    /// <summary>
    /// Called once the item is there and still belongs to the card; a derived class adds here what
    /// else it draws from the item.
    /// </summary>
    protected virtual void Render(ItemCollection collection, Item item) => Card.Render(item);

    void RenderTextTitles(ItemCollection collection)
    {
        Card.Title.Text = MyItemsHelper.GetShortendTitle(I18n.T(collection.name ?? ""), TitleLength)!;
        // Nothing unlocked yet gives the total number of levels. Otherwise it names the level
        // being worked towards, held at the last: of five levels, number 2 shows 3, and number 5
        // shows 5 instead of 6.
        Card.Level.Text =
            collection.current_level_number == 0
                ? I18n.T("collectables.levels_label", "LEVELS", collection.number_of_levels.ToString(CultureInfo.InvariantCulture))
                : I18n.T(
                    "collectables.level_number_shortened",
                    "LEVEL",
                    Math.Clamp(collection.current_level_number + 1, 0, collection.number_of_levels).ToString(CultureInfo.InvariantCulture)
                );
    }

    void RenderProgressBar(ItemCollection collection)
    {
        // Without a current level there is nothing to collect, and the progress is 0 of 0.
        var required = collection.current_level?.RequiredCards ?? [];
        // When IsPaidFor is set the owned count equals the total, so the bar is full whatever the
        // player holds. The flag is read here and not watched, so it must be set before the card
        // is drawn.
        var (owned, total) = (
            IsPaidFor
                ? required.Values.Sum()
                : CollectablesHelper.GetNumberOfOwnedCollectablesFromRequired(SignedIn.User?.collectables, required),
            required.Values.Sum()
        );
        // The level number counts the levels reached, so the collection is complete when it equals
        // their total: 5 of 5.
        var isComplete = collection.current_level_number >= collection.number_of_levels;
        Card.RenderProgress(owned, total, isStarted: collection.current_level_number > 0, isComplete);
    }
}

/// <summary>The larger card of those that stand at the head of a season.</summary>
sealed class FeaturedItemCollection : ItemCollectionUI, IRow<ItemCollection>
{
    protected override int TitleLength => 22;

    /// <summary>
    /// Hides the Build of the base class, which would create a plain row; being static, it is
    /// chosen by the type named in the call.
    /// </summary>
    public static new SceneObject Build() => CollectionCard.Tile(card => new FeaturedItemCollection { Card = card });
}

/// <summary>The card of a cue, with what the cue does.</summary>
sealed class PoolItemCollectionUI : ItemCollectionUI, IRow<ItemCollection>
{
    public CollectableCuePerks cuePerks { get; init; } = null!;

    public static new SceneObject Build()
    {
        // The same perks instance goes into the tree and into the component, so that what Render
        // writes appears on the card.
        var perks = new CollectableCuePerks();
        return CollectionCard.LongRow(
            card => new PoolItemCollectionUI { Card = card, cuePerks = perks },
            perks,
            CollectableCuePerks.Height
        );
    }

    /// <summary>
    /// Unlike the base class, this does not jump ahead to the last level's item when nothing is
    /// unlocked, so picture and perks belong to the level being worked towards.
    /// </summary>
    protected override MiniItem? ShownItem(ItemCollection collection) => collection.current_level?.item;

    protected override void Render(ItemCollection collection, Item item)
    {
        base.Render(collection, item);
        // An item without cue details gets its picture from the base class and nothing more.
        if (item.pool_cue_details is not null)
            cuePerks.Render(item, collection.cue_attributes_exceeded_limit);
    }
}
