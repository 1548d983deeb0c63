/*
 * Plays Dama against the local server by clicking squares, which are named by row and column, and
 * checks what players are told. One test moves a man, lets the server finish the game and starts
 * the next one from the other side. The other writes positions straight into the state with Tell
 * and waits for the message. WaitForTurn has to follow a move, since the next click needs an
 * answer and legal moves.
 */
using Newtonsoft.Json.Linq;

namespace Quorzel.Client.Tests.Games;

/// <summary>Dama by mouse, from both sides.</summary>
public sealed class DamaTableTests : PlayedTable
{
    [Theory]
    [InlineData("Arabic")]
    [InlineData("English")]
    public void A_game_is_played_to_its_summary_and_the_next_one_from_the_other_side(string language)
    {
        using var host = Start(language);
        host.Click("50");
        // Choosing 53 after 50 moves nothing, so 50 is picked again before its man goes to 40.
        host.Click("53");
        host.Click("50");
        host.Click("40");
        host.Until(() => GameStore.Read("table")![4]![0]!.HasValues, "the man to move", 30);
        WaitForTurn(host);

        // From here the server moves for the player too, once the player is set away. It is
        // switched off after the summary, so that the test itself moves in the next game.
        Server.Control.PlaysForPlayers = true;
        GameStore.UpdateGameState(new JObject { ["action"] = "set_away" });
        host.Until(() => Scenes.Find("GameSummaryNew") is not null, "the summary", 600);
        Server.Control.PlaysForPlayers = false;

        host.PlayAgain();
        WaitForTurn(host);
        Assert.Equal(1, GameStore.GetMyIndex());
        // The second seat sees the board turned, with row 1 below row 6; forward is now from 24 to
        // 34.
        Assert.True(Scenes.Find("10")!.Transform.Position.Y < Scenes.Find("60")!.Transform.Position.Y);
        host.Click("24");
        host.Click("34");
        host.Until(() => GameStore.Read("table")![3]![4]!.HasValues, "the man to move", 30);
        WaitForTurn(host);
    }

    [Fact]
    public void Players_are_told_why_a_man_stays_and_how_the_game_ends()
    {
        using var host = Start("English");
        // The man on 5,0 can take the one on 4,0 by going to 3,0, the single legal move given.
        // Clicking man 3 on 6,5 therefore brings the message that taking is a duty.
        Tell(0, "5,0 0 1", "4,0 1 2", "6,5 0 3");
        host.Click((Place)Camera.WorldToScreen(Scenes.Find("Pawn3")!.Transform.Position));
        AssertSaid("dama.must_take");
        Tell(-1, "5,0 0 1", "4,4 1 2");
        AssertSaid("dama.one_each");
        // Two men against one, so this is not the ending with one each; with no legal moves left
        // the other message has to come.
        Tell(-1, "5,0 0 1", "4,0 1 2", "4,1 1 4");
        AssertSaid("dama.no_move");

        void AssertSaid(string term) => host.Until(() => Scenes.FindAll<TextLabel>().Any(label => label.Text == I18n.T(term)), term);

        // Men are given by row, column, owner and number; the first one can take.
        static void Tell(int turn, params string[] men)
        {
            // An empty array is a free square. The men are read by character position, so row,
            // column, owner and number must be single digits.
            var table = new JArray(Enumerable.Range(0, 8).Select(_ => new JArray(Enumerable.Range(0, 8).Select(_ => new JArray()))));
            foreach (var man in men)
                table[man[0] - '0']![man[2] - '0'] = new JArray(man[4] - '0', false, man[6] - '0');
            GameStore.UpdateKeys(
                [
                    Change("table", table),
                    Change("legal_moves", Json.Parse(turn < 0 ? "[]" : "[[[5,0],[[3,0]]]]")),
                    Change("hs.player_turn", -2),
                ],
                silent: true,
                fromRecording: false
            );
            // The turn is set apart from the rest and not silently, when table and moves are
            // already in place. The -2 before it makes this a change even if the last position had
            // the same turn, as with -1 twice in a row.
            GameStore.UpdateKeys([Change("hs.player_turn", turn)], silent: false, fromRecording: false);
        }

        static JArray Change(string path, JToken value) => ["change", new JArray(path.Split('.')), value];
    }

    static void WaitForTurn(TestHost host)
    {
        host.Until(() => !GameStore.IsMyTurn() || GameStore.InState("in_hand"), "an answer", 30);
        // The turn alone is not enough: without legal moves in the state a click would do nothing.
        host.Until(
            () => GameStore.InState("in_hand") && GameStore.IsMyTurn() && BoardHelpers.LegalMoves().Count > 0,
            "the player's turn",
            60
        );
        host.Seconds(0.5);
    }

    PlayingHost Start(string language)
    {
        var host = SitDown("Dama", language);
        WaitForTurn(host);
        return host;
    }
}
