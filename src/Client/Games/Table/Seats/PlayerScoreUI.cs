namespace Quorzel;

/// <summary>A seat's score in the whole game, coloured by who leads.</summary>
sealed class PlayerScoreUI : Component
{
    readonly string[] events = ["change:gs", "change:gs:hs:scores", "change:gs:team_scores", "change:gs:overall_scores"];

    /// <summary>Counted from the player's own seat.</summary>
    public int index;
    public Label? scoreText;
    public Graphic? seatImage;

    /// <summary>Takes the softer colours.</summary>
    public bool applyNewColors;

    public static bool RealPartnering() => GameStore.gameModule?.IsPartnering() == true && !GamesHelper.IsSyrian();

    public void OnChange()
    {
        // The last scores stay, unless the table has only just been opened.
        if (GameStore.InState("after_hands") && scoreText!.Text != "")
            return;
        var scores = TeamScores.Of(RealPartnering());
        var seat = TeamScores.SeatAfterMe(index);
        scoreText!.Text = TeamScores.TextOf(seat, scores);
        seatImage!.Color = (TeamScores.StandingOf(seat, scores), applyNewColors) switch
        {
            (> 0, true) => DesignConsts.SCORE_WIN_NEW,
            (> 0, false) => DesignConsts.SCORE_WIN,
            (< 0, true) => DesignConsts.SCORE_LOSER_NEW,
            (< 0, false) => DesignConsts.SCORE_LOSER,
            (_, true) => DesignConsts.SCORE_DEFAULT_NEW,
            _ => DesignConsts.SCORE_DEFAULT,
        };
    }

    protected override void WhenEnabled()
    {
        GameEventManager.On(events, OnChange);
        OnChange();
    }

    protected override void WhenDisabled() => GameEventManager.RemoveListener(events, OnChange);
}
