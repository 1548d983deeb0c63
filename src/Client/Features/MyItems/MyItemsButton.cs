[assembly: Quorzel.Entry<Quorzel.MyItems.MyItemsButton>(order: 10)]

namespace Quorzel.MyItems;

/// <summary>The way to the player's own items, from his own page.</summary>
sealed class MyItemsButton : PlayerAction
{
    public override bool IsOffered => IsMe;

    public override string Icon => "packs";

    public override string Term => "my_items_categories_screen_title";

    /// <summary>The server tells only that there is something new.</summary>
    public override bool HasNews =>
        MyItemsHelper.ShowMyItemsInsideProfile() && MyItemsHelper.ShowNewItemsNotification() && MyItemsHelper.UserHasNewItems();

    public override void Press()
    {
        Logging.LogMyItemsClicked();
        if (Popups.Parent is null)
        {
            MyItemsLBHelper.OpenMyItemsPopup();
            return;
        }
        if (MyItemsLBHelper.OpenMyItemsPopup(null, Popups.Parent, Popups.Shown, Close) is { } view)
            Popups.Back = view.ExternalClose;

        void Close()
        {
            Popups.Back = null;
            Popups.Closed?.Invoke();
        }
    }
}
