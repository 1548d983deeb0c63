/*
 * Animates the difference between where each marble stands on the board and where the state puts
 * it. MoveMarbles finishes older animations, compares positions, and files the marbles sent back
 * to base in taken under the cell they are leaving. It then builds a Walk or Hop for each of the
 * others; these remove from taken the marbles they land on and start SendHome at the moment of
 * landing. What remains in taken goes home at once. CurrentPos is updated last, because building
 * the sequences relies on the old positions.
 */
using System.Numerics;
using Quorzel.Games.Cards;
using Quorzel.Haptics;
using Quorzel.NewEdge.GameState;
using Quorzel.Rules.Zadezuza;

namespace Quorzel.Games.Zadezuza;

/// <summary>
/// Shows how marbles get from where they were to where the state has them now. A marble that is taken leaves once the other one
/// has landed on it.
/// </summary>
sealed class ZadezuzaMovementController : EngineStateBehaviour
{
    const double AnimationStartDelay = 0.35,
        LightSweepWait = 0.1,
        Pulse = 0.05;
    const float SummonScale = 1.8f;

    /// <summary>
    /// Play adds an entry and the end of the sequence removes it, so an empty dictionary means
    /// nothing is under way.
    /// </summary>
    readonly Dictionary<ZadezuzaMarble, Sequence> sequences = [];

    /// <summary>The marbles that go back to their bases, and the cells on which they are taken.</summary>
    Dictionary<int, ZadezuzaMarble> taken = [];

    /// <summary>
    /// In seconds, and read again from the state before each round of moves.
    /// </summary>
    double sectionMovementDuration,
        sectionPauseDuration,
        captureDuration,
        summonScaleDuration,
        switchScaleDuration;

    static ZadezuzaManager Board => ZadezuzaManager.Instance;

    /// <summary>
    /// While it is this player's turn moves start at once; during other turns they wait 0.35
    /// seconds.
    /// </summary>
    static double Wait => GameStore.IsMyTurn() ? 0 : AnimationStartDelay;

    [KeyChangeEvent("change:gs:hs:pawns", Behavior = TriggerBehaviour.Instant)]
    public void MoveMarbles()
    {
        // The thrown card decides between hopping and walking, so without one no marble is moved
        // and no position changes.
        if (GetTypedKeyValue<ThrownCard>("last_thrown") is not { } thrown)
            return;
        // CurrentPos already holds the targets of the previous round, so after this the marbles
        // stand where the new sequences expect to start.
        FinishAll();
        UpdateAnimationConstants();
        var moved = ZadezuzaManager
            .Pawns.Select(pawn => (Marble: Board.Marbles[pawn.id], To: pawn.pos))
            .Where(one => one.Marble.CurrentPos != one.To)
            .ToArray();
        // Keyed by the old cell, which a capturing marble will find on its path. ToDictionary
        // throws if two of them shared a cell.
        taken = moved.Where(one => one.To < 0).ToDictionary(one => one.Marble.CurrentPos, one => one.Marble);
        var isSwitch = CardsHelper.IsJack(new(thrown.card, 0));
        foreach (var (marble, to) in moved.Where(one => one.To >= 0))
            Play(marble, isSwitch || marble.CurrentPos < 0 ? Hop(marble, to, isSwitch) : Walk(marble, to));
        // Whoever took them has gone on, or was moved by a card of which this client knows nothing.
        foreach (var marble in taken.Values)
            Play(marble, SendHome(marble));
        // Must stay after the loops above: Walk takes its starting cell, and the number of marbles
        // already home, from CurrentPos.
        foreach (var (marble, to) in moved)
            marble.CurrentPos = to;
    }

    protected override void Restore()
    {
        base.Restore();
        foreach (var sequence in sequences.Values)
            sequence.Kill();
        sequences.Clear();
    }

    /// <summary>What is still under way jumps to its end.</summary>
    void FinishAll()
    {
        // Every marble is put in place, not only those in sequences: a captured marble whose
        // SendHome was still waiting for the landing has no entry yet, and killing the other
        // sequence drops that callback. The scale is reset because a jump may have been cut off in
        // mid-air.
        if (sequences.Count == 0)
            return;
        Restore();
        foreach (var marble in Board.Marbles)
        {
            Tweens.Kill(marble.Transform);
            marble.Transform.LocalScale = Vector3.One;
            marble.Transform.AnchoredPosition = Board.PlaceOf(marble.CurrentPos);
        }
    }

    void UpdateAnimationConstants()
    {
        sectionMovementDuration = Duration("section-move", 0.4);
        sectionPauseDuration = Duration("section-pause", 0.1);
        captureDuration = Duration("kill", 0.8);
        // Halved because Jump takes the time of one half: 0.8 gives 0.4 seconds growing and 0.4
        // shrinking. The switch time is halved in Hop instead.
        summonScaleDuration = Duration("down", 0.8) / 2;
        switchScaleDuration = Duration("switch", 0.8);

        static double Duration(string name, double usual) => (double)GameStore.Read("consts.animations.durations." + name, usual);
    }

    void Play(ZadezuzaMarble marble, Sequence sequence)
    {
        // Drawn above resting marbles, which use 12, for as long as it moves.
        marble.picture.SortingOrder = 14;
        sequence.Call(() =>
        {
            marble.picture.SortingOrder = 12;
            sequences.Remove(marble);
        });
        sequences[marble] = sequence;
    }

    /// <summary>Straight from corner to corner, and with a hop onto whatever it takes.</summary>
    Sequence Walk(ZadezuzaMarble marble, int to)
    {
        var walk = Tweens.Sequence().Interval(Wait);
        List<int> path = [marble.CurrentPos, .. ZadezuzaHelper.GetPathFromPos(marble.PlayerId, marble.CurrentPos, to)];
        // Index in path up to which the walk has been planned. Cells in a straight line are
        // gathered into one run, ending at a corner, at the last cell or just before a capture.
        // With a corner at index 3 and a capture at index 5, the marble runs to 3, runs to 4 and
        // jumps to 5.
        var start = 0;
        for (var i = 1; i < path.Count; i++)
        {
            // Removing the entry claims the captured marble for this walk, so that MoveMarbles
            // does not also send it home at once.
            var takes = taken.Remove(path[i], out var other);
            if (takes)
            {
                Run(i - 1);
                // The captured marble gets a sequence of its own on landing, so this one waits
                // only 0.1 seconds before going on.
                Jump(walk, marble, path[i], summonScaleDuration).Call(() => Play(other!, SendHome(other!))).Interval(LightSweepWait);
                start = i;
            }
            else if (i == path.Count - 1 || !IsStraight(path[i - 1], path[i], path[i + 1]))
            {
                Run(i);
            }
        }
        if (MarbleBoard.IsLane(to) && !MarbleBoard.IsLane(marble.CurrentPos))
        {
            // Counts the marbles that were in the lane before this move and adds this one: with
            // two there already, the sound is SafeZone_3.
            var home = MarblePosition.MarblesOf(marble.PlayerId).Count(mine => MarbleBoard.IsLane(Board.Marbles[mine].CurrentPos)) + 1;
            walk.Call(() => ZadezuzaHelper.PlaySound($"SafeZone_{Math.Min(home, MarbleBoard.MarblesEach)}"));
            if (home == MarbleBoard.MarblesEach)
                walk.Call(() => Celebrate(marble.PlayerId));
        }
        return walk.Call(marble.LightSweep);

        void Run(int end)
        {
            // Nothing to run when a capture lies right after the last stop, as with captures on
            // neighbouring cells.
            if (end <= start)
                return;
            // Copied now, because start will have moved on by the time the callback runs. The cell
            // at end is left out, so the trail covers only cells the marble has left.
            int[] passed = [.. path[start..end]];
            walk.Call(() => ZadezuzaHelper.PlaySound($"MarbleMove{1 + end % 2}"));
            walk.Append(marble.Transform.LocalMoveTo(new(Board.PlaceOf(path[end]), 0), sectionMovementDuration).Ease(Ease.OutQuad));
            walk.Call(() => Array.ForEach(passed, cell => Board.Holes[cell].ShowTrail(marble.PlayerId)));
            walk.Interval(sectionPauseDuration);
            start = end;
        }
    }

    /// <summary>Out of the base, or to the place of another marble.</summary>
    Sequence Hop(ZadezuzaMarble marble, int to, bool isSwitch)
    {
        var hop = Tweens.Sequence().Interval(Wait);
        if (isSwitch)
            hop.Call(() => ZadezuzaHelper.PlaySound("MarblesSwitch"));
        Jump(hop, marble, to, isSwitch ? switchScaleDuration / 2 : summonScaleDuration);
        // Leaving the base can land on a marble standing on the entry cell, which goes home once
        // the jump is over.
        if (taken.Remove(to, out var other))
            hop.Call(() => Play(other, SendHome(other)));
        if (!isSwitch)
            hop.Call(() => ZadezuzaHelper.PlaySound("SummonMarble"));
        return hop.Call(marble.LightSweep);
    }

    Sequence SendHome(ZadezuzaMarble marble)
    {
        var home = Tweens
            .Sequence()
            .Call(() =>
            {
                ZadezuzaHelper.PlaySound("KnockMarble");
                QuorzelHaptics.Vibrate(TapticFeedbackType.ImpactFeedbackRigid);
            });
        return home.Append(
                marble.Transform.LocalMoveTo(new(Board.PlaceOf(MarbleBoard.BaseOf(marble.PawnId)), 0), captureDuration).Ease(Ease.OutCubic)
            )
            .Call(marble.LightSweep);
    }

    /// <param name="half">In seconds.</param>
    static Sequence Jump(Sequence sequence, ZadezuzaMarble marble, int to, double half) =>
        sequence
            .Append(marble.Transform.LocalMoveTo(new(Board.PlaceOf(to), 0), 2 * half))
            .Join(marble.Transform.ScaleTo(SummonScale, half).Ease(Ease.OutQuad).Loop(2, thereAndBack: true));

    /// <summary>All of a player's marbles are home.</summary>
    static void Celebrate(int seat)
    {
        // The glows start one after another: a marble whose id leaves remainder 3 begins 0.15
        // seconds after the one with remainder 0.
        foreach (var marble in Board.Marbles.Where(marble => marble.PlayerId == seat))
            marble.CallLater(marble.PlayGlowAnimation, (float)Pulse * (marble.PawnId % MarbleBoard.MarblesEach));
    }

    /// <summary>
    /// Compares the two steps as vectors, so a change of direction or of length makes a corner. The
    /// small tolerance absorbs rounding from the rotated arms.
    /// </summary>
    static bool IsStraight(int before, int corner, int after) =>
        Vector2.DistanceSquared(
            ZadezuzaTable.PlaceOf(corner) - ZadezuzaTable.PlaceOf(before),
            ZadezuzaTable.PlaceOf(after) - ZadezuzaTable.PlaceOf(corner)
        ) < 1e-4f;
}
