/*
 * Sends mouse, finger and key input into a window of 400 by 400 and checks what the pointer, the
 * hit test and the handlers on scene objects make of it. Box and Screen build the scenes, with
 * offsets counted from the centre, so x = 0 lies at window x 200. Listener and Scroller write to
 * one diary, which lets a test compare the order of calls across objects. Other tests count clicks
 * or read pixels, to show that what is seen and what is hit agree.
 */
using System.Numerics;

namespace Quorzel.Engine.Tests;

public class PointerTests : IDisposable
{
    readonly TestHost host = new(400, 400) { RealPatience = 0 };
    readonly List<string> diary = [];

    public void Dispose() => host.Dispose();

    /// <summary>Notes what it is told, and takes drags only if asked to.</summary>
    class Listener : Component, IPressHandler, IClickHandler, IHoverHandler
    {
        /// <summary>
        /// Must be set before the first event, as Note uses it without a check.
        /// </summary>
        public List<string>? Diary;

        protected void Note(string what) => Diary!.Add($"{Name} {what}");

        public void OnPointerDown(PointerEvent pointer) => Note("down");

        public void OnPointerUp(PointerEvent pointer) => Note("up");

        public void OnPointerClick(PointerEvent pointer) => Note("click");

        public void OnPointerEnter(PointerEvent pointer) => Note("enter");

        public void OnPointerExit(PointerEvent pointer) => Note("exit");
    }

    /// <summary>
    /// Takes drags but no presses, so a press on a child stays with the child while the drag goes
    /// to this parent.
    /// </summary>
    sealed class Scroller : Component, IDragHandler
    {
        public List<string>? Diary;
        /// <summary>
        /// Sums the steps, so a test can check the distance without knowing how many moves it was
        /// split into.
        /// </summary>
        public Vector2 Travel;

        public void OnInitializePotentialDrag(PointerEvent pointer) => Diary!.Add($"{Name} may drag");

        public void OnBeginDrag(PointerEvent pointer) => Diary!.Add($"{Name} begins");

        public void OnDrag(PointerEvent pointer) => Travel += pointer.Delta;

        public void OnEndDrag(PointerEvent pointer) => Diary!.Add($"{Name} ends");
    }

    /// <summary>
    /// While held, a box of 100 at the centre covers 155 to 245 instead of 150 to 250.
    /// </summary>
    sealed class Shrinking : Component, IPressHandler
    {
        public void OnPointerDown(PointerEvent pointer) => Transform.LocalScale = new(0.9f);

        public void OnPointerUp(PointerEvent pointer) => Transform.LocalScale = Vector3.One;
    }

    /// <summary>
    /// The Image gives the box something to be seen and hit by, also when no other component is
    /// passed.
    /// </summary>
    static SceneObject Box(string name, float x, float y, float size, params Component[] components)
    {
        var box = new SceneObject(name) { Transform = { AnchoredPosition = new(x, y), Size = new(size) }, Components = { new Image() } };
        foreach (var component in components)
            box.Components.Add(component);
        return box;
    }

    /// <summary>
    /// Children keep the order of the arguments, and later ones lie in front of earlier ones where
    /// they overlap.
    /// </summary>
    static SceneObject Screen(params SceneObject[] children)
    {
        var screen = new SceneObject("Screen") { Components = { new Canvas() } };
        foreach (var child in children)
            screen.Children.Add(child);
        return Scenes.Place(screen);
    }

    [Fact]
    public void A_press_and_a_release_between_two_frames_are_seen_in_two()
    {
        host.Window.Raise(new WindowEvent.MousePressed(0, new(10, 20)));
        host.Window.Raise(new WindowEvent.MouseReleased(0, new(10, 20)));
        var seen = new List<string>();
        // Both events wait when the first frame begins. The release is held back to the second, or
        // code that asks once per frame would miss the press; the third frame is quiet.
        for (var i = 0; i < 3; i++)
        {
            host.Frames();
            seen.Add($"{Pointer.WentDown} {Pointer.IsHeld} {Pointer.WentUp}");
        }
        Assert.Equal(["True True False", "False False True", "False False False"], seen);
        // Events count y from the top and the pointer from the bottom: 400 - 20 = 380.
        Assert.Equal(new(10, 380), Pointer.Position);
    }

    [Fact]
    public void The_pointer_lifts_with_the_finger_that_led_it()
    {
        host.PutFinger(1, new Vector2(10, 10));
        // The second finger counts as a touch but does not move the pointer.
        host.PutFinger(2, new Vector2(90, 10));
        Assert.Equal((2, new Vector2(10, 10)), (Touches.Count, Pointer.Position));

        host.LiftFinger(1);
        Assert.Equal((true, new Vector2(10, 10)), (Pointer.WentUp, Pointer.Position));
        // Finger 2 is still down but does not take over; the next finger to land leads, which is
        // why lifting finger 2 leaves the pointer held.
        host.PutFinger(3, new Vector2(50, 10));
        Assert.Equal((true, new Vector2(50, 10)), (Pointer.WentDown, Pointer.Position));
        host.LiftFinger(2);
        Assert.True(Pointer.IsHeld);
        host.LiftFinger(3);
        Assert.True(Pointer.WentUp);
    }

    [Fact]
    public void A_drag_on_a_button_in_a_list_scrolls_and_does_not_click()
    {
        var list = new Scroller { Diary = diary };
        Screen(new SceneObject("List") { Components = { list }, Children = { Box("Row", 0, 0, 100, new Listener { Diary = diary }) } });
        host.Press("Row");
        // Far enough to start the drag: the row gets its "up" before the list begins, and so no
        // click at the release.
        host.DragBy(0, 60);
        host.DragBy(0, 300);
        host.Release();
        Assert.Equal(["Row enter", "Row down", "List may drag", "Row up", "List begins", "Row exit", "List ends"], diary);
        // The moves add up to 360; the limit leaves room for a small part lost before the drag
        // begins.
        Assert.True(list.Travel.Y > 340);

        diary.Clear();
        host.Click("Row");
        Assert.Equal(["Row enter", "Row down", "List may drag", "Row up", "Row click"], diary);
    }

    [Fact]
    public void A_click_needs_press_and_release_on_one_object()
    {
        Screen(Box("Left", -60, 0, 100, new Listener { Diary = diary }), Box("Right", 60, 0, 100, new Listener { Diary = diary }));
        host.Press("Left");
        host.DragTo("Right");
        // "Left" took the press and so gets the "up", though the pointer is over "Right"; neither
        // is clicked.
        host.Release();
        host.Window.Raise(new WindowEvent.MouseLeft());
        host.Frames();
        Assert.Equal(["Left enter", "Left down", "Left exit", "Right enter", "Left up", "Right exit"], diary);
    }

    [Fact]
    public void A_button_that_shrinks_when_pressed_is_clicked_at_its_edge_too()
    {
        var clicks = new List<string>();
        Screen(
            Box("Below", 0, 0, 300, new Button { Clicked = { () => clicks.Add("below") } }),
            Box("Shrinking", 0, 0, 100, new Shrinking(), new Button { Clicked = { () => clicks.Add("button") } })
        );
        // 152 lies inside the resting box, which starts at 150, but outside the shrunken one,
        // which starts at 155. The click must count all the same, while 148 misses the button from
        // the start.
        host.Click(new Vector2(152, 200));
        host.Click(new Vector2(148, 200));
        Assert.Equal(["button", "below"], clicks);
    }

    [Fact]
    public void A_disabled_button_keeps_the_tap_from_what_lies_below()
    {
        var clicks = new List<string>();
        var button = new Button { Interactable = false, Clicked = { () => clicks.Add("inner") } };
        Screen(
            Box("Backdrop", 0, 0, 300, new Button { Clicked = { () => clicks.Add("close") } }),
            Box("Popup", 0, 0, 200),
            Box("Choice", 0, 0, 100, button)
        );

        // The disabled button takes the tap without acting on it, so the backdrop must not close
        // either.
        host.Tap("Choice");
        Assert.Empty(clicks);
        button.Interactable = true;
        host.Tap("Choice");
        // 80 from the centre is outside "Choice" (50) but inside "Popup" (100), which has no
        // button and still shields the backdrop. The next point, 130 away, is past the popup and
        // within the backdrop's 150.
        host.Click(new Vector2(200, 120));
        Assert.Equal(["inner"], clicks);
        host.Click(new Vector2(200, 70));
        Assert.Equal(["inner", "close"], clicks);
    }

    [Fact]
    public void Controls_show_and_obey_their_own_switch_and_their_groups()
    {
        var clicks = 0;
        var group = new TransparencyGroup();
        Screen(
            new SceneObject("Group")
            {
                Components = { group },
                Children = { Box("Button", 0, 0, 50, new Button { Clicked = { () => clicks++ } }) },
            }
        );
        // Red at the centre of the button serves as its brightness: 255 at rest, less when pressed
        // or switched off.
        byte Seen() => host.Window.PixelAt(200, 200).Red;

        host.Press("Button");
        Assert.InRange(Seen(), 200, 254);
        host.Release();
        Assert.Equal((1, 255), (clicks, Seen()));

        // A group faded to nothing still lets its button be clicked; only Interactable stops that.
        group.Alpha = 0;
        host.Click("Button");
        Assert.Equal((2, 0), (clicks, Seen()));
        (group.Alpha, clicks) = (1, 1);

        group.Interactable = false;
        host.Click("Button");
        // Clicks was set back to 1 above, so 1 means that this click did nothing, and 102 at full
        // alpha shows the button dimmed.
        Assert.Equal((1, 102), (clicks, Seen()));
    }

    [Fact]
    public void A_mirrored_and_flattened_button_is_hit_where_it_is_seen()
    {
        var clicks = 0;
        Screen(
            new SceneObject("Mirrored")
            {
                Transform = { Size = new(260, 100), LocalScale = new(-1, 1, 0) },
                Components = { new RectangleMask() },
                Children = { Box("Right", 120, 0, 50, new Button { Clicked = { () => clicks++ } }) },
            }
        );
        // Mirrored, the button is centred on 200 - 120 = 80 and covers 55 to 105, while the mask
        // shows 70 to 330. So 320 is where it would be unmirrored, 62 is on the button but cut
        // off, and 80 is on its visible part. The flat z scale must not spoil the hit.
        foreach (var (x, isThere) in new[] { (320, false), (62, false), (80, true) })
        {
            clicks = 0;
            host.Click(new Vector2(x, 200));
            Assert.Equal(isThere, clicks == 1);
            Assert.Equal(isThere, host.Window.PixelAt(x, 200).Red > 0);
        }
    }

    [Fact]
    public void Hits_are_listed_front_first_and_stop_at_masks_groups_and_canvases_without_a_tester()
    {
        var raised = new SceneObject("Raised")
        {
            Components =
            {
                new Canvas { OverridesSorting = true, SortingLayer = SortingLayer.InGameTemp },
            },
            Children = { Box("Top", 0, 0, 100) },
        };
        Screen(
            raised,
            new SceneObject("List")
            {
                Transform = { Size = new(100) },
                Components = { new RectangleMask() },
                Children = { Box("Row", 60, 0, 100) },
            },
            new SceneObject("Ghosts")
            {
                Components = { new TransparencyGroup { BlocksRays = false } },
                Children = { Box("Ghost", 0, 0, 300) },
            }
        );
        string[] At(float x) => [.. HitTest.All(new(x, 200)).Select(hit => $"{hit.Object.Name} {hit.SortingLayer}")];

        // "Row" covers 210 to 310, but its list cuts it at 250, so 240 hits and 260 does not.
        // "Ghost" covers both points and is left out because its group blocks no rays.
        Assert.Equal(["Row Default"], At(240));
        Assert.Empty(At(260));
        // "Top" covers 240 as well, but its nested canvas is left out until it has a tester; then
        // its sorting layer puts it first.
        raised.Add(new RayTester());
        Assert.Equal(["Top InGameTemp", "Row Default"], At(240));
    }

    [Fact]
    public void A_resting_pointer_costs_nothing()
    {
        Screen(Box("Button", 0, 0, 100, new Button()));
        host.PointAt("Button");
        // Lets what is allocated once, at the start, happen before the count is taken.
        host.Frames(10);
        var before = GC.GetAllocatedBytesForCurrentThread();
        host.Frames(100);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    [Fact]
    public void A_copied_button_keeps_the_listeners_of_its_template_only()
    {
        var button = Screen(Box("Button", 0, 0, 50, new Button { Clicked = { () => diary.Add("template") } })).Children[0];
        // Added by code and not in the initializer, so Copy leaves it behind and RemoveAll drops
        // it, while "template" survives both.
        button.Get<Button>()!.Clicked.AddListener(() => diary.Add("code"));
        host.Click(button);
        Assert.Equal(["template", "code"], diary);

        diary.Clear();
        var copy = button.Copy();
        // Moves the copy clear of the original, which it would otherwise cover.
        copy.Transform.AnchoredPosition = new(100, 0);
        host.Click(copy);
        button.Get<Button>()!.Clicked.RemoveAll();
        host.Click(button);
        Assert.Equal(["template", "template"], diary);
    }

    [Theory]
    [InlineData("Covered", "covered by /Screen/Cover")]
    [InlineData("Off", "outside the window")]
    [InlineData("Hidden", "is hidden")]
    [InlineData("Nobody", "does not exist")]
    public void The_harness_points_at_nothing_a_player_could_not_reach(string name, string why)
    {
        var hidden = Box("Hidden", 0, 0, 20);
        hidden.ActiveSelf = false;
        // "Cover" comes after "Covered" and is larger, so it hides it wholly; "Off" is centred at
        // window x 700, beyond the 400.
        Screen(Box("Covered", 0, 0, 50, new Button()), Box("Cover", 0, 0, 100), Box("Off", 500, 0, 50), hidden);
        Assert.Contains(why, Assert.Throws<InvalidOperationException>(() => host.Click(name)).Message);
    }

    [Fact]
    public void The_back_key_is_down_for_one_frame()
    {
        host.Window.Raise(new WindowEvent.KeyPressed(Key.Escape));
        host.Frames();
        Assert.True(Keys.WentDown(Key.Escape) && Keys.IsHeld(Key.Escape));
        // No release was raised: the key is still down, yet a held key must not count as pressed
        // again.
        host.Frames();
        Assert.False(Keys.WentDown(Key.Escape));
    }
}
