/*
 * Pins down the order in which objects and their components are created, enabled, started,
 * stepped, disabled and destroyed. The trees are built from probes that write each hook into one
 * shared diary; a test acts, lets the host run frames, and compares the diary line by line.
 * Further tests cover handlers that change the tree while it is being walked, copying, scene
 * loading and event subscriptions.
 */
namespace Quorzel.Engine.Tests;

public class LifecycleTests : IDisposable
{
    readonly TestHost host = new(200, 200);
    readonly List<string> diary = [];

    public void Dispose() => host.Dispose();

    /// <summary>
    /// Builds an object with one probe, which writes to the shared diary, and adds the children in
    /// the order given. Nothing is written until the object is placed or created from a template.
    /// </summary>
    SceneObject Made(string name, params SceneObject[] children)
    {
        var made = new SceneObject(name) { Components = { new Probe { Diary = diary } } };
        foreach (var child in children)
            made.Children.Add(child);
        return made;
    }

    /// <summary>
    /// Compares the whole diary in order, then empties it, so the next call sees only what happened
    /// in between. Without arguments it asserts that nothing happened.
    /// </summary>
    void Reads(params string[] lines)
    {
        Assert.Equal(lines, diary);
        diary.Clear();
    }

    [Fact]
    public void A_template_is_alive_but_not_started_when_the_call_returns()
    {
        var made = new Template("Things/Pair", () => Made("pair", Made("left"), Made("right"))).Create();

        // The name comes from the last part of the template's path plus "(Clone)", replacing the
        // "pair" given by the factory.
        Assert.Equal("Pair(Clone)", made.Name);
        Reads("Pair(Clone) created", "Pair(Clone) enabled", "left created", "left enabled", "right created", "right enabled");
        host.Frames();
        // Only the first three lines count here, because the same frame goes on to write the
        // steps.
        Assert.Equal(["Pair(Clone) started", "left started", "right started"], diary.Take(3));
    }

    [Fact]
    public void What_is_created_in_a_step_starts_before_the_late_steps_of_that_frame()
    {
        var first = Scenes.Place(Made("first"));
        first.Get<Probe>()!.OnStep = probe =>
        {
            // Cleared first, so that later steps do not place another object.
            probe.OnStep = null;
            Scenes.Place(Made("second"));
        };
        diary.Clear();
        host.Frames();
        // The newcomer misses the step phase that is already running, so there is no "second
        // step", but it is started in time for the late steps.
        Reads("first started", "first step", "second created", "second enabled", "second started", "first late", "second late");
    }

    [Fact]
    public void A_hidden_object_is_created_when_first_shown_and_disabled_with_its_parent()
    {
        var child = Made("child");
        // Switched off before the parent is placed, so the child's creation hook is held back
        // until SetActive(true) below.
        child.ActiveSelf = false;
        var parent = Scenes.Place(Made("parent", child));
        diary.Clear();

        child.SetActive(true);
        Reads("child created", "child enabled");
        parent.SetActive(false);
        Reads("parent disabled", "child disabled");
        // ActiveSelf is the child's own switch and stays on; IsActive also takes the parent into
        // account.
        Assert.True(child.ActiveSelf);
        Assert.False(child.IsActive);
    }

    [Fact]
    public void A_destroyed_object_is_found_until_the_late_steps_and_absent_afterwards()
    {
        var doomed = Scenes.Place(Made("doomed", Made("part")));
        var told = 0;
        doomed.Children[0].Destroyed += _ => told++;
        Func<SceneObject?> held = () => doomed;
        host.Frames();
        diary.Clear();

        doomed.Destroy();
        // Destroy only schedules the end: until the late steps of the next frame are over, the
        // object can be found, is not equal to null and still gets its steps.
        Assert.True(Scenes.Find("doomed") == doomed && doomed != null);
        host.Frames();
        // The end goes object by object: the parent is disabled and destroyed before its part is
        // disabled.
        Reads(
            "doomed step",
            "part step",
            "doomed late",
            "part late",
            "doomed disabled",
            "doomed destroyed",
            "part disabled",
            "part destroyed"
        );
        // The variable still refers to the object, yet the comparison with null is true: the == of
        // SceneObject treats a destroyed object as null.
        Assert.True(held() == null);
        Assert.True(Scenes.Find("doomed") == null);
        Assert.Equal(1, told);
    }

    [Fact]
    public void A_handler_that_destroys_its_parent_disturbs_no_other()
    {
        var first = Made("first");
        var root = Scenes.Place(Made("root", Made("parent", first, Made("second")), Made("bystander")));
        host.Frames();
        // Runs in the middle of the walk that disables root's tree, and removes a branch from the
        // very list of children being walked.
        first.Get<Probe>()!.OnDisabled = probe => probe.Object.Parent?.DestroyNow();
        diary.Clear();

        root.SetActive(false);
        // Each count must be exactly one: a walk upset by the removal could skip the bystander or
        // tell an object twice.
        Assert.Equal(1, diary.Count(line => line == "bystander disabled"));
        Assert.Equal(1, diary.Count(line => line == "second destroyed"));
        Assert.Equal(1, diary.Count(line => line == "first destroyed"));
        // Of root's two children only the bystander is left.
        Assert.Equal(1, root.ChildCount);
    }

    [Fact]
    public void What_a_handler_adds_to_a_dying_object_dies_with_it()
    {
        var doomed = Scenes.Place(Made("doomed"));
        doomed.Get<Probe>()!.OnDisabled = probe =>
        {
            probe.Object.Add(new Probe { Diary = diary });
            probe.Object.Children.Add(Made("late"));
        };
        // The diary is emptied after the destruction, so only hooks that run later would show. If
        // the added probe or the "late" child had survived, the next frame would write their
        // steps.
        doomed.DestroyNow();
        diary.Clear();
        host.Frames();
        Reads();
    }

    [Fact]
    public void A_failing_component_is_logged_and_the_others_go_on()
    {
        var bad = Scenes.Place(Made("bad"));
        Scenes.Place(Made("good"));
        // The probe throws after noting its step. The object placed after it must still get its
        // own step in the same frame.
        bad.Get<Probe>()!.OnStep = _ => throw new InvalidOperationException("broken");
        host.ExpectError("broken");
        host.Frames();
        bad.Destroy();
        Assert.Contains("good step", diary);
    }

    [Fact]
    public void A_copy_points_into_itself_and_leaves_the_outside_alone()
    {
        var outside = Scenes.Place(Made("outside")).Get<Probe>()!;
        var original = Scenes.Place(Made("original", Made("inner")));
        var inner = original.Children[0].Get<Probe>()!;
        original.Get<Probe>()!.Friend = inner;
        // The lambda captures the variable inner. The copy needs a handler whose captured
        // reference leads to the copied child, just as the Friend field does.
        original.Get<Probe>()!.OnDisabled = _ => inner.Object.Name = "renamed";
        inner.Friend = outside;

        var copy = original.Copy();
        var copiedInner = copy.Children[0].Get<Probe>()!;
        Assert.Same(copiedInner, copy.Get<Probe>()!.Friend);
        // A reference that leads out of the copied tree keeps its target; only references within
        // the tree are redirected.
        Assert.Same(outside, copiedInner.Friend);
        // Runs the copy's handler, which must rename the copied child and leave the original
        // "inner" as it was.
        copy.SetActive(false);
        Assert.Equal("renamed", copiedInner.Object.Name);
        Assert.Equal("inner", inner.Object.Name);
    }

    [Fact]
    public void Scene_loading_replaces_all_but_kept_objects_in_one_frame()
    {
        // Scenes are looked up as templates below "Scenes/", and their root takes the name from
        // the path: "One", not "one".
        Resources.Register(new Template("Scenes/One", () => Made("one")));
        Resources.Register(new Template("Scenes/Two", () => Made("two")));
        var kept = Scenes.Place(Made("kept"));
        Scenes.Keep(kept);
        var loading = Scenes.Load("One");
        host.Frames();
        Assert.True(loading.IsCompletedSuccessfully);
        // Places an object while scene One is being torn down. It must go down with that scene
        // instead of slipping into Two, hence the "ghost destroyed" line below.
        Scenes.Find("One")!.Get<Probe>()!.OnDisabled = _ => Scenes.Place(Made("ghost"));
        _ = Scenes.Load("Two");
        host.Frames();
        Assert.Equal(["kept", "Two"], Scenes.Loaded.SelectMany(scene => scene.Roots).Select(root => root.Name));
        Assert.Contains("ghost destroyed", diary);

        // Loading beside and unloading are both requested before a single frame, which must carry
        // out the two of them.
        _ = Scenes.LoadBeside("One");
        _ = Scenes.Unload("Two");
        host.Frames();
        // With Two gone, a new object is listed after the root of One.
        Scenes.Place(Made("new"));
        Assert.Equal(["kept", "One", "new"], Scenes.Loaded.SelectMany(scene => scene.Roots).Select(root => root.Name));
    }

    [Fact]
    public void What_a_component_listens_to_is_silent_for_it_while_it_is_disabled()
    {
        var (signal, clicked) = (new Signal<int>(), new UiEvent());
        var listener = new Listener
        {
            Signal = signal,
            Clicked = clicked,
            Heard = diary,
        };
        var item = Scenes.Place(new SceneObject("item") { Components = { listener } });
        // Raises both sources, so each check covers the Signal and the UiEvent together.
        void Raise()
        {
            signal.Raise(1);
            clicked.Raise();
        }
        Raise();
        Reads("1", "clicked");
        item.SetActive(false);
        Raise();
        Reads();
        // A disabled component has no coming end of activity to tie a subscription to, so the call
        // is refused with an exception.
        Assert.Throws<InvalidOperationException>(() => listener.UntilDisabled(() => { }));
        item.SetActive(true);
        Raise();
        // Enabling runs WhenEnabled again and subscribes anew. One line for each source shows that
        // the first subscriptions were dropped and did not pile up.
        Reads("1", "clicked");
        item.DestroyNow();
        Raise();
        Reads();
    }

    sealed class Listener : Component
    {
        public required Signal<int> Signal { get; init; }
        public required UiEvent Clicked { get; init; }
        public required List<string> Heard { get; init; }

        /// <summary>
        /// Subscribes on every enabling and has no counterpart that unsubscribes; Listen ties the
        /// subscription to the time the component is enabled.
        /// </summary>
        protected override void WhenEnabled()
        {
            Listen(Signal, number => Heard.Add($"{number}"));
            Listen(Clicked, () => Heard.Add("clicked"));
        }
    }
}
