/*
 * Builds the three buttons, lets EndingBody lay them on the popup, and hands all of them to the
 * component. Visibility and clicks are left to RenderButtons.
 */
using Quorzel.Interface;

[assembly: Template<Quorzel.GameSummaryPopUpNew>("Prefabs/Popups/Games/All/GameSummaryNew")]

namespace Quorzel;

sealed partial class GameSummaryPopUpNew : ITemplate
{
    public static SceneObject Build()
    {
        var (play, events, home) = (
            EndingBody.Call("PlayAgain", "ingame.popup.play_again"),
            EndingBody.Call("ChallengePage", "game_event.challenge_page"),
            EndingBody.HomeButton()
        );
        var players = new Badge("Count");
        // The badge is a child of the play button, so it disappears together with it.
        play.Children.Add(players);
        var popup = new SceneObject("GameSummaryNew");
        // The terms are fetched from children named Label, which both buttons must have.
        popup.Components.Add(
            new GameSummaryPopUpNew
            {
                playButton = play,
                challengePageButton = events,
                homeButton = home,
                playTerm = play.Object.Find("Label")!.Get<LocalizedText>()!,
                homeTerm = home.Object.Find("Label")!.Get<LocalizedText>()!,
                nextGamePlayers = players,
                body = EndingBody.LayOn(popup, home, play, events),
            }
        );
        return popup;
    }
}
