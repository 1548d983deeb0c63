using Quorzel.Collectables.Helpers;

[assembly: Template<Quorzel.Collectables.LootBoxesDrawer>("Prefabs/Popups/Collectables/LootBoxDrawerPopup")]

namespace Quorzel.Collectables;

/// <summary>No slot takes the box. They are only shown.</summary>
sealed class LootBoxesDrawer : LootBoxDrawerPopup, ITemplate
{
    protected override string PopupId => CollectablesPopupsHelper.StaticDrawer;

    public static SceneObject Build() => Build(new LootBoxesDrawer());

    public override void OnPopupLoaded(LootBoxesDrawerParameters parameters)
    {
        var (drawer, isFull) = (parameters.LootBoxDrawer, parameters.SlotsAreFull);
        foreach (var slot in drawer?.Slots ?? [])
            slot.ReadyOnly = true;
        Strip.Show(drawer?.Slots ?? []);
        LoadIncomingLootboxSkin(isFull ? drawer?.LootBox : drawer?.Slot?.LootBox, null, AnimateDrawer);
        AnimateLootBox(1, drawer?.Slot, isFull);
    }
}
