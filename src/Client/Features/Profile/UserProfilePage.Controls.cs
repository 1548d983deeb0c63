using Quorzel.Shared.UI.Popups.Core;
using Quorzel.Shared.UI.Popups.Core.Helpers;
using SkiaSharp;
using static Quorzel.Shared.UI.Popups.Core.PopupAnimation.PopupAnimationTween;

namespace Quorzel.Shared.UI.UserProfile;

// What the player can press, and the way into the editor and back.
public sealed partial class UserProfilePage
{
    internal const string EditingPopup = "user_profile_edit_page",
        Editor = "UserProfile/Prefabs/UserProfileEditingPage";

    static readonly PerRun<HashSet<string>> hintsConsidered = new(() => []);

    EditProfilePage? editProfilePageInstance;

    /// <summary>Never while a game is on, where the page only covers the table for a moment.</summary>
    bool CanEdit => isOwnProfile && !isWide && !IsInGame;

    static bool IsInGame => OurSceneManager.GetActiveScene().Contains("InGame", StringComparison.Ordinal);

    void SetupButtons()
    {
        buttons.SetupButtons(user!, Inner);
        sideMenu.Setup(user!);
        if (user is { profile_settings.allow_enlarge_avatar: true } && IsFirstTime(StorageHelper.UserProfileEnlargeAvatarOnboardingShown))
            ShowThatPictureEnlarges();
    }

    void ShowThatPictureEnlarges()
    {
        const int times = 5;
        var picture = head.Picture.Object.Transform;
        // Turned round where one reads from the right.
        var rest = picture.LocalScale;
        Tweens
            .Sequence()
            .Interval(1)
            .Append(picture.ScaleTo(rest * 0.95f, 0.2))
            .Append(picture.ScaleTo(rest, 0.2))
            .Ease(Ease.OutExpo)
            .Loop(times);
    }

    void EnlargeAvatar()
    {
        if (user is null)
            return;
        if (isOwnProfile)
            Logging.LogViewOwnAvatar();
        else
            Logging.LogViewOtherUserAvatar();
        if (user is not { profile_settings.allow_enlarge_avatar: true })
            return;
        var popup = new BasePopup("enlarged_avatar")
        {
            TemplatePath = "UserProfile/Prefabs/EnlargedAvatar",
            BlurBackground = true,
            OpenAnimation = new(ScaleUpSmoothed),
            DismissAnimation = new(ScaleDownSmoothed),
        };
        if (PopupsScheduler.Show<AvatarNewUI>(popup) is not { } enlarged)
            return;
        enlarged.SetAvatar(head.Picture.Rim.Sprite);
        enlarged.SetUser(user, useHighQualityUrl: true, resetAvatar: false);
    }

    void Edit()
    {
        Logging.LogEditProfileClick();
        SwitchToEditMode(focusBioInputField: false);
    }

    void ChangeAvatar()
    {
        Logging.LogChangeProfileAvatarClicked();
        AccountAccessPopupsHelper.EditAvatarPopup("profile_page");
    }

    void ChangeCover()
    {
        Logging.LogChangeCoverPhotoClicked();
        ProfileCover.OpenChoice();
    }

    void ShowBio()
    {
        if (bio.Show(user!, mayAdd: CanEdit))
            Reveal(bioSection, 0);
        else
            bioSection.SetActive(false);
    }

    public void SwitchToEditMode(bool focusBioInputField)
    {
        if (IsInGame)
        {
            ToastMessage.ShowDynamicToast(I18n.T("user_profile.cannot_edit_profile_in_game"));
            return;
        }
        if (PopupsScheduler.ContainsPopup(EditingPopup))
            return;
        sideMenu.UpdateSideMenuVisibility(inEditMode: true);
        editTooltip.Component.Disable();
        FadeOut(viewingContainer);
        editedHead.Picture.Component.SetUser(user!);
        editedHead.Cover.Render(user!, null, useSupplementaryCoverUrl: true);
        closeButton.Object.SetActive(false);
        editButton.Object.SetActive(false);
        editProfilePageInstance = PopupsScheduler.Show<EditProfilePage>(
            new BasePopup(EditingPopup)
            {
                TemplatePath = Editor,
                ParentTransform = editingContainer.Transform,
                BackgroundColor = SKColors.Transparent,
                CloseBackground = false,
                CloseButton = false,
                OpenAnimation = new(BottomUp) { OnComplete = _ => backButton.Object.SetActive(true) },
                DismissAnimation = new(TopDown)
                {
                    OnComplete = _ =>
                    {
                        closeButton.Object.SetActive(true);
                        editButton.Object.SetActive(true);
                    },
                },
            }
        );
        editProfilePageInstance.OrNull()?.UpdateProfilePageInstance(this);
        if (focusBioInputField)
            editProfilePageInstance.OrNull()?.FocusBioInputField();
        FadeIn(changeCoverButton.Object, SlideTime);
        FadeIn(editedHead, SlideTime);
    }

    /// <summary>The editor may ask first whether to save.</summary>
    void CloseEditingMode() => editProfilePageInstance.OrNull()?.ExitEditMode();

    /// <summary>The editor closes.</summary>
    public void DismissEditPage()
    {
        sideMenu.UpdateSideMenuVisibility(inEditMode: false);
        FadeIn(viewingContainer);
        foreach (var part in (SceneObject[])[changeCoverButton, editedHead, backButton])
            part.SetActive(false);
    }

    void ShowEditTooltip()
    {
        // A link may have led on from here.
        if (!PopupsScheduler.IsLastPopup(instancePopupId) || !IsFirstTime(StorageHelper.UserProfilePageEditProfileTooltipShown))
            return;
        editTooltip.Component.Render(noBackground: true, onStartUpAnimation: true);
    }

    /// <summary>Once for each device. The device is asked once a run.</summary>
    internal static bool IsFirstTime(string hint)
    {
        if (!hintsConsidered.Value.Add(hint) || StorageHelper.ES3_Load(hint, false))
            return false;
        StorageHelper.ES3_Save(hint, true);
        return true;
    }
}
