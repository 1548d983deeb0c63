/*
 * Plays the lessons for newcomers by doing what each hint asks and nothing more. Begin opens a
 * lesson and keeps its client in host; after that the main test reads the hint, lets Follow act on
 * it with mouse moves and waits, over and over until the last hint or a win. Hint turns the text
 * on the screen back into its term, which everything else relies on. The other tests look at a
 * hint that comes again and at those of the second game.
 */
using System.Numerics;
using Newtonsoft.Json.Linq;
using Quorzel.LocalServer;
using Quorzel.Shared.UI.Popups.Core;
using Quorzel.SocialGifting;

namespace Quorzel.Client.Tests.Games;

/// <summary>A newcomer who does nothing but what the hints say.</summary>
public sealed class LessonTests : PlayedTable
{
    const int TwoOfClubs = 39,
        EightOfSpades = 19;
    /// <summary>
    /// Taken off the middle of a card on the screen, so that a press lands on its left side.
    /// </summary>
    const float EdgeFromMiddle = 38;

    /// <summary>Half the way from one to the next.</summary>
    static readonly Vector2 BetweenCards = new(16, 0);

    PlayingHost host = null!;

    /// <summary>
    /// The lessons have to be forced, as each test expects one as soon as it sits down.
    /// </summary>
    private protected override LocalServerOptions ServerOptions => ForTesters with { Lessons = Lessons.Always };

    /// <summary>
    /// The second value is the hint that ends the test. Those after it must have been shown by
    /// then, in any order and among others.
    /// </summary>
    [Theory]
    [InlineData("Handgame", "win_hand_game", "tarkeeb_6_Diamonds", "tarkeeb_J_Spades_get_joker")]
    [InlineData("Concan", "congrats_burn", "take_card_from_fire")]
    [InlineData("Banakil", "go_play_banakil", "you_can_move_bankal")]
    public void Whoever_follows_the_hints_learns_it_all_and_gets_through(string game, string last, params string[] taught)
    {
        using var _ = Begin(game);
        var told = new List<string>();
        // The last hint need not come if the learner has already won the hand.
        while (Hint() != last && !(GameStore.InState("after_hands") && GameStore.iAmWinner()))
        {
            // The prompt of Concan is waited for as well, because it comes without a hint, and so
            // is the end of the hand, which would otherwise look like a hint that never comes.
            host.Until(
                static () => Hint() != "" || Scenes.Find(nameof(ConcanDeclarationPrompt)) is not null || GameStore.InState("after_hands"),
                "a hint",
                60
            );
            // The others take their time.
            if (told.LastOrDefault() != Hint())
                told.Add(Hint());
            // The list grows only when the hint changes, so 50 entries mean that the lesson goes
            // round in circles. The message shows the way it took.
            Assert.True(told.Count < 50 && !GameStore.InState("after_hands"), string.Join(", ", told));
            // Also while a card is on its way below it.
            Assert.False(IsTelling && Bubble.Get<Graphic>()!.WorldBounds.Max.Y > Scenes.Find(MeldGame.Deck)!.Transform.Position.Y, Hint());
            // Does nothing if the hint can't be followed yet, for example while another plays; the
            // next round then tries again.
            Follow(Hint(), game);
            host.Seconds(1.5);
        }
        Assert.Empty(taught.Except(told));
    }

    /// <summary>The hints of Banakil go after a while.</summary>
    [Fact]
    public void Whoever_has_missed_a_hint_is_told_again()
    {
        using var _ = Begin("Banakil");
        host.Until(static () => Hint() == "take_a_card" && IsPointing, "the hint and the hand", 60);
        // Hint can't be asked here, since it still reads the text of a hidden bubble.
        host.Until(static () => !IsTelling && !IsPointing, "nothing any more", 60);
        host.Until(static () => IsTelling && IsPointing, "both again", 60);
        Assert.Equal("take_a_card", Hint());
    }

    /// <summary>Once each, while the others play.</summary>
    [Fact]
    public void The_second_game_shows_where_emotes_and_gifts_are()
    {
        using var _ = Begin("Handgame");
        // These hints belong to the second game, so the first is brought to its end and another
        // begun at the same table.
        EndGame(host);
        host.PlayAgain();
        var player = new MeldPlayer(host);
        foreach (var (term, button) in new[] { ("emotes", "QuickGameChatController"), ("gifts", "ActionsPanel") })
        {
            Assert.True(player.WaitForTurn());
            // There must be no hint during the player's own turn; it comes when the turn has been
            // taken, first for emotes and then for gifts.
            Assert.Null(Scenes.Find("SecondGameHint"));
            player.TakeTurn();
            host.Until(static () => Scenes.Find("SecondGameHint") is not null, "the hint at " + term, 60);
            Assert.Equal(button, Scenes.Find("SecondGameHint")!.Parent!.Name);
            host.Until(static () => Scenes.Find("SecondGameHint") is null, "its end", 60);
        }

        host.Click("ActionsPanel");
        host.Click(nameof(GiftsGameAction));
        host.Until(static () => Scenes.FindFirst<SendableGiftItem>() is not null, "the bag");
        host.Seconds(0.5);
        host.Click(Scenes.FindFirst<SendableGiftItem>()!.Object);
        host.Click("Send");
        host.Until(static () => Scenes.FindFirst<AnimatableGiftItem>() is not null, "the gift on its way");
    }

    PlayingHost Begin(string game)
    {
        // Kept in the field because Follow, Drag and LayOff work on it, and returned so that the
        // test can dispose of it.
        host = new PlayingHost(Server, new MemoryDisk(), small: true, language: "English");
        host.ComeHome();
        OurWebSocket.Instance!.Send("engine", "play_now", [0, game, new JObject()]);
        host.Click("Start");
        host.Until(() => Scenes.Find("Onboarding") is not null, "the lesson", 60);
        return host;
    }

    static SceneObject Bubble => Scenes.FindFirst<InGameTooltip>()!.Object.Children[0];

    static bool IsTelling => Bubble.ActiveSelf;

    static bool IsPointing => Scenes.Find("Onboarding")!.FindDeepChild("HandPointer")!.ActiveSelf;

    /// <summary>
    /// The conditions at the cases matter as much as the hints: a hint can stay on the screen after
    /// it has been followed, and without them a card would be drawn or burnt twice. A hint without
    /// a case asks for nothing.
    /// </summary>
    void Follow(string hint, string game)
    {
        var (isMyTurn, hasDrawn) = (GameStore.IsMyTurn(), GameStore.gameModule!.IStabbed());
        switch (hint)
        {
            case "" when Scenes.Find(nameof(ConcanDeclarationPrompt))?.FindDeepChild("Yes") is { IsActive: true }:
                host.Click("Yes");
                break;
            case "pull_card_from_stack_deck" or "take_a_card" or "play_your_turn" or "keep_drawing_until_concan" when isMyTurn && !hasDrawn:
                host.Click(On(Scenes.Find(MeldGame.Deck)!));
                host.Until(HasDrawn, "a card", 60);
                break;
            case "sort_your_cards":
                // The card goes beside its neighbour: in Handgame 6 beside 5, in Concan 7 beside
                // 6. The game must be named here because the hint is the same for all.
                var (from, to) = game switch
                {
                    "Handgame" => (6, 5),
                    "Concan" => (7, 6),
                    _ => (TwoOfClubs, 18),
                };
                Drag(from, EdgeOf(to) + BetweenCards);
                break;
            case "burn_card" or "burn_a_card" or "burn_card_double_tapping" when isMyTurn && hasDrawn:
                // The lessons of Handgame and Concan want a certain card to be burnt at this hint;
                // with the other hints the last card of the hand will do.
                var burnt = (hint, game) switch
                {
                    ("burn_card", "Handgame") => 13,
                    ("burn_card", "Concan") => 30,
                    _ => (int)GameStore.GetMyStack()[^1]!["val"]!,
                };
                VavaderPlayer.PlayCard(host, Card(burnt), static () => !GameStore.IsMyTurn());
                break;
            case "you_can_go_down" or "you_can_go_concan" when isMyTurn && GameStore.gameModule.CanGoDown():
                host.Click("GoDownButton");
                host.Until(static () => Scenes.FindFirst<GoDownPopUp>() is not null, "the melds", 60);
                host.Seconds(0.6);
                host.Click(On(Scenes.FindFirst<GoDownPopUp>()!.Object.Find("GoDown")!));
                // Going down can also end the hand at once, so that end is accepted too.
                host.Until(
                    static () => GameStore.gameModule!.IWentDown() || GameStore.InState("after_hands"),
                    "the melds on the table",
                    60
                );
                break;
            case "tarkeeb_6_Diamonds":
                LayOff(30, on: 83);
                break;
            case "tarkeeb_J_Spades_get_joker":
                LayOff(22, on: 52);
                break;
            case "take_card_from_fire" or "you_can_take_from_fire" when isMyTurn && !hasDrawn:
                // Read before the click, as the top of the pile may be another card afterwards.
                var top = GameStore.GetStack(MeldGame.Fire)[^1]!["id"].ToText();
                host.Click(On(Scenes.Find(MeldGame.Fire)!));
                // In Banakil the click only opens the pile, and the card has to be chosen and
                // taken. In the other games it takes the card by itself.
                if (game == "Banakil")
                {
                    host.Seconds(1);
                    host.Click("Card_" + top);
                    host.Click("Take");
                }
                host.Until(HasDrawn, "the card", 60);
                break;
            case "you_can_win":
                Drag(58, EdgeOf(5) - BetweenCards);
                break;
            // Comes before the next case, which has the same hint: the popup must be closed before
            // a card can be dragged.
            case "you_can_move_bankal" when PopupsScheduler.ContainsPopup("move_banakil_onboarding"):
                host.Seconds(3);
                host.Click("Continue");
                break;
            // Once the card is on the table this no longer holds, so the hint is not followed
            // twice.
            case "you_can_move_bankal" when GameStore.GetMyStack().Any(static card => (int)card["val"]! == EightOfSpades):
                LayOff(EightOfSpades, on: TwoOfClubs);
                break;
        }
    }

    static bool HasDrawn() => GameStore.gameModule!.IStabbed();

    void LayOff(int card, int on)
    {
        // Remembered and not taken to be true, so that the wait below ends when the turn is back
        // as it was, whoever has it.
        var mine = GameStore.IsMyTurn();
        Drag(card, On(Card(on).Object));
        // The turn is away until the server has answered.
        host.Until(
            () => GameStore.IsMyTurn() == mine && GameStore.GetMyStack().All(held => (int)held["val"]! != card),
            "the card on the table",
            60
        );
    }

    /// <summary>As the hand on the screen does.</summary>
    void Drag(int card, Vector2 to)
    {
        host.Press(EdgeOf(card));
        host.Seconds(0.3);
        host.DragTo(to);
        host.Seconds(0.4);
        host.Release();
    }

    static Vector2 EdgeOf(int value) => On(Card(value).Object) - new Vector2(EdgeFromMiddle, 0);

    /// <summary>
    /// Goes by value and takes the first match; a value that is not on the table makes First throw.
    /// </summary>
    static CardController Card(int value) => CardsController.ins!.allCards.First(card => card.Value == value);

    static Vector2 On(SceneObject thing) => Camera.WorldToScreen(thing.Transform.Position);

    /// <summary>The last part of its term.</summary>
    static string Hint()
    {
        // Inactive children are included, so the text is found while the bubble is hidden as well.
        // Whether it can be seen is for IsTelling to say.
        var text = Scenes.FindFirst<InGameTooltip>()!.Object.GetInChildren<HarfBuzzText>(includeInactive: true)!.Text;
        // Each term is translated and compared with the text shown. A text that fits none gives an
        // empty string, as if there were no hint.
        return terms.FirstOrDefault(term => I18n.TFixer("FTUE." + term) == text, "");
    }

    /// <summary>
    /// The terms that Hint can recognise. A hint that is missing here reads as none, and the lesson
    /// would wait for it in vain.
    /// </summary>
    static readonly string[] terms =
    [
        "lets_play_hand",
        "play_your_turn",
        "opponent_turn",
        "sort_your_cards",
        "burn_card",
        "pull_card_from_stack_deck",
        "you_can_go_down",
        "tarkeeb_6_Diamonds",
        "tarkeeb_J_Spades_get_joker",
        "burn_card_double_tapping",
        "win_hand_game",
        "take_card_from_fire",
        "you_can_go_concan",
        "you_can_win",
        "congrats",
        "congrats_burn",
        "keep_drawing_until_concan",
        "take_a_card",
        "here_is_your_nzool",
        "burn_a_card",
        "here_is_opponents_nzool",
        "you_can_take_from_fire",
        "you_can_move_bankal",
        "lets_play_banakil",
        "go_play_banakil",
    ];
}
