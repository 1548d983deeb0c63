using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;
using Quorzel.Store.Subscriptions;
using SkiaSharp;
using static Quorzel.Shared.UI.Popups.Core.PopupAnimation.PopupAnimationTween;

namespace Quorzel;

// Whose cover it is. That of the signed-in player follows what he chooses.
public sealed partial class ProfileCover
{
    const int None = -1;
    const double FitTime = 0.2;
    const int BetweenPresses = 500;

    User? user;
    int? selectedCoverId;
    bool useSupplementaryUrl,
        shouldPreviewCover,
        isFollowing;

    /// <summary>Where moving covers are placed, if not on the image itself.</summary>
    public SceneObject? addressableCoverParent { get; init; }

    /// <summary>Seen only where the player may choose another.</summary>
    internal GenericButton? changeCoverButton { get; set; }

    /// <summary>Of those who wear none.</summary>
    public static Sprite? UsualCover => Resources.Load<Sprite>("Covers/mosaic");

    static bool MayChange =>
        !OurSceneManager.GetActiveScene().StartsWith("InGame", StringComparison.Ordinal)
        || SignedIn.Settings is { enable_profile_covers_edit_button: true };

    /// <param name="profileCoverItem">Shown to see how it would look. From then on it stays.</param>
    /// <param name="useSupplementaryCoverUrl">Takes an item's larger picture, if it has one.</param>
    public void Render(User user, Item? profileCoverItem, bool useSupplementaryCoverUrl)
    {
        useSupplementaryUrl = useSupplementaryCoverUrl;
        if (shouldPreviewCover)
            return;
        this.user = user;
        var isMyUser = UserHelper.IsMyUser(user);
        shouldPreviewCover =
            profileCoverItem is not null
            && !(string.IsNullOrEmpty(profileCoverItem.asset_name) && string.IsNullOrEmpty(profileCoverItem.avatar));
        if (shouldPreviewCover)
            Load(profileCoverItem!);
        else if (!isMyUser)
            RenderOwn();
        else if (!isFollowing)
            Follow();
        changeCoverButton?.Object.SetActive(!shouldPreviewCover && isMyUser && MayChange);
    }

    /// <summary>Has the player choose among his covers.</summary>
    public static void OpenChoice() =>
        PopupsScheduler.Show(
            new BasePopup("change_cover_panel_popup")
            {
                TemplatePath = "ChangeProfileCoverPopup",
                BlurBackground = true,
                OpenAnimation = new(ScaleUpSmoothed),
                DismissAnimation = new(ScaleDownSmoothed),
            }
        );

    /// <summary>What was chosen while another page lay over it.</summary>
    protected override void WhenEnabled()
    {
        if (isFollowing)
            TakeOwnRecord();
    }

    protected override void WhenStarted()
    {
        if (changeCoverButton is { } button)
            EventsManager.Throttle(button.Button, OpenChoice, BetweenPresses);
    }

    void Follow()
    {
        isFollowing = true;
        SettingsReducer.On(this, _ => TakeOwnRecord());
    }

    void TakeOwnRecord()
    {
        user = SignedIn.User ?? user;
        RenderOwn();
    }

    void RenderOwn()
    {
        var worn = user!.active_custom_items;
        ItemsHelpers.GetActiveItem(worn, ItemsHelpers.AppliesOn.ProfileCover, item =>
        {
            var id = item?.id ?? None;
            if (this == null || shouldPreviewCover || user.active_custom_items != worn || id == selectedCoverId)
                return;
            selectedCoverId = id;
            if (item is not null)
                Load(item);
            else
                ShowUsual();
        });
    }

    void Load(Item item) =>
        ItemsHelpers.LoadProfileCover(
            item,
            user!.login ?? "",
            Object.Get<Image>()!,
            useSupplementaryUrl,
            addressableCoverParent,
            FitPicture
        );

    /// <summary>Of who wears none: that of his tier, or else the one that everybody has.</summary>
    public void ShowUsual(User? player)
    {
        user = player;
        ShowUsual();
    }

    void ShowUsual()
    {
        if (
            user is not null
            && SubscriptionsHelper.IsSubscriptionsEnabled()
            && SubscriptionProfileBenefits.Build(SubscriptionsHelper.TierOf(user)) is { } cover
        )
        {
            Begin();
            var parent = addressableCoverParent.OrNull() ?? Object;
            parent.SetActive(true);
            parent.Children.Add(moving = cover);
            moving.SetAsFirstSibling();
            return;
        }
        var (image, usual) = (Object.Get<Image>()!, user?.default_profile_cover);
        var url = useSupplementaryUrl && usual?.SupplementaryAvatarAvailable() == true ? usual.supplementary_avatar : usual?.avatar;
        // One that moved has left a hole.
        if (image.Color.Alpha == 0 || string.IsNullOrEmpty(url))
        {
            Begin();
            (image.Sprite, image.Color) = (UsualCover, SKColors.White);
        }
        if (!string.IsNullOrEmpty(url))
            ShowPicture(url, FitPicture);
    }

    void FitPicture(Sprite picture)
    {
        if (useSupplementaryUrl && Object.Get<AspectFitter>() is { } fitter)
            Tweens
                .To(
                    fitter,
                    static shown => shown.Ratio,
                    static (shown, ratio) => shown.Ratio = ratio,
                    picture.Rect.Size.X / picture.Rect.Size.Y,
                    FitTime
                )
                .Ease(Ease.OutExpo);
    }
}
