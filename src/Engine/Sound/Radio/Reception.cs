using System.Collections.Concurrent;
using System.Globalization;
using System.Runtime.InteropServices;
using NLayer;
using NVorbis;

namespace Quorzel.Engine;

/// <summary>One connection to a station. The sound is loaded and decoded on a thread of its own.</summary>
sealed class Reception
{
    const int SamplesPerSecond = SoundMixer.Rate * SoundMixer.Channels;

    readonly CancellationTokenSource stop = new();
    readonly ConcurrentQueue<(long At, RadioSong Song)> songs = new();
    RadioSong? announced;

    public Reception(RadioStation station)
    {
        Station = station;
        _ = Receive();
    }

    public RadioStation Station { get; }

    public SampleQueue Sound { get; } = new(capacity: 5 * SamplesPerSecond, head: SamplesPerSecond / 2);

    /// <summary>Why no more sound comes; none while it does, and when the station has ended by itself.</summary>
    public string? Failure { get; private set; }

    public void Stop()
    {
        stop.Cancel();
        Sound.Complete();
    }

    /// <summary>The next song, once its first sound is heard.</summary>
    public bool TryTakeSong(out RadioSong song)
    {
        song = default!;
        if (!songs.TryPeek(out var next) || next.At > Sound.Heard)
            return false;
        songs.TryDequeue(out _);
        song = next.Song;
        return true;
    }

    async Task Receive()
    {
        try
        {
            if (!Uri.TryCreate(Station.Address, UriKind.Absolute, out var address))
                throw new IOException($"\"{Station.Address}\" is no address");
            var request = new WebRequest("GET", address) { Headers = { new("Icy-MetaData", "1") } };
            using var answer = await GameHost.Current.Platform.Web.Open(request, stop.Token);
            await Task.Factory.StartNew(() => Decode(answer), stop.Token, TaskCreationOptions.LongRunning, TaskScheduler.Default);
            if (Sound.Written == 0)
                throw new IOException("No sound came");
        }
        catch (Exception exception)
        {
            // Whatever the libraries make of a broken stream, it ends the station and nothing else.
            Failure = exception.Message;
        }
        Sound.Complete();
    }

    void Decode(WebStream answer)
    {
        _ = int.TryParse(answer.Header("icy-metaint"), CultureInfo.InvariantCulture, out var titleEvery);
        using var content = new StationStream(answer.Content, titleEvery, title => Announce(RadioSong.Parse(title)), stop.Token);
        if (Station.Format == RadioFormat.Mp3)
        {
            using var file = new MpegFile(content);
            Pass(file.SampleRate, file.Channels, file.ReadSamples);
            return;
        }
        while (OpenSong(content) is { } song)
        {
            using (song)
            {
                Announce(new(song.Tags.Title, song.Tags.Artist));
                Pass(song.SampleRate, song.Channels, song.ReadSamples);
            }
        }
    }

    /// <summary>In Ogg each song is a stream of its own. One reader could follow them all, but would keep them too.</summary>
    VorbisReader? OpenSong(StationStream content)
    {
        try
        {
            return new VorbisReader(content, closeOnDispose: false);
        }
        catch (ArgumentException) when (content.HasEnded && Sound.Written > 0)
        {
            return null;
        }
    }

    void Announce(RadioSong song)
    {
        if (song == announced)
            return;
        announced = song;
        songs.Enqueue((Sound.Written, song));
    }

    void Pass(int rate, int channels, Func<float[], int, int, int> read)
    {
        var resampler = new Resampler(channels, rate);
        var samples = new float[channels * 2048];
        var converted = new List<float>();
        int count;
        while (!stop.IsCancellationRequested && (count = read(samples, 0, samples.Length)) > 0)
        {
            converted.Clear();
            resampler.Add(samples.AsSpan(0, count), converted);
            Sound.Write(CollectionsMarshal.AsSpan(converted));
        }
    }
}
