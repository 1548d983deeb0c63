using Quorzel.Shared.UI.Auth.Accounts;

namespace Quorzel.Client.Tests.Accounts;

public class VerificationTests
{
    [Theory]
    [InlineData("HUDA@EXAMPLE.COM", true)]
    [InlineData("huda@mail.example.com", true)]
    [InlineData("huda@example", false)]
    [InlineData("hu da@example.com", false)]
    [InlineData("huda@@example.com", false)]
    [InlineData("", false)]
    public void An_address_has_a_name_and_a_domain(string address, bool isValid) =>
        Assert.Equal(isValid, VerificationHelper.ValidateEmailAddress(address));

    [Fact]
    public void A_second_code_begins_the_countdown_anew()
    {
        using var host = new ClientHost();
        List<string> heard = [];
        VerificationHelper.countdownDecrementEvent.Add(heard.Add);
        VerificationHelper.countdownTriggerEvent.Add(isRunning => heard.Add(isRunning ? "begins" : "ends"));

        VerificationHelper.StartCountdown("a@example.com", 60);
        host.Until(() => heard.Count == 2);
        VerificationHelper.isEmailVerification = true;
        VerificationHelper.StartCountdown("b@example.com", 2);
        host.Until(() => heard[^1] == "ends");

        Assert.Equal(["59", "58", "begins", "1", "0", "-1", "ends"], heard);
        Assert.Equal(("b@example.com", false), (VerificationHelper.email, VerificationHelper.CountdownInProgress()));
    }

    [Fact]
    public void A_stopped_countdown_is_silent()
    {
        using var host = new ClientHost();
        List<string> heard = [];
        VerificationHelper.countdownDecrementEvent.Add(heard.Add);
        VerificationHelper.StartCountdown(null, 5);
        VerificationHelper.StopCountdown();
        host.Seconds(2);
        Assert.Equal((0, 0f), (heard.Count, VerificationHelper.resubmitTimeLeft));
    }
}
