/*
 * Checks which popup the table shows for each state of a game, and that the right one comes back
 * or gives way when the state changes. Each test opens a state, places the popups object with its
 * manager in the scene, applies changes and reads Shown. Popups are children of that object and
 * are hidden rather than removed, so the tests look at which children are active. Popups that go
 * through the scheduler don't appear in Shown and are asked for by their id.
 */
namespace Quorzel.Client.Tests.Games;

public sealed class PopUpsManagerTests : TableStage
{
    /// <summary>
    /// Placed by each test itself, after the state is open, so that the manager finds a game when
    /// it starts.
    /// </summary>
    readonly SceneObject popups = new("Popups") { Components = { new PopUpsManager() } };

    public PopUpsManagerTests()
    {
        Resources.Register(typeof(State).Assembly);
        Scenes.Place(new SceneObject("PopupsPaths") { Components = { new Shared.UI.Popups.Core.PopupsPathsAssets() } });
    }

    /// <summary>
    /// Names of the active children in child order, with blanks between them. Empty if none shows.
    /// </summary>
    string Shown => string.Join(' ', popups.Children.Where(popup => popup.ActiveSelf).Select(popup => popup.Name));

    [Fact]
    public void The_state_decides_which_popup_shows()
    {
        Open(""" "state":"new_game", "players_idle":[false,false,false,false] """);
        Scenes.Place(popups);
        Assert.Equal("StartInvitePopUp", Shown);
        var first = popups.Children[0];

        Apply("state = \"paused\"");
        Assert.Equal("PausedPopUp", Shown);
        Apply("players_idle = [true,false,false,false]");
        Assert.Equal("IdlePopUp", Shown);
        Apply("players_idle = [false,false,false,false]", "state = \"in_hand\"");
        Assert.Equal("", Shown);

        // A state that comes back reuses its popup: the first child is still the same object, and
        // three different popups have made three children, not four.
        Apply("state = \"new_game\"");
        Assert.Equal("StartInvitePopUp", Shown);
        Assert.Same(first, popups.Children[0]);
        Assert.Equal(3, popups.ChildCount);
    }

    [Fact]
    public void Nobody_is_asked_back_to_a_game_that_is_over()
    {
        Open(""" "state":"in_hand", "players_idle":[true,false,false,false] """);
        Scenes.Place(popups);
        Assert.Equal("IdlePopUp", Shown);
        // The player is still marked as idle here, so the end of the game has to outrank that.
        Apply("state = \"after_hands\"");
        Assert.Equal("PreSummaryPopUp", Shown);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_end_waits_for_the_scores_of_the_last_round_but_not_for_good(bool isClosedAtOnce)
    {
        Open(""" "state":"in_hand" """, "Brazilian");
        Scenes.Place(new SceneObject("LightBoxCanvas") { Components = { new Canvas() } });
        Scenes.Place(popups);
        Scenes.Place(new SceneObject("Table") { Components = { new BrazilianManager() } });
        // The scores and the end come in one update, so both popups are due at the same moment and
        // the scores must go first.
        Apply("""team_score_hash = [{"melds":40},{"melds":-15}]""", "state = \"after_hands\"");
        Assert.True(Shared.UI.Popups.Core.PopupsScheduler.ContainsPopup(BrazilianScoresPopup.Id));
        Host.Seconds(1);
        Assert.Equal("", Shown);
        // Left open, the scores may hold the end back only for a while. Both cases must therefore
        // reach the same popup.
        if (isClosedAtOnce)
            Shared.UI.Popups.Core.PopupsScheduler.Dismiss(BrazilianScoresPopup.Id);
        Host.Until(() => Shown == "PreSummaryPopUp", "the end");
    }

    [Fact]
    public void An_answer_that_the_server_has_not_heard_is_asked_for_again()
    {
        Open(""" "state":"paused" """);
        Scenes.Place(popups);
        // The second round meets a popup that already exists and was hidden before, where the
        // first met a new one.
        for (var time = 0; time < 2; time++)
        {
            Assert.Equal("PausedPopUp", Shown);
            // Stands for an answer that hid the popup here only. The whole state then comes again,
            // still paused, so the question must too.
            popups.Children[0].SetActive(false);
            Open(""" "state":"paused" """);
            Assert.Equal("PausedPopUp", Shown);
            Apply("state = \"in_hand\"");
            Apply("state = \"paused\"");
        }
    }

    [Fact]
    public void A_form_that_nobody_has_built_is_shown_as_the_plain_popup()
    {
        // Entered under the name that Open uses next, so that the state itself can name the popup
        // through Asking.
        GameStore.EnterGame("Handgame", new Asking());
        Open(""" "state":"in_hand" """, "Handgame");
        Scenes.Place(popups);
        Apply("asked = \"PausedPopUpSolo\"");
        Assert.Equal("PausedPopUpSolo", Shown);

        Scenes.Place(new SceneObject("LightBoxCanvas") { Components = { new Canvas() } });
        // A name that belongs to no popup leads to the scheduler's message about a lost table,
        // which is why the canvas was placed just before.
        Apply("asked = \"Unheard\"");
        Assert.True(Shared.UI.Popups.Core.PopupsScheduler.ContainsPopup("table_lost"));
    }

    /// <summary>
    /// A game whose popup is whatever the state has under "asked".
    /// </summary>
    sealed class Asking : Game
    {
        public override bool ShouldHavePreDrop() => false;

        public override List<List<Newtonsoft.Json.Linq.JToken>> GetRoundScores() => [];

        public override string GetCurrentLB(bool suppressOwn) => GameStore.Read("asked").ToText();
    }

    [Fact]
    public void The_end_is_explained_once_before_the_summary()
    {
        SignedIn.Settings!.new_game_summary = true;
        Open(""" "state":"paused" """);
        Scenes.Place(popups);
        Apply("state = \"after_hands\"");
        Assert.Equal("PausedPopUp PreSummaryPopUp", Shown);

        // Marks the explanation as seen. The event makes the manager choose again, as setting the
        // flag alone changes no state.
        GameStore.gameModule!.preSummaryDisplayed = true;
        GameEventManager.TriggerEvent("change:popups");
        Assert.Equal("GameSummaryNew", Shown);

        // Once the summary is up, clearing the flag must not bring the explanation back.
        GameStore.gameModule.preSummaryDisplayed = false;
        GameEventManager.TriggerEvent("change:popups");
        Assert.Equal("GameSummaryNew", Shown);

        GameStore.gameModule.preSummaryDisplayed = true;
        // Receiving the whole state of the finished game again must not forget that the
        // explanation was seen.
        Open(""" "state":"after_hands" """);
        Assert.True(GameStore.gameModule.preSummaryDisplayed);
    }
}
