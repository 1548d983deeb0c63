namespace Quorzel;

/// <summary>A seat's score in the whole game, coloured by who leads.</summary>
sealed class PlayerScoreUI : StateWidget
{
    protected override string[] events { get; } = ["change:gs", "change:gs:hs:scores", "change:gs:team_scores", "change:gs:overall_scores"];

    /// <summary>Counted from the player's own seat.</summary>
    public int index;
    public Label? scoreText;
    public Graphic? seatImage;

    /// <summary>Takes the softer colours.</summary>
    public bool applyNewColors;

    public static bool RealPartnering() => GameStore.gameModule?.IsPartnering() == true && !GamesHelper.IsSyrian();

    public override void Change()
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
}
