using Quorzel.Interface;
using Quorzel.Shared.UI.Popups;
using Quorzel.Shared.UI.Popups.Core;
using Quorzel.Shared.UI.Settings;

[assembly: Template<Quorzel.Shared.UI.Auth.Accounts.ChangeAvatarPayment>("Settings/ChangeAvatarPayment")]

namespace Quorzel.Shared.UI.Auth.Accounts;

/// <summary>Asks whether a picture of one's own is worth its price, and lets the player choose one.</summary>
sealed class ChangeAvatarPayment : Component, ITemplate
{
    const string Id = "change_avatar_payment";

    string accessPoint = "";

    public static SceneObject Build()
    {
        var popup = new ChangeAvatarPayment();
        var yes = new DesignButton("Yes") { Term = "yes", Clicked = { popup.OnChangeAvatarClicked } };
        return ChangePrice
            .OfPicture(SignedIn.User ?? new())
            .BuildQuestion("ChangeAvatarPayment", "camera", "settings.popups.edit_image.title", popup, yes, () =>
                PopupsScheduler.Dismiss(Id)
            );
    }

    /// <inheritdoc cref="EditImagePopup.SetAccessPointSource"/>
    public void SetAccessPointSource(string source) => accessPoint = source;

    void OnChangeAvatarClicked()
    {
        if (SignedIn.User is { } user && ChangePrice.OfPicture(user).TakesTokens && user.game_tokens < user.change_avatar_cost)
        {
            PopupsScheduler.Dismiss(Id);
            CommonPopupsHelper.ShowNotEnoughTokensPopup("ChangeAvatarImage", user.change_avatar_cost);
        }
        else
            SettingsProfilePanel.OpenGallery(OnPictureSelected);
    }

    void OnPictureSelected(Texture picture)
    {
        PopupsScheduler.Dismiss(Id);
        if (
            PopupsScheduler.Show<UploadAvatarPopUp>(
                new BasePopup("upload_image_popUp") { TemplatePath = "Settings/UploadAvatarPopUp", CloseBackground = false }
            )
            is not { } upload
        )
            return;
        upload.SetAccessPointSource(accessPoint);
        upload.OnPictureSelected(picture);
    }
}
