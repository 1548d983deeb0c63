/*
 * Checks what power event models make of their JSON: whether an event is running, in which zone
 * its times are held and which prize belongs to a rank.
 */
using Quorzel.Models;

namespace Quorzel.Client.Tests.Models;

public class PowerEventTests
{
    /// <summary>
    /// The numbers are seconds from now. The row that starts at 0 expects false, which needs the
    /// clock to stand still between reading the moment and calling IsActive.
    /// </summary>
    [Theory]
    [InlineData(-1, 1, true)]
    [InlineData(0, 1, false)]
    [InlineData(-1, 0, false)]
    public void Runs_strictly_between_its_ends(int start, int end, bool active)
    {
        using var host = new TestHost();
        var moment = Time.UtcNow;
        var json = Json.ToTree(new { starts_at = moment.AddSeconds(start), ends_at = moment.AddSeconds(end) });

        Assert.Equal(active, Json.Read<PowerEvent>(json)!.IsActive());
    }

    /// <summary>
    /// All three texts mean 09:00 UTC: 12:00 at +03:00 is moved back three hours, and a time
    /// without a zone is taken as UTC.
    /// </summary>
    [Theory]
    [InlineData("2026-01-15T12:00:00+03:00")]
    [InlineData("2026-01-15T09:00:00.000Z")]
    [InlineData("2026-01-15T09:00:00")]
    public void Times_are_held_in_utc(string text)
    {
        var start = Json.Read<MiniPowerEvent>(Json.ToTree(new { starts_at = text }))!.starts_at;

        Assert.Equal((new DateTime(2026, 1, 15, 9, 0, 0), DateTimeKind.Utc), (start, start.Kind));
    }

    /// <summary>
    /// Both ends of a band belong to it: 5 still falls into 2 to 5, while 11 lies beyond each band
    /// and gets null.
    /// </summary>
    [Theory]
    [InlineData(1, 100)]
    [InlineData(5, 50)]
    [InlineData(11, null)]
    public void A_rank_wins_the_prize_of_its_band(int rank, int? tokens)
    {
        var contest = Json.Read<PowerEvent>(
            """
            {"leaderboard_prizes": [{"minimum_rank": 1, "maximum_rank": 1, "tokens": 100}, {"minimum_rank": 2, "maximum_rank": 5, "tokens": 50}]}
            """
        )!;

        Assert.Equal(tokens, contest.GetLeaderBoardPrizeByRank(rank)?.tokens);
    }
}
