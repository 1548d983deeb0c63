using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.MyItems;

public sealed class MyItemsCategoriesParameters
{
    /// <summary>It stands inside a profile.</summary>
    public bool CompactView { get; set; }
    public Transform? PreviewContentParent { get; set; }
    public Action? ShowAction { get; set; }
    public Action? DismissAction { get; set; }
}

/// <summary>The player's inventory, by kinds of items.</summary>
public sealed class MyItemsCategories : PopupRenderer<MyItemsCategoriesParameters>
{
    /// <summary>Closes what is open in it, else the inventory itself.</summary>
    public void ExternalClose() => MyItemsLBHelper.DismissMyItemsPopup();
}
