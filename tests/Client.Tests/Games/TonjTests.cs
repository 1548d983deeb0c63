using System.Globalization;
using Quorzel.Rules.Cards;

namespace Quorzel.Client.Tests.Games;

public class TonjTests : TableStage
{
    const int SecondDeck = 54;

    static readonly Tonj game = new();

    // Seat 0 drops a card; the target's top card is given, if it has one. A ' marks the second deck.
    [Theory]
    [InlineData("♥7", "stack_h_1", "stack_h_0", "♣8", "stack_h_0")]
    [InlineData("♥7", "stack_h_1", "stack_h_0", "♦8", "")]
    [InlineData("♥7", "stack_h_1", "stack_h_0", "", "stack_h_0")]
    [InlineData("♠2'", "stack_h_1", "stack_t_1", "♠A", "stack_t_1")]
    [InlineData("♠3'", "stack_h_1", "stack_t_1", "♠A", "")]
    [InlineData("♠2", "stack_h_1", "stack_t_1", "", "")]
    [InlineData("♥A", "stack_h_1", "stack_h_0", "♣8", "stack_t_0")]
    [InlineData("♥A'", "stack_h_1", "stack_t_0", "♥A", "stack_t_4")]
    [InlineData("♣A'", "stack_p_0_starter", "stack_p_0_fire", "", "stack_t_3")]
    [InlineData("♦4", "stack_p_0_deck", "stack_p_1_fire", "♦5", "stack_p_1_fire")]
    [InlineData("♦6", "stack_p_0_deck", "stack_p_1_fire", "♦5", "stack_p_1_fire")]
    [InlineData("♥6", "stack_p_0_deck", "stack_p_1_fire", "♦5", "")]
    [InlineData("♥6", "stack_p_0_deck", "stack_p_1_fire", "", "")]
    [InlineData("♥6", "stack_p_0_deck", "stack_p_1_starter", "", "stack_p_1_starter")]
    [InlineData("♥6", "stack_p_0_deck", "stack_p_0_fire", "♦5", "stack_p_0_fire")]
    [InlineData("♥6", "stack_p_0_starter", "stack_p_0_fire", "♦5", "")]
    public void Cards_go_where_the_rules_allow_and_aces_by_themselves(string card, string from, string to, string top, string expected)
    {
        var value = ValueOf(card);
        string[] names =
        [
            "stack_h_0",
            "stack_h_1",
            "stack_t_0",
            "stack_t_1",
            "stack_t_3",
            "stack_t_4",
            "stack_p_0_deck",
            "stack_p_0_fire",
            "stack_p_0_starter",
            "stack_p_1_fire",
            "stack_p_1_starter",
        ];
        var stacks = names.Select(name =>
            $$""" "{{name}}":{"contains_new":[{{(name == from ? Entry(9, value) : name == to && top != "" ? Entry(5, ValueOf(top)) : "")}}]} """
        );
        Open($$""" "state":"in_hand", "hs":{ "player_turn":0, "stacks":{ {{string.Join(',', stacks)}} } } """, "Tonj", players: 2);
        game.DropCard(
            new()
            {
                ["id"] = 9,
                ["val"] = value,
                ["fromStack"] = from,
                ["toStack"] = to,
            },
            []
        );
        Assert.Equal(
            expected == "" ? from : expected,
            names.Single(name => GameStore.GetStack(name).LastOrDefault()?["id"].ToText() == "9")
        );
    }

    [Fact]
    public void An_opened_card_has_to_be_played_first()
    {
        Open(""" "state":"in_hand", "hs":{"player_turn":0} """, "Tonj", players: 2);
        Assert.Equal("stack_p_0_deck stack_p_0_starter stack_h_3", Draggable());
        Apply("deck_play = true");
        Assert.Equal("stack_p_0_deck", Draggable());

        static string Draggable() =>
            string.Join(
                ' ',
                new[] { "stack_p_0_deck", "stack_p_0_starter", "stack_p_0_fire", "stack_h_3", "stack_t_1" }.Where(game.DraggableStack)
            );
    }

    static int ValueOf(string card) => Card.Parse(card[..2]).Value + (card.EndsWith('\'') ? SecondDeck : 0);

    static string Entry(int id, int value) => string.Create(CultureInfo.InvariantCulture, $$"""{"id":{{id}},"val":{{value}}}""");
}
