using System.Runtime.CompilerServices;
using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Features;
using Quorzel.Rules.Physics;
using static Quorzel.Rules.Physics.ExternalPhysics.ShootIt;

namespace Quorzel.LocalServer.Tables.Pucks;

/// <summary>
/// Football with pucks: two players shoot one of theirs by turns. Each has a time for every shot, and one for the match.
/// </summary>
sealed partial class ShootItGame : TableGame
{
    const string CoinToss = "coin_toss";
    const int Nobody = -1,
        Corrections = 7;

    // What clients show meanwhile: the coin and the referee, the replay of a shot, both sides lining up, the winner.
    static readonly TimeSpan TossShown = TimeSpan.FromSeconds(3.6),
        Simulates = TimeSpan.FromSeconds(0.05),
        ReplayEnds = TimeSpan.FromSeconds(0.4),
        LineUpShown = TimeSpan.FromSeconds(2.5),
        WinShown = TimeSpan.FromSeconds(3.5),
        CorrectionTakes = TimeSpan.FromSeconds(0.2);

    readonly int[] goals = [0, 0],
        formations = [PuckField.UsualFormation, PuckField.UsualFormation];
    readonly TimeSpan[] clocks;
    readonly int goalsToWin;

    SceneState scene;
    int starts = Nobody,
        turn = Nobody,
        next = Nobody,
        fouledBy = Nobody,
        turns;
    int? winner;
    TimeSpan usedInTurn;

    /// <summary>Nobody has shot since both have lined up, and a goal would be a foul.</summary>
    bool isFirstShot = true;

    /// <summary>What is being seen, until the next turn.</summary>
    ShotInfo? shot;
    JObject? replay;

    ShootItGame(GameSetup setup)
        : base(setup)
    {
        goalsToWin = setup.Quick ? 1 : setup.Number("max_goals", 2, 1, 9);
        var time = TimeSpan.FromSeconds(setup.Number("match_time", 180, 30, 86_400));
        clocks = [time, time];
        scene = PuckField.LineUp(formations);
    }

    [ModuleInitializer]
    internal static void Enter() => TableGames.Add("ShootIt", setup => new ShootItGame(setup));

    public override int Seats => 2;

    public override IReadOnlyList<int> ToAct => [turn];

    public override int PercentCompleted => 100 * goals.Max() / goalsToWin;

    public override void Deal() => (State, starts, Pause) = (CoinToss, Random.Next(Seats), TossShown);

    public override Outcome Act(int seat, JObject action) =>
        (string?)action["action"] switch
        {
            "shoot" => Shoot(seat, action),
            "choose_formation" => ChooseFormation(seat, (int?)action["formation_id"]),
            // Clients that no longer simulate by themselves say so; it is done here in any case.
            _ => Outcome.Ignored,
        };

    public override JObject Choose(int seat) => Ponder(seat)();

    public override Func<JObject> Ponder(int seat)
    {
        var opponent = new PuckOpponent(scene.Clone(), seat, isFirstShot, Random.Next());
        return () => new(Describe(opponent.Choose())) { ["action"] = "shoot" };
    }

    /// <summary>Pulls back, and corrects the direction.</summary>
    public override IEnumerable<(JObject Gesture, TimeSpan Lasts)> LeadUpTo(int seat, JObject action)
    {
        var (direction, force, off) = (
            new Vec((double)action["direction"]![0]!, (double)action["direction"]![1]!),
            (double)action["force"]!,
            Random.NextDouble() - 0.5
        );
        for (var left = Corrections; left >= 0; left--)
        {
            var share = (double)left / Corrections;
            var aim = (direction + direction.Turned * (off * share * share)).Unit;
            yield return (
                new()
                {
                    ["direction"] = new JArray(aim.X, aim.Y),
                    ["force"] = force * (1 - share * share * share),
                    ["id"] = action["puck_id"],
                },
                CorrectionTakes
            );
        }
    }

    public override void Continue()
    {
        Pause = null;
        if (State == CoinToss)
        {
            State = TableState.Playing;
            BeginTurn(starts);
        }
        else if (replay is null)
        {
            Play(shot!);
        }
        else
        {
            (shot, replay, fouledBy) = (null, null, Nobody);
            if (goals.Contains(goalsToWin))
                End(Array.IndexOf(goals, goalsToWin));
            else
                BeginTurn(next);
        }
    }

    public override TimeSpan? Clock(int seat)
    {
        var forShot = TimeSpan.FromSeconds(Setup.PlayTimeout) - (seat == turn ? usedInTurn : TimeSpan.Zero);
        return forShot < clocks[seat] ? forShot : clocks[seat];
    }

    public override void Spend(int seat, TimeSpan time)
    {
        clocks[seat] -= time;
        if (seat == turn)
            usedInTurn += time;
        // Nothing runs out for opponents: they are only told what they have used.
        if (State == TableState.Playing && clocks[seat] <= TimeSpan.Zero)
            End(1 - seat);
    }

    /// <summary>Who waits too long misses the shot. Without time for the match it is lost.</summary>
    public override void RunOut(int seat)
    {
        if (Clock(seat) == clocks[seat])
            End(1 - seat);
        else
            BeginTurn(1 - seat);
    }

    public override bool EndWith(IReadOnlyList<int> scores)
    {
        if (scores.Count != Seats || scores[0] == scores[1])
            return false;
        (goals[0], goals[1]) = (scores[0], scores[1]);
        End(scores[0] > scores[1] ? 0 : 1);
        return true;
    }

    void BeginTurn(int seat)
    {
        (turn, usedInTurn) = (seat, TimeSpan.Zero);
        turns++;
    }

    void End(int wonBy) => (State, winner, shot, replay, Pause) = (TableState.Over, wonBy, null, null, null);

    Outcome Shoot(int seat, JObject action)
    {
        // Said twice, or too late.
        if (State != TableState.Playing || seat != turn || shot is not null)
            return Outcome.Ignored;
        if (
            action["puck_id"] is not JValue { Value: long puck }
            || !PuckField.PucksOf(seat).Any(own => own == puck)
            || action["direction"] is not JArray { Count: 2 } direction
            || !direction.Append(action["force"]).All(IsNumber)
            || ((float)direction[0], (float)direction[1]) == (0, 0)
        )
        {
            return Outcome.Refused;
        }
        shot = new()
        {
            direction = new((float)direction[0], (float)direction[1]),
            force = Math.Clamp((float)action["force"]!, 0, 1),
            puck_id = (uint)puck,
        };
        Pause = Simulates;
        return Outcome.Done;
    }

    /// <summary>For the next time that both line up.</summary>
    Outcome ChooseFormation(int seat, int? formation)
    {
        if (formation is not { } chosen || (chosen != PuckField.UsualFormation && !PuckFormations.OwnedBy(PlayerAt(seat)).Contains(chosen)))
            return Outcome.Refused;
        formations[seat] = chosen;
        // A pause would begin anew. The next change tells it.
        return Pause is null ? Outcome.Done : Outcome.Ignored;
    }

    void Play(ShotInfo shot)
    {
        var played = Simulate(PuckField.Request(scene, shot, turns), error => throw new InvalidOperationException(error))!;
        replay = Describe(played);
        Pause = TimeSpan.FromSeconds(played.time) + ReplayEnds;
        if (played.goal is not { } goal)
        {
            (scene, isFirstShot, next) = (played.scene_state!, false, 1 - turn);
            return;
        }
        if (isFirstShot)
            (fouledBy, next) = (turn, 1 - turn);
        else
            goals[1 - (next = (int)goal.conceded_player_index)]++;
        (scene, isFirstShot) = (PuckField.LineUp(formations), true);
        Pause += goals.Contains(goalsToWin) ? WinShown : LineUpShown;
    }

    static bool IsNumber(JToken? value) => value is { Type: JTokenType.Integer or JTokenType.Float } && float.IsFinite((float)value);
}
