using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Accounts;
using Quorzel.LocalServer.Http;

namespace Quorzel.LocalServer.Features;

// Competitions among the members of a party. Some are ready to begin, a few of them for nothing.
sealed partial class Parties
{
    const int MostFree = 3;

    static readonly TimeSpan freePeriod = TimeSpan.FromDays(1),
        betweenFree = TimeSpan.FromHours(1),
        membersTake = TimeSpan.FromMinutes(5);

    static readonly string[] games = ["Vavader", "Ludo"];

    static readonly CompetitionPlan[] readyInEach =
    [
        new("")
        {
            Term = "competitions.names.quick",
            Rounds = 1,
            Prize = new() { Tokens = 200 },
        },
        new("")
        {
            Term = "competitions.names.daily",
            Rounds = 1,
            Fee = 200,
            Prize = new() { Tokens = 700 },
        },
        new("")
        {
            Term = "competitions.names.grand",
            Rounds = 2,
            Fee = 500,
            Prize = new() { Tokens = 3500 },
            NeedsPaidTime = true,
        },
    ];

    /// <summary>Clients know each by its place, from 1.</summary>
    static readonly CompetitionPlan[] ready =
    [
        .. games.SelectMany(game => readyInEach.Select(plan => plan with { Module = game, StartsWithin = membersTake })),
    ];

    void AddCompetitions(RouteTable requests)
    {
        requests.Add("GET", "parties/{}/competitions", request =>
            MyParty(request) is { } party
                ? ApiAnswer.Ok(new JObject { ["competitions"] = State.Features.Get<Competitions>().DescribeFor(party, request) })
                : Refused(request)
        );
        requests.Add("GET", "party_system_competitions_options", request =>
        {
            if (PartyOf(request.Player!, $"{request.Query["party_id"]}") is not { } party)
                return Refused(request);
            return ApiAnswer.Ok(
                new JObject
                {
                    ["system_competition_options"] = new JArray(
                        ready
                            .Index()
                            .Where(entry => entry.Item.Module == (string?)request.Query["game_module"])
                            .Select(entry =>
                                State
                                    .Features.Get<Competitions>()
                                    .DescribeAsReady(entry.Item with { Party = party }, entry.Index + 1, request.Server)
                            )
                    ),
                    ["free_competitions_details"] = new JObject
                    {
                        ["count"] = Used(party).Count,
                        ["next_available_competition_date"] = NextFree(party)?.ToUnixTimeSeconds(),
                    },
                    ["num_of_paid_features_competition"] = SecondsLeft(party) > 0 ? party.PaidCompetitions : 0,
                }
            );
        });
        requests.Add("POST", "party_system_competitions_options/{}/create_competition", request =>
        {
            var chosen = int.TryParse(request.PathValues[0], out var number) ? ready.ElementAtOrDefault(number - 1) : null;
            if (PartyOf(request.Player!, $"{request.Body["party_id"]}") is not { } party || chosen is null || !Spend(party, chosen))
                return Refused(request);
            return ApiAnswer.Ok(State.Features.Get<Competitions>().Hold(chosen with { Party = party }, request));
        });
    }

    public Party? PartyOf(Account player, string id) => Find(id) is { } party && party.MemberOf(player.Id) is not null ? party : null;

    bool Spend(Party party, CompetitionPlan chosen)
    {
        var now = State.Time.GetUtcNow();
        if (chosen.NeedsPaidTime)
        {
            if (SecondsLeft(party) <= 0 || party.PaidCompetitions <= 0)
                return false;
            party.PaidCompetitions--;
        }
        else if (chosen.Fee == 0)
        {
            if (NextFree(party) > now)
                return false;
            party.FreeCompetitions = [.. Used(party), now];
        }
        Save(Register);
        return true;
    }

    /// <summary>It will not begin any more, and counts as none of those that its party may hold.</summary>
    public void GiveBack(CompetitionPlan held)
    {
        var party = held.Party!;
        if (held.NeedsPaidTime)
            party.PaidCompetitions++;
        else if (held is { Organizer: null, Fee: 0 } && party.FreeCompetitions.Count > 0)
            party.FreeCompetitions = party.FreeCompetitions[..^1];
        else
            return;
        Save(Register);
    }

    List<DateTimeOffset> Used(Party party) =>
        party.FreeCompetitions.FindAll(begun => begun > State.Time.GetUtcNow() - State.Hurried(freePeriod));

    DateTimeOffset? NextFree(Party party) =>
        Used(party) switch
        {
            [] => null,
            { Count: >= MostFree } used => used[^MostFree] + State.Hurried(freePeriod),
            [.., var last] => last + State.Hurried(betweenFree),
        };
}
