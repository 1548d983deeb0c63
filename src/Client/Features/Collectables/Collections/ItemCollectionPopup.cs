/*
 * Follows one collection in the store and draws a level of it, with its item, cards and actions.
 * OnPopupLoaded asks for the collection, FollowCollection sees it arrive in the store, and
 * ReRender picks the level and fetches its item, after which the header and the body are drawn.
 * Changes in what the player owns take the shorter way through RenderAgain, which redraws the body
 * and the actions alone. The field shown holds the zero-based index of the level on display and is
 * shared by both ways.
 */
using System.Globalization;
using Quorzel.Collectables.Helpers;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Collectables;

/// <summary>
/// One collection of the player's: the item of each level, the cards and silver tokens that it takes, and what can be done
/// with it now.
/// </summary>
partial class ItemCollectionPopup : PopupRenderer<ItemCollectionPopupParameters>
{
    /// <summary>
    /// While wanted is -1, FollowCollection accepts whichever collection the store holds;
    /// OnPopupLoaded narrows it to one id.
    /// </summary>
    int wanted = -1,
        shown;
    /// <summary>
    /// Marks the latest request for an item. Each ReRender puts a new object here, so an answer to
    /// an earlier one can be told apart and dropped.
    /// </summary>
    object? request;

    protected ItemCollection? currentItemCollection { get; private set; }

    protected static IReadOnlyDictionary<int, int> Owned => SignedIn.User?.collectables ?? [];

    public override void OnPopupLoaded(ItemCollectionPopupParameters parameters)
    {
        wanted = parameters.CollectionId;
        CollectablesActions.GetItemCollection(wanted);
    }

    protected override void WhenCreated()
    {
        // While the button is held the cards animate; letting go calls the same method with
        // restart set. Held hands over to Consume.
        actions.Holding = isHeld => requiredCards.AnimateRequiredCollectables(restart: !isHeld, 1.5f);
        actions.Held = Consume;
    }

    protected override void WhenEnabled()
    {
        FollowCollection();
        // Cards may come while it is open, and silver tokens too.
        UniduxWrapper.Follow(
            this,
            static _ => (SignedIn.User?.collectables, SignedIn.User?.silver_tokens, SignedIn.User?.active_custom_items),
            _ => RenderAgain()
        );
    }

    /// <summary>
    /// Empties the preview, so that the next popup does not start from this collection while its
    /// own is still on the way.
    /// </summary>
    protected override void WhenDestroyed() => UniduxWrapper.Dispatch(CollectablesReducer.ActionCreator.UpdatePreviewItemCollection(null));

    protected virtual void FollowCollection() => CollectablesReducer.On(this, state =>
        {
            // Draws when nothing is shown yet or when the player's level number has changed.
            // Another copy with the same number is ignored, so someone who has browsed to a
            // different level with the arrows is not thrown back.
            if (
                state.GetState<CollectablesState>().previewItemCollection is { } preview
                && (wanted == -1 || preview.id == wanted)
                && (currentItemCollection is null || preview.current_level_number != currentItemCollection.current_level_number)
            )
                ReRender(preview, -1);
        });

    /// <summary>The player has something else than before.</summary>
    protected virtual void RenderAgain()
    {
        // Before the first item is there nothing needs refreshing: the pending callback of
        // ReRender will read the balances as they are by then.
        if (currentItemCollection is { } collection && content.ActiveSelf)
            RenderBodyAndActions(collection, shown);
    }

    /// <param name="customLevel">To be looked at; -1 for the player's own.</param>
    protected void ReRender(ItemCollection collection, int customLevel)
    {
        // Set before the item is asked for, so that the store handing over the same level number
        // again does not start a second request.
        currentItemCollection = collection;
        // Undoes the fade of Consume when the new level arrives.
        fade.Alpha = 1;
        // Keeps the index within the list: with five levels it lies between 0 and 4, and a missing
        // list counts as one level, which gives 0.
        shown = Math.Clamp(
            CollectablesHelper.GetCurrentLevelIndex(
                customLevel == -1 ? collection.current_level_number : customLevel,
                collection.number_of_levels
            ),
            0,
            (collection.levels?.Count ?? 1) - 1
        );
        // The index is copied along with the marker, because shown may have moved on by the time
        // the item comes.
        var (mine, level) = (request = new(), shown);
        ItemsHelpers.GetItem(collection.levels?.ElementAtOrDefault(level)?.item, item =>
        {
            // Drops an answer that comes after the popup is destroyed or after a later ReRender.
            // With no item, what is on screen stays, at first the skeleton.
            if (this == null || request != mine || item is null)
                return;
            RenderHeader(item, collection, level);
            RenderBodyAndActions(collection, level);
        });
    }

    protected virtual void RenderHeader(Item item, ItemCollection collection, int level)
    {
        RenderSkeleton(loaded: true);
        itemName.Text = I18n.T(collection.name ?? "");
        // The index counts from zero and the label from one, so index 0 reads as level 1.
        itemLevel.Text = I18n.T("collectables_level", "VALUE", " " + (level + 1).ToString(CultureInfo.InvariantCulture));
        stage.Render(item);
        cuePerks.Render(item, collection.cue_attributes_exceeded_limit);
        levelView.RenderLevels(level, collection);
        RenderPreviousAndNextButtons(collection, level);
    }

    protected virtual void RenderPreviousAndNextButtons(ItemCollection collection, int level)
    {
        stage.ShowArrows(level, collection.number_of_levels);
        // The handlers carry this collection and this index, so they have to be set again with
        // each level. ShowArrows hides the arrow that would lead past either end.
        stage.Next.Component.OnClickWithNoThrottle(() => ReRender(collection, level + 1));
        stage.Previous.Component.OnClickWithNoThrottle(() => ReRender(collection, level - 1));
    }

    protected virtual void RenderBodyAndActions(ItemCollection collection, int index)
    {
        var level = collection.levels![index];
        stage.RenderState(CollectablesHelper.GetCurrentCollectionState(collection, index));
        RenderCollectables(level.RequiredCards, level.claimed);
        RenderActionButtons(collection, index);
    }

    protected virtual void RenderActionButtons(ItemCollection collection, int index) => actions.Render(collection, index);

    protected void RenderCollectables(Dictionary<int, int> required, bool isClaimed)
    {
        // The dictionary maps a card's id to how many are needed, so { 7: 2, 9: 3 } makes a sum of
        // 5. A claimed level shows 5 of 5 whatever the player holds now, since claiming used the
        // cards up.
        var sum = required.Values.Sum();
        numberOfCollectablesText.Text = RequiredCards.Count(
            isClaimed ? sum : CollectablesHelper.GetNumberOfOwnedCollectablesFromRequired(SignedIn.User?.collectables, required),
            sum
        );
        requiredCards.Render(required, Owned, isClaimed, static () => { });
    }

    protected void RenderSkeleton(bool loaded)
    {
        skeleton.SetActive(!loaded);
        content.SetActive(loaded);
    }

    /// <summary>The cards are used up, and the next level is asked for. Refused, all is there again.</summary>
    void Consume(Level level) =>
        requiredCards.AnimateCollectablesConsumption(() =>
            fade.FadeTo(0, 0.2)
                .OnComplete(() => CollectablesActions.AdvanceItemCollectionLevel(level.id, () =>
                    {
                        // Reached after three steps that each wait for the one before: the cards'
                        // animation, the fade to 0 and the request. The popup may have been closed
                        // in the meantime.
                        if (this == null)
                            return;
                        // If the level number has changed, FollowCollection redraws and ReRender
                        // restores the alpha by itself. If it has not, FollowCollection does
                        // nothing, and without this the panel would stay invisible.
                        fade.FadeTo(1, 0.2);
                        RenderAgain();
                    }))
        );
}
