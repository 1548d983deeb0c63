/*
 * Checks how a second start of the program reaches the first. TrySend passes a text to whoever
 * listens under a name, LinkPipe is the listening side, and OnlyWindow lets one holder at a time
 * have a folder while others knock and get null. Texts arrive some time after they are sent, so
 * the tests wait with host.Until.
 */
using System.Collections.Concurrent;

namespace Quorzel.Engine.Tests;

public class LinkPipeTests
{
    [Fact]
    public void Links_reach_the_program_that_runs_already()
    {
        using var host = new TestHost(10, 10);
        // A fresh name for each run keeps tests that run side by side from hearing each other.
        var name = $"quorzel-test-{Guid.NewGuid():N}";
        var opened = new ConcurrentQueue<string>();
        host.Engine.LinkOpened += opened.Enqueue;
        // With nobody listening, or with a name that is too long, the answer is false and not an
        // exception.
        Assert.False(LinkPipe.TrySend(name, "quorzel://early"));
        Assert.False(LinkPipe.TrySend(Path.Combine(Path.GetTempPath(), new string('0', 200)), "quorzel://too-long"));
        using (new LinkPipe(name, host.Engine.OpenLink))
        {
            foreach (var link in new[] { "quorzel://clubs/5", "quorzel://home?from=هدى" })
            {
                // A busy machine may not listen within the patience of one try.
                host.Until(() => LinkPipe.TrySend(name, link), "somebody to take it");
                host.Until(() => opened.Contains(link), link);
            }
        }
        Assert.Equal(2, opened.Count);
    }

    [Fact]
    public void Of_links_that_come_right_after_each_other_none_is_lost()
    {
        using var host = new TestHost(10, 10);
        var name = $"quorzel-test-{Guid.NewGuid():N}";
        var opened = new ConcurrentQueue<string>();
        using var pipe = new LinkPipe(name, opened.Enqueue);
        // Counts the links that were taken. A busy pipe may refuse some, but each one it took must
        // arrive.
        var taken = Enumerable.Range(0, 300).Count(i => LinkPipe.TrySend(name, $"{i}"));
        // Without this the test would also pass if no link were taken and none arrived.
        Assert.True(taken > 0);
        host.Until(() => opened.Count == taken, $"{taken} links");
    }

    [Fact]
    public async Task A_second_start_on_the_same_folder_knocks_and_one_after_the_first_is_over_opens()
    {
        using var host = new TestHost(10, 10);
        var (folder, name, knocks) = (
            Directory.CreateTempSubdirectory().FullName,
            $"quorzel-test-{Guid.NewGuid():N}",
            new ConcurrentQueue<string>()
        );
        try
        {
            using (Assert.IsType<OnlyWindow>(OnlyWindow.TakeOrKnock(folder, name, "")))
            {
                // The first may still be on its way when the second starts.
                var second = Task.Run(() => OnlyWindow.TakeOrKnock(folder, name, ""));
                // The second start may begin before anybody listens, so it has to keep trying
                // until this pipe opens.
                using var listening = new LinkPipe(name, knocks.Enqueue);
                host.Until(() => second.IsCompleted && knocks.Count == 1, "the knock");
                Assert.Null(await second);
                // The name is the same but the folder is another, so this start gets a window of
                // its own: the folder decides.
                using var elsewhere = OnlyWindow.TakeOrKnock(Path.Combine(folder, "other"), name, "");
                Assert.NotNull(elsewhere);
            }
            // The first holder was released at the end of the block above, so the folder is free
            // again.
            using var next = OnlyWindow.TakeOrKnock(folder, name, "");
            Assert.NotNull(next);
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }
}
