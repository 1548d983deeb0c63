/*
 * Plays one whole competition through the client against a local server: creating and paying for
 * it, taking a seat, marking a move, complaining about it, settling the complaint and watching the
 * recording. It is one long test because each stage starts from what the last one left, so the
 * steps cannot change places. Waits with `host.Until` separate the stages, and the local functions
 * at the end press buttons, answer questions and clear popups away.
 * `server.Control.PlaysForPlayers` is shared by the stages: it is on so that games go on by
 * themselves, and off while the player marks a move.
 */
using Quorzel.LocalServer;
using Quorzel.Models;
using Quorzel.Shared.UI.DesignSystem.Buttons;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Client.Tests.Competitions;

public sealed class WholeCompetitionTests
{
    /// <summary>
    /// Read from the store at each use, because the waits below watch its state change; null as
    /// long as no competition is open.
    /// </summary>
    static Competition? Open => UniduxWrapper.State.GetState<CompetitionState>().CurrentCompetition;

    [Fact]
    public async Task From_the_first_seat_to_the_prize_and_back_through_the_recording()
    {
        await using var server = await LocalServerHost.StartAsync(FastServer.Options());
        server.Control.PlaysForPlayers = true;
        using var host = new PlayingHost(server, new MemoryDisk(), language: "English");
        host.ComeHome();
        host.Until(() => OurWebSocket.Instance?.IsOpen == true, "the connection");
        // Must be read before the competition is created, or the wait for the price could not see
        // the balance fall.
        var before = SignedIn.User!.game_tokens;
        UniduxWrapper.Dispatch(CompetitionReducer.ActionCreator.UpdateGameModule("Vavader"));
        CompetitionActions.CreateCompetition(
            new OptionsState
            {
                numRounds = 0,
                entryFee = "100",
                prize = "1000",
                timer = 20,
                autoAccept = true,
                shuffle = true,
            }.CompetitionOptions()
        );
        host.Until(() => Open is { state: "organizing" } && !OurSceneManager.loadingScene, "the room", 10);
        PopupsScheduler.DismissAll();
        host.Until(() => SignedIn.User!.game_tokens < before, "the price");
        // The price of creating is gone by now, but the entry fee of 100 is not; the check of the
        // prize at the end counts from here.
        var paid = SignedIn.User!.game_tokens;
        Press("joinRequest");
        // Either of the two questions may come, and whichever is there is answered.
        Answer("new_join_competition_popup", "comp_entrance_popup");
        host.Until(CompetitionsHelper.isPlayer, "his place");

        host.Until(() => Open is { state: "running" }, "the other players", 60);
        PopupsScheduler.DismissAll();
        Press("goToGame");
        host.Until(() => GameStore.IsCompetition() && GameStore.IAmPlaying(), "his seat", 30);
        host.Until(() => GameStore.IAmPlaying() && GameStore.InState("hand_more"), "the game", 60);
        // Time to press stays only as long as the game waits for him, and what was played for him may still be on its way.
        do
        {
            // The condition also steers the server each time it is tried: outside a hand the
            // server plays on for the player, within one it stops. It holds only in a hand with
            // the button on screen, so the wait cannot end while the server still plays for him.
            host.Until(
                () =>
                {
                    server.Control.PlaysForPlayers = !GameStore.InState("in_hand");
                    return !server.Control.PlaysForPlayers && Scenes.Find("CrowdComplainButton") is { IsActive: true };
                },
                "the button that marks a move",
                60
            );
            // A move sent before the server stopped may arrive in this second and take the button
            // away; the loop then starts over.
            host.Seconds(1);
        } while (Scenes.Find("CrowdComplainButton") is not { IsActive: true });
        host.Click("CrowdComplainButton");
        // A button that is gone counts as much as one that is hidden.
        host.Until(
            () =>
                PopupsScheduler.ContainsPopup("crowd_request_complain_warning")
                && Scenes.Find("CrowdComplainButton") is null or { IsActive: false },
            "the mark"
        );
        host.Seconds(1);
        PopupsScheduler.Dismiss("crowd_request_complain_warning");
        // Only after the move is marked may the server play again; without it the game would wait
        // for the player and never reach its summary.
        server.Control.PlaysForPlayers = true;
        GameStore.UpdateGameState(new Newtonsoft.Json.Linq.JObject { ["action"] = "unset_away" });
        host.Until(() => Scenes.Find("GameSummaryNew") is { IsActive: true }, "its end", 240);
        host.Until(
            () => (bool)GameStore.Read("competition_final_round", false) && Scenes.Find("PlayCompetition") is { IsActive: true },
            "the way on from the last round"
        );
        host.Click(Scenes.FindAll<GameSummaryPopUpNew>()[0].homeButton.Object);
        host.Until(
            () => OurSceneManager.GetActiveScene() == "InCompetitionNew" && Open is { state: "on_hold" or "finished" },
            "the room",
            30
        );

        // He looks at the game again, and finds a better move to complain about.
        host.Until(() => Scenes.FindFirst<CrowdComplainPopUp>() is not null, "the question what has happened");
        Clear();
        // Held as an object, since the form is hidden while the game is watched and has to come
        // back as the same one with its text.
        var form = Scenes.FindFirst<CrowdComplainPopUp>()!;
        form.description.Component.Text = "They told each other their cards.";
        host.Click("Cheating");
        host.Click(form.table.Seats[1].Object);
        host.Click("Watch");
        host.Until(() => Scenes.Find("Move") is { IsActive: true }, "the marked move", 30);
        host.Seconds(1);
        // The move marked at the table. The one picked while watching must differ, or the test
        // could not tell which of them was sent.
        var marked = CrowdComplainPopUp.selectedPins![0];
        host.Click("Move");
        host.Click("PinSeeker");
        host.Click("Keep");
        var pins = CrowdComplainPopUp.selectedPins;
        Assert.NotEqual(marked, pins[0]);
        host.Click("Close");
        host.Until(() => form.Object.IsActive && !OurSceneManager.loadingScene, "the room and what was written", 30);
        host.Seconds(1);
        host.Click("Submit");
        host.Click(form.table.Seats[3].Object);
        host.Click("Submit");
        // `form` is never assigned again, so the comparison with null turns true only when the
        // popup itself has been destroyed.
        host.Until(() => form == null && Open is { state: "org_frozen" }, "the complaint");
        // The closing bracket matters: for a pin of 12 the log must hold `"pins":[12]`, so the
        // move marked first may not be sent along with it.
        Assert.Contains(server.Log.Entries, entry => entry.ToString().Contains($"\"pins\":[{pins[0]}]", StringComparison.Ordinal));
        host.Seconds(1);
        // The complaint has frozen the competition, and the player, who also created it, answers
        // as its organizer; only then is "finished" awaited.
        CompetitionActions.ResolveOrgActions(Open!.id, "They did not.");
        host.Until(
            () =>
            {
                return Open is { state: "finished" };
            },
            "the end",
            240
        );
        var hasWon = Open!.result!.Any(id => (long)id == SignedIn.User!.id);
        // A game may bring tokens of its own.
        host.Until(() => SignedIn.User!.game_tokens >= paid - 100 + (hasWon ? 500 : 0), "the prize");

        // What was played can be seen again, and leads back here.
        Clear();
        CompetitionTreeRenderer.InGameActions(Open.competition_games![0]);
        host.Until(() => Scenes.Find("Recording0") is { IsActive: true }, "the recording's button");
        host.Seconds(1);
        host.Click("Recording0");
        host.Until(() => GameStore.recording && Scenes.FindFirst<LoadRecording>()?.bar.ActiveSelf == true, "the recording", 30);
        host.Seconds(1);
        OurSceneManager.GetBack();
        // Any scene whose name begins this way will do, while the way back from the table above
        // asked for one exact name.
        host.Until(
            () => OurSceneManager.GetActiveScene().StartsWith("InCompetition", StringComparison.Ordinal) && Open is { state: "finished" },
            "the room again",
            30
        );

        // Badges and questions that the game has brought would lie over it.
        void Clear()
        {
            // Gives late popups time to arrive. The queue is emptied before the screen, so that
            // nothing waiting there can follow what is dismissed.
            host.Seconds(2);
            PopupsScheduler.ClearQueue();
            PopupsScheduler.DismissAll();
            host.Seconds(1);
        }

        // Waits up to 20 seconds for the button to be active before it clicks; the name also
        // serves as the description of the wait.
        void Press(string name)
        {
            host.Until(() => Scenes.Find(name) is { IsActive: true }, name, 20);
            host.Seconds(0.6);
            host.Click(name);
        }

        // If several of the questions are there, the one named first is answered, by its first
        // button or, where it has none, by its child "Go".
        void Answer(params string[] questions)
        {
            host.Until(() => questions.Any(PopupsScheduler.ContainsPopup), "the question");
            host.Seconds(0.6);
            var shown = PopupsScheduler.GetPopupFromList(questions.First(PopupsScheduler.ContainsPopup))!.SceneObject!;
            host.Click((shown.GetInChildren<UIButton>()?.Object ?? shown.FindDeepChild("Go"))!);
        }
    }
}
