namespace Quorzel.Achievements;

// How a badge is claimed before the player's eyes.
sealed partial class AchievementsProgressItem
{
    const float Rise = 40,
        Raised = 1.33f,
        Tilt = 12;

    public void AnimateClaimed() => StartRoutine(Claim());

    public void AnimateUnlocked() => CallLater(Picture.StartHighlightAnimation, 0.2);

    public void DoJumpAnimation()
    {
        var place = Picture.Transform;
        var ground = place.LocalPosition.Y;
        Lift(ground);
        Tweens
            .Sequence()
            .Interval(0.45)
            .Append(place.LocalMoveYTo(ground, 0.1).Ease(Ease.OutSine))
            .Insert(0.45, place.ScaleTo(1, 0.2).Ease(Ease.OutQuad))
            .Insert(0.45, place.LocalTurnTo(0, 0.2).Ease(Ease.OutQuad));
    }

    IEnumerator<Wait> Claim()
    {
        var place = Picture.Transform;
        var ground = place.LocalPosition.Y;
        BarFill.FillAmount = 0;
        yield return Wait.Seconds(0.2);
        BarFill.FillTo(1, 0.4);
        Transform.ScaleTo(0.8f, 0.2).Ease(Ease.OutCubic);
        yield return Wait.Seconds(0.4);
        SetScore(Threshold);
        currentText.Transform.LocalScale = new(0);
        Transform.ScaleTo(1, 0.2).Ease(Ease.OutBack);
        Picture.DisableAllAnimationLoops();
        Lift(ground);
        currentText.Transform.ScaleTo(1.2f, 0.4).Ease(Ease.OutBack);
        yield return Wait.Seconds(0.3);
        place.ScaleTo(1, 0.1).Ease(Ease.InSine);
        place.LocalMoveYTo(ground, 0.1).Ease(Ease.InQuad);
        place.LocalTurnTo(0, 0.1).Ease(Ease.InQuad);
        yield return Wait.Seconds(0.2);
        BarBackground.Transform.ScaleXTo(0, 0.2).Ease(Ease.InBack);
        yield return Wait.Seconds(0.2);
        SetState(StepState.Finished, 1);
        Check.Reveal();
        currentText.Transform.LocalScale = BarBackground.Transform.LocalScale = new(1);
    }

    void Lift(float ground)
    {
        var place = Picture.Transform;
        place.LocalMoveYTo(ground + Rise, 0.2).Ease(Ease.OutQuad);
        place.ScaleTo(Raised, 0.2).Ease(Ease.OutQuad);
        place.LocalTurnTo(Tilt, 0.2).Ease(Ease.OutQuad);
    }
}
