using Newtonsoft.Json.Linq;
using Quorzel.Interface;
using Quorzel.Shared.UI.Popups;
using Quorzel.Shared.UI.Popups.Core;
using Quorzel.Shared.UI.Popups.Core.Helpers;
using Quorzel.Shared.UI.UserProfile;

[assembly: Template<Quorzel.Shared.UI.Auth.Accounts.EditImagePopup>("Settings/EditImagePopUp")]

namespace Quorzel.Shared.UI.Auth.Accounts;

/// <summary>Lets the player choose between a picture of his own, that of his network, and none.</summary>
sealed class EditImagePopup : Component, ITemplate
{
    const string Id = "edit_avatar_popup";
    const string OfNetwork = "facebook",
        Usual = "quorzel";
    const float PictureSize = 264;

    string accessPoint = "";

    public static SceneObject Build()
    {
        var user = SignedIn.User ?? new();
        var popup = new EditImagePopup();
        var picture = new PlayerPicture(PictureSize) { Rim = { OutlineColor = Theme.Brass } };
        picture.Component.SetUser(user);
        var custom = new ListRow("Custom")
        {
            Start = new Icon("camera", Theme.Ivory),
            Surface = Theme.Buttons.Green,
            Term = "settings.popups.edit_image.custom",
            DetailsTerm = "settings.popups.edit_image.largest",
            Clicked = { popup.ChangeProfilePicture },
        };
        custom.Details.Color = Theme.Ivory;
        custom.Details.Object.Get<LocalizedText>()!.SetParameter("SIZE", UploadAvatarPopUp.LargestMegabytes);
        var usesNetwork = user.avatar?.StartsWith("fb:", StringComparison.Ordinal) == true;
        var network = new ListRow("Network")
        {
            Icon = "provider-people",
            Term = usesNetwork ? "settings.popups.edit_image.clear_facebook_image" : "settings.popups.edit_image.facebook",
            Clicked = { () => SwitchAvatar(usesNetwork ? Usual : OfNetwork) },
        };
        network.Object.ActiveSelf = SignedIn.Settings is { enable_facebook_avatar: true } && !string.IsNullOrEmpty(user.fb_uid);
        return new PopupPanel("EditImage", "camera")
        {
            Components = { popup },
            Children =
            {
                PopupPanel.Header("settings.popups.edit_image.title"),
                new("Picture") { Components = { new HorizontalGroup { Alignment = Alignment.MiddleCenter } }, Children = { picture } },
                custom,
                network,
                new ListRow("Default")
                {
                    Icon = "player",
                    Term = "settings.popups.edit_image.none",
                    Clicked = { AskForDefault },
                },
            },
        };
    }

    /// <param name="source">The screen that opened it, for the statistics.</param>
    public void SetAccessPointSource(string source) => accessPoint = source;

    static void AskForDefault()
    {
        PopupsScheduler.Dismiss(Id);
        Confirmation.Ask(
            "use_quorzel_default_avatar_check",
            "are_you_sure",
            "use_quorzel_default_avatar_confirmation",
            ("yes", () => SwitchAvatar(Usual)),
            ("no", null)
        );
    }

    static void SwitchAvatar(string kind) =>
        AccountRequests.Ask(
            "POST",
            "api/v3/main/switch_avatar",
            new JObject { ["avatar"] = kind },
            _ =>
            {
                AccountActions.UpdateMyInfo([], UserProfileEvents.OnAvatarChanged.Raise);
                PopupsScheduler.Dismiss(Id);
            },
            _ => CommonPopupsHelper.ShowSomethingWentWrongPopup(),
            isApi: false
        );

    void ChangeProfilePicture()
    {
        PopupsScheduler.Dismiss(Id);
        if (!AccountAccessHelper.IsVerified() && SignedIn.Settings is { require_verification_for_avatar: true })
            AccountAccessPopupsHelper.VerifyToChangeAvatarPopup();
        else
            PopupsScheduler
                .Show<ChangeAvatarPayment>(new BasePopup("change_avatar_payment") { TemplatePath = "Settings/ChangeAvatarPayment" })
                ?.SetAccessPointSource(accessPoint);
    }
}
