/*
 * Pushes audio adverts from the server to a client at home and checks how they and the radio give
 * way to each other. What the client reports about each advert is read back from the server's log
 * through Told.
 */
[assembly: FrameExample("show_ad", """["game_ended", {"type": "audio", "category": "skippable"}]""")]

namespace Quorzel.Client.Tests.Radio;

/// <summary>Adverts that are only heard, and the radio that is silent meanwhile.</summary>
public sealed class TuneTests : PlayerAtHome
{
    /// <summary>
    /// Turns each logged report into its status and the reason it was pushed with, such as "Started
    /// first", in the order of the log.
    /// </summary>
    string[] Told =>
        [
            .. Server
                .Log.Entries.Where(entry => entry.Name == "audio_ad_status_changed")
                .Select(entry => $"{entry.Content!["status"]} {entry.Content["info"]!["reason"]}"),
        ];

    [Fact]
    public void The_radio_is_silent_while_an_advert_is_heard_and_plays_on_after_it()
    {
        Host.Frames();
        var radio = QuorzelRadio.Instance!;
        Host.Until(radio.IsAvailable, "the stations");
        // The other address is closed, and the radio gives up if chance chooses it again and again.
        radio.CurrentStation!.url = radio.CurrentStation.url![..1];
        radio.PlayRadio();
        Host.Until(() => radio.IsPlaying, "the station");
        Server.Control.Push(["show_ad", "first", new Newtonsoft.Json.Linq.JObject { ["type"] = "audio", ["category"] = "skippable" }]);
        Host.Until(() => Scenes.Find("Skip") is not null, "the advert");
        Assert.False(radio.IsOn);
        Host.Click("Skip");
        Host.Until(() => radio.IsOn, "the radio");

        // Stopped by hand, so the end of the next advert must not switch it on again.
        radio.StopRadio();
        // Pushed in one go: the second has another category and the fourth comes right behind the
        // third, and neither leaves a report. The four entries waited for are two from the first
        // advert and two from the third.
        foreach (var (reason, category) in new[] { ("second", "rewarded"), ("third", "skippable"), ("fourth", "skippable") })
            Server.Control.Push(["show_ad", reason, new Newtonsoft.Json.Linq.JObject { ["type"] = "audio", ["category"] = category }]);
        Host.Until(() => Told.Length == 4, "the end of another", 20);
        Assert.False(radio.IsOn);
        Assert.Equal(["Started first", "Skipped first", "Started third", "Finished third"], Told);
    }
}
