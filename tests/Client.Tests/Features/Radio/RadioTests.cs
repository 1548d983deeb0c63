/*
 * Checks the radio from two sides: within a playing client with a local server, and alone in a
 * scene with a scripted web. The first test runs two hosts one after the other on the same server
 * and disk, so the second shows what was remembered. The second test counts the requests made
 * before the radio switches itself off.
 */
using Quorzel.LocalServer;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Client.Tests.Radio;

public class RadioTests
{
    [Fact]
    public async Task The_radio_plays_on_behind_all_screens_and_remembers_its_station()
    {
        await using var server = await LocalServerHost.StartAsync(new() { Time = new SteppedTime() });
        // Outlives both hosts, which is how the second one can come up with station 2.
        var disk = new MemoryDisk();
        using (var host = new PlayingHost(server, disk, small: true))
        {
            host.ComeHome();
            var radio = QuorzelRadio.Instance!;
            host.ClickInHeader("RadioHeaderButton");
            host.Until(() => PopupsScheduler.ContainsPopup("quorzel_radio"));
            host.Click("Next");
            host.Until(() => radio.CurrentStation!.id == 2, "the next station");
            host.Click("Play");
            host.Until(() => radio.Song is not null, "a song, though one of the station's addresses is dead");
            // A notice of the connection may lie above it by now.
            PopupsScheduler.Dismiss("quorzel_radio");
            host.Until(() => !PopupsScheduler.ContainsPopup("quorzel_radio"));
            Assert.True(radio.IsPlaying);

            // A pause can be resumed, but a stop cannot: after StopRadio the same call to resume
            // must leave the radio off.
            radio.PauseIfPlaying();
            Assert.False(radio.IsOn);
            radio.ResumeIfPaused();
            Assert.True(radio.IsOn);
            radio.StopRadio();
            radio.ResumeIfPaused();
            Assert.False(radio.IsOn);
        }
        using (var host = new PlayingHost(server, disk, small: true))
        {
            host.ComeHome();
            Assert.Equal(2, QuorzelRadio.Instance!.CurrentStation!.id);
        }
    }

    [Fact]
    public void A_station_that_cannot_be_had_is_given_up_after_three_more_tries()
    {
        var web = new ScriptedWeb();
        using var host = new ClientHost(Platform.InMemory() with { Web = web });
        var radio = new QuorzelRadio();
        Scenes.Place(new SceneObject { Components = { radio } });
        radio.LoadStations([new QuorzelRadioStation { id = 1, url = ["https://radio.example/1"] }]);
        radio.PlayRadio();
        host.Until(() => !radio.IsOn, "the end of all tries");
        // The first attempt and three more make four requests.
        Assert.Equal(4, web.Asked.Count);
    }
}
