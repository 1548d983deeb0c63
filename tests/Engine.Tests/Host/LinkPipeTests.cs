using System.Collections.Concurrent;

namespace Quorzel.Engine.Tests;

public class LinkPipeTests
{
    [Fact]
    public void Links_reach_the_program_that_runs_already()
    {
        using var host = new TestHost(10, 10);
        var name = $"quorzel-test-{Guid.NewGuid():N}";
        var opened = new ConcurrentQueue<string>();
        host.Engine.LinkOpened += opened.Enqueue;
        Assert.False(LinkPipe.TrySend(name, "quorzel://early"));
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
}
