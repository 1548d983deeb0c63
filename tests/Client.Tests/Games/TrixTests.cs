using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Quorzel.Client.Tests.Games;

public class TrixTests : TableStage
{
    static readonly Trix game = new();

    [Theory]
    [InlineData("7,11,6,9,22", "7 11 9 22")]
    [InlineData("12,13,6", "")]
    [InlineData("48,3", "48")]
    public void Jacks_and_the_neighbours_of_a_row_may_be_laid(string hand, string playable)
    {
        OpenRows(hand);
        var invalid = game.InvalidCards();
        Assert.Equal(playable, string.Join(' ', hand.Split(',').Where(card => !(bool)invalid[card]!)));
        // Nothing to choose, so nothing is asked.
        Assert.Equal(playable == "", game.CheckTrixPass());
        Apply("fake_turn = true");
        Assert.False(game.CheckTrixPass());
        Apply("fake_turn = false", "state = \"paused\"");
        Assert.False(game.CheckTrixPass());
    }

    [Fact]
    public void Whoever_has_no_card_that_fits_is_seen_to_pass()
    {
        var said = new List<string>();
        SharedEvents.OnActionBubbleEmit.Add(bubble => said.Add($"{bubble.player} {bubble.content}"));
        OpenRows("7");
        Drop(7);
        Assert.Empty(said);
        OpenRows("12");
        Apply("hs.player_turn = 1");
        game.ActionBubble();
        Apply("""hs.stacks.stack_p_1 = {"contains_new":[{"id":50,"val":-1}]}""", "hs.player_turn = 2");
        game.ActionBubble();
        Assert.Equal(["0 " + I18n.TFixer("games.pass")], said);
    }

    [Fact]
    public void A_card_goes_to_its_row_at_once_and_a_wrong_one_back_to_the_hand()
    {
        OpenRows("7,6,22");
        Assert.Equal(["hs:stacks"], Fired(() => Drop(6), "hs:stacks"));
        Drop(7);
        Assert.Equal("7,8,9,10", Row(1));
        Assert.False(GameStore.IsMyTurn());
        Assert.Equal("stack_t_0", game.FindDestinationStack(22));
        Assert.Equal("", game.FindDestinationStack(20));
    }

    [Fact]
    public void Scores_belong_to_the_kingdom_in_which_they_were_made()
    {
        Open(
            """
            "dealer":3, "hands":["Complex","Trix"], "hs":{"scores":[10,-20,30,0]},
            "track_scores":[[[0,-50,-75,-30],"Games::Trix::Complex"],[[200,150,100,50],"Games::Trix::Trix"],[[-10,-10,-10,-10],"Games::Trix::Complex"]]
            """
        );
        Assert.Equal([2, 2, 3], Enumerable.Range(0, 3).Select(Trix.GetKingdomOwner));
        Assert.Equal(
            """[{"score":0,"status":true},{"score":-50},{"score":-75,"wIndex":true,"status":false},{"score":-30}]""",
            Cells(game, 0)
        );
        Assert.Equal(["", "losing", "winning", ""], Enumerable.Range(0, 4).Select(seat => (string?)game.PlayerHandScore(seat)!["state"]));

        foreach (Trix partners in new Trix[] { new TrixPartner(), new KasraPartner() })
        {
            Assert.Equal("""[{"score":-75,"wIndex":true,"status":true},{"score":-80,"status":false}]""", Cells(partners, 0));
            Assert.Equal("""[{"score":-20,"status":true},{"score":-20,"wIndex":true,"status":true}]""", Cells(partners, 2));
            Assert.Equal((-20, "losing"), ((int)partners.PlayerHandScore(1)!["score"]!, (string?)partners.PlayerHandScore(1)!["state"]));
        }
    }

    [Fact]
    public void The_owner_of_the_kingdom_names_the_trump_in_Kasra()
    {
        var kasra = new Kasra();
        Open(
            """ "state":"hand_more", "dealer":0, "current_hand":"Games::Kasra::tarneeb", "hs":{"bidder":0,"finished_bidding":[true,true,true,true]} """,
            "Kasra"
        );
        Assert.Equal("TarneebPopUp", kasra.GetCurrentLB(false));
        Apply("hs.tarneeb = 2");
        Assert.Equal("", kasra.GetCurrentLB(false));
    }

    /// <summary>Hearts from the ten to the queen lie in the second row. Cards have their value for an id.</summary>
    static void OpenRows(string hand) =>
        Open(
            $$"""
            "state":"in_hand", "current_hand":"Games::Trix::Trix", "dealer":1, "timeouts":[9,false,false,false], "hs":{"player_turn":0,"stacks":{
                "stack_p_0":{{Stack(hand)}},"stack_t_0":{{Stack("")}},"stack_t_1":{{Stack("8,9,10")}},"stack_t_2":{{Stack(
                ""
            )}},"stack_t_3":{{Stack("")}} } }
            """,
            "Trix"
        );

    static string Stack(string cards) =>
        $$"""{"contains_new":[{{string.Join(',', cards.Split(',', StringSplitOptions.RemoveEmptyEntries).Select(card => $$"""{"id":{{card}},"val":{{card}}}"""))}}]}""";

    static void Drop(int card) =>
        game.DropCard(
            new JObject
            {
                ["id"] = card,
                ["val"] = card,
                ["fromStack"] = "stack_p_0",
                ["toStack"] = "sane_table",
            }
        );

    static string Row(int row) => string.Join(',', GameStore.GetStack($"stack_t_{row}").Select(card => card["val"]));

    static string Cells(Trix game, int row) => new JArray(game.GetRoundScores()[row].Skip(1)).ToString(Formatting.None);
}
