using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Quorzel.Interface;

namespace Quorzel.Client.Tests.Games;

public class TarneebEgyptianTests : TableStage
{
    static readonly TarneebEgyptian game = new();

    // The player sits at 0.
    [Theory]
    [InlineData(0, -1, "[false,false,false,false]", "BidPopUp")]
    [InlineData(2, 1, "[false,false,false,false]", "BidPopUp")] // the partner is asked, and either may double
    [InlineData(2, 0, "[false,false,false,false]", "")]
    [InlineData(1, 3, "[false,false,false,false]", "")]
    [InlineData(0, 0, "[true,true,true,true]", "")]
    public void Partners_are_asked_together_about_the_bid_of_the_others(int next, int bidder, string finished, string popup)
    {
        Open(
            $$""" "state":"hand_more", "hs":{"next_bidder":{{next}},"bidder":{{bidder}},"finished_bidding":{{finished}},"tarneeb":-1} """,
            "TarneebEgyptian"
        );
        Assert.Equal(popup, game.GetCurrentLB(false));
    }

    // Suits in their order: clubs, diamonds, hearts, spades, sun.
    [Theory]
    [InlineData("""{"next_bidder":0,"bidder":-1,"bid":0,"bid_suit":4}""", 1, "[7,7,7,7,7]", "11111", "1111111", true, "pass")]
    [InlineData("""{"next_bidder":0,"bidder":-1,"bid":0,"bid_suit":4}""", 1, "[7,7,7,7,11]", "00001", "0000111", true, "pass")]
    [InlineData("""{"next_bidder":0,"bidder":1,"bid":9,"bid_suit":2}""", 1, "[10,10,9,9,9]", "00111", "0011111", true, "pass double")]
    [InlineData("""{"next_bidder":0,"bidder":1,"bid":9,"bid_suit":-1}""", 1, "[10,10,10,10,10]", "11111", "0001111", true, "pass double")]
    [InlineData("""{"next_bidder":2,"bidder":1,"bid":9,"bid_suit":2}""", 1, "[10,10,9,9,9]", "00000", "0000000", false, "double")]
    [InlineData("""{"next_bidder":0,"bidder":1,"bid":13,"bid_suit":-1}""", 1, "[14,14,14,14,14]", "00000", "0000000", false, "pass double")]
    [InlineData("""{"next_bidder":0,"bidder":0,"bid":9,"bid_suit":2}""", 1, "[10,10,9,9,9]", "01111", "0011111", true, "")]
    [InlineData("""{"next_bidder":0,"bidder":0,"bid":9,"bid_suit":2}""", 2, "[10,10,9,9,9]", "00000", "0000000", true, "double")]
    public void The_popup_offers_what_the_rules_allow(
        string hand,
        int multiplier,
        string lowest,
        string suits,
        string levels,
        bool call,
        string others
    )
    {
        Open(
            $$""" "state":"hand_more", "multiplier":{{multiplier}}, "min_bid":{{lowest}}, "out_of_call":[false,false,false,false], "hs":{{hand}} """,
            "TarneebEgyptian"
        );
        var popup = TarneebEgyptianBidPopUp.Build().Get<TarneebEgyptianBidPopUp>()!;
        Scenes.Place(popup.Object);
        Assert.Equal((suits, levels), (Pressable(popup.suitsButtons), Pressable(popup.bidsButtons)));
        Assert.Equal(call, popup.callButton.Interactable);
        Assert.Equal(
            (others.Contains("pass"), others.Contains("double")),
            (popup.passButton.Interactable, popup.doubleButton.Interactable)
        );
    }

    [Fact]
    public void Each_hand_stands_in_the_scores_with_its_suit_and_multiplier()
    {
        Open(""" "state":"in_hand", "track_scores":[[[0,9],1,7,-1,true,1],[[16,-18],3,9,2,false,2]] """, "TarneebEgyptian");
        Assert.Equal(
            """[9,{"score":16},{"score":-18,"status":false},2,2]""",
            new JArray(game.GetRoundScores()[1]).ToString(Formatting.None)
        );
        Assert.Equal(
            ("-1", "1.(7)", "2", "2.(9) 2x"),
            (game.ContractOfRound(0), game.LabelOfRound(0), game.ContractOfRound(1), game.LabelOfRound(1))
        );
    }

    static string Pressable(IEnumerable<GenericButton> buttons) => string.Concat(buttons.Select(button => button.Interactable ? '1' : '0'));
}
