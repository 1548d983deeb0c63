using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Accounts;
using Quorzel.LocalServer.Features;
using Quorzel.LocalServer.Http;
using Quorzel.LocalServer.Items;
using Quorzel.LocalServer.Sockets;

[assembly: Feature<Arenas>]

namespace Quorzel.LocalServer.Features;

/// <summary>Tournaments of solitaire: in each round everybody has a deal of his own, and the better half goes on.</summary>
sealed partial class Arenas : Feature
{
    const string Module = "Solitaire";

    static readonly ArenaOption[] options =
    [
        new(
            1,
            "oasis",
            4,
            Fee: 100,
            ["#0B2A2C", "#14635C", "#E0AC4F"],
            new("first", true, (1, 1, new() { Tokens = 300 })),
            new("next", true, (2, 2, new() { Tokens = 100 })),
            new("others", false, (3, 4, new() { Points = 10 }))
        ),
        new(
            2,
            "citadel",
            8,
            Fee: 400,
            ["#1D0710", "#7E1830", "#D2733E"],
            new("first", true, (1, 1, new() { Tokens = 1600, Items = [new(2010)] })),
            new("next", true, (2, 2, new() { Tokens = 600 }), (3, 4, new() { Tokens = 300 })),
            new("others", false, (5, 8, new() { Points = 20 }))
        ),
        new(
            3,
            "lanterns",
            16,
            Fee: 1000,
            ["#0A1230", "#2B3F8C", "#C98A2E"],
            new(
                "first",
                true,
                (
                    1,
                    1,
                    new()
                    {
                        Tokens = 8000,
                        PremiumDays = 7,
                        Items = [new(2010)],
                    }
                )
            ),
            new("next", true, (2, 2, new() { Tokens = 3000 }), (3, 4, new() { Tokens = 1500 })),
            new("others", false, (5, 8, new() { Points = 60 }), (9, 16, new() { Points = 30 }))
        ),
    ];

    public override JObject Settings(ApiRequest visit)
    {
        JObject Banner(string page) =>
            new()
            {
                ["entry_page"] = page,
                ["deep_link"] = "quorzel://zirovav",
                ["image_url"] = new Uri(visit.Server, $"pictures/banners/arenas.{(visit.Locale == "ar" ? "ar" : "en")}.png").AbsoluteUri,
                ["animate_once"] = true,
            };
        return new()
        {
            ["zirovav_entry_points"] = new JObject { ["home"] = Banner("home"), ["events"] = Banner("events") },
        };
    }

    public override void AddRequests(RouteTable requests)
    {
        requests.Add("GET", "arena_options", request =>
            ApiAnswer.Ok(
                new JObject
                {
                    ["arenas"] =
                        (string?)request.Body["game_module"] == Module
                            ? new JArray(options.Select(option => Describe(option, request.Player!, request.Server)))
                            : [],
                }
            )
        );
        requests.Add("GET", "arenas/{}", request => Find(request.PathValues[0]) is { } arena
                ? ApiAnswer.Ok(new JObject { ["arena"] = Describe(arena, request.Player!, request.Server) })
            : OptionOf(request.PathValues[0]) is { } option
                ? ApiAnswer.Ok(new JObject { ["arena"] = Describe(option, request.Player!, request.Server) })
            : ApiAnswer.NotFound);
        requests.Add("POST", "arenas/leave", request =>
        {
            if (Find(request.Query["id"]) is not { } arena || arena.Of(request.Player!) is null)
                return ApiAnswer.NotFound;
            Leave(arena, request.Player!, givesBack: true);
            return ApiAnswer.Ok(new JObject());
        });
    }

    public override void AddCalls(CallTable calls)
    {
        calls.AddOpen("self", "authenticate", call =>
        {
            if (call.Connection.Player is not { } player)
                return;
            // His client may have outlived the server, and lead him there for ever.
            if (RecordOf<ArenaAccount>(player).Stakes.Count > 0 && !followed.ContainsKey(player))
                call.Reply("leave_arena");
            if (Stakes.GiveBackWhatIsLeft(player))
                State
                    .Features.Get<Notifications>()
                    .Call(
                        player,
                        "quorzel://zirovav",
                        "alerts",
                        "أُلغيت ساحتك لأن الخادم توقف. عاد إليك رسم الدخول.",
                        "Your arena was cancelled, because the server had stopped. Your entry fee is back."
                    );
            if (followed.TryGetValue(player, out var arena))
                call.Reply("update_arena", Describe(arena, player, call.Connection.Server));
        });
        calls.Add(
            "matchmaking",
            "join",
            call =>
            {
                var player = call.Connection.Player!;
                if (
                    (string?)call.Argument(1) == Module
                    && OptionOf(call.Argument(2)?["arena_option_id"]) is { } option
                    && !IsPlaying(player)
                )
                    State.Features.Get<Matchmaking>().Join(new ArenaSearch(player, this, option));
                else
                    call.Reply("arenas_dequeued", new JObject { ["matchmaking_success"] = false });
            },
            when: call => (string?)call.Argument(0) == "arenas"
        );
        calls.Add("location", "set_location", call => LeadIfAwaited(call.Connection));
        calls.Add("engine", "get_gs_json", call =>
        {
            var player = call.Connection.Player!;
            if (
                followed.GetValueOrDefault(player) is not { } arena
                || arena.Of(player) is not { } contestant
                || $"{contestant.Table?.Id}" != $"{call.Argument(0)}"
            )
                return;
            // He has found the table, maybe by himself.
            contestant.IsAwaited = false;
            State.Features.Get<Notifications>().Answer(player, LinkTo(arena.Option));
        });
        calls.Add("engine", "get_arena_scores", call =>
        {
            if (Find(call.Argument(1)) is { } arena)
                call.Reply("update_arena_scores", ScoresOf(arena), arena.Target);
        });
    }

    /// <summary>Clients ask for an offer also by an arena that was made of it.</summary>
    ArenaOption? OptionOf(object? id) => Array.Find(options, option => $"{option.Id}" == $"{id}") ?? Find(id)?.Option;

    static string LinkTo(ArenaOption option) => $"quorzel://zirovav?id={option.Id}";

    Arena? Find(object? id) => all.Find(arena => $"{arena.Id}" == $"{id}");

    JObject Describe(ArenaOption option, Account player, Uri server)
    {
        var arena = followed.GetValueOrDefault(player) is { } own && own.Option == option && IsPlaying(player) ? own : null;
        return new()
        {
            ["id"] = option.Id,
            ["game_module"] = Module,
            ["state"] = arena?.State ?? Arena.New,
            ["name"] = "zirovav.names." + option.Name,
            ["num_players"] = option.Seats,
            ["num_rounds"] = option.Rounds,
            ["entry_fee"] = option.Fee,
            ["arena_reward_bundles_categories"] = new JArray(
                option.Prizes.Select(group => new JObject
                {
                    ["name"] = "zirovav.prizes." + group.Name,
                    ["show_badge"] = group.HasBadges,
                    ["reward_bundle_ranges"] = new JArray(
                        group.Ranks.Select(band => new JObject
                        {
                            ["min_rank"] = band.First,
                            ["max_rank"] = band.Last,
                            ["reward_bundle"] = band.Prize.Describe(State.Catalogue),
                        })
                    ),
                })
            ),
            ["banner_image"] = new Uri(server, $"pictures/arenas/{option.Name}.png").AbsoluteUri,
            ["display_data"] = new JObject
            {
                ["title_outline_color"] = option.Colours[0],
                ["primary_background"] = Gradient(option.Colours[0], option.Colours[1], 90),
                ["secondary_background"] = Gradient(option.Colours[1], option.Colours[2], 0, fades: true),
            },
            ["joined"] = arena is not null,
            ["active_arena_id"] = arena?.Id ?? 0,
            ["fails_in_seconds"] = arena is { State: Arena.New }
                ? Math.Max(0, (arena.StartsBy - State.Time.GetUtcNow()).TotalSeconds)
                : null,
        };
    }

    static JObject Gradient(string from, string to, int rotation, bool fades = false) =>
        new()
        {
            ["color_keys"] = new JArray(from, to),
            ["color_timings"] = new JArray(0, 1),
            ["alpha_keys"] = new JArray(fades ? 0 : 1, fades ? 0.5 : 1),
            ["alpha_timings"] = new JArray(0, 1),
            ["rotation"] = rotation,
        };

    /// <summary>As one of its players sees it, or somebody else.</summary>
    JObject Describe(Arena arena, Account player, Uri server)
    {
        var mine = arena.Of(player);
        return new(Describe(arena.Option, player, server))
        {
            ["id"] = arena.Id,
            ["state"] = arena.State,
            ["joined"] = mine is { Rank: null },
            ["active_arena_id"] = mine is null ? 0 : arena.Id,
            ["players"] = new JArray(arena.Players.Select(contestant => Describe(arena, contestant, server))),
            ["scores"] = ScoresOf(arena),
            ["previous_round_scores"] = new JObject(
                arena
                    .Players.Where(contestant => contestant.Before is not null)
                    .Select(contestant => new JProperty($"{contestant.Player.Id}", contestant.Before))
            ),
            ["target_score"] = arena.Target,
            ["game_id"] = mine is { Rank: null } ? mine.Table?.Id : null,
            ["round"] = arena.Round,
        };
    }

    JObject Describe(Arena arena, Contestant contestant, Uri server) =>
        new(State.Features.Card(contestant.Player, server)) { ["state"] = contestant.StateIn(arena), ["last_score"] = contestant.Reached };

    static JObject ScoresOf(Arena arena) =>
        new(arena.Standing.Select(contestant => new JProperty($"{contestant.Player.Id}", contestant.Score)));

    sealed class ArenaSearch(Account player, Arenas arenas, ArenaOption option) : Search(player)
    {
        public override string For => $"arenas/{option.Id}";

        public override int Seats => option.Seats;

        public override Bundle Price { get; init; } = new() { Tokens = option.Fee };

        public override Reason Reason => "arena_fee";

        public override JArray Waits(TimeSpan left) => ["arenas_enqueued", new JObject { ["queue_timeout"] = left.TotalSeconds }];

        public override JArray Ends(bool isMatched) => ["arenas_dequeued", new JObject { ["matchmaking_success"] = isMatched }];

        public override Match Begin(IReadOnlyList<Search> all) => arenas.Open(option, [.. all.Select(search => search.Player)]);
    }
}
