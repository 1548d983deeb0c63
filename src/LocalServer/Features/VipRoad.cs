using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Accounts;
using Quorzel.LocalServer.Features;
using Quorzel.LocalServer.Http;
using Quorzel.LocalServer.Items;
using Quorzel.LocalServer.Pictures;
using Quorzel.LocalServer.Sockets;

[assembly: Feature<VipRoad>]

namespace Quorzel.LocalServer.Features;

/// <summary>
/// Tokens that are spent lead along a road of milestones, which cost nothing. At some the player may wish for a table in his
/// colour; then, as after the last, the road begins anew.
/// </summary>
sealed class VipRoad : Feature
{
    const int TokensOfPoint = 100,
        WishDays = 30;

    static readonly Stage[] stages =
    [
        new(1, "1-pearl", 1_000, new() { Tokens = 200 }),
        new(2, "2-turquoise", 3_000, new() { Tokens = 500, Items = [new(2005)] }),
        new(3, "3-emerald", 7_500, new() { PremiumDays = 7 }),
        new(4, "4-sapphire", 15_000, new() { Tokens = 2_000, PremiumDays = 7 }, HasWish: true),
        new(
            5,
            "5-ruby",
            30_000,
            new()
            {
                Tokens = 5_000,
                Points = 500,
                Items = [new(2010, 2)],
            }
        ),
        new(6, "6-diamond", 60_000, new() { Tokens = 10_000, PremiumDays = 30 }, HasWish: true),
    ];

    /// <summary>The cloth of the table that comes in each colour.</summary>
    static readonly Dictionary<string, string> colours = new()
    {
        ["rose"] = "rose",
        ["pomegranate"] = "ruby",
        ["copper"] = "amber",
        ["sand"] = "sand",
        ["green"] = "mint",
        ["night"] = "indigo",
        ["plum"] = "plum",
        ["slate"] = "slate",
        ["coal"] = "coffee",
    };

    public override JObject Settings(ApiRequest visit) => new() { ["vip_road_enabled"] = NewerScreens };

    public override JObject Constants(Uri server) =>
        new()
        {
            ["vip_colors"] = new JObject(
                colours.Select(colour => new JProperty(
                    colour.Key,
                    new JObject
                    {
                        ["color_url"] = PictureOf(server, "swatch-" + colour.Key),
                        ["table_url"] = new Uri(server, $"pictures/cosmetics/{TableIn(colour.Value)}-original.png").AbsoluteUri,
                    }
                ))
            ),
            ["vip_point_value"] = TokensOfPoint,
            ["vip_points_threshold"] = 150,
            ["show_vip_bar_in_store"] = true,
        };

    public override JObject Profile(Account player, Uri server) => new() { ["vip_points"] = Balance(player) / TokensOfPoint };

    public override void AddCalls(CallTable calls) => calls.Add("symposium", "init_symposium", call => call.Reply(
                "vipRoadDetails",
                new JObject
                {
                    ["vip_road"] = new JObject
                    {
                        ["id"] = 1,
                        ["milestones"] = new JArray(stages.Select(stage => stage.Describe(State.Catalogue, call.Connection.Server))),
                    },
                    ["tokens_balance"] = Balance(call.Connection.Player!),
                    ["vip_point_in_tokens"] = TokensOfPoint,
                    ["skip_vip_request"] = RecordOf<Place>(call.Connection.Player!).HadWish,
                    ["next_milestone_id"] = RecordOf<Place>(call.Connection.Player!).Next,
                }
            ));

    public override void AddRequests(RouteTable requests)
    {
        requests.Add("POST", "vip_roads/claim_milestone", Claim);
        requests.Add("POST", "vip_requests", request =>
            Balance(request.Player!) < 150 * TokensOfPoint
                ? TooEarly(request)
                : GiveTable(request, (int)(Balance(request.Player!) / (150 * TokensOfPoint)))
        );
        requests.AddOpen("GET", "pictures/vip/{}", request =>
            ReadyPicture.Find("Vip", Path.GetFileNameWithoutExtension(request.PathValues[0])) is { } picture
                ? ApiAnswer.Picture(picture)
                : ApiAnswer.NotFound
        );
    }

    public override void PlayerChanged(Account player, bool isSeen)
    {
        if (player.IsResident || RecordOf<Place>(player) is not { } place || place.Told == player.TokensSpent)
            return;
        place.Told = player.TokensSpent;
        Tell(player);
    }

    ApiAnswer Claim(ApiRequest request)
    {
        var (player, place) = (request.Player!, RecordOf<Place>(request.Player!));
        var stage = Array.Find(stages, stage => stage.Id == place.Next)!;
        if ((int?)request.Body["vip_road_milestone_id"] != stage.Id || Balance(player) < stage.Tokens)
            return TooEarly(request);
        var wishes = stage.HasWish && !place.HadWish;
        if (wishes != request.Body["color"] is not null)
            return TooEarly(request);
        if (wishes)
            return GiveTable(request, (int)(Balance(player) / stage.Tokens));
        place.Next = stage.Id % stages.Length + 1;
        if (place.Next == stages[0].Id)
            Restart(player, hadWish: false);
        State.Belongings.Give(player, stage.Prize, "vip_road");
        Tell(player);
        return ApiAnswer.Ok(new JObject());
    }

    ApiAnswer GiveTable(ApiRequest request, int times)
    {
        if (!colours.TryGetValue((string?)request.Body["color"] ?? "", out var cloth))
            return ApiAnswer.Refused(422, request.Say("لا نعرف هذا اللون", "We don't have this colour"));
        var player = request.Player!;
        Restart(player, hadWish: true);
        State.Belongings.Give(
            player,
            new() { PremiumDays = times * WishDays, Items = [new(TableIn(cloth), Days: times * WishDays)] },
            "vip_road"
        );
        Tell(player);
        return ApiAnswer.Ok(
            new JObject { ["msg"] = request.Say("طاولتك جاهزة: تجدها بين أغراضك.", "Your table is ready: you find it among your items.") }
        );
    }

    static ApiAnswer TooEarly(ApiRequest request) =>
        ApiAnswer.Refused(422, request.Say("لم تصل إلى هنا بعد", "You have not come this far yet"));

    void Restart(Account player, bool hadWish)
    {
        var place = RecordOf<Place>(player);
        Change(player, () => (place.Next, place.Began, place.HadWish) = (stages[0].Id, player.TokensSpent, hadWish));
    }

    void Tell(Account player) =>
        State.Players.Tell(
            player.Id,
            "vipTokensBalanceUpdate",
            new JObject
            {
                ["new_tokens_balance"] = Balance(player),
                ["skip_vip_request"] = RecordOf<Place>(player).HadWish,
                ["next_milestone_id"] = RecordOf<Place>(player).Next,
            }
        );

    long Balance(Account player) => player.TokensSpent - RecordOf<Place>(player).Began;

    static int TableIn(string cloth) => ItemCollection.All.First(collection => collection.Name == "table_" + cloth).Levels[0].Item.Id;

    static string PictureOf(Uri server, string name) => new Uri(server, $"pictures/vip/{name}.png").AbsoluteUri;

    /// <param name="HasWish">For a table, if the player has not had it on this road.</param>
    sealed record Stage(int Id, string Picture, int Tokens, Bundle Prize, bool HasWish = false)
    {
        public JObject Describe(Catalogue catalogue, Uri server) =>
            new()
            {
                ["id"] = Id,
                ["tokens_needed"] = Tokens,
                ["vip_request"] = HasWish,
                ["reward"] = Prize.DescribeNewer(catalogue),
                ["image"] = PictureOf(server, Picture),
                ["points_icon"] = PictureOf(server, Picture),
            };
    }

    sealed class Place
    {
        public int Next { get; set; } = 1;

        /// <summary>What the player had spent when the road began for him.</summary>
        public long Began { get; set; }

        /// <summary>The last that clients were told.</summary>
        public long Told { get; set; }

        public bool HadWish { get; set; }
    }
}
