using System.Globalization;
using Quorzel.Models;
using Quorzel.MyItems;
using Quorzel.Shared.UI.Popups.Core;
using static Quorzel.Shared.UI.Popups.Core.PopupAnimation;

namespace Quorzel;

/// <summary>The player at home, with his club. On short screens he stands in the header, beside its buttons, and without the club.</summary>
public sealed partial class PlayerProfileRenderer : Component
{
    /// <summary>Holds all of it, and moves between the header and the row below the bars.</summary>
    public required Transform playerPanelRect { get; init; }
    public required Button clubPanel { get; init; }
    public required LoginTextUI clubName { get; init; }
    public required ClubLogo clubLogo { get; init; }

    /// <summary>Parts the player from his club.</summary>
    public required SceneObject divider { get; init; }
    public required Button playerPanel { get; init; }
    public required AvatarNewUI avatar { get; init; }
    public required LoginTextUI login { get; init; }
    public required Label level { get; init; }
    public required SceneObject notificationBadge { get; init; }

    Group? userGroup;
    bool isDeletedClub;

    public void SetPlayerInfo(User user)
    {
        FindClub(user);
        login.SetUser(user, ItemsHelpers.DARK_BACKGROUND);
        avatar.SetUser(user, false, true);
        level.Text = user.level.ToString(CultureInfo.InvariantCulture);
        ShowClub();
        notificationBadge.SetActive(
            MyItemsHelper.UserHasNewItems() && MyItemsHelper.ShowMyItemsInsideProfile() && MyItemsHelper.ShowNewItemsNotification()
        );
    }

    public void GoToGroup()
    {
        if (userGroup is null)
            return;
        if (isDeletedClub)
        {
            OurSceneManager.GoToScene("Settings", ShowDeletedClubs);
            return;
        }
        QuorzelHandlers.VarduneLog(new InterfaceEvent(new("home_club_clicked", InterfaceEvent.ComponentType.in_club)));
        ClubsActions.GoToClub(userGroup.id);
    }

    public static void AvatarPopup()
    {
        if (SignedIn.User is { } user)
            CoplayersHelper.GetUser(user.id);
    }

    protected override void WhenStarted()
    {
        if (SignedIn.Settings is { show_deleted_clubs_list: true })
            ClubsActions.GetDeletedClubsList();
        clubPanel.Clicked.AddListener(GoToGroup);
        playerPanel.Clicked.AddListener(AvatarPopup);
        SetUpAlert();
        SettingsReducer.On(this, _ =>
        {
            ShowPlayer();
            TakePlace();
        });
    }

    protected override void WhenEnabled()
    {
        ShowPlayer();
        TakePlace();
    }

    void ShowPlayer()
    {
        if (SignedIn.User is { } user)
            SetPlayerInfo(user);
    }

    /// <summary>His own, one that he waits for, or the last that was dissolved.</summary>
    void FindClub(User user)
    {
        var settings = SignedIn.Settings;
        userGroup = user.group ?? settings?.unapproved_group;
        isDeletedClub = userGroup is null && settings is { show_deleted_clubs_list: true } && user.deletedClubsList is { Count: > 0 };
        if (isDeletedClub)
            userGroup = user.deletedClubsList![0];
    }

    void ShowClub()
    {
        var isShown = userGroup is not null && !HeaderTitle.IsShared;
        clubPanel.Object.SetActive(isShown);
        divider.SetActive(isShown);
        if (!isShown)
            return;
        clubName.SetLogin(StringHelpers.FixToAvailableEmojis(userGroup!.name ?? ""));
        clubName.login!.Color = isDeletedClub ? DesignConsts.GRAY2 : DesignConsts.WHITE;
        clubLogo.UpdateClubAvatar(userGroup.avatar);
        clubLogo.MarkClubAsDeleted(isDeletedClub);
    }

    static void ShowDeletedClubs() =>
        PopupsScheduler.Show(
            new BasePopup("deleted_clubs_list")
            {
                TemplatePath = "Settings/DeletedClubs",
                BlurBackground = true,
                OpenAnimation = new(PopupAnimationTween.BottomUp),
                DismissAnimation = new(PopupAnimationTween.TopDown),
            }
        );
}
