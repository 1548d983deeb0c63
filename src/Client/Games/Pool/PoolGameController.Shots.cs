using System.Numerics;
using Newtonsoft.Json.Linq;

namespace Quorzel.Games.Pool;

// The shot itself, what the cue gives to it, and the end of the match.
sealed partial class PoolGameController
{
    const int NoCue = -1;

    float defaultPower = 1,
        defaultSpin = 1,
        defaultMasseAngle;
    Action? preSummaryCompleted;
    Action<Template?>? conffetiPlay;

    /// <param name="power">From 0 to 1.</param>
    public void PowerBarDragged(float power)
    {
        if (MathF.Abs(power - currentPowerSynced) > 0.05f)
            currentPowerSynced = power;
        shotAnimationController.MoveAway(power);
    }

    public void Shoot(float powerMultiplier)
    {
        if (!GameManager.IsConnected)
        {
            messageController.AddMessageToQueue("connection_failed");
            PowerBarDragged(0);
            powerBarController.ResetCuePosition();
            return;
        }
        touches.SendTelemetry(new PoolTelemetryData());
        GameStore.VisualSyncUpdate(new() { ["type"] = "shoot" });
        cueController.Shoot(powerMultiplier, Match.BallInHandType);
        ballInHandController.DisableHand();
        gameUIController.ToggleInteractableUIState(isHidden: true);
    }

    public void ApplySpin(Vector2 offset) => cueController.ApplySpin(offset);

    public static int GetMyCueID() => CueOf(GameStore.GetMyIndex());

    public static int GetCurrentCueID() => CueOf(GameStore.GetCurrentPlayerTurnIndex);

    public static int RemainingShots() => (int?)Cue(GameStore.GetMyIndex(), GetMyCueID())?["remaining_uses"] ?? 0;

    public float GetCueSpin() => Perk("spin", GetMyCueID(), defaultSpin);

    public float GetCuePower() => Perk("power", GetMyCueID(), defaultPower);

    public float GetMaxMasseAngle() => Perk("max_masse_angle", GetCurrentCueID(), defaultMasseAngle);

    /// <summary>For the end of the match, once the winner is known.</summary>
    public void GameOver(Action callback, Action<Template?> confetti)
    {
        Match.GameOver = true;
        cueController.HideCue();
        ballInHandController.DisableHand();
        gameUIController.ToggleInteractableUIState(isHidden: true);
        (preSummaryCompleted, conffetiPlay) = (callback, confetti);
    }

    /// <summary>The last ball has come to rest.</summary>
    public void PlayGameOver()
    {
        PlayTextBannerMoment("winner", "loser", "watched_winner", FinalResult.Winners.FirstOrDefault(-1));
        CallLater(() => conffetiPlay?.Invoke(null), 0.25);
        CallLater(() => preSummaryCompleted?.Invoke(), 3);
    }

    /// <summary>What the default cue gives holds wherever there is no other, or it is worn.</summary>
    void LoadDefaultCue()
    {
        if (SignedIn.Settings?.default_pool_cue is not { } cue)
            return;
        ItemsHelpers.GetItem(cue, item =>
        {
            if (item?.pool_cue_details is { } perks)
                (defaultPower, defaultSpin, defaultMasseAngle) = (perks.power, perks.spin, perks.max_masse_angle);
        });
    }

    static float Perk(string name, int cue, float usual) =>
        cue != NoCue && RemainingShots() > 0 && Cue(GameStore.GetCurrentPlayerTurnIndex, cue)?[name] is { } value ? (float)value : usual;

    static int CueOf(int seat) => (int)GameStore.Read($"chosen_cues.{seat}", NoCue);

    static JToken? Cue(int seat, int cue) => cue == NoCue ? null : GameStore.Read($"available_cues.{seat}.{cue}");
}
