using System.Globalization;
using Newtonsoft.Json.Linq;
using Quorzel.Helpers;
using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;
using Quorzel.Shared.UI.Popups.Core.Helpers;
using Quorzel.Shared.UI.Settings;
using Quorzel.Shared.UI.UserProfile;
using SkiaSharp;

[assembly: Template<Quorzel.Shared.UI.Auth.Accounts.UploadAvatarPopUp>("Settings/UploadAvatarPopUp")]

namespace Quorzel.Shared.UI.Auth.Accounts;

/// <summary>Has the player cut out a part of his picture, and sends it. A picture that is not for everybody's eyes may be replaced.</summary>
sealed class UploadAvatarPopUp : Component, ITemplate
{
    const string Id = "upload_image_popUp";

    public required SceneObject uploadErrorPopUp { get; init; }
    public required SceneObject ProcessingPhotoPopUp { get; init; }
    public required ImageCropController imageCropper { get; init; }

    string accessPoint = "";

    /// <summary>In thousands of bytes.</summary>
    static int MostBytes => UniduxWrapper.State.GetState<SettingsState>().consts?.app_consts?.avatar_max_file_size ?? 0;

    public static string LargestMegabytes => (MostBytes / 1024).ToString(CultureInfo.InvariantCulture);

    public static SceneObject Build()
    {
        var retry = new DesignButton("TryAgain") { Term = "settings.upload_avatar_other" };
        var (refusal, processing) = (
            new Column("Error", Theme.Space.Inside)
            {
                Object = { ActiveSelf = false },
                ExpandsWidth = true,
                Children = { PopupPanel.Line("Message", "settings.upload_avatar_none_safe_photo", Theme.Body1, Theme.Ivory), retry },
            },
            new Column("Processing", Theme.Space.Inside)
            {
                ExpandsWidth = true,
                Children = { PopupPanel.Line("Message", "settings.upload_avatar_processing", Theme.Body1, Theme.Ivory), new LoadingStar() },
            }
        );
        var popup = new UploadAvatarPopUp
        {
            uploadErrorPopUp = refusal,
            ProcessingPhotoPopUp = processing,
            imageCropper = new(),
        };
        retry.Clicked.Add(() => SettingsProfilePanel.OpenGallery(popup.OnPictureSelected));
        return new PopupPanel("UploadAvatar", "camera")
        {
            Components = { popup, popup.imageCropper },
            Children = { PopupPanel.Header("settings.popups.edit_image.title"), refusal, processing },
        };
    }

    /// <inheritdoc cref="EditImagePopup.SetAccessPointSource"/>
    public void SetAccessPointSource(string source) => accessPoint = source;

    public void OnPictureSelected(Texture picture)
    {
        ShowRefusal(false);
        imageCropper.Crop(picture, (part, isCut) =>
        {
            if (isCut)
                UploadImage(part!).Forget();
            else
                PopupsScheduler.Dismiss(Id);
        });
    }

    async Task UploadImage(Texture picture)
    {
        // A large picture takes longer than a frame has.
        var image = picture.Image;
        var png = await Task.Run(() =>
        {
            using var data = image.Encode(SKEncodedImageFormat.Png, 100);
            return data.ToArray();
        });
        if (png.Length / 1000 > MostBytes)
            PhotoUploadHelper.PhotoExceedLimitsPopUp(MostBytes / 1024, "MB");
        else if (this != null)
            UploadProfilePhoto(png, UnsafePhotoDetected);
    }

    void UploadProfilePhoto(byte[] png, Action unsafePhotoDetected)
    {
        QuorzelHandlers.VarduneLog(new ProfileEditSourceEvent("avatar_change", accessPoint));
        // Servers have always been told that it is a JPEG.
        var data = new JObject { ["avatar"] = "custom", ["image"] = "data:image/jpeg;base64," + Convert.ToBase64String(png) };
        AccountRequests.Ask(
            "post",
            "users/switch_avatar",
            data,
            _ =>
            {
                AccountActions.UpdateMyInfo([], UserProfileEvents.OnAvatarChanged.Raise);
                PopupsScheduler.Dismiss(Id);
            },
            response =>
            {
                if (AccountRequests.ErrorOf(response).Contains("unsafe_image", StringComparison.Ordinal) && this != null)
                {
                    unsafePhotoDetected();
                    return;
                }
                PopupsScheduler.Dismiss(Id);
                AccountAccessPopupsHelper.TellOfFailure("upload_profile_picture_error", response);
            }
        );
    }

    void UnsafePhotoDetected() => ShowRefusal(true);

    void ShowRefusal(bool isRefused)
    {
        uploadErrorPopUp.SetActive(isRefused);
        ProcessingPhotoPopUp.SetActive(!isRefused);
    }
}
