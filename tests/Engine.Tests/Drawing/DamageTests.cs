namespace Quorzel.Engine.Tests;

public class DamageTests
{
    const int Side = RandomScene.Side,
        FrameCount = 150;

    /// <summary>A scene that changes at random looks the same, pixel for pixel, whether only damage or everything is painted.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void Painting_only_what_changed_gives_the_whole_picture(int seed)
    {
        var frugal = Play(seed, paintsAll: false);
        var whole = Play(seed, paintsAll: true);
        for (var frame = 0; frame < FrameCount; frame++)
            Same(frame, whole[frame], frugal[frame]);
    }

    static void Same(int frame, byte[] expected, byte[] actual)
    {
        for (var i = 0; i < expected.Length; i++)
        {
            // Where layers are blended in pieces, the last bits may be rounded the other way.
            if (Math.Abs(expected[i] - actual[i]) > 3)
                Assert.Fail($"Frame {frame} at {i / 4 % Side}, {i / 4 / Side}: {expected[i]} expected, {actual[i]} found");
        }
    }

    static List<byte[]> Play(int seed, bool paintsAll)
    {
        using var host = new TestHost(Side, Side);
        var scene = new RandomScene(seed);
        var frames = new List<byte[]>();
        for (var i = 0; i < FrameCount; i++)
        {
            scene.Change();
            if (paintsAll)
                host.Window.Raise(new WindowEvent.Exposed());
            host.Frames();
            frames.Add(host.Window.CopyPixels());
        }
        return frames;
    }
}
