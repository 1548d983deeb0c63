/*
 * Plays through connections to the server and checks what two signed-in players are told, from
 * joining a table to playing again. TwoPlayers supplies both clients and their connections; a call
 * sends a request, and the tests then wait for a certain frame or a certain state. The first class
 * covers the rules at a table, while the other two change the options or the clock to see when
 * tables deal by themselves and how games run with nobody playing.
 */
using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Tables;

namespace Quorzel.LocalServer.Tests.Tables;

public sealed class TableTests : TwoPlayers
{
    [Fact]
    public async Task A_whole_game_is_played_to_its_end_and_the_copy_kept_by_batches_is_the_state()
    {
        await Player.Enter();
        Assert.Equal("new_game", (string?)Player.State["state"]);
        await Player.Do("start");
        // A second start must do no harm: an error frame would fail PlayToTheEnd.
        await Player.Do("start");
        await Player.PlayToTheEnd();

        var winners = Player.State["final_result"]!["winners"]!.Select(winner => (int)winner[0]!).ToList();
        Assert.Equal(2, winners.Count);
        // Partners sit opposite each other, so both winners are even, 0 and 2, or odd, 1 and 3.
        Assert.Equal(winners[0] % 2, winners[1] % 2);
        Assert.True(Player.State["team_scores"]!.Max(score => (int)score) >= 31);

        // Open puts a fresh state in place of the old object, so the one kept by batches is still
        // there to compare.
        var copy = Player.State;
        await Player.Open(Player.GameId);
        Assert.Equal(Player.State.ToString(), copy.ToString());
    }

    [Fact]
    public async Task Nobody_sees_the_cards_of_others()
    {
        await Player.Enter();
        await Player.Do("start");
        await Player.Until(() => Player.Hand["stacks"]!["stack_p_0"]!["contains_new"]!.Count() == 13);
        await Other.Open(Player.GameId);

        // A hidden card still counts in the stack, but with the value -1.
        bool Sees(TableClient who, int seat) =>
            who.Hand["stacks"]![$"stack_p_{seat}"]!["contains_new"]!.Any(card => (int)card["val"]! != -1);
        Assert.Equal([true, false, false, false], Enumerable.Range(0, 4).Select(seat => Sees(Player, seat)));
        // Other has opened the table without taking a seat, so every hand stays hidden.
        Assert.DoesNotContain(true, Enumerable.Range(0, 4).Select(seat => Sees(Other, seat)));
    }

    [Fact]
    public async Task Two_players_meet_at_a_table_with_a_password_play_and_play_again()
    {
        var properties = new JObject
        {
            ["game_options"] = new JObject { ["play_timeout"] = 300 },
            ["password"] = "open",
        };
        await Player.Enter("create_game_state", properties.ToString());
        await Other.Open(Player.GameId);
        Assert.Equal("", (string?)Other.State["password"]);

        // The 2 asks for the seat opposite the first player.
        await OtherConnection.Call("engine", "join_game", Player.GameId, "shut", 2, null, new JObject());
        Assert.Equal("Incorrect password", (string?)(await OtherConnection.Receive("error"))[3]);
        await OtherConnection.Call("engine", "join_game", Player.GameId, "open", 2, null, new JObject());
        await Other.Until(() => Other.Seat == 2);

        await Player.Do("start");
        // Both have to play at once, as each answers only for its own seat and the game waits for
        // both.
        await Task.WhenAll(Player.PlayToTheEnd(), Other.PlayToTheEnd());

        await Connection.Call("engine", "play_again", Player.GameId);
        var next = (long)(await Connection.Receive("redirectToGame"))[1]!;
        // The other asks only once the first player is listed for the next game, and is then led
        // to the same table instead of a new one.
        await Other.Until(() => Other.State["next_game_players"]!.Any());
        await OtherConnection.Call("engine", "play_again", Other.GameId);
        Assert.Equal(next, (long)(await OtherConnection.Receive("redirectToGame"))[1]!);
        await Player.Open(next);
        Assert.Equal(("new_game", "play_again", 0), ((string?)Player.State["state"], (string?)Player.State["join-source"], Player.Seat));

        // They are partners as before.
        await Other.Open(next);
        Assert.Equal(2, Other.Seat);
    }

    [Fact]
    public async Task A_card_played_too_early_goes_back()
    {
        await Player.Enter();
        await Player.Do("start");
        await Player.Until(() => (int)Player.Hand["next_bidder"]! == 0);
        // Bidding is still on, so the card is refused, and the full state that follows the error
        // gives all 13 cards back.
        await Player.Do("move", (int)Player.Hand["stacks"]!["stack_p_0"]!["contains_new"]![0]!["val"]!);
        Assert.Equal("UserError", (string?)(await Connection.Receive("error"))[2]);
        Assert.Equal(13, (await Connection.Receive("updateEngine"))[2]!["hs"]!["stacks"]!["stack_p_0"]!["contains_new"]!.Count());
    }

    [Fact]
    public async Task Who_lets_three_turns_pass_is_idle_and_the_game_goes_on()
    {
        await Player.Enter(
            options: new JObject
            {
                ["game_options"] = new JObject { ["play_timeout"] = 3, ["final_score"] = 1000 },
            }
        );
        await Player.Do("start");
        var (turns, wasAsked) = (0, false);
        await Player.Until(() =>
        {
            var isAsked = Player.State["timeouts"]![0]!.Type == JTokenType.Integer;
            // Turns are counted when the timeout appears, not while it lasts: absent, there,
            // there, absent, there makes two.
            turns += isAsked && !wasAsked ? 1 : 0;
            wasAsked = isAsked;
            return (bool)Player.State["players_idle"]![0]!;
        });
        Assert.Equal(3, turns);
        await Player.Until(() => (string?)Player.State["state"] == "in_hand");
        await Player.Do("unset_idle");
        await Player.Until(() => !(bool)Player.State["players_idle"]![0]!);
    }

    [Fact]
    public async Task One_game_at_a_time_until_it_is_left()
    {
        await Player.Enter();
        await Connection.Call("engine", "current_game", 0);
        Assert.Equal(Player.GameId, (long)(await Connection.Receive("currentGame"))[1]!);
        await Connection.Call("engine", "play_now", 0, "Vavader", new JObject());
        // The error carries the id of the game the player still sits in.
        Assert.Equal(["error", "0", "JoinError", $"{Player.GameId}"], (await Connection.Receive("error")).Select(part => (string?)part));

        // A second connection follows the table, so that the leaving is seen from there before the
        // server is asked again.
        using var elsewhere = new TestClient(Server.Address, Time);
        var there = await TableClient.SignIn(elsewhere, "one");
        await there.Open(Player.GameId);
        await Player.Do("leave");
        await there.Until(() => there.Seat < 0);
        await Connection.Call("engine", "current_game", 0);
        Assert.Equal(0, (long)(await Connection.Receive("currentGame"))[1]!);
        await Player.Enter();
        await Connection.Call("engine", "get_gs_json", 1, new JObject());
        Assert.Equal("NotFound", (string?)(await Connection.Receive("error"))[2]);
    }
}

public sealed class FullTableTests : TwoPlayers
{
    private protected override LocalServerOptions Options => base.Options with { DealsAfter = TimeSpan.FromSeconds(2) };

    [Fact]
    public async Task Cards_are_dealt_once_all_seats_are_taken_unless_a_player_has_opened_the_table()
    {
        // No options are given, so the 45 seconds checked below are the default.
        await Player.Enter(options: new JObject());
        await Player.Until(() => (string?)Player.State["state"] == "hand_more");
        Assert.Equal(45, (int)Player.State["game_options"]!["play_timeout"]!);

        // A table made with create_game_state stays undealt, where play_now deals once the seats
        // are full.
        await OtherConnection.Call("engine", "create_game_state", 0, "Vavader", new JObject());
        await Other.Open((long)(await OtherConnection.Receive("redirectToGame"))[1]!);
        Assert.Equal("new_game", (string?)Other.State["state"]);
    }

    [Fact]
    public async Task Residents_wait_for_half_a_minute_and_then_play()
    {
        JToken states;
        var waited = false;
        do
        {
            await Connection.Call("engine", "public_games", 0, "Leekha", new JObject { ["page_num"] = 0 });
            states = new JArray((await Connection.Receive("updateGameList"))[1]!.Select(table => table["state"]));
            waited |= states.Any(state => (string?)state == "new_game");
        } while (states.Any(state => (string?)state == "new_game"));
        // Without this the test would also pass if no table had ever been waiting.
        Assert.True(waited);
    }
}

/// <summary>Nobody is waited for, so time may fly all the faster.</summary>
public sealed class WatchedGamesTests : TwoPlayers
{
    private protected override SteppedTime Time { get; } = new() { Speed = 300 };

    [Fact]
    public async Task Residents_keep_company_where_nobody_plays()
    {
        // With this the server also moves for seated players; neither client sends a move below.
        Server.Control.PlaysForPlayers = true;
        await Connection.Call("engine", "public_games", 0, "Leekha", new JObject { ["page_num"] = 0 });
        var tables = (JArray)(await Connection.Receive("updateGameList"))[1];
        Assert.Equal(["new_game", "hand_more"], tables.Select(table => (string?)table["state"]));

        await OtherConnection.Call("engine", "join_game", tables[0]!["id"]!, "", null, null, new JObject());
        await Other.Open((long)tables[0]!["id"]!);
        await Other.Until(() => (string?)Other.State["state"] == "after_hands");
    }

    public static TheoryData<string> Modules => [.. TableGames.Modules];

    [Theory]
    [MemberData(nameof(Modules))]
    public async Task Opponents_can_play_any_game_to_its_end(string module)
    {
        Server.Control.PlaysForPlayers = true;
        await Connection.Call("engine", "quick_game", 0, module, new JObject());
        await Player.Open((long)(await Connection.Receive("redirectToGame"))[1]!);
        await Player.Do("start");
        await Player.Until(() => (string?)Player.State["state"] == "after_hands");
        // The scores are compared only in games with partners; for the others reaching the end is
        // enough.
        if (Player.State["team_scores"] is not JArray teams || !(bool)Player.State["partnering"]!)
            return;
        var result = Player.State["final_result"]!;
        // Each entry holds a seat and a score, and the seat modulo 2 picks the team: seat 3 must
        // show teams[1].
        Assert.All(result["winners"]!.Concat(result["losers"]!), told => Assert.Equal((int)teams[(int)told[0]! % 2], (int)told[1]!));
    }
}
