using Quorzel.Models;

namespace Quorzel;

/// <summary>Loot boxes that can be won or bought tell what may be in them.</summary>
public static partial class ItemsHelpers
{
    /// <summary>Other items have nothing to tell.</summary>
    public static void ShowItemPreviewPopup(Item item)
    {
        if (item.applies_on == AppliesOn.LootBox)
            SharedEvents.LootBoxAsked.Raise(item);
    }

    /// <summary>Has a press there show what is in the item, if that is a loot box.</summary>
    public static void PreviewOnPress(SceneObject place, Item? item)
    {
        if (item?.applies_on != AppliesOn.LootBox)
            return;
        (place.Get<Graphic>() ?? place.Add(new Image { Color = SkiaSharp.SKColors.Transparent })).TakesRays = true;
        place.GetOrAdd<Button>().Clicked = new() { () => ShowItemPreviewPopup(item) };
    }
}
