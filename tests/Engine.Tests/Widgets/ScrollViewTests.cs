/*
 * Scrolls a content of 2000 in a view of 500 by drag, wheel, velocity, bar and direct setting, and
 * checks where it ends up. The content hangs from the view's top edge, so Scrolled is 0 at the top
 * and grows to 1500 at the bottom, while VerticalPosition runs from 1 down to 0. A test puts its
 * own parts into the content or panel made by the constructor and lets frames run before it reads
 * the result.
 */
using System.Numerics;
using SkiaSharp;

namespace Quorzel.Engine.Tests;

public class ScrollViewTests : IDisposable
{
    readonly TestHost host = new(400, 600) { RealPatience = 0 };
    readonly SceneObject content = new("Content")
    {
        Transform =
        {
            Size = new(300, 2000),
            Pivot = new(0.5f, 1),
            AnchorMin = new(0.5f, 1),
            AnchorMax = new(0.5f, 1),
        },
    };
    readonly ScrollView view = new();
    readonly SceneObject panel;

    public ScrollViewTests()
    {
        view.Content = content.Transform;
        panel = new SceneObject("View")
        {
            Transform = { Size = new(300, 500) },
            Components = { new Image(), view },
            Children = { content },
        };
        Scenes.Place(new SceneObject("Screen") { Components = { new Canvas() }, Children = { panel } });
    }

    public void Dispose() => host.Dispose();

    float Scrolled => content.Transform.AnchoredPosition.Y;

    /// <summary>
    /// Leaves the pointer down, so the caller has to release it. Dividing by 0.9 makes the nine
    /// steps that count add up to the distance asked for.
    /// </summary>
    void DragAndHold(float x, float y)
    {
        host.Press(panel);
        // The first of ten steps only begins the drag.
        host.DragBy(x / 0.9f, y / 0.9f);
        host.Seconds(0.5);
    }

    [Fact]
    public void A_drag_that_starts_on_a_button_scrolls_and_clicks_nothing()
    {
        var clicks = 0;
        content.Children.Add(
            new SceneObject("Button")
            {
                Transform =
                {
                    Size = new(100, 100),
                    AnchorMin = new(0.5f, 1),
                    AnchorMax = new(0.5f, 1),
                    AnchoredPosition = new(0, -250),
                },
                Components =
                {
                    new Image(),
                    new Button { Clicked = { () => clicks++ } },
                },
            }
        );
        host.Press("Button");
        host.DragBy(0, 100);
        host.Release();
        Assert.Equal(0, clicks);
        // The range leaves room for the part of the drag that is spent on beginning it.
        Assert.InRange(Scrolled, 80, 110);
        // Ends the glide after the release, so that the button stands still for the click.
        view.StopMovement();
        host.Click("Button");
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void It_glides_on_while_the_game_stands_still()
    {
        Time.Scale = 0;
        view.Velocity = new(0, 1000);
        host.Seconds(1);
        // About 0.135 of the speed is left after a second. The way covered meanwhile is the
        // integral, 865 / 2.0 or about 432, which lies in the range below.
        Assert.InRange(view.Velocity.Y, 134, 136);
        var after = Scrolled;
        Assert.InRange(after, 400, 450);
        host.Seconds(3);
        // Shrinking by that factor alone would still leave about 0.33 after four seconds, so an
        // exact zero means that slow movement is cut off.
        Assert.Equal(Vector2.Zero, view.Velocity);
        Assert.True(Scrolled > after);
    }

    [Theory]
    [InlineData(ScrollMovement.Free, -250, -250)]
    [InlineData(ScrollMovement.Elastic, -107.84f, 0)]
    [InlineData(ScrollMovement.Clamped, 0, 0)]
    public void Edges_hold_as_told(ScrollMovement movement, float pulled, float released)
    {
        view.Movement = movement;
        view.HasInertia = false;
        view.DragFactor = 2.5f;
        DragAndHold(0, -100);
        Assert.Equal(pulled, Scrolled, 0.05f);
        host.Release();
        host.Seconds(1);
        Assert.Equal(released, Scrolled, 0.05f);
    }

    [Fact]
    public void Only_free_axes_move_and_the_wheel_serves_them()
    {
        // Wider than the view, so only the switched-off axis keeps the content from moving
        // sideways.
        content.Transform.Size = new(900, 2000);
        host.Frames(2);
        view.Horizontal = false;
        DragAndHold(-100, 100);
        host.Release();
        Assert.Equal(0, content.Transform.AnchoredPosition.X);

        view.VerticalPosition = 1;
        host.Turn(panel, -2);
        // Two notches of 120 each.
        Assert.Equal(240, Scrolled, 0.01f);
    }

    [Theory]
    [InlineData(2000)]
    [InlineData(400)]
    public void The_wheel_turns_the_page_around_a_strip_if_that_can_move(float pageHeight)
    {
        content.Transform.Size = new(300, pageHeight);
        var row = new SceneObject("Row") { Transform = { Size = new(900, 100) } };
        content.Children.Add(
            new SceneObject("Strip")
            {
                Transform = { Size = new(300, 100) },
                Components =
                {
                    new Image(),
                    new ScrollView { Content = row.Transform, Vertical = false },
                },
                Children = { row },
            }
        );
        // Hung from the page's top, so the strip is at the same place in the view for both page
        // heights.
        content.Children[0].Transform.AnchorMin = content.Children[0].Transform.AnchorMax = new(0.5f, 1);
        content.Children[0].Transform.AnchoredPosition = new(0, -200);
        host.Frames(2);
        var start = row.Transform.AnchoredPosition.X;
        host.Turn("Strip", -1);
        // A page of 2000 can move and takes the wheel. One of 400 fits the view of 500, so the
        // wheel goes to the strip, which has 600 hidden sideways.
        Assert.Equal((pageHeight > 500, pageHeight <= 500), (Scrolled > 50, row.Transform.AnchoredPosition.X != start));
    }

    [Fact]
    public void Positions_are_shares_of_what_is_hidden()
    {
        var told = new List<Vector2>();
        host.Frames(2);
        view.Moved.AddListener(told.Add);
        Assert.Equal(1, view.VerticalPosition);
        view.VerticalPosition = 0.25f;
        // A position of 0.25 leaves three quarters of the hidden 1500 above the view: 1125.
        Assert.Equal(1125, Scrolled, 0.01f);
        host.Frames(3);
        // Told once in three frames, with 0 for the axis on which nothing is hidden.
        Assert.Equal([new(0, 0.25f)], told);
    }

    [Theory]
    [InlineData(true, false)]
    [InlineData(false, true)]
    public void It_moves_early_or_late_in_the_frame(bool early, bool seenByLaterStep)
    {
        view.StepsEarly = early;
        var seen = 0f;
        panel.Add(new Probe { OnStep = _ => seen = Scrolled });
        host.Frames(2);
        view.Velocity = new(0, 600);
        host.Frames();
        // The flag is compared with seen == 0: when the view steps early, the probe already reads
        // the new place; otherwise it still reads 0 and the content moves later in that frame.
        Assert.Equal(seenByLaterStep, seen == 0);
        Assert.True(Scrolled > 0);
    }

    [Fact]
    public void A_mirrored_and_flattened_list_is_drawn_clipped_and_clicked_where_it_is_seen()
    {
        var clicks = 0;
        content.Children.Add(
            new SceneObject("Button")
            {
                Transform =
                {
                    Size = new(100, 100),
                    AnchorMin = new(0, 1),
                    AnchorMax = new(0, 1),
                    AnchoredPosition = new(50, -50),
                },
                Components =
                {
                    new Image { Color = SKColors.Red },
                    new Button { Clicked = { () => clicks++ } },
                },
            }
        );
        panel.Add(new RectangleMask());
        // Turns left and right about and makes the depth zero, so drawing and clicking must both
        // cope with a flat transform.
        panel.Transform.LocalScale = new(-1, 1, 0);
        host.Frames(2);
        view.VerticalPosition = 1 - 60 / 1500f;
        host.Frames(2);

        // The button's lower 40 rows are left, in the upper right corner of the view.
        Assert.Equal((SKColors.Red, SKColors.Red), (host.Window.PixelAt(345, 52), host.Window.PixelAt(255, 88)));
        Assert.NotEqual(SKColors.Red, host.Window.PixelAt(300, 47));
        Assert.NotEqual(SKColors.Red, host.Window.PixelAt(100, 60));
        // Clicks count Y from the bottom, pixels from the top. The view begins at 50 from the top,
        // so the first click meets the button, the second is above the view, and the third is
        // where the button would be unmirrored.
        host.Click(new Vector2(300, 600 - 60));
        host.Click(new Vector2(300, 600 - 45));
        host.Click(new Vector2(100, 600 - 60));
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void Bars_show_and_move_the_place_and_leave_their_room()
    {
        var handle = new SceneObject("Handle")
        {
            Transform = { AnchorMin = Vector2.Zero, AnchorMax = Vector2.One },
            Components = { new Image() },
        };
        var bar = new SceneObject("Bar")
        {
            Transform =
            {
                AnchorMin = new(1, 0),
                AnchorMax = new(1, 1),
                Pivot = new(1, 0.5f),
                SizeDelta = new(20, 0),
            },
            Components =
            {
                new Image(),
                new ScrollBar { Direction = TrackDirection.BottomToTop, Handle = handle.Transform },
            },
            Children = { handle },
        };
        var window = new SceneObject("Viewport");
        panel.Children.Add(window);
        content.SetParent(window, keepWorldPose: false);
        panel.Children.Add(bar);
        view.Viewport = window.Transform;
        view.VerticalBarVisibility = ScrollBarVisibility.AutoHideAndExpand;
        view.VerticalBar = bar.Get<ScrollBar>();
        host.Frames(2);
        Assert.Equal("0 0 280 500", window.Place());
        // The view shows 500 of 2000, a quarter, so the handle takes a quarter of the 500 track.
        Assert.Equal("0 0 20 125", handle.Place());

        host.Press(handle);
        // The handle has 500 - 125 = 375 to travel, so half of that is position 0.5.
        host.DragBy(0, -375 / 2f);
        host.Release();
        Assert.Equal(0.5f, view.VerticalPosition, 0.01f);

        // Now all of the content fits, so the bar hides and the viewport takes back its 20.
        content.Transform.Size = new(280, 400);
        host.Frames(2);
        Assert.False(bar.ActiveSelf);
        Assert.Equal("0 0 300 500", window.Place());
    }
}
