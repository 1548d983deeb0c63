using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Http;

namespace Quorzel.LocalServer.Features;

// What the members of a club or a party play for among themselves.
sealed partial class Competitions
{
    /// <summary>The platform always holds one for a club that somebody looks at.</summary>
    public JObject DescribeFor(Club club, ApiRequest request)
    {
        var module = modules.Contains(club.Game) ? club.Game : modules[0];
        if (!Held().Any(competition => competition.Plan.Organizer is null))
            Open(
                new(module)
                {
                    Term = Daily,
                    Club = club,
                    Fee = 100,
                    Prize = new() { Tokens = 1000 },
                }
            );
        var byPlatform = Held().ToLookup(competition => competition.Plan.Organizer is null);
        return new()
        {
            ["system_competitions"] = List(request, byPlatform[true]),
            ["normal_competitions"] = List(request, byPlatform[false]),
        };

        IEnumerable<Competition> Held() => All.Where(competition => competition.Plan.Club == club && !competition.IsOver);
    }

    public JArray DescribeFor(Party party, ApiRequest request) =>
        List(request, All.Where(competition => competition.Plan.Party == party && !competition.IsOver));

    /// <summary>As if nobody had joined it yet.</summary>
    public JObject DescribeAsReady(CompetitionPlan plan, int id, Uri server) =>
        new(DescribeForList(new(id, plan), nobody, server)) { ["no_group_xps"] = true };

    public JObject Hold(CompetitionPlan plan, ApiRequest request) => Describe(Open(plan), request.Player!, request.Server);
}
