using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Tables;
using Quorzel.LocalServer.Tables.Boards;
using Quorzel.LocalServer.Tables.Dama;
using Quorzel.Rules.Dama;

namespace Quorzel.LocalServer.Tests.Tables;

public sealed class DamaTests
{
    readonly TableGame game = BareGame.Make("Dama");

    public DamaTests() => game.Deal();

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void An_opponent_always_wins_against_chance(int seat)
    {
        var random = new Random(seat);
        while (game.State != TableState.Over)
        {
            if (game.ToAct[0] == seat || game.Pause is not null)
            {
                game.GoOn();
                continue;
            }
            var steps = game.Show()["legal_moves"]!.SelectMany(man => man[1]!.Select(to => new JArray(man[0]!, to))).ToArray();
            Do(1 - seat, steps[random.Next(steps.Length)]);
        }
        Assert.Equal(seat, (int)game.Show()["final_result"]!["winners"]!.Single()[0]!);
    }

    [Fact]
    public void An_opponent_finishes_a_won_game()
    {
        var position = Position.Of([56, 58, 60], [7], [7, 56, 58, 60]);
        List<ulong> seen = [];
        while (!position.IsDrawn && position.LegalSteps().Count > 0)
        {
            position = position.After(new Lookahead<DamaJudge, Position, Step>(new(1), seen, BareGame.Foresight).Choose(position).Move);
            seen.Add(position.Key);
        }
        Assert.Equal(0, position.Count(1));
    }

    [Fact]
    public void A_capture_goes_on_step_by_step_and_every_man_keeps_its_number()
    {
        Do(0, "[[5,3],[4,3]]");
        Do(1, "[[2,0],[3,0]]");
        Do(0, "[[4,3],[3,3]]");
        Assert.Equal("[[[2,3],[[4,3]]]]", Text("legal_moves"));
        Assert.Equal(Outcome.Refused, game.Act(1, Step("[[2,1],[3,1]]")));
        Assert.Equal(Outcome.Refused, game.Act(0, Step("[[5,1],[4,1]]")));
        Do(1, "[[2,3],[4,3]]");
        var state = game.Show();
        Assert.Equal((19, 0, 0), ((int)state["table"]![4]![3]![2]!, (int)state["moves_cnt"]!, (int)state["hs"]!["player_turn"]!));
        Assert.Equal("[]", state["table"]![3]![3]!.ToString());
    }

    string Text(string key) => game.Show()[key]!.ToString(Newtonsoft.Json.Formatting.None);

    static JObject Step(string step) => new() { ["action"] = "move_pawn", ["step"] = JArray.Parse(step) };

    void Do(int seat, string step) => Do(seat, JArray.Parse(step));

    void Do(int seat, JArray step) => Assert.Equal(Outcome.Done, game.Act(seat, new() { ["action"] = "move_pawn", ["step"] = step }));
}
