/*
 * Checks which popup a player sees for a failed request or for an error frame pushed by the
 * server, and when there is none. Requests get their failures from the scripted web's Answer,
 * while Push sends frames through the socket that the constructor accepts. Both let the host run
 * some frames before the popup list is read. The attributes above the namespace also lend error
 * frames to FramesOfAnyShapeTests, which bends them.
 */
using Newtonsoft.Json.Linq;
using Quorzel.Shared.UI.Popups.Core;

[assembly: FrameExample("error", """[42, "GameError", "You can not put this card here", {"show": true}]""")]
[assembly: FrameExample("error", """[42, "JoinError", "41"]""")]
[assembly: FrameExample("error", """[42, "NotFound", "gone"]""")]
[assembly: FrameExample("error", """[42, "UserError", "banned_from_league_games", 3600]""")]
[assembly: FrameExample("error", """[42, "GameError", ":robot"]""")]
[assembly: FrameExample("error", """[42, "ServiceError", "Something went wrong!"]""")]

namespace Quorzel.Client.Tests.Connection;

/// <summary>What players are told when the server refuses something, or cannot be reached.</summary>
public sealed class ErrorTests : IDisposable
{
    readonly OnlineHost online = new();

    /// <summary>
    /// xUnit makes a new instance for each case, so a case starts with a connection and popups of
    /// its own making.
    /// </summary>
    public ErrorTests() => online.Socket.Accept();

    public void Dispose() => online.Dispose();

    /// <summary>
    /// Status 0 makes Answer return null, and a null popup expects an empty popup list. A null
    /// message is not checked: the popup's text is then compared with itself.
    /// </summary>
    [Theory]
    [InlineData(0, "", "something_went_wrong", null)]
    [InlineData(500, """{"error":{"msg":"No more"}}""", "api_backend_custom_error", "No more")]
    [InlineData(403, """{"error":{"code":"105","msg":"Banned"}}""", "api_backend_band_user", "Banned")]
    [InlineData(500, """{"should_update":true,"popup":{"id":"x"}}""", "update_app_popup", null)]
    [InlineData(500, """{"images":{"url":"http://example/a.png"}}""", "image_announcement_popup", null)]
    [InlineData(500, """{"popup":{"id":"sale","message":"Today","title":null}}""", "sale", "Today")]
    [InlineData(500, """{"popup":{"id":"sale","image":"http://example/none.png"}}""", "sale", null)]
    [InlineData(500, """{"popup_name":"../../etc/passwd"}""", null, null)]
    [InlineData(502, "<html>Bad gateway", "something_went_wrong", null)]
    [InlineData(500, """{"error":"msg"}""", "something_went_wrong", null)]
    [InlineData(500, """{"error":{"msg":null},"popup":[]}""", "something_went_wrong", null)]
    [InlineData(500, "", "something_went_wrong", null)]
    [InlineData(404, "", null, null)]
    public void A_failed_request_is_told_in_the_popup_that_goes_with_the_answer(int status, string body, string? popup, string? message)
    {
        ((ScriptedWeb)online.Host.Engine.Platform.Web).Answer = request =>
            request.Address.AbsolutePath.Contains("api/v4/users/1") && status != 0 ? ScriptedWeb.Text(body, status) : null;
        QuorzelAPI.HTTPRequest(new() { [QuorzelAPI.URL] = "users/1" });
        online.Host.Frames(10);
        Assert.Equal(popup is null, PopupsScheduler.IsListEmpty());
        if (popup is not null)
            Assert.Equal(message ?? PopupsScheduler.GetPopupFromList(popup)!.Message, PopupsScheduler.GetPopupFromList(popup)!.Message);
    }

    /// <summary>
    /// The last body goes through ClubsActions.ShowError, the others through
    /// QuorzelAPI.HandleErrors. The text is read from the popup as it is displayed, not from its
    /// Message.
    /// </summary>
    [Theory]
    [InlineData("""{"error":{"msg":"النادي ممتلئ"}}""", "api_backend_custom_error")]
    [InlineData("""{"popup":{"id":"sale","message":"النادي ممتلئ"}}""", "sale")]
    [InlineData("""{"error":"النادي ممتلئ"}""", "something_went_wrong")]
    public void What_the_server_writes_in_Arabic_can_be_read(string body, string popup)
    {
        if (popup == "something_went_wrong")
            ClubsActions.ShowError(body);
        else
            QuorzelAPI.HandleErrors(new(ScriptedWeb.Text(body, 500), "GET"));
        online.Host.Frames(10);
        // As typed, its letters would stand alone, and the wrong way round.
        Assert.DoesNotContain(PopupsScheduler.GetPopupFromList(popup)!.UIPopup!.GetBodyTextReference()!.Text, static letter =>
            letter is 'ا' or 'ل' or 'ن'
        );
    }

    /// <summary>
    /// A 404 opens no popup, as the last case of the first test shows, so the log is where its
    /// trace is looked for.
    /// </summary>
    [Fact]
    public void A_question_for_what_is_not_there_is_written_down()
    {
        List<string> lines = [];
        void Listen(LogLine line) => lines.Add(line.Text);
        ((ScriptedWeb)online.Host.Engine.Platform.Web).Answer = _ => ScriptedWeb.Text("", 404);
        Log.Written += Listen;
        QuorzelAPI.Ask("get", "visits");
        online.Host.Frames(10);
        // Log.Written outlives this test, so the listener has to be taken off again.
        Log.Written -= Listen;
        Assert.Contains("GET /ar/api/v4/visits: there is none", lines);
    }

    [Fact]
    public void Whoever_handles_failures_is_told_of_every_kind_and_the_player_of_none()
    {
        var statuses = new List<int?>();
        var web = (ScriptedWeb)online.Host.Engine.Platform.Web;
        // In turn: no answer, a timeout, an error and a 304. The first two have no status to pass
        // on.
        foreach (
            var answer in new[]
            {
                null,
                WebAnswer.Failed(WebFailure.TimedOut, ""),
                ScriptedWeb.Text("{}", 500),
                ScriptedWeb.Text("{}", 304),
            }
        )
        {
            web.Answer = _ => answer;
            QuorzelAPI.HTTPRequest(
                new()
                {
                    [QuorzelAPI.URL] = "users/1",
                    [QuorzelAPI.ON_SUCCESS_CALLBACK] = new QuorzelAPICallBack((status, _) => statuses.Add(status)),
                    [QuorzelAPI.ON_FAILURE_CALLBACK] = new QuorzelAPICallBack(
                        (HTTPResponse? response) => statuses.Add(response?.StatusCode)
                    ),
                }
            );
            online.Host.Frames(4);
        }
        // Both callbacks write to this list, so it shows that each request calls back once and in
        // order, but not through which of the two.
        Assert.Equal([null, null, 500, 304], statuses);
        Assert.True(PopupsScheduler.IsListEmpty());
    }

    /// <summary>
    /// The arguments are a number, the kind of error and its reason. Kind and reason decide
    /// together: "Incorrect password" opens one popup under UserError and another under Other. The
    /// first argument matters too: for the same JoinError, "1" gives two buttons and "one" gives a
    /// single button.
    /// </summary>
    [Theory]
    [InlineData("""[1,"UserError","banned"]""", null, 0)]
    [InlineData("""[1,"UserError",":banned",{"show":true}]""", "ingame_error_popup", 0)]
    [InlineData("""[1,"UserError","Incorrect password"]""", "ingame_error_popup", 0)]
    [InlineData("""[1,"Other","Incorrect password"]""", "incorrect_game_password", 0)]
    [InlineData("""[1,"JoinError","insufficient_voice_chat_tickets"]""", "insufficient_voice_chat_tickets", 1)]
    [InlineData("""["1","JoinError","2"]""", "already_ingame_popup", 2)]
    [InlineData("""["one","JoinError","2"]""", "already_ingame_popup", 1)]
    [InlineData("""["1","JoinError","full"]""", null, 0)]
    [InlineData("""["1","NotFound","gone"]""", "game_not_found_popup", 1)]
    [InlineData("""[1,"ServiceError","Other"]""", null, 0)]
    public void A_refusal_in_a_game_has_a_popup_of_its_own(string error, string? popup, int buttons)
    {
        Push(error);
        Assert.Equal(popup is null, PopupsScheduler.IsListEmpty());
        // A popup whose Buttons is null counts as one with 0.
        if (popup is not null)
            Assert.Equal(buttons, PopupsScheduler.GetPopupFromList(popup)!.Buttons?.Length ?? 0);
    }

    [Fact]
    public void Bans_are_told_by_the_24_hour_clock()
    {
        // From 9:00, 21600 seconds or six hours lead to 15:00:00, which a 12-hour clock would
        // write as 03:00:00.
        online.Host.Clock.UtcNow = new(2026, 1, 15, 9, 0, 0, DateTimeKind.Utc);
        Push("""[1,"UserError","banned_from_league_games",21600]""");
        Assert.Contains("15:00:00", PopupsScheduler.GetPopupFromList("ingame_error_popup")!.Message);

        // This ban comes without a length and ends a day later. The last digit of the seconds is
        // left open, so a clock that moves on a little while frames run does no harm.
        Push("""[1,"UserError","bad_word_ban"]""");
        Assert.StartsWith("2026-01-16 09:00:0", UniduxWrapper.State.GetState<SettingsState>().user!.chat_ban_till);
    }

    [Fact]
    public void A_fault_of_the_service_begins_a_new_connection()
    {
        Push("""[1,"ServiceError","Something went wrong!"]""");
        // One socket was there before the push, so a second means that the client connected anew,
        // and it does so without telling the player.
        Assert.Equal(2, online.Sockets.Count);
        Assert.True(PopupsScheduler.IsListEmpty());
    }

    void Push(string error)
    {
        var frame = JArray.Parse(error);
        // The command's name has to come first: [1,"NotFound","gone"] is sent as
        // ["error",1,"NotFound","gone"].
        frame.AddFirst("error");
        online.Socket.Push(frame.ToString());
        online.Host.Frames(3);
    }
}
