namespace Quorzel.Engine.Tests;

public class SoundTests : IDisposable
{
    readonly TestHost host = new(10, 10);

    public void Dispose() => host.Dispose();

    static SoundClip Tone(double seconds, float level) =>
        SoundClip.FromSamples("tone", Enumerable.Repeat(level, (int)(seconds * SoundMixer.Rate) * SoundMixer.Channels).ToArray());

    [Fact]
    public void Sounds_end_in_time_without_a_device()
    {
        var source = Scenes.Place(new SceneObject { Components = { new SoundSource { Clip = Tone(0.5, 0.1f) } } }).Get<SoundSource>()!;
        source.Play();
        host.Seconds(0.3);
        Assert.True(source.IsPlaying);
        Assert.InRange(source.Time, 0.25, 0.35);
        host.Seconds(0.3);
        Assert.False(source.IsPlaying);
        source.Loop = true;
        source.Play();
        host.Seconds(2);
        Assert.True(source.IsPlaying);
    }

    [Fact]
    public void One_shots_overlap_and_stop_ends_them_all()
    {
        var source = Scenes.Place(new SceneObject { Components = { new SoundSource { Volume = 0.5f } } }).Get<SoundSource>()!;
        source.PlayOneShot(Tone(1, 0.4f));
        source.PlayOneShot(Tone(1, 0.4f), 0.5f);
        source.PlayOneShot(null);
        Assert.Equal((true, 0), (source.IsPlaying, source.Time));
        var heard = new float[8];
        host.Engine.Sound.Mix(heard);
        Assert.All(heard, sample => Assert.Equal(0.3f, sample, 4));
        source.Stop();
        host.Engine.Sound.Mix(heard);
        Assert.All(heard, sample => Assert.Equal(0, sample));
    }
}
