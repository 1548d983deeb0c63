/*
 * Checks how many voice chat tickets an account has on loading and after midnight. A first server
 * only creates the account; its file is then edited, and a second server starts from it with the
 * clock at the same evening.
 */
using Newtonsoft.Json.Linq;

namespace Quorzel.LocalServer.Tests;

public sealed class VoiceTicketTests : KeptServerTests
{
    /// <summary>
    /// Five seconds before midnight, UTC.
    /// </summary>
    static readonly DateTimeOffset evening = new(2026, 1, 15, 23, 59, 55, TimeSpan.Zero);

    /// <param name="kept">Earlier versions kept no day.</param>
    [Theory]
    [InlineData("""{"Left": 0}""", 10, 10)]
    [InlineData("""{"Day": "2026-01-15", "Left": 3}""", 3, 10)]
    [InlineData("""{"Day": "2026-01-15", "Left": 12}""", 12, 12)]
    public async Task New_ones_come_at_midnight_and_none_are_lost(string kept, int tickets, int tomorrow)
    {
        // The server is disposed of before the file is read, so the account is on disk and nothing
        // overwrites the edit.
        await using (var server = await LocalServerHost.StartAsync(Options with { Time = new SteppedTime { Begins = evening } }))
            (await Enter(server, "device-1")).Dispose();
        var file = Path.Combine(Options.DataFolder!, "accounts.json");
        var accounts = JArray.Parse(await File.ReadAllTextAsync(file));
        accounts[0]["Records"]!["Voice"] = JObject.Parse(kept);
        await File.WriteAllTextAsync(file, accounts.ToString());

        var time = new SteppedTime { Begins = evening };
        await using var next = await LocalServerHost.StartAsync(Options with { Time = time });
        using var client = await Enter(next, "device-1");
        Assert.Equal(tickets, (int)(await client.Post("main/load_user")).Body["user"]!["voice_chat_tickets"]!);
        // Takes the clock five seconds past midnight. 3 tickets are filled up to 10, while 12 stay
        // 12.
        time.Pass(TimeSpan.FromSeconds(10));
        Assert.Equal(tomorrow, (int)(await client.Receive("updateVoiceChatItems"))[1]["voice_chat_tickets"]!);
    }
}
