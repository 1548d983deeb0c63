using Quorzel.Collectables.Helpers;
using Quorzel.Haptics;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Collectables;

// The finger tears the box, step by step, and may go back.
sealed partial class CollectablesLootBoxPopup
{
    const float MinSwipeDistance = 8,
        FrameTime = 1 / 60f;
    const int AdvanceValue = 1,
        TornAt = 27,
        FeltAt = 15;
    const double FirstCardAfter = 0.83;

    int currentFrame;
    float touchStart;

    /// <summary>This press has moved the tear: its end is no tap.</summary>
    bool isSwiping,
        swipePerformed;

    void FollowFinger()
    {
        if (!isReady || stateManager.CurrentState != LootBoxAnimationState.BoxIdle)
            return;
        if (Pointer.WentDown)
            StartSwipe();
        else if (Pointer.IsHeld && isSwiping)
            ContinueSwipe();
        if (!Pointer.WentUp)
            return;
        (isSwiping, swipePerformed) = (false, false);
        if (unpacked)
            return;
        if (currentFrame == 0)
            packBody.Play(PackFigure.Idle, loops: true);
        stage.ShowTextTitles();
    }

    void StartSwipe()
    {
        packBody.Play(PackFigure.TearDrag, speed: 0);
        packBody.Position = currentFrame * FrameTime;
        (touchStart, isSwiping) = (Pointer.Position.X, true);
        if (onBoarding)
            PopupsScheduler.Dismiss(CollectablesPopupsHelper.MascotPopup);
    }

    void ContinueSwipe()
    {
        var moved = Pointer.Position.X - touchStart;
        if (Math.Abs(moved) < MinSwipeDistance)
            return;
        // The strip comes off across them.
        if (!swipePerformed)
            stage.HideTextTitles(animated: true);
        (swipePerformed, touchStart) = (true, Pointer.Position.X);
        currentFrame = Math.Max(0, currentFrame + (moved > 0 ? AdvanceValue : -AdvanceValue));
        if (moved > 0 && currentFrame == FeltAt)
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
