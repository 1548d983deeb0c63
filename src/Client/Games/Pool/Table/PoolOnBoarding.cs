/*
 * Leads a new player through four steps, aiming, power, settings and spin, and stores the step
 * reached. The input events move currentTutorial on through GoOnTo, which saves it and hides what
 * is shown; Show puts up what fits the step once the controls can be used. Two hints run apart
 * from these steps: the one for the ball in hand, which stays away once a ball has been taken, and
 * the one for trick shots.
 */
namespace Quorzel.Games.Pool;

/// <summary>Shows whoever shoots for the first time how to aim, and how to shoot.</summary>
sealed class PoolOnBoarding : Component
{
    /// <summary>
    /// These numbers are stored and also compared by size, so their order matters, and a changed
    /// number would put players with a saved step in the wrong place.
    /// </summary>
    const int Aiming = 0,
        Power = 1,
        Settings = 2,
        Spin = 3,
        Finished = 4;

    const double HandMoves = 1.5,
        TrickShotShown = 5,
        Fades = 0.35;

    int currentTutorial;

    public required Transform hand { get; init; }
    public required Transform precisionTransform { get; init; }
    public required Transform powerTransform { get; init; }
    public required PrecisionTargetController precision { get; init; }
    public required PowerBarController power { get; init; }

    /// <summary>One after the other, each beside what it speaks of.</summary>
    public required SceneObject aimingTooltip { get; init; }
    public required SceneObject powerTooltip { get; init; }
    public required SceneObject settingsTooltip { get; init; }
    public required SceneObject spinTooltip { get; init; }
    public required SceneObject trickShotTooltip { get; init; }

    /// <summary>Comes with every cue ball in hand until the player has moved one.</summary>
    public required SceneObject ballTooltip { get; init; }
    public required Interaction interaction { get; init; }
    public required GameUIController uiController { get; init; }

    static bool AreControlsEnabled => !AbstractShootingController.IsDisabled();

    public bool IsFinishedTutorial() => currentTutorial >= Finished;

    public void HideTutorials()
    {
        Tweens.Kill(hand);
        foreach (var shown in new[] { hand.Object, aimingTooltip, powerTooltip, settingsTooltip, spinTooltip, ballTooltip })
            shown.SetActive(false);
    }

    /// <summary>Once on each device.</summary>
    public void ShowTrickShotTooltip()
    {
        if (!GameStore.IAmPlaying() || StorageHelper.ES3_Load(StorageHelper.PoolTrickshotTooltipShown, false))
            return;
        // Saved before the fade begins, so leaving the table halfway still counts as shown.
        StorageHelper.ES3_Save(StorageHelper.PoolTrickshotTooltipShown, true);
        var group = trickShotTooltip.Get<TransparencyGroup>()!;
        trickShotTooltip.SetActive(true);
        group.Alpha = 0;
        Tweens
            .Sequence()
            .Interval(2)
            .Append(group.FadeTo(1, Fades))
            .Interval(TrickShotShown - Fades)
            .Append(group.FadeTo(0, Fades))
            .Call(() => trickShotTooltip.SetActive(false));
    }

    protected override void WhenStarted()
    {
        currentTutorial = StorageHelper.ES3_Load(StorageHelper.PoolCurrentTutorial, 0);
        HideTutorials();
        // These two are added before the check below, since the hint for the ball in hand is still
        // wanted after the steps are finished.
        uiController.OnShowIntractableUI.Add(ShowBallInHand);
        uiController.OnHideIntractableUI.Add(HideTutorials);
        if (IsFinishedTutorial())
            return;
        precision.OnDragEvent.Add(OnDragEvent);
        power.OnPowerChanged.Add(OnPowerChanged);
        interaction.OnTouchEnded.Add(OnTouchEnded);
        uiController.OnShowIntractableUI.Add(Show);
    }

    protected override void Step()
    {
        if (!ballTooltip.ActiveSelf || !GameManager.Instance.IsBallInHand)
            return;
        ballTooltip.SetActive(false);
        StorageHelper.ES3_Save(StorageHelper.PoolBallInHandTaken, true);
    }

    void ShowBallInHand()
    {
        const float Above = 90,
            Farthest = 560;
        // Waits until aiming and power are done, so it does not compete with their tooltips.
        if (
            currentTutorial <= Power
            || !AreControlsEnabled
            || !GameManager.Instance.CanHaveBallInHand
            || StorageHelper.ES3_Load(StorageHelper.PoolBallInHandTaken, false)
        )
            return;
        ballTooltip.GetInChildren<LocalizedText>(includeInactive: true)!.Term =
            GameManager.Instance.BallInHandType == BallInHandType.Kitchen
                ? "games.pool.onboarding.ball_in_kitchen"
                : "games.pool.onboarding.ball_in_hand";
        // The ball's place is converted to the space of the tooltip's parent, where the hint is
        // set 90 above it. X is held within 560 of the middle: a ball at 700 has its hint at 560.
        var ball = ballTooltip.Transform.Parent!.ToLocal(interaction.cueBall.Position);
        ballTooltip.Transform.AnchoredPosition = new(Math.Clamp(ball.X, -Farthest, Farthest), ball.Y + Above);
        ballTooltip.SetActive(true);
    }

    void OnDragEvent(float angle)
    {
        if (currentTutorial == Aiming)
            GoOnTo(Power);
    }

    void OnPowerChanged(float value)
    {
        // Pulling the cue while still on the aiming step skips the power step as well.
        if (currentTutorial <= Power && value > 0)
            GoOnTo(Settings);
    }

    void OnTouchEnded()
    {
        // Whoever has aimed on the table needs no wheel.
        aimingTooltip.SetActive(false);
        // The single | joins the two flags before && applies. A touch counts only while one of the
        // two tooltips is up, so a step is not passed before it has been on show.
        if (currentTutorial is Settings or Spin && AreControlsEnabled && settingsTooltip.ActiveSelf | spinTooltip.ActiveSelf)
            GoOnTo(currentTutorial + 1);
    }

    void GoOnTo(int step)
    {
        currentTutorial = step;
        StorageHelper.ES3_Save(StorageHelper.PoolCurrentTutorial, step);
        HideTutorials();
        // The settings step is reached while the player is pulling the cue, so its tooltip waits
        // until the interface is shown again.
        if (step != Settings)
            Show();
    }

    void Show()
    {
        if (!AreControlsEnabled)
            return;
        if (currentTutorial is Aiming or Power)
            MoveHand(currentTutorial == Aiming ? precisionTransform : powerTransform);
        aimingTooltip.SetActive(currentTutorial == Aiming);
        // Up during both of the first steps, while the hand moves beside the control of the
        // current one.
        powerTooltip.SetActive(currentTutorial <= Power);
        settingsTooltip.SetActive(currentTutorial == Settings);
        spinTooltip.SetActive(currentTutorial == Spin && !GameManager.Instance.IsSpinUIEnabled);
    }

    void MoveHand(Transform along)
    {
        const float Way = 240;
        Tweens.Kill(hand);
        hand.Object.SetActive(true);
        var place = hand.Parent!.ToLocal(along.Position);
        // Starts 120 above the middle of the control and swings to 120 below it and back, until
        // HideTutorials or the next call kills the tween.
        hand.AnchoredPosition = new(place.X, place.Y + Way / 2);
        hand.AnchoredMoveYTo(place.Y - Way / 2, HandMoves).Ease(Ease.InOutSine).Loop(thereAndBack: true);
    }
}
