using Newtonsoft.Json.Linq;
using Quorzel.LocalServer;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Client.Tests.Games;

/// <summary>Uno and Uno Plus by mouse, from home to the summary.</summary>
public sealed class UnoTableTests : PlayedTable
{
    const string Tutorial = "UnoTutorialPopUp";

    private protected override LocalServerOptions ServerOptions => ForTesters;

    [Theory]
    [InlineData("Uno", "Arabic", 2)]
    [InlineData("Uno", "English", 4)]
    [InlineData("UnoPlus", "Arabic", 4)]
    [InlineData("UnoPlus", "English", 3)]
    public void A_game_is_played_by_mouse_to_its_summary_and_another_one_after_it(string game, string language, int players)
    {
        using var host = Start(game, language, players);
        Play(host, () => GameStore.InState("after_hands"), most: 20);
        EndGame(host);

        host.PlayAgain();
        Play(host, () => GameStore.InState("in_hand") && GameStore.IsMyTurn());
        // Nothing that the table let be played was refused.
        Assert.Equal(2, Server.Log.Entries.Count(entry => entry.Name == "engine/get_gs_json"));
    }

    [Fact]
    public void Newcomers_are_told_how_a_card_is_played_before_they_hear_of_calls()
    {
        using var host = SitDown("Uno", "English", new() { ["num_players"] = 2 });
        host.Until(() => Scenes.FindAll<PlayCardHint>().Exists(hint => hint.isShowing), "how a card is played", 60);
        Assert.Null(Shown(Tutorial));
        Play(host, () => Shown(Tutorial) is not null);
    }

    [Fact]
    public void The_first_hints_hold_up_nobody_who_draws_a_card_or_calls()
    {
        using var host = SitDown("Uno", "English", new() { ["num_players"] = 2 });
        StorageHelper.ES3_Save(PlayCardHint.Key, 1);
        host.Until(() => Shown(Tutorial) is not null && IsAsked, "the tutorial, and the player's turn", 60);
        var cards = GameStore.GetMyStack().Count;
        host.Click("UnoButton");
        host.Until(() => PopupsScheduler.ContainsPopup("uno_warning"), "the answer to a call with too many cards");
        host.Seconds(0.5);
        host.Click("DrawCard");
        host.Until(() => GameStore.GetMyStack().Count > cards, "the card", 10);
        Assert.False(PopupsScheduler.ContainsPopup("uno_warning"));
        Assert.NotNull(Shown(Tutorial));
    }

    [Fact]
    public void Escape_takes_a_wild_card_back_before_a_colour_is_named()
    {
        using var host = Start("Uno", "English", 2);
        Play(host, () => IsAsked);
        GameStore.UpdateGameState(
            (JObject)
                Json.Parse(""" {"action":"reset_cards", "stacks":{"stack_p_0":[100,1,2], "stack_p_1":[3,4], "stack_table_fire":[5]}} """)
        );
        host.Until(() => GameStore.GetMyStack().Count == 3, "the cards");
        LayWild();
        host.PressKey(Key.Escape);
        Assert.Null(Shown("ChangeColorPopUp"));
        Assert.Null(PopupsScheduler.TopPopupId);

        LayWild();
        host.Click("blue");
        host.Until(() => GameStore.GetStack("stack_table_fire").Any(card => (int)card["val"]! == 100), "the card to be played");

        void LayWild() =>
            VavaderPlayer.PlayCard(host, CardsController.ins!.allCards.First(card => card.Value == 100), () =>
                Shown("ChangeColorPopUp") is not null
            );
    }

    /// <summary>Nobody else can go on then.</summary>
    [Fact]
    public void A_player_who_is_skipped_while_the_table_is_reloaded_goes_on_all_the_same()
    {
        using var host = Start("Uno", "English", 2);
        Play(host, () => GameStore.IsMyTurn() && UnoHelpers.IsFakeTurn());
        GameStore.ReloadGame(false);
        host.Until(() => !GameStore.IsMyTurn() || !UnoHelpers.IsFakeTurn(), "the turn to go on", 10);
    }

    [Theory]
    [InlineData("Uno")]
    [InlineData("UnoPlus")]
    public void A_reloaded_table_looks_the_same(string game)
    {
        using var host = Start(game, "English", 4);
        for (var turn = 0; turn < 4; turn++)
        {
            Play(host, () => IsAsked && Shown("UnoTutorialPopUp") is null && StorageHelper.ReadStorage("UnoTutorial", "0") == "1");
            // These never rest.
            var middle = Scenes.FindFirst<UnoAnimations>()!;
            middle.Ring.Object.SetActive(false);
            middle.Arrows.Object.SetActive(false);
            Scenes.FindFirst<UnoDrawCard>()!.Arrow.Transform.LocalScale = default;
            TablePicture.AssertSameAfterReload(host, $"Turn {turn}");
            Act(host);
        }
    }

    PlayingHost Start(string game, string language, int players)
    {
        var host = SitDown(game, language, new() { ["num_players"] = players });
        StorageHelper.ES3_Save(PlayCardHint.Key, 1);
        Assert.Equal((game, players), (GameStore.GetGameModuleName(), GameStore.GetNumPlayers()));
        host.Until(() => Shown(Tutorial) is not null, "the tutorial", 30);
        host.Click(Tutorial);
        host.Click(Tutorial);
        return host;
    }

    static void Play(PlayingHost host, Func<bool> until, int most = int.MaxValue)
    {
        for (var acts = 0; acts < most; acts++)
        {
            host.Until(() => until() || IsAsked, "something to do", 60);
            if (until())
                return;
            Act(host);
        }
    }

    static bool IsAsked =>
        GameStore.InState("in_hand")
        && GameStore.IsMyTurn()
        && (
            Shown("ChangeColorPopUp") is not null
            || (UnoGameUI.Instance is { inHold: false } && !(UnoHelpers.IsFakeTurn() && UnoHelpers.Penalty == 0))
        );

    static void Act(PlayingHost host)
    {
        var isAnswered = false;
        GameEventManager.On("change:gs:all", () => isAnswered = true);
        if (Shown("ChangeColorPopUp") is not null)
            host.Click("blue");
        else if (Shown("DrawedCardPopUp") is not null)
            host.Click("PlayButton");
        else if (UnoHelpers.CanUno())
            host.Click("UnoButton");
        else if (GameStore.GetMyStack().FirstOrDefault(card => UnoHelpers.CanDrop((int)card["val"]!)) is { } card)
            VavaderPlayer.PlayCard(host, CardsController.ins!.allCards[(int)card["id"]!], () =>
                isAnswered || Shown("ChangeColorPopUp") is not null
            );
        else
            host.Click(UnoHelpers.Penalty > 0 ? "UnoSkipButton" : "DrawCard");
        host.Until(() => Shown("ChangeColorPopUp") is not null || isAnswered, "the answer", 10);
    }

    static SceneObject? Shown(string popup) => Scenes.Find(popup) is { IsActive: true } shown ? shown : null;
}
