using Quorzel.Shared.UI.Popups.Core.Helpers;

namespace Quorzel;

/// <summary>A light that runs from suit to suit round the player. It is left only when the time that the search should take is over.</summary>
sealed partial class CompetitionsMatchmakingSuitsAnimation : Component, ICompetitionsMatchmaking
{
    const double RoundTime = 2.4,
        outroDelay = .5,
        hideLeaveButtonDuration = .3;
    const int minAnimationLoops = 1;

    public required SuitsRing ring { get; init; }
    public required SceneObject timer { get; init; }
    public required TimeCounter timeCounter { get; init; }
    public required SceneObject leaveButton { get; init; }
    public required AvatarNewUI player { get; init; }
    public required SceneObject searched { get; init; }

    public UiEvent onLeaveButtonClicked { get; } = new();

    Action? onOutroCompleted;
    bool isClosing;
    int loopCounter;

    public void SetExpectedQueueTime(float seconds)
    {
        timer.SetActive(true);
        timeCounter.SetUntil(seconds, action: ShowLeaveButton);
    }

    public void StartClosing(Action? onCloseCompleted)
    {
        onOutroCompleted += onCloseCompleted;
        isClosing = true;
        HideLeaveButton();
    }

    protected override void WhenCreated()
    {
        timer.SetActive(false);
        leaveButton.SetActive(false);
        if (SignedIn.User is { } me)
            player.SetUser(me);
        searched.SetActive(CompetitionsMatchmakingPopUp.competition is not null);
        if (CompetitionsMatchmakingPopUp.competition is { } competition)
            Show(competition);
    }

    protected override void WhenStarted() => Run();

    void Run()
    {
        ring.Run(RoundTime, OnSuitsAnimationLoopFinished);
        Play(isFound: false);
    }

    void OnSuitsAnimationLoopFinished()
    {
        loopCounter++;
        if (isClosing && loopCounter >= minAnimationLoops)
            End();
        else
            Run();
    }

    void End()
    {
        timer.SetActive(false);
        HideLeaveButton();
        ring.Gather(outroDelay);
        Play(isFound: true);
        CallLater(
            () =>
            {
                var ended = onOutroCompleted;
                onOutroCompleted = null;
                ended?.Invoke();
            },
            outroDelay
        );
    }

    static void Play(bool isFound)
    {
        if (CompetitionPopupsHelper.IsSuitsAnimationWithSounds)
            SoundManager.PlaySound(isFound ? "Competitions/found" : "Competitions/search");
    }

    void ShowLeaveButton()
    {
        if (isClosing)
            return;
        CompetitionsMatchmakingPopUp.LogCancleButton("cancel_matchmaking_popup_showed");
        leaveButton.SetActive(true);
        leaveButton.Transform.AnchoredPosition = new(0, -LeaveRoom);
        leaveButton.Transform.AnchoredMoveYTo(LeavePlace, .4).Ease(Ease.OutBack);
    }

    void HideLeaveButton()
    {
        if (!leaveButton.ActiveSelf)
            return;
        leaveButton.Get<Button>()!.Interactable = false;
        leaveButton
            .Transform.AnchoredMoveYTo(-LeaveRoom, hideLeaveButtonDuration)
            .Ease(Ease.OutCubic)
            .OnComplete(() => leaveButton.SetActive(false));
    }
}
