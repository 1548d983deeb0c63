using System.Numerics;
using Newtonsoft.Json.Linq;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Client.Tests.Games;

/// <summary>Games with melds by mouse: a card is drawn and another one burnt, turn after turn.</summary>
public sealed class MeldTableTests : PlayedTable
{
    [Theory]
    [InlineData("Handgame", "Arabic")]
    [InlineData("Handgame", "English", true)]
    [InlineData("HandDavovPartnerNew", "English")]
    [InlineData("Banakil", "Arabic")]
    [InlineData("Banakil", "English", true)]
    [InlineData("Biriba", "English")]
    [InlineData("Brazilian", "Arabic")]
    public void A_game_is_played_by_mouse_to_its_summary(string game, string language, bool onOlderTable = false)
    {
        using var host = SitDown(game, language, onOlderTable);
        while (WaitForTurn(host))
        {
            if (!GameStore.gameModule!.IStabbed() && GameStore.GetStack(MeldGame.Deck).Count == 0)
            {
                PressPanel(host);
                continue;
            }
            if (!GameStore.gameModule!.IStabbed())
                ClickOn(host, MeldGame.Deck);
            host.Until(() => GameStore.gameModule!.IStabbed(), "a card from the deck", 60);
            Burn(host);
        }
        host.Until(() => Scenes.Find("GameSummaryNew") is not null, "the summary", 60);
    }

    [Fact]
    public void Shayeb_is_played_by_mouse_to_its_summary()
    {
        using var host = SitDown("Shayeb", "Arabic");
        while (WaitForTurn(host))
        {
            if (ShayebActions.MustDraw)
            {
                host.Until(() => Scenes.Find("DrawCard")?.FindDeepChild("Card") is { IsActive: true }, "the cards to draw from", 60);
                host.Seconds(0.5);
                host.Click("Card");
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
        WaitForTurn(host);
        while (GameStore.GetStack(MeldGame.Fire).Count < 3)
        {
            ClickOn(host, MeldGame.Deck);
            host.Until(() => GameStore.gameModule!.IStabbed(), "a card from the deck", 60);
            Burn(host);
            WaitForTurn(host);
        }
        var (fire, hand) = (GameStore.GetStack(MeldGame.Fire).Count, GameStore.GetMyStack().Count);
        var second = GameStore.GetStack(MeldGame.Fire)[1]["id"].ToText();
        ClickOn(host, MeldGame.Fire);
        host.Until(() => Scenes.Find("Card_" + second) is not null, "the cards of the fire", 60);
        host.Seconds(0.5);
        host.Click("Card_" + second);
        host.Click("Take");
        host.Until(() => GameStore.gameModule!.IStabbed(), "the cards", 60);
        Assert.Equal((1, hand + fire - 1), (GameStore.GetStack(MeldGame.Fire).Count, GameStore.GetMyStack().Count));
        host.Until(() => !PopupsScheduler.ContainsPopup("banakil_take_popup"), "the popup to close", 60);
    }

    PlayingHost SitDown(string game, string language, bool onOlderTable = false)
    {
        var host = new PlayingHost(Server, new MemoryDisk(), small: true, language: language);
        Time.RunWith(host);
        host.ComeHome();
        SignedIn.Settings!.use_deprecated_hand_scene = SignedIn.Settings.use_deprecated_banakil_scene = onOlderTable;
        var options = new JObject { ["play_timeout"] = 300, ["quick_game"] = true };
        OurWebSocket.Instance!.Send("engine", "play_now", [0, game, new JObject { ["game_options"] = options }]);
        // Some games ask newcomers which cards they like.
        if (GameStore.GetGame(game)!.ShowCardStylePopup())
            host.Click("Choose");
        host.Click("Start");
        return host;
    }

    static void ClickOn(TestHost host, string stack) => host.Click(Camera.WorldToScreen(Scenes.Find(stack)!.Transform.Position));

    /// <summary>Lays down what there is, or passes.</summary>
    static void PressPanel(TestHost host)
    {
        var cards = GameStore.GetMyStack().Count;
        host.Seconds(0.5);
        host.Click("GoDownButton");
        host.Until(() => GameStore.GetMyStack().Count < cards || !GameStore.IsMyTurn() || !GameStore.InState("in_hand"), "an answer", 60);
    }

    /// <summary>Throws the last card of the hand.</summary>
    static void Burn(TestHost host)
    {
        var cards = GameStore.GetMyStack().Count;
        host.Until(() => CardsInHand() is var held && held.Count == cards && held.TrueForAll(IsDealt), "the cards", 60);
        VavaderPlayer.PlayCard(host, CardsInHand()[^1], () => GameStore.GetMyStack().Count < cards || !GameStore.InState("in_hand"));
    }

    static List<CardController> CardsInHand() => Scenes.Find("MyHand")!.GetAllInChildren<CardController>();

    /// <summary>Until then a card waits at the deck.</summary>
    static bool IsDealt(CardController card) => Vector3.Distance(card.Transform.LocalPosition, card.CardPositioning.CurrentPos) < 0.01f;

    /// <summary>False once the game is over.</summary>
    static bool WaitForTurn(TestHost host)
    {
        host.Until(() => GameStore.InState("after_hands") || (GameStore.InState("in_hand") && GameStore.IsMyTurn()), "the player's turn", 120);
        return !GameStore.InState("after_hands");
    }
}
