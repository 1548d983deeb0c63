/*
 * Shows a cue of the catalogue as a row of the store and picks the piece of the player's that it
 * stands for. Show is also called again whenever myItems changes, so a purchase, a repair or an
 * activation reaches the row through the store's state.
 */
using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.MyItems;

namespace Quorzel.Store;

/// <summary>A cue in the store. The one in use here is taken to every table.</summary>
sealed class PoolCueItemUI : CueRow, IRow<Item>
{
    public static SceneObject Build() =>
        Build(
            static (card, use, repair) =>
                new PoolCueItemUI
                {
                    Card = card,
                    Use = use,
                    RepairButton = repair,
                }
        );

    public void Show(Item item)
    {
        var owned = UniduxWrapper.State.GetState<StoreState>().myItems?.FindAll(owned => owned.item_id == item.id);
        // The active piece goes first, else the one with the most uses left: of two with 3 and 12,
        // the one with 12. No pieces give null, and the cue is for sale.
        var best = owned?.Find(static owned => owned.active) ?? owned?.MaxBy(static owned => owned.remaining_uses);
        Show(item, best, isOwned: best is not null, isInUse: best is { active: true });
    }

    protected override void WhenEnabled() =>
        UniduxWrapper.Follow(
            this,
            static state => state.GetState<StoreState>().myItems,
            _ =>
            {
                // The row may be enabled before it has been given a cue.
                if (currentItem is { } item)
                    Show(item);
            }
        );

    protected override void UseCue()
    {
        // Taken before the question, as Show may set another piece while the popup is open.
        var cue = userItem!.id;
        MyItemsHelper.ShowActionConfirmationPopup(
            [currentItem!.GetName()],
            [1],
            ItemActionConfirmationPopup.ItemAction.Activate,
            isConfirmed =>
            {
                if (isConfirmed)
                    MyItemsActions.ActivateItems([cue], null, static _ =>
                    {
                        UniduxWrapper.Dispatch(MyItemsReducer.ActionCreator.ClearReducer());
                        Reload();
                    });
            }
        );
    }
}
