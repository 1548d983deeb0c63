/*
 * Plays the end of a round as one timed routine: the pips of each hand count up on badges, the
 * badges merge in the middle of the cloth, and their place is taken by a total that flies to the
 * winner's score. Change starts it when play stops and clears it when play resumes.
 * RoundResult.Last gathers the figures from GameStore once at the start, so the routine works on a
 * snapshot while the state may move on. Hide is the common reset: it runs before, between and
 * after the stages, and leaves each badge inactive at its own place.
 */
using System.Globalization;
using System.Numerics;
using Newtonsoft.Json.Linq;
using Quorzel.Interface;
using SkiaSharp;

namespace Quorzel.Games.Dominoes;

/// <summary>Counts what is left in each hand when a round ends, and carries the sum to the winner's score.</summary>
sealed class DominoesAnimationController : StateWidget
{
    /// <summary>
    /// In seconds, like the plain numbers given to the waits below. A wait that follows a tween
    /// must last at least as long as the tween, or the next stage cuts it off.
    /// </summary>
    const float BeforeTiles = 1,
        BeforeCount = 1.35f,
        Counting = 0.75f,
        Merging = 0.3f,
        Flight = 0.4f;

    static readonly SKColor usual = Theme.Night,
        best = new(0xFF1B7352);

    /// <summary>
    /// Kept so that Restore can stop a routine that is still waiting between two stages.
    /// </summary>
    Routine? showing;

    protected override string[] events { get; } = ["change:gs:state"];

    /// <summary>By screen seat: where its pips are counted, and their number.</summary>
    public required (SceneObject Badge, Vector2 Place)[] Values { get; init; }

    public required SceneObject Total { get; init; }

    static Vector2 Middle => TableLayout.Current.Cloth.Middle;

    /// <param name="places">Where the pips of each seat are counted.</param>
    public static SceneObject Build(Vector2[] places)
    {
        (SceneObject Badge, Vector2 Place)[] values =
        [
            .. places.Select((place, seat) => (Badge($"Pips{seat}", Theme.Title1, usual), place)),
        ];
        var total = Badge("Total", Theme.Display2, best);
        var result = new SceneObject("RoundResult")
        {
            Components =
            {
                new DominoesAnimationController { Values = values, Total = total },
            },
        };
        foreach (var part in values.Select(value => value.Badge).Append(total))
            result.Children.Add(part);
        return result;
    }

    public override void Change()
    {
        // Needs the step from in_hand to between_hands, so a player who arrives between two rounds
        // sees no animation. Any change into in_hand clears what is still showing, including the
        // badges that a tie leaves on the table.
        if (GameStore.InState("between_hands") && GameStore.WasInState("in_hand"))
            showing = StartRoutine(PlayScoreAnimation(RoundResult.Last()));
        else if (GameStore.InState("in_hand"))
            Restore();
    }

    protected override void Restore()
    {
        // The routine is stopped before hiding; otherwise it would wake from its wait and switch
        // badges on again.
        showing?.Stop();
        Hide();
    }

    IEnumerator<Wait> PlayScoreAnimation(RoundResult round)
    {
        Hide();
        var score = ScoreOf(round);
        // Takes the score back to what it was before the round, so that it can grow at the end.
        // With a total of 57 and a sum of 12 it shows 45 here and counts from 45 to 57 later.
        if (score != null)
            score.Text = Write(round.Total - round.Sum);
        yield return Wait.Seconds(BeforeTiles);
        DominoesHelper.PlaySound(
            round.MostTiles switch
            {
                >= 4 => "TilesTickingMany",
                >= 2 => "TilesTickingFew",
                _ => "TilesTickingSingle",
            }
        );
        yield return Wait.Seconds(BeforeCount);
        DominoesHelper.PlaySound("TilesValueCounter");
        foreach (var (seat, pips) in round.Pips.Index())
        {
            // Whoever is rid of his tiles has nothing to count, nor has his partner.
            if (!round.IsBlocked && round.IsWinner(seat))
                continue;
            // In a blocked round the winners are counted too, since their pips are what decided
            // it.
            var badge = BadgeOf(seat);
            badge.SetActive(true);
            badge.GetInChildren<Label>()!.DOTextInt(0, pips, Counting);
        }
        // A little longer than the counting, so that the final numbers can be read before anything
        // moves.
        yield return Wait.Seconds(Counting + 0.15);
        // In a tie there is no sum to carry, so the routine ends here with the badges still
        // visible. They go when the next round begins.
        if (round.Winner < 0)
        {
            yield return Wait.Seconds(0.5);
            DominoesHelper.PlaySound("TieSoundEffect");
            Praise(round.Lowest);
            ToastMessage.ShowText(I18n.T("dominoes.nobody_wins"));
            yield break;
        }
        if (round.IsBlocked)
        {
            DominoesHelper.PlaySound("LowestTilesValue");
            var winners = Enumerable.Range(0, round.Pips.Length).Where(round.IsWinner).ToArray();
            Praise(winners);
            yield return Wait.Seconds(1.25);
            // The winners' badges leave first, so that just those of the others are seen moving to
            // the middle.
            foreach (var seat in winners)
                BadgeOf(seat).SetActive(false);
            yield return Wait.Seconds(0.5);
        }
        foreach (var (badge, _) in Values)
            badge.Transform.AnchoredMoveTo(Middle, Merging).Ease(Ease.InQuad);
        yield return Wait.Seconds(Merging);
        DominoesHelper.PlaySound("MergeValues");
        // Puts the merged badges back for the next round. It has to come before the total is
        // switched on, because it hides and resets the total as well.
        Hide();
        Total.SetActive(true);
        Total.GetInChildren<Label>()!.Text = "+" + Write(round.Sum);
        Total.Transform.ScaleTo(1.2f, 0.1).Loop(2, thereAndBack: true);
        yield return Wait.Seconds(1.4);
        if (score != null)
        {
            // The score label belongs to another part of the scene, so the flight goes by Position
            // and not by the anchored position used for the badges.
            Total.Transform.MoveTo(score.Transform.Position, Flight).Ease(Ease.OutCubic);
            Total.Transform.ScaleTo(0.4f, Flight).Ease(Ease.OutCubic);
            yield return Wait.Seconds(Flight);
            DominoesHelper.PlaySound("TilesValueCounter");
            // Runs on the score label, which Hide doesn't touch, so the number goes on growing
            // after the total has vanished.
            score.DOTextInt(round.Total - round.Sum, round.Total, 0.5).Ease(Ease.OutCubic);
        }
        Hide();
    }

    /// <summary>
    /// Values is ordered by screen seat while the round counts game seats, so the number must be
    /// mapped first.
    /// </summary>
    SceneObject BadgeOf(int seat) => Values[GameStore.MapIndexToUIIndex(seat)].Badge;

    /// <summary>Who holds fewest.</summary>
    void Praise(IEnumerable<int> seats)
    {
        foreach (var badge in seats.Select(BadgeOf))
        {
            badge.Get<RoundedImage>()!.Color = best;
            badge.Transform.ScaleTo(1.4f, 0.2).Ease(Ease.OutCubic);
        }
    }

    /// <summary>The number above the table that is to grow.</summary>
    static Label? ScoreOf(RoundResult round)
    {
        // Null in a tie or where no score table is in the scene. The routine then skips the
        // flight, and the total just disappears.
        if (round.Winner < 0 || Scenes.FindFirst<GameRoundsScore>() is not { } table)
            return null;
        var place = GameStore.MapIndexToUIIndex(round.Winner);
        // With partners the winner is a side, 0 or 1, and is mapped as if it were a seat. Partners
        // sit two seats apart, so the remainder names their side on the screen: place 3 gives
        // score 1.
        return table.scores[DominoesHelper.IsPartnerMode() ? place % 2 : place].GetInChildren<PlayerScoreUI>()?.scoreText;
    }

    void Hide()
    {
        foreach (var (badge, place) in Values.Append((Total, Middle)))
        {
            // Tweens are ended before the reset, or one still running would move or scale the
            // badge away from it again.
            Tweens.Kill(badge.Transform);
            badge.SetActive(false);
            badge.Transform.AnchoredPosition = place;
            badge.Transform.LocalScale = Vector3.One;
            badge.Get<RoundedImage>()!.Color = badge == Total ? best : usual;
        }
    }

    static string Write(int number) => number.ToString(CultureInfo.InvariantCulture);

    static SceneObject Badge(string name, TypeStyle type, SKColor ground)
    {
        var text = type.Label(Theme.Ivory);
        text.Wraps = false;
        return new SceneObject(name)
        {
            ActiveSelf = false,
            Transform = { Size = new(type.Size * 3, type.Size * 1.9f) },
            Components =
            {
                new Canvas
                {
                    // Sorted in the same layer as the tiles, and below the boneyard, whose order
                    // is 3000.
                    OverridesSorting = true,
                    SortingLayer = SortingLayer.InGame,
                    SortingOrder = 2000,
                },
                new RoundedImage
                {
                    Color = ground,
                    Radius = Corners.Pill,
                    OutlineColor = Theme.Brass,
                    OutlineWidth = 3,
                    TakesRays = false,
                },
            },
            Children = { new Words("Text", text) { Transform = { Size = new(type.Size * 3, type.Size * 1.6f) } } },
        };
    }
}

/// <summary>How a round has ended.</summary>
/// <param name="Pips">What each seat still held.</param>
/// <param name="MostTiles">In one hand.</param>
/// <param name="Winner">A seat, or a side where partners play; −1 for a tie.</param>
/// <param name="Sum">What the winner gets.</param>
/// <param name="Total">What the winner has in the whole game now.</param>
/// <param name="IsBlocked">Nobody could go on.</param>
readonly record struct RoundResult(int[] Pips, int MostTiles, int Winner, int Sum, int Total, bool IsBlocked)
{
    public IEnumerable<int> Lowest
    {
        get
        {
            // Copied to locals because a lambda inside a struct can't capture its instance
            // members. Equal hands all count: pips of 7, 3 and 3 give seats 1 and 2.
            var (pips, least) = (Pips, Pips.Min());
            return Enumerable.Range(0, pips.Length).Where(seat => pips[seat] == least);
        }
    }

    public static RoundResult Last()
    {
        JArray[] left =
        [
            .. Enumerable
                .Range(0, GameStore.GetNumPlayers())
                .Select(seat => GameStore.Read($"between_hand_stacks.p_{seat}") as JArray ?? []),
        ];
        var last = GameStore.Read("track_scores") is JArray { Count: > 0 } rounds ? rounds[^1] : null;
        var winner = (int?)last?[1] ?? -1;
        // The sum is the winner's own entry in the last round. The total comes from team_scores or
        // overall_scores at the same index, for example overall_scores[2]. A tie has no index to
        // read and gives zeros.
        var (sum, total) =
            winner < 0
                ? (0, 0)
                : (
                    (int)last![0]![winner]!,
                    (int?)GameStore.Read($"{(DominoesHelper.IsPartnerMode() ? "team" : "overall")}_scores[{winner}]") ?? 0
                );
        // A tile whose value has no face counts as 0 pips, and a seat without a stack as an empty
        // hand.
        return new(
            [.. left.Select(hand => hand.Sum(tile => DominoesHelper.FaceOf((int)tile[1]!)?.Pips ?? 0))],
            left.Max(hand => hand.Count),
            winner,
            sum,
            total,
            (bool)GameStore.Read("gafla", false)
        );
    }

    /// <summary>
    /// With partners seats 0 and 2 are side 0, and seats 1 and 3 side 1.
    /// </summary>
    public bool IsWinner(int seat) => Winner >= 0 && (DominoesHelper.IsPartnerMode() ? seat % 2 : seat) == Winner;
}
