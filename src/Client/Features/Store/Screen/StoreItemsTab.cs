/*
 * Enters the main tab among the store's tabs, with its class name as key and StoreGridController's
 * tree as content.
 */
[assembly: Quorzel.Entry<Quorzel.Store.StoreItemsTab>]

namespace Quorzel.Store;

/// <summary>What the store sells.</summary>
sealed class StoreItemsTab : StoreTab
{
    public override string Key => nameof(StoreItemsTab);

    public override string Term => "sidepanel.store";

    public override SceneObject Build() => StoreGridController.Build();
}
