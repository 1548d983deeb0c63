/*
 * Keeps a player in the division lobby while a season runs out, and checks that the closing text
 * appears and then gives way to the next season.
 */
using Quorzel.LocalServer;

namespace Quorzel.Client.Tests.Divisions;

public sealed class SeasonsEndTests : PlayerAtHome
{
    /// <summary>
    /// The server's clock starts a minute before midnight UTC, so the season's end falls within the
    /// 90 seconds the test waits for it.
    /// </summary>
    private protected override LocalServerOptions Options =>
        FastServer.Usual with
        {
            Time = new SteppedTime { Begins = new(2026, 1, 27, 23, 59, 0, TimeSpan.Zero) },
        };

    [Fact]
    public void Whoever_looks_at_a_season_as_it_ends_sees_the_next_one_begin()
    {
        Host.Frames();
        Host.Click("Division");
        Host.Until(() => Scenes.FindFirst<Quorzel.Divisions.Lobby>() != null, "the division");
        var lobby = Scenes.FindFirst<Quorzel.Divisions.Lobby>()!;
        Host.Until(() => !lobby.foreground.ActiveSelf, "the levels");
        Host.Until(() => lobby.seasonText.ActiveSelf, "the end", 90);
        Host.Until(() => !lobby.seasonText.ActiveSelf, "the next season");
    }
}
