/*
 * Checks what Vavader and some related modules make of a given state: the popup to show, the cards
 * that may not be played, sounds and bubbles, scores, and the bids on offer. Open sets up a whole
 * state and Apply changes parts of it; OnChange then lets the game announce the difference. Most
 * tests ask one static Vavader instance directly, while others go through GameStore or create a
 * popup and read its parts. Seats 0 and 2 play against seats 1 and 3.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Quorzel.Client.Tests.Games;

/// <summary>What the game makes of its state. The player sits at 0.</summary>
public class VavaderTests : TableStage
{
    static readonly Vavader game = new();

    /// <summary>
    /// Seat 0 is asked for a bid while its bidding is open, and for the trump once all four have
    /// finished and none is set. With a trump named, or with seat 1 to speak, nothing is shown.
    /// </summary>
    [Theory]
    [InlineData(0, "[true,false,true,true]", "null", "BidPopUp")]
    [InlineData(0, "[true,true,true,true]", "null", "TarneebPopUp")]
    [InlineData(0, "[true,true,true,true]", "2", "")]
    [InlineData(1, "[true,false,true,true]", "null", "")]
    public void Whoever_is_to_speak_is_asked(int next, string finished, string trump, string popup)
    {
        var state = $$""" "state":"hand_more", "hs":{"next_bidder":{{next}},"finished_bidding":{{finished}},"tarneeb":{{trump}}} """;
        Open(state);
        Assert.Equal(popup, game.GetCurrentLB(false));
        // With true as argument no popup is named, even in the rows where false gives one.
        Assert.Equal("", game.GetCurrentLB(true));
        // At -1 the viewer holds no seat, so the same state asks nothing of him.
        Open(state, me: -1);
        Assert.Equal("", game.GetCurrentLB(false));
    }

    /// <summary>
    /// Thirteen values make a suit: 12 is the last of the first suit, 13 opens the second and 30
    /// lies in the third. When 3 is led, only id 1 follows it, so ids 2 and 3 are invalid. When 50
    /// is led the hand has nothing of that suit, and any card may go. In the last row a lone card
    /// at seat 3 restricts nothing.
    /// </summary>
    [Theory]
    [InlineData("[null,{\"id\":90,\"val\":3},null,null]", """{"2":true,"3":true}""")]
    [InlineData("[null,{\"id\":90,\"val\":50},null,null]", "{}")]
    [InlineData("[null,null,null,{\"id\":90,\"val\":3}]", "{}")]
    public void The_suit_that_was_led_must_be_followed(string trick, string invalid)
    {
        Open(
            $$"""
            "state":"in_hand", "hs":{"player_turn":0,"round_index":1,"stacks":{
                "stack_p_0":{"contains_new":[{"id":1,"val":12},{"id":2,"val":13},{"id":3,"val":30}]},
                "sane_table":{"contains_new":[ {"cards":{{trick}},"flush_to":null} ]} } }
            """
        );
        Assert.Equal(invalid, game.InvalidCards().ToString(Formatting.None));
        // Once it is another seat's turn, nothing is reported as invalid, though the same trick
        // still lies there.
        Apply("hs.player_turn = 1");
        Assert.Empty(game.InvalidCards());
    }

    [Fact]
    public void A_card_is_laid_into_a_trick_that_has_no_places_yet()
    {
        Open(
            """ "state":"in_hand", "timeouts":[9,9,9,9], "hs":{"player_turn":2,"stacks":{"stack_p_2":{"contains_new":[{"id":1,"val":12}]},"sane_table":{"contains_new":[{"cards":[]}]} } } """,
            me: 2
        );
        // The trick starts as an empty array, so places for seats 0 and 1 have to be made before
        // seat 2's card can lie at index 2.
        game.DropCard(
            new()
            {
                ["id"] = 1,
                ["val"] = 12,
                ["fromStack"] = "stack_p_2",
                ["toStack"] = "sane_table",
            }
        );
        // An empty place reads as null here whether it holds null or an object without properties.
        Assert.Equal(
            "[null,null,12]",
            new JArray(game.GetSaneTable()!["cards"]!.Select(card => card.HasValues ? card["val"] : null)).ToString(Formatting.None)
        );
    }

    /// <summary>
    /// The bidder is seat 1, so the tricks of seats 1 and 3 count against a bid of 7. With
    /// [2,4,1,3] they have 4 + 3 = 7 and are winning. With [4,1,3,0] they have 1 and 5 of the 13
    /// tricks are left, at most 6, so they are losing. With [3,1,3,0] 6 are left, and 1 + 6 = 7 is
    /// still within reach, so nothing is shown.
    /// </summary>
    [Theory]
    [InlineData("[2,4,1,3]", 7, "", "winning")]
    [InlineData("[4,1,3,0]", 7, "", "losing")]
    [InlineData("[3,1,3,0]", 7, "", "")]
    public void The_bidders_see_how_their_bid_goes(string eaten, int bid, string others, string bidders)
    {
        Open($$""" "state":"in_hand", "hs":{"num_eaten":{{eaten}},"bidder":1,"bid":{{bid}}} """);
        Assert.Equal(
            [others, bidders, others, bidders],
            Enumerable.Range(0, 4).Select(seat => (string?)game.PlayerHandScore(seat)!["state"])
        );
        // Only the bidder's seat carries the bid; the suit stays empty because this state names no
        // trump.
        Assert.Equal($$"""{"hand_info":{{bid}},"suit":""}""", game.PlayerHandInfo(1)!.ToString(Formatting.None));
        Assert.Null(game.PlayerHandInfo(0));
    }

    /// <summary>
    /// In the first argument " &gt; " separates batches and "; " the changes within one. When the
    /// last bid, the end of bidding and the trump arrive together, the bid is what is announced.
    /// When the trump comes in a batch of its own, its name is heard along with the start of play.
    /// </summary>
    [Theory]
    [InlineData("hs.bid = 8", "tarneeb_8", "1: 8")]
    [InlineData("hs.finished_bidding = [true,false,true,false]", "pass", "2: باس")]
    [InlineData("hs.bid = 8; hs.finished_bidding = [true,true,true,true]; hs.tarneeb = 3", "tarneeb_8", "1: 8")]
    [InlineData("hs.finished_bidding = [true,true,true,true] > hs.tarneeb = 3; state = \"in_hand\"", "in_hand clubs", "1: 3")]
    public void What_the_others_say_is_heard_and_seen(string batches, string sounds, string bubble)
    {
        Open(""" "state":"hand_more", "hs":{"bid":7,"bidder":1,"next_bidder":2,"finished_bidding":[true,false,false,false]} """);
        var (heard, seen) = (new List<string>(), "");
        Game.OnPlaySound.Add(sound => heard.Add(sound.Name));
        SharedEvents.OnActionBubbleEmit.Add(said => seen = $"{said.player}: {said.content}");
        foreach (var batch in batches.Split(" > "))
        {
            // Only the sounds of the last batch are compared; the earlier ones merely lead up to
            // it.
            heard.Clear();
            Apply(batch.Split("; "));
            game.OnChange(silent: false);
        }
        Assert.Equal(sounds, string.Join(' ', heard));
        Assert.Equal(bubble, seen);
    }

    [Fact]
    public void A_hand_ends_with_what_it_brought_each_seat()
    {
        Open(""" "state":"in_hand", "overall_scores":[8,5,8,5] """);
        var seen = new List<string>();
        SharedEvents.OnActionBubbleEmit.Add(said => seen.Add($"{said.player}: {said.content}"));
        // Seat 0 falls from 8 to 0 and seat 1 rises from 5 to 9, giving -8 and +4. Seats 2 and 3
        // keep their scores and get no bubble.
        Apply("state = \"between_hands\"", "overall_scores = [0,9,8,5]");
        game.OnChange(silent: false);
        // A later change must not announce the same scores again.
        Apply("hs.player_turn = 1");
        game.OnChange(silent: false);
        Assert.Equal(["0: -8", "1: +4"], seen);
    }

    /// <summary>
    /// Estimation shows the round as it stands but no higher than num_rounds, so 19 of 18 becomes
    /// 18. Batak's state is one behind what players count, so 2 is shown as 3.
    /// </summary>
    [Theory]
    [InlineData("Estimation", 2, 2)]
    [InlineData("Estimation", 19, 18)]
    [InlineData("Batak", 2, 3)]
    public void Rounds_are_counted_as_players_do(string module, int inState, int shown)
    {
        Open($""" "round":{inState}, "num_rounds":18 """, module);
        Assert.Equal(shown, GameStore.GetCurrentRound());
    }

    [Fact]
    public void The_scores_of_hands_mark_the_bidders()
    {
        // Each entry holds the scores of both sides, the bidder's seat, the bid and whether it was
        // made. In the first, seat 2 belongs to side 0, so that side's score gets the status and
        // the mark, and the bid of 7 moves to the front. In the second, seat 1 marks side 1 with
        // its failed 8.
        Open(""" "track_scores":[[[7,0],2,7,true],[[0,-8],1,8,false]] """);
        Assert.Equal(
            """[[7,{"score":7,"status":true,"wIndex":true},{"score":0}],[8,{"score":0},{"score":-8,"status":false,"wIndex":true}]]""",
            JsonConvert.SerializeObject(game.GetRoundScores())
        );
    }

    /// <summary>
    /// Brackets mean a button that is visible but cannot be pressed: after a bid of 8, the bids 7
    /// and 8 are closed and 9 is the lowest. When three have finished without any bid, the last one
    /// gets no pass.
    /// </summary>
    [Theory]
    [InlineData("Vavader", 8, "[false,false,false,false]", 0, "(7) (8) 9 10 11 12 13 pass")]
    [InlineData("Vavader", 0, "[true,true,true,false]", 0, "7 8 9 10 11 12 13")]
    [InlineData("Vavader", 0, "[true,true,false,false]", 0, "7 8 9 10 11 12 13 pass")]
    [InlineData("TarneebSyrian41", 0, "[]", 45, "4 5 7 8 9 10 11 12 13")]
    [InlineData("Tarneeb400", 0, "[]", 45, "4 5 6 7 8 9 10 11 12 13")]
    [InlineData("Tarneeb400", 0, "[]", 140, "")]
    public void Only_bids_that_count_are_offered(string module, int bid, string finished, int score, string offered)
    {
        Open($$""" "state":"hand_more", "overall_scores":[{{score}},0,0,0], "hs":{"bid":{{bid}},"finished_bidding":{{finished}}} """);
        // The module is changed in the open state, and SetGameModuleName has to follow so that the
        // store works with the new name before the popup is created.
        Apply($"""module = "{module}" """);
        GameStore.SetGameModuleName();
        var popup = ShowBidding();
        var bids = popup
            .Find("Bids")!
            .Children.Where(button => button.ActiveSelf)
            .Select(button => (button.GetInChildren<Label>()!.Text, button.Get<Button>()!.Interactable))
            .Select(button => button.Interactable ? button.Text : $"({button.Text})");
        Assert.Equal(offered, string.Join(' ', popup.Find("PassButton")!.ActiveSelf ? bids.Append("pass") : bids));
    }

    [Theory]
    [InlineData("[true,true,false,false]", "PassButton FirstTimeNote")]
    [InlineData("[true,true,true,false]", "MustBid")]
    public void In_Kout_the_last_to_speak_reads_why_he_may_not_pass(string finished, string shown)
    {
        Open($$""" "state":"hand_more", "hs":{"bid":0,"finished_bidding":{{finished}}} """, "KoutBo4");
        var popup = ShowBidding("All/KoutBo4BidPopUp").SelfAndDescendants().Where(part => part.IsActive);
        // Intersect keeps the order in which the parts stand in the popup, so the expected names
        // must be given in that order.
        Assert.Equal(shown.Split(' '), popup.Select(part => part.Name).Intersect(["PassButton", "MustBid", "FirstTimeNote"]));
    }

    /// <summary>
    /// Call it after the state is open, since the buttons of the popup depend on the bid, the
    /// scores and the module.
    /// </summary>
    static SceneObject ShowBidding(string name = "Vavader/BidPopUp")
    {
        Resources.Register(typeof(Vavader).Assembly);
        var canvas = Scenes.Place(new SceneObject("Canvas") { Components = { new Canvas(), new CanvasScaler() } });
        return Resources.Load<Template>("Prefabs/Popups/Games/" + name)!.Create(canvas);
    }
}
