using System.Numerics;

namespace Quorzel.Engine.Tests;

public class MotionTests
{
    [Theory]
    [InlineData(0.1f, 30)]
    [InlineData(0.25f, 60)]
    public void Smoothing_arrives_without_passing_the_target(float time, int frames)
    {
        Vector3 target = new(10, -4, 0),
            at = default,
            velocity = default;
        for (var i = 0; i < frames; i++)
        {
            at = Motion.Smooth(at, target, ref velocity, time, 1 / 60f);
            Assert.True(Vector3.Dot(target, at - target) <= 0);
        }
        Assert.True(Vector3.Distance(at, target) < 0.05f);
    }

    [Fact]
    public void Smoothing_follows_the_known_curve_stands_without_time_and_arrives_at_once_without_length()
    {
        var velocity = 0f;
        // One step of 1/60 s at a smoothing time of 0.1 s closes 4.45 % of the gap.
        Assert.Equal(4.4459, Motion.Smooth(0f, 100, ref velocity, 0.1f, 1 / 60f), 0.0001);
        var before = velocity;
        Assert.Equal(5, Motion.Smooth(5f, 100, ref velocity, 0.1f, 0));
        Assert.Equal(before, velocity);
        Assert.Equal(100, Motion.Smooth(5f, 100, ref velocity, 0, 1 / 60f));
    }

    [Fact]
    public void Blends_are_clamped_and_short_vectors_have_no_direction()
    {
        Assert.Equal(0.3f, Motion.Blend(1e7f, 0.3f, 1));
        Assert.Equal(2, Motion.Blend(2f, 5, -1));
        Assert.Equal(new Vector3(3, 4, 0), Motion.Towards(new(3, 0, 0), new(3, 4, 0), 9));
        Assert.Equal(new Vector3(3, 1, 0), Motion.Towards(new(3, 0, 0), new(3, 4, 0), 1));
        Assert.Equal(Vector3.Zero, Motion.Unit(new(0.000009f, 0, 0)));
        Assert.Equal(Vector3.UnitX, Motion.Unit(new(0.0001f, 0, 0)));
    }
}
