/*
 * Fills the summary from FinalResult and GameStore each time it is enabled: title, winners' names,
 * one row per result, and the buttons that suit the game. Disabling it stops the game's routines.
 * Since the same object may be enabled again, each step sets its parts afresh instead of relying
 * on what they held before.
 */
using System.Globalization;
using Newtonsoft.Json.Linq;
using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel;

/// <summary>The older summary: all players in the order of their seats, and the winners by name.</summary>
sealed partial class GameSummaryPopUp : Component
{
    public required LocalizedText title { get; init; }

    /// <summary>For several winners, and for a single one.</summary>
    public required LocalizedText winnersText { get; init; }
    public required LocalizedText winnerText { get; init; }
    public required SceneObject teams { get; init; }
    public required GenericButton playAgain { get; init; }
    public required GenericButton backButton { get; init; }

    /// <summary>Leads to what the player has reached in the ranked season.</summary>
    public required GenericButton myProfile { get; init; }

    protected override void WhenEnabled()
    {
        RenderTitle();
        // A winner whose player is missing gets an empty name but still counts, so the choice
        // between the single and the plural line stays right.
        RenderWinners([.. FinalResult.Winners.Select(seat => GameStore.GetPlayer(seat)?["login"].ToText() ?? "")]);
        RenderRows();
        // This button and the season button exclude each other: one needs a Zozura game, the other
        // rules it out. Someone who only watched sees neither.
        playAgain.Object.SetActive(GameStore.IAmPlaying() && !GameStore.IsCompetition() && !GameStore.IsZozura());
        playAgain.Component.OnClick(GameStore.PlayAgain);
        backButton.Component.OnClick(GetBack);
        myProfile.Object.SetActive(GameStore.IsZozura() && GameStore.IAmPlaying());
        // The user id is looked up at the click, not at rendering; a missing one is raised as 0.
        myProfile.Component.OnClick(() =>
            SharedEvents.SeasonPlayerChosen.Raise((int?)GameStore.GetPlayer(GameStore.GetMyIndex())?["zozura_user_id"] ?? 0)
        );
        FinalResult.AskForRating();
    }

    /// <summary>Whatever was still under way at the table has lost its meaning.</summary>
    protected override void WhenDisabled() => Routines.Stop(GameStore.GAME_COROUTINES);

    /// <summary>
    /// The order matters: a draw is named first, even to those who watched, and only players are
    /// asked whether they won.
    /// </summary>
    void RenderTitle() =>
        title.Term =
            FinalResult.IsDraw ? "game_summary.draw"
            : !GameStore.IAmPlaying() ? "game_summary.watched"
            : GameStore.iAmWinner() ? "ingame.popups.game_summary.title_won"
            : "ingame.popups.game_summary.title_lose";

    /// <summary>
    /// With no winner or more than three, neither line is shown. Two names fill USER1 and USER2,
    /// three also USER3.
    /// </summary>
    void RenderWinners(string[] names)
    {
        var isDraw = FinalResult.IsDraw;
        winnerText.Object.SetActive(!isDraw && names.Length == 1);
        winnersText.Object.SetActive(!isDraw && names.Length is (2 or 3));
        winnersText.Term = names.Length == 3 ? "ingame.popups.game_summary.three_winners" : "ingame.popups.game_summary.winners";
        for (var i = 0; i < names.Length; i++)
        {
            // Each pass overwrites USER, which does no harm because this line is visible only when
            // there is exactly one name.
            winnerText.SetParameter("USER", names[i]);
            winnersText.SetParameter(string.Create(CultureInfo.InvariantCulture, $"USER{i + 1}"), names[i]);
        }
    }

    void RenderRows()
    {
        // Rows of an earlier showing must go first, or the new ones would be added below them.
        teams.DestroyChildrenNow();
        foreach (var result in FinalResult.Rows)
        {
            var row = new SummaryRow(result);
            // In a draw no row is coloured as won or lost.
            if (!FinalResult.IsDraw)
                row.ColourGround(result.HasWon);
            teams.Children.Add(row);
        }
    }

    static void GetBack()
    {
        // The popup is dismissed and the game cleared from the state before the scene changes.
        PopupsScheduler.Dismiss();
        UniduxWrapper.Dispatch(GameListReducer.ActionType.ClearGame, new JObject());
        OurSceneManager.GetBack();
    }
}
