/*
 * Tests in which order GameQueue runs its work and when it drops it. The constructor brings a bare
 * client to the InGame scene, the tests enqueue routines made by Work, and the host moves time on
 * by set amounts. The routines write to the shared list done, which is then compared with the
 * expected order.
 */
using Quorzel.Shell;

namespace Quorzel.Client.Tests.Games;

public class GameQueueTests : IDisposable
{
    readonly ClientHost host = new();
    readonly List<string> done = [];

    public GameQueueTests()
    {
        // The scenes are registered first, since GoToScene asks for them by name.
        Resources.Register(typeof(ClientStart).Assembly);
        Resources.Register(new Template("Scenes/InGame", () => new SceneObject { Components = { new GameEventManager() } }));
        Resources.Register(new Template("Scenes/Home", () => new SceneObject()));
        Scenes.Place(StartScene.Build());
        OurSceneManager.GoToScene("InGame");
    }

    public void Dispose()
    {
        host.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>
    /// Writes the name at the start and "/" plus the name at the end, so a lone name means that the
    /// work failed, was stopped or still runs. With zero seconds it never yields and ends in one
    /// step.
    /// </summary>
    IEnumerator<Wait> Work(string name, double seconds = 0, bool fails = false)
    {
        done.Add(name);
        if (seconds > 0)
            yield return Wait.Seconds(seconds);
        if (fails)
            throw new InvalidOperationException(name + " failed");
        done.Add("/" + name);
    }

    [Fact]
    public void Work_waits_for_what_came_before_even_if_that_fails_or_is_stopped()
    {
        host.ExpectError("a failed");
        GameQueue.Enqueue(Work("a", 1, fails: true));
        // Delayed work takes its place only when the delay is over: at 0.3 seconds c lines up
        // behind b and the callback. So a fails at 1, b runs until 2, and at 2.2 c has begun but
        // not ended.
        GameQueue.EnqueueAfterDelay(Work("c", 1), 0.3f);
        GameQueue.Enqueue(Work("b", 1));
        GameQueue.Enqueue(() => done.Add("!"));
        host.Seconds(0.9);
        Assert.Equal(["a"], done);
        host.Seconds(1.3);
        Assert.Equal(["a", "b", "/b", "!", "c"], done);

        Routines.Stop(GameStore.GAME_COROUTINES);
        Assert.True(GameQueue.Empty());
        GameQueue.Enqueue(Work("d"));
        Assert.Equal("/d", done[^1]);
    }

    [Fact]
    public void Emptying_drops_all_that_was_to_come()
    {
        GameQueue.EnqueueAfterDelay(Work("c"), 0.5f);
        // Work that still waits for its delay already counts as unrest.
        Assert.False(GameQueue.IsAtRest);
        GameQueue.Enqueue(Work("a", 1));
        GameQueue.Enqueue(Work("b"));
        GameQueue.EmptyQueue();
        Assert.True(GameQueue.IsAtRest);
        host.Seconds(2);
        Assert.Equal(["a"], done);
        // The routine empties the queue that runs it, so it must not get past its own yield.
        GameQueue.Enqueue(EmptiesTheQueue());
        host.Seconds(0.1);
        Assert.True(GameQueue.Empty());
        Assert.Equal(["a"], done);
    }

    [Fact]
    public void Away_from_the_table_callbacks_are_dropped_and_tasks_hold_up_the_rest()
    {
        OurSceneManager.GoToScene("Home");
        host.Until(() => !OurSceneManager.loadingScene);
        GameQueue.Enqueue(() => done.Add("!"));
        Assert.True(GameQueue.Empty());
        GameQueue.Enqueue(Work("a"));
        OurSceneManager.GoToScene("InGame");
        // Coming back to the table doesn't free a, which was enqueued away from it, and b waits
        // behind it until the queue is emptied.
        GameQueue.Enqueue(Work("b"));
        host.Seconds(1);
        Assert.Empty(done);
        GameQueue.EmptyQueue();
        GameQueue.Enqueue(Work("c"));
        Assert.Equal(["c", "/c"], done);
    }

    [Fact]
    public void A_whole_state_outdates_what_waits_to_be_applied()
    {
        GameQueue.Enqueue(Work("a", 1));
        GameQueue.EnqueueAfterDelay(Work("b"), 0.5f);
        // A new whole state also stops a halfway: it has begun, but "/a" is never written.
        GameStore.SetGS(new() { ["id"] = 1, ["module"] = "Games::Vavader" }, silent: true);
        host.Seconds(2);
        Assert.Equal(["a"], done);
    }

    IEnumerator<Wait> EmptiesTheQueue()
    {
        GameQueue.EmptyQueue();
        yield return Wait.NextFrame;
        done.Add("went on");
    }
}
