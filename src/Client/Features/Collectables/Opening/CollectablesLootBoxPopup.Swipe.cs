/*
 * Turns the sideways movement of the finger into frames of the tearing animation. FollowFinger
 * works only while the box is ready and idle: a press freezes the animation at the current frame,
 * and dragging moves it on or back. At TornAt frames CompleteUnpackSwipe lets the animation run
 * on, skips the states to the card stack and has DrawFirst move on after a delay.
 */
using Quorzel.Collectables.Helpers;
using Quorzel.Haptics;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Collectables;

// The finger tears the box as far as it goes, and may go back.
sealed partial class CollectablesLootBoxPopup
{
    const int TornAt = 27,
        FeltAt = 15;

    /// <summary>Nearly half the box's width tears it.</summary>
    const float AdvanceWay = 234f / TornAt,
        LongestTremble = 20,
        FrameTime = 1 / 60f;
    const double FirstCardAfter = 0.83;

    /// <summary>
    /// Outlives the press, so the next one goes on from the same tear.
    /// </summary>
    int currentFrame;
    float touchStart;

    /// <summary>This press has moved the tear: its end is no tap.</summary>
    bool isSwiping,
        swipePerformed;

    float Finger => packBody.Transform.ToLocal(Pointer.WorldPosition).X;

    void FollowFinger()
    {
        if (!isReady || stateManager.CurrentState != LootBoxAnimationState.BoxIdle)
            return;
        if (Pointer.WentDown)
            StartSwipe();
        else if (isSwiping)
            ContinueSwipe();
        // Once the box is torn, lifting the finger must not bring the titles back; DrawFirst
        // clears the flags instead.
        if (!Pointer.WentUp || unpacked)
            return;
        (isSwiping, swipePerformed) = (false, false);
        // A box that is partly torn keeps its tear instead of going back to idling.
        if (currentFrame == 0)
            packBody.Play(PackFigure.Idle, loops: true);
        stage.ShowTextTitles();
    }

    void StartSwipe()
    {
        packBody.Play(PackFigure.TearDrag, speed: 0);
        packBody.Position = currentFrame * FrameTime;
        (touchStart, isSwiping) = (Finger, true);
        if (onBoarding)
            PopupsScheduler.Dismiss(CollectablesPopupsHelper.MascotPopup);
    }

    void ContinueSwipe()
    {
        var moved = Finger - touchStart;
        if (Math.Abs(moved) < (swipePerformed ? AdvanceWay : LongestTremble))
            return;
        // The strip comes off across them.
        if (!swipePerformed)
            stage.HideTextTitles(animated: true);
        // Whole frames only: a move of 30 is 3 steps of about 8.67, and the remaining 4 count
        // towards the next.
        var (before, steps) = (currentFrame, (int)(moved / AdvanceWay));
        (swipePerformed, touchStart) = (true, touchStart + steps * AdvanceWay);
        currentFrame = Math.Max(0, currentFrame + steps);
        // Felt on the way forward only, and again if the finger goes back and returns.
        if (before < FeltAt && currentFrame >= FeltAt)
            QuorzelHaptics.Vibrate();
        if (currentFrame >= TornAt)
            CompleteUnpackSwipe();
        else
            packBody.Position = currentFrame * FrameTime;
    }

    void CompleteUnpackSwipe()
    {
        unpacked = true;
        packBody.GoOn();
        tearingParticles.Play();
        sounds.Play(1, "pack_open");
        stateManager.SkipState(LootBoxAnimationState.ShowCardStack, playStateAfterSkippingToIt: true, onStateExit: null);
        CallLater(DrawFirst, FirstCardAfter);
    }

    void DrawFirst()
    {
        stateManager.MoveToNextState();
        (isSwiping, swipePerformed) = (false, false);
    }
}
