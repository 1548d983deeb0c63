/*
 * Tests the rules of Leekha and Sbeetiya as the client works them out, and the passing of cards at
 * a real table. The first two classes open a written state and compare popups, barred cards and
 * scores with it; no server takes part. LeekhaTableTests starts a server with a fixed seed, plays
 * up to the exchange and compares the hand before and after. In both games a low score is a good
 * one, which turns some of the expected results around.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Quorzel.LocalServer;

namespace Quorzel.Client.Tests.Games;

public class LeekhaTests : TableStage
{
    static readonly Leekha game = new();

    /// <summary>
    /// The result has the ids of the cards that may not be played. Card 5 is led: with 3 in the
    /// hand it has to be followed, so 23 and 40 are barred. Without a card that follows, 23 and 34
    /// must go before 14. When neither of them is held, all may be played.
    /// </summary>
    [Theory]
    [InlineData("""[{"id":1,"val":3},{"id":2,"val":23},{"id":3,"val":40}]""", """{"2":true,"3":true}""")]
    [InlineData("""[{"id":1,"val":14},{"id":2,"val":23},{"id":3,"val":34}]""", """{"1":true}""")]
    [InlineData("""[{"id":1,"val":14},{"id":2,"val":40}]""", "{}")]
    public void Whoever_cannot_follow_must_shed_what_costs_most(string hand, string invalid)
    {
        Open(
            $$"""
            "state":"in_hand", "hs":{"player_turn":0,"round_index":1,"stacks":{
                "stack_p_0":{"contains_new":{{hand}}}, "sane_table":{"contains_new":[ {"cards":[null,{"id":90,"val":5},null,null],"flush_to":null} ]} } }
            """
        );
        Assert.Equal(invalid, game.InvalidCards().ToString(Formatting.None));
    }

    [Fact]
    public void The_lowest_score_is_the_best()
    {
        Open(""" "state":"in_hand", "new_engine":true, "hs":{"scores":[4,0,13,4]}, "track_scores":[[[4,0,20,2],1]] """);
        // Seats 0 and 3 share the score of 4, neither lowest nor highest, and get an empty state.
        Assert.Equal(["", "winning", "losing", ""], Enumerable.Range(0, 4).Select(seat => (string?)game.PlayerHandScore(seat)!["state"]));
        Assert.Equal(
            """["",{"score":4},{"score":20,"status":0},{"score":0,"status":1,"wIndex":1},{"score":2}]""",
            new JArray(game.GetRoundScores()[0]).ToString(Formatting.None)
        );
        // The winners are two seats that face each other. With 1 at seat 1 they are 1 and 3, with
        // 1 at seat 0 they are 0 and 2; both times that pair also has the lower sum. Equal scores
        // have no winner.
        Assert.Equal(
            ["{}", """{"winIndex":[1,3]}""", """{"winIndex":[0,2]}"""],
            new JArray[] { [5, 5, 5, 5], [9, 1, 2, 3], [1, 9, 9, 3] }.Select(scores => game.ScoresInfo(scores).ToString(Formatting.None))
        );

        // Without scores in the state they are counted from what was eaten: one for each heart, 13
        // for the queen and 10 for the ten of diamonds. Seat 2 gets 4 + 13 = 17.
        Open(""" "state":"in_hand", "hs":{"queen_eater":2,"diamonds_10_eater":0,"num_eaten_hearts":[0,0,4,9]} """);
        Assert.Equal([10, 0, 17, 9], Enumerable.Range(0, 4).Select(seat => (int)game.PlayerHandScore(seat)!["score"]!));
    }
}

public class SbeetiyaTests : TableStage
{
    static readonly Sbeetiya game = new();

    /// <summary>
    /// Seats 0 and 3 have eaten nothing: the one that announced it gets -20, the other -10. Seat 1
    /// announced it too but has eaten, and pays for that. The -1 below means that nobody has the
    /// ten of diamonds.
    /// </summary>
    [Theory]
    [InlineData(0, -20)]
    [InlineData(1, 64)]
    [InlineData(2, 10)]
    [InlineData(3, -10)]
    public void Doubles_announcements_and_no_trick_count(int seat, int score)
    {
        Open(
            """
            "state":"in_hand", "hs":{"queen_eater":1,"diamonds_10_eater":-1,"num_eaten_hearts":[0,3,5,0],"doubled_cards":[[23],[34]],
                "has_eaten":[false,true,true,false],"has_announced_no_eat":[true,true,false,null]}
            """,
            "Sbeetiya"
        );
        Assert.Equal(score, (int)game.PlayerHandScore(seat)!["score"]!);
    }

    [Fact]
    public void Players_are_asked_for_one_thing_after_the_other()
    {
        // Seat 0 still has to exchange but has finished doubling, so it is asked in the first
        // state and not in the second.
        Open(
            """ "state":"exchanging", "track_scores":[[[1,2,3,4],0]], "hs":{"finished_exchange":[false,true,true,true],"finished_doubling":[true,false,false,false],"has_announced_no_eat":[null,null,null,null]} """,
            "Sbeetiya"
        );
        Assert.True(game.PassesToRight);
        Assert.Equal("SbeetiyaPassCardsPopupNew", game.GetCurrentLB(false));
        Apply("state = \"doubling\"");
        Assert.Equal("", game.GetCurrentLB(false));
        Apply("state = \"announcing\"");
        Assert.Equal("SbeetiyaAnnouncementPopupNew", game.GetCurrentLB(false));
        // False is an answer too; only null means that the player has yet to be asked.
        Apply("hs.has_announced_no_eat = [false,null,null,null]");
        Assert.Equal("", game.GetCurrentLB(false));
        // The names follow the rank and not the number: max holds the best score, which is the
        // lowest.
        Assert.Equal("""{"min":55.0,"max":10.0}""", game.ScoresInfo([30, 10, 55, 10]).ToString(Formatting.None));
    }
}

public class LeekhaTableTests
{
    [Fact]
    public async Task Three_cards_go_from_the_hand_to_the_right()
    {
        // The fixed seed and the absence of delays make the deal and the course of play
        // repeatable.
        await using var server = await LocalServerHost.StartAsync(
            new()
            {
                Seed = 3,
                AnswerDelay = TimeSpan.Zero,
                Time = new SteppedTime(),
                OpponentPause = TimeSpan.Zero,
                DealsAfter = null,
            }
        );
        using var host = new PlayingHost(server, new MemoryDisk(), small: true);
        host.ComeHome();
        OurWebSocket.Instance!.Send("engine", "play_now", [0, "Leekha", new JObject { ["game_options"] = new JObject() }]);
        host.Until(() => GameStore.InState("new_game"), "a table", 30);
        GameStore.UpdateGameState(new JObject { ["action"] = "start" });
        host.Until(() => Scenes.Find("LeekhaPassCardsPopUp") is { IsActive: true }, "the question", 30);
        host.Seconds(1);
        // Put in order, so that the places picked below mean the same cards whatever the layout of
        // the hand.
        var before = GameStore.GetMyStack().Select(card => (int)card["val"]!).Order().ToList();

        // The fourth finds no place, and the first changes its mind.
        new VavaderPlayer(host).PassOn(Scenes.FindFirst<LeekhaPassCardsPopUp>()!, new[] { 0, 1, 2, 3, 0, 4 }.Select(card => before[card]));
        host.Until(() => GameStore.InState("in_hand"), "the play", 30);
        var after = GameStore.GetMyStack().Select(card => (int)card["val"]!).ToList();
        Assert.Equal(13, after.Count);
        // Cards 0, 1 and 2 fill the three places and 3 is turned away. The second click on 0 frees
        // a place for 4, so 1, 2 and 4 are gone. Three others have come in, hence still 13 cards.
        Assert.Equal([before[1], before[2], before[4]], before.Except(after));
        Assert.True(Scenes.Find("MyHand")!.IsActive);
    }
}
