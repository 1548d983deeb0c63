/*
 * Checks how the engine answers its window and its clock: pausing, focus, closing, fixed steps,
 * resizing and hiding. Tests raise window events, which the host handles in the frames it runs
 * next, and then look at the listener, the engine or the pixels. The listener is placed in the
 * scene before each test and writes down what it is told. Time moves by the host's clock, so the
 * counts of steps are exact.
 */
using System.Numerics;
using SkiaSharp;

namespace Quorzel.Engine.Tests;

public class HostTests : IDisposable
{
    sealed class Listener : Component
    {
        /// <summary>
        /// Keeps the calls in the order they came, so a test can check order and repetition
        /// together.
        /// </summary>
        public readonly List<string> Diary = [];
        public int FixedSteps;

        protected override void FixedStep() => FixedSteps++;

        protected override void WhenPaused(bool paused) => Diary.Add(paused ? "paused" : "resumed");

        protected override void WhenFocusChanged(bool focused) => Diary.Add(focused ? "focused" : "left");

        protected override void WhenQuitting() => Diary.Add("quits");

        protected override void WhenDestroyed() => Diary.Add("destroyed");
    }

    /// <summary>Shows another panel while the window is wide.</summary>
    sealed class WidePanel : Component
    {
        /// <summary>
        /// Null while the window is not wider than high.
        /// </summary>
        SceneObject? panel;

        protected override void WhenResized()
        {
            // The old panel goes first, so two wide shapes in a row would not leave two panels.
            // Objects are destroyed and placed here from within the engine's own resize call.
            panel.OrNull()?.DestroyNow();
            panel = Screen.Size.X > Screen.Size.Y ? Scenes.Place(new SceneObject("Wide") { Components = { new Canvas() } }) : null;
        }
    }

    readonly TestHost host = new(100, 200);
    readonly Listener listener = new();

    /// <summary>
    /// The host is made by a field initialiser and so is there before anything is placed.
    /// </summary>
    public HostTests() => Scenes.Place(new SceneObject("listener") { Components = { listener } });

    public void Dispose() => host.Dispose();

    [Fact]
    public void Pause_focus_and_quit_are_told_apart_and_once()
    {
        // The window starts out focused and shown, so these two events bring no news and the diary
        // must stay empty.
        host.Window.Raise(new WindowEvent.FocusGained());
        host.Window.Raise(new WindowEvent.Shown());
        host.Frames();
        Assert.Empty(listener.Diary);

        // The second Hidden repeats the first and must add no second "paused".
        WindowEvent[] events =
        [
            new WindowEvent.FocusLost(),
            new WindowEvent.Hidden(),
            new WindowEvent.Hidden(),
            new WindowEvent.Shown(),
            new WindowEvent.FocusGained(),
            new WindowEvent.CloseRequested(),
        ];
        foreach (var item in events)
            host.Window.Raise(item);
        host.Frames();
        // Closing writes "quits"; disposing of the engine then destroys the objects, which adds
        // "destroyed" at the end.
        host.Engine.Dispose();
        Assert.Equal(["left", "paused", "resumed", "focused", "quits", "destroyed"], listener.Diary);
    }

    [Fact]
    public void Preferences_are_on_disk_once_another_program_is_in_use()
    {
        host.Engine.Preferences.Set("language", "ar");
        // Nobody calls Save here: losing the focus has to do it.
        host.Window.Raise(new WindowEvent.FocusLost());
        host.Frames();
        Assert.Equal("ar", new Preferences(host.Engine.Platform.Data).GetText("language"));
    }

    [Fact]
    public void Whoever_keeps_the_window_open_is_asked_at_each_press_of_its_button()
    {
        var asked = 0;
        // True just for the first question, so the first press leaves the window open and the
        // second closes it.
        host.Engine.KeepsOpen = () => ++asked == 1;
        host.Window.Raise(new WindowEvent.CloseRequested());
        host.Frames();
        Assert.False(host.Engine.IsQuitting);
        host.Window.Raise(new WindowEvent.CloseRequested());
        host.Frames();
        Assert.True(host.Engine.IsQuitting);
    }

    [Fact]
    public void Fixed_steps_follow_game_time()
    {
        host.Seconds(1);
        // Fifty steps in a second make a step 0.02 seconds long.
        Assert.Equal(50, listener.FixedSteps);
        // The frame that follows adds its own FrameTime, so 0.1 seconds pass in all, which is 5
        // more steps.
        host.Clock.Advance(0.1 - TestHost.FrameTime);
        host.Frames();
        Assert.Equal(55, listener.FixedSteps);
        // With a scale of 0 the clock runs on but game time stands still, so no step is due.
        Time.Scale = 0;
        host.Seconds(1);
        Assert.Equal(55, listener.FixedSteps);
    }

    [Fact]
    public void The_window_may_change_its_shape_and_hide_while_things_move()
    {
        // WidePanel places and destroys a canvas during a resize, with the canvas "Last" in the
        // scene as well.
        Scenes.Place(new SceneObject("Screen") { Components = { new Canvas(), new CanvasScaler(), new WidePanel() } });
        Scenes.Place(new SceneObject("Last") { Components = { new Canvas() } });
        var card = Scenes
            .Place(
                new SceneObject("card")
                {
                    Components =
                    {
                        new SpriteRenderer { Sprite = Sprite.White, Size = new(1) },
                    },
                }
            )
            .Transform;
        card.MoveTo(new Vector3(3, 0, 0), 1).Ease(Ease.Linear);
        foreach (var size in new SKSizeI[] { new(300, 100), new(90, 220), new(260, 130) })
        {
            host.Frames(5);
            host.Window.Resize(size);
            host.Frames(5);
            Assert.Equal(size.Width > size.Height, Scenes.Find("Wide") != null);
            // The moving card may have passed the right edge of a narrow window. Then the last
            // column is read instead and must be black, which also keeps the reading inside the
            // window.
            var at = Camera.WorldToScreen(card.Position);
            Assert.Equal(
                at.X < size.Width ? SKColors.White : SKColors.Black,
                host.Window.PixelAt((int)Math.Min(at.X, size.Width - 1), size.Height / 2)
            );
        }
        host.Window.Raise(new WindowEvent.Hidden());
        host.Frames();
        var presented = host.Window.Presented;
        host.Seconds(1);
        // The card reaches its goal of 3 while nothing is presented: hiding stops the drawing, not
        // the movement.
        Assert.Equal((presented, 3f), (host.Window.Presented, card.Position.X));
        host.Window.Raise(new WindowEvent.Shown());
        host.Frames();
        var place = Camera.WorldToScreen(card.Position);
        // The last size was 260 by 130, so 65 is the middle row.
        Assert.Equal(SKColors.White, host.Window.PixelAt((int)place.X, 65));
    }
}
