/*
 * Pins down how GameStore holds the state of a game: how changes are written and announced, how
 * values are read, and how seats and stacks on screen map to those in the state. A test usually
 * gives Open the JSON members it needs, sends changes through Apply as "path = value" and reads
 * the store afterwards. Fired runs an action and returns the announcements heard for the given
 * keys, in order. GameStore is static, so each test opens its own state before it looks at
 * anything.
 */
using System.Globalization;

namespace Quorzel.Client.Tests.Games;

public class StateTests : TableStage
{
    /// <summary>
    /// Index 2 of an array is replaced, while index 9 of a four-element array is appended as the
    /// fifth. On an object the same kind of step is a key. Missing or null parents are created: a
    /// number makes an array filled up with nulls, a name makes an object. Array elements are
    /// announced under the array, object members under their own path, and a stack under hs:stacks.
    /// </summary>
    [Theory]
    [InlineData("timeouts.2 = 5", "timeouts", "[1,2,5,4]")]
    [InlineData("timeouts.9 = 5", "timeouts", "[1,2,3,4,5]")]
    [InlineData("players_idle.2 = true", "players_idle:2", """{"2":true}""")]
    [InlineData("hs.new.deep = 1", "hs:new:deep", """{"deep":1}""")]
    [InlineData("hs.marks.2 = 1", "hs:marks", "[null,null,1]")]
    [InlineData("hs.empty.key = 1", "hs:empty:key", """{"key":1}""")]
    [InlineData("""hs.stacks.stack_p_1 = {"contains_new":[]}""", "hs:stacks", """{"contains_new":[]}""")]
    public void A_change_is_written_below_its_path_and_announced(string change, string expected, string written)
    {
        Open(""" "timeouts":[1,2,3,4], "players_idle":{}, "hs":{"stacks":{}, "empty":null} """);
        // The stack's own key is listened to as well, which proves for the last case that nothing
        // is announced there.
        Assert.Equal([expected, "all"], Fired(() => Apply(change), expected, "hs:stacks:stack_p_1", "all"));

        // The parent is shown to prove that its other members survived; for "timeouts.2" that is
        // "timeouts". A stack is read at its own path.
        var path = change.Split(" = ")[0];
        var parent = path[..path.LastIndexOf('.')];
        Assert.Equal(written, GameStore.Read(path.Contains("stack_") ? path : parent)!.ToString(Newtonsoft.Json.Formatting.None));
    }

    [Fact]
    public void Missing_and_null_read_alike_and_the_ids_have_their_own_ways()
    {
        Open(
            """ "competition_id":null, "round":null, "game_options":{"group":{"id":3,"type":"Club"},"play_timeout":20}, "hs":{"marks":[1,null]} """
        );
        // A null value gives the default, just like a missing one; KeyExists is what tells them
        // apart. ReadFromArray also falls back for a null element, an index past the end and a
        // missing array.
        Assert.Equal(5, GameStore.Read("round", 5));
        Assert.False(GameStore.Exists("round"));
        Assert.True(GameStore.KeyExists("round"));
        Assert.Equal(1, GameStore.ReadFromArray("hs.marks.0", 9));
        Assert.Equal(9, GameStore.ReadFromArray("hs.marks.1", 9));
        Assert.Equal(9, GameStore.ReadFromArray("hs.marks.7", 9));
        Assert.Equal(9, GameStore.ReadFromArray("hs.none.1", 9));
        Assert.Equal((4711, null, 3), (GameStore.GameID, GameStore.CompID, GameStore.GroupID));
        Assert.Equal(20, GameStore.GetGameSpeed());
        // Read refuses these paths with an exception, so callers have to use GameID, CompID and
        // GroupID.
        foreach (var refused in new[] { "id", "competition_id", "game_options.group.id" })
            Assert.Throws<ArgumentException>(() => GameStore.Read(refused));

        // A malformed path is different from a refused one: it logs an error and returns the
        // default.
        Host.ExpectError("Error Reading GS Key");
        Assert.Equal(5, GameStore.Read("hs[", 5));
    }

    [Fact]
    public void What_players_play_themselves_is_announced_by_its_own_write_alone()
    {
        Open(
            """ "hs":{"player_turn":0,"stacks":{"stack_p_0":{"contains_new":[]},"sane_table":{"contains_new":[{"cards":[null],"flush_to":2}]}}} """
        );
        const string hand = """hs.stacks.stack_p_0 = {"contains_new":[]}""";
        GameStore.clientExec = true;
        // With clientExec set, two identical writes are announced differently: the first under
        // sane_table, the second under hs:stacks. Each batch closes with "all".
        Assert.Equal(
            ["hs:stacks:sane_table", "all", "hs:stacks", "all"],
            Fired(
                () =>
                {
                    Apply(hand);
                    Apply(hand);
                },
                "hs:stacks",
                "hs:stacks:sane_table",
                "all"
            )
        );
    }

    [Fact]
    public void The_batch_before_can_be_compared()
    {
        Open(""" "state":"hand_more", "round":1 """);
        Apply("""state = "in_hand" """);
        Assert.True(GameStore.HasChanged("state"));
        Assert.False(GameStore.HasChanged("round"));
        Assert.True(GameStore.WasInState("hand_more"));
        // The comparison reaches back one batch. Once the round has changed, the state is the same
        // in both batches and no longer counts as changed.
        Apply("round = 2");
        Assert.False(GameStore.HasChanged("state"));
    }

    [Fact]
    public void No_password_gets_into_the_log()
    {
        var said = new List<string>();
        // A named function, so that the same listener can be taken off again; Log.Written would
        // otherwise keep calling it after the test.
        void Listen(LogLine line) => said.Add(line.Text);
        Open(""" "password":"sesame", "players_info":[] """);
        Log.Written += Listen;
        Host.ExpectError("no object above");
        // Three ways into the log are tried: a change of the password, a failing change in the
        // same batch, and the dump of the whole state. The new password contains the old one, so
        // one search covers both.
        Apply("""password = "open sesame" """, "players_info.0.x = 1");
        GameStore.LogGS("GS: ");
        Log.Written -= Listen;
        Assert.Contains(said, text => text.Contains("***"));
        Assert.DoesNotContain(said, text => text.Contains("sesame"));
    }

    [Fact]
    public void Players_have_names_that_can_be_read()
    {
        // The first login contains a dot, which separates steps in a path, and must still come
        // back whole.
        Open(""" "players_info":[{"id":7,"login":"quorzel.me"},{"id":8,"login":"cancel"}] """, players: 2);
        Assert.Equal("quorzel.me", (string?)GameStore.GetPlayer(0)!["login"]);
        Assert.Equal("cancel", (string?)GameStore.GetPlayer(1)!["login"]);
        Assert.DoesNotContain(GameStore.gs.Properties(), member => member.Name.Contains('['));
    }

    /// <summary>
    /// The position in the list is the place on screen, the value the seat in the state, and -1 an
    /// empty place. Vavader counts upwards from the player: for seat 2 of four that is 2 3 0 1.
    /// Zadezuza counts downwards: for seat 1 it is 1 0 3 2. Two players face each other, so places
    /// 1 and 3 stay empty, and a watcher sees the seats unturned.
    /// </summary>
    [Theory]
    [InlineData("Vavader", 4, 2, "2 3 0 1")]
    [InlineData("Vavader", 3, 1, "1 2 -1 0")]
    [InlineData("Vavader", 2, 1, "1 -1 0 -1")]
    [InlineData("Zadezuza", 4, 1, "1 0 3 2")]
    [InlineData("Zadezuza", 2, 1, "1 -1 0 -1")]
    [InlineData("Vavader", 4, -1, "0 1 2 3")]
    public void Seats_go_round_the_player(string module, int players, int me, string real)
    {
        Open(""" "state":"in_hand" """, players: players, me: me);
        if (module != "Vavader")
            Apply($"""module = "{module}" """);
        // Called after the module was written, so that the mapping below follows the rules of that
        // game.
        GameStore.SetGameModuleName();

        var seats = Enumerable.Range(0, 4).Select(GameStore.MapIndexToRealIndex).ToArray();
        Assert.Equal(real, string.Join(' ', seats));
        // Empty places have no way back and are left out; for the others the two mappings must be
        // inverse to each other.
        foreach (var (screen, seat) in seats.Index().Where(pair => pair.Item >= 0))
            Assert.Equal(screen, GameStore.MapIndexToUIIndex(seat));
        Assert.Equal(me >= 0, GameStore.IAmPlaying());
    }

    /// <summary>
    /// Seen from seat 1, place 1 is seat 2 and place 3 is (3 + 1) mod 4 = 0. A suffix such as _fire
    /// is kept, the deck loses its number, and the other names pass unchanged.
    /// </summary>
    [Theory]
    [InlineData("stack_p_1_fire", "stack_p_2_fire")]
    [InlineData("stack_p_3", "stack_p_0")]
    [InlineData("stack_pv_1", "stack_pv_1")]
    [InlineData("stack_deck_2", "stack_deck")]
    [InlineData("sane_table", "sane_table")]
    public void Stacks_have_other_names_in_the_state(string onScreen, string inState)
    {
        Open("", me: 1);
        Assert.Equal(inState, GameStore.MapStackNameToRealStackName(onScreen));
    }

    /// <summary>Some write a hidden mark before the minus of seats that a table for two lacks.</summary>
    [Fact]
    public void Stacks_are_found_in_every_country()
    {
        var before = CultureInfo.CurrentCulture;
        CultureInfo.CurrentCulture = new("ar-JO");
        try
        {
            Open("", players: 2);
            // With two players, place 1 is empty and maps to -1, so a negative number ends up in
            // the name.
            var missing = GameStore.MapStackNameToRealStackName("stack_p_1");
            Assert.Empty(GameStore.gameModule!.GetCircleStackCards("stack_p_1", missing, closeCards: true));
        }
        finally
        {
            CultureInfo.CurrentCulture = before;
        }
    }

    [Fact]
    public void Several_may_be_to_act()
    {
        // A player on the list is given his own seat as the turn index; anyone else gets the first
        // entry, here 0.
        Open(""" "hs":{"player_turn":[0,2]} """, me: 2);
        Assert.Equal((true, 2), (GameStore.IsMyTurn(), GameStore.GetCurrentPlayerTurnIndex));
        Open(""" "hs":{"player_turn":[0,2]} """, me: 1);
        Assert.Equal((false, 0), (GameStore.IsMyTurn(), GameStore.GetCurrentPlayerTurnIndex));
    }

    [Fact]
    public void A_watcher_may_take_only_the_seat_left_before()
    {
        Open(""" "state":"in_hand", "last_known_pos":{"7":3}, "players_info":[{"id":1},null,{"login":"x"},null] """);
        // Seats 1 and 3 are null and seat 2 has no id, so all three are free, yet the remembered
        // seat 3 rules out the others. Once that memory is empty they open up. Index 4 lies past
        // the four seats and is refused throughout.
        Assert.Equal([3], Enumerable.Range(0, 5).Where(GameStore.CanSitAt));
        Apply("last_known_pos = {}");
        Assert.Equal([1, 2, 3], Enumerable.Range(0, 5).Where(GameStore.CanSitAt));
        Apply("disable_joining_after_start = true");
        Assert.DoesNotContain(true, Enumerable.Range(0, 5).Select(GameStore.CanSitAt));
    }
}
