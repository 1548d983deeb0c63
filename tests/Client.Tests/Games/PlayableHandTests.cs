/*
 * Gives a hand of two rows a set of card ids and checks which row each card lands in, and in what
 * order. The test builds the scene itself: a card pool, and a hand whose two row controllers sit
 * on child objects. The cards reach the hand only through the game state, so the test applies the
 * state first, then tells the hand of the change and has it sort by suit before it reads the rows.
 */
using Newtonsoft.Json.Linq;
using Quorzel.Games.Cards;

namespace Quorzel.Client.Tests.Games;

/// <summary>The player's hand at the newer tables, in its two rows.</summary>
public sealed class PlayableHandTests : TableStage
{
    /// <summary>
    /// Cards held, then the first and second row. Ids run in suits of 13, so 0, 13, 26 and 39 each
    /// begin one. In the second case the upper row starts with the run from 39, not 26. In the
    /// third, two suits get a row each, with the four cards below the seven.
    /// </summary>
    [Theory]
    [InlineData("0 13 26 39", "0 13 26 39", "")]
    [InlineData("0 1 2 3 13 14 15 26 27 39 40", "0 1 2 3 13 14 15", "39 40 26 27")]
    [InlineData("0 1 2 3 4 5 6 13 14 15 16", "13 14 15 16", "0 1 2 3 4 5 6")]
    public void Red_and_black_suits_take_turns(string cards, string lower, string upper)
    {
        Open("", "HandRussian");
        var (first, second) = (new PlayableElementsController(), new PlayableElementsController());
        var hand = new Hand { controllerRow1 = first, controllerRow2 = second };
        Scenes.Place(
            new SceneObject("Table")
            {
                Children =
                {
                    CardTable.Pool(),
                    new SceneObject("Hand")
                    {
                        Components = { hand },
                        Children =
                        {
                            new SceneObject { Components = { first } },
                            new SceneObject { Components = { second } },
                        },
                    },
                },
            }
        );
        Host.Frames(2);
        Apply(
            "hs = "
                + new JObject
                {
                    ["stacks"] = new JObject
                    {
                        ["stack_p_0"] = new JObject
                        {
                            ["contains_new"] = new JArray(
                                cards.Split(' ').Select(card => new JObject { ["id"] = int.Parse(card), ["val"] = int.Parse(card) })
                            ),
                        },
                    },
                }
        );
        hand.OnPlayerStackChange();
        hand.Sort(bySuit: true);
        // An empty row joins to an empty text, so the first case also requires that the unused
        // second row is still listed.
        Assert.Equal([lower, upper], hand.CardsInRows.Select(row => string.Join(' ', row.Select(card => card.Card.Value))));
    }

    /// <summary>
    /// The least that the abstract controller demands. Playing a card does nothing, so only the
    /// arrangement is tested.
    /// </summary>
    sealed class Hand : PlayableCardsController
    {
        protected override bool CanDrop(CardInfo card) => true;

        protected override bool HasValidPlay() => true;

        protected override void PlayCard(CardInfo card, bool isAutomated) { }

        protected override void AnimatePredictivePlay(PlayableCard card) { }
    }
}
