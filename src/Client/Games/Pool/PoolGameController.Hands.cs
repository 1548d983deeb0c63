using System.Numerics;
using Newtonsoft.Json.Linq;

namespace Quorzel.Games.Pool;

// What the player does before he shoots: calling a pocket, placing the ball, aiming.
sealed partial class PoolGameController
{
    /// <summary>The turn in which the cue ball was taken up.</summary>
    int handTurn;

    static int TotalTurns => (int)GameStore.Read("total_turns", 0);

    /// <summary>Each client begins a turn with the same direction, without asking the others.</summary>
    public void ResetCue(int turn)
    {
        var angle = GenerateRandomFloat(GameStore.GameID ?? 0, turn, 0, 2 * MathF.PI);
        calculatedRotationController.RotateToDirection(new(MathF.Cos(angle), MathF.Sin(angle)), instant: true);
    }

    public static float GenerateRandomFloat(long gameId, int turnNumber, float minValue, float maxValue)
    {
        // The seeded generator of the framework is the one that all clients know.
        var share = (float)new Random(turnNumber ^ (int)gameId ^ (int)(gameId >> 32)).NextDouble();
        return minValue + (maxValue - minValue) * share;
    }

    /// <param name="angle">In degrees, clockwise on the screen.</param>
    public void RotateCue(float angle)
    {
        var next = GetDirectionByAngle(angle);
        calculatedRotationController.RotateToDirection(next, instant: false);
        if (GameManager.IsMyTurn)
            currentDirectionSynced = next;
    }

    public Vector2 GetDirectionByAngle(float angle) =>
        Vector2.Transform(calculatedRotationController.Direction, Matrix3x2.CreateRotation(-float.DegreesToRadians(angle)));

    public void SetCueDirection(Vector2 direction) => calculatedRotationController.RotateToDirection(direction, instant: false);

    public void TakeBallInHand()
    {
        if (Match.ShouldCallPocket)
            return;
        (Match.IsBallInHand, handTurn) = (true, TotalTurns);
        ballInHandController.TakeBallInHand(Match.BallInHandType);
        cueController.TakeInHand();
    }

    public void MoveBallInHand(Vector2 target)
    {
        var place = BallInHandController.GetClampedPosition(Match.BallInHandType, target);
        cueController.MoveTo(place);
        if (!GameManager.IsMyTurn || Time.Game - lastSynced <= cueBallSyncInterval)
            return;
        lastSynced = Time.Game;
        SendVisualMove(place, isDropped: false);
    }

    public void MoveBallInHandInstantly(Vector2 target) =>
        cueController.MoveToInstantly(BallInHandController.GetClampedPosition(Match.BallInHandType, target));

    /// <summary>It stays in the hand while it lies on another ball.</summary>
    public void DropBallFromHand()
    {
        if (cueController.DoesOverlapWithBall())
            return;
        cueController.DropFromHand();
        ballInHandController.DropBallFromHand();
        Match.IsBallInHand = false;
        cueController.ShowCue();
        if (GameManager.IsMyTurn)
            SendVisualMove(cueController.Position, isDropped: true);
    }

    /// <summary>Whoever held the cue ball has run out of time.</summary>
    void EndLastHand()
    {
        if (!Match.IsBallInHand || handTurn == TotalTurns)
            return;
        Match.IsBallInHand = false;
        ballInHandController.DropBallFromHand();
        cueController.DropFromHand();
    }

    public void PocketSelected(PocketPosition pocket)
    {
        if (!Match.ShouldCallPocket || !GameManager.IsMyTurn || Match.CalledPocket != PocketPosition.None)
            return;
        (Match.CalledPocket, Match.ShouldCallPocket) = (pocket, false);
        GameStore.UpdateGameState(new JObject { ["action"] = "call_pocket", ["pocket"] = (int)pocket });
        UpdateGameState();
    }

    /// <summary>A ball falls, as the replay shows it.</summary>
    public void BallPotted(int ball, PocketPosition pocket)
    {
        if (pocketSounds.Add((ball, pocket)) && ball != 0)
            PoolSounds.Play("pocket", 0.3f);
        if (ball != GameManager.BlackBall)
            return;
        foreach (var marker in pocketsList)
            marker.OnBallEntered(pocket);
    }

    /// <summary>A ball is heard once in each pocket.</summary>
    readonly HashSet<(int Ball, PocketPosition Pocket)> pocketSounds = [];

    void CalledPocket(PocketPosition pocket)
    {
        Match.CalledPocket = pocket;
        UpdateGameState();
    }

    void UpdateGameState()
    {
        if (GameManager.IsInAnimationState || Match.GameOver || GameManager.AfterHands)
            return;
        // Between two racks and at the target nobody else would let go of it again.
        if (Match.ResetCueBall && GameStore.InState("in_hand"))
        {
            TakeBallInHand();
            if (GameManager.IsMyTurn)
                DropBallFromHand();
            Match.ResetCueBall = false;
        }
        if (Match is { ShouldCallPocket: true, CalledPocket: PocketPosition.None })
        {
            EnableCallPocket();
        }
        else
        {
            foreach (var marker in pocketsList)
            {
                if (marker.GetPocketPosition() == Match.CalledPocket)
                    marker.SelectPocket();
                else
                    marker.DisablePocketSelection();
            }
            cueController.ShowCue();
            cueController.SetAreBallsMoving(false);
        }
        if (Match.CanHaveBallInHand && GameManager.IsMyTurn)
            ballInHandController.EnableHand();
        else
            ballInHandController.DisableHand();
    }

    void EnableCallPocket()
    {
        if (GameStore.IsMyTurn())
            PlayTextBannerMoment("games.pool.messages.chose_pocket");
        foreach (var marker in pocketsList)
            marker.EnablePocketSelection();
        cueController.HideCue();
    }
}
