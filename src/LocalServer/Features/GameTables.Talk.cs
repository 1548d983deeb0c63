using System.Globalization;
using Quorzel.LocalServer.Accounts;
using Quorzel.LocalServer.Tables;

namespace Quorzel.LocalServer.Features;

// Each table is a channel: all who are there read it, and those who play write.
sealed partial class GameTables
{
    const string Talk = "g_";

    public override IEnumerable<long>? MembersOf(string channel) =>
        channel.StartsWith(Talk, StringComparison.Ordinal) ? TableOf(channel)?.People ?? [] : null;

    public override bool MayWrite(Account player, string channel, string kind) =>
        !channel.StartsWith(Talk, StringComparison.Ordinal)
        || (
            TableOf(channel) is { } table
            && table.SeatOf(player) >= 0
            && (table.Setup.HasFreeChat || kind is "game-quick-chat" or "game-emote")
        );

    Table? TableOf(string channel) =>
        long.TryParse(channel[Talk.Length..], CultureInfo.InvariantCulture, out var id) ? Hall.Find(id) : null;
}
