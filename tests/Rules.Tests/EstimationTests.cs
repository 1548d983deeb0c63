using Quorzel.Rules.Estimation;

namespace Quorzel.Rules.Tests;

public class EstimationTests
{
    [Theory]
    [InlineData(3, "5 2 3 -", false)] // 13 in all
    [InlineData(2, "5 2 3 -", true)]
    [InlineData(3, "5 2 - -", true)] // somebody is still to speak
    [InlineData(6, "5 2 - -", false)] // over the caller
    [InlineData(0, "5 0 0 -", false)]
    public void Estimates_never_add_up(int estimate, string before, bool expected) =>
        Assert.Equal(
            expected,
            Estimates.MaySay(estimate, [.. before.Split(' ').Select(text => int.TryParse(text, out var said) ? said : (int?)null)], 5)
        );

    [Fact]
    public void Extras_are_won_and_lost()
    {
        // The caller is off by one, alone; as many as he said, two risks and a dash are met.
        Assert.Equal(
            [-21, 25, 34, 25],
            Estimates.Score([new(5, 4, IsCaller: true), new(5, 5, IsWith: true), new(4, 4, Risks: 2), new(0, 0, IsDash: true)])
        );
        Assert.Equal([0, 0, 0, 0], Estimates.Score([new(5, 4), new(3, 4), new(2, 3), new(1, 2)]));
    }
}
