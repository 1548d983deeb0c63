using Quorzel.SocialGifting;
using static Quorzel.Models.SocialGiftingModels;

namespace Quorzel;

// Gifts that move.
public static partial class GiftsHelper
{
    const float ShareOfPicture = 0.9f;

    public static bool IsAnimatedGift(Gift? gift) => !string.IsNullOrEmpty(gift?.asset_name);

    public static bool IsAnimatedGift(GiftReceived? gift) => IsAnimatedGift(gift?.gift);

    /// <summary>Shows what moves in the place of a still picture.</summary>
    /// <param name="onLoaded">Is given none where the client has no such figure. Not called once the picture is gone.</param>
    public static async Task LoadAnimatedGift(Image parent, string? giftAddressName, Action<SceneObject?> onLoaded)
    {
        if (string.IsNullOrEmpty(giftAddressName) || !AddressableHelper.IsKeyExist(giftAddressName))
        {
            onLoaded(null);
            return;
        }
        var template = await AddressableHelper.Load(giftAddressName);
        if (parent == null)
            return;
        if (template == null || AddressableHelper.Instantiate(giftAddressName, null, template, parent.Object) is not { } made)
            onLoaded(null);
        else
            PrepareAnimatedGift(made, parent, onLoaded);
    }

    static void PrepareAnimatedGift(SceneObject animatedGift, Image parent, Action<SceneObject?> onComplete)
    {
        parent.Enabled = false;
        if (animatedGift.Get<Image>() is { } picture)
            (picture.KeepsProportions, picture.TakesRays) = (true, false);
        animatedGift.Add(new AnimatedGift());
        var place = animatedGift.Transform;
        place.Fill();
        place.Pivot = place.Pivot with { Y = 0 };
        place.LocalScale = new(ShareOfPicture, ShareOfPicture, 1);
        onComplete(animatedGift);
    }
}
