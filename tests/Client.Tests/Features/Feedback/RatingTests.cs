/*
 * Follows the rating popup from the server's showReviewPopup command to what comes after it: the
 * store's page, the feedback form or nothing. The theory varies the threshold in the user's
 * settings and the stars given, then checks the request, the popups, the opened pages and the
 * stored mark. The other test shows that the question waits behind an open popup.
 */
using System.Text;
using FM;
using Newtonsoft.Json.Linq;
using Quorzel.Client.Tests.Shell;
using Quorzel.Shared.UI.Popups.Core;

[assembly: FrameExample("showReviewPopup", """["showReviewPopup","e1b2"]""")]

namespace Quorzel.Client.Tests.Feedback;

public class RatingTests
{
    /// <summary>
    /// The stars must reach the threshold: 3 of 3 lead to the store, 2 of 3 do not. With a
    /// threshold of 0 it still takes 5, as 4 lead to the form.
    /// </summary>
    [Theory]
    [InlineData(0, 4, "https://store.test/", "feedback_popup")]
    [InlineData(0, 5, "https://store.test/", "store")]
    [InlineData(3, 3, "https://store.test/", "store")]
    [InlineData(3, 2, "", "")]
    public void Who_is_content_is_led_to_the_store_and_others_may_say_why(int threshold, int stars, string store, string next)
    {
        using var host = new ScreensHost(isNewer: false);
        host.Arrive();
        UniduxWrapper.Dispatch(SettingsReducer.ActionCreator.MergeUserSettings(new() { min_rating_stars = threshold }));
        var (web, device) = ((ScriptedWeb)host.Engine.Platform.Web, (ScriptedDevice)host.Engine.Platform.Device);
        Publisher.Current = new() { Store = store };
        MuxReceiver.ExecCommand(["showReviewPopup", "e1b2"]);
        host.Seconds(1);
        // A choice can be changed before it is submitted: the last star clicked is the one
        // expected in the request.
        host.Click("Star5");
        host.Click($"Star{stars}");
        host.Click("Submit");
        host.Seconds(1);

        // Exactly one rating is sent whatever the stars are, also by those who are not led to the
        // store.
        Assert.Equal(
            stars,
            (int)
                JObject.Parse(
                    Encoding.UTF8.GetString(
                        Assert
                            .Single(web.Asked, request =>
                                request.Address.AbsolutePath.EndsWith("/api/v3/feedback/rating_feedback", StringComparison.Ordinal)
                            )
                            .Body!
                    )
                )["rate"]!
        );
        Assert.Null(Scenes.Find(RateBox.POPUP_ID));
        Assert.Equal(next == "feedback_popup", Scenes.Find("feedback_popup") != null);
        Assert.Equal(
            next == "store" ? ["https://store.test/store/apps/details?id=" + device.ApplicationIdentifier] : [],
            device.Opened.Select(page => page.AbsoluteUri)
        );
        // The mark is set only for those who were led to the store.
        Assert.Equal(next == "store" ? 1 : 0, GameHost.Current.Preferences.GetNumber(Prefs.RATED));
    }

    [Fact]
    public void Whoever_is_busy_with_something_else_is_asked_afterwards()
    {
        using var host = new ScreensHost(isNewer: false);
        host.Arrive();
        // Shown directly and not through the queue, so IsPopupFromQueueOnScreen stays false until
        // Escape closes this form and the queued question follows.
        PopupsScheduler.Show(new("form") { Message = "What happened?" });
        MuxReceiver.ExecCommand(["showReviewPopup", "e1b2"]);
        host.Seconds(1);
        Assert.False(PopupsScheduler.IsPopupFromQueueOnScreen());
        host.PressKey(Key.Escape);
        host.Until(PopupsScheduler.IsPopupFromQueueOnScreen, "the question");
    }
}
