using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Accounts;
using Quorzel.LocalServer.Http;

namespace Quorzel.LocalServer.Features;

// What players get for watching adverts: new hearts, and more for a level that they have won.
sealed partial class Events
{
    const string More = "GameEventAdsRewardBundle";

    /// <summary>Tells apart the levels of all editions.</summary>
    const int MostLevels = 1000;

    void AddAdverts(RouteTable requests)
    {
        requests.Add(
            "POST",
            "stand_in/ad_views",
            request => Count(request, Find(request.Body["module_id"]), progress => progress.Views++),
            when: request => (string?)request.Body["module_type"] == "GameEvent"
        );
        requests.Add(
            "POST",
            "stand_in/ad_views",
            request =>
            {
                var (edition, level) = LevelOf(request.Body["module_id"]);
                return Count(request, edition, progress =>
                    progress.ViewsForMore[level] = progress.ViewsForMore.GetValueOrDefault(level) + 1
                );
            },
            when: request => (string?)request.Body["module_type"] == More
        );
        requests.Add(
            "POST",
            "progressive_ads_reward_bundles/redeem",
            request =>
            {
                var (edition, level) = LevelOf(request.Body["module"]!["module_id"]);
                if (
                    edition is null
                    || ProgressOf(request.Player!, edition) is not { } progress
                    || !edition.Kind.More.TryGetValue(level, out var more)
                )
                    return ApiAnswer.NotFound;
                if (progress.Wins < level || progress.Claimed.Contains(level))
                    return Refuse(request, "لا جائزة هنا بعد.", "There is no prize here yet.");
                if (progress.ViewsForMore.GetValueOrDefault(level) < more.Views)
                    return Ads.NotEnoughViews(request);
                progress.Claimed.Add(level);
                progress.ClaimedMore.Add(level);
                State.Belongings.Give(request.Player!, edition.Kind.Prizes[level][0].Bundle, "event");
                State.Belongings.Give(request.Player!, more.Bundle, "event");
                Save();
                return ApiAnswer.Ok(new JObject { ["game_event_user"] = Describe(request.Player!, edition, progress) });
            },
            when: request => (string?)request.Body["module"]?["module_type"] == More
        );
    }

    ApiAnswer Count(ApiRequest request, Edition<Kind>? edition, Action<Progress> count)
    {
        if (edition is null || ProgressOf(request.Player!, edition) is not { } progress)
            return ApiAnswer.NotFound;
        count(progress);
        State.Features.Get<Ads>().Viewed(request.Player!);
        return ApiAnswer.Ok(new JObject());
    }

    (Edition<Kind>? Edition, int Level) LevelOf(JToken? id) =>
        (int?)id is { } number ? (Find(number / MostLevels), number % MostLevels) : default;

    JArray DescribeMore(Account player, Edition<Kind> edition)
    {
        var progress = ProgressOf(player, edition) ?? new();
        return new(
            edition.Kind.More.Select(level => new JObject
            {
                ["level"] = level.Key,
                ["reward_bundle"] = level.Value.Bundle.Describe(State.Catalogue),
                ["available"] = !progress.Claimed.Contains(level.Key),
                ["claimed"] = progress.ClaimedMore.Contains(level.Key),
                ["progressive_ads_details"] = new JObject
                {
                    ["module_type"] = More,
                    ["module_id"] = edition.Id * MostLevels + level.Key,
                    ["max_views"] = level.Value.Views,
                    ["current_views"] = progress.ViewsForMore.GetValueOrDefault(level.Key),
                },
            })
        );
    }
}
