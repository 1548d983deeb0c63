using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Accounts;
using Quorzel.LocalServer.Features;
using Quorzel.LocalServer.Http;
using Quorzel.LocalServer.Sockets;

[assembly: Feature<Leaderboards>]

namespace Quorzel.LocalServer.Features;

/// <summary>The best players of a game, and who holds the best competitions, this week and last. Who they are depends on the game, so that it stays the same.</summary>
sealed class Leaderboards : Feature
{
    const int Guests = 40;

    public override JObject Constants(Uri server) => new() { ["show_organizers_leaderboard"] = true };

    public override JObject Settings(ApiRequest visit) =>
        new() { ["org_rating_rules_url"] = new Uri(visit.Server, $"{visit.Locale}/pages/organizers").AbsoluteUri };

    public override void AddCalls(CallTable calls)
    {
        Add("game", "game_leaderboard");
        Add("org_rating", "org_rating_leaderboard");

        void Add(string kind, string answer) =>
            calls.Add(
                "vorel",
                "leaderboard",
                call =>
                    call.Reply(
                        answer,
                        Describe($"{call.Argument(0)}{(kind == "game" ? "" : kind)}", call.Connection.Player!, call.Connection.Server)
                    ),
                when: call => (string?)call.Argument(1) == kind
            );
    }

    JObject Describe(string module, Account player, Uri server)
    {
        var (current, previous) = (Week(module, 1, player, server), Week(module, 2, player, server));
        var mine = Mine(current, player);
        return new JObject
        {
            ["current_week"] = current,
            ["last_week"] = previous,
            ["me_current"] = mine,
            ["me_previous"] = Mine(previous, player),
            ["user_rank"] = new JObject { ["points"] = mine["score"] },
        };
    }

    static JToken Mine(JArray week, Account player) => week.First(row => (long)row["user_id"]! == player.Id);

    JArray Week(string module, int week, Account player, Uri server)
    {
        var chance = new Random(module.Aggregate(week, (sum, letter) => (sum * 31 + letter) & 0xFFFFFF));
        var others = Resident
            .All.Select(resident => resident.Id)
            .Concat(Enumerable.Range(Resident.FirstGuest, Guests).Select(id => (long)id));
        var rows = others
            .Select(State.Accounts.Find)
            .OfType<Account>()
            .Append(player)
            .Select(entry => (Player: entry, Score: chance.Next(20, 900)));
        return new(
            rows.OrderByDescending(row => row.Score)
                .Select(
                    (row, place) =>
                        new JObject(State.Features.Card(row.Player, server))
                        {
                            ["user_id"] = row.Player.Id,
                            ["rank"] = $"{place + 1}",
                            ["score"] = row.Score,
                        }
                )
        );
    }
}
