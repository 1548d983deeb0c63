using System.Globalization;
using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Accounts;
using Quorzel.LocalServer.Features;
using Quorzel.LocalServer.Http;
using Quorzel.LocalServer.Tables;

[assembly: Feature<Experience>]

namespace Quorzel.LocalServer.Features;

/// <summary>Every game played to its end brings points, up to so many in a week. Boosters bring more of them, and raise that limit.</summary>
sealed class Experience : Feature
{
    const string Booster = "xps";
    const int UsualLimit = 20_000,
        MoreForDouble = 10_000,
        ForPlaying = 30,
        ForWinning = 60,
        LinesInPage = 20;

    public override JObject Settings(ApiRequest visit) => new() { ["new_xps_popup"] = NewerScreens };

    public override void GameEnded(Table table, GameResult result)
    {
        foreach (var seat in result.Players)
        {
            var week = WeekOf(seat.Player);
            var points =
                (seat.HasWon ? ForWinning : ForPlaying)
                * (seat.Player.PremiumDays > 0 ? ServerConstants.PremiumMultiplier : 1)
                * FactorOf(seat.Player);
            var counted = Math.Min((int)points, LimitOf(week) - week.Points);
            if (counted <= 0)
                continue;
            week.Points += counted;
            State.Belongings.Give(seat.Player, new() { Points = counted }, "game");
        }
    }

    /// <summary>A booster that is used raises the limit of the week, once.</summary>
    public override void PlayerChanged(Account player, bool isSeen)
    {
        if (player.IsResident)
            return;
        var week = WeekOf(player);
        foreach (
            var (owned, item) in State
                .Belongings.Of(player, Booster)
                .Where(entry => entry.Owned.IsActive && week.Boosters.Add(entry.Owned.Id))
        )
        {
            week.Log.Insert(0, new((int)((Factor(item.Value) - 1) * MoreForDouble), "xps.log.booster", State.Time.GetUtcNow()));
            Save();
        }
    }

    public override void AddRequests(RouteTable requests)
    {
        requests.Add("GET", "user_xps_limit_logs/info", request =>
        {
            var week = WeekOf(request.Player!);
            return ApiAnswer.Ok(
                new JObject
                {
                    ["user_last_week_xps_limit"] = LimitOf(week),
                    ["user_xps"] = week.Points,
                    ["time_left"] = (int)(week.Begins.AddDays(7) - State.Time.GetUtcNow()).TotalSeconds,
                    ["user_boosters"] = State.Features.Get<MyItems>().Stack(request.Player!, Booster),
                }
            );
        });
        requests.Add("GET", "user_xps_limit_logs", request =>
        {
            var log = WeekOf(request.Player!).Log;
            if (!int.TryParse(request.Body["next_page_token"]?.ToString(), CultureInfo.InvariantCulture, out var from))
                from = 0;
            var next = Math.Max(0, from) + LinesInPage;
            return ApiAnswer.Ok(
                new JObject
                {
                    ["user_xps_limit_logs"] = new JArray(
                        log.Skip(from)
                            .Take(LinesInPage)
                            .Select(line => new JObject
                            {
                                ["amount"] = line.Amount,
                                ["name_term"] = line.Term,
                                ["created_at"] = line.At.ToUnixTimeSeconds(),
                            })
                    ),
                    ["pagination"] = new JObject { ["next_page_token"] = $"{next}", ["has_next_page"] = next < log.Count },
                }
            );
        });
    }

    double FactorOf(Account player) =>
        State
            .Belongings.Of(player, Booster)
            .Where(entry => entry.Owned.IsActive)
            .Select(entry => Factor(entry.Item.Value))
            .DefaultIfEmpty(1)
            .Max();

    static double Factor(string? value) => double.TryParse(value, CultureInfo.InvariantCulture, out var factor) ? factor : 1;

    /// <summary>What a new week begins with stands in its log, too.</summary>
    static int LimitOf(Week week) => week.Log.Where(line => line.At >= week.Begins).Sum(line => line.Amount);

    Week WeekOf(Account player)
    {
        var (week, today) = (RecordOf<Week>(player), State.Time.GetUtcNow().UtcDateTime.Date);
        var monday = new DateTimeOffset(today.AddDays(-(((int)today.DayOfWeek + 6) % 7)), TimeSpan.Zero);
        if (week.Begins == monday)
            return week;
        (week.Begins, week.Points) = (monday, 0);
        week.Log.Insert(0, new(UsualLimit, "xps.log.week", monday));
        return week;
    }

    sealed class Week
    {
        public DateTimeOffset Begins { get; set; }

        public int Points { get; set; }

        /// <summary>The pieces that have raised a limit.</summary>
        public HashSet<long> Boosters { get; set; } = [];

        /// <summary>Newest first, of all weeks.</summary>
        public List<Line> Log { get; set; } = [];
    }

    sealed record Line(int Amount, string Term, DateTimeOffset At);
}
