/*
 * Plays the partner form of a four-seat card game straight on the game object, with no server
 * between. One test pits random cards against the built-in opponents over many games; the others
 * fix the doubling or the hands and check single steps. GoOn and Continue carry the game forward
 * wherever a test does not act for a seat itself.
 */
using Newtonsoft.Json;
using Quorzel.LocalServer.Tables;
using Quorzel.LocalServer.Tables.Cards;
using Quorzel.Rules.Cards;

namespace Quorzel.LocalServer.Tests.Tables;

public sealed class SevenOfDiamondsTests
{
    [Fact]
    public void Opponents_do_clearly_better_than_chance()
    {
        var random = new Random(3);
        var (won, games) = (0, Soak.Times(20, 60));
        for (var seed = 0; seed < games; seed++)
        {
            var game = BareGame.Make("SevenOfDiamondsPartner", seed);
            game.Deal();
            while (game.State != TableState.Over)
            {
                // Seats 1 and 3 lay random valid cards, while GoOn leaves 0 and 2 to the built-in
                // choice.
                if (game.State == TableState.Playing && game.Pause is null && game.ToAct[0] is 1 or 3)
                {
                    var valid = game.Show(game.ToAct[0])["valid_cards"]!;
                    Assert.Equal(
                        Outcome.Done,
                        game.Act(game.ToAct[0], new() { ["action"] = "move", ["card"] = valid[random.Next(valid.Count())] })
                    );
                }
                else
                {
                    game.GoOn();
                }
            }
            if ((int)game.Show()["final_result"]!["winners"]![0]![0]! == 0)
                won++;
        }
        Assert.InRange(won, games * 0.75, games);
    }

    [Fact]
    public void Only_others_may_raise_what_somebody_has_raised()
    {
        var game = BareGame.Make("SevenOfDiamondsPartner");
        game.Deal();
        var first = game.ToAct[0];
        Say("double");
        Say("pass_double");
        Say("pass_double");
        // The one who doubled is not asked again: had seat 2 doubled, seats 3 and 0 pass and seat
        // 1 speaks last.
        Assert.Equal((first + 3) % 4, game.ToAct[0]);
        Say("pass_double");
        game.Continue();
        Assert.Equal((TableState.Playing, 2), (game.State, (int)game.Show()["multiplier"]!));

        void Say(string action) => Assert.Equal(Outcome.Done, game.Act(game.ToAct[0], new() { ["action"] = action }));
    }

    [Fact]
    public void Whoever_has_no_card_to_lay_is_passed_and_a_last_seven_is_rewarded()
    {
        var game = (CardGame)BareGame.Make("SevenOfDiamondsPartner");
        game.WishFor(0, Read("♦7"));
        game.Deal();
        for (var seat = 0; seat < 4; seat++)
            game.Act(game.ToAct[0], new() { ["action"] = "pass_double" });
        game.Continue();
        Assert.True(
            game.Lay(
                new Dictionary<string, Card[]>
                {
                    ["stack_p_0"] = Read("♦7 ♣7"),
                    ["stack_p_1"] = Read("♠A ♠K"),
                    ["stack_p_2"] = Read("♦6 ♥2"),
                    ["stack_p_3"] = Read("♥A ♣A"),
                }
            )
        );

        // Seat 0 lays ♦7, seat 1 has nothing to lay and is passed, seat 2 lays ♦6, seat 3 is
        // passed, and ♣7 empties the hand of seat 0.
        game.GoOn();
        Assert.Equal((1, 1), ((int)game.Show()["pass_player"]!, game.ToAct[0]));
        game.Continue();
        game.GoOn();
        game.Continue();
        game.GoOn();
        Assert.Equal(TableState.BetweenHands, game.State);
        // The inner lists are the cards left by seat, numbered 13 per suit from the two up: ♠A ♠K
        // are 25 and 24, ♥2 is 0.
        Assert.Equal("[[270,0],1,[[],[25,24],[0],[12,51]],true]", game.Show()["track_scores"]![0]!.ToString(Formatting.None));
    }

    static Card[] Read(string cards) => [.. cards.Split(' ').Select(Card.Parse)];
}
