using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Http;
using Quorzel.LocalServer.Items;
using Quorzel.LocalServer.Pictures;

namespace Quorzel.LocalServer.Features;

// Pictures, voices and competitions, for days that are bought or given.
sealed partial class Parties
{
    const string ItemKind = "party_paid_feature";

    /// <summary>Everybody finds it with his first party.</summary>
    const int Present = 5202;

    static readonly string[] features = ["pictures", "voice", "competitions"];

    /// <summary>The parties whose paid time is watched.</summary>
    readonly HashSet<long> ending = [];

    static readonly PaidBundle[] bundles = [new(1, "monthly", 30, 9000, 30), new(2, "weekly", 7, 3000, 7), new(3, "daily", 1, 500, 1)];

    public override IEnumerable<CatalogueItem> Items =>
        [
            Days(5201, "party_day", 1, "يوم للشلّة", "A day for a party"),
            Days(Present, "party_three_days", 3, "ثلاثة أيام للشلّة", "Three days for a party"),
        ];

    static CatalogueItem Days(int id, string name, int days, string arabic, string english) =>
        new(id, name, ItemKind)
        {
            Arabic = arabic,
            English = english,
            Value = $"{days}",
            Details = _ =>
                new()
                {
                    ["party_paid_feature_details"] = new JObject
                    {
                        ["id"] = id,
                        ["feature_duration_days"] = days,
                        ["free_comps_count"] = days,
                    },
                },
        };

    static JObject DescribeFeatures(Uri server) =>
        new(
            features.Select(name => new JProperty(
                name,
                new JObject
                {
                    ["term"] = "parties.feature." + name,
                    ["image_url"] = new Uri(server, $"pictures/parties/{name}").AbsoluteUri,
                }
            ))
        );

    static JArray FeaturesFor(int competitions) =>
        new(features.Select(name => new JObject { ["const_key"] = name, ["custom_value"] = name == "competitions" ? competitions : null }));

    void AddPaidFeatures(RouteTable requests)
    {
        requests.AddOpen("GET", "pictures/parties/{}", request =>
            ReadyPicture.Find("Parties", request.PathValues[0]) is { } picture ? ApiAnswer.Picture(picture) : ApiAnswer.NotFound
        );
        requests.Add("GET", "party_paid_features", _ =>
            ApiAnswer.Ok(new JObject { ["paid_features_bundles"] = new JArray(bundles.Select(bundle => bundle.Describe())) })
        );
        requests.Add("POST", "parties/{}/party_paid_features/purchase", request =>
        {
            if (
                MyParty(request) is not { } party
                || Array.Find(bundles, bundle => $"{bundle.Id}" == $"{request.Body["party_feature_bundle_id"]}") is not { } bundle
            )
                return Refused(request);
            if (!State.Belongings.Take(request.Player!, new() { Tokens = bundle.Price }, "party_features"))
                return ApiAnswer.Refused(422, request.Say("لا تملك ما يكفي من التوكنز.", "You don't have enough tokens."));
            Prolong(party, bundle.Days, bundle.Competitions);
            return ApiAnswer.Ok(new JObject());
        });
        requests.Add("GET", "parties/{}/party_paid_features/users_items", request => MyParty(request) is { } party
            && party.MemberOf(request.Player!.Id)!.Rank == "creator"
                ? ApiAnswer.Ok(
                    new JObject
                    {
                        ["users_items"] = new JArray(
                            State
                                .Belongings.Of(request.Player!, ItemKind)
                                .Select(entry => new JObject
                                {
                                    ["id"] = entry.Owned.Id,
                                    ["title"] = "parties.item_bundle.title",
                                    ["subtitle"] = "",
                                    ["features"] = FeaturesFor(int.Parse(entry.Item.Value!)),
                                    ["user_item"] = entry.Owned.Describe(entry.Item, request.Player!.Id, State.Time.GetUtcNow()),
                                    ["free_item"] = entry.Owned.ItemId == Present,
                                })
                        ),
                    }
                )
                : Refused(request));
        requests.Add("POST", "parties/{}/party_paid_features/activate_item", request =>
        {
            var (owned, item) = State
                .Belongings.Of(request.Player!, ItemKind)
                .FirstOrDefault(entry => $"{entry.Owned.Id}" == $"{request.Body["users_item_id"]}");
            return owned is null
                ? Refused(request)
                : ForWhoRunsIt(
                    request,
                    member => member.Rank == "creator",
                    party =>
                    {
                        Change(request.Player!, () => request.Player!.Items.Remove(owned));
                        Prolong(party, int.Parse(item.Value!), int.Parse(item.Value!));
                    }
                );
        });
    }

    void Prolong(Party party, int days, int competitions)
    {
        var now = State.Time.GetUtcNow();
        party.PaidCompetitions = competitions + (party.PaidUntil > now ? party.PaidCompetitions : 0);
        party.PaidUntil = (party.PaidUntil > now ? party.PaidUntil.Value : now).AddDays(days);
        Save(Register);
        TellTimeLeft(party);
        EndInTime(party);
    }

    void TellTimeLeft(Party party) => Tell(party, _ => new() { ["features_valid_until"] = SecondsLeft(party) });

    /// <summary>Clients keep the features until they hear that they are over.</summary>
    void EndInTime(Party party)
    {
        if (SecondsLeft(party) > 0 && ending.Add(party.Id))
            State.At(party.PaidUntil!.Value, () =>
            {
                ending.Remove(party.Id);
                TellTimeLeft(party);
                EndInTime(party);
            });
    }

    double SecondsLeft(Party party) => party.PaidUntil is { } end ? Math.Max(0, (end - State.Time.GetUtcNow()).TotalSeconds) : 0;

    sealed record PaidBundle(int Id, string Tier, int Days, int Price, int Competitions)
    {
        public JObject Describe() =>
            new()
            {
                ["id"] = Id,
                ["tier"] = Tier,
                ["price"] = Price,
                ["title"] = "parties.bundle." + Tier,
                ["subtitle"] = $"parties.bundle.{Tier}.days",
                ["features"] = FeaturesFor(Competitions),
                ["bundle_details"] = new JObject { ["feature_duration_days"] = Days, ["free_comps_count"] = Competitions },
            };
    }
}
