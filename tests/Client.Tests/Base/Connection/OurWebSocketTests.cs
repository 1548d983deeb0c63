/*
 * Checks the client's side of the socket protocol without a network: a test accepts, refuses,
 * drops or pushes on a ScriptedSocket and then looks at the frames sent or the state that changed.
 * The cases cover the order of the first frames, the queue of calls made while offline, the choice
 * of address, and the handling of incoming frames. Time moves only through online.Host, so each
 * wait for a reconnection must exceed the 3 s retry delay set in OnlineHost.
 */
using Newtonsoft.Json.Linq;
using Quorzel.Shared.SharedReducers;

[assembly: FrameExample(
    "runEngineCommands",
    """[42, {"cmds": [["change", ["hs", "scores", 1], 5], ["move", 1], ["playAnimation", {}]]}]"""
)]

namespace Quorzel.Client.Tests.Connection;

public class OurWebSocketTests
{
    /// <summary>
    /// Five calls go in and four come out: the second mark_seen 7, right behind its twin, is
    /// dropped, while play_now 0, repeated with other calls in between, goes out twice.
    /// Authentication has to be first, at Sent[0], with the queue behind it at 1 to 4 and the
    /// client's own opening calls from 5 on.
    /// </summary>
    [Fact]
    public void A_connection_begins_with_who_it_is_for_and_then_says_what_has_waited()
    {
        using var online = new OnlineHost();
        Send("engine", "play_now", 0);
        Send("symposium", "mark_seen", 7);
        Send("symposium", "mark_seen", 7);
        Send("symposium", "mark_seen", 8);
        Send("engine", "play_now", 0);
        online.Socket.Accept();

        Assert.Equal(
            """["self","authenticate",["the-session-value",{"user_agent":"Quorzel-mobile android 1.0.0 main","locale":"ar"}],"m2"]""",
            online.Socket.Sent[0]
        );
        Assert.Equal(
            [
                """["engine","play_now",[0],"m2"]""",
                """["symposium","mark_seen",[7],"m2"]""",
                """["symposium","mark_seen",[8],"m2"]""",
                """["engine","play_now",[0],"m2"]""",
            ],
            online.Socket.Sent[1..5]
        );
        string[] always = ["symposium/init_symposium", "web/fetch_user_parties", "engine/current_game", "location/set_location"];
        Assert.Equal([.. always, "web/after_load_user_actions"], OnlineHost.CallsOf(online.Socket)[5..]);

        // Only the first connection of an account sets the day's work going.
        online.Socket.Drop();
        online.Host.Seconds(3.1);
        online.Socket.Accept();
        Assert.Equal(["self/authenticate", .. always], OnlineHost.CallsOf(online.Socket));
    }

    [Fact]
    public void Addresses_take_turns_and_one_that_hangs_is_given_its_time()
    {
        using var online = new OnlineHost();
        // The first socket is neither accepted nor refused. With 6 s of timeout and 3 s of retry,
        // there is still one socket at 8.9 s and a second at 9.1 s.
        online.Host.Seconds(8.9);
        Assert.Single(online.Sockets);
        online.Host.Seconds(0.2);
        Assert.Equal(2, online.Sockets.Count);
        for (var i = 0; i < 3; i++)
        {
            online.Socket.Refuse("nobody there");
            online.Host.Seconds(3.05);
        }
        // Two sockets from the hanging start and three from the refusals make five, so the list of
        // three addresses has wrapped round to its second entry.
        Assert.Equal(["first", "second", "third", "first", "second"], online.Sockets.Select(socket => socket.Request.Address.Host));
    }

    [Fact]
    public void The_server_may_name_its_addresses_later()
    {
        using var online = new OnlineHost();
        var addresses = UniduxWrapper.State.GetState<SettingsState>().consts!.app_consts!.ws_urls!;
        // A copy, because Clear empties the very list that the state holds.
        string[] known = [.. addresses];
        addresses.Clear();
        OnlineHost.Connection.ResetWebSocket();
        online.Host.Seconds(10);
        Assert.Single(online.Sockets);

        addresses.AddRange(known);
        // No reset is needed here: the client keeps retrying while the list is empty and reads it
        // afresh each time.
        online.Host.Seconds(3.05);
        online.Socket.Accept();
        Assert.True(OnlineHost.Connection.IsOpen);
    }

    [Fact]
    public void A_connection_that_was_replaced_has_no_say_any_more()
    {
        using var online = new OnlineHost();
        // Kept before the reset, after which online.Socket means the replacement.
        var late = online.Socket;
        OnlineHost.Connection.ResetWebSocket();
        Send("engine", "play_now", 0);
        late.Accept();
        late.Push(OnlineHost.Grant(99));
        online.Host.Frames(2);
        Assert.Empty(late.Sent);
        Assert.NotEqual(99, OnlineHost.Tokens);

        online.Socket.Accept();
        Assert.Contains("engine/play_now", OnlineHost.CallsOf(online.Socket));
        Assert.Single(OnlineHost.CallsOf(online.Socket), "self/authenticate");
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void What_one_account_left_unsent_never_goes_out_for_the_next(bool throughLogout)
    {
        using var online = new OnlineHost();
        Send("engine", "play_now", 0);
        if (throughLogout)
            OurWebSocket.firstTime = true;
        else
            StorageHelper.WriteStorage(StorageHelper.UserId, "1002");
        online.Socket.Accept();
        Assert.DoesNotContain("engine/play_now", OnlineHost.CallsOf(online.Socket));
    }

    /// <summary>
    /// A request for a table is remembered beyond the socket it left through. Two reconnections in
    /// a row each repeat it exactly once, and an error from the server counts as an answer that
    /// ends the repeating.
    /// </summary>
    [Fact]
    public void A_table_is_asked_for_again_on_each_new_connection_until_there_is_an_answer()
    {
        using var online = new OnlineHost();
        online.Socket.Accept();
        RegularGamesActions.PlayNow("Vavader", null);
        for (var i = 0; i < 2; i++)
        {
            Reconnect();
            Assert.Single(OnlineHost.CallsOf(online.Socket), "engine/play_now");
        }

        online.Socket.Push("""["error",0,"UserError","You cannot join this game"]""");
        online.Host.Frames(2);
        Reconnect();
        Assert.DoesNotContain("engine/play_now", OnlineHost.CallsOf(online.Socket));

        void Reconnect()
        {
            online.Socket.Drop();
            online.Host.Seconds(3.1);
            online.Socket.Accept();
        }
    }

    /// <summary>
    /// The counterpart of the account test: a changed session key alone does not mean another
    /// player, so the queue is kept.
    /// </summary>
    [Fact]
    public void What_waits_still_goes_out_when_the_server_has_renewed_the_session()
    {
        using var online = new OnlineHost();
        Send("engine", "play_now", 0);
        StorageHelper.WriteStorage(StorageHelper.SessionKey, "renewed");
        online.Socket.Accept();
        Assert.Contains("engine/play_now", OnlineHost.CallsOf(online.Socket));
    }

    /// <summary>
    /// A grant sets the tokens and does not add to them, so the final value tells the order: 20
    /// means that the second frame was handled last, and the reverse order would leave 10.
    /// </summary>
    [Fact]
    public void Frames_wait_for_a_change_of_screen_and_keep_their_order()
    {
        using var online = new OnlineHost();
        online.Socket.Accept();
        UniduxWrapper.Dispatch(SharedReducer.ActionType.SetSceneManagerLoadingState, true);
        online.Socket.Push(OnlineHost.Grant(10));
        online.Socket.Push(OnlineHost.Grant(20));
        online.Host.Seconds(1);
        Assert.Equal(5, OnlineHost.Tokens);

        UniduxWrapper.Dispatch(SharedReducer.ActionType.SetSceneManagerLoadingState, false);
        online.Host.Frames(2);
        Assert.Equal(20, OnlineHost.Tokens);
    }

    /// <summary>
    /// The entry takes its id from the frame, 42, and not the 1 inside the data. The batch turns
    /// scores [1,2] into [1,5] and adds round, while the move leaves no trace. The batch for game
    /// 43 must not touch the entry, so round stays "last".
    /// </summary>
    [Fact]
    public void A_batch_for_the_players_game_changes_its_entry_while_the_table_is_closed_and_its_end_takes_it_away()
    {
        using var online = new OnlineHost();
        online.Socket.Accept();
        online.Socket.Push("""["currentGame","42",{"id":1,"hs":{"scores":[1,2]}}]""");
        online.Socket.Push(
            """["runEngineCommands","42",{"cmds":[["change",["hs","scores",1],5],["move",1],["change",["hs","round"],"last"]]}]"""
        );
        online.Socket.Push("""["runEngineCommands",43,{"cmds":[["change",["hs","round"],"other"]]}]""");
        online.Host.Frames(2);
        Assert.True(
            JToken.DeepEquals(
                JToken.Parse("""{"id":42,"hs":{"scores":[1,5],"round":"last"}}"""),
                UniduxWrapper.State.GetState<GameListState>().currentGame
            )
        );
        // A change of state to after_hands marks the end of the game, and the entry is removed.
        online.Socket.Push("""["runEngineCommands","42",{"cmds":[["change",["state"],"after_hands"]]}]""");
        online.Host.Frames(2);
        Assert.NotEqual(42, (long?)UniduxWrapper.State.GetState<GameListState>().currentGame?["id"]);
    }

    static void Send(string service, string name, int argument) => OnlineHost.Connection.Send(service, name, [argument]);
}
