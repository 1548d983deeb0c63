using System.Runtime.CompilerServices;
using Newtonsoft.Json.Linq;
using Quorzel.Rules.Mines;

namespace Quorzel.LocalServer.Tables.Races;

/// <summary>Two players clear the same field. A mine costs a life and points; without lives the race is over.</summary>
sealed class MinesweeperGame : RaceGame
{
    const int Lives = 3,
        PerMine = 10,
        OneSlipIn = 50;

    readonly MineField[] fields;
    readonly int[] lives,
        points;

    MinesweeperGame(GameSetup setup)
        : base(setup, setup.Players(2), TimeSpan.FromMinutes(4))
    {
        var field = MineField.Create(Random);
        fields = [.. Enumerable.Range(0, Seats).Select(_ => field.Copy())];
        lives = [.. fields.Select(_ => Lives)];
        points = new int[Seats];
    }

    [ModuleInitializer]
    internal static void Enter() => TableGames.Add("Minesweeper", setup => new MinesweeperGame(setup), isOneRound: true);

    protected override bool TellsTimeApart => false;

    protected override int ScoreOf(int seat) => points[seat];

    protected override bool HasWon(int seat) => fields[seat].IsCleared;

    protected override bool HasLost(int seat) => lives[seat] == 0;

    protected override Outcome Play(int seat, JObject action)
    {
        if ((action["x"], action["y"]) is not (JValue { Type: JTokenType.Integer } x, JValue { Type: JTokenType.Integer } y))
            return Outcome.Ignored;
        var cell = (Line: (int)(long)x, Place: (int)(long)y);
        if (!MineField.All.Contains(cell))
            return Outcome.Ignored;
        return (string?)action["action"] switch
        {
            "uncover-cell" => Open(seat, [cell]),
            "uncover-adjacent-cells" => OpenAround(seat, cell, action["flags"] as JArray ?? []),
            _ => Outcome.Ignored,
        };
    }

    public override JObject Choose(int seat)
    {
        var field = fields[seat];
        var hidden = MineField.All.Where(cell => field[cell.Line, cell.Place] == Cell.Hidden).ToArray();
        var safe = new Deduction(field).Safe.ToArray();
        // Nobody is always right.
        var choice = safe.Length == 0 || Random.Next(OneSlipIn) == 0 ? hidden : safe;
        var (line, place) = choice[Random.Next(choice.Length)];
        return new()
        {
            ["action"] = "uncover-cell",
            ["x"] = line,
            ["y"] = place,
        };
    }

    protected override void DescribeGame(JObject state, JObject hand, Viewer viewer)
    {
        var field = fields[Math.Max(viewer.Seat, 0)];
        state["player_grid"] = new JArray(
            Enumerable
                .Range(0, MineField.Lines)
                .Select(line => new JArray(Enumerable.Range(0, MineField.InLine).Select(place => field[line, place])))
        );
        state["bombs"] = MineField.Mines;
        state["lives"] = new JArray(lives);
        state["initial_lives"] = Lives;
    }

    Outcome Open(int seat, IEnumerable<(int, int)> cells)
    {
        var outcome = Outcome.Ignored;
        foreach (var cell in cells)
        {
            var opened = fields[seat].Open(cell);
            if (opened == 0)
                continue;
            outcome = Outcome.Done;
            points[seat] = Math.Max(points[seat] + (opened > 0 ? opened : -PerMine), 0);
            if (opened < 0 && --lives[seat] == 0)
                break;
        }
        return outcome;
    }

    /// <summary>Opens what lies around a number that the flags explain.</summary>
    Outcome OpenAround(int seat, (int Line, int Place) cell, JArray flags)
    {
        var field = fields[seat];
        var around = MineField.Around(cell).ToArray();
        var flagged = flags
            .OfType<JArray>()
            .Where(flag => flag is [JValue { Type: JTokenType.Integer }, JValue { Type: JTokenType.Integer }])
            .Select(flag => ((int)flag[0], (int)flag[1]))
            .Intersect(around)
            .ToHashSet();
        var known = around.Count(other => field[other.Line, other.Place] == Cell.Mine);
        return field[cell.Line, cell.Place] > 0 && field[cell.Line, cell.Place] == flagged.Count + known
            ? Open(seat, around.Where(other => !flagged.Contains(other)))
            : Outcome.Ignored;
    }
}
