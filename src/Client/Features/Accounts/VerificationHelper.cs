using System.Globalization;
using System.Text.RegularExpressions;

namespace Quorzel.Shared.UI.Auth.Accounts;

/// <summary>The last code that was asked for, and the one countdown until it runs out or may be sent again.</summary>
public static partial class VerificationHelper
{
    public const string EMAIL_REGEX = @"^[^@\s]+@[^@\s]+\.[^@\s]+$";

    const string Countdown = "verification_countdown";

    sealed class Request
    {
        public string? Email,
            MobileNumber,
            MobileAction;
        public bool IsEmailVerification;
        public DateTime End;
        public readonly Signal<string> Ticked = new();
        public readonly Signal<bool> Triggered = new();
    }

    static readonly PerRun<Request> last = new(() => new());

    /// <summary>In seconds, 0 without a countdown. The clock decides: time goes on while the application is minimised.</summary>
    public static float resubmitTimeLeft => (float)Math.Max(0, SecondsLeft);

    /// <summary>Raised each second with the seconds left: 2, 1, 0 and -1.</summary>
    public static Signal<string> countdownDecrementEvent => last.Value.Ticked;

    /// <summary>Raised with true when the countdown of an address to be verified begins, with false when any countdown ends.</summary>
    public static Signal<bool> countdownTriggerEvent => last.Value.Triggered;

    /// <summary>Where the code went; none when it went to a telephone.</summary>
    public static string? email => last.Value.Email;

    /// <summary>The code proves an address, and is no password for signing in. Set before the countdown starts.</summary>
    public static bool isEmailVerification
    {
        get => last.Value.IsEmailVerification;
        set => last.Value.IsEmailVerification = value;
    }

    /// <summary>As the server shows it, with most digits hidden.</summary>
    public static string? MobileNumber
    {
        get => last.Value.MobileNumber;
        set => last.Value.MobileNumber = value;
    }

    /// <summary>"connect_mobile" or "disconnect_mobile".</summary>
    public static string? MobileAction
    {
        get => last.Value.MobileAction;
        set => last.Value.MobileAction = value;
    }

    static double SecondsLeft => (last.Value.End - Time.UtcNow).TotalSeconds;

    public static bool ValidateEmailAddress(string email) => EmailAddress().IsMatch(email);

    public static bool CountdownInProgress() => resubmitTimeLeft > 0;

    /// <summary>Takes the place of the one that runs.</summary>
    public static void StartCountdown(string? userEmail, int timeout)
    {
        Routines.Stop(Countdown);
        last.Value.Email = userEmail;
        last.Value.End = Time.UtcNow.AddSeconds(timeout);
        if (isEmailVerification)
            countdownTriggerEvent.Raise(true);
        Routines.Start(CountDown(), Countdown);
    }

    public static void StopCountdown()
    {
        Routines.Stop(Countdown);
        last.Value.End = default;
        countdownTriggerEvent.Raise(false);
    }

    /// <summary>The next player is not to see where this one's code went.</summary>
    internal static void Forget()
    {
        StopCountdown();
        (last.Value.Email, last.Value.MobileNumber, last.Value.MobileAction) = (null, null, null);
    }

    static IEnumerator<Wait> CountDown()
    {
        int left;
        do
        {
            // A frame that comes late shortens the second after it.
            left = Math.Max(-1, (int)Math.Round(SecondsLeft) - 1);
            yield return Wait.UnscaledSeconds(SecondsLeft - left);
            left = Math.Clamp((int)Math.Round(SecondsLeft), -1, left);
            countdownDecrementEvent.Raise(left.ToString(CultureInfo.InvariantCulture));
        } while (left >= 0);
        countdownTriggerEvent.Raise(false);
    }

    [GeneratedRegex(EMAIL_REGEX)]
    private static partial Regex EmailAddress();
}
