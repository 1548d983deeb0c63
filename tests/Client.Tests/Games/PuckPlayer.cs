using System.Numerics;
using Newtonsoft.Json.Linq;
using Quorzel.Games.ShootIt;
using Quorzel.LocalServer;
using ShootItGame = Quorzel.Games.ShootIt.ShootIt;

namespace Quorzel.Client.Tests.Games;

/// <summary>Plays football with pucks by mouse.</summary>
static class PuckPlayer
{
    public static Match Current => ShootItGame.Match;

    public static bool MayShoot => Mine.Any(puck => puck.controllerEnabled) && GameStore.IsMyTurn() && !Current.WaitingForBackendPhysicsResponseInternal
        && Current is { CurrentGameState: GameState.MatchActive, InSimulation: false, WaitingForPhysicsResponse: false, TransformManipulationActive: false };

    public static IEnumerable<PlayerPuck> Mine => Current.Pucks.Where(puck => puck.isMine);

    /// <summary>Sits down at a table that waits for its start, and starts it.</summary>
    public static PlayingHost Start(LocalServerHost server, SteppedTime time, string language = "English", string call = "quick_game", int goals = 2)
    {
        var host = new PlayingHost(server, new MemoryDisk(), small: true, language: language);
        time.RunWith(host);
        host.ComeHome();
        Quorzel.Home.HomeHub.SetCurrentGame("ShootIt");
        OurWebSocket.Instance!.Send("engine", call, [0, "ShootIt", new JObject { ["game_options"] = new JObject { ["max_goals"] = goals, ["match_time"] = 3600 } }]);
        host.Click("Start");
        host.Until(() => GameStore.InState("in_hand"), "the match", 30);
        return host;
    }

    public static Vector2 PlaceOf(Component body) => new(body.Transform.LocalPosition.X, body.Transform.LocalPosition.Y);

    /// <summary>With the puck that can best drive it to the other goal.</summary>
    public static void ShootAtBall(TestHost host)
    {
        var ball = PlaceOf(Current.Ball!);
        var way = Vector2.Normalize(new Vector2(9, 0) - ball);
        var behind = ball - way * 0.82f;
        var puck = Mine.MaxBy(puck => Vector2.Dot(Vector2.Normalize(behind - PlaceOf(puck)), way))!;
        Pull(host, puck, -2.2f * Vector2.Normalize(behind - PlaceOf(puck)));
    }

    /// <param name="way">In units of the field.</param>
    public static void Pull(TestHost host, PlayerPuck puck, Vector2 way)
    {
        host.Press(puck);
        host.DragTo(OnScreen(puck, way));
        host.Release();
    }

    public static Vector2 OnScreen(PlayerPuck puck, Vector2 way) =>
        Camera.WorldToScreen(puck.Transform.Parent!.ToWorld(puck.Transform.LocalPosition + new Vector3(way, 0)));

    public static void AssertPlaces()
    {
        foreach (var body in Current.CurrentSceneState!.pucks!)
            Assert.Equal(new Vector3(body.position.x, body.position.y, 0), Current.SceneObjects[body.id].LocalPosition);
        Assert.Equal(new(Current.CurrentSceneState.ball!.position.x, Current.CurrentSceneState.ball.position.y), PlaceOf(Current.Ball!));
    }
}
