using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Tables;
using Quorzel.LocalServer.Tables.Boards;
using Quorzel.LocalServer.Tables.Chess;
using Quorzel.Rules.Chess;

namespace Quorzel.LocalServer.Tests.Tables;

public sealed class ChessTests
{
    readonly TableGame game = BareGame.Make("Chess");

    public ChessTests() => game.Deal();

    [Fact]
    public void An_opponent_without_time_to_think_makes_a_move_that_is_allowed()
    {
        var hurried = TableGames.Make(new("Chess", new Random(1)) { Foresight = 1 })!;
        hurried.Deal();
        for (var move = 0; move < 20; move++)
            hurried.GoOn();
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void An_opponent_always_wins_against_chance(int seat)
    {
        var random = new Random(seat);
        while (game.State != TableState.Over)
        {
            if (game.ToAct[0] == seat)
            {
                game.GoOn();
                continue;
            }
            var moves = game.Show()["legal_moves"]!.SelectMany(piece => piece[1]!.Select(to => new JArray(piece[0]!, to))).ToArray();
            if (moves.Length > 0)
                Do(1 - seat, new() { ["action"] = "move_pawn", ["step"] = moves[random.Next(moves.Length)] });
            else
                game.GoOn();
        }
        AssertEnd("checkmate", seat);
    }

    [Theory]
    [InlineData("8/8/8/4k3/8/8/8/R3K3 w - -")]
    [InlineData("8/8/8/4k3/8/8/8/1BB1K3 w - -")]
    public void An_opponent_finishes_a_won_game(string position)
    {
        var match = new Match(Position.Read(position));
        while (match.Ending == Ending.None)
            match.Play(new Lookahead<ChessJudge, Position, Move>(new(1), match.Seen, BareGame.Foresight).Choose(match.Position).Move);
        Assert.Equal(Ending.Checkmate, match.Ending);
    }

    [Fact]
    public void A_pawn_arrives_first_and_then_becomes_what_its_player_says()
    {
        Move("a2a4 b7b5 a4b5 a7a6 b5a6 g8f6 a6a7 f6g8 a7b8");
        var arrived = game.Show();
        Assert.Equal("""[0,"p",16]""", arrived["board"]![0]![1]!.ToString(Newtonsoft.Json.Formatting.None));
        Assert.Equal("""[[],[[1,"p",9],[1,"p",8],[1,"n",1]]]""", arrived["dead_pawns"]!.ToString(Newtonsoft.Json.Formatting.None));
        Assert.Equal((true, 0, 0), ((bool)arrived["promotion"]!, (int)arrived["hs"]!["player_turn"]!, arrived["legal_moves"]!.Count()));
        Assert.Equal(Outcome.Refused, game.Act(0, new() { ["action"] = "set_pawn", ["pawn"] = "k" }));

        Do(0, new() { ["action"] = "set_pawn", ["pawn"] = "r" });
        var changed = game.Show();
        Assert.Equal("""[0,"r",16]""", changed["board"]![0]![1]!.ToString(Newtonsoft.Json.Formatting.None));
        Assert.Equal((false, 1), ((bool)changed["promotion"]!, (int)changed["hs"]!["player_turn"]!));
    }

    [Fact]
    public void A_draw_is_offered_and_answered_at_any_time_and_lapses_with_the_next_move()
    {
        JObject offer = new() { ["action"] = "request_draw" };
        Do(1, offer);
        Assert.Equal(0, game.Asked);
        Move("e2e4");
        Assert.Equal(-1, game.Asked);

        Do(1, offer);
        Move("e7e5");
        Assert.Equal((0, "[3,1]"), (game.Asked, game.Show()["draw_requests"]!.ToString(Newtonsoft.Json.Formatting.None)));
        Do(0, new() { ["action"] = "request_draw", ["reject"] = true });
        Do(0, offer);
        Do(1, new() { ["action"] = "request_draw", ["accept"] = true });
        AssertEnd("agreement");
    }

    [Fact]
    public void Whose_clock_runs_out_loses_and_whoever_resigns()
    {
        game.RunOut(0);
        AssertEnd("time", 1);
        var other = BareGame.Make("Chess");
        other.Deal();
        other.Resign(1);
        Assert.Equal("[[0,1]]", other.Show()["final_result"]!["winners"]!.ToString(Newtonsoft.Json.Formatting.None));
    }

    void AssertEnd(string reason, int? winner = null)
    {
        var state = game.Show();
        Assert.Equal(reason, (string?)state["game_end_reason"]);
        Assert.Equal(winner is { } seat ? [seat] : [], state["final_result"]!["winners"]!.Select(entry => (int)entry[0]!));
    }

    /// <summary>Moves as players write them: "e2e4 e7e5".</summary>
    void Move(string moves)
    {
        foreach (var move in moves.Split(' '))
            Do(game.ToAct[0], new() { ["action"] = "move_pawn", ["step"] = new JArray(At(move[..2]), At(move[2..])) });

        static JArray At(string square) => new('8' - square[1], square[0] - 'a');
    }

    void Do(int seat, JObject action) => Assert.Equal(Outcome.Done, game.Act(seat, action));
}
