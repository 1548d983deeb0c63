/*
 * Checks when routines run, in which order they resume, and what ends them: tags, failures, or the
 * owner's activity. Most tests start iterators that write a numbered line after each wait, run a
 * known number of frames and compare the diary. The last one covers async methods that await the
 * same kinds of waits and must come back to the main thread.
 */
namespace Quorzel.Engine.Tests;

public class RoutineTests : IDisposable
{
    readonly TestHost host = new(200, 200);
    readonly List<string> diary = [];

    public void Dispose() => host.Dispose();

    /// <summary>
    /// Writes "name 0" when started and one more line after each wait, so n waits give n + 1 lines
    /// and the last number tells how far the routine got.
    /// </summary>
    IEnumerator<Wait> Note(string name, params Wait[] waits)
    {
        diary.Add($"{name} 0");
        for (var i = 0; i < waits.Length; i++)
        {
            yield return waits[i];
            diary.Add($"{name} {i + 1}");
        }
    }

    void Reads(params string[] lines)
    {
        Assert.Equal(lines, diary);
        diary.Clear();
    }

    [Fact]
    public void The_first_stretch_runs_at_once_and_equal_waits_resume_in_start_order()
    {
        IEnumerator<Wait> Outer()
        {
            Routines.Start(Note("inner", Wait.Seconds(0.1)));
            yield return Wait.Seconds(0.1);
            diary.Add("outer 1");
        }
        Routines.Start(Note("first", Wait.Seconds(0.1)));
        Routines.Start(Outer());
        Routines.Start(Note("last", Wait.Seconds(0.1)));
        // Every routine has already run to its first wait inside Start. Outer writes nothing
        // there, but the routine it started has.
        Reads("first 0", "inner 0", "last 0");
        // Five frames are still short of 0.1 seconds; the sixth reaches it.
        host.Frames(5);
        Reads();
        host.Frames();
        // Inner began to wait before outer did, yet outer resumes first: the order goes by when a
        // routine was started, not by when its wait began.
        Reads("first 1", "outer 1", "inner 1", "last 1");
    }

    [Fact]
    public void A_routine_resumes_once_a_frame_whatever_it_waits_for()
    {
        var open = false;
        var other = Routines.Start(Note("other", Wait.NextFrame, Wait.NextFrame));
        // The waits are of different kinds and are fulfilled by the time they are reached, yet
        // each one takes up a frame of its own.
        Routines.Start(Note("waiter", Wait.Seconds(0), Wait.Until(() => open), Wait.EndOfFrame, other, Wait.UnscaledSeconds(0)));
        Reads("other 0", "waiter 0");
        open = true;
        host.Frames();
        Reads("other 1", "waiter 1");
        host.Frames();
        Reads("other 2", "waiter 2");
        host.Frames(3);
        // The other routine has already ended when the waiter comes to it, and waiting for it
        // still costs one frame.
        Reads("waiter 3", "waiter 4", "waiter 5");
    }

    [Fact]
    public void The_end_of_a_frame_comes_after_its_late_steps()
    {
        var probe = new Probe { Diary = diary };
        probe.OnStep = _ => Routines.Start(Note("routine", Wait.EndOfFrame));
        Scenes.Place(new SceneObject("card") { Components = { probe } });
        diary.Clear();
        host.Frames();
        // The routine starts within the step, and its wait ends in the same frame, but only after
        // the late step.
        Reads("card started", "card step", "routine 0", "card late", "routine 1");
    }

    [Fact]
    public void A_tag_stops_its_routines_everywhere_even_from_inside_one()
    {
        var closed = false;
        IEnumerator<Wait> Suicide()
        {
            try
            {
                yield return Wait.NextFrame;
                // Stops the tag that this routine itself carries. The code goes on to the next
                // yield, so "finishes" is written; then the iterator is disposed, which runs the
                // finally block, and "never" is not reached.
                Routines.Stop("table");
                diary.Add("finishes");
                yield return Wait.NextFrame;
                diary.Add("never");
            }
            finally
            {
                closed = true;
            }
        }
        var card = Scenes.Place(new SceneObject("card") { Components = { new Probe() } });
        var self = Routines.Start(Suicide(), "table");
        var owned = card.Get<Probe>()!.StartRoutine(Note("owned", Wait.Seconds(0.1)), "table");
        Routines.Start(Note("other", Wait.Seconds(0.1)), "home");
        host.Seconds(0.2);
        // The routine owned by the component has the same tag and gets no further line, while the
        // one tagged "home" completes.
        Reads("owned 0", "other 0", "finishes", "other 1");
        Assert.True(closed && !self.IsRunning && !owned.IsRunning);
    }

    [Fact]
    public void A_failing_routine_ends_alone_and_releases_who_waits_for_it()
    {
        static IEnumerator<Wait> Fail()
        {
            yield return Wait.NextFrame;
            throw new InvalidOperationException("broken");
        }
        // Both errors are announced in advance: one thrown by the body of a routine, the other by
        // the condition of a wait.
        host.ExpectError("RoutineTests failed: broken");
        host.ExpectError("bad condition");
        Routines.Start(Note("waiter", Routines.Start(Fail())));
        Routines.Start(Note("condition", Wait.Until(() => throw new InvalidOperationException("bad condition"))));
        Routines.Start(Note("bystander", Wait.NextFrame, Wait.NextFrame));
        host.Frames(2);
        Reads("waiter 0", "condition 0", "bystander 0", "waiter 1", "bystander 1", "bystander 2");
    }

    [Fact]
    public void A_component_s_routine_ends_with_the_activity_of_its_object_and_others_go_on()
    {
        var parent = Scenes.Place(new SceneObject("parent") { Children = { new SceneObject("card") { Components = { new Probe() } } } });
        var card = parent.Children[0].Get<Probe>()!;
        var owned = card.StartRoutine(Note("owned", Wait.Seconds(0.1)));
        Routines.Start(Note("global", Wait.Seconds(0.1)));
        // Switching off the parent ends the routine of the child's component, and switching it on
        // again does not bring the routine back.
        parent.SetActive(false);
        parent.SetActive(true);
        Assert.False(owned.IsRunning);
        var second = card.StartRoutine(Note("second", Wait.NextFrame));
        parent.DestroyNow();
        host.Seconds(0.2);
        Assert.False(second.IsRunning);
        // Neither owned routine gets beyond its first line; only the one started through Routines,
        // without an owner, completes.
        Reads("owned 0", "global 0", "second 0", "global 1");
    }

    [Fact]
    public void Time_scale_0_holds_game_time_only()
    {
        Time.Scale = 0;
        Routines.Start(Note("game", Wait.Seconds(0.01)));
        Routines.Start(Note("unscaled", Wait.UnscaledSeconds(0.01)));
        host.Seconds(1);
        // A whole second passes, but "game 1" is missing because game time did not move.
        Reads("game 0", "unscaled 0", "unscaled 1");
    }

    [Fact]
    public void Tasks_resume_on_the_main_thread_from_waits_routines_and_workers()
    {
        var main = Environment.CurrentManagedThreadId;
        var threads = new List<int>();
        async Task Work()
        {
            await Wait.Seconds(0.1);
            threads.Add(Environment.CurrentManagedThreadId);
            await Routines.Start(Note("routine", Wait.NextFrame));
            threads.Add(Environment.CurrentManagedThreadId);
            // The inner call runs on a worker thread. The line after the await must be back on the
            // main thread, which is checked below through the collected ids.
            Assert.NotEqual(main, await Task.Run(() => Environment.CurrentManagedThreadId));
            threads.Add(Environment.CurrentManagedThreadId);
            throw new InvalidOperationException("nobody awaits this");
        }
        host.ExpectError("nobody awaits this");
        // Nobody awaits the task, so its exception has to surface as a logged error.
        Work().Forget();
        host.Until(() => threads.Count == 3);
        // The third id is added just before the throw; these frames leave time for the error to be
        // reported.
        host.Frames(2);
        Assert.All(threads, thread => Assert.Equal(main, thread));
    }
}
