using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Accounts;
using Quorzel.LocalServer.Tables;

namespace Quorzel.LocalServer.Features;

// How the members of a party have played together since Sunday.
sealed partial class Parties
{
    const int Best = 3;

    DateTimeOffset WeekBegins =>
        State.Time.GetUtcNow().Date is var today ? new(today.AddDays(-(int)today.DayOfWeek), TimeSpan.Zero) : default;

    public override void GameEnded(Table table, GameResult result)
    {
        var (winners, losers) = (
            result.Seats.Where(seat => seat.HasWon).Select(seat => seat.Player.Id).ToHashSet(),
            result.Seats.Where(seat => !seat.HasWon).Select(seat => seat.Player.Id).ToHashSet()
        );
        var playing = Register.Parties.FindAll(party =>
            party.Members.Count(member => winners.Contains(member.Player) || losers.Contains(member.Player)) > 1
        );
        foreach (var party in playing)
        {
            party.Games.RemoveAll(game => game.Ended < WeekBegins);
            party.Games.Add(new(table.Setup.Module, State.Time.GetUtcNow(), [.. winners.Where(IsMember)], [.. losers.Where(IsMember)]));

            bool IsMember(long player) => party.MemberOf(player) is not null;
        }
        if (playing.Count > 0)
            Save(Register);
    }

    JObject DescribeWeek(Party party, Account me, Uri server)
    {
        var games = party.Games.FindAll(game => game.Ended >= WeekBegins);
        var runs = party.Members.ToDictionary(member => member.Player, member => LongestRun(games, member.Player));
        var longest = runs.Values.DefaultIfEmpty().Max();
        var mine = games.FindAll(game => game.Winners.Contains(me.Id) || game.Losers.Contains(me.Id));
        return new()
        {
            ["week_ends_in"] = (int)(WeekBegins.AddDays(7) - State.Time.GetUtcNow()).TotalSeconds,
            ["users_info"] = new JArray(
                // Some may have left since they played.
                party
                    .Members.Select(member => member.Player)
                    .Union(games.SelectMany(game => game.Winners))
                    .Select(State.Accounts.Find)
                    .OfType<Account>()
                    .Select(player => State.Features.Card(player, server))
            ),
            ["party_stats"] = new JObject
            {
                ["total_competitions"] = games.Count,
                ["consecutive_wins"] = new JObject
                {
                    ["best_consecutive_wins"] = longest,
                    ["users_ids"] = new JArray(runs.Where(run => longest > 0 && run.Value == longest).Select(run => run.Key)),
                },
                ["top_players"] = DescribeBest(party, games),
                ["best_partners"] = DescribePairs(games),
            },
            ["user_stats"] = new JObject
            {
                ["played_games"] = mine.Count,
                ["best_consecutive_wins"] = runs.GetValueOrDefault(me.Id),
                ["wins_percentage"] =
                    mine.Count == 0 ? 0 : Math.Round(100.0 * mine.Count(game => game.Winners.Contains(me.Id)) / mine.Count),
                ["opponent_records"] = new JArray(
                    party
                        .Members.Where(member => member.Player != me.Id)
                        .Select(member => DescribeDuel(mine, me.Id, member.Player))
                        .OfType<JObject>()
                ),
            },
        };
    }

    static JArray DescribeBest(Party party, List<PartyGame> games) =>
        new(
            party
                .Members.Select(member => (member.Player, Won: games.FindAll(game => game.Winners.Contains(member.Player))))
                .Where(entry => entry.Won.Count > 0)
                .OrderByDescending(entry => entry.Won.Count)
                .Take(Best)
                .Select(
                    (entry, place) =>
                        new JObject
                        {
                            ["user_id"] = entry.Player,
                            ["rank"] = place + 1,
                            ["total_competition_wins"] = entry.Won.Count,
                            ["competition_game_stats"] = ByGame(entry.Won, []),
                        }
                )
        );

    /// <summary>The two who have won most often side by side.</summary>
    static JArray DescribePairs(List<PartyGame> games) =>
        new(
            games
                .SelectMany(game =>
                    game.Winners.Order()
                        .SelectMany(
                            (one, place) =>
                                game.Winners.Order().Skip(place + 1).Select(other => (Pair: (One: one, Other: other), Game: game))
                        )
                )
                .GroupBy(entry => entry.Pair, entry => entry.Game)
                .OrderByDescending(pair => pair.Count())
                .Take(1)
                .Select(pair => new JObject
                {
                    ["user_id"] = pair.Key.One,
                    ["partner_id"] = pair.Key.Other,
                    ["wins"] = pair.Count(),
                    ["game_stats"] = ByGame([.. pair], []),
                })
        );

    static JObject? DescribeDuel(List<PartyGame> games, long me, long other)
    {
        var (won, lost) = (
            games.FindAll(game => game.Winners.Contains(me) && game.Losers.Contains(other)),
            games.FindAll(game => game.Losers.Contains(me) && game.Winners.Contains(other))
        );
        return won.Count + lost.Count == 0
            ? null
            : new()
            {
                ["opponent_id"] = other,
                ["wins_against"] = won.Count,
                ["losses_against"] = lost.Count,
                ["game_stats"] = ByGame(won, lost),
            };
    }

    static JArray ByGame(List<PartyGame> won, List<PartyGame> lost) =>
        new(
            won.Concat(lost)
                .Select(game => game.Game)
                .Distinct()
                .Select(game => new JObject
                {
                    ["gm"] = game,
                    ["wins"] = won.Count(one => one.Game == game),
                    ["losses"] = lost.Count(one => one.Game == game),
                })
        );

    static int LongestRun(List<PartyGame> games, long player)
    {
        var (longest, run) = (0, 0);
        foreach (var game in games.Where(game => game.Winners.Contains(player) || game.Losers.Contains(player)))
        {
            run = game.Winners.Contains(player) ? run + 1 : 0;
            longest = Math.Max(longest, run);
        }
        return longest;
    }
}
