namespace Quorzel.Client.Tests.Popups;

public sealed class PopupButlerTests : IDisposable
{
    readonly ClientHost host = new();
    readonly List<string> served = [];

    public void Dispose() => host.Dispose();

    void Serve(string key, int priority) => PopupButler.ServePopup(() => served.Add(key), key, priority: priority);

    void ServeAfter(string key, string other) => PopupButler.ServePopup(() => served.Add(key), key, shouldShowAfterKey: other);

    string ServeAll()
    {
        host.Seconds(1);
        for (var count = -1; count < served.Count; )
        {
            count = served.Count;
            PopupButler.UnServePopup(served[^1]);
            host.Seconds(1);
        }
        return string.Join(' ', served);
    }

    [Theory]
    [InlineData("a b c:5", "a c b")]
    [InlineData("a b:2 c:5 d:2 e:5", "a c e b d")]
    [InlineData("a x>k y>k z:3", "a x y z")]
    [InlineData("k b k>k", "k k b")]
    [InlineData("a k b k>k", "a k k b")]
    [InlineData("a b k>k c", "a b k c")]
    public void The_more_important_come_first_and_some_follow_their_like(string entries, string order)
    {
        foreach (var entry in entries.Split(' '))
        {
            if (entry.Split('>') is [var key, var other])
                ServeAfter(key, other);
            else
                Serve(entry[..1], entry.Length > 1 ? entry[2] - '0' : 0);
        }
        Assert.Equal(order, ServeAll());
    }

    [Fact]
    public void One_that_fails_makes_room_for_the_next()
    {
        host.ExpectError("no luck");
        PopupButler.ServePopup(() => throw new InvalidOperationException("no luck"), "broken");
        Serve("next", 0);
        host.Until(() => served.Count > 0, "the next one");
    }
}
