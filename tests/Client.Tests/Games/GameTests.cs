/*
 * Tests the behaviour that games inherit from Game, through the bare subclass Plain, and the
 * helpers around it for sounds, moves and table templates. Most tests put a state on the stage
 * with Open, change it with Apply or GameStore.UpdateKeys, and then ask the game or GameStore for
 * the outcome. States are written as the inside of a JSON object, without its braces.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Quorzel.Client.Tests.Games;

/// <summary>What every game does unless it says otherwise.</summary>
public class GameTests : TableStage
{
    /// <summary>
    /// One instance serves all cases, so preSummaryDisplayed outlives a case; the popup tests
    /// therefore call ResetPopUpBeforeGameSummary before they ask.
    /// </summary>
    static readonly Game game = new Plain();

    /// <summary>
    /// players_idle may be a list by seat or an object with the seat as key. An idle player comes
    /// before the pause, but after the hands the summary comes before an idle player.
    /// </summary>
    [Theory]
    [InlineData(""" "state":"new_game" """, "StartInvitePopUp")]
    [InlineData(""" "state":"in_hand" """, "")]
    [InlineData(""" "state":"in_hand", "players_idle":[true] """, "IdlePopUp")]
    [InlineData(""" "state":"paused", "players_idle":{"0":true} """, "IdlePopUp")]
    [InlineData(""" "state":"paused" """, "PausedPopUp")]
    [InlineData(""" "state":"partnering", "partner_chooser":0 """, "ChoosePartnerPopUp")]
    [InlineData(""" "state":"partnering", "partner_with":[0,1] """, "AcceptPartnerPopUp")]
    [InlineData(""" "state":"partnering", "partner_with":[0,1], "accepted_partnering":[1] """, "")]
    [InlineData(""" "state":"after_hands", "players_idle":[true] """, "PreSummaryPopUp")]
    [InlineData(""" "state":"after_hands", "no_summary":true """, "PreSummaryPopUp", "")]
    [InlineData(""" "state":"after_hands", "game_type":"arena" """, "PreSummaryPopUp", "GameSummarySolo")]
    [InlineData(""" "state":"after_hands" """, "PreSummaryPopUp", "GameSummary")]
    public void The_state_calls_for_a_popup(string state, string popup, string? next = null)
    {
        Open(state);
        game.ResetPopUpBeforeGameSummary();
        Assert.Equal(popup, game.GetCurrentLB(false));
        game.preSummaryDisplayed = true;
        // When next is left out, PreSummaryPopUp has to give way to GameSummary and any other
        // popup has to stay. An empty next, as with no_summary, means that nothing follows.
        Assert.Equal(next ?? (popup == "PreSummaryPopUp" ? "GameSummary" : popup), game.GetCurrentLB(false));
    }

    [Theory]
    [InlineData(""" "state":"new_game" """, "")]
    [InlineData(""" "state":"paused" """, "PausedPopUp")]
    [InlineData(""" "state":"new_game", "competition_id":5, "players_idle":[true] """, "StartInvitePopUp")]
    [InlineData(""" "state":"after_hands" """, "PreSummaryPopUp")]
    public void Watchers_see_less(string state, string popup)
    {
        // Seat -1 is a watcher. The plain new game that shows a player StartInvitePopUp shows a
        // watcher nothing, while the one with a competition_id does show it.
        Open(state, me: -1);
        game.ResetPopUpBeforeGameSummary();
        Assert.Equal(popup, game.GetCurrentLB(false));
    }

    /// <summary>
    /// No scores and equal scores both give an empty object, so callers can't count on max and min
    /// being there. The values come out as floating point, hence 7.0 and not 7.
    /// </summary>
    [Theory]
    [InlineData("[]", "{}")]
    [InlineData("[10,10]", "{}")]
    [InlineData("[3,7,7]", """{"max":7.0,"min":3.0}""")]
    public void Scores_that_differ_have_a_highest_and_a_lowest(string scores, string info) =>
        Assert.Equal(info, game.ScoresInfo((JArray)Json.Parse(scores)).ToString(Formatting.None));

    [Fact]
    public void Players_hear_turns_and_comings()
    {
        var heard = new List<string>();
        Game.OnPlaySound.Add(sound => heard.Add(sound.Name));
        // The listener is already there while the state is opened, and the exact list below shows
        // that opening makes no sound.
        Open(""" "state":"hand_more", "hs":{"player_turn":1} """);
        // Each change gives one sound, in the order of the changes: the new state, the turn
        // passing from seat 1 to seat 0, and the second player becoming null.
        GameStore.UpdateKeys(
            [
                Change("state", "in_hand"),
                Change("hs.player_turn", 0),
                Change("players_info", new JArray(new JObject { ["id"] = Me }, JValue.CreateNull())),
            ],
            silent: false,
            fromRecording: false
        );
        Assert.Equal(["in_hand", "turn", "leave_game"], heard);
    }

    /// <summary>
    /// The sound depends on the contract as well as the card: under Trix::King 11 has a sound of
    /// its own and 36 has the common one. A card comes as a bare number or as an object with val.
    /// </summary>
    [Theory]
    [InlineData("Leekha", "", "stack_table", "23", "trix_queen")]
    [InlineData("Leekha", "", "stack_table", "10", "card_played")]
    [InlineData("Trix", "Trix::King", "stack_table", "11", "trix_king")]
    [InlineData("Trix", "Trix::Queens", "stack_table", """{"val":90}""", "trix_queen")]
    [InlineData("Trix", "Trix::King", "stack_table", "36", "card_played")]
    [InlineData("Handgame", "", "stack_ontable_3", "4", "handgame_tarkeeb")]
    public void A_move_sounds_as_the_contract_asks(string module, string contract, string to, string card, string sound)
    {
        var heard = new List<string>();
        Game.OnPlaySound.Add(played => heard.Add(played.Name));
        Open($""" "current_hand":"{contract}" """);
        Apply($"""module = "{module}" """);
        // This takes no argument, so the module has to be in the state before the call.
        GameStore.SetGameModuleName();
        // The second move goes between unknown stacks and must add no sound, which is why just one
        // is expected.
        GameStore.HandleMoveSounds([new JArray("move", "stack_p_0", to, Json.Parse(card)), new JArray("move", "a", "b", 1)]);
        Assert.Equal([sound], heard);
    }

    [Fact]
    public void Features_add_to_moves()
    {
        Open("");
        GameStore.MoveActionArguments.Add(_ => null);
        // A feature may return null to add nothing. What it does return wins over the arguments of
        // the call: to_name was stack_table and is sent as elsewhere.
        GameStore.MoveActionArguments.Add(move => new() { ["moment_id"] = move.card, ["to_name"] = "elsewhere" });
        var sent = GameStore.MoveCard(23, "stack_p_0", "stack_table", new JObject { ["more"] = 1 }, isCardVal: true);
        // Compared as text, so the order of the keys counts too.
        Assert.Equal(
            """{"action":"move","card":23,"source":"Quorzel-mobile","from_name":"stack_p_0","to_name":"elsewhere","moment_id":23,"more":1,"orientation":1}""",
            sent.ToString(Formatting.None)
        );
    }

    [Theory]
    [InlineData("Handgame", "HandLandscape", "Hand")]
    [InlineData("HandDavovPartnerNew", "Hand", "Hand")]
    [InlineData("Tarneeb400", "Vavader", "Vavader")]
    [InlineData("KasraPartner", "GamesPortrait", "GamesPortrait")]
    [InlineData("Sheeshbeesh", "Tawla", "Tawla")]
    [InlineData("ComplexComplex", "Trix", "Trix")]
    [InlineData("Pool", "Pool", "Pool")]
    public void Games_find_their_table(string module, string template, string turned)
    {
        Open("");
        Apply($"""module = "{module}" """);
        GameStore.SetGameModuleName();
        Assert.Equal(template, LoadGame.TemplateOf(module));
        // Of these games Handgame alone changes its template when turned, from HandLandscape to
        // Hand; the others must keep theirs.
        GamesHelper.gamesOrientationInfo[module].ToggleOrientation();
        Assert.Equal(turned, LoadGame.TemplateOf(module));
    }

    /// <summary>
    /// The Hand table with both orientations has to follow a window that is taller than wide, and
    /// stays as it is in one that is wider than tall.
    /// </summary>
    [Theory]
    [InlineData(800, 1200, true)]
    [InlineData(1200, 800, false)]
    public void A_table_that_nobody_has_turned_follows_a_window_that_lies_otherwise(int width, int height, bool follows)
    {
        Host.Window.Resize(new(width, height));
        Assert.Equal(follows, new GamesOrientationInfo("Hand", OrientationMode.Both, IsInNewSystem: true).HasToFollowWindow);
    }

    /// <summary>
    /// Splits a dotted path into keys: "hs.player_turn" with 0 becomes ["change", ["hs",
    /// "player_turn"], 0].
    /// </summary>
    static JArray Change(string path, JToken value) => ["change", new JArray(path.Split('.')), value];

    /// <summary>
    /// Overrides as little as it can, so that the answers tested above come from Game itself.
    /// </summary>
    sealed class Plain : Game
    {
        public override bool ShouldHavePreDrop() => false;

        public override List<List<JToken>> GetRoundScores() => [];
    }
}
