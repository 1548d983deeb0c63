/*
 * Runs one shared Batak object against states written as JSON and checks what it works out from
 * them: barred cards, the popup to show, speech bubbles and score rows. Open, from the base class,
 * sets the starting state and Apply changes single keys; the game is then asked again. Bubbles
 * come back through SharedEvents instead of a return value.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Quorzel.Client.Tests.Games;

public class BatakTests : TableStage
{
    static readonly Batak game = new();

    /// <summary>
    /// Keys of the result are card ids, not values, and true means barred: with ids 4 and 9 in hand
    /// and [9] valid, 4 is true and 9 false.
    /// </summary>
    [Theory]
    [InlineData("""{"contains_new":[{"id":4,"val":3},{"id":9,"val":23}]}""", "[9]", """{"4":true,"9":false}""")]
    [InlineData("""{"contains_new":[{"id":4,"val":3}]}""", "[]", """{"4":true}""")]
    public void The_server_names_the_cards_that_may_be_played(string hand, string valid, string expected)
    {
        Open($$""" "state":"in_hand", "valid_cards":{{valid}}, "hs":{"player_turn":0,"stacks":{"stack_p_0":{{hand}}} } """, "Batak");
        Assert.Equal(expected, game.InvalidCards().ToString(Formatting.None));
        // Off turn the map is empty, not filled with true, so no card is marked as barred while
        // others play.
        Apply("hs.player_turn = 1");
        Assert.Empty(game.InvalidCards());
    }

    [Fact]
    public void The_player_bids_and_names_the_trump_in_turn()
    {
        Open(""" "state":"bidding", "hs":{"player_turn":0,"finished_bidding":[false,true,false,false],"bid":0} """, "Batak");
        Assert.Equal("BidPopUp", game.GetCurrentLB(false));
        Apply("hs.player_turn = 2");
        Assert.Equal("", game.GetCurrentLB(false));
        // Bidding is over for the four seats but hs.trump is still missing, which is what asks for
        // the trump popup; setting it to 2 closes it.
        Apply("state = \"hand_more\"", "hs.player_turn = 0", "hs.finished_bidding = [true,true,true,true]");
        Assert.Equal("TarneebPopUp", game.GetCurrentLB(false));
        Apply("hs.trump = 2");
        Assert.Equal("", game.GetCurrentLB(false));
    }

    [Fact]
    public void What_others_say_stands_over_their_seats()
    {
        var said = new List<string>();
        SharedEvents.OnActionBubbleEmit.Add(bubble => said.Add($"{bubble.player} {bubble.type} {bubble.content}"));
        Open(""" "state":"bidding", "hs":{"player_turn":1,"finished_bidding":[false,false,false,false],"bid":0,"bidder":null} """, "Batak");
        Apply("hs.bid = 6", "hs.bidder = 1", "hs.player_turn = 2");
        game.ActionBubble();
        Apply("hs.finished_bidding = [false,false,true,false]", "hs.player_turn = 3");
        game.ActionBubble();
        // This step adds no line: four calls of ActionBubble give three bubbles.
        Apply("state = \"hand_more\"", "hs.player_turn = 1");
        game.ActionBubble();
        Apply("state = \"in_hand\"", "trump = 3");
        game.ActionBubble();
        Assert.Equal(["1 text 6", "2 text " + I18n.TFixer("games.pass"), "1 image 3"], said);
    }

    [Fact]
    public void Whoever_made_the_bid_is_marked_in_the_table_of_scores()
    {
        Open(
            """ "state":"in_hand", "eat_status":[1,0,-1,0], "hs":{"bid":5,"bidder":3,"num_eaten":[2,0,0,3]}, "track_scores":[[[3,4,-5,6],3,5,1,[0,0,0,1]]] """,
            "Batak"
        );
        Assert.Equal(
            """[5,{"score":3},{"score":4},{"score":-5},{"score":6,"status":true,"wIndex":true}]""",
            new JArray(game.GetRoundScores()[0]).ToString(Formatting.None)
        );
        // The mark follows eat_status, not num_eaten: 1 is winning, -1 losing and 0 blank, so seat
        // 3 stays blank although it has eaten three.
        Assert.Equal(["winning", "", "losing", ""], Enumerable.Range(0, 4).Select(seat => (string?)game.PlayerHandScore(seat)!["state"]));
    }
}
