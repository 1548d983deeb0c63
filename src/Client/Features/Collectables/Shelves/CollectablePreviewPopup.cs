/*
 * Shows a single collection in a popup, using the same item that stands on the shelves. Build
 * makes the item and hands it to the renderer, and OnPopupLoaded fills it once the parameters are
 * known. One Build serves the upright and the landscape template.
 */
using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.Collectables.CollectablePreviewPopup>("CollectablePreview")]
[assembly: Template<Quorzel.Collectables.CollectablePreviewPopup>("CollectablePreviewLandscape")]

namespace Quorzel.Collectables;

public sealed class CollectablePreviewPopupParameters
{
    public ItemCollection? Collection { get; set; }
}

/// <summary>One collection of somebody's, to be looked at.</summary>
sealed class CollectablePreviewPopup : PopupRenderer<CollectablePreviewPopupParameters>, ITemplate
{
    const float Scale = 1.6f;

    public required CollectablesShelfItem ShelfItem { get; init; }

    public static SceneObject Build()
    {
        var item = new CollectablesShelfItem();
        item.Transform.LocalScale = new(Scale);
        var frame = new SceneObject("Frame")
        {
            Components = { new LayoutElement { PreferredHeight = CollectablesShelfItem.Height * Scale } },
            Children = { item },
        };
        item.Transform.Size = new(CollectablesShelfItem.Height);
        // The item makes its Levels but does not take them in as a child, so the panel has to
        // place them; otherwise stars and rarity would not appear.
        return new PopupPanel("Preview", null, Theme.TablePopupWidth)
        {
            Components = { new CollectablePreviewPopup { ShelfItem = item } },
            Children = { frame, item.Levels },
        };
    }

    public override void OnPopupLoaded(CollectablePreviewPopupParameters parameters)
    {
        // Without a shelf the item shows its rarity, and -1 as owner keeps it from being taken for
        // the signed-in player's own.
        if (parameters.Collection is { } collection)
            ShelfItem.Init(collection, null, -1);
    }
}
