/*
 * Shows the signed-in player's deleted clubs in a popup, with a row for each that opens the popup
 * for restoring it. Build puts up an empty, loading list; WhenStarted then asks for the clubs, and
 * the callback carries no data, so they are read from SignedIn.User. RenderList passes them to the
 * ItemList under their ids, and a DeletedClubItem draws the club it is given. The time left on a
 * row depends on ClubsActions.SinceDeletedClubs as well as on the club itself.
 */
using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;
using Quorzel.Shared.UI.Settings;

[assembly: Template<Quorzel.Clubs.DeletedClubsList>("Settings/DeletedClubs")]

namespace Quorzel.Clubs;

/// <summary>The player's deleted clubs, each for as long as it can still be restored.</summary>
sealed class DeletedClubsList : SettingsScrollDisablingPopup, ITemplate
{
    public required ItemList<Group, DeletedClubItem> List { get; init; }

    public static SceneObject Build()
    {
        // The component and the ListView get the same object, so what RenderList writes is what
        // the sheet displays.
        var list = new ItemList<Group, DeletedClubItem>();
        return new PopupSheet("DeletedClubs")
        {
            Components = { new DeletedClubsList { List = list } },
            Frame =
            {
                Title = "settings.deleted_clubs",
                Back = { () => PopupsScheduler.Dismiss("deleted_clubs_list") },
                Content =
                {
                    new ListView("Clubs", list)
                    {
                        // Loading from the outset, because the clubs are not asked for until
                        // WhenStarted.
                        Component = { IsLoading = true },
                        Empty = new NothingHere("clubs", "settings.deleted_clubs.none"),
                    },
                },
            },
        };
    }

    public void RenderList(List<Group> list) => List.Data.Update(list, club => club.id);

    protected override void WhenStarted() =>
        ClubsActions.GetDeletedClubsList(() =>
        {
            // The callback runs later, when the popup may be closed already, so the component is
            // tested before its list is touched. Without a user or a list, an empty one is
            // rendered.
            if (this != null)
                RenderList(SignedIn.User?.deletedClubsList ?? []);
        });
}

sealed class DeletedClubItem : Component, IRow<Group>
{
    const float LogoSize = 104;

    public required ListRow row { get; init; }
    public required ClubPicture avatarUI { get; init; }
    public required Timer timer { get; init; }

    /// <summary>
    /// The club drawn last. A press reads it at that moment, so a row that was given another club
    /// opens the popup for the new one.
    /// </summary>
    Group? shown;

    public static SceneObject Build()
    {
        var (row, time) = (new ListRow("DeletedClub"), Theme.Body2_Bold.Label(Theme.BrassLight));
        var item = new DeletedClubItem
        {
            row = row,
            avatarUI = new(LogoSize),
            timer = new() { countType = Timer.CountType.Down, text = time },
        };
        (_, _) = (row.Title, row.Details);
        row.Start = item.avatarUI;
        row.End.Add(new Words("TimeLeft", time) { Components = { item.timer } });
        row.Components.Add(item);
        return row;
    }

    public void Show(Group club) => SetClubItem(club);

    public void SetClubItem(Group club)
    {
        avatarUI.Component.UpdateClubAvatar(club.avatar);
        row.Written = club.name ?? "";
        row.Details.Text = I18n.Ours($"{I18n.TFixer("inclub.clubinfo.level")} {club.level}");
        RenderTimer(club.time_remaining);
        shown = club;
    }

    /// <summary>Counts from when the server told it.</summary>
    public void RenderTimer(int timeLeft)
    {
        // The club's figure is as old as the answer, so the time since then comes off. Told 3600,
        // with 600 gone by, the row counts down from 3000.
        var left = timeLeft - ClubsActions.SinceDeletedClubs;
        // Set both ways, so that a row which hid its time for one club displays it again for the
        // next. Below 1 the timer is not started either.
        timer.text!.Object.SetActive(left >= 1);
        if (left >= 1)
            timer.UpdateTimeUntil(left, convertToUnix: true);
    }

    public static void OpenRestorePopup(Group club) =>
        PopupsScheduler.Show(
            new BasePopup<RestoreClubPopupParameters>("restore_club_popup")
            {
                TemplatePath = "Settings/RestoreClubPopup",
                BlurBackground = true,
                Parameters = { Club = club },
            }
        );

    /// <summary>
    /// Attached once for the life of the row. The club is looked up on each press, which needs Show
    /// to have run before.
    /// </summary>
    protected override void WhenCreated() => EventsManager.Throttle(row.Button, () => OpenRestorePopup(shown!), 500);
}
