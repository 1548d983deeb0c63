using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Quorzel.Client.Tests.Games;

public class BalootTests : TableStage
{
    static readonly Baloot game = new();

    // Spades are trump. The player holds ♥9, ♠8, ♠7 and ♠J, with their values for ids.
    [Theory]
    [InlineData("5", "{}", """{"19":true,"18":true,"22":true}""")]
    [InlineData("50,44,20", "{}", """{"7":true,"19":true,"18":true}""")]
    [InlineData("", """{"hokm_closed":true}""", """{"19":true,"18":true,"22":true}""")]
    [InlineData("50,44", """{"is_ikka":true}""", "{}")]
    [InlineData("5", """{"qoyod_game":true}""", "{}")]
    public void Cards_are_dimmed_by_the_rules_of_the_contract(string trick, string state, string invalid)
    {
        OpenHand(trick);
        foreach (var member in Json.Parse(state).Children<JProperty>())
            Apply($"{member.Name} = {member.Value.ToString(Formatting.None)}");
        Assert.Equal(invalid, game.InvalidCards().ToString(Formatting.None));
    }

    [Fact]
    public void Hands_lie_in_the_order_of_the_contract()
    {
        OpenHand("");
        Assert.Equal([7, 18, 19, 22], game.GetStackCards("stack_p_0", "stack_p_0").Select(card => (int)card["val"]!));
        Assert.Equal([22, 19, 18, 7], game.GetStackCards("stack_p_3", "stack_p_0").Select(card => (int)card["val"]!));
    }

    [Fact]
    public void Seats_tell_who_has_bought_and_who_has_raised_the_stake()
    {
        Open(
            """ "state":"in_hand","dealer":1,"hokm_closed":true,"buying_hash":{"sheryeh":"hokm","hokm_suit":1,"sheryeh_buyer":2,"multiplier_amount":"2","multiplier_initiator":3} """,
            "Baloot"
        );
        Assert.Equal(
            [Baloot.Word("hokm"), $"{Baloot.Word("double")} {Baloot.Word("closed")}", "", ""],
            Enumerable.Range(0, 4).Select(seat => (string?)game.PlayerHandInfo(seat)["hand_info"])
        );
        Apply("buying_hash.multiplier_amount = \"3\"", "state = \"before_hands\"");
        Assert.Equal(
            [$"{Baloot.Word("hokm")} {Baloot.Word("three")}", I18n.TFixer("games.dealer"), "", ""],
            Enumerable.Range(0, 4).Select(seat => (string?)game.PlayerHandInfo(seat)["hand_info"])
        );
    }

    [Fact]
    public void Whoever_has_to_name_the_suit_at_once_is_asked_again()
    {
        Open(
            """ "state":"before_hands","dealer":3,"buying_hash":{"sheryeh":""}, "hs":{"player_turn":0,"possible_bids":{"0":["hokm","wala"]}} """,
            "Baloot"
        );
        var question = BalootBiddingPopup.Build();
        Scenes.Place(question);
        question.SetActive(false);
        Apply("dealer = 2");
        GameEventManager.TriggerEvent("change:gs:all");
        Assert.False(question.ActiveSelf);

        Apply("hs.possible_bids.0 = [\"hearts\",\"clubs\"]");
        GameEventManager.TriggerEvent("change:gs:all");
        Assert.True(question.ActiveSelf);
        Assert.Equal(
            ["hearts", "clubs"],
            question.Find("Bids")!.Children.Where(row => row.Name is "hearts" or "clubs").Select(row => row.Name)
        );
    }

    [Fact]
    public void Projects_go_with_the_first_card_and_are_known_if_it_comes_back()
    {
        OpenHand("", "7,19,18,22,5,6,8,9");
        game.SetProjects(new JObject { ["sira"] = 1 });
        game.DropCard(
            new JObject
            {
                ["id"] = 7,
                ["val"] = 7,
                ["fromStack"] = "stack_p_0",
                ["toStack"] = "sane_table",
            }
        );
        Assert.Equal(7, GameStore.GetMyStack().Count);
        Assert.Equal(1, (int)game.projects["sira"]!);
        Apply("state = \"before_hands\"");
        game.OnChange(silent: true);
        Assert.Empty(game.projects);
    }

    [Theory]
    [InlineData("[1,0,0,0]", "[null,null,null,null]", false)]
    [InlineData("[1,0,0,0]", """[{"id":1},null,null,null]""", true)]
    [InlineData("[1,0,1,0]", "[null,null,null,null]", true)]
    public void A_breach_can_be_claimed_once_there_is_something_to_prove_it(string taken, string trick, bool canQaid)
    {
        Open(
            $$""" "state":"in_hand","hs":{"num_eaten":{{taken}},"stacks":{"sane_table":{"contains_new":[{"cards":{{trick}}}]} } } """,
            "Baloot"
        );
        Assert.Equal(canQaid, game.CanQaid());
    }

    static void OpenHand(string trick, string hand = "7,19,18,22") =>
        Open(
            $$"""
            "state":"in_hand","timeouts":[9,false,false,false],"buying_hash":{"sheryeh":"hokm","hokm_suit":1}, "hs":{"player_turn":0,"stacks":{
                "stack_p_0":{{Stack(hand)}},"stack_table":{{Stack(
                trick
            )}},"sane_table":{"contains_new":[ {"cards":[null,null,null,null],"flush_to":null} ]} } }
            """,
            "Baloot"
        );

    static string Stack(string cards) =>
        $$"""{"contains_new":[{{string.Join(',', cards.Split(',', StringSplitOptions.RemoveEmptyEntries).Select(card => $$"""{"id":{{card}},"val":{{card}}}"""))}}]}""";
}
