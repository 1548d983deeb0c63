/*
 * Pushes arena frames through a scripted server and reads the outcome from the static
 * ZirovavArena.ArenaGame, then checks what a request for arena details yields on good, empty and
 * failed answers. The assembly attributes pair event names with sample frames. xUnit creates the
 * class anew for each case, so each has its own server, disposed afterwards.
 */
using Quorzel.Client.Tests.Connection;

[assembly: FrameExample(
    "go_to_arena",
    """[{"id": 4, "state": "running", "players": [{"id": 1001, "state": "playing"}], "scores": {"1001": 5}}]"""
)]
[assembly: FrameExample("update_arena", """[{"id": 4, "state": "running", "round": 1, "players": [{"id": 1001, "state": 4}]}]""")]
[assembly: FrameExample("update_arena_scores", """[{"1001": 7.5}, 20]""")]

namespace Quorzel.Client.Tests.Arenas;

public sealed class ArenaTests : IDisposable
{
    readonly ScriptedServer server = new();

    public void Dispose() => server.Dispose();

    [Fact]
    public void Whoever_is_out_keeps_the_scores_of_the_own_last_round()
    {
        server.Push("update_arena", """[{"id": 4, "players": [{"id": 1001, "state": "playing"}]}]""");
        server.Push("update_arena_scores", """[{"1001": 7.5}, 20]""");
        Assert.Equal(
            (true, 4, 7.5f, 20),
            (
                ZirovavArena.ArenaGame!.joined,
                ZirovavArena.ArenaGame.active_arena_id,
                ZirovavArena.ArenaGame.scores[1001],
                ZirovavArena.ArenaGame.target_score
            )
        );

        // With state 4 in place of "playing", player 1001 is out, and the 8 in this same frame is
        // his final score. The next push, player 7 with 3, must neither replace nor extend it.
        server.Push("update_arena", """[{"id": 4, "players": [{"id": 1001, "state": 4}], "scores": {"1001": 8}}]""");
        server.Push("update_arena_scores", """[{"7": 3}, 30]""");
        Assert.Equal([(1001L, 8f)], ZirovavArena.ArenaGame.scores.Select(score => (score.Key, score.Value)));
        server.Push("leave_arena", "[]");
        Assert.False(ZirovavArena.IsInActiveArena);
    }

    [Theory]
    [InlineData("""{"arena": {"id": 5}}""", 200, 5)]
    [InlineData("{}", 200, null)]
    [InlineData("", 500, null)]
    public void An_arena_that_cannot_be_had_is_none(string answer, int status, int? id)
    {
        server.Answer("get api/v4/arenas/5", answer, status);
        // Starting at -1 keeps an Ask that never assigned from passing as none, which is compared
        // as 0.
        var found = -1;
        var asking = Ask();
        server.Host.Until(() => asking.IsCompleted);
        Assert.Equal(id ?? 0, found);

        async Task Ask() => found = (await Zirovav.Actions.RetrieveArenaDetails(5))?.id ?? 0;
    }
}
