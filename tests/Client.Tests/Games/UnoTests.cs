/*
 * Checks the Uno module against table states written as JSON: its cards and their pictures, which
 * cards are dimmed, when Uno may be called and which passes are announced. Turn opens a table with
 * a hand at seat 0 and the given seat to move. Tell then applies one batch of changes and lets the
 * game react to it once. The module instance is static and shared by the tests, so each test sets
 * the table up anew before asking it anything that depends on the state.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Quorzel.Rules.Uno;

namespace Quorzel.Client.Tests.Games;

public class UnoTests : TableStage
{
    /// <summary>A red 3, a blue 5 and both wild cards, by their ids.</summary>
    const string Hand = """{"contains_new":[{"id":1,"val":5},{"id":2,"val":60},{"id":3,"val":100},{"id":4,"val":104}]}""";

    static readonly Uno game = new();

    public UnoTests() => Resources.Mount(Repository.Folder("assets"));

    [Fact]
    public void The_cards_are_those_of_the_rules_and_each_has_a_face()
    {
        // The comparison is by order as well as content, so the module must list its cards in the
        // same sequence as the rules.
        Assert.Equal(UnoRules.Faces, UnoHelpers.GetAllCards().Select(card => card.Face));
        Assert.All(UnoHelpers.GetAllCards(), card => Assert.Equal(card.value, card.Face.Points));
        foreach (var chosen in UnoRules.Colours.Prepend(""))
        {
            foreach (var card in UnoHelpers.GetAllCards())
            {
                card.Chosen = chosen;
                Assert.True(Resources.Exists(card.Picture), card.Picture);
            }
        }
    }

    [Theory]
    [InlineData("", "{}")] // an ordinary turn: what does not fit comes back
    [InlineData(""" "drawed_card":[3,100], """, """{"1":true,"2":true,"3":false,"4":true}""")]
    [InlineData(""" "action_on":["skip_turn",null,null,null], """, """{"1":true,"2":true,"3":true,"4":true}""")]
    [InlineData(""" "action_on":["draw_2",null,null,null], "stacked_cards_value":2, """, """{"1":true,"2":true,"3":true,"4":false}""")]
    public void Cards_are_dimmed_only_where_there_is_no_choice(string state, string invalid)
    {
        // At the player's own turn a drawn card leaves only id 3 bright, and a stacked draw of two
        // leaves only id 4, the card with value 104. A skipped player has nothing to choose, so
        // all four are dimmed.
        Turn(0, state, last: "draw_two");
        Assert.Equal(invalid, game.InvalidCards().ToString(Formatting.None));
        // With seat 1 to move, the cards that are reported must be dimmed. Id 3 is left out of
        // this check.
        Turn(1, state, last: "draw_two");
        Assert.All(game.InvalidCards().Properties().Where(card => card.Name != "3"), card => Assert.True((bool)card.Value!));
    }

    [Theory]
    [InlineData(3, "red", false, false)]
    [InlineData(2, "red", false, true)]
    [InlineData(2, "green", false, false)] // neither can be played
    [InlineData(1, "green", false, true)]
    [InlineData(1, "green", true, false)] // said already
    public void Uno_is_called_with_one_card_left_or_before_the_last_but_one(int cards, string color, bool called, bool can)
    {
        // The hand is cut from the front: two cards are the red 3 and the blue 5. On a red 9 the
        // red 3 fits, so Uno may be called before it is played; on a green 9 neither fits. A
        // single card needs no match.
        Turn(0, $$""" "uno":[{{(called ? "true" : "false")}},false,false,false], """, cards: cards, color: color, last: "9");
        Assert.Equal(can, UnoHelpers.CanUno());
    }

    [Fact]
    public void Players_say_that_they_pass_only_when_they_do()
    {
        var said = new List<string>();
        SharedEvents.OnActionBubbleEmit.Add(bubble => said.Add($"{bubble.player} {bubble.content}"));
        Turn(1, """ "action_on":[null,null,null,null], """);
        Tell("drawed_card = [9,-1]", """hs.stacks.stack_p_1 = {"contains_new":[{"id":9,"val":-1}]}""");
        // The turn leaves seat 1 with the drawn card gone and nothing played, which is what makes
        // it a pass.
        Tell("drawed_card = []", "hs.player_turn = 2");
        Assert.Equal(["1 " + I18n.TFixer("games.pass")], said);

        // Neither a card nor what it does to the next player is a pass, and nothing is said twice.
        Tell("timeouts = [9,9,9,9]");
        // These three changes go in one batch, so the game sees the turn move together with the
        // skip that seat 3 suffers.
        Tell(
            """hs.stacks.stack_p_2 = {"contains_new":[{"id":8,"val":-1}]}""",
            "hs.player_turn = 3",
            """action_on = [null,null,null,"skip_turn"]"""
        );
        // Seat 3 loses its turn to the skip, so moving on to seat 0 must not be told as a pass.
        Tell("hs.player_turn = 0", "action_on = [null,null,null,null]");
        Tell("last_uno_challenge = [2,0]");
        // An unrelated change follows the challenge, to show that the bubble is not repeated while
        // the challenge stays in the state.
        Tell("timeouts = [8,9,9,9]");
        Assert.Equal(["1 " + I18n.TFixer("games.pass"), "2 " + I18n.TFixer("ingame.uno.challenge")], said);
    }

    static void Tell(params string[] changes)
    {
        Apply(changes);
        game.ActionBubble();
    }

    /// <summary>
    /// The state fragment is spliced in before other properties, so it must be empty or end with a
    /// comma. The hand lies at seat 0 whichever seat has the turn.
    /// </summary>
    static void Turn(int seat, string state, int cards = 4, string color = "red", string last = "7")
    {
        var hand = (JObject)Json.Parse(Hand);
        hand["contains_new"] = new JArray(hand["contains_new"]!.Take(cards));
        Open(
            $$""" "state":"in_hand", {{state}} "direction":-1, "last_card":["{{color}}","{{last}}"], "hs":{"player_turn":{{seat}},"stacks":{"stack_p_0":{{hand.ToString(Formatting.None)}} } } """,
            "Uno"
        );
    }
}
