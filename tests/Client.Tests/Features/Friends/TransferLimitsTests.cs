namespace Quorzel.Client.Tests.Friends;

public sealed class TransferLimitsTests
{
    [Theory]
    [InlineData(0.1, 1000, 10, 37, 30, 900)]
    [InlineData(0.1, 1000, 10, 5, 10, 900)]
    [InlineData(0.1, 1000, 10, 5000, 900, 900)]
    [InlineData(0.1, 1000, 100, 37, 100, 900)]
    [InlineData(0.03, 1000, 10, 37, 37, 952)]
    [InlineData(0, 1000, 10, 5000, 1000, 1000)]
    public void What_is_typed_is_made_to_fit(double commission, int balance, int least, int typed, int fitting, int most)
    {
        var limits = new TransferLimits(commission, balance, least);
        Assert.Equal((fitting, most, true), (limits.Fit(typed), limits.Most, limits.Allow(fitting)));
    }

    [Fact]
    public void Who_has_too_little_can_send_nothing()
    {
        var limits = new TransferLimits(0.1, 100, 100);
        Assert.False(limits.Allow(limits.Fit(100)));
    }
}
