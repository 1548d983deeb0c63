[assembly: Quorzel.Entry<Quorzel.MyItems.MyItemsButton>(order: 10)]

namespace Quorzel.MyItems;

/// <summary>The way to the player's own items, from his own page.</summary>
sealed class MyItemsButton : PlayerAction
{
    public override bool IsOffered => IsMe && Resources.HasTemplate("MyItems/MyItemsCategories");

    public override string Icon => "packs";

    public override string Term => "my_items_categories_screen_title";

    /// <summary>The server tells only that there is something new.</summary>
    public override bool HasNews => MyItemsHelper.ShowMyItemsInsideProfile() && MyItemsHelper.ShowNewItemsNotification() && MyItemsHelper.UserHasNewItems();

    public override void Press()
    {
        Logging.LogMyItemsClicked();
        if (Popups.Parent is null)
        {
            MyItemsLBHelper.OpenMyItemsPopup();
            return;
        }
        if (MyItemsLBHelper.OpenMyItemsPopup(null, Popups.Parent, null, Close, Popups.Previews) is not { } view)
            return;
        Popups.Back = view.ExternalClose;
        Popups.Shown?.Invoke(view.Object);

        void Close()
        {
            Popups.Back = null;
            Popups.Closed?.Invoke();
        }
    }
}
