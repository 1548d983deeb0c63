/*
 * Works out a computer player's shot from the rules and the places of the balls. Choose lists
 * geometric ways to pot with Ideas, plays the easiest through the simulation with several forces
 * and spins, and keeps the one that Rate scores highest; if none scores well it sweeps all round
 * the cue ball. Approach does the same more simply for the practice shot, varying only the force.
 * The simulation runs on fresh balls and the rules are copied before a pocket is called, so trying
 * a shot changes neither. Slip adds the error last, after the choice.
 */
using Quorzel.Rules.Physics;
using Quorzel.Rules.Physics.Pool;
using Ball = Quorzel.Rules.Physics.ExternalPhysics.Pool.Ball;

namespace Quorzel.LocalServer.Tables.Pool;

/// <summary>What an opponent wants to do.</summary>
/// <param name="CueBall">Where he puts the cue ball, if it is in his hand.</param>
sealed record PoolPlan(PoolShot Shot, Vec? CueBall, int? Pocket);

/// <summary>
/// Tries shots in the simulation, takes the one that pots and leaves another, and plays it a little less exactly than he has thought it out.
/// </summary>
sealed class PoolOpponent(Random random, EightBall rules, IReadOnlyList<(int Number, Vec Place)> balls)
{
    const double Radius = PoolBall.BallRadius,
        BreakForce = 0.97;

    /// <summary>How far off he is: of a turn, and of the force.</summary>
    const double AimError = 0.012,
        ForceError = 0.05;

    /// <summary>
    /// Bounds the work: seven ideas with three forces and three spins are at most 63 simulations,
    /// before the sweep adds 60.
    /// </summary>
    const int MostIdeas = 7;

    static readonly double[] forces = [0.14, 0.22, 0.34],
        spins = [-0.5, 0, 0.4];

    /// <summary>
    /// From is where the cue ball starts, which may be a place chosen with ball in hand. A lower
    /// Hardness is an easier shot.
    /// </summary>
    sealed record Idea(Vec From, Vec Direction, int Pocket, double Hardness);

    public PoolPlan Choose()
    {
        if (rules.IsBreak)
            return Break();
        var best = (Score: double.NegativeInfinity, Plan: (PoolPlan?)null);
        foreach (var idea in Ideas(CueBall).OrderBy(idea => idea.Hardness).Take(MostIdeas))
        {
            foreach (var force in forces)
            {
                foreach (var spin in spins)
                    Try(idea.From, idea.Direction, force, spin, idea.Pocket);
            }
        }
        // Nothing pots: at least no foul.
        if (best.Score < 50)
        {
            // Tries 60 directions, six degrees apart, with the force alternating between 0.2 and
            // 0.35. They compete with the shots already rated, so a weak pot can still win.
            var from = FreeCueBall();
            for (var degrees = 0; degrees < 360; degrees += 6)
                Try(
                    from,
                    Turned(new(1, 0), degrees * Math.PI / 180),
                    degrees % 12 == 0 ? 0.2 : 0.35,
                    0,
                    rules.CalledPocket ?? PoolTable.Usual.Pockets[0].Id
                );
        }
        // There is a plan by now: had no idea been tried, the score would still be negative
        // infinity, and the sweep would have run.
        return best.Plan! with { Shot = Slip(best.Plan.Shot) };

        void Try(Vec from, Vec direction, double force, double spin, int pocket)
        {
            var shot = new PoolShot(direction, force, new(0, spin));
            // Only a strictly better score replaces the best, so of equal shots the first stays.
            // The cue ball's place goes into the plan only when it is in hand.
            if (Rate(from, shot, pocket) is var score && score > best.Score)
                best = (score, new(shot, rules.InHand == InHand.No ? null : from, pocket));
        }
    }

    /// <summary>A shot that brings a ball near to a place.</summary>
    public PoolPlan Approach(Vec target)
    {
        var ball = balls.First(one => one.Number != 0).Place;
        // Aims at the point where the cue ball's centre must be on contact: two radii behind the
        // ball, on the line from the target through it.
        var direction = ball - (target - ball).Unit * (2 * Radius) - CueBall;
        var best = (Distance: double.MaxValue, Force: 0.1);
        for (var force = 0.05; force < 0.4; force += 0.01)
        {
            var (after, _) = Play(CueBall, new(direction, force));
            // A ball that has fallen leaves the list empty, and the appended 2 then stands as its
            // distance, so potting it looks like a bad result.
            var distance = after.Where(one => one.Number != 0).Select(one => (one.Place - target).Length).Append(2).First();
            if (distance < best.Distance)
                best = (distance, force);
        }
        return new(Slip(new(direction, best.Force)), null, null);
    }

    Vec CueBall => balls.FirstOrDefault(ball => ball.Number == 0).Place;

    PoolPlan Break()
    {
        // In hand, the cue ball goes 0.05 behind the head spot and up to 0.15 to either side, so
        // breaks differ.
        var from = rules.InHand == InHand.No ? CueBall : new Vec(PoolScene.HeadSpot.X - 0.05, 0.3 * random.NextDouble() - 0.15);
        // The ball with the smallest X is the one at the front of the rack, nearest the head spot.
        var apex = balls.Where(ball => ball.Number != 0).MinBy(ball => ball.Place.X).Place;
        return new(Slip(new(apex - from, BreakForce)), from, null);
    }

    PoolShot Slip(PoolShot shot)
    {
        // Three together are nearly as spread as people's hands are.
        double Error() => random.NextDouble() + random.NextDouble() + random.NextDouble() - 1.5;
        // Error lies between -1.5 and 1.5, so the aim is off by at most 0.036 radians and the
        // force by at most 7.5 percent. A break at 0.97 could come to 1.04, hence the cap at 1.
        return shot with
        {
            Direction = Turned(shot.Direction.Unit, 2 * AimError * Error()),
            Force = Math.Min(1, shot.Force * (1 + ForceError * Error())),
        };
    }

    /// <summary>Ways to pot something.</summary>
    IEnumerable<Idea> Ideas(Vec cueBall)
    {
        foreach (var (number, place) in balls)
        {
            if (number == 0 || !rules.MayHit(number))
                continue;
            foreach (var pocket in PoolTable.Usual.Pockets)
            {
                if (rules.CalledPocket is { } called && called != pocket.Id)
                    continue;
                var way = (pocket.Mouth - place).Unit;
                // A pocket takes a ball only from in front: 0.45 is the cosine of about 63 degrees
                // from straight in.
                if (way.Dot(pocket.Outwards) < 0.45 || !IsClear(place, pocket.Mouth, number))
                    continue;
                var contact = place - way * (2 * Radius);
                // With ball in hand the cue ball is set 0.3 from the contact point and about 14
                // degrees off the straight line, not right behind it.
                var from = rules.InHand == InHand.No ? cueBall : contact - Turned(way, 0.25) * 0.3;
                if (rules.InHand != InHand.No && !IsFree(from))
                    continue;
                // Straight is the cosine of the cut angle: 1 is a full hit, and below 0.25, about
                // 75 degrees, the shot is dropped.
                var (aim, straight) = (contact - from, (contact - from).Unit.Dot(way));
                if (straight < 0.25 || !IsClear(from, contact, number))
                    continue;
                // Grows with both distances and with the cut. In hand, 0.5 from the pocket: 1.3 *
                // 0.8 / 0.94 is about 1.1.
                yield return new(from, aim, pocket.Id, (1 + aim.Length) * (0.3 + (pocket.Mouth - place).Length) / (straight * straight));
            }
        }
    }

    double Rate(Vec from, PoolShot shot, int pocket)
    {
        var (after, story) = Play(from, shot);
        var called = rules;
        if (rules.MustCall)
        {
            // The same rules serve every try, so the pocket is called on a copy.
            called = rules.Copy();
            called.Call(pocket);
        }
        var verdict = called.Judge(story);
        if (verdict.Winner != EightBall.Nobody)
            return verdict.Winner == rules.Turn ? 1000 : -1000;
        if (verdict.Foul is not null)
            return -100;
        var cueBall = after.First(ball => ball.Number == 0).Place;
        // Looks one shot ahead by geometry alone, without simulating again. No way to pot counts
        // as 20.
        var next = new PoolOpponent(random, called.After(verdict, story), after)
            .Ideas(cueBall)
            .Select(idea => idea.Hardness)
            .DefaultIfEmpty(20)
            .Min();
        // If the turn goes on, an easy next shot is good: a hardness of 2 gives 90, none gives 0.
        // If it passes, a hard one for the other side is good, up to 20.
        return verdict.GoesOn ? 100 - 5 * next : Math.Min(next, 20);
    }

    (List<(int Number, Vec Place)> After, ShotStory Story) Play(Vec from, PoolShot shot)
    {
        // New balls for each run, because their positions and whether they are gone are read from
        // them afterwards.
        PoolBall[] played = [new(0, from), .. balls.Where(ball => ball.Number != 0).Select(ball => new PoolBall(ball.Number, ball.Place))];
        var story = ShotStory.Of(PoolSimulation.Run(PoolTable.Usual, played, shot, PoolScene.Frame));
        return ([.. played.Where(ball => !ball.IsGone).Select(ball => (ball.Id, ball.Position))], story);
    }

    Vec FreeCueBall() => rules.InHand == InHand.No ? CueBall : PoolScene.FreePlace([.. Balls]);

    IEnumerable<Ball> Balls => balls.Select(ball => PoolScene.At(ball.Number, ball.Place));

    bool IsFree(Vec place) => PoolScene.IsFree(Balls, place, rules.InHand);

    /// <summary>Whether a ball comes from one place to another without meeting a third one.</summary>
    bool IsClear(Vec from, Vec to, int except)
    {
        var way = (to - from).Unit;
        return balls.All(ball =>
        {
            if (ball.Number == 0 || ball.Number == except)
                return true;
            // The nearest point of the path, clamped to its ends so that balls behind the start or
            // past the goal count only by their distance from those ends. A gap just under two
            // radii still passes.
            var along = Math.Clamp((ball.Place - from).Dot(way), 0, (to - from).Length);
            return (from + way * along - ball.Place).Length > 1.95 * Radius;
        });
    }

    static Vec Turned(Vec way, double angle) => way * Math.Cos(angle) + way.Turned * Math.Sin(angle);
}
