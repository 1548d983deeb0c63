using System.Runtime.CompilerServices;
using Newtonsoft.Json.Linq;
using Quorzel.Rules.SnakesAndLadders;

namespace Quorzel.LocalServer.Tables.SnakesAndLadders;

/// <summary>
/// A race up a tower. What a player does comes in one batch, which clients replay, and what follows from it in the next.
/// </summary>
sealed partial class SnakesGame : TableGame
{
    const string Seating = "choose_positions";
    const int Nobody = -1,
        Six = 6;

    enum Task
    {
        Throw,
        Choose,
        Take,
    }

    readonly SeatingThrow seating;
    readonly Race race;
    readonly List<JObject> playback = [];
    int place,
        passed = Nobody,
        thrown;
    int? winner;
    bool isSeatingShown,
        isMoving,
        hasToPass,
        hasUsedPowerUp;
    Task task;

    SnakesGame(GameSetup setup)
        : base(setup)
    {
        Seats = setup.Players(2, 3, 4);
        seating = new(Seats, Random);
        race = new(new Plan(setup.Quick ? Blocks.Quick : Blocks.Usual, Random), Seats, Random);
    }

    [ModuleInitializer]
    internal static void Enter() => TableGames.Add("SnakesAndLadders", setup => new SnakesGame(setup));

    public override int Seats { get; }

    public override IReadOnlyList<int> ToAct => [Turn];

    public override int PercentCompleted => 100 * race.Positions.Max() / race.Plan.Count;

    int Turn => seating.Order.ElementAt(place);

    public override void Deal() => (State, Pause) = (Seating, Shown.Rolling);

    public override void Continue()
    {
        Pause = null;
        playback.Clear();
        if (State == Seating)
            GoOnSeating();
        else if (passed != Nobody)
            EndTurn();
        else if (isMoving)
            Arrive();
    }

    public override Outcome Act(int seat, JObject action)
    {
        if (State != TableState.Playing)
            return Outcome.Ignored;
        if (seat != Turn || Pause is not null)
            return Outcome.Refused;
        return ((string?)action["action"], task) switch
        {
            ("roll_dice", Task.Throw) => Roll(),
            ("activate_powerup", Task.Throw) => Activate((int?)action["index"]),
            ("progress_powerup_action", Task.Choose) => Choose((int?)action["steps"]),
            ("claim_lootbox", Task.Take) => Take((int?)action["index"]),
            _ => Outcome.Refused,
        };
    }

    void GoOnSeating()
    {
        if (!isSeatingShown)
        {
            seating.Throw();
            (isSeatingShown, Pause) = (true, Shown.Seating);
            return;
        }
        isSeatingShown = false;
        if (seating.IsDecided)
            State = TableState.Playing;
        else
            Pause = Shown.Rolling;
    }

    Outcome Roll()
    {
        thrown = Random.Next(1, Six + 1);
        Replay("dice", ("value", thrown));
        Move(thrown, isThrown: true);
        return Outcome.Done;
    }

    Outcome Choose(int? steps)
    {
        if (steps is not (>= 1 and <= Six and var chosen))
            return Outcome.Refused;
        thrown = 0;
        Move(chosen, isThrown: false);
        return Outcome.Done;
    }

    void Move(int steps, bool isThrown)
    {
        (task, isMoving, Pause) = (Task.Throw, true, Shown.Throw);
        foreach (var power in race.EndingWith(Turn))
            Replay("expire_power_up", ("type", NameOf(power.Kind)));
        if (race.Foresee(Turn, steps, isThrown) is not { } walk)
        {
            hasToPass = true;
            return;
        }
        Replay("move", ("from", walk.From), ("to", walk.To));
        if (walk.Ride is { } ride)
            Replay(Wire(ride.Kind), ("id", ride.Id));
        race.Play(Turn, walk);
        if (race.Offer(Turn).Count > 0)
            task = Task.Take;
        Pause += Shown.LengthOf(walk);
    }

    /// <summary>The pawn has come to rest.</summary>
    void Arrive()
    {
        isMoving = false;
        race.Expire(Turn);
        if (race.Positions[Turn] == race.Plan.Count)
            (State, winner) = (TableState.Over, Turn);
        else if (hasToPass)
            (hasToPass, passed, Pause) = (false, Turn, Shown.Pass);
        else if (task != Task.Take)
            EndTurn();
    }

    /// <summary>Who has thrown a six goes on.</summary>
    void EndTurn()
    {
        (passed, task, hasUsedPowerUp) = (Nobody, Task.Throw, false);
        if (thrown != Six)
            place = (place + 1) % Seats;
    }

    Outcome Take(int? index)
    {
        if (index is not { } chosen || chosen < 0 || chosen >= race.Offer(Turn).Count)
            return Outcome.Refused;
        race.Take(Turn, chosen);
        EndTurn();
        return Outcome.Done;
    }

    Outcome Activate(int? index)
    {
        if (
            hasUsedPowerUp
            || index is not { } slot
            || slot < 0
            || slot >= race.Held[Turn].Count
            || !race.MayActivate(Turn, race.Held[Turn][slot])
        )
            return Outcome.Refused;
        var kind = race.Held[Turn][slot];
        race.Activate(Turn, slot);
        hasUsedPowerUp = true;
        Replay("power_up", ("type", NameOf(kind)));
        if (kind == PowerUpKind.Progress)
            task = Task.Choose;
        Pause = Shown.LengthOf(kind, Seats);
        return Outcome.Done;
    }

    void Replay(string action, params ReadOnlySpan<(string Name, JToken Value)> more)
    {
        var step = new JObject { ["player_index"] = Turn, ["action"] = action };
        foreach (var (name, value) in more)
            step[name] = value;
        playback.Add(step);
    }
}
