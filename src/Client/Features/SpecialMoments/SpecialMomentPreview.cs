/*
 * Plays the effect of a special moment on a card in the preview popup. Show starts PlayEffect
 * without waiting for it; that finds the address, loads the template and places an instance under
 * this object, where the mask cuts it to the card's shape.
 */
using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Store;

[assembly: Template<Quorzel.Games.SpecialMoments.SpecialMomentPreview>(PreviewPopupPath.SpecialMoment)]

namespace Quorzel.Games.SpecialMoments;

/// <summary>A card that is charged and played with the moment.</summary>
sealed class SpecialMomentPreview : ItemPreview, ITemplate
{
    public static SceneObject Build() =>
        new("SpecialMomentPreview")
        {
            Components =
            {
                new SpecialMomentPreview(),
                new RoundedImage
                {
                    Gradient = new(Theme.Reef, Theme.Night),
                    Radius = Theme.Radius.Panel,
                    TakesRays = false,
                },
                new ShapeMask(),
            },
        };

    public override void Show(Item item) => PlayEffect(item).Forget();

    async Task PlayEffect(Item item)
    {
        // An item without a moment, or without an address for the preview, leaves the card empty.
        if (item.special_moment_item_detail?.addressables?.GetValueOrDefault(SpecialMomentsHelper.PreviewKey) is not { } address)
            return;
        var template = await AddressableHelper.Load(address, ItemsHelpers.AppliesOn.SpecialMoment);
        // The popup may have been closed during the loading, and then there is nothing left to
        // place the effect in.
        if (this == null || template == null)
            return;
        // An effect without an animator is still placed; it just isn't told the item.
        if (
            AddressableHelper
                .Instantiate(address, ItemsHelpers.AppliesOn.SpecialMoment, template, Object)
                ?.Get<SpecialMomentPreviewAnimator>() is
            { } animator
        )
            animator.momentItem = item;
    }
}
