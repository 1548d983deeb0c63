/*
 * Checks a radio player from the web answer to the mixed sound, without a network: a scripted or
 * breaking web supplies recorded mp3 and ogg bytes. The helper Radio places a player whose events
 * are written to a list. The tests let the host run until an event or state appears, then compare
 * the whole list, so missing, doubled and misplaced events all show.
 */
using System.Text;

namespace Quorzel.Engine.Tests;

public class RadioTests : IDisposable
{
    /// <summary>A station whose line breaks after what it has sent.</summary>
    sealed class BreakingWeb(byte[] sent) : IWeb
    {
        sealed class Line(byte[] sent) : MemoryStream(sent)
        {
            /// <summary>
            /// An ordinary stream reports its end by reading 0 bytes; here that end becomes an
            /// IOException, after all the bytes have been delivered.
            /// </summary>
            public override async ValueTask<int> ReadAsync(Memory<byte> buffer, CancellationToken stop = default) =>
                await base.ReadAsync(buffer, stop) is > 0 and var read ? read : throw new IOException("The line broke");
        }

        public ISocket Connect(SocketRequest request) => throw new NotSupportedException();

        public Task<WebAnswer> Send(WebRequest request, CancellationToken stop = default) => throw new NotSupportedException();

        public Task<WebStream> Open(WebRequest request, CancellationToken stop = default) =>
            Task.FromResult(new WebStream(new Line(sent), []));
    }

    static readonly byte[] tone = File.ReadAllBytes(Path.Combine(AppContext.BaseDirectory, "Sound/tone.mp3"));
    static readonly byte[] songs = File.ReadAllBytes(Path.Combine(AppContext.BaseDirectory, "Sound/songs.ogg"));

    /// <summary>
    /// Not readonly, because one test replaces the host with one that has a different web.
    /// </summary>
    TestHost host = new(10, 10);
    readonly List<string> events = [];

    public void Dispose() => host.Dispose();

    RadioPlayer Radio(string address = "http://radio.test/live", RadioFormat format = RadioFormat.Mp3)
    {
        var radio = new RadioPlayer { Station = new("Radio", address, format) };
        radio.Started += _ => events.Add("started");
        radio.Ended += _ => events.Add("ended");
        radio.Failed += (_, _) => events.Add("failed");
        // A song is noted as title/artist, so an empty one appears as "/".
        radio.SongChanged += (_, song) => events.Add($"{song.Title}/{song.Artist}");
        Scenes.Place(new SceneObject("radio") { Components = { radio } });
        return radio;
    }

    /// <summary>
    /// Must be called before Play. Every request gets the same body, with status 200.
    /// </summary>
    void Answer(byte[] body, params KeyValuePair<string, string>[] headers) =>
        ((ScriptedWeb)host.Engine.Platform.Web).Answer = _ => new WebAnswer(200, body, headers);

    /// <summary>Puts a title block after every so many bytes, as stations do.</summary>
    static byte[] WithTitles(byte[] sound, int every, params string[] titles)
    {
        var result = new List<byte>();
        for (var i = 0; i * every < sound.Length; i++)
        {
            result.AddRange(sound.Skip(i * every).Take(every));
            var text = i < titles.Length ? Encoding.UTF8.GetBytes($"StreamTitle='{titles[i]}';StreamUrl='';") : [];
            // A block starts with one byte that counts units of 16 bytes, and its text is filled
            // up with zeros. For "Jingle" the text has 34 bytes: (34 + 15) / 16 = 3 units, 48
            // bytes, 14 of them zeros. Past the last title the count is 0 and nothing follows.
            var length = (text.Length + 15) / 16;
            result.Add((byte)length);
            result.AddRange(text);
            result.AddRange(new byte[length * 16 - text.Length]);
        }
        return [.. result];
    }

    [Fact]
    public void An_mp3_station_is_heard_and_tells_its_songs_as_they_begin()
    {
        // The header must name the same distance as the blocks, or title bytes would be taken for
        // sound. The empty second title still sends a block, which clears the song.
        Answer(WithTitles(tone, 1000, "فيروز - Don't go", "", "Jingle"), KeyValuePair.Create("icy-metaint", "1000"));
        var radio = Radio();
        radio.Play();
        // Play only begins to load; the sound starts in a later frame.
        Assert.False(radio.IsPlaying);
        host.Until(() => radio.IsPlaying);

        var heard = new float[SoundMixer.Rate / 5];
        host.Engine.Sound.Mix(heard);
        Assert.InRange(heard.Max(), 0.4f, 0.6f);
        radio.Source.Volume = 0.5f;
        host.Engine.Sound.Mix(heard);
        // Half the volume must halve the peak measured above.
        Assert.InRange(heard.Max(), 0.2f, 0.3f);

        host.Until(() => events.Contains("ended"));
        // "Artist - Title" is split at the dash, and a text without one is a title alone. Blocks
        // of length 0 change nothing.
        Assert.Equal(["started", "Don't go/فيروز", "/", "Jingle/", "ended"], events);
    }

    [Fact]
    public void An_ogg_station_sends_each_song_as_a_stream_of_its_own()
    {
        Answer(songs);
        Radio(format: RadioFormat.Ogg).Play();
        host.Until(() => events.Contains("ended"));
        // The change from one stream to the next is a new song, not an end and a new start.
        Assert.Equal(["started", "One/Singer", "Two/Singer", "ended"], events);
    }

    [Theory]
    [InlineData("http://radio.test/live", "this is no sound at all")]
    [InlineData("http://radio.test/live", "")]
    [InlineData("http://radio.test/live", null)]
    [InlineData("live", null)]
    public void What_cannot_be_heard_fails_once(string address, string? body)
    {
        // With null no answer is set up. The last case also has an address without scheme and
        // host.
        if (body is not null)
            Answer(Encoding.UTF8.GetBytes(body));
        Radio(address).Play();
        host.Until(() => events.Count > 0);
        // Another second gives a repeated failure or a late "ended" the chance to show up.
        host.Seconds(1);
        Assert.Equal(["failed"], events);
    }

    [Fact]
    public void A_broken_line_plays_what_came_then_ends_and_fails()
    {
        // The constructor's host is disposed before another takes its place; the new one is
        // disposed by Dispose.
        host.Dispose();
        host = new TestHost(Platform.InMemory(10, 10) with { Web = new BreakingWeb(tone) });
        Radio().Play();
        host.Until(() => events.Contains("failed"));
        // The sound received before the break is still played to its end, and only then is the
        // failure told.
        Assert.Equal(["started", "ended", "failed"], events);
    }

    [Fact]
    public void Stopping_ends_what_loads_and_a_restart_comes_later()
    {
        Answer(tone);
        var radio = Radio();
        radio.Play();
        radio.Stop();
        // The first Stop ends a player that was still loading, so "ended" comes without "started";
        // the second must add no event.
        radio.Stop();
        radio.Restart(0.3);
        host.Seconds(0.25);
        // After 0.25 of the 0.3 seconds only the request of the first Play has been made.
        Assert.Single(((ScriptedWeb)host.Engine.Platform.Web).Asked);
        host.Until(() => radio.IsPlaying);
        // Disabling the object ends the station just as Stop does.
        radio.Object.SetActive(false);
        Assert.Equal(["ended", "started", "ended"], events);
    }
}
