using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Quorzel.Client.Tests.Games;

public class EstimationTests : TableStage
{
    static readonly Estimation game = new();

    [Theory]
    [InlineData(""" "state":"blind_dashing","made_dash_call":[false,true,true,true] """, """ "next_bidder":2 """, "DashCallOrBidPopUp")]
    [InlineData(
        """ "state":"blind_dashing","made_dash_call":[true,false,true,true] """,
        """ "next_bidder":0 """,
        "EstimationDashCallWaiting"
    )]
    [InlineData(""" "state":"hand_more","confirmation":false """, """ "next_bidder":0 """, "EstimationBidPopUp")]
    [InlineData(""" "state":"hand_more","confirmation":true """, """ "next_bidder":0 """, "EstimationConfirmationBidPopUp")]
    [InlineData(""" "state":"hand_more","confirmation":true """, """ "next_bidder":1 """, "")]
    [InlineData(""" "state":"estimation","confirmation":true """, """ "next_bidder":0 """, "EstimationConfirmationBidPopUp")]
    [InlineData(
        """ "state":"avoiding" """,
        """ "ask_for_avoid":[true,false,false,false],"avoiding":[false,false,false,false] """,
        "AvoidOrRedealPopUp"
    )]
    [InlineData(""" "state":"avoiding" """, """ "ask_for_avoid":[true,false,false,false],"avoiding":[true,false,false,false] """, "")]
    [InlineData(""" "state":"estimation","suit_to_follow":null """, """ "next_bidder":0 """, "ChooseYourEstimationPopUp")]
    [InlineData(""" "state":"estimation","suit_to_follow":-1 """, """ "next_bidder":0 """, "EstimationSuperCallPopUp")]
    public void Each_state_has_its_question(string state, string hand, string popup)
    {
        Open($$"""{{state}}, "hs":{ {{hand}} } """, "Estimation");
        Assert.Equal(popup, game.GetCurrentLB(false));
    }

    [Theory]
    [InlineData("[false,true,false,false]", true)]
    [InlineData("[false,true,true,false]", false)]
    public void Only_two_players_may_call_a_dash(string called, bool isOffered)
    {
        Open($$""" "state":"blind_dashing", "hs":{"blind_dash":{{called}}} """, "Estimation");
        var popup = CallOrBidPopUp.Build().Get<CallOrBidPopUp>()!;
        Scenes.Place(popup.Object);
        Assert.Equal(isOffered, popup.dash.Interactable);
    }

    [Fact]
    public void A_super_call_begins_with_the_weakest_suit_that_it_may_name()
    {
        Open(
            """ "state":"estimation","suit_to_follow":1,"min_super_call":8, "hs":{"next_bidder":0,"bid":9,"bid_suit":1,"estimations":[null,null,null,null]} """,
            "Estimation"
        );
        var popup = EstimationSuperCallPopUp.Build().Get<EstimationSuperCallPopUp>()!;
        Scenes.Place(popup.Object);
        int? SuitFor(int number)
        {
            popup.Numbers.Choose(number);
            popup.Numbers.Picked(number);
            return popup.Suits.Chosen;
        }
        Assert.Equal([1, 1, 3, 1], new[] { 7, 9, 10, 9 }.Select(SuitFor));
    }

    [Theory]
    [InlineData("3", 3, 9, "winning")]
    [InlineData("5", 2, 9, "losing")]
    [InlineData("2", 3, 3, "losing")]
    [InlineData("4", 1, 5, "in_hand")]
    [InlineData("\"b\"", 1, 5, null)]
    public void An_estimate_is_met_exactly_or_missed(string estimate, int taken, int byOthers, string? state)
    {
        Open(
            $$""" "state":"in_hand", "hs":{"estimations":[{{estimate}},null,null,null],"num_eaten":[{{taken}},{{byOthers}},null,0]} """,
            "Estimation"
        );
        Assert.Equal(state, (string?)game.PlayerHandScore(0)?["state"]);
    }

    [Theory]
    [InlineData("", "")]
    [InlineData("b", "C ")]
    [InlineData("rb", "R C ")]
    [InlineData("rrd", "2R D ")]
    public void Letters_tell_what_a_seat_stands_for(string letters, string told) => Assert.Equal(told, Estimation.GetState(letters));

    [Fact]
    public void A_round_that_nobody_made_has_a_row_of_its_own()
    {
        Open(
            """
            "state":"in_hand", "hs":{}, "track_scores":[
                [[10,-5,3,4],1,[1,2,3,4],-1,["","b","","r"],[1,4,3,4],2,1], [[0,0,0,0],0,[1,2,3,4],2,["b","","",""],[0,0,0,13],-3,1]]
            """,
            "Estimation"
        );
        var rows = game.GetRoundScores();
        Assert.Equal(
            """{"score":-5,"status":false,"wIndex":-1,"totalRisk":2,"bonusScore":1,"wPlayer":["4/2","C "]}""",
            rows[0][1].ToString(Formatting.None)
        );
        Assert.Equal("""[{"multiplier":2,"totalRisk":-3,"bonusScore":1,"wIndex":2}]""", new JArray(rows[1]).ToString(Formatting.None));
    }
}
