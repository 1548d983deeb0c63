using Quorzel.Models;
using Quorzel.Shared.UI.Popups;
using Quorzel.Shared.UI.Popups.Core;
using SkiaSharp;

namespace Quorzel.Shared.UI.UserProfile;

/// <summary>
/// Any player's page. It opens at once; what the server tells fills it while it comes in. The buttons, rows and sections on
/// it are those that features have entered.
/// </summary>
public sealed partial class UserProfilePage : Component
{
    static readonly PerRun<string?> current = new(() => null);

    /// <summary>None until the server has answered.</summary>
    User? user;
    AvatarNewUI? avatarNewUIClicked;
    string instancePopupId = "";

    /// <summary>The page opened last, for whoever closes it.</summary>
    public static string? CurrentlyOpenProfilePopupId
    {
        get => current.Value;
        set => current.Value = value;
    }

    static string TemplatePath => OurSceneManager.InLandScapeScene() ? WideTemplate : UprightTemplate;

    bool isOwnProfile => user is not null && UserHelper.IsMyUser(user);

    public static void LoadProfilePage(long id)
    {
        if (Open(id) is { } page)
            page.LoadProfileAnimated(id, null).Forget();
    }

    /// <summary>The page grows out of the picture that was pressed.</summary>
    public static void LoadProfilePageWithSharedContent(AvatarNewUI clicked)
    {
        if (clicked.user is not { id: var id } || Open(id) is not { } page)
            return;
        page.avatarNewUIClicked = clicked;
        page.LoadProfileAnimated(id, clicked).Forget();
    }

    /// <summary>Shows anew what the player may have changed about himself.</summary>
    public async Task RefreshLocalUserVisuals()
    {
        if (!isOwnProfile)
            return;
        var found = await Actions.GetUser(user!.id);
        if (this == null)
            return;
        if (found is null)
        {
            PopupsScheduler.DismissAll();
            return;
        }
        ShowOwn(found);
        ShowBio();
    }

    /// <summary>What the player has done elsewhere may show here, such as a new badge. If it can't be known, the page stays as it is.</summary>
    async Task LookAgain()
    {
        if (isOwnProfile && await Actions.GetUser(user!.id, isAsked: false) is { } found && this != null)
            ShowOwn(found);
    }

    void ShowOwn(User found)
    {
        user = found;
        head.Picture.Component.SetUser(user);
        avatarNewUIClicked.OrNull()?.SetUser(user);
        head.ShowFacts(user);
        UpdateProfileCover();
        UpdateSections();
        UniduxWrapper.Dispatch(GlobalReducer.ActionCreator.UpdatePlayerProfile(user));
    }

    /// <summary>None for nobody, and for whose page is on top already.</summary>
    static UserProfilePage? Open(long id)
    {
        if (id <= 0)
            return null;
        var popup = FormattableString.Invariant($"profile_{id}");
        if (!PopupsScheduler.IsLastPopup(popup))
            PopupsScheduler.Dismiss(popup);
        var page = PopupsScheduler.Show<UserProfilePage>(
            new BasePopup(popup)
            {
                TemplatePath = TemplatePath,
                BackgroundColor = SKColors.Transparent,
                OpenAnimation = new(PopupAnimation.PopupAnimationTween.None),
                DismissAnimation = new(PopupAnimation.PopupAnimationTween.RightToLeft),
            }
        );
        if (page != null)
            CurrentlyOpenProfilePopupId = page.instancePopupId = popup;
        return page;
    }

    async Task LoadProfileAnimated(long id, AvatarNewUI? target)
    {
        try
        {
            ComeIn(target);
            if (target.OrNull()?.user is { } known)
                head.Picture.Component.SetUser(known);
            var found = await Actions.GetUser(id);
            // A page that slides out still lives.
            if (this == null || !PopupsScheduler.ContainsPopup(instancePopupId))
                return;
            if (found is null)
            {
                Fail();
                return;
            }
            user = found;
            head.Picture.Component.SetUser(user);
            UniduxWrapper.Dispatch(GlobalReducer.ActionCreator.UpdatePlayerProfile(user));
            Logging.LogProfileOpened();
            Fill();
            userInformationReady = true;
            ShowProfileElements();
        }
        catch (Exception exception)
        {
            Analytics.LogException(exception);
            Fail();
        }
    }

    /// <summary>The way back to the table. An editor that is open stays.</summary>
    void CloseProfilePage()
    {
        if (!PopupsScheduler.ContainsPopup(EditingPopup))
            PopupsScheduler.Dismiss(instancePopupId);
    }

    void Fail()
    {
        PopupsScheduler.Dismiss(instancePopupId);
        CommonPopupsHelper.ShowSomethingWentWrongPopup();
    }

    void ArrangeHead()
    {
        if (isWide)
            return;
        var places = Transform.Size.Y >= TallFrom ? HeadPlaces.Tall : HeadPlaces.Short;
        head.Arrange(places);
        editedHead.Arrange(places);
        editingContainer.Transform.OffsetMax = new(0, -places.BelowPicture);
    }

    protected override void WhenEnabled()
    {
        ArrangeHead();
        Listen(UserProfileEvents.OnAvatarChanged, TakeOwnRecord);
    }

    protected override void WhenStarted() => SettingsReducer.On(this, _ => TakeOwnRecord());

    protected override void WhenResized() => ArrangeHead();

    protected override void WhenDisabled()
    {
        if (hiddenAvatar != null)
            hiddenAvatar.Alpha = 1;
    }

    protected override void WhenDestroyed() => PopupsScheduler.Dismiss(EditingPopup);

    /// <summary>A new name, picture or worn item is seen at once. The profile's own fields come with the page alone.</summary>
    void TakeOwnRecord()
    {
        if (!isOwnProfile || SignedIn.User is not { } me)
            return;
        user = me;
        head.Picture.Component.SetUser(me);
        editedHead.Picture.Component.SetUser(me);
        UpdateLogin();
    }
}
