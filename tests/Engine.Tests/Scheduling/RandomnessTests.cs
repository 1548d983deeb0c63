/*
 * Checks that a generator's numbers depend on the host's seed and not on its neighbour, by
 * comparing draws after the neighbour took none and five.
 */
namespace Quorzel.Engine.Tests;

public class RandomnessTests
{
    static int[] Draw(int fromNeighbour)
    {
        using var host = new TestHost(10, 10);
        var neighbour = Randomness.Generator();
        var own = Randomness.Generator();
        for (var i = 0; i < fromNeighbour; i++)
            neighbour.Next();
        return [own.Next(), own.Next(), own.Next()];
    }

    [Fact]
    public void The_host_s_seed_fixes_each_generator_whatever_the_others_draw() => Assert.Equal(Draw(0), Draw(5));
}
