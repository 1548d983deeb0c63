using Quorzel.Models;

namespace Quorzel;

public static partial class ItemsHelpers
{
    /// <summary>Shows a profile cover, in place of the one that the image had: a picture, or content that moves.</summary>
    /// <param name="playerName">As typed. Moving covers may show it.</param>
    /// <param name="addressableCoverParent">Where a moving cover is placed, if not on the image itself.</param>
    /// <param name="onImageLoaded">Only pictures call back.</param>
    public static void LoadProfileCover(
        Item item,
        string playerName,
        Image profileCoverImage,
        bool useSupplementaryUrl = false,
        SceneObject? addressableCoverParent = null,
        Action<Sprite>? onImageLoaded = null
    )
    {
        var cover = profileCoverImage.Object.GetOrAdd<ProfileCover>();
        if (string.IsNullOrEmpty(item.asset_name))
            cover.ShowPicture(
                useSupplementaryUrl && item.SupplementaryAvatarAvailable() ? item.supplementary_avatar : item.avatar,
                onImageLoaded
            );
        else
            cover.ShowMoving(item, playerName, addressableCoverParent.OrNull() ?? profileCoverImage.Object).Forget();
    }
}
