using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Accounts;
using Quorzel.LocalServer.Features;
using Quorzel.LocalServer.Http;
using Quorzel.LocalServer.Items;

[assembly: Feature<TreasureHunts>]

namespace Quorzel.LocalServer.Features;

/// <summary>Roads whose levels are competitions. Whoever wins one goes on to the next.</summary>
sealed class TreasureHunts : RecurringFeature<TreasureHunts.Kind>
{
    const string Term = "competitions.names.quick";

    static readonly Kind[] kinds =
    [
        new(1, "pearls", "كنز البحّار", "The Sailor's Treasure", Begins: -30, Lasts: 72, "Vavader")
        {
            Levels =
            [
                new(100, 350),
                new(200, 900) { Prize = new() { Tokens = 300 } },
                new(250, 1800) { Rounds = 2 },
                new(0, 400)
                {
                    Adverts = 2,
                    Prize = new() { Points = 60 },
                },
                new(500, 3600) { Rounds = 2 },
                new(600, 2100) { Prize = new() { Items = [new(2005, 3)] } },
                new(1000, 7000)
                {
                    Rounds = 2,
                    Prize = new()
                    {
                        Tokens = 5000,
                        PremiumDays = 7,
                        Items = [new(2010)],
                    },
                },
            ],
        },
        new(2, "dunes", "أسرار الكثبان", "Secrets of the Dunes", Begins: -6, Lasts: 40, "Baloot", "TrixComplex", "Vavader")
        {
            Levels =
            [
                new(0, 200),
                new(100, 350) { Prize = new() { Tokens = 200 } },
                new(300, 1050),
                new(500, 3500)
                {
                    Rounds = 2,
                    Prize = new() { Tokens = 2500, Points = 100 },
                },
            ],
        },
    ];

    /// <summary>One for each level, in each game that a player may have chosen.</summary>
    public static IReadOnlyList<SuggestedCompetition> LevelCompetitions { get; } =
    [
        .. kinds.SelectMany(kind =>
            kind.Games.SelectMany(game =>
                kind.Levels.Select(
                    (level, i) =>
                        new SuggestedCompetition(
                            IdOf(kind, i, game),
                            new(game)
                            {
                                Term = Term,
                                Rounds = level.Rounds,
                                Fee = level.Fee,
                                Prize = new() { Tokens = level.Tokens },
                                IsQuick = true,
                                StartsWithin = TimeSpan.FromMinutes(5),
                            }
                        )
                        {
                            IsRapid = level.Rounds == 1,
                            Adverts = level.Adverts,
                        }
                )
            )
        ),
    ];

    protected override IReadOnlyList<Kind> Kinds => kinds;

    public override JObject Settings(ApiRequest visit) =>
        new()
        {
            ["competition_roads_count"] = visit.Player is { } player
                ? Editions.Count(edition => WayOf(player, edition) is { ShouldClaim: true })
                : 0,
        };

    public override void AddRequests(RouteTable requests)
    {
        requests.Add("GET", "competition_roads", request => ApiAnswer.Ok(new JObject { ["competition_roads"] = List(request) }));
        Add(requests, "GET", "", (request, edition) =>
            ApiAnswer.Ok(
                new JObject
                {
                    ["competition_road"] = Describe(edition, request),
                    ["competition_road_user"] = Describe(edition, request.Player!),
                }
            )
        );
        Add(requests, "POST", "/competition_road_users", Join);
        Add(requests, "POST", "/competition_road_users/claim_prize", Claim);
    }

    public JArray List(ApiRequest request) => new(Editions.Select((edition, i) => DescribeForList(edition, i, request)));

    /// <summary>What a player has won may have been a level of his road.</summary>
    public void Pass(Account player, SuggestedCompetition competition)
    {
        foreach (var edition in Editions)
        {
            if (
                WayOf(player, edition) is not { ShouldClaim: false } way
                || way.Level >= edition.Kind.Levels.Length
                || IdOf(edition.Kind, way.Level, way.Game) != competition.Id
            )
                continue;
            if (edition.Kind.Levels[way.Level].Prize is null)
                way.Level++;
            else
                way.ShouldClaim = true;
            Save();
        }
    }

    void Add(RouteTable requests, string method, string below, Func<ApiRequest, Edition<Kind>, ApiAnswer> answer) =>
        requests.Add(method, "competition_roads/{}" + below, request =>
            Find(request.PathValues[0]) is { } edition ? answer(request, edition) : ApiAnswer.NotFound
        );

    JObject DescribeForList(Edition<Kind> edition, int place, ApiRequest request) =>
        new()
        {
            ["id"] = edition.Id,
            ["name"] = request.Say(edition.Kind.Arabic, edition.Kind.English),
            ["state"] = StateOf(edition),
            ["starts_at"] = edition.Starts,
            ["ends_at"] = edition.Ends,
            ["index_image"] = Picture(edition, request),
            ["tutorial_link"] = "",
            ["single_game_module"] = edition.Kind.Games.Length == 1,
            ["sort_index"] = 5 + 20 * place,
            ["running"] = StateOf(edition) == "started",
            ["finished"] = StateOf(edition) == "ended",
            ["competition_road_user"] = Describe(edition, request.Player!),
        };

    JObject Describe(Edition<Kind> edition, ApiRequest request)
    {
        var (view, kind, competitions) = (DescribeForList(edition, 0, request), edition.Kind, State.Features.Get<Competitions>());
        var game = WayOf(request.Player!, edition)?.Game ?? kind.Games[0];
        view["game_modules"] = new JArray(kind.Games);
        view["competition_road_levels"] = new JArray(
            kind.Levels.Select(
                (level, i) =>
                    new JObject
                    {
                        ["level_number"] = i,
                        ["system_competition_options"] = competitions.Describe(
                            TreasureHunts.LevelCompetitions.First(competition => competition.Id == IdOf(kind, i, game)),
                            request.Player!,
                            request.Server
                        ),
                        ["reward_bundle"] = level.Prize?.Describe(State.Catalogue),
                    }
            )
        );
        return view;
    }

    JObject? Describe(Edition<Kind> edition, Account player)
    {
        if (WayOf(player, edition) is not { } way)
            return null;
        var (count, isAtEnd) = (edition.Kind.Levels.Length, way.Level >= edition.Kind.Levels.Length);
        return new()
        {
            ["id"] = edition.Id * 1_000_000L + player.Id,
            ["level"] = way.Level,
            ["number_of_levels"] = count,
            ["selected_game_module"] = way.Game,
            ["should_claim_prize"] = way.ShouldClaim,
            ["finished"] = isAtEnd,
            ["competition_id"] =
                isAtEnd || way.ShouldClaim
                    ? null
                    : State.Features.Get<Competitions>().PlayedBy(player, IdOf(edition.Kind, way.Level, way.Game)),
        };
    }

    ApiAnswer Join(ApiRequest request, Edition<Kind> edition)
    {
        var games = edition.Kind.Games;
        if (WayOf(request.Player!, edition) is null)
        {
            if (StateOf(edition) != "started")
                return ApiAnswer.Refused(422, request.Say("هذه الرحلة ليست جارية الآن.", "This hunt is not running now."));
            if ((games.Length == 1 ? games[0] : Array.Find(games, game => game == (string?)request.Body["game_module"])) is not { } chosen)
                return ApiAnswer.Refused(422, request.Say("اختر لعبة من القائمة.", "Choose one of the games."));
            RecordOf<Ways>(request.Player!).ByHunt[edition.Id] = new() { Game = chosen };
            Save();
        }
        return ApiAnswer.Ok(new JObject { ["competition_road_user"] = Describe(edition, request.Player!) });
    }

    ApiAnswer Claim(ApiRequest request, Edition<Kind> edition)
    {
        if (WayOf(request.Player!, edition) is not { ShouldClaim: true } way)
            return ApiAnswer.Refused(422, request.Say("لا جائزة هنا بعد.", "There is no prize here yet."));
        State.Belongings.Give(request.Player!, TakePrize(edition, way), "treasure_hunt");
        Save();
        return ApiAnswer.Ok(new JObject { ["competition_road_user"] = Describe(edition, request.Player!) });
    }

    static Bundle TakePrize(Edition<Kind> edition, Way way)
    {
        way.ShouldClaim = false;
        return edition.Kind.Levels[way.Level++].Prize!;
    }

    protected override void PayOut(Edition<Kind> edition, bool isGoing)
    {
        foreach (var player in State.Accounts.Players.Where(_ => isGoing).ToList())
            if (WayOf(player, edition) is { ShouldClaim: true } way)
                State.Belongings.Award(player, TakePrize(edition, way), "treasure_hunt");
    }

    Way? WayOf(Account player, Edition<Kind> edition) => RecordOf<Ways>(player).ByHunt.GetValueOrDefault(edition.Id);

    static int IdOf(Kind kind, int level, string game) => 1000 * kind.Number + 10 * level + Array.IndexOf(kind.Games, game);

    /// <param name="Games">With more than one, players choose.</param>
    internal sealed record Kind(int Number, string Name, string Arabic, string English, double Begins, double Lasts, params string[] Games)
        : EventKind(Number, Name, Arabic, English, Begins, Lasts)
    {
        public Level[] Levels { get; init; } = [];
    }

    /// <param name="Tokens">For the winners of the competition.</param>
    internal sealed record Level(int Fee, int Tokens)
    {
        public int Rounds { get; init; } = 1;

        /// <summary>How many pay for it, in place of tokens.</summary>
        public int Adverts { get; init; }

        /// <summary>For whoever has passed it.</summary>
        public Bundle? Prize { get; init; }
    }

    sealed class Ways
    {
        public Dictionary<int, Way> ByHunt { get; set; } = [];
    }

    /// <summary>How far a player has come, from 0.</summary>
    sealed class Way
    {
        public string Game { get; set; } = "";

        public int Level { get; set; }

        public bool ShouldClaim { get; set; }
    }
}
