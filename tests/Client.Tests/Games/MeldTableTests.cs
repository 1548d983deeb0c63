/*
 * Plays whole games with melds against the local server and waits for their summary. SitDown
 * brings the client to a started game, and MeldPlayer takes the turns from there. Shayeb has turns
 * of another kind, so its test uses only the waiting of MeldPlayer and does the drawing and the
 * button itself. The test of the fire plays until the pile is high enough and then takes from its
 * middle.
 */
using Newtonsoft.Json.Linq;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Client.Tests.Games;

/// <summary>Games with melds by mouse, from their start to the summary.</summary>
public sealed class MeldTableTests : PlayedTable
{
    [Theory]
    [InlineData("Handgame", "Arabic")]
    [InlineData("Handgame", "English", true)]
    [InlineData("HandDavovPartnerNew", "English")]
    [InlineData("Concan", "Arabic")]
    [InlineData("Banakil", "Arabic")]
    [InlineData("Banakil", "English", true)]
    [InlineData("Biriba", "English")]
    [InlineData("Brazilian", "Arabic")]
    public void A_game_is_played_by_mouse_to_its_summary(string game, string language, bool onOlderTable = false)
    {
        using var host = SitDown(game, language, onOlderTable);
        // Without a condition this returns only at the end of the game.
        new MeldPlayer(host).Play();
        host.Until(() => Scenes.Find("GameSummaryNew") is not null, "the summary", 60);
        // Whatever the table has offered was taken.
        Assert.DoesNotContain(Server.Log.Entries, static entry => entry.Name == "error");
    }

    [Fact]
    public void Shayeb_is_played_by_mouse_to_its_summary()
    {
        using var host = SitDown("Shayeb", "Arabic");
        // A new player for each round is enough, as waiting for the turn leaves nothing behind in
        // it.
        while (new MeldPlayer(host).WaitForTurn())
        {
            if (ShayebActions.MustDraw)
            {
                host.Until(() => Scenes.Find("DrawCard")?.FindDeepChild("Card") is { IsActive: true }, "the cards to draw from", 60);
                host.Seconds(0.5);
                host.Click("Card");
                // The drawn card may also end the turn, so either is an answer. For the same
                // reason the turn is checked again before the button is pressed.
                host.Until(() => !ShayebActions.MustDraw || !GameStore.IsMyTurn(), "a card", 60);
            }
            if (GameStore.InState("in_hand") && GameStore.IsMyTurn())
                PressPanel(host);
        }
        host.Until(() => Scenes.Find("GameSummaryNew") is not null, "the summary", 60);
    }

    [Fact]
    public void In_banakil_a_card_of_the_fire_brings_all_above_it()
    {
        using var host = SitDown("Banakil", "English");
        var player = new MeldPlayer(host);
        player.WaitForTurn();
        // Three cards are the least that shows the rule: one below the chosen card, which stays,
        // and one above it, which comes along.
        while (GameStore.GetStack(MeldGame.Fire).Count < 3)
        {
            player.Draw();
            player.Burn();
            player.WaitForTurn();
        }
        var (fire, hand) = (GameStore.GetStack(MeldGame.Fire).Count, GameStore.GetMyStack().Count);
        // The index counts from the bottom of the pile, so this is the card right above the
        // lowest. Its id is noted now, because the popup names its cards by it.
        var second = GameStore.GetStack(MeldGame.Fire)[1]["id"].ToText();
        player.ClickOn(MeldGame.Fire);
        host.Until(() => Scenes.Find("Card_" + second) is not null, "the cards of the fire", 60);
        host.Seconds(0.5);
        host.Click("Card_" + second);
        host.Click("Take");
        host.Until(() => GameStore.gameModule!.IStabbed(), "the cards", 60);
        // All but the lowest card move to the hand. With 4 cards in the fire and 14 in the hand, 1
        // stays and the hand grows to 14 + 4 - 1 = 17.
        Assert.Equal((1, hand + fire - 1), (GameStore.GetStack(MeldGame.Fire).Count, GameStore.GetMyStack().Count));
        host.Until(() => !PopupsScheduler.ContainsPopup("banakil_take_popup"), "the popup to close", 60);
    }

    PlayingHost SitDown(string game, string language, bool onOlderTable = false)
    {
        var host = new PlayingHost(Server, new MemoryDisk(), small: true, language: language);
        host.ComeHome();
        // Set before the game is asked for, because it decides which table is opened. The settings
        // belong to the signed-in player, so it has to come after ComeHome.
        SignedIn.Settings!.use_deprecated_hand_scene = SignedIn.Settings.use_deprecated_banakil_scene = onOlderTable;
        OurWebSocket.Instance!.Send(
            "engine",
            "quick_game",
            [0, game, new JObject { ["game_options"] = new JObject { ["play_timeout"] = 300 } }]
        );
        // Some games ask newcomers which cards they like.
        if (GameStore.GetGame(game)!.ShowCardStylePopup())
            host.Click("Choose");
        host.Click("Start");
        return host;
    }

    /// <summary>Lays down what there is, or passes.</summary>
    static void PressPanel(TestHost host)
    {
        // The button either lays cards down or passes. So a smaller hand, a lost turn and the end
        // of the hand all count as its answer.
        var cards = GameStore.GetMyStack().Count;
        host.Seconds(0.5);
        host.Click("GoDownButton");
        host.Until(() => GameStore.GetMyStack().Count < cards || !GameStore.IsMyTurn() || !GameStore.InState("in_hand"), "an answer", 60);
    }
}
