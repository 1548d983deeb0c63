/*
 * Drives PopupsScheduler by clicks, keys and direct calls, and checks what stays on the screen,
 * what the list and the queue hold, and whether the button below was clicked. Show puts a popup up
 * at once, on top of others, while Enqueue lets it wait for its turn; Dismiss and Dequeue take
 * them away. Several tests wait half a second between clicks, because a press on the background
 * right after a popup has come, or on the screen right after one has gone, counts as the second of
 * a double click and is swallowed.
 */
using Quorzel.Shared.UI.Popups.Core;
using SkiaSharp;

namespace Quorzel.Client.Tests.Popups;

public sealed class PopupsSchedulerTests : PopupStage
{
    [Theory]
    [InlineData("beside", true)]
    [InlineData("CloseButton", true)]
    [InlineData("back key", true)]
    [InlineData("content", false)]
    public void Taps_close_a_popup_and_never_reach_the_screen_below(string where, bool closes)
    {
        PopupsScheduler.Show(Popup("popup"));
        Host.Seconds(1);
        if (where == "back key")
            Host.PressKey(Key.Escape);
        else
            Host.Click(
                where switch
                {
                    "beside" => Beside,
                    "content" => Scenes.Find("popup")!.Children[0],
                    _ => where,
                }
            );
        Assert.Equal(!closes, IsOnScreen("popup"));
        Assert.Equal(closes, PopupsScheduler.IsListEmpty());

        // The popup is still up here, so this click on the place of the lower button (1170 + 900 =
        // 2070) hits the background. It closes the popup without counting below, which is why the
        // later click on the button can count as the first.
        if (!closes)
            Host.Click(new System.Numerics.Vector2(540, 2070));
        Assert.Equal(0, BelowClicked);
        Host.Seconds(0.5);
        Host.Click("Below");
        Assert.Equal(1, BelowClicked);
    }

    [Fact]
    public void The_second_press_of_a_double_click_does_not_fall_through_the_popup_that_the_first_has_closed()
    {
        PopupsScheduler.Show(Popup("popup"));
        Host.Seconds(1);
        // Taken while the button is still uncovered by any content of the popup, so the same point
        // serves as background first and as button later.
        var place = Camera.WorldToScreen(Scenes.Find("Below")!.Transform.Position);
        Host.Click(place);
        Assert.True(PopupsScheduler.IsListEmpty());
        Host.Click(place);
        Assert.Equal(0, BelowClicked);
        Host.Seconds(0.5);
        Host.Click(place);
        Assert.Equal(1, BelowClicked);
    }

    [Fact]
    public void Without_a_background_the_screen_below_can_be_used()
    {
        // The default colour has an alpha of 0. With that and CloseBackground off, a click outside
        // the content neither closes the popup nor is held back by it.
        PopupsScheduler.Show(
            new BasePopup("popup")
            {
                TemplatePath = Plain,
                CloseBackground = false,
                BackgroundColor = default,
            }
        );
        Host.Click("Below");
        Assert.True(IsOnScreen("popup"));
    }

    /// <summary>
    /// Closable rules over both ways out. The back key also needs the close button, so the second
    /// row goes by code but not by key, while the third goes by both although its background is
    /// off. In the last row the content's refusal stops code and key alike.
    /// </summary>
    [Theory]
    [InlineData(false, true, true, false, false, false)]
    [InlineData(true, false, false, false, true, false)]
    [InlineData(true, false, true, false, true, true)]
    [InlineData(true, true, true, true, false, false)]
    public void A_popup_may_refuse(bool closable, bool background, bool button, bool contentStays, bool byCode, bool byBackKey)
    {
        foreach (var fromBackButton in new[] { false, true })
        {
            // The IDs must differ, since a popup that refused the first round is still up in the
            // second, and Show turns down an ID that is already there.
            var popup = new BasePopup($"popup {fromBackButton}")
            {
                TemplatePath = Plain,
                Closable = closable,
                CloseBackground = background,
                CloseButton = button,
            };
            if (contentStays)
                popup.Parameters!.Set("Stays", true);
            PopupsScheduler.Show(popup);
            if (fromBackButton)
                Host.PressKey(Key.Escape);
            else
                PopupsScheduler.Dismiss();
            Assert.Equal(fromBackButton ? byBackKey : byCode, !IsOnScreen(popup.ID));
        }
    }

    [Fact]
    public void A_press_beside_one_that_refuses_to_go_lights_the_screen_behind_it()
    {
        var popup = Popup("popup");
        popup.Parameters!.Set("Stays", true);
        PopupsScheduler.Show(popup);
        // Comes right after Show, so it counts as the second press of a double click and the
        // background keeps its colour. After the half second the same click is taken as a real
        // wish to close; the content refuses, and the background turns clear instead.
        Host.Click(Beside);
        Assert.Equal(popup.BackgroundColor, Behind());
        Host.Seconds(0.5);
        Host.Click(Beside);
        Assert.Equal((true, 0), (IsOnScreen("popup"), Behind().Alpha));

        SKColor Behind() => popup.SceneObject!.Get<Image>()!.Color;
    }

    [Fact]
    public void Dismissing_all_ends_at_one_that_refuses()
    {
        // DismissAll works from the top down: "top" goes, "forced" refuses, and "lowest" is not
        // reached although it could have been closed. The listeners are still told, once.
        var told = 0;
        PopupsScheduler.OnAllPopupsDismissed.Add(() => told++);
        PopupsScheduler.Show(Popup("lowest"));
        PopupsScheduler.Show(new BasePopup("forced") { TemplatePath = Plain, Closable = false });
        PopupsScheduler.Show(Popup("top"));
        PopupsScheduler.DismissAll();
        Assert.Equal((true, true, false, 1), (IsOnScreen("lowest"), IsOnScreen("forced"), IsOnScreen("top"), told));
    }

    [Fact]
    public void Without_a_template_nothing_covers_the_screen()
    {
        // A failed Show must leave nothing behind: no entry in the list, no action for the back
        // key and no background to catch the click.
        Assert.False(PopupsScheduler.Show(new BasePopup("unknown") { TemplatePath = "No/Such" }));
        Assert.True(PopupsScheduler.IsListEmpty());
        Assert.Null(BackButtonManager.LastAction());
        Host.Click("Below");
        Assert.Equal(1, BelowClicked);
    }

    [Fact]
    public void The_second_press_of_a_double_click_closes_nothing()
    {
        PopupsScheduler.Show(Popup("popup"));
        Host.Click(Beside);
        Assert.True(IsOnScreen("popup"));
        Host.Seconds(0.5);
        Host.Click(Beside);
        Assert.False(IsOnScreen("popup"));
    }

    [Fact]
    public void A_popup_whose_content_fails_can_still_be_closed()
    {
        // The exception from Load is reported as an error, which the host has to expect
        // beforehand. Show still answers true and keeps the popup in its list, as the refusal of a
        // second one with the same ID proves.
        Host.ExpectError("no luck");
        var popup = Popup("popup");
        popup.Parameters!.Set("OnLoad", (Action)(() => throw new InvalidOperationException("no luck")));
        Assert.True(PopupsScheduler.Show(popup));
        Assert.False(PopupsScheduler.Show(Popup("popup")));
        Host.Seconds(0.5);
        Host.Click(Beside);
        Assert.False(IsOnScreen("popup"));
    }

    [Fact]
    public void Queued_popups_come_one_by_one_and_pass_those_that_wait()
    {
        // Snoozed on the scene that is active now, so it stays in the queue while later ones
        // overtake it. It is also why the queue is not empty at the end.
        PopupsScheduler.Enqueue(Queued("waiting", OurSceneManager.GetActiveScene()));
        PopupsScheduler.Enqueue(Queued("first"));
        PopupsScheduler.Enqueue(Queued("second"));
        Assert.Equal((false, true, false), (IsOnScreen("waiting"), IsOnScreen("first"), IsOnScreen("second")));
        Host.Seconds(0.5);
        Host.Click(Beside);
        Assert.Equal((false, false, true), (IsOnScreen("waiting"), IsOnScreen("first"), IsOnScreen("second")));
        // Needs no half second first: the close button obeys at once, unlike the background.
        Host.Click("CloseButton");
        Assert.Equal((false, false), (IsOnScreen("second"), PopupsScheduler.IsQueueEmpty()));
    }

    [Fact]
    public void A_queued_popup_without_a_template_gives_way()
    {
        PopupsScheduler.Enqueue(Queued("first"));
        PopupsScheduler.Enqueue(
            new BasePopup("unknown")
            {
                TemplatePath = "No/Such",
                SnoozeOptions = new() { Cached = true, ScenesToSnooze = [] },
            }
        );
        PopupsScheduler.Enqueue(Queued("last"));
        Host.Click("CloseButton");
        Assert.True(IsOnScreen("last"));
        Assert.False(PopupsScheduler.QueueContainsPopup("unknown"));
        Assert.Empty(StorageHelper.ES3_Load<object[]>(StorageHelper.SnoozablePopups, []));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_queue_may_be_changed_while_one_of_it_goes(bool clears)
    {
        var first = Queued("first");
        first.DismissAnimation = new(PopupAnimation.PopupAnimationTween.None);
        // Changes the queue from inside the dismissal of its own popup. The inner Dequeue must not
        // take "next" away, nor may the outer one do so afterwards: "next" has to be on the screen
        // until the last Dequeue of the test.
        first.Parameters!.Set("OnDismissed", () =>
        {
            if (clears)
                PopupsScheduler.ClearQueue();
            PopupsScheduler.Enqueue(Queued("next"));
            PopupsScheduler.Dequeue();
        });
        PopupsScheduler.Enqueue(first);
        PopupsScheduler.Dequeue();
        Assert.Equal((false, true), (IsOnScreen("first"), IsOnScreen("next")));
        PopupsScheduler.Dequeue();
        Assert.Equal((false, true), (IsOnScreen("next"), PopupsScheduler.IsQueueEmpty()));
    }

    [Fact]
    public void The_mark_of_the_keys_doesnt_shine_through_a_popup()
    {
        // Tab brings up the mark. It has to be gone while a popup is open and come back without
        // another key once the popup is dismissed.
        Host.PressKey(Key.Tab);
        Assert.NotNull(Scenes.Find("KeyboardMark"));
        PopupsScheduler.Show(Popup("a"));
        Host.Frames(2);
        Assert.Null(Scenes.Find("KeyboardMark"));
        PopupsScheduler.Dismiss();
        Host.Frames(2);
        Assert.NotNull(Scenes.Find("KeyboardMark"));
    }
}
