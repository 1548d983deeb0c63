/*
 * Turns events of the shared Match into moments: coin landed, goal, foul, and a game ended by the
 * clock. A handler describes its moment in a Moment record and gives it to Play, which starts two
 * routines side by side, one moving the referee and one waiting to whistle, show the banner and
 * throw confetti. The two are matched only by their waiting times, so changing a constant of one
 * affects how they fit together.
 */
namespace Quorzel.Games.ShootIt;

/// <summary>The big moments of a match: a referee slides in and whistles, a banner says what has happened, and the winner gets confetti.</summary>
sealed partial class ShootItMomentsRenderer : Component
{
    /// <summary>
    /// The whistle comes at 0.5, when the slide of 0.25 is over and the referee stands. Both
    /// staying times count from the start of the slide in, so an ordinary moment takes 1.55 + 0.25
    /// = 1.8 seconds in all.
    /// </summary>
    const double BeforeWhistle = 0.5,
        SlideSeconds = 0.25,
        Stays = 1.55,
        StaysForWinner = 2.8;
    const int LineLength = 35;

    readonly Match match = ShootIt.Match;

    public required MomentBanner banner { get; init; }
    public required SkeletonPlayer refereeSkeletonGraphic { get; init; }

    protected override void WhenEnabled()
    {
        Listen(match.OnCoinLanded, OnCoinLanded);
        Listen(match.OnGoalMomentTriggered, OnGoalMomentTriggered);
        Listen(match.OnFoulMomentTriggered, OnFoulMomentTrigger);
        Listen(match.OnGameEndedByTimerTriggered, OnGameEndedByTimerTriggered);
    }

    /// <param name="flip">The opponent begins.</param>
    void OnCoinLanded(bool flip) =>
        Play(
            new("Start", IsMine: !flip, flip ? "opponent_starting" : "you_are_starting", OneShotAudio.WhistleMatchStart)
            {
                WatchedTerm = "watched_starting",
            }
        );

    void OnGoalMomentTriggered(GoalMoment moment)
    {
        // The winning goal is celebrated in place of the usual goal moment, so the referee is not
        // sent out twice for it.
        if (moment.IsWinning)
            Celebrate(moment.Scorer);
        else
            Play(new("Goal", moment.Scorer == Match.MyPlayerIndex, "goal", OneShotAudio.WhistleGoal, Shakes: true));
    }

    void OnFoulMomentTrigger(int seat) => Play(new("Foul", seat == Match.MyPlayerIndex, "foul", OneShotAudio.WhistleFoul));

    void OnGameEndedByTimerTriggered(int winner) => Celebrate(winner);

    void Celebrate(int winner)
    {
        var isMine = winner == Match.MyPlayerIndex;
        // Conclude reads this to hold back the summary. It lies 0.25 + 2.8 + 0.25 = 3.3 seconds
        // ahead, and the referee has left after 3.05.
        match.CelebratesUntil = Time.Game + SlideSeconds + StaysForWinner + SlideSeconds;
        Play(
            new("Win", isMine, isMine ? "you_won" : "opponent_won", OneShotAudio.WhistleWinning, Shakes: true)
            {
                WatchedTerm = "watched_won",
                HasConfetti = true,
            }
        );
    }

    void Play(Moment moment)
    {
        StartRoutine(PlayRefereeAnimation(moment), GameStore.GAME_COROUTINES);
        StartRoutine(Whistle(moment), GameStore.GAME_COROUTINES);
    }

    IEnumerator<Wait> Whistle(Moment moment)
    {
        yield return Wait.Seconds(BeforeWhistle);
        if (moment.HasConfetti)
        {
            ShootItAudioController.PlayOneShotAudio(OneShotAudio.ConfettiPop);
            Object.Children.Add(Confetti(moment.IsMine));
        }
        ShootItAudioController.PlayOneShotAudio(moment.Sound);
        banner.Play(WordsOf(moment), moment.Shakes);
    }

    static string WordsOf(Moment moment)
    {
        const string Terms = "game.shootit.";
        // Moments without a watched term, such as goal and foul, read the same for everybody. The
        // others speak of "you" only to those who play.
        if (moment.WatchedTerm == "" || GameStore.IAmPlaying())
            return I18n.T(Terms + moment.Term, LineLength);
        // For somebody who watches, IsMine still means the seat shown as the near one, so the name
        // is looked up by seat.
        var player = GameStore.GetPlayer(moment.IsMine ? Match.MyPlayerIndex : Match.OtherPlayerIndex);
        return I18n.T(Terms + moment.WatchedTerm, "NAME", (player?["login"]).ToText(), LineLength);
    }

    /// <summary>He comes to the player's corner, or to the opponent's.</summary>
    IEnumerator<Wait> PlayRefereeAnimation(Moment moment)
    {
        var referee = refereeSkeletonGraphic.Transform;
        // The side serves as anchor and as sign. For the player it is 1: the right corner, and x =
        // (1 - 2) * 400 = -400. For the opponent it is 0: the left corner, x = 400, and a mirrored
        // figure. Both lead inwards.
        var side = moment.IsMine ? 1 : 0;
        // Ends a slide of an earlier moment that may still be running, before he is placed anew
        // below the edge.
        Tweens.Kill(referee);
        referee.AnchorMin = referee.AnchorMax = new(side, 0);
        referee.LocalScale = new(moment.IsMine ? 1 : -1, 1, 1);
        referee.AnchoredPosition = new((1 - 2 * side) * FromEdge, -Height);
        refereeSkeletonGraphic.Object.SetActive(true);
        refereeSkeletonGraphic.Play(moment.Referee);
        referee.AnchoredMoveYTo(0, SlideSeconds).Ease(Ease.OutQuad);
        yield return Wait.Seconds(moment.HasConfetti ? StaysForWinner : Stays);
        referee.AnchoredMoveYTo(-Height, SlideSeconds).Ease(Ease.InQuad).OnComplete(() => refereeSkeletonGraphic.Object.SetActive(false));
    }

    /// <param name="Referee">What he does.</param>
    /// <param name="IsMine">It is the player's moment.</param>
    /// <param name="Term">The end of the banner's term.</param>
    sealed record Moment(string Referee, bool IsMine, string Term, string Sound, bool Shakes = false)
    {
        /// <summary>Names the player to those who watch, where the other speaks of "you".</summary>
        public string WatchedTerm { get; init; } = "";

        public bool HasConfetti { get; init; }
    }
}
