/*
 * Checks that voice messages are downloaded, stored by name and dropped again when they age or the
 * server changes. The clients of one test run on the same device, so its list of requests tells a
 * stored message from a fetched one.
 */
namespace Quorzel.Client.Tests.Sounds;

public class AudioLoaderTests
{
    const string Url = "https://voices.example/hello.ogg";

    static readonly byte[] voice = File.ReadAllBytes(Path.Combine(AppContext.BaseDirectory, "assets", "Sounds", "UI", "button.ogg"));

    readonly Pictures.PictureWeb device = new() { Answer = new(200, voice, []) };

    static SoundClip? Load(TestHost host, string name = "4711")
    {
        // The load only completes while the host runs, so Until drives it first. GetResult then
        // rethrows the original exception unwrapped, which the IOException check relies on.
        var loading = AudioLoader.LoadAudio(name, Url);
        host.Until(() => loading.IsCompleted, "the voice message");
        return loading.GetAwaiter().GetResult();
    }

    /// <summary>
    /// At 1.9 days the stored file still serves, so one request is enough; at 2 days it is fetched
    /// again.
    /// </summary>
    [Theory]
    [InlineData(1.9, 1)]
    [InlineData(2, 2)]
    public void A_voice_message_is_fetched_once_and_kept_for_a_day(double days, int fetched)
    {
        using (var host = device.Start())
        {
            Assert.NotNull(Load(host));
            // Each load builds its own clip, even from the same stored file.
            Assert.NotSame(Load(host), Load(host));
        }
        ((ManualClock)device.Platform.Clock).Advance(TimeSpan.FromDays(days).TotalSeconds);
        using (var host = device.Start())
            Assert.NotNull(Load(host));
        Assert.Equal(fetched, device.Web.Asked.Count);
    }

    [Fact]
    public void What_is_no_sound_is_not_played_and_an_error_page_is_not_kept()
    {
        using var host = device.Start();
        device.Answer = ScriptedWeb.Text("gone", 404);
        Assert.Null(Load(host));
        device.Answer = null;
        Assert.Throws<IOException>(() => Load(host));
        device.Answer = new(200, voice, []);
        Assert.NotNull(Load(host));
        foreach (var name in new[] { "../../settings.sav", "/etc/passwd", "..", "" })
            Assert.Null(Load(host, name));
        // The three requests are the 404, the failed one and the good one. The four odd names
        // return null without reaching the network.
        Assert.Equal(3, device.Web.Asked.Count);
    }

    [Fact]
    public void Another_server_finds_nothing_that_this_one_has_sent()
    {
        using var host = device.Start();
        StorageHelper.EnterServer("first");
        Load(host);
        StorageHelper.EnterServer("second");
        Assert.Empty(device.Disk.List("/data/AudioLoader"));
    }
}
