using System.Numerics;
using Newtonsoft.Json.Linq;

namespace Quorzel.Games.Pool;

// While one player aims, the others see it.
sealed partial class PoolGameController
{
    Vector2 currentDirectionSynced,
        lastBroadCastedDirection;
    float currentPowerSynced,
        lastBroadCastedPower;
    double powerSyncInterval,
        directionSyncInterval,
        cueBallSyncInterval,
        lastTimeSyncedPower,
        lastTimeSyncedDirection,
        lastSynced;

    /// <summary>The aim is as it shall be seen.</summary>
    public void SendCueDirection() => currentDirectionSynced = cueController.GetCueDirection();

    /// <summary>Asks the player in turn where the cue ball lies.</summary>
    public static void RequestUpdate()
    {
        if (!GameStore.recording)
            GameStore.VisualSyncUpdate(new() { ["type"] = "request", ["force"] = 0 });
    }

    protected override void Step()
    {
        if (!GameManager.IsMyTurn || !GameManager.IsConnected)
            return;
        if (MathF.Abs(lastBroadCastedPower - currentPowerSynced) > 0.02f && Time.Game - lastTimeSyncedPower > powerSyncInterval)
        {
            (lastTimeSyncedPower, lastBroadCastedPower) = (Time.Game, currentPowerSynced);
            GameStore.VisualSyncUpdate(new() { ["type"] = "cue_force", ["force"] = currentPowerSynced });
        }
        if (
            Vector2.Distance(currentDirectionSynced, lastBroadCastedDirection) > 0.001f
            && Time.Game - lastTimeSyncedDirection > directionSyncInterval
        )
        {
            (lastTimeSyncedDirection, lastBroadCastedDirection) = (Time.Game, currentDirectionSynced);
            Send("cue", currentDirectionSynced);
        }
    }

    void SetSyncRates()
    {
        double Interval(string what, int usual) => 1.0 / (int)GameStore.Read("visual_sync_rates." + what, usual);
        (powerSyncInterval, directionSyncInterval, cueBallSyncInterval) = (
            Interval("force", 10),
            Interval("direction", 10),
            Interval("cue_movement", 5)
        );
    }

    void SendVisualMove(Vector2 place, bool isDropped)
    {
        if (GameManager.IsConnected)
            Send(isDropped ? "drop" : "move", place);
    }

    static void Send(string type, Vector2 place) =>
        GameStore.VisualSyncUpdate(new() { ["direction"] = new JArray(place.X, place.Y), ["type"] = type });

    void SyncVisualize(JObject shown)
    {
        if (!GameStore.InState("in_hand") || GameStore.recording)
            return;
        var type = shown["type"].ToText();
        if (GameManager.IsMyTurn)
        {
            if (type == "request" && Match.CanHaveBallInHand && !ballsSpawner.isAnimating)
                SendVisualMove(ballInHandController.GetCueBallPosition(), isDropped: true);
            return;
        }
        if (type == "shoot")
            ballInHandController.DisableHand();
        else if (type is "masse" or "cue_force" && Number(shown["force"]) is { } force)
            Follow(type, force);
        else if (shown["direction"] is JArray { Count: >= 2 } place && Number(place[0]) is { } x && Number(place[1]) is { } y)
            Follow(type, new Vector2(x, y));
    }

    void Follow(string type, float force)
    {
        if (type == "masse")
            Match.InclineAngle = force * GetMaxMasseAngle();
        else
            shotAnimationController.MoveAway(force);
    }

    void Follow(string type, Vector2 place)
    {
        switch (type)
        {
            case "move":
                if (!Match.IsBallInHand)
                {
                    ballInHandController.EnableHand();
                    TakeBallInHand();
                }
                MoveBallInHand(place);
                break;
            case "drop":
                MoveBallInHandInstantly(place);
                ballInHandController.DisableHand();
                DropBallFromHand();
                break;
            case "cue":
                SetCueDirection(place);
                break;
            case "spin_cue":
                SpinController.SyncSpin(place);
                break;
        }
    }

    static float? Number(JToken? value) =>
        value is { Type: JTokenType.Integer or JTokenType.Float } && float.IsFinite((float)value) ? (float)value : null;
}
