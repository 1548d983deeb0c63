/*
 * Checks the client's rules for a partners' game in which hands can be doubled: when a player is
 * asked, when a card chosen ahead is held back, what is said and heard, and how results are told.
 * The tests put a state into GameStore through Open and Apply and then question the rules object
 * directly, or listen to the events that a change raises.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Client.Tests.Games;

public class SevenOfDiamondsTests : TableStage
{
    const string Module = "SevenOfDiamondsPartner",
        Result = "SevenDiamondsRoundPopUp";

    /// <summary>
    /// One rules object serves the whole class; the state it is asked about is opened anew by each
    /// test.
    /// </summary>
    static readonly SevenOfDiamondsPartner game = new();

    /// <summary>
    /// The popup appears while the multiplier is below 3, the turn is the own one and the own entry
    /// in passed is exactly false. A null there is no invitation either, and an empty name means no
    /// popup.
    /// </summary>
    [Theory]
    [InlineData(1, "false", 0, "DoublingPopup")]
    [InlineData(2, "false", 0, "DoublingPopup")]
    [InlineData(3, "false", 0, "")]
    [InlineData(1, "true", 0, "")]
    [InlineData(1, "null", 0, "")]
    [InlineData(1, "false", 1, "")]
    public void Players_are_asked_in_turn_to_raise_what_the_hand_counts(int multiplier, string hasPassed, int turn, string popup)
    {
        Open(
            $$""" "state":"doubling", "multiplier":{{multiplier}}, "passed":[{{hasPassed}},false,false,false], "hs":{"player_turn":{{turn}}} """,
            Module
        );
        Assert.Equal(popup, game.GetCurrentLB(false));
    }

    [Fact]
    public void A_card_chosen_ahead_waits_until_one_can_be_laid()
    {
        var rules = new SevenOfDiamondRaycaster();
        Open(
            """ "state":"in_hand", "valid_cards":[], "hs":{"player_turn":0,"stacks":{"stack_p_0":{"contains_new":[{"id":4,"val":3},{"id":9,"val":23}]}}} """,
            Module
        );
        Assert.True(rules.KeepPreDrop());
        Apply("valid_cards = [9]");
        Assert.False(rules.KeepPreDrop());
        // Card 9 is still valid here, so this covers the turn passing on and not a lack of cards.
        Apply("hs.player_turn = 1");
        Assert.False(rules.KeepPreDrop());
    }

    [Fact]
    public void What_others_do_is_said_over_their_seats_and_heard()
    {
        var said = new List<string>();
        SharedEvents.OnActionBubbleEmit.Add(bubble => said.Add($"{bubble.player} {bubble.content}"));
        Open(
            """ "state":"doubling", "multiplier":1, "pass_player":-1, "multiplier_changed_by":-1, "last_card_remaining":-1, "hs":{"player_turn":1} """,
            Module
        );
        // Added after Open, so sounds made while the table opens do not enter the list.
        Game.OnPlaySound.Add(sound => said.Add(sound.Name));
        Apply("pass_player = 1");
        Apply("pass_player = -1", "multiplier = 2", "multiplier_changed_by = 2");
        // A raise that nobody is named for stays silent: the expected list holds nothing for it.
        Apply("multiplier = 3", "multiplier_changed_by = -1");
        // The state changes along with the pass, so seat 3 is heard with jala where the pass
        // during doubling gave bas. The two changes of last_card_remaining yield a single
        // svndiamonds_waraga.
        Apply("pass_player = 3", "last_card_remaining = 2", "state = \"in_hand\"");
        Apply("pass_player = -1", "last_card_remaining = 0");
        Assert.Equal(
            [
                "1 " + I18n.TFixer("baloot.bas"),
                "svndiamonds_bas",
                "2 " + I18n.TFixer("svndiamond.double"),
                "svndiamonds_double",
                "in_hand",
                "3 " + I18n.TFixer("games.jala"),
                "svndiamonds_jala",
                "svndiamonds_waraga",
            ],
            said
        );
    }

    [Theory]
    [InlineData("between_hands", 1, true)]
    [InlineData("between_hands", -1, false)]
    [InlineData("hand_more", 1, false)]
    public void The_result_of_a_hand_comes_with_the_next_one(string before, int multiplier, bool isShown)
    {
        Resources.Register(typeof(State).Assembly);
        Scenes.Place(new SceneObject("LightBoxCanvas") { Components = { new Canvas(), new CanvasScaler() } });
        Open(
            $$""" "state":"{{before}}", "num_players":4, "track_scores":[[[30,0],{{multiplier}},[[],[12],[3],[4]],false]], "hs":{"player_turn":1} """,
            Module
        );
        Apply("state = \"doubling\"");
        // The silent call shows nothing and must not use up the change either, since the next call
        // still has to show the result. It does so only after between_hands and with a multiplier
        // other than -1.
        game.OnChange(silent: true);
        Assert.False(PopupsScheduler.ContainsPopup(Result));
        game.OnChange(silent: false);
        Assert.Equal(isShown, PopupsScheduler.ContainsPopup(Result));
    }

    [Fact]
    public void Hands_tell_how_they_were_raised_and_ended()
    {
        Open(
            """ "multiplier":2, "multiplier_changed_by":1, "track_scores":[[[0,290],3,[[12,3],[],[8],[]],true]], "hs":{"scores":[0,290,0,290]} """,
            Module
        );
        // The multiplier 3 comes from the recorded hand, not from the 2 in the state. Comparing
        // text also fixes the names and order of the keys.
        Assert.Equal(
            """["",{"score":0,"multiplaier":3,"sevenFinish":true},{"score":290,"multiplaier":3,"sevenFinish":true}]""",
            new JArray(game.GetRoundScores()[0]).ToString(Formatting.None)
        );
        Assert.Equal(
            ["losing", "winning", "losing", "winning"],
            Enumerable.Range(0, 4).Select(seat => (string?)game.PlayerHandScore(seat)!["state"])
        );
        // Only seat 1 has something to tell, as it is the one in multiplier_changed_by.
        Assert.Equal([false, true, false, false], Enumerable.Range(0, 4).Select(seat => game.PlayerHandInfo(seat) is not null));
        Assert.Equal(40, SevenOfDiamondsRoundPopup.CalculateCardsScore(new JArray(12, 3, 40)));
    }
}
