/*
 * Seats the players of a round by rank and keeps the target, the clock and the player's own
 * standing up to date. WhenCreated reads the store and builds a seat and a Contestant per user;
 * WhenStarted then draws them for the first time, which needs those seats. Later, the score signal
 * of ZirovavArena and a changed own score found by Change both lead to OnArenaScoresUpdated, which
 * orders, reseats and scrolls. Step redraws the clock from an end time that UpdateRemainingTime
 * has worked out.
 */
using System.Globalization;
using System.Numerics;
using Newtonsoft.Json.Linq;
using Quorzel.Models;
using SkiaSharp;

namespace Quorzel;

/// <summary>
/// Makes a game of solitaire a round of an arena: shows above the cloth who would stay and who would be out, and what
/// is left of the time, and leads to the next round.
/// </summary>
sealed partial class SolitaireArena : StateWidget
{
    /// <summary>
    /// Seconds that a slide to another seat and the counting of the target take.
    /// </summary>
    const double Seating = 0.25,
        Counting = 0.25;
    const int LastMinute = 60;

    static readonly SKColor running = new(0xFFFFCC07),
        over = new(0xFFE7E7E9);

    static readonly PerRun<SolitaireArena?> latest = new(() => null);
    static readonly PerRun<bool> isChanging = new(() => false);

    /// <summary>When the round ends, and by which word of the server.</summary>
    static readonly PerRun<(JToken? Source, DateTime At)> end = new(() => default);

    readonly List<Contestant> players = [];
    /// <summary>
    /// Stay where they are while the widgets move between them: the index is the rank, so there
    /// must be as many seats as players.
    /// </summary>
    readonly List<SceneObject> seats = [];

    /// <summary>Drawn as out already.</summary>
    readonly HashSet<long> previouslyEliminatedPlayers = [];

    /// <summary>
    /// May be the very object that ZirovavArena holds, so an own score written here is seen there
    /// too.
    /// </summary>
    ArenaGame arenaGame = new();
    long localPlayerId;
    /// <summary>
    /// The target that scores are held against, the number that the label shows while it counts
    /// towards it, and the second on the clock, where -1 makes the next Step draw it again.
    /// </summary>
    int targetScore,
        shownTarget,
        shownSecond = -1;
    string previousGameState = "";
    /// <summary>
    /// While firstScoreUpdate is set, an update is a baseline: no sound, no counting, and whoever
    /// is finished goes straight among the eliminated. ignoreScoreUpdates lets such baselines
    /// through and stops the rest.
    /// </summary>
    bool firstScoreUpdate = true,
        ignoreScoreUpdates,
        playerInDanger;

    [ReturnsAlive]
    public static SolitaireArena? Instance => latest.Value.OrNull();

    /// <summary>The table is swept for the next round, or for good if the player is out.</summary>
    public static bool RoundTransitionInProgress
    {
        get => isChanging.Value;
        private set => isChanging.Value = value;
    }

    protected override string[] events { get; } = ["change:gs", "change:gs:remaining_match_time", "change:gs:score", "change:gs:state"];

    public required ScrollView arenaPlayersScrollRect { get; init; }
    public required SceneObject arenaPlayersContentParent { get; init; }
    public required Label targetScoreText { get; init; }
    public required Label timerText { get; init; }
    public required ArenaRoundRenderer arenaRoundRenderer { get; init; }
    public required Transform banner { get; init; }
    public required Label bannerText { get; init; }
    public required SceneObject shield { get; init; }

    /// <summary>The player has seen that it is over for him.</summary>
    public bool canShowGameSummary { get; private set; }

    public override void Change()
    {
        UpdateRemainingTime();
        var state = GameStore.Read("state").ToText();
        // The banner belongs to the moment of entering "in_hand", hence the state kept from the
        // last call. It is kept during a transition too, so a state entered then brings no banner
        // afterwards.
        if (state == "in_hand" && previousGameState != state && !RoundTransitionInProgress)
            ShowBanner(GetCurrentRoundText());
        previousGameState = state;
        // The next word of the server about the others may take seconds.
        var own = float.TryParse(
            GameStore.ReadFromArray($"score.{GameStore.GetMyIndex()}", 0).ToText(),
            CultureInfo.InvariantCulture,
            out var score
        )
            ? score
            : 0;
        // An absent score is 0 on both sides, so it causes no update. With 1200 known and 1250 in
        // the store, the table is ranked again at once.
        if (!GameStore.IAmPlaying() || arenaGame.scores.GetValueOrDefault(localPlayerId) == own)
            return;
        arenaGame.scores[localPlayerId] = own;
        OnArenaScoresUpdated(arenaGame);
    }

    protected override void WhenCreated()
    {
        latest.Value = this;
        RoundTransitionInProgress = false;
        localPlayerId = SignedIn.User?.id ?? 0;
        arenaGame = ZirovavArena.ArenaGame ?? new();
        // Somebody who is already out gets the table drawn as a baseline, then no more updates,
        // and may see the summary straight away.
        canShowGameSummary = ignoreScoreUpdates = ZirovavArena.IsLocalPlayerFinished();
        foreach (var user in Json.Read<List<ArenaMinUser>>(GameStore.Read("arena_users_hashes")) ?? [])
            AddSeat(user);
        arenaRoundRenderer.PopulateRounds((int)GameStore.Read("arena_num_rounds", 0), (int)GameStore.Read("arena_round", 0));
    }

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        // The lambda is needed because a method with an optional second parameter does not convert
        // to a delegate with one.
        Listen(ZirovavArena.OnArenaScoresUpdated, arena => OnArenaScoresUpdated(arena));
        Listen(ZirovavArena.OnArenaGameUpdated, OnArenaGameUpdated);
    }

    protected override void WhenStarted()
    {
        // Draws what is known before an answer comes, and passes the ignore check since
        // firstScoreUpdate is still set.
        OnArenaScoresUpdated(arenaGame);
        // What the server says now is no news either.
        firstScoreUpdate = true;
        LocationHelper.SendLocation();
        if (GameStore.GameID is { } game)
            GameStore.RequestArenaScores(GameStore.GetArenaId(), game);
        SoundManager.PlaySound("InGame/new_player");
        // The arena may have gone on while the table was built.
        if (arenaGame.id == GameStore.GetArenaId())
            OnArenaGameUpdated(arenaGame);
    }

    protected override void Step() => UpdateRemainingTimeText();

    void AddSeat(ArenaMinUser user)
    {
        var player = ArenaPlayer.Build();
        var seat = new SceneObject($"Seat_{seats.Count}") { Transform = { Size = new(0, ArenaPlayer.RectHeight) }, Children = { player } };
        seats.Add(seat);
        arenaPlayersContentParent.Children.Add(seat);
        players.Add(new(user, player.Get<ArenaPlayer>()!));
    }

    void UpdateStates(IEnumerable<ArenaUser> source)
    {
        // Throws if an id comes twice. A player missing from the source keeps the state he had,
        // and nothing is redrawn here.
        var states = source.ToDictionary(user => user.id, user => user.state);
        foreach (var player in players)
            player.User.state = states.GetValueOrDefault(player.User.id, player.User.state);
    }

    /// <param name="usePrevScore">By what counted in the round before.</param>
    void OnArenaScoresUpdated(ArenaGame arena, bool usePrevScore = false)
    {
        // The && binds first: a transition stops baselines too, whereas ignoreScoreUpdates spares
        // them.
        if (ignoreScoreUpdates && !firstScoreUpdate || RoundTransitionInProgress)
            return;
        arenaGame = arena;
        var isDecided = usePrevScore || ZirovavArena.IsLocalPlayerFinished();
        // Once the player is out, the target stays as it was and the scores are taken from the
        // round before.
        if (!isDecided)
            targetScore = arena.target_score;
        CountTarget(targetScore);
        foreach (var player in players)
            player.Score = (isDecided ? arena.previous_round_scores : arena.scores).GetValueOrDefault(player.User.id);
        if (firstScoreUpdate)
            previouslyEliminatedPlayers.UnionWith(players.Where(player => player.IsFinished).Select(player => player.User.id));
        // False sorts before true: still playing, then finished, then already drawn as out, with
        // higher scores first inside a group and ties in the order of players. A with 300, B with
        // 500, C finished with 900 and D eliminated with 950 give B, A, C, D.
        var ranked = players
            .OrderBy(player => previouslyEliminatedPlayers.Contains(player.User.id))
            .ThenBy(player => player.IsFinished)
            .ThenByDescending(player => player.Score)
            .ToList();
        for (var i = 0; i < ranked.Count; i++)
        {
            var player = ranked[i];
            TakeSeat(player.Widget, seats[i]);
            // Reaching the target is enough: with a target of 500, a score of 500 is green and 499
            // is red.
            var zone =
                previouslyEliminatedPlayers.Contains(player.User.id) ? PlayerStatus.Eliminated
                : player.Score >= targetScore ? PlayerStatus.WithinGreenZone
                : PlayerStatus.WithinRedZone;
            player.Widget.UpdateStatus(player.User, i + 1, player.Score, zone, player.User.id == localPlayerId);
            if (player.User.id == localPlayerId)
                TellDanger(player.Score < targetScore);
        }
        // Leaves the row alone while it is dragged or still coasting, and if the player has no
        // seat. At either end 100 units of room do, elsewhere it takes 250.
        if (
            ranked.FindIndex(player => player.User.id == localPlayerId) is >= 0 and var own
            && !arenaPlayersScrollRect.IsDragging
            && MathF.Abs(arenaPlayersScrollRect.Velocity.X) < 10
        )
            ScrollTo(seats[own], own == 0 || own == ranked.Count - 1 ? 100 : 250, Seating);
        // Comes last, since CountTarget and TellDanger above still read it.
        firstScoreUpdate = false;
    }

    void TellDanger(bool isInDanger)
    {
        // Sounds on a change of side, not on a mere change of score; a baseline sets the side
        // silently.
        if (isInDanger != playerInDanger && !firstScoreUpdate)
            GameStore.gameModule?.PlayGameSound(isInDanger ? "solitaire_crown_losing_moment" : "solitaire_crown_winning_moment", false, 0);
        playerInDanger = isInDanger;
    }

    /// <summary>Lets a player slide from the seat where he is seen to another one.</summary>
    static void TakeSeat(ArenaPlayer player, SceneObject seat)
    {
        if (player.Object.Parent == seat)
            return;
        // Read before the parent changes, so that the slide begins where the player was seen. With
        // seats 100 apart, going from the fourth to the second starts at 200 and ends at 0.
        var from = player.Transform.Position;
        player.Object.SetParent(seat, keepWorldPose: false);
        player.Transform.AnchoredPosition = player.Transform.AnchoredPosition with { X = seat.Transform.ToLocal(from).X };
        player.Transform.AnchoredMoveXTo(0, Seating).Ease(Ease.InCubic);
    }

    /// <summary>Moves the row just so far that a seat is in sight with some room beside it.</summary>
    void ScrollTo(SceneObject seat, float beside, double seconds)
    {
        var (row, view) = (arenaPlayersContentParent.Transform.Rect, arenaPlayersScrollRect.Transform.Rect.Width);
        var hidden = row.Width - view;
        // The whole row is in sight, and the division by hidden below needs a real width.
        if (hidden <= 1)
            return;
        var place = arenaPlayersContentParent.Transform.ToLocal(seat.Transform.Position).X - row.Min.X;
        var now = arenaPlayersScrollRect.HorizontalPosition * hidden;
        // With 1200 hidden, a view of 800 and the row at 300, a seat at 1000 with 250 beside it
        // ends at 1250, past 1100, so the row goes to 450. A seat at 400 needs 150 on the near
        // side, so it goes back to 150.
        var wanted = Math.Clamp(place + beside > now + view ? place + beside - view : MathF.Min(now, place - beside), 0, hidden);
        if (MathF.Abs(wanted - now) < 1)
            return;
        // Leftover momentum or an earlier scroll would pull against the new one.
        arenaPlayersScrollRect.Velocity = Vector2.Zero;
        Tweens.Kill(arenaPlayersScrollRect);
        arenaPlayersScrollRect.HorizontalScrollTo(wanted / hidden, seconds).Ease(Ease.Linear);
    }

    void CountTarget(int target)
    {
        if (target == shownTarget)
            return;
        // Two counts at once would both write the label. The new one starts from shownTarget, the
        // number in sight, so an interrupted count goes on without a jump.
        Tweens.Kill(targetScoreText);
        Tweens
            .To(
                this,
                arena => arena.shownTarget,
                static (arena, shown) =>
                {
                    arena.shownTarget = (int)MathF.Round(shown);
                    arena.targetScoreText.Text = arena.shownTarget.Grouped();
                },
                target,
                firstScoreUpdate ? 0 : Counting
            )
            .Ease(Ease.OutCubic);
    }

    /// <summary>What is left is told rarely, so each word of the server counts from when it came.</summary>
    void UpdateRemainingTime()
    {
        // Compared by reference: Change also runs for other news, and reading the same token again
        // must not push the end further away, while a new token with an equal number does count
        // afresh.
        if (GameStore.Read("remaining_match_time") is not JValue { Value: not null } left || ReferenceEquals(left, end.Value.Source))
            return;
        end.Value = (left, Time.UtcNow.AddSeconds(Math.Max((double)left, 0)));
        shownSecond = -1;
    }

    void UpdateRemainingTimeText()
    {
        // Until the server has spoken, the end lies far in the past and the clock reads 0:00. What
        // is shown is capped at the match length less the spare time: with 330 and 30, 320 seconds
        // left show as 5:00.
        var left = (end.Value.At - Time.UtcNow).TotalSeconds;
        // The last players come to the table while the spare time runs.
        var second = (int)
            Math.Ceiling(Math.Max(0, Math.Min(left, (double)GameStore.Read("match_length", 0) - (double)GameStore.Read("spare_time", 0))));
        if (second == shownSecond)
            return;
        shownSecond = second;
        timerText.Text = string.Create(CultureInfo.InvariantCulture, $"{second / 60}:{second % 60:D2}");
        // Chosen when the shown second changes. Rounding up makes the moments agree: second 60
        // begins with exactly 60 left, and second 0 with nothing left.
        timerText.Color =
            left <= 0 ? over.WithAlpha(128)
            : left <= LastMinute ? DesignConsts.STRAWBERRY
            : running;
    }

    /// <summary>
    /// Ties a user to the widget that shows him. IsFinished reads the state afresh, so what
    /// UpdateStates writes takes effect at the next ranking.
    /// </summary>
    sealed class Contestant(ArenaMinUser user, ArenaPlayer widget)
    {
        public ArenaMinUser User { get; } = user;
        public ArenaPlayer Widget { get; } = widget;
        public float Score { get; set; }
        public bool IsFinished => User.state == PlayerState.finished;
    }
}
