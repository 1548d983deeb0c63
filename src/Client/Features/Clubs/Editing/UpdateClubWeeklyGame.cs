/*
 * Asks for confirmation of one game for the club's next week and sends it when saved.
 * WeeklyGamePicker shows this popup and at once calls SetGame, which fills in name and picture and
 * keeps the game for SaveNextWeekGame. SetGame therefore has to come before saving. Both buttons
 * end in Close, which dismisses by the same ClubMenu.Popup id under which the picker showed it.
 */
using Newtonsoft.Json.Linq;
using Quorzel.Interface;
using Quorzel.Shared.UI.DesignSystem.Buttons;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.UpdateClubWeeklyGame>("Clubs/UpdateWeeklyGamePopup")]

namespace Quorzel;

/// <summary>The last word on the club's game of next week.</summary>
sealed class UpdateClubWeeklyGame : GenericPopupRenderer, ITemplate
{
    const float IconSize = 220;

    public required Label gameName { get; init; }
    public required Image gameIcon { get; init; }
    public required DesignButton saveButton { get; init; }
    public required DesignButton cancelButton { get; init; }

    /// <summary>
    /// Sent to the club exactly as SetGame received it, in its own case.
    /// </summary>
    string selectedGame = "";

    public static SceneObject Build()
    {
        var icon = new Icon(null, SkiaSharp.SKColors.White, IconSize);
        var popup = new UpdateClubWeeklyGame
        {
            gameName = Theme.Title1.Label(Theme.Ivory),
            gameIcon = icon.Image,
            saveButton = new("Save") { Term = "save" },
            cancelButton = new("Cancel") { Term = "cancel", Style = ButtonStyle.Outline },
        };
        return new PopupPanel("WeeklyGame", "calendar")
        {
            Components = { popup },
            Children =
            {
                PopupPanel.Header("inclub.next_week_game"),
                new SceneObject("Picture")
                {
                    Components = { new HorizontalGroup { Alignment = Alignment.MiddleCenter } },
                    Children = { icon },
                },
                new SceneObject("Name") { Components = { popup.gameName } },
                PopupPanel.Buttons(popup.saveButton, popup.cancelButton),
            },
        };
    }

    public void SetGame(string game)
    {
        selectedGame = game;
        // Only the translation key is put in lower case: "Chess" reads games.chess, but its
        // picture is SquareGameIcons/Chess.
        gameName.Text = I18n.T("games." + game.ToLowerInvariant());
        gameIcon.Sprite = Resources.Load<Sprite>("SquareGameIcons/" + game);
    }

    public void SaveNextWeekGame()
    {
        // The change is nested under "group", as in {"group":{"next_week_game":"Chess"}}. The
        // popup closes straight after the call, without looking at a result.
        ClubsActions.UpdateClubInfo(new() { ["group"] = new JObject { ["next_week_game"] = selectedGame } });
        Close();
    }

    protected override void WhenCreated()
    {
        saveButton.Clicked.AddListener(SaveNextWeekGame);
        cancelButton.Clicked.AddListener(Close);
    }

    static void Close() => PopupsScheduler.Dismiss(ClubMenu.Popup);
}
