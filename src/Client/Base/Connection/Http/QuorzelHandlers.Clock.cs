using System.Globalization;

namespace Quorzel;

public static partial class QuorzelHandlers
{
    /// <summary>The server names moments by its own clock, and all its players are to count down to the same one: a device's may be wrong.</summary>
    /// <param name="asked">By the device's clock.</param>
    static void SetClock(WebAnswer answer, DateTime asked)
    {
        // What was kept on the way tells an old time.
        if (
            answer.Header("Age") is not null
            || !DateTime.TryParseExact(answer.Header("Date"), "r", CultureInfo.InvariantCulture, DateTimeStyles.None, out var told)
        )
            return;
        // It was told between question and answer, in whole seconds.
        var (least, most) = (told - GameHost.Current.Clock.UtcNow, told.AddSeconds(1) - asked);
        if (Time.Behind < least || Time.Behind > most)
            Time.Behind = (least + most) / 2;
    }
}
