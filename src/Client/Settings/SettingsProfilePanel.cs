using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Quorzel.StillToCome("Settings/EditImagePopUp", "Settings/ChangeLoginPopup")]

namespace Quorzel.Shared.UI.Settings;

/// <summary>The player's picture and name above the settings, with a button to change each.</summary>
sealed partial class SettingsProfilePanel : Component
{
    public required GenericButton changeLoginButton { get; init; }
    public required GenericButton changeAvatarButton { get; init; }
    public required Hint toolTipHolder { get; init; }
    /// <summary>Below the panel, so that the tip covers nothing.</summary>
    public required SceneObject toolTipRoom { get; init; }
    public required AvatarNewUI avatar { get; init; }
    public required LoginTextUI nameTxt { get; init; }

    public void OnAvatarChangeBtnClicked()
    {
        toolTipHolder.Object.SetActive(false);
        toolTipRoom.SetActive(false);
        StorageHelper.WriteStorage(StorageHelper.ShowAvatarChangeToolTip, "showed");
        PopupsScheduler.Show(new BasePopup("edit_avatar_popup") { TemplatePath = "Settings/EditImagePopUp" });
    }

    public static void RenderChangeLogin() =>
        PopupsScheduler.Show(new BasePopup("change_login_popup") { TemplatePath = "Settings/ChangeLoginPopup" });

    protected override void WhenEnabled() => SettingsReducer.On(this, _ => ShowPlayer());

    protected override void WhenStarted()
    {
        changeAvatarButton.Clicked.AddListener(OnAvatarChangeBtnClicked);
        changeLoginButton.Clicked.AddListener(RenderChangeLogin);
        var isNew = StorageHelper.IsKeyEmpty(StorageHelper.ShowAvatarChangeToolTip);
        toolTipRoom.SetActive(isNew);
        if (isNew)
            toolTipHolder.Component.Render(noBackground: true, onDisable: OnAvatarChangeBtnClicked);
    }

    void ShowPlayer()
    {
        if (SignedIn.User is not { } user)
            return;
        avatar.SetUser(user);
        nameTxt.SetUser(user, ItemsHelpers.DARK_BACKGROUND);
    }
}
