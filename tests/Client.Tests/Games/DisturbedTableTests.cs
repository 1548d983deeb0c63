/*
 * Plays five tricks of a card game, disturbs each at another moment, and compares pictures of the
 * table with those from an undisturbed run. Play does the work for both: the Undisturbed fixture
 * calls it once without a disturbance, and the test calls it for each kind of disturbance and
 * delay. Within a trick, WaitFor finds the moment, Disturb acts, and Picture is taken when the
 * trick is over and the turn has come back. The pictures can match only if both runs play the same
 * cards.
 */
using Newtonsoft.Json.Linq;
using Quorzel.LocalServer;

namespace Quorzel.Client.Tests.Games;

/// <summary>Whatever happens during a trick, the table then looks as if nothing had happened.</summary>
public sealed class DisturbedTableTests(DisturbedTableTests.Undisturbed undisturbed) : IClassFixture<DisturbedTableTests.Undisturbed>
{
    const int Tricks = 5;

    [Theory]
    [InlineData("the socket drops", 0)]
    [InlineData("the socket drops", 300)]
    [InlineData("the screen is left and entered again", 0)]
    [InlineData("the screen is left and entered again", 300)]
    [InlineData("the state is reloaded", 0)]
    [InlineData("the state is reloaded", 300)]
    public async Task Nothing_is_left_of_a_disturbance(string what, int delay)
    {
        var pictures = await Play(delay, what);
        Assert.Equal(Tricks, pictures.Count);
        for (var trick = 0; trick < Tricks; trick++)
        {
            // Counts bytes that differ by more than 8: 100 against 108 passes, 100 against 109
            // does not. Subtracting bytes gives an int, so a negative difference does not wrap
            // round.
            var different = pictures[trick].Zip(undisturbed.Pictures[trick]).Count(pixel => Math.Abs(pixel.First - pixel.Second) > 8);
            Assert.True(different == 0, $"After trick {trick + 1}, {different} values differ");
        }
    }

    /// <summary>Plays some tricks, disturbed at another moment of each, and gives what the player sees after them.</summary>
    static async Task<List<byte[]>> Play(int delay, string? disturbance)
    {
        await using var server = await LocalServerHost.StartAsync(
            FastServer.Options() with
            {
                AnswerDelay = TimeSpan.FromMilliseconds(delay),
                OpponentPause = TimeSpan.FromMilliseconds(200),
            }
        );
        using var host = new PlayingHost(server, new MemoryDisk(), small: true);
        host.ComeHome();
        StorageHelper.ES3_Save(PlayCardHint.Key, 1);
        var player = new VavaderPlayer(host);
        player.SitDown();
        host.Click("Start");
        // True from the request for a reload until a state is set. Play waits for this to end
        // before it acts again, so that it does not choose a card by the old state.
        var isAwaited = false;
        GameStore.OnReloadGame.Add(_ => isAwaited = true);
        GameStore.OnSetGS.Add(_ => isAwaited = false);
        player.Play(() => GameStore.InState("in_hand") && GameStore.IsMyTurn());

        var pictures = new List<byte[]>();
        for (var trick = 0; trick < Tricks; trick++)
        {
            player.PlayCard();
            WaitFor(trick, host);
            if (disturbance is not null)
                Disturb(disturbance, host, server);
            host.Until(() => !isAwaited && OurWebSocket.Instance!.IsOpen, "the state", 30);
            // A card that the server has not heard of is back in the hand.
            player.Play(() => Taken > trick && GameStore.IsMyTurn());
            pictures.Add(Picture(host));
        }
        return pictures;
    }

    /// <summary>The first trick is disturbed while the player's card is on its way, the last one when the turn has come again.</summary>
    static void WaitFor(int trick, TestHost host)
    {
        // Taken after the player's card was played, so for the second trick the moment comes when
        // the number of cards on the table next changes.
        var lying = Lying;
        Func<bool> moment = trick switch
        {
            0 => () => true,
            1 => () => Lying != lying,
            2 or 3 => () => Taken > trick || GameStore.gameModule!.GetSaneTable()!["flush_to"].ToText() != "",
            _ => () => Taken > trick && GameStore.IsMyTurn(),
        };
        host.Until(moment, "the moment", 30);
        // The third and fourth tricks share a condition, but the fourth is disturbed 0.8 seconds
        // later.
        if (trick == 3)
            host.Seconds(0.8);
    }

    static void Disturb(string what, TestHost host, LocalServerHost server)
    {
        switch (what)
        {
            case "the socket drops":
                server.Control.Drop();
                // Without this wait the check for an open connection in Play could pass at once,
                // before the client has noticed the loss.
                host.Until(() => !OurWebSocket.Instance!.IsOpen, "the loss to be noticed");
                break;
            case "the state is reloaded":
                // The hand is counted straight after the request, with no time passing between.
                // Asking for a reload must not clear the cards on the screen.
                GameStore.ReloadGame(false);
                // The answer may be long in coming.
                Assert.Equal(
                    GameStore.GetMyStack().Count,
                    Scenes.FindAll<CardController>().Count(card => card.Object.Parent!.Tag == CardTable.HandTag)
                );
                break;
            default:
                OurSceneManager.GoToHome();
                // An empty store shows that the table has really been left. Otherwise the wait
                // after BackToTable could be met by the old state.
                host.Until(() => !OurSceneManager.loadingScene && GameStore.IsEmpty(), "home");
                host.Click("BackToTable");
                host.Until(() => !GameStore.IsEmpty(), "the table", 30);
                break;
        }
    }

    /// <summary>At rest, and without the time that is left.</summary>
    static byte[] Picture(TestHost host)
    {
        host.Seconds(2);
        // Sets the timeouts of all four seats to false, because the time left differs from run to
        // run and would show in the picture. The half second after it lets the screen follow.
        GameStore.UpdateKeys(
            [new JArray("change", new JArray("timeouts"), new JArray(false, false, false, false))],
            silent: true,
            fromRecording: false
        );
        host.Seconds(0.5);
        return host.Picture();
    }

    static int Lying => GameStore.gameModule!.GetSaneTable()!["cards"]!.Count(card => card.HasValues);

    /// <summary>
    /// Tricks finished by all players together: [1,0,2,0] gives 3. As tricks are numbered from 0,
    /// Taken &gt; trick means that the current one is over. A missing value counts as 0.
    /// </summary>
    static int Taken => GameStore.Read("hs.num_eaten")?.Sum(tricks => (int)tricks) ?? 0;

    /// <summary>
    /// Created once for the class by xUnit and shared by its cases. It is played without delay, so
    /// the cases with 300 milliseconds must also end in the same pictures.
    /// </summary>
    public sealed class Undisturbed : IAsyncLifetime
    {
        internal List<byte[]> Pictures { get; private set; } = [];

        public async Task InitializeAsync() => Pictures = await Play(0, null);

        public Task DisposeAsync() => Task.CompletedTask;
    }
}
