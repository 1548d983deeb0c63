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
        public List<string>? Diary;

        protected void Note(string what) => Diary!.Add($"{Name} {what}");

        public void OnPointerDown(PointerEvent pointer) => Note("down");
        public void OnPointerUp(PointerEvent pointer) => Note("up");
        public void OnPointerClick(PointerEvent pointer) => Note("click");
        public void OnPointerEnter(PointerEvent pointer) => Note("enter");
        public void OnPointerExit(PointerEvent pointer) => Note("exit");
    }

    sealed class Scroller : Component, IDragHandler
    {
        public List<string>? Diary;
        public Vector2 Travel;

        public void OnInitializePotentialDrag(PointerEvent pointer) => Diary!.Add($"{Name} may drag");
        public void OnBeginDrag(PointerEvent pointer) => Diary!.Add($"{Name} begins");
        public void OnDrag(PointerEvent pointer) => Travel += pointer.Delta;
        public void OnEndDrag(PointerEvent pointer) => Diary!.Add($"{Name} ends");
    }

    static SceneObject Box(string name, float x, float y, float size, params Component[] components)
    {
        var box = new SceneObject(name) { Transform = { AnchoredPosition = new(x, y), Size = new(size) }, Components = { new Plate() } };
        foreach (var component in components)
            box.Components.Add(component);
        return box;
    }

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
        for (var i = 0; i < 3; i++)
        {
            host.Frames();
            seen.Add($"{Pointer.WentDown} {Pointer.IsHeld} {Pointer.WentUp}");
        }
        Assert.Equal(["True True False", "False False True", "False False False"], seen);
        Assert.Equal(new(10, 380), Pointer.Position);
    }

    [Fact]
    public void The_remaining_finger_keeps_the_pointer_down()
    {
        host.PutFinger(1, new Vector2(10, 10));
        host.PutFinger(2, new Vector2(90, 10));
        Assert.Equal((2, new Vector2(10, 10)), (Touches.Count, Pointer.Position));

        host.LiftFinger(1);
        host.Frames();
        Assert.True(Pointer.IsHeld);
        Assert.Equal((1, new Vector2(90, 10)), (Touches.Count, Pointer.Position));
        host.LiftFinger(2);
        Assert.True(Pointer.WentUp);
    }

    [Fact]
    public void A_drag_on_a_button_in_a_list_scrolls_and_does_not_click()
    {
        var list = new Scroller { Diary = diary };
        Screen(new SceneObject("List") { Components = { list }, Children = { Box("Row", 0, 0, 100, new Listener { Diary = diary }) } });
        host.Press("Row");
        host.DragBy(0, 60);
        host.DragBy(0, 300);
        host.Release();
        Assert.Equal(["Row enter", "Row down", "List may drag", "Row up", "List begins", "Row exit", "List ends"], diary);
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
        host.Release();
        Assert.Equal(["Left enter", "Left down", "Left exit", "Right enter", "Left up"], diary);
    }

    [Fact]
    public void A_disabled_button_keeps_the_tap_from_what_lies_below()
    {
        var clicks = new List<string>();
        var button = new Button { Interactable = false, Clicked = { () => clicks.Add("inner") } };
        Screen(Box("Backdrop", 0, 0, 300, new Button { Clicked = { () => clicks.Add("close") } }), Box("Popup", 0, 0, 200), Box("Choice", 0, 0, 100, button));

        host.Tap("Choice");
        Assert.Empty(clicks);
        button.Interactable = true;
        host.Tap("Choice");
        host.Click(new Vector2(200, 120));
        Assert.Equal(["inner"], clicks);
        host.Click(new Vector2(200, 70));
        Assert.Equal(["inner", "close"], clicks);
    }

    [Fact]
    public void A_mirrored_and_flattened_button_is_hit_where_it_is_seen()
    {
        var clicks = 0;
        var button = Box("Right", 120, 0, 50, new Button { Clicked = { () => clicks++ } });
        Screen(new SceneObject("Mirrored") { Transform = { LocalScale = new(-1, 1, 0) }, Children = { button } });
        host.Click(new Vector2(320, 200));
        Assert.Equal(0, clicks);
        host.Click(new Vector2(80, 200));
        Assert.Equal(1, clicks);
        Assert.Equal(255, host.Window.PixelAt(80, 200).Red);
        Assert.Equal(0, host.Window.PixelAt(320, 200).Red);
    }

    [Fact]
    public void A_copied_button_keeps_the_listeners_of_its_template_only()
    {
        var button = Screen(Box("Button", 0, 0, 50, new Button { Clicked = { () => diary.Add("template") } })).Children[0];
        button.Get<Button>()!.Clicked.AddListener(() => diary.Add("code"));
        host.Click(button);
        Assert.Equal(["template", "code"], diary);

        diary.Clear();
        var copy = button.Copy();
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
        Screen(Box("Covered", 0, 0, 50, new Button()), Box("Cover", 0, 0, 100), Box("Off", 500, 0, 50), hidden);
        Assert.Contains(why, Assert.Throws<InvalidOperationException>(() => host.Click(name)).Message);
    }

    [Fact]
    public void The_back_key_is_down_for_one_frame()
    {
        host.Window.Raise(new WindowEvent.KeyPressed(Key.Escape));
        host.Frames();
        Assert.True(Keys.WentDown(Key.Escape) && Keys.IsHeld(Key.Escape));
        host.Frames();
        Assert.False(Keys.WentDown(Key.Escape));
    }
}
