using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Quorzel.Client.Tests.Games;

public class TarneebSyrian41Tests : TableStage
{
    static readonly TarneebSyrian41 game = new();

    [Theory]
    [InlineData("[1,2,3,1]", "3 / 5", "")]
    [InlineData("[4,2,3,3]", "3 / 5", "losing")]
    [InlineData("[1,2,5,1]", "5 / 5", "winning")]
    public void Each_seat_is_measured_by_its_own_bid(string eaten, string score, string state)
    {
        Open($$""" "state":"in_hand", "hs":{"num_eaten":{{eaten}},"bidder":-1,"bids":[0,4,5,2]} """);
        Assert.Equal((score, state), ((string?)game.PlayerHandScore(2)!["score"], (string?)game.PlayerHandScore(2)!["state"]));
        Assert.NotEqual("winning", (string?)game.PlayerHandScore(0)!["state"]);
    }

    [Fact]
    public void Partners_win_together()
    {
        Assert.Equal(
            ["""{"winIndex":[0,2]}""", """{"winIndex":[1,3]}""", "{}", "{}"],
            new JArray[] { [30, 20, 25, 10], [1, 20, 2, 0], [20, 20, 20, 20], [10, 20, 30, 20] }.Select(scores =>
                game.ScoresInfo(scores).ToString(Formatting.None)
            )
        );
        Open(""" "state":"in_hand", "track_scores":[[[3,-5,0,4],3]] """);
        Assert.Equal(
            """["",{"score":3,"status":true},{"score":0,"status":false},{"score":-5,"status":false},{"score":4,"status":true,"wIndex":true}]""",
            new JArray(game.GetRoundScores()[0]).ToString(Formatting.None)
        );
    }

    [Theory]
    [InlineData("[20,42,15,0]", true)]
    [InlineData("[20,40,15,-3]", false)]
    public void Whoever_has_enough_reads_that_the_partner_has_not(string scores, bool isTold)
    {
        Open($$""" "state":"between_hands", "overall_scores":{{scores}} """);
        Assert.Equal(isTold, game.WhyAnotherHand() is not null);
    }
}
