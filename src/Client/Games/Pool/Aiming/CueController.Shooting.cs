using System.Numerics;
using System.Text;
using Newtonsoft.Json.Linq;
using Quorzel.Rules.Physics;
using Ball = Quorzel.Rules.Physics.ExternalPhysics.Pool.Ball;
using SimulationRequest = Quorzel.Rules.Physics.ExternalPhysics.Pool.SimulationRequest;
using SimulationResponse = Quorzel.Rules.Physics.ExternalPhysics.Pool.SimulationResponse;

namespace Quorzel.Games.Pool;

// A shot is kept on the device until the server has counted it.
sealed partial class CueController
{
    JObject? lastSentShot;

    static string Key => GameStore.Read("e_shot_angle").ToText();

    static int TotalTurns => (int)GameStore.Read("total_turns", 0);

    static PoolGameController Controller => PoolGameController.Instance!;

    /// <param name="powerMultiplier">From 0 to 1.</param>
    public void Shoot(float powerMultiplier, BallInHandType ballType)
    {
        var hasBallInHand = ballType == BallInHandType.Kitchen || GameManager.Instance.CanHaveBallInHand;
        // What is sent and what is simulated must be the same numbers.
        var shot = new JObject
        {
            ["force"] = powerMultiplier,
            ["direction"] = ToJson(rayDirection),
            ["distance_from_center"] = ToJson(spinOffset),
            ["incline_angle"] = GameManager.Instance.InclineAngle,
        };
        if (hasBallInHand)
            shot["cue_ball_position"] = ToJson(Position);
        lastSentShot = new()
        {
            ["action"] = "shoot",
            ["source"] = "Quorzel-mobile",
            ["shot_info"] = Convert.ToBase64String(ShotCipher.For(Key).Encrypt(Encoding.UTF8.GetBytes(Json.Write(shot)))),
        };
        StorageHelper.StorePoolShotInfo(shot, TotalTurns, GameStore.GameID ?? 0);
        Controller.TrickShot.OnShoot();

        if (SharedMemory.SimulatePhysics)
            SimulateAndSend(lastSentShot, DescribeOwn(powerMultiplier, hasBallInHand));
        else
            LeaveToServer(lastSentShot);
    }

    /// <summary>The balls begin to move when the server's result comes.</summary>
    static void LeaveToServer(JObject action)
    {
        Controller.shotAnimationController.MoveInAndOut();
        GameStore.UpdateGameState(action);
    }

    async void SimulateAndSend(JObject action, SimulationRequest request)
    {
        GameManager.Instance.IsAnimating = true;
        var response = await Simulate(request);
        if (this == null)
            return;
        if (response is null)
        {
            GameManager.Instance.IsAnimating = false;
            LeaveToServer(action);
            return;
        }
        Controller.shotAnimationController.KillMove(() =>
        {
            ballsSpawner.PrepareSimulation(response);
            PoolSimulationHandler.TimeSimulationRequested = Time.Unscaled;
            GameStore.UpdateGameState(action);
        });
    }

    /// <summary>Sends the last shot once more, if the server has not counted it.</summary>
    public void ResendShot()
    {
        if (lastSentShot is not null && IsUncounted(out _))
            GameStore.UpdateGameState(lastSentShot);
    }

    /// <summary>Null if that fails.</summary>
    internal static Task<SimulationResponse?> Simulate(ExternalPhysics.Pool.ShotInfo shot, Ball? cueBall) =>
        Simulate(Describe(shot, cueBall));

    /// <summary>A break takes a tenth of a second to work out, in which the picture must not stop.</summary>
    static Task<SimulationResponse?> Simulate(SimulationRequest request) =>
        Task.Run(() => ExternalPhysics.Pool.Simulate(request, static error => Log.Error(error)));

    static SimulationRequest Describe(ExternalPhysics.Pool.ShotInfo shot, Ball? cueBall) =>
        new()
        {
            shot_info = ExternalPhysics.Pool.Encrypt(shot, Key),
            cue_ball = cueBall,
            turn = TotalTurns,
            encrypted_props = GameStore.Read("encrypted_props", "0").ToText(),
            gid = GameStore.GameID ?? 0,
            signature = GameStore.Read("signature", "0").ToText(),
        };

    SimulationRequest DescribeOwn(float force, bool hasBallInHand)
    {
        var balls = GameStore.Read("scene_state") is { } scene ? Json.Read<ExternalPhysics.Pool.SceneInfo>(scene)?.balls : null;
        var cueBall = balls?.Find(ball => ball.number == 0);
        if (hasBallInHand)
            cueBall = new() { center = new(Position.X, Position.Y), rotation = [0, 0, 0, 1] };
        var shot = new ExternalPhysics.Pool.ShotInfo
        {
            direction = [rayDirection.X, rayDirection.Y],
            distance_from_center = [spinOffset.X, spinOffset.Y],
            force = force,
            modifiers = new()
            {
                power = Controller.GetCuePower(),
                spin = Controller.GetCueSpin(),
                max_masse_angle = GameManager.InclineMaxAngle,
            },
            randomly_offset_positions = (bool)GameStore.Read("randomize_next_shot", false),
            add_break_power = (bool)GameStore.Read("add_break_power", false),
            incline_angle = GameManager.Instance.InclineAngle,
        };
        PoolSimulationHandler.SetLastLocalShotInfo(shot);
        return Describe(shot, cueBall);
    }

    /// <summary>Strikes again what was struck before the program ended, if it never reached the server.</summary>
    void CheckStoredShot()
    {
        // While the server plays it, it has come.
        if (!GameStore.recording && !GameManager.IsInAnimationState && GameManager.IsMyTurn && IsUncounted(out var shot))
            Routines.Start(Repeat(shot), GameStore.GAME_COROUTINES);
    }

    IEnumerator<Wait> Repeat(JObject shot)
    {
        yield return Wait.NextFrame;
        if (this == null || !GameManager.IsMyTurn || !IsUncounted(out _))
            yield break;
        if (shot["cue_ball_position"] is JArray place)
            Controller.MoveBallInHandInstantly(ToPlace(place));
        Controller.SpinController.SetSpin(ToPlace(shot["distance_from_center"]!));
        ApplySpin(ToPlace(shot["distance_from_center"]!));
        GameManager.Instance.InclineAngle = (float?)shot["incline_angle"] ?? 0;
        ShowCue();
        aim.RotateToDirection(ToPlace(shot["direction"]!), instant: true);
        Step();
        rayDirection = ToPlace(shot["direction"]!);
        Shoot((float)shot["force"]!, BallInHandType.None);
    }

    static bool IsUncounted(out JObject shot)
    {
        (shot, var turn, var game) = StorageHelper.ReadPoolShotInfo();
        return shot.Count > 0 && game == GameStore.GameID && turn == TotalTurns;
    }

    static JArray ToJson(Vector2 place) => [place.X, place.Y];

    static Vector2 ToPlace(JToken place) => new((float)place[0]!, (float)place[1]!);
}
