/*
 * Tells from chat_ban_till and the clock whether the player is banned from chatting, and for how
 * long.
 */
using System.Globalization;

namespace Quorzel;

public static partial class ChatHelper
{
    public static bool IsChatBanned() => SignedIn.User?.chat_ban_till is { Length: > 0 } end && TimeAgo.ToUtcDateTime(end) > Time.UtcNow;

    /// <summary>Whole hours until the player may chat again, rounded up.</summary>
    public static string GetChatBanTimeLeft()
    {
        var left = TimeAgo.ToUtcDateTime(SignedIn.User?.chat_ban_till ?? "") - Time.UtcNow;
        // With 61 minutes left this gives "2".
        return ((int)Math.Ceiling(left.TotalHours)).ToString(CultureInfo.InvariantCulture);
    }
}
