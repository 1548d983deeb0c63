/*
 * Lets tests play the puck game by mouse and compare the places of the pucks on screen with those
 * in the game state. Start brings a host to a running match; after that a test waits for MayShoot
 * and calls ShootAtBall, or Pull for a stroke of its own. Both drag a puck away from where it is
 * to go, like a sling. AssertPlaces then sets the state beside the scene, which makes sense only
 * when nothing is moving.
 */
using System.Numerics;
using Newtonsoft.Json.Linq;
using Quorzel.Games.ShootIt;
using Quorzel.LocalServer;
using ShootItGame = Quorzel.Games.ShootIt.ShootIt;

namespace Quorzel.Client.Tests.Games;

/// <summary>Plays football with pucks by mouse.</summary>
static class PuckPlayer
{
    /// <summary>Seconds that each side has for the match: the most there are, for they fly while the network works.</summary>
    public const int Unhurried = 86_400;

    public static Match Current => ShootItGame.Match;

    /// <summary>
    /// One own puck that can be controlled is enough, but the turn must be the player's and the
    /// match must be neither simulating nor waiting for an answer about the physics.
    /// </summary>
    public static bool MayShoot =>
        Mine.Any(puck => puck.controllerEnabled)
        && GameStore.IsMyTurn()
        && !Current.WaitingForBackendPhysicsResponseInternal
        && Current
            is {
                CurrentGameState: GameState.MatchActive,
                InSimulation: false,
                WaitingForPhysicsResponse: false,
                TransformManipulationActive: false
            };

    public static IEnumerable<PlayerPuck> Mine => Current.Pucks.Where(puck => puck.isMine);

    /// <summary>Sits down at a table that waits for its start, and starts it.</summary>
    public static PlayingHost Start(LocalServerHost server, string language = "English", string call = "quick_game", int goals = 2)
    {
        var host = new PlayingHost(server, new MemoryDisk(), small: true, language: language);
        host.ComeHome();
        Quorzel.Home.HomeHub.SetCurrentGame("ShootIt");
        OurWebSocket.Instance!.Send(
            "engine",
            call,
            [
                0,
                "ShootIt",
                new JObject
                {
                    ["game_options"] = new JObject { ["max_goals"] = goals, ["match_time"] = Unhurried },
                },
            ]
        );
        host.Click("Start");
        host.Until(() => GameStore.InState("in_hand"), "the match", 30);
        return host;
    }

    public static Vector2 PlaceOf(Component body) => PlaceOf(body.Transform);

    static Vector2 PlaceOf(Transform body) => new(body.LocalPosition.X, body.LocalPosition.Y);

    /// <summary>With the puck that can best drive it to the other goal.</summary>
    public static void ShootAtBall(TestHost host)
    {
        // The goal aimed at lies at (9, 0). For a ball at (0, 0) the way is (1, 0), and the spot
        // to strike from is 0.82 behind it, at (-0.82, 0).
        var ball = PlaceOf(Current.Ball!);
        var way = Vector2.Normalize(new Vector2(9, 0) - ball);
        var behind = ball - way * 0.82f;
        // Picks the puck whose path to that spot runs most nearly along the way to the goal. A
        // puck at (-4, 0) scores 1, and one at (4, 0), on the wrong side, scores -1.
        var puck = Mine.MaxBy(puck => Vector2.Dot(Vector2.Normalize(behind - PlaceOf(puck)), way))!;
        // The pull is opposite to the wanted movement and always 2.2 long, so a puck at (-4, 0) is
        // dragged by (-2.2, 0).
        Pull(host, puck, -2.2f * Vector2.Normalize(behind - PlaceOf(puck)));
    }

    /// <param name="way">In units of the field.</param>
    public static void Pull(TestHost host, PlayerPuck puck, Vector2 way)
    {
        host.Press(puck);
        host.DragTo(OnScreen(puck, way));
        host.Release();
    }

    /// <summary>
    /// The way is added in the coordinates of the puck's parent and only then turned into a place
    /// on the screen, so a pull has the same strength at any window size.
    /// </summary>
    public static Vector2 OnScreen(PlayerPuck puck, Vector2 way) =>
        Camera.WorldToScreen(puck.Transform.Parent!.ToWorld(puck.Transform.LocalPosition + new Vector3(way, 0)));

    /// <summary>
    /// Compared as text, so a failure shows all places at once and there is no tolerance. With no
    /// ball on either side the texts are "none" and "", which differ, so an empty table can't pass.
    /// </summary>
    public static void AssertPlaces() => Assert.Equal(PlacesInState, PlacesSeen);

    /// <summary>The ball comes first, as 0.</summary>
    public static string PlacesInState =>
        Current.CurrentSceneState is not { pucks: { } pucks, ball: { } ball }
            ? "none"
            : string.Join(
                ' ',
                pucks.OrderBy(puck => puck.id).Prepend(ball).Select(body => $"{body.id}{new Vector2(body.position.x, body.position.y)}")
            );

    /// <summary>
    /// Must keep the form and order of PlacesInState: the ball first, then the others by their key.
    /// </summary>
    public static string PlacesSeen =>
        Current.Ball is not { } ball
            ? ""
            : string.Join(
                ' ',
                Current
                    .SceneObjects.OrderBy(body => body.Key)
                    .Select(body => $"{body.Key}{PlaceOf(body.Value)}")
                    .Prepend($"0{PlaceOf(ball.Transform)}")
            );
}
