/*
 * Checks how melds are shown, on a stage whose state is written by hand instead of being played.
 * Lay sets the cards of one place on the table, Open starts a game with a given state, and the
 * tests then let frames pass and look at the scene.
 */
namespace Quorzel.Client.Tests.Games;

public sealed class MeldPlacesTests : CardsStage
{
    const string Place = "stack_ontable_0",
        ThreeCards = """{"id":1,"val":1},{"id":2,"val":2},{"id":3,"val":3}""";

    sealed class Places : NzoolStacksController
    {
        /// <summary>
        /// Takes in any stack, so that the place under test appears here without further
        /// conditions.
        /// </summary>
        protected override bool IsOurs(string stack) => true;
    }

    [Fact]
    public void What_comes_into_a_place_as_it_is_emptied_stays()
    {
        Cards.Children.Add(new SceneObject("Melds") { Components = { new Places { indexUI = 0 } } });
        Lay(ThreeCards);
        Host.Frames(3);
        var card = new SceneObject("card");
        Lay("");
        // Between the two calls of Lay the place is empty for one frame. The routine then fills it
        // again and hangs a card into it, and clearing up the emptied place must not take that
        // card along.
        Routines.Start(LayAgain());
        Host.Frames(3);
        Assert.True(card.IsAlive);

        // In the same frame, after its steps.
        IEnumerator<Wait> LayAgain()
        {
            yield return Wait.NextFrame;
            Lay(ThreeCards);
            card.SetParent(Scenes.Find(Place));
        }
    }

    [Theory]
    [InlineData(true, "Cards/mini/hearts-k")]
    [InlineData(false, "Cards/faces/hearts-k")]
    public void Melds_to_lay_down_are_shown_by_small_cards_or_whole_ones(bool areSmall, string face)
    {
        Resources.Mount(Repository.Folder("assets"));
        SignedIn.Settings!.hand_changes_meld_popup_use_mini = areSmall;
        // The values 11, 24 and 37 are 13 apart, so they are the kings of three suits and make a
        // set; the 2 stays in the hand. The first card shown is therefore the king of hearts.
        Open(
            """
            "hs": { "stacks": { "stack_p_0": { "contains_new": [{"id":1,"val":11},{"id":2,"val":24},{"id":3,"val":37},{"id":4,"val":2}] } }, "player_turn": 0 }
            """,
            "Handgame"
        );
        var popup = Scenes.Place(GoDownPopUp.Build());
        var seen = popup.FindDeepChild("Card")!.Get<Image>()!.Sprite;
        Assert.NotNull(seen);
        Assert.Equal(Resources.Load<Sprite>(face), seen);
    }

    [Fact]
    public void In_a_long_run_of_Biriba_the_wild_card_lies_apart_and_nothing_is_marked_as_taken()
    {
        Open(""" "state":"in_hand", "last_taken_cards_ids":[1], "hs":{ "player_turn":0 } """, "Biriba");
        Cards.Components.Add(new TwoStackerFlushController());
        Cards.Children.Add(BiribaTable.Side(0));
        // The mask is put on by hand first, so that the last check proves that laying down takes
        // it off.
        CardsController.ins!.allCards[1].EnableBurnMask(true);
        // The 52 lies beyond the four suits of 13 and stands in the run where the 5 would be.
        Lay("""{"id":1,"val":3},{"id":2,"val":4},{"id":3,"val":52},{"id":4,"val":6},{"id":5,"val":7},{"id":6,"val":8}""");
        Host.Seconds(2);
        var places = Enumerable.Range(1, 6).Select(static id => CardsController.ins!.allCards[id].Transform.Position.X).ToArray();
        var steps = places.Zip(places.Skip(1), static (card, next) => MathF.Round(next - card, 2)).ToArray();
        // Six cards give five steps. Step 2 leads from the third card, the wild one, to the
        // fourth, and it must be the widest; the next check wants the other steps to be equal.
        Assert.Equal(2, Array.IndexOf(steps, steps.Max()));
        Assert.Equal(2, steps.Distinct().Count());
        Assert.False(CardsController.ins!.allCards[1].burnMask.Object.IsActive);
    }

    [Fact]
    public void Watchers_see_no_melds_in_closed_hands()
    {
        Open(
            """
            "hs": { "stacks": { "stack_p_0": { "contains_new": [{"id":1,"val":-1},{"id":2,"val":-1},{"id":3,"val":-1}] } }, "player_turn": 0 }
            """,
            "Brazilian"
        );
        // Closed cards all have the value -1. Three equal values must not pass for a set.
        Assert.Empty(GameStore.gameModule!.GetPossibleGroups());
    }

    /// <summary>
    /// Sets hs.stacks as a whole, so no other stack remains. An empty string gives a place without
    /// cards.
    /// </summary>
    static void Lay(string cards) => Apply($$"""hs.stacks = { "{{Place}}": { "contains_new": [{{cards}}] } }""", "hs.player_turn = 0");
}
