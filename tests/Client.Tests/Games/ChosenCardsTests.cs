/*
 * Plays meld games with stacks chosen by the test, on a server whose options allow that. Begin has
 * to come first: it waits for the turn, asks the server for the wanted cards, sorts the hand anew
 * and draws if needed. It returns a MeldPlayer, which then burns cards or lays melds down by hand.
 * The tests compare the stacks of the state with what lies in the scene.
 */
using System.Numerics;
using Newtonsoft.Json.Linq;
using Quorzel.LocalServer;
using Quorzel.Rules.Melds;

namespace Quorzel.Client.Tests.Games;

/// <summary>Games with melds, with the cards that a tester wants.</summary>
public sealed class ChosenCardsTests : PlayedTable
{
    private protected override LocalServerOptions ServerOptions => ForTesters;

    /// <summary>
    /// Looked up at each use, so it gives the object that is in the scene at that moment.
    /// </summary>
    static SceneObject Fire => Scenes.Find(MeldGame.Fire)!;

    [Fact]
    public void A_card_let_go_between_two_melds_is_not_burnt()
    {
        using var host = SitDown("Handgame", "English", isQuick: true);
        var player = Begin(
            host,
            new()
            {
                ["stack_p_0"] = new JArray(4, 17, 20, 33, 36, 46, 49),
                ["stack_p_1"] = new JArray(60, 61, 62),
                [MeldGame.Fire] = new JArray(51),
                ["stack_ontable_0"] = new JArray(0, 1, 2),
                ["stack_ontable_1"] = new JArray(13, 14, 15),
            }
        );
        host.Until(() => Scenes.Find("stack_ontable_1") is { ChildCount: 3 }, "the melds", 60);
        host.Seconds(1);
        // The point midway between the two melds; the drops aim a little above it.
        var between = (Scenes.Find("stack_ontable_0")!.Transform.Position + Scenes.Find("stack_ontable_1")!.Transform.Position) / 2;
        var held = GameStore.GetMyStack().Count;

        // Both drops hit the fire, as Drop asserts. At 0.3 the melds are still near enough that
        // the card returns to the hand; at 0.7 it is burnt.
        Drop(between + new Vector3(0, 0.3f, 0));
        Assert.Equal(held, GameStore.GetMyStack().Count);
        // Above them there is nothing else to aim at.
        Drop(between + new Vector3(0, 0.7f, 0));
        host.Until(() => GameStore.GetMyStack().Count < held, "the card to be burnt", 60);

        void Drop(Vector3 place)
        {
            player.WaitForCards();
            // The last card of the hand. Waiting first matters for the second drop, as the card of
            // the first one may still be on its way back.
            var card = Scenes.Find("MyHand")!.GetAllInChildren<CardController>()[^1];
            host.Press(VavaderPlayer.EdgeOf(card));
            host.Seconds(0.2);
            host.DragTo(Camera.WorldToScreen(place));
            host.Seconds(0.5);
            // Checked before letting go: without the fire under the card, a hand of the same size
            // would prove nothing.
            Assert.Contains(Colliders.At(new(card.Transform.Position.X, card.Transform.Position.Y)), static hit => hit.Object == Fire);
            host.Release();
            host.Seconds(0.5);
        }
    }

    [Fact]
    public void Burnt_cards_that_make_a_new_deck_lie_there_no_more()
    {
        using var host = SitDown("Banakil", "English", isQuick: true);
        // The deck holds a single card, enough for the draw in Begin. The rest of the pack is in
        // the fire, so that burning a card leads to a new deck made from it.
        int[] mine = [4, 17, 20, 33, 36, 46, 49],
            theirs = [58, 71, 74, 87, 90, 100, 103],
            deck = [51];
        var player = Begin(
            host,
            new()
            {
                ["stack_p_0"] = new JArray(mine),
                ["stack_p_1"] = new JArray(theirs),
                [MeldGame.Deck] = new JArray(deck),
                [MeldGame.Fire] = new JArray(Packs.WithTwoJokers.Select(static card => card.Value).Except([.. mine, .. theirs, .. deck])),
            }
        );
        player.Burn();
        // More than 50 cards in the deck show that it was made anew; the fire in the scene must
        // then have as many cards as the state says.
        host.Until(
            static () => GameStore.GetStack(MeldGame.Deck).Count > 50 && Fire.ChildCount == GameStore.GetStack(MeldGame.Fire).Count,
            "the burnt cards to go",
            20
        );
    }

    /// <summary>Whoever has taken a large fire may have ten.</summary>
    [Theory]
    [InlineData(540, 810, 10)]
    [InlineData(800, 450, 10)]
    [InlineData(950, 400, 4)]
    public void However_many_melds_there_are_they_can_be_laid_down(int width, int height, int count)
    {
        using var host = SitDown("Banakil", "English", isQuick: true);
        host.Window.Resize(new(width, height));
        host.Seconds(2);
        // The lowest cards of runs of three that do not overlap: 1 stands for 1, 2, 3 and 5 for 5,
        // 6, 7. Ten runs make 30 cards, and the added 50 is one that belongs to no run.
        var lowest = new[] { 1, 14, 27, 40, 5, 18, 31, 44, 8, 21 }.Take(count).ToArray();
        var player = Begin(
            host,
            new()
            {
                ["stack_p_0"] = new JArray(lowest.SelectMany(static card => Enumerable.Range(card, 3)).Append(50)),
                ["stack_p_1"] = new JArray(54, 69, 84),
            }
        );
        player.LayDown();
        Assert.Equal(lowest.Length, player.LaidDown);
    }

    /// <summary>The player has drawn, and the cards lie as they are wanted.</summary>
    static MeldPlayer Begin(TestHost host, JObject stacks)
    {
        StorageHelper.ES3_Save(PlayCardHint.Key, 1);
        var player = new MeldPlayer(host);
        player.WaitForTurn();
        player.WaitForCards();
        GameStore.UpdateGameState(new JObject { ["action"] = "reset_cards", ["stacks"] = stacks });
        // The answer comes later; the size of the player's stack tells that it has arrived.
        host.Until(() => GameStore.GetMyStack().Count == stacks["stack_p_0"]!.Count(), "the cards", 60);
        // Cards that the player had before would keep their rows.
        MeldUIController.ins!.MyStackSortingController!.ForgetRows();
        // Forgetting the rows changes no state, so the event is raised by hand to have the hand
        // sorted again.
        GameEventManager.TriggerEvent("change:gs:hs:stacks");
        // Drawing twice in a turn is avoided: whoever has drawn already goes straight on.
        if (!GameStore.gameModule!.IStabbed())
            player.Draw();
        player.WaitForCards();
        return player;
    }
}
