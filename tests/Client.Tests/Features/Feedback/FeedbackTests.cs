/*
 * Covers the feedback form, the request for a rating and the survey, with a scripted web in place
 * of a server. Web.Answer decides the reply to a request and Web.Asked keeps what was sent, from
 * which SentTo reads the bodies. The rating tests set the stored preferences first and then place
 * a RateBox, whose decision shows in the popup queue.
 */
using FM;
using Newtonsoft.Json.Linq;
using Quorzel.Client.Tests.Popups;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Client.Tests.Feedback;

public sealed class FeedbackTests : PopupStage
{
    ScriptedWeb Web => (ScriptedWeb)Host.Engine.Platform.Web;

    /// <summary>
    /// Matches by the end of the path, so a short ending may cover several addresses. Each matching
    /// request must have a JSON body, or parsing throws.
    /// </summary>
    List<JObject> SentTo(string path) =>
        [
            .. Web
                .Asked.Where(request => request.Address.AbsolutePath.EndsWith(path, StringComparison.Ordinal))
                .Select(request => JObject.Parse(System.Text.Encoding.UTF8.GetString(request.Body!))),
        ];

    /// <summary>
    /// The id 7 comes back in the survey's address, users/7/net_promoter_score.
    /// </summary>
    static void SignIn(UserSettings? settings = null) =>
        UniduxWrapper.Dispatch(
            SettingsReducer.ActionCreator.UpdateUser(
                new()
                {
                    user = new() { id = 7 },
                    user_settings = settings ?? new(),
                }
            )
        );

    [Fact]
    public void An_opinion_is_sent_once_and_stays_in_the_form_until_it_has_arrived()
    {
        // A popup queued earlier keeps the form off the screen until it is dequeued.
        PopupsScheduler.Enqueue(Queued("before"));
        FeedbackHelper.ShowFeedBackPopUp(FeedbackHelper.Categories.RadioFeedback, "song");
        Assert.False(IsOnScreen("feedback_popup"));
        PopupsScheduler.Dequeue();
        Host.Seconds(1);

        // With neither a face nor a word given, pressing the button sends nothing, even after four
        // seconds.
        Host.Click("Submit");
        Host.Seconds(4);
        Assert.Empty(SentTo("feedback"));

        Host.Click("Feedback");
        Host.Type("More songs!");
        // No answer has been scripted yet, so this attempt fails; the form has to keep the text
        // for the later ones.
        Host.Click("Submit");
        Assert.True(IsOnScreen("feedback_fails"));
        PopupsScheduler.Dismiss("feedback_fails");
        Host.Frames(2);
        Host.Click("Submit");
        Host.Seconds(4);
        Web.Answer = _ => ScriptedWeb.Text("{}");
        Host.Click("Face1");
        Host.Click("Face4");
        Host.Click("Submit");
        Assert.True(IsOnScreen("feedback_done"));
        Assert.False(IsOnScreen("feedback_popup"));

        // -1 stands for no face chosen, and of Face1 and Face4 the later click counts. Two presses
        // came before any face, yet only one -1 is expected, so one of them sent nothing.
        Assert.Equal([-1, 4], SentTo("/api/v3/feedback/feedback").Select(sent => (int)sent["sentiment"]!));
        var opinion = SentTo("feedback")[^1];
        Assert.Equal(
            ("RadioFeedback", "song", "More songs!", ""),
            ((string?)opinion["category"], (string?)opinion["sub_category"], (string?)opinion["feedback"], (string?)opinion["mob_number"])
        );
    }

    [Fact]
    public void A_rating_is_asked_for_after_the_first_win_and_again_once_the_game_is_known()
    {
        SignIn();
        // Installed this very second, in Unix seconds, so the three days are not over and
        // ShouldShowRating is false. The first win asks nevertheless; a second win does not, even
        // though the queue was cleared.
        GameHost.Current.Preferences.Set("installTime", new DateTimeOffset(Time.UtcNow).ToUnixTimeSeconds().ToString());
        Scenes.Place(new SceneObject("RateBox") { Components = { new RateBox { installDays = 3 } } });
        Host.Frames(2);
        Assert.False(RateBox.ShouldShowRating());
        RateBox.NoteWin();
        Assert.True(PopupsScheduler.QueueContainsPopup(RateBox.POPUP_ID));
        PopupsScheduler.ClearQueue();
        RateBox.NoteWin();
        Assert.False(PopupsScheduler.QueueContainsPopup(RateBox.POPUP_ID));

        // 1000 seconds after the epoch is far more than three days ago, so now the age alone is
        // enough, until a rating is noted.
        GameHost.Current.Preferences.Set("installTime", "1000");
        Assert.True(RateBox.ShouldShowRating());
        RateBox.NoteRated();
        Assert.False(RateBox.ShouldShowRating());
    }

    [Theory]
    [InlineData(30, false)]
    [InlineData(60, true)]
    public void Later_holds_for_a_while(int minutes, bool asksAgain)
    {
        GameHost.Current.Preferences.Set(Prefs.POSTPONED, 1);
        // Held in whole seconds of local time, counted from the ticks. With a cooldown of 60
        // minutes, 30 minutes ago still holds the question back, while exactly 60 lets it come
        // again.
        GameHost.Current.Preferences.Set(Prefs.POSTPONE_TIME, (Time.Now.Ticks / TimeSpan.TicksPerSecond - minutes * 60).ToString());
        Scenes.Place(
            new SceneObject("RateBox")
            {
                Components =
                {
                    new RateBox { displayOnLaunch = true, postponeCooldownInMinutes = 60 },
                },
            }
        );
        Host.Seconds(0.5);
        Assert.Equal(asksAgain, PopupsScheduler.QueueContainsPopup(RateBox.POPUP_ID));
    }

    [Fact]
    public void The_survey_takes_one_score_and_a_word_more()
    {
        SignIn(new() { show_nps = true });
        // The first sending is to fail, to show that the score and the text outlast an error.
        Web.Answer = _ => ScriptedWeb.Text("", 500);
        PopupsScheduler.Show(
            new BasePopup("nps_popup")
            {
                TemplatePath = "NPSPopup",
                CloseBackground = false,
                CloseButton = false,
            }
        );
        Host.Seconds(1);
        // Being shown is enough to clear the flag; nothing has been sent by then.
        Assert.False(SignedIn.Settings!.show_nps);
        Host.Click("Submit");
        // The second score replaces the first, so 9 is sent. The blanks around the suggestion are
        // cut off as well.
        Host.Click("3");
        Host.Click("9");
        Host.Click("Suggestion");
        Host.Type(" Chess ");
        Host.Click("Submit");
        Assert.True(IsOnScreen("nps_popup") && IsOnScreen("something_went_wrong"));
        PopupsScheduler.Dismiss("something_went_wrong");
        Host.Seconds(1);
        Web.Answer = _ => ScriptedWeb.Text("{}");
        Host.Click("Submit");
        Assert.True(IsOnScreen("thanks_for_submitting_NPS"));
        Assert.False(IsOnScreen("nps_popup"));
        Assert.All(SentTo("users/7/net_promoter_score"), sent =>
            Assert.Equal((9, "Chess"), ((int)sent["score"]!, (string?)sent["suggestion"]))
        );
        // One request failed and one succeeded, so the press without a score sent nothing. The
        // count also matters because Assert.All passes on an empty list.
        Assert.Equal(2, Web.Asked.Count);
    }
}
