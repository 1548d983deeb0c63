using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Http;

namespace Quorzel.LocalServer.Features;

// What clubs win once, and keep.
sealed partial class Clubs
{
    const int MostFamous = 20;

    void AddTrophies(RouteTable requests)
    {
        Add(requests, "GET", "/acquired_group_trophies", (request, club) => ApiAnswer.Ok(DescribeTrophies(request, club)));
        Add(requests, "PUT", "/acquired_group_trophies/{}", (request, club) =>
        {
            if (!IsMine(club, request))
                return NotAllowed(request);
            if (club.Trophies.Find(won => $"{Own(club, won)}" == request.PathValues[1]) is not { } featured)
                return ApiAnswer.NotFound;
            club.Featured = featured.Id;
            return Done;
        });
        requests.Add("GET", "group_trophies_leaderboard", request => ApiAnswer.Ok(
                new JArray(
                    Standing
                        .Where(club => club.Trophies.Count > 0)
                        .OrderByDescending(club => club.Points)
                        .Take(MostFamous)
                        .Select(club => new JObject
                        {
                            ["group"] = new JObject
                            {
                                ["id"] = club.Id,
                                ["name"] = club.Name,
                                ["avatar"] = Describe(club, request.Server)["avatar"],
                            },
                            ["current_max_trophy"] = Best(request, club),
                            ["total_trophy_points"] = club.Points,
                        })
                )
            ));
    }

    /// <summary>Gives a club what its points have earned since the last time.</summary>
    void Award(Club club) =>
        club.Trophies.AddRange(
            ClubTrophy
                .Reached(club.Points)
                .Where(trophy => !club.Trophies.Exists(won => won.Id == trophy.Id))
                .Select(trophy => new WonTrophy(trophy.Id, State.Time.GetUtcNow()))
        );

    static JObject DescribeTrophies(ApiRequest request, Club club)
    {
        var next = ClubTrophy.All.OrderBy(trophy => trophy.Points).FirstOrDefault(trophy => trophy.Points > club.Points);
        return new()
        {
            ["all_group_trophies"] = new JArray(
                ClubTrophy
                    .All.GroupBy(trophy => trophy.Category)
                    .Select(category => new JObject
                    {
                        ["category"] = category.Key,
                        ["trophies"] = new JArray(category.Select(trophy => Describe(request, trophy))),
                    })
            ),
            ["grouped_trophies"] = new JObject(
                club.Trophies.GroupBy(won => Of(won).Category)
                    .Select(category => new JProperty(category.Key, new JArray(category.Select(won => Describe(request, club, won)))))
            ),
            ["group_trophies_progress"] = new JObject
            {
                ["current_max_trophy"] = Best(request, club),
                ["next_trophy"] = next is null ? null : Describe(request, next),
                ["total_trophy_points"] = club.Points,
            },
        };
    }

    static JObject? Best(ApiRequest request, Club club) =>
        club.Trophies.MaxBy(won => Of(won).Points) is { } best ? Describe(request, club, best) : null;

    static ClubTrophy Of(WonTrophy won) => ClubTrophy.All.First(trophy => trophy.Id == won.Id);

    /// <summary>The id that a trophy has once it belongs to a club.</summary>
    static long Own(Club club, WonTrophy won) => club.Id * 100 + won.Id;

    static JObject Describe(ApiRequest request, Club club, WonTrophy won) =>
        new(Describe(request, Of(won)))
        {
            ["acquired_group_trophy_id"] = Own(club, won),
            ["is_highlighted"] = club.Featured == won.Id,
            ["acquired_at"] = won.At.ToString("O"),
        };

    static JObject Describe(ApiRequest request, ClubTrophy trophy)
    {
        var picture = new Uri(request.Server, $"pictures/trophies/{trophy.Id}.png").AbsoluteUri;
        return new()
        {
            ["group_trophy_id"] = trophy.Id,
            ["name"] = request.Say(trophy.Arabic, trophy.English),
            ["trophy_category"] = trophy.Category,
            ["trophy_type"] = "points",
            ["required_trophy_points"] = trophy.Points,
            ["avatar"] = picture,
            ["avatar_thumb"] = picture,
        };
    }
}
