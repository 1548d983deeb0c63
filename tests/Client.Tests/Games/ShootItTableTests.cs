/*
 * Plays the puck game through the real client against a local server: whole matches, aiming with
 * one or two fingers, the view from the other seat, watching, and shots that the client predicts
 * or has to cut short. Most tests get a host at a table from Start; those with a second player
 * sign in a bare connection and open its table in the client. They wait for MayShoot before they
 * pull a puck, and check in the end that the places on the screen agree with the state. What was
 * sent is counted in the server's log.
 */
using System.Numerics;
using Newtonsoft.Json.Linq;
using Quorzel.Games.ShootIt;
using Quorzel.LocalServer.Tests;
using Quorzel.LocalServer.Tests.Tables;
using Quorzel.Shared.UI.Popups.Core;
using static Quorzel.Client.Tests.Games.PuckPlayer;
using ShootItGame = Quorzel.Games.ShootIt.ShootIt;

namespace Quorzel.Client.Tests.Games;

public sealed class ShootItTableTests : PlayedTable
{
    [Theory]
    [InlineData("Arabic")]
    [InlineData("English")]
    public void A_match_is_played_to_its_summary_and_another_one_begins(string language)
    {
        using var host = Start(Server, language);
        var first = GameStore.GameID;
        while (!GameStore.InState("after_hands"))
        {
            // The match may also end by the other player's shot, so the wait accepts both outcomes
            // and the turn is asked for again below.
            host.Until(() => GameStore.InState("after_hands") || MayShoot, "the player's turn", 120);
            if (MayShoot)
                ShootAtBall(host);
        }
        host.Until(() => Scenes.Find("GameSummaryNew") is not null, "the summary", 30);
        Assert.Equal(GameStore.Read("goals")!.Select(goals => (int)goals), Current.Goals);
        // No difference between the client's own simulation and the server's result was counted
        // during the whole match.
        Assert.Equal(0, Current.CSPDesyncCount);

        host.Seconds(2);
        host.Click("PlayAgain");
        // The summary belongs to the old table, so a changed id is what proves that a new one has
        // come.
        host.Until(() => GameStore.GameID != first && GameStore.InState("new_game"), "the next table", 30);
        host.Click("Start");
        host.Until(() => MayShoot, "the player's turn", 120);
        AssertPlaces();
    }

    [Fact]
    public void A_pull_close_to_the_puck_shoots_nothing_and_a_shot_is_seen_at_once_and_sent_once()
    {
        using var host = Start(Server);
        host.Until(() => MayShoot, "the player's turn", 120);
        var puck = Mine.First();
        var before = puck.Transform.LocalPosition;
        // About 0.41 long, too short for a shot: the turn stays and nothing is sent.
        Pull(host, puck, new(-0.4f, 0.1f));
        Assert.True(MayShoot);
        Assert.Equal(0, Sent("shoot"));

        // About 1.64 long, which shoots. The puck has to move within three frames, ahead of the
        // wait for the server's result.
        Pull(host, puck, new(-1.3f, -1));
        host.Frames(3);
        Assert.NotEqual(before, puck.Transform.LocalPosition);
        // A second pull while the first shot is under way; the count of 1 below shows that it sent
        // nothing.
        Pull(host, puck, new(-1.3f, 1));
        // The start is awaited before the end, since the second condition alone would already hold
        // before the result arrives.
        host.Until(() => Current.InSimulation, "the server's result", 30);
        host.Until(() => !Current.InSimulation, "the end of the shot", 30);
        Assert.Equal(1, Sent("shoot"));
        AssertPlaces();
    }

    [Fact]
    public void A_second_finger_corrects_direction_and_force()
    {
        using var host = Start(Server);
        host.Until(() => MayShoot, "the player's turn", 120);
        var (puck, ring) = (Mine.First(), RadialAimVisualizer.instance!);
        host.PutFinger(1, puck);
        host.MoveFinger(1, OnScreen(puck, new(-1.375f, 0)));
        // The pull goes left and the arrow points right, at angle 0: the aim is opposite to the
        // finger.
        Assert.Equal((0f, 0.95f), (ring.pointerRotator.Angle, ring.selectorShadowTransform.LocalScale.X), Near);
        host.PutFinger(2, OnScreen(puck, new(3, 0)));
        host.MoveFinger(2, OnScreen(puck, new(4, 1)));
        host.Frames();
        // The second finger counts by its way from (3, 0), not by its angle to the puck: one unit
        // up turns the aim by 14 degrees, and one unit to the right adds 0.233 × 1.1 to the size.
        // At (4, 2) that makes 28 degrees with the size unchanged.
        Assert.Equal((14f, 0.95f + 0.233f * 1.1f), (ring.pointerRotator.Angle, ring.selectorShadowTransform.LocalScale.X), Near);

        // The aim stays when the first finger is lifted, and the other one goes on correcting.
        host.LiftFinger(1);
        host.MoveFinger(2, OnScreen(puck, new(4, 2)));
        host.Frames();
        Assert.Equal((28f, 0.95f + 0.233f * 1.1f), (ring.pointerRotator.Angle, ring.selectorShadowTransform.LocalScale.X), Near);
        // The shot goes off when the last finger leaves; lifting the first one merely kept the
        // aim.
        host.LiftFinger(2);
        host.Until(() => Sent("shoot") == 1, "the shot", 30);
    }

    [Fact]
    public async Task From_seat_1_the_own_goal_is_on_the_left_too_and_the_other_player_is_seen_to_aim()
    {
        using var connection = new TestClient(Server.Address);
        var other = await TableClient.SignIn(connection, "other");
        await other.Enter(
            "create_game_state",
            new JObject
            {
                ["game_options"] = new JObject { ["play_timeout"] = 300, ["match_time"] = Unhurried },
            },
            "ShootIt"
        );
        using var host = new PlayingHost(Server, new MemoryDisk(), small: true);
        host.ComeHome();
        GamesHelper.RedirectToGame(other.GameId, recording: false);
        host.Until(() => GameStore.IsShootIt() && Scenes.FindFirst<ShootItGameManager>() is not null, "the table", 30);
        OurWebSocket.Instance!.Send("engine", "join_game", [other.GameId, "", 1]);
        host.Until(GameStore.IAmPlaying, "a seat", 30);
        host.Await(other.Do("start"));
        host.Until(() => GameStore.InState("in_hand") && Current.Pucks.Count > 0, "the match", 60);
        // The pucks of this seat have ids above 5 and must still appear on the left half.
        Assert.All(Mine, puck => Assert.True(puck.assignedId > 5 && PlaceOf(puck).X < 0));

        // Either player may have the first turn. If it is the other one, their aim is checked and
        // a shot made for them, so that the turn comes here.
        if (!GameStore.IsMyTurn())
        {
            host.Await(
                connection.Call(
                    "engine",
                    "visual_sync",
                    other.GameId,
                    new JObject
                    {
                        ["direction"] = new JArray(0.6, 0.8),
                        ["force"] = 0.5,
                        ["id"] = 1,
                    }
                )
            );
            var aim = Scenes.FindFirst<ShootItOpponentControllerSync>()!.radialAimVisualizer;
            host.Until(() => aim.IsShown, "the aim", 30);
            // The view is mirrored, so the direction (0.6, 0.8) sent by the other player appears
            // as (-0.6, 0.8), about 127 degrees.
            Assert.Equal(MathF.Atan2(0.8f, -0.6f), float.DegreesToRadians(aim.pointerRotator.Angle), 2);
            host.Await(
                other.Do(
                    new JObject
                    {
                        ["action"] = "shoot",
                        ["direction"] = new JArray(-1, 0),
                        ["force"] = 0.2,
                        ["puck_id"] = 1,
                    }
                )
            );
        }
        host.Until(() => MayShoot, "the player's turn", 60);
        Pull(host, Mine.First(), new(-2, 0));
        host.Until(() => Sent("shoot") > 0, "the shot", 30);
        // The pull to the left shoots to the right on this screen, and the server must get it
        // mirrored back, with a negative x.
        Assert.True((float)GameStore.Read("last_shot.direction[0]", -1) < 0);
        host.Until(() => !GameStore.IsMyTurn() && !Current.TransformManipulationActive, "the end of the shot", 30);
        AssertPlaces();
    }

    [Fact]
    public async Task A_watcher_sees_where_everything_comes_to_rest()
    {
        using var connection = new TestClient(Server.Address);
        var other = await TableClient.SignIn(connection, "other");
        await other.Enter(
            options: new JObject
            {
                ["game_options"] = new JObject { ["max_goals"] = 9, ["match_time"] = Unhurried },
            },
            module: "ShootIt"
        );
        using var host = new PlayingHost(Server, new MemoryDisk(), small: true);
        host.ComeHome();
        GamesHelper.RedirectToGame(other.GameId, recording: false);
        host.Until(() => Scenes.FindFirst<ShootItGameManager>() is not null, "the table", 30);
        // From here the server plays for both, so turns go by while this client just looks on.
        Server.Control.PlaysForPlayers = true;
        host.Await(other.Do("start"));
        for (var turn = 2; turn < 5; turn++)
        {
            // At least this turn, not exactly it, as the match may run ahead of the check.
            host.Until(() => (int)GameStore.Read("total_turns", 0) >= turn, "the next turn", 60);
            host.UntilSame(() => PlacesInState, () => PlacesSeen, "everything to come to rest", 60);
        }
        Assert.False(GameStore.IAmPlaying());
    }

    /// <summary>
    /// When the turn arrives in the same frame as the shot, the shot is still played. Ten frames
    /// later it cuts the shot off, and the ball is no longer on its way.
    /// </summary>
    [Theory]
    [InlineData(0, true)]
    [InlineData(10, false)]
    public void A_turn_cuts_a_shot_short_unless_both_come_together(int framesBetween, bool isSeen)
    {
        // Feeds a change into the store in the form of a live, audible update, without the server.
        static void Tell(string path, JToken value) =>
            GameStore.UpdateKeys([new JArray("change", new JArray(path.Split('.')), value)], silent: false, fromRecording: false);

        using var host = Start(Server);
        host.Until(() => MayShoot, "the player's turn", 120);
        // Sixty steps along x, from 0 to 2.95.
        var places = Enumerable.Range(0, 60).Select(step => new JObject { ["position"] = new JArray(step * 0.05, 0) });
        Tell(
            "physics_response",
            new JObject { ["playback_objects"] = new JArray(new JObject { ["id"] = 0, ["simulation_frames"] = new JArray(places) }) }
        );
        host.Frames(framesBetween);
        // The value is the one already there; the arrival of the change is what counts, not a new
        // player.
        Tell("hs.player_turn", GameStore.Read("hs.player_turn")!);
        host.Frames(10);
        Assert.Equal(isSeen, PlaceOf(Current.Ball!).X > 0.2f);
        host.Until(() => MayShoot, "the end of the shot", 10);
        AssertPlaces();
    }

    [Fact]
    public void The_end_of_somebodys_time_is_celebrated_once()
    {
        using var host = Start(Server);
        var winners = new List<int>();
        Current.OnGameEndedByTimerTriggered.Add(winners.Add);
        for (var i = 0; i < 2; i++)
        {
            // Player 0 has no time left in both updates and only the other clock differs, so the
            // win of player 1 must be raised once.
            GameStore.UpdateKeys([new JArray("change", new JArray("timers"), new JArray(0, 50 + i))], silent: false, fromRecording: false);
            host.Seconds(0.2);
        }
        Assert.Equal([1], winners);
        Assert.True(Scenes.Find("Referee") is { IsActive: true });
    }

    [Fact]
    public void A_simulation_that_keeps_differing_is_given_up()
    {
        using var host = Start(Server);
        Assert.True(ShootItGame.ClientSidePredictionEnabled());
        // Five differences are reported, yet the count stops at 3 and the server is told once:
        // those after the prediction has been given up no longer count.
        for (var i = 0; i < 5; i++)
            ShootItGame.OnClientSidePredictionDeSyncOccured(bodyId: 0, diffDelta: 0.01f);
        Assert.False(ShootItGame.ClientSidePredictionEnabled());
        host.Until(() => Sent("use_backend_physics") > 0, "the server to be told", 30);
        // Leaves time for a second message, which would make the count below fail.
        host.Seconds(0.5);
        Assert.Equal((1, 3), (Sent("use_backend_physics"), Current.CSPDesyncCount));
    }

    [Fact]
    public void Another_line_up_is_bought_and_chosen_for_the_next_time()
    {
        using var host = Start(Server, call: "play_now", goals: 9);
        host.Until(() => MayShoot, "the player's turn", 120);
        host.Click("FormationsButton");
        host.Click("Formation8801");
        // The first round through the popup buys the formation. The second, after the thanks are
        // closed, chooses it.
        host.Click("Submit");
        host.Until(() => GameStore.Read("available_formations[0]") is JArray { Count: 1 }, "the formation", 30);
        host.Until(() => PopupsScheduler.ContainsPopup("purchase_item_popup_success"), "the thanks", 30);
        host.Click("CloseButton");
        host.Click("FormationsButton");
        host.Click("Formation8801");
        host.Until(() => (int)GameStore.Read("chosen_formation[0]", 0) == 8801, "the choice", 30);
        host.Click("CloseButton");
        host.Until(() => SignedIn.User!.game_tokens == 24_850 - 800, "the price to be paid", 30);

        // A choice does not move the pucks at once, so shots are played until a new line-up puts a
        // puck at exactly this place. Nine goals keep the match long enough for that.
        while (!Mine.Any(puck => PlaceOf(puck) == new Vector2(-4.2f, 3)))
        {
            host.Until(() => MayShoot, "the player's turn", 120);
            ShootAtBall(host);
        }
    }

    /// <summary>
    /// Allows half a degree in the angle and 0.02 in the size.
    /// </summary>
    static bool Near((float, float) one, (float, float) other) =>
        MathF.Abs(one.Item1 - other.Item1) < 0.5f && MathF.Abs(one.Item2 - other.Item2) < 0.02f;

    /// <summary>
    /// Searches the whole text of each update, so the word counts wherever it stands in the
    /// message. The number covers the log from the start of the server.
    /// </summary>
    int Sent(string action) =>
        Server.Log.Entries.Count(entry =>
            entry.Name == "engine/update_game_state" && entry.Content.ToText().Contains(action, StringComparison.Ordinal)
        );
}
