/*
 * Runs a match of eight-ball between two seats, from the shots for the break to the last rack. In
 * a full game each seat plays a practice shot in a scene of its own; CompareDistances then picks
 * the breaker and sets a pause, after which Continue racks the balls. From there Shoot starts a
 * shot in the shared scene and pauses while it rolls, and Continue calls Settle, which hands the
 * result to the rules and chooses between the next turn, a new rack and the end. The rules and the
 * scene are replaced together for each rack.
 */
using System.Runtime.CompilerServices;
using Newtonsoft.Json.Linq;
using Quorzel.Rules.Physics.Pool;
using Ball = Quorzel.Rules.Physics.ExternalPhysics.Pool.Ball;

namespace Quorzel.LocalServer.Tables.Pool;

/// <summary>Eight-ball. Both shoot at a target first; whoever comes nearer breaks. In a quick game there is one rack, and chance decides.</summary>
sealed partial class PoolGame(GameSetup setup) : TableGame(setup)
{
    const string Practising = "trick_shots";
    const int RacksToWin = 2;

    /// <summary>With the cue that everybody has.</summary>
    const int TimeToAim = 10;

    static readonly TimeSpan DistancesShown = TimeSpan.FromSeconds(6),
        RackShown = TimeSpan.FromSeconds(2.5);

    CueRack[]? racks;
    readonly int[] won = [0, 0];
    readonly List<int> winners = [];
    readonly PracticeShot[] practice = setup.Quick ? [] : PracticeShot.ForBoth(setup.Random);
    int breaker = setup.Random.Next(2);
    EightBall rules = new(0);
    PoolScene scene = new([], 0);

    [ModuleInitializer]
    internal static void Enter() => TableGames.Add("Pool", setup => new PoolGame(setup));

    public override int Seats { get; } = setup.Players(2);

    /// <summary>
    /// In practice both seats can be due at once, and each drops out while its balls roll and once
    /// it is done. Between racks and after the end nobody is.
    /// </summary>
    public override IReadOnlyList<int> ToAct =>
        State switch
        {
            Practising => [.. Enumerable.Range(0, Seats).Where(seat => practice[seat].IsDue)],
            TableState.Playing => [rules.Turn],
            _ => [],
        };

    /// <summary>
    /// Counts racks played against the most there can be. With two racks to win that is three, so
    /// one rack gives 33, two give 66 and a match of 2-1 ends at 100.
    /// </summary>
    public override int PercentCompleted => 100 * won.Sum() / (RacksNeeded * 2 - 1);

    int RacksNeeded => Setup.Quick ? 1 : RacksToWin;

    /// <summary>
    /// Built on first use, because a field initialiser cannot call PlayerAt on the instance.
    /// </summary>
    CueRack[] Racks => racks ??= [.. Enumerable.Range(0, Seats).Select(seat => new CueRack(() => PlayerAt(seat)))];

    public override TimeSpan? Clock(int seat) => TimeSpan.FromSeconds(Setup.PlayTimeout + TimeFor(seat));

    /// <summary>Time to aim, beyond what players have for a card.</summary>
    int TimeFor(int seat) => TimeToAim + (int)MathF.Round(10 * (Racks[seat].InHand.Time - PoolCue.Default.Time));

    public override void Deal()
    {
        if (Setup.Quick)
            Rack();
        else
            State = Practising;
    }

    public override Outcome Act(int seat, JObject action)
    {
        // Comes before the checks for pause and turn, so a cue can be changed while the balls roll
        // or the other seat is to play.
        if ((string?)action["action"] == "choose_cue")
            return Racks[seat].Choose((int?)action["item_id"]) ? Outcome.Noted : Outcome.Refused;
        if (Pause is not null || !ToAct.Contains(seat))
            return Outcome.Ignored;
        return (string?)action["action"] switch
        {
            "shoot" => Shoot(seat, (string?)action["shot_info"] ?? ""),
            "call_pocket" => Call((int?)action["pocket"] ?? 0),
            _ => Outcome.Ignored,
        };
    }

    public override void Continue()
    {
        // Cleared first, because Settle may set a new pause for the next rack.
        Pause = null;
        if (State == TableState.BetweenHands)
            Rack();
        else if (scene.IsRunning)
            Settle();
    }

    public override void RunOut(int seat)
    {
        if (State == Practising)
        {
            practice[seat].GiveUp();
            CompareDistances();
            return;
        }
        // The rules pass judgement on the lost turn, and the scene moves on to a new key, so a
        // shot closed for the old turn no longer opens.
        rules.RunOut();
        scene.Turn();
    }

    /// <summary>
    /// Practice shots roll independently, so each seat waits for its own; the shared Pause serves
    /// only the shots of a rack.
    /// </summary>
    public override TimeSpan? OwnPause(int seat) => State == Practising ? practice[seat].Lasts : null;

    public override void Continue(int seat)
    {
        practice[seat].Settle();
        CompareDistances();
    }

    Outcome Shoot(int seat, string message)
    {
        var cue = Racks[seat].InHand;
        if (State == Practising)
            return practice[seat].Shoot(message, cue);
        // A pocket has to be named through Call before the shot is accepted.
        if (rules.MustCall)
            return Outcome.Refused;
        var outcome = scene.Shoot(message, cue, rules.InHand, out var lasts);
        if (outcome != Outcome.Done)
            return outcome;
        // Only after the scene has accepted the shot: it needs the InHand that the foul gave, and
        // a refused shot must neither forget the foul nor wear the cue.
        rules.ForgetFoul();
        Racks[seat].WearOut();
        Pause = lasts;
        return outcome;
    }

    Outcome Call(int pocket)
    {
        if (!rules.MustCall || PoolTable.Usual.Pockets.All(known => known.Id != pocket))
            return Outcome.Refused;
        rules.Call(pocket);
        return Outcome.Done;
    }

    void Settle()
    {
        rules.Take(scene.Settle());
        // Three ways on: a rack is won, the balls must be racked again, or play goes on with State
        // and Pause untouched.
        if (rules.Winner != EightBall.Nobody)
        {
            won[rules.Winner]++;
            winners.Add(rules.Winner);
            if (won[rules.Winner] == RacksNeeded)
            {
                State = TableState.Over;
                return;
            }
            // Whoever has lost a rack begins the next.
            breaker = 1 - rules.Winner;
        }
        else if (rules.MustRack)
        {
            // Nobody has won a rack here, so the one whose turn the rules give breaks.
            breaker = rules.Turn;
        }
        else
        {
            return;
        }
        (State, Pause) = (TableState.BetweenHands, RackShown);
    }

    void CompareDistances()
    {
        if (practice.Any(shot => !shot.IsDone))
            return;
        // No distance counts as the farthest. With 0.12 against none seat 0 breaks; with none on
        // either side the two are equal and chance decides.
        var (mine, other) = (practice[0].Distance ?? double.MaxValue, practice[1].Distance ?? double.MaxValue);
        breaker =
            mine < other ? 0
            : mine > other ? 1
            : Random.Next(2);
        (State, Pause) = (TableState.BetweenHands, DistancesShown);
    }

    void Rack()
    {
        rules = new(breaker);
        // Turn numbers run on from the last scene instead of starting again with each rack.
        scene = new(RackedBalls(), scene.Turns);
        State = TableState.Playing;
    }

    /// <summary>The eight lies in the middle, and one of each group in the corners behind. No rack is perfectly tight: the balls scatter the better for it.</summary>
    IEnumerable<Ball> RackedBalls()
    {
        const double Apex = 0.5,
            Gap = 0.0001;
        int[] numbers = [1, 2, 3, 4, 5, 6, 7, 9, 10, 11, 12, 13, 14, 15];
        Random.Shuffle(numbers);
        var order = numbers.ToList();
        // Rows start at 0, 1, 3, 6 and 10, so index 4 is the middle of the third row, and 10 and
        // 14 are the back corners.
        order.Insert(4, EightBall.Eight);
        // If both corners are of one group, the first ball of the other group changes places with
        // the one at 14. The eight is left out of the search, so it stays in the middle.
        if (EightBall.IsSolid(order[10]) == EightBall.IsSolid(order[14]))
        {
            var other = order.FindIndex(ball => ball != EightBall.Eight && EightBall.IsSolid(ball) != EightBall.IsSolid(order[10]));
            (order[14], order[other]) = (order[other], order[14]);
        }

        yield return PoolScene.At(0, PoolScene.HeadSpot);
        var next = 0;
        for (var row = 0; row < 5; row++)
        {
            for (var place = 0; place <= row; place++)
            {
                // Centres in a row lie two radii and two gaps apart, and rows lie closer by the
                // height of an equilateral triangle. In row 2 the places 0, 1 and 2 give -2, 0 and
                // 2 times radius plus gap. Slight then adds up to 0.00025 on each axis.
                var across = (place - row / 2.0) * 2 * (PoolBall.BallRadius + Gap);
                var along = row * Math.Sqrt(3) * (PoolBall.BallRadius + Gap);
                yield return PoolScene.At(order[next++], new(Apex + along + Slight(), across + Slight()), AnyWayUp());
            }
        }

        double Slight() => Random.NextDouble() * 2.5 * Gap;
    }

    float[] AnyWayUp()
    {
        double Share() => Random.NextDouble() * 2 - 1;
        // Not too far from the number on top.
        double x = Share() * 0.5,
            y = Share(),
            z = Share() * 0.5,
            length = Math.Sqrt(1 + x * x + y * y + z * z);
        // Dividing by the length makes a unit quaternion, with the scalar part last as in
        // PoolScene.At.
        return [(float)(x / length), (float)(y / length), (float)(z / length), (float)(1 / length)];
    }
}
