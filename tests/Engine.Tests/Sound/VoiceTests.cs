namespace Quorzel.Engine.Tests;

public class VoiceTests : IDisposable
{
    readonly TestHost host = new(10, 10);

    public void Dispose() => host.Dispose();

    static float[] Tone(double seconds) =>
        [.. Enumerable.Range(0, (int)(seconds * IMicrophone.Rate)).Select(i => 0.5f * MathF.Sin(i * 440 * MathF.Tau / IMicrophone.Rate))];

    static float Loudest(ReadOnlySpan<float> samples)
    {
        var loudest = 0f;
        foreach (var sample in samples)
            loudest = MathF.Max(loudest, MathF.Abs(sample));
        return loudest;
    }

    [Theory]
    [InlineData(1.3)]
    [InlineData(30)]
    public void What_was_recorded_is_as_long_and_as_loud_when_it_is_read_again(double seconds)
    {
        var ogg = OggFile.Encode(Tone(seconds), IMicrophone.Rate);
        var clip = SoundClip.Decode("take", new MemoryStream(ogg));
        Assert.Equal(seconds, clip.Length, 0.1);
        var source = Scenes.Place(new SceneObject { Components = { new SoundSource { Clip = clip } } }).Get<SoundSource>()!;
        source.Play();
        source.Time = seconds / 2;
        var heard = new float[4000];
        host.Engine.Sound.Mix(heard);
        Assert.InRange(Loudest(heard), 0.4f, 0.6f);
    }

    [Fact]
    public void A_voice_is_heard_while_it_arrives_and_late_pieces_do_not_pile_up()
    {
        using var sound = new LiveSound(IMicrophone.Rate);
        var heard = new float[SoundMixer.Rate / 50 * SoundMixer.Channels];
        sound.Add(Tone(0.04));
        host.Engine.Sound.Mix(heard);
        Assert.Equal(0, Loudest(heard));
        for (var piece = 0; piece < 100; piece++)
            sound.Add(Tone(0.02));
        host.Engine.Sound.Mix(heard);
        Assert.InRange(Loudest(heard), 0.4f, 0.6f);
        for (var piece = 0; piece < 25; piece++)
            host.Engine.Sound.Mix(heard);
        Assert.Equal(0, Loudest(heard));
    }
}
