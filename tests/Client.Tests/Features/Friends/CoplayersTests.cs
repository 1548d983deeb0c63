/*
 * Tests the list of coplayers from both sides: what the server pushes and what the player asks
 * for. Push hands a coplayers command to MuxReceiver as if it had arrived, and Answer scripts the
 * web's replies to changes of relation and to searches. The outcome is read from the friends and
 * chat state, the popups or the recorded requests. Each test has its own OnlineHost, whose socket
 * is accepted in the constructor before anything else runs.
 */
using Newtonsoft.Json.Linq;
using Quorzel.Client.Tests.Connection;
using Quorzel.Shared.UI.Popups.Core;

[assembly: FrameExample(
    "coplayers",
    """[[[7, "Huda", "x", null, 1, 0, null, "{}", 1700000000000, true, ""], [8, "Omar", "x", null, 4, 0, null, "{}", 1700000000000, false, null]]]"""
)]
[assembly: FrameExample(
    "coplayers",
    """[[{"id": 7, "avatar": "x", "login": "Huda", "featurebits": 0, "active_custom_items": "{}", "relation": 1, "online": true, "subscription_tier": ""}]]"""
)]
[assembly: FrameExample("update_gift_road_progress", """[{"points": 5, "play_notch_animation": "True"}]""")]
[assembly: FrameExample("claim_gift_road_milestones", """[{"claimed_milestones": [1, 2]}]""")]
[assembly: FrameExample("gift_road_details", """[{"ends_in": 60, "user_points": 4, "milestones": [{"id": 1, "points_needed": 10}]}]""")]

namespace Quorzel.Client.Tests.Friends;

public sealed class CoplayersTests : IDisposable
{
    /// <summary>
    /// Values of the relation field. Only someone who is Waiting adds to RequestsCount.
    /// </summary>
    const int Friend = 1,
        Waiting = 4,
        Blocked = 5;

    readonly OnlineHost online = new();

    public CoplayersTests() => online.Socket.Accept();

    public void Dispose() => online.Dispose();

    static FriendsState Slice => UniduxWrapper.State.GetState<FriendsState>();

    ScriptedWeb Web => (ScriptedWeb)online.Host.Engine.Platform.Web;

    /// <summary>From its first frame on the test runs on the engine's thread.</summary>
    void Answer(Func<WebRequest, WebAnswer> answer)
    {
        Web.Answer = answer;
        online.Host.Frames();
    }

    /// <summary>
    /// A person in the array form, whose place 8 holds the time of creation. It is 1000 + id, so
    /// player 7 can be recognised later by 1007.
    /// </summary>
    static JArray Person(long id, int relation) => [id, "P" + id, "", null!, relation, 0, null!, "{}", 1_000 + id, true, ""];

    static void Push(params JToken[] people) => MuxReceiver.ExecCommand(["coplayers", new JArray(people)]);

    /// <summary>
    /// Each pair is an id and a relation. A conversation goes when a friend is missing from the new
    /// list or has another relation in it, as when 7 turns from 1 to 6, and stays when nothing has
    /// changed.
    /// </summary>
    [Theory]
    [InlineData("[7,1] [8,5]", "[7,1]", null)]
    [InlineData("[7,1] [8,1]", "[7,1]", "f_8,1001")]
    [InlineData("[7,1] [8,5]", "[7,6] [8,5]", "f_7,1001")]
    [InlineData("[7,1] [8,5]", "[7,1] [8,5]", null)]
    public void The_conversation_with_a_lost_friend_goes(string before, string now, string? lost)
    {
        static JToken[] Read(string people) =>
            [.. people.Split(' ').Select(JArray.Parse).Select(person => Person((long)person[0], (int)person[1]))];
        Push(Read(before));
        // The messages are stored between the two lists, so only the second list can remove them.
        foreach (var id in (long[])[7, 8])
            UniduxWrapper.Dispatch(ChatReducer.ActionCreator.UpdateChat($"f_{id},1001", new() { message_id = "m" + id, date = "1" }));
        Push(Read(now));
        var gone = ((long[])[7, 8])
            .Select(id => $"f_{id},1001")
            .Where(channel => !UniduxWrapper.State.GetState<ChatState>().lastMessages.ContainsKey(channel));
        // The first row has null for the lost friend, since 8 was blocked and no friend, but his
        // conversation is still expected to go as he is missing from the new list. It is told from
        // the last row by the text of now.
        Assert.Equal(
            lost is null && now == "[7,1]" ? ["f_8,1001"]
                : lost is null ? []
                : [lost],
            gone
        );
        // One call for each of the two lists, in each row.
        Assert.Equal(2, OnlineHost.CallsOf(online.Socket).Count(call => call == "symposium/get_one_to_one_channels_last_messages"));
    }

    [Fact]
    public void Who_has_changed_keeps_the_time_and_a_new_request_is_of_now()
    {
        Push(Person(7, Friend));
        // The object form carries no time. Player 7 therefore keeps the 1007 of the first list,
        // while 9, who was unknown, gets the current time to within a second.
        static JObject Changed(long id, int relation) =>
            new()
            {
                ["id"] = id,
                ["login"] = "P",
                ["avatar"] = "",
                ["featurebits"] = 0,
                ["active_custom_items"] = "{}",
                ["relation"] = relation,
                ["online"] = false,
                ["subscription_tier"] = "",
            };
        Push(Changed(7, Friend), Changed(9, Waiting));
        Assert.Equal(1_007, CoplayersHelper.GetCoplayer(7)!.created_at);
        Assert.Equal(Time.UtcNow, DateTime.UnixEpoch.AddMilliseconds(CoplayersHelper.GetCoplayer(9)!.created_at), TimeSpan.FromSeconds(1));
        Assert.Equal(1, Slice.RequestsCount);
    }

    [Fact]
    public void A_relation_is_asked_for_once_and_a_refusal_is_told()
    {
        Answer(_ => ScriptedWeb.Text("""{"error": "Too many friends"}""", 409));
        // Both calls come before any frame in which an answer could arrive, so the second finds
        // the same request under way and sends nothing. Blocking is another state and goes out at
        // once: state 3 is sent once, then 5.
        CoplayersHelper.AddCoplayer(7);
        CoplayersHelper.AddCoplayer(7);
        // Another change of mind need not wait for the answer.
        CoplayersHelper.BlockCoplayer(7);
        online.Host.Until(() => PopupsScheduler.ContainsPopup("coplayers_error"), "the refusal");
        Assert.Equal("Too many friends", PopupsScheduler.GetPopupFromList("coplayers_error")!.Message);
        var asked = Web
            .Asked.Where(request => request.Address.AbsolutePath.EndsWith("coplayers/transition", StringComparison.Ordinal))
            .Select(request => System.Text.Encoding.UTF8.GetString(request.Body!));
        Assert.Equal(["""{"id":"7","state":3}""", """{"id":"7","state":5}"""], asked);
    }

    [Fact]
    public void Only_the_last_search_is_answered_and_never_with_the_player()
    {
        // The reply depends on the name in the body. The id 5000000000 does not fit into 32 bits,
        // and 1001 is the player himself.
        Answer(request =>
            ScriptedWeb.Text(
                System.Text.Encoding.UTF8.GetString(request.Body!).Contains("huda", StringComparison.Ordinal)
                    ? """[[5000000000, "Huda", "x", null, 0, "{}", 0, ""], [1001, "Me", "x", null, 0, "{}", 0, ""]]"""
                    : """[[2, "Omar", "x", null, 0, "{}", 0, ""]]"""
            )
        );
        var answers = new List<string>();
        void Search(string name) =>
            FriendsActions.GetQuorzelUsers(name, [new() { Id = 3 }], found =>
                answers.Add(string.Join(' ', found.Select(player => player.Id)))
            );
        Search("om");
        Search("omar");
        Search("huda");
        online.Host.Until(() => answers.Count == 2, "the answer");
        // A few more frames give a late third answer the chance to show itself.
        online.Host.Frames(5);
        // Three searches bring two answers, an empty one and that of the last. In the latter the
        // given player 3 stands before the one found, 1001 is left out, and Omar's 2 appears
        // nowhere.
        Assert.Equal(["", "3 5000000000"], answers);
    }
}
