using Quorzel.Interface;
using Quorzel.Shared.UI.Popups;
using Quorzel.Shared.UI.Popups.Core;
using Quorzel.Shared.UI.Popups.Core.Helpers;

namespace Quorzel.Shared.UI.Settings;

/// <summary>The player's picture and name above the settings, with a button to change each.</summary>
sealed partial class SettingsProfilePanel : Component
{
    const double BeforeTip = 1;

    public required GenericButton changeLoginButton { get; init; }
    public required GenericButton changeAvatarButton { get; init; }
    public required Hint toolTipHolder { get; init; }

    /// <summary>Below the panel, so that the tip covers nothing.</summary>
    public required SceneObject toolTipRoom { get; init; }
    public required AvatarNewUI avatar { get; init; }
    public required LoginTextUI nameTxt { get; init; }

    public void OnAvatarChangeBtnClicked()
    {
        toolTipHolder.Component.Disable();
        toolTipRoom.SetActive(false);
        StorageHelper.WriteStorage(StorageHelper.ShowAvatarChangeToolTip, "showed");
        AccountAccessPopupsHelper.EditAvatarPopup("settings_page");
    }

    public static void RenderChangeLogin() =>
        PopupsScheduler.Show(new BasePopup("change_login_popup") { TemplatePath = "Settings/ChangeLoginPopup" });

    /// <summary>Lets the player choose a picture. Who thinks better of it comes back to where he was before the popup on top.</summary>
    public static void OpenGallery(Action<Texture>? callback) => Pick(callback, PopupsScheduler.TopPopupId ?? "").Forget();

    static async Task Pick(Action<Texture>? callback, string asking)
    {
        if (await PicturePicker.Pick(givenUp: () => PopupsScheduler.Dismiss(asking)) is { } picture)
            callback?.Invoke(picture);
    }

    protected override void WhenEnabled() => SettingsReducer.On(this, _ => ShowPlayer());

    protected override void WhenStarted()
    {
        changeAvatarButton.Clicked.AddListener(OnAvatarChangeBtnClicked);
        changeLoginButton.Clicked.AddListener(RenderChangeLogin);
        var isNew = StorageHelper.IsKeyEmpty(StorageHelper.ShowAvatarChangeToolTip);
        toolTipRoom.SetActive(isNew);
        // A tip keeps itself on the screen, which must have come to rest for that.
        if (isNew)
            CallLater(ShowTip, BeforeTip);
    }

    void ShowTip()
    {
        toolTipHolder.Component.Render(noBackground: true, onStartUpAnimation: true);
        toolTipHolder.Component.toolTipButton!.Clicked.AddListener(OnAvatarChangeBtnClicked);
    }

    void ShowPlayer()
    {
        if (SignedIn.User is not { } user)
            return;
        avatar.SetUser(user);
        nameTxt.SetUser(user, ItemsHelpers.DARK_BACKGROUND);
    }
}
