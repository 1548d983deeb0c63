/*
 * Shows one deleted club with its picture, name and level, and a button that asks for it back.
 * DeletedClubItem.OpenRestorePopup opens it by its template path and passes the club in the
 * parameters. Build only lays out empty controls; OnPopupLoaded fills them and attaches the
 * button.
 */
using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.Clubs.RestoreClubPopup>("Settings/RestoreClubPopup")]

namespace Quorzel.Clubs;

sealed class RestoreClubPopupParameters
{
    /// <summary>
    /// Set by whoever opens the popup. When it is null, the controls stay empty and the button gets
    /// no handler.
    /// </summary>
    public Group? Club { get; set; }
}

/// <summary>Brings a deleted club back.</summary>
sealed class RestoreClubPopup : PopupRenderer<RestoreClubPopupParameters>, ITemplate
{
    /// <summary>
    /// The name shares its row with the level mark, so it is shortened to NameRoom.
    /// </summary>
    const float LogoSize = 240,
        LevelSize = 72,
        NameRoom = 700;

    public required Label login { get; init; }
    public required ClubPicture avatarUI { get; init; }
    public required ClubLevelMark level { get; init; }
    public required DesignButton button { get; init; }

    public static SceneObject Build()
    {
        var popup = new RestoreClubPopup
        {
            login = Theme.Headline2.Label(Theme.Ivory),
            avatarUI = new(LogoSize),
            level = new(LevelSize),
            button = new("Restore") { Term = "settings.deleted_clubs.restore" },
        };
        return new PopupPanel("RestoreClub", "clubs")
        {
            Components = { popup },
            Children =
            {
                PopupPanel.Header("settings.deleted_clubs.bring_back"),
                new SceneObject("Picture")
                {
                    Components = { new HorizontalGroup { Alignment = Alignment.MiddleCenter } },
                    Children = { popup.avatarUI },
                },
                new Row("Name", Theme.Space.BetweenTargets, Alignment.MiddleCenter)
                {
                    Children = { new Words("Login", popup.login), popup.level },
                },
                popup.button,
            },
        };
    }

    public override void OnPopupLoaded(RestoreClubPopupParameters parameters)
    {
        if (parameters.Club is not { } club)
            return;
        avatarUI.Component.UpdateClubAvatar(club.avatar);
        RunTimeTextFixer.FixShortened(login, club.name ?? "", NameRoom);
        level.Component.UpdateLevel(club, discrete: true);
        // Attached here and not in Build, because the club is known only now. The handler keeps
        // this club's id, so it does not depend on which club is open.
        EventsManager.Throttle(button.Button, () => ClubsActions.RestoreDeletedClub(club.id), 500);
    }
}
