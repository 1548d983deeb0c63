/*
 * Disturbs card games with melds at delicate moments: between two hands, while a card is dragged,
 * after a card was taken from the fire, and while a question is open. Each test sits down, lets a
 * MeldPlayer bring the game to its moment, calls Disturb and then Settle, which compares the table
 * with a freshly reloaded one. GoOn finally plays a turn to show that the server still accepts the
 * player's moves. One more test follows the player's own card order through a turn, a cut and a
 * change of screen.
 */
using Newtonsoft.Json.Linq;

namespace Quorzel.Client.Tests.Games;

/// <summary>Whatever happens to the connection in the middle of a hand, the table then looks as it should, and the player can go on.</summary>
public sealed class DisturbedMeldTests : PlayedTable
{
    /// <summary>
    /// Set by SitDown, which must come first in each test, since the MeldPlayer and the helpers
    /// below work on this host.
    /// </summary>
    PlayingHost host = null!;

    [Theory]
    [InlineData("Handgame", true)]
    [InlineData("Handgame", false)]
    [InlineData("Banakil", true)]
    [InlineData("Brazilian", false)]
    public void Between_two_hands(string game, bool isCut)
    {
        using var _ = SitDown(game, quick: false);
        var player = new MeldPlayer(host);
        player.Play(static () => GameStore.InState("between_hands"));
        // One hand can be worth a whole game.
        while (GameStore.InState("after_hands"))
        {
            host.PlayAgain();
            player.Play(static () => GameStore.InState("between_hands"));
        }
        Disturb(host, isCut);
        host.Until(static () => GameStore.InState("in_hand"), "the next hand", 60);
        // Until then the others play.
        player.WaitForTurn();
        Settle("The next hand");
        // A new hand must come sorted by value modulo 54. Values 6 and 60 both give 6, and as
        // OrderBy is stable, either may stand before the other.
        var hand = Hand();
        Assert.Equal(hand.OrderBy(static card => card % 54), hand);
        GoOn(player);
    }

    [Theory]
    [InlineData("Handgame", true)]
    [InlineData("Handgame", false)]
    [InlineData("Banakil", false)]
    public void While_a_card_is_held(string game, bool isCut)
    {
        using var _ = SitDown(game);
        var player = new MeldPlayer(host);
        player.WaitForTurn();
        player.Arrange();
        player.WaitForCards();
        var order = Hand();
        // The card is pressed and dragged over the deck, and the disturbance comes before the
        // release. Letting go afterwards must neither play the card nor change the order of the
        // hand.
        var card = Scenes.Find("MyHand")!.GetAllInChildren<CardController>()[2];
        host.Press(VavaderPlayer.EdgeOf(card));
        host.Seconds(0.2);
        host.DragTo(Camera.WorldToScreen(Scenes.Find(MeldGame.Deck)!.Transform.Position));
        host.Seconds(0.2);
        Disturb(host, isCut);
        host.Release();
        Settle("The card was let go");
        Assert.Equal(order, Hand());
        GoOn(player);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void With_a_card_from_the_fire(bool isCut)
    {
        using var _ = SitDown("Handgame");
        var player = new MeldPlayer(host);
        player.WaitForTurn();
        // Plays whole turns until the fire has a card and IStabbed is false at the start of the
        // player's turn.
        while (GameStore.gameModule!.IStabbed() || GameStore.GetStack(MeldGame.Fire).Count == 0)
        {
            player.TakeTurn();
            player.WaitForTurn();
        }
        // The last entry of the stack is the card to be taken. Its value is noted now, to be
        // looked for in the hand after the disturbance.
        var taken = (int)GameStore.GetStack(MeldGame.Fire)[^1]!["val"]!;
        player.ClickOn(MeldGame.Fire);
        host.Until(static () => GameStore.gameModule!.ITookFromTable(), "the card", 60);
        Disturb(host, isCut);
        Settle("The card is in the hand");
        Assert.Contains(taken, Hand());
        Assert.True(GameStore.gameModule.ITookFromTable());
        GoOn(player);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void When_asked_for_a_concan(bool isCut)
    {
        using var _ = SitDown("Concan");
        host.Until(IsAsked, "the question", 60);
        Disturb(host, isCut);
        Settle("The question");
        Assert.True(IsAsked());
        GoOn(new(host));

        static bool IsAsked() => Scenes.Find(nameof(ConcanDeclarationPrompt)) is { IsActive: true };
    }

    [Fact]
    public void The_hand_keeps_the_players_order()
    {
        using var _ = SitDown("Handgame");
        var player = new MeldPlayer(host);
        player.WaitForTurn();
        player.Arrange();
        var layout = MeldUIController.ins!.MyStackSortingController!;
        // The first card of the lower row goes to the end of the upper one.
        layout.MoveToRow(isUpper: true);
        // Noted after the move between the rows, so that the player's own arrangement is what must
        // be kept.
        var (order, upper) = (Hand(), layout.upperRowCount);
        if (!GameStore.gameModule!.IStabbed())
            player.Draw();
        player.Burn();
        player.WaitForTurn();
        // Drops from the expected order the cards that have left the hand. The lengths then agree
        // just when no new card has stayed, so a drawn card must be the one that was burnt.
        order = [.. order.Where(Hand().Contains)];
        Assert.Equal((order.Length, upper), (Hand().Length, layout.upperRowCount));
        Assert.Equal(order, Hand());
        Disturb(host, isCut: true);
        Settle("After the cut");
        Assert.Equal(order, Hand());
        Assert.Equal(upper, layout.upperRowCount);
        Turn("InGameLandscape");
        Assert.Equal(order, Hand());
        GoOn(player);
    }

    /// <summary>
    /// Waits for the scene's name and for its InGameData, as the hand should not be read before the
    /// new table is there.
    /// </summary>
    void Turn(string screen)
    {
        GamesHelper.ToggleGameScene(GameStore.GetGameModuleName());
        host.Until(() => OurSceneManager.GetActiveScene() == screen && Scenes.FindFirst<InGameData>() is not null, "the other table", 30);
        host.Seconds(2);
    }

    /// <summary>
    /// Keeps the host in the field for the helpers and also returns it, so that the test can
    /// dispose of it with using.
    /// </summary>
    PlayingHost SitDown(string game, bool quick = true)
    {
        host = SitDown(game, "English", isQuick: quick);
        StorageHelper.ES3_Save(PlayCardHint.Key, 1);
        return host;
    }

    /// <summary>Nothing is left of it, and every card lies in one place.</summary>
    void Settle(string moment)
    {
        TablePicture.AssertSameAfterReload(host, moment);
        foreach (
            var stack in ((JObject)GameStore.Read("hs.stacks")!)
                .Properties()
                .Where(static stack => stack.Value["contains_new"] is JArray { Count: > 0 })
        )
        {
            // A new card that lies in a MeldStacker must be in the one that belongs to its stack
            // in the state. Cards whose parent is no MeldStacker are passed over.
            foreach (var id in stack.Value["contains_new"]!.Select(static card => (int)card["id"]!))
                if (CardsController.ins!.allCards[id].Object.Parent is { } place && place.Get<MeldStacker>() is not null)
                    Assert.Equal(stack.Name, GameStore.MapStackNameToRealStackName(place.Name));
        }
    }

    /// <summary>The player finishes a turn.</summary>
    void GoOn(MeldPlayer player)
    {
        player.WaitForTurn();
        // Counted before the turn, because earlier turns have left such entries too. Only a higher
        // count shows that this turn has reached the server.
        var turns = Server.Log.Entries.Count(static entry => entry.Name == "engine/update_game_state");
        player.TakeTurn();
        host.Until(
            () => Server.Log.Entries.Count(static entry => entry.Name == "engine/update_game_state") > turns,
            "the server to hear of it"
        );
        // Looks through the whole log, so an error from the time of the disturbance fails the test
        // as well.
        Assert.DoesNotContain(Server.Log.Entries, static entry => entry.Name == "error");
    }

    /// <summary>
    /// Card values in the order in which the client's store keeps them, which is what the tests
    /// compare.
    /// </summary>
    static int[] Hand() => [.. GameStore.GetMyStack().Select(static card => (int)card["val"]!)];
}
