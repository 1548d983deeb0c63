/*
 * Begin checks the player's right and the club's, then leads through the gallery and the cropper
 * to Upload. Upload encodes the picture as JPEG, compares it with the size limit from the
 * settings, sends it and fetches the club again. From the crop on, only the club's id is carried,
 * since the open club may change meanwhile.
 */
using Quorzel.Helpers;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;
using Quorzel.Shared.UI.Settings;
using SkiaSharp;

namespace Quorzel;

/// <summary>Gives the open club another picture: chosen, cut, and small enough.</summary>
static class ClubAvatarChange
{
    const int Quality = 90;

    /// <summary>Only the creator may, and not in every club.</summary>
    public static void Begin(Group club, ImageCropController cropper)
    {
        if (SignedIn.User is not { } player || !ClubsHelper.CanChangeAvatar(club, player))
            Refuse("inclub.avatar.only_owner");
        else if (!club.can_have_avatar)
            Refuse("inclub.avatar.feature");
        else
            SettingsProfilePanel.OpenGallery(picture => cropper.Crop(picture, (part, isCut) =>
                {
                    // A cancelled crop ends here, and part is relied on only when isCut is true.
                    if (isCut)
                        Upload(club.id, part!).Forget();
                }));
    }

    static void Refuse(string why) => PopupsScheduler.Show(new BasePopup("inclub_avatar") { Message = I18n.T(why) });

    static async Task Upload(long club, Texture picture)
    {
        // Read before Task.Run, so that the worker handles the image and not the texture.
        var image = picture.Image;
        var jpeg = await Task.Run(() =>
        {
            using var data = image.Encode(SKEncodedImageFormat.Jpeg, Quality);
            return data.ToArray();
        });
        var most = UniduxWrapper.State.GetState<SettingsState>().consts?.app_consts?.clubs_avatar_max_file_size ?? 0;
        // Both sides count thousands of bytes, rounded down: with a limit of 2000, 2,000,999 bytes
        // still pass and the message would say 2 MB. While the settings are missing the limit is
        // 0, which refuses anything from 1000 bytes.
        if (jpeg.Length / 1000 > most)
            PhotoUploadHelper.PhotoExceedLimitsPopUp(most / 1000, "MB");
        else if (ClubsActions.IsOpen(club))
            ClubsActions.UploadAvatar(jpeg, () => ClubsActions.GetClub(club));
    }
}
