using Quorzel.LocalServer.Tests.Tables;

namespace Quorzel.LocalServer.Tests;

/// <summary>A first game that teaches, and what is played after it.</summary>
public sealed class LessonTests : KeptServerTests
{
    [Fact]
    public async Task A_lesson_that_the_programs_end_has_interrupted_comes_again_until_it_is_left()
    {
        Assert.True(await IsTaught(leaves: false));
        Assert.True(await IsTaught(leaves: true));
        Assert.False(await IsTaught(leaves: false));
    }

    async Task<bool> IsTaught(bool leaves)
    {
        await using var server = await LocalServerHost.StartAsync(Options with { Lessons = Lessons.Once });
        using var client = new TestClient(server.Address, server.Time as SteppedTime);
        var player = await TableClient.SignIn(client, "one");
        await player.Enter(module: "Handgame");
        await player.Do("start");
        await player.Until(() => (string?)player.State["state"] == "in_hand");
        if (leaves)
        {
            await player.Do("leave");
            await client.Call("engine", "current_game");
            await client.Receive("currentGame");
        }
        return (bool)player.State["ftue"]!;
    }
}
