namespace Quorzel;

// What a game has changed, shown step by step.
public sealed partial class InEventRenderer
{
    const double Pulse = 0.25;

    /// <summary>The player is in.</summary>
    public void DisableInitJoining() => StartRoutine(AnimatePlayButton());

    /// <summary>The prize of a level has been taken.</summary>
    public void RenderCompleteLevelWithPrize()
    {
        SoundManager.PlaySound("GameEvent/" + (gameEventUser?.wins == gameEvent?.num_levels ? "claim_last_level" : "claim_level"));
        Prizes.Celebrate();
        StartRoutine(IERenderCompleteLevelWithPrize());
    }

    public void RefillHearts()
    {
        if (Object.IsActive && UniduxWrapper.State.GetState<GameEventState>().currentUser is { } user)
            gameEventLivesStatus.ReInitHearts(user.lives);
    }

    /// <summary>The new record comes at once: everything is drawn anew.</summary>
    public void RetakeChallenge()
    {
        (gameEventUser, drawn) = (null, -1);
        Prizes.CloseLevelPrizes();
    }

    /// <param name="wins">Before the game.</param>
    void StatusWin(int wins)
    {
        CanClickButton = false;
        var level = gameEventUser!.wins;
        drawn = level;
        if (GameEventsHelper.PrizeExists(level) && !GameEventsHelper.CheckIfClaimedAPrize(level))
        {
            Levels.MoveToCurrent();
            Prizes.ShowClaimdPrize(level, lastLevel: level == gameEvent!.num_levels);
            return;
        }
        SoundManager.PlaySound("GameEvent/event_level_win");
        StartRoutine(RenderCompleteLevel(wins));
    }

    void StatusLose(int lives)
    {
        SoundManager.PlaySound("GameEvent/event_level_lose");
        var status =
            lives > 0 ? null
            : gameEventUser!.revivals < gameEvent!.max_revivals ? GameEventsLBHelper.HandlingRequests
            : gameEvent.retake_event ? GameEventsLBHelper.CanNotRefillHearts
            : (Action)GameEventsLBHelper.CanNotRetakeEvetAndLeave;
        StartRoutine(RenderLiveLose(status, lives));
    }

    IEnumerator<Wait> RenderCompleteLevel(int currentLevel)
    {
        yield return Wait.Seconds(0.1);
        gameEventWinStatus.SetWinTextWitnAnimation(gameEventUser?.wins ?? 0);
        yield return Wait.Seconds(0.25);
        Complete(currentLevel);
        GoOn();
    }

    IEnumerator<Wait> IERenderCompleteLevelWithPrize()
    {
        CanClickButton = false;
        yield return Wait.Seconds(2);
        Prizes.CloseLevelPrizes();
        yield return Wait.Seconds(0.25);
        var wins = gameEventUser?.wins ?? 0;
        gameEventWinStatus.SetWinTextWitnAnimation(wins);
        yield return Wait.Seconds(0.5);
        Complete(wins - 1);
        yield return Wait.Seconds(0.5);
        gameEventLivesStatus.ReInitHearts(UniduxWrapper.State.GetState<GameEventState>().currentUser?.lives ?? 0);
        GoOn();
    }

    /// <param name="offer">For whoever has lost the last heart.</param>
    IEnumerator<Wait> RenderLiveLose(Action? offer, int lives)
    {
        CanClickButton = false;
        yield return Wait.Seconds(0.1);
        gameEventLivesStatus.LoseHeart(lives);
        yield return Wait.Seconds(2);
        if (offer is not null)
        {
            SoundManager.PlaySound("GameEvent/lose_all_lives");
            offer();
        }
        GoOn();
    }

    IEnumerator<Wait> AnimatePlayButton()
    {
        var play = buttons[NextStep.Play].Object;
        yield return Wait.Until(() => play.IsActive);
        yield return Wait.Seconds(0.1);
        play.Transform.ScaleTo(1.05f, Pulse).Ease(Ease.OutBack);
        yield return Wait.Seconds(Pulse);
        play.Transform.ScaleTo(1, Pulse).Ease(Ease.OutBack);
    }

    void Complete(int index)
    {
        drawn = index + 1;
        Levels.RenderCompleteLevel(index, () =>
        {
            if (gameEvent is { retake_event: false })
                ReCheckEvent("finished");
        });
    }

    void GoOn()
    {
        CanClickButton = true;
        var isWanted = isPlayWanted;
        isPlayWanted = false;
        if (!GameEventsHelper.IsEventOver())
        {
            if (isWanted && FindNext() == NextStep.Play)
                PlayLevelButton();
            return;
        }
        GameEventsLBHelper.OverTime();
        ReCheckEvent("finished");
    }
}
