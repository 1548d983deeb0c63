using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Accounts;
using Quorzel.LocalServer.Features;
using Quorzel.LocalServer.Http;
using Quorzel.LocalServer.Items;
using Quorzel.LocalServer.Sockets;
using Quorzel.LocalServer.Tables;

[assembly: Feature<Rooms>]

namespace Quorzel.LocalServer.Features;

/// <summary>Tables with an entry fee, whose winners have a prize.</summary>
sealed class Rooms : Feature
{
    static readonly Room[] all =
    [
        new(1, "TrixComplex", "الحديقة", "The garden", 50, new() { Tokens = 90 }, "#1B7352", "#0E3B2C"),
        new(2, "TrixComplex", "القصر", "The palace", 500, new() { Tokens = 900 }, "#8A5F10", "#3B2A0A"),
        new(3, "TrixComplex", "سطح النجوم", "Under the stars", 2000, new() { Tokens = 3600, Points = 100 }, "#6E4C98", "#2C1D40"),
        new(4, "Basra", "الحديقة", "The garden", 50, new() { Tokens = 90 }, "#2A6494", "#102A3F")
        {
            GameOptions = new() { ["final_score"] = 51 },
        },
    ];

    public override JObject Settings(ApiRequest visit) => new() { ["rooms_game_modules"] = new JArray("Basra") };

    public override void AddRequests(RouteTable requests) =>
        requests.Add("GET", "rooms", request =>
            ApiAnswer.Ok(
                new JObject
                {
                    ["rooms"] = new JArray(
                        all.Where(room => room.Module == (string?)request.Body["game_module"]).Select(room => Describe(room, request))
                    ),
                }
            )
        );

    public override void AddCalls(CallTable calls)
    {
        calls.Add(
            "matchmaking",
            "join",
            call => Search(call, all.FirstOrDefault(room => room.Id == (int?)call.Argument(2)?["room_id"])),
            when: call => (string?)call.Argument(0) == "rooms"
        );
        calls.Add("engine", "play_again", call => Search(call, RoomOf(call)), when: call => RoomOf(call) is not null);

        Room? RoomOf(SocketCall call) => State.Tables.OccasionOf<Room>(call.Argument(0));
    }

    void Search(SocketCall call, Room? room)
    {
        if (room is not null)
            State.Features.Get<Matchmaking>().Join(new RoomSearch(call.Connection.Player!, State, call.Connection.Server, room));
    }

    public override JObject AtTable(Table table, int seat) =>
        table.Setup.Occasion is Room ? new() { ["game_type"] = "rooms" } : base.AtTable(table, seat);

    public override void GameEnded(Table table, GameResult result)
    {
        if (table.Setup.Occasion is not Room room)
            return;
        foreach (var winner in result.Seats.Where(seat => seat is { HasWon: true, Player.IsResident: false }))
            State.Belongings.Award(winner.Player, room.Prize, "room_prize");
    }

    JObject Describe(Room room, ApiRequest visit) =>
        new()
        {
            ["id"] = room.Id,
            ["name"] = visit.Say(room.Arabic, room.English),
            ["game_module"] = room.Module,
            ["entry_fee"] = room.Fee,
            ["room_game_options"] = room.GameOptions,
            ["reward_bundle"] = room.Prize.Describe(State.Catalogue),
            ["color_1"] = room.Colour,
            ["color_2"] = room.DarkColour,
        };

    sealed record Room(int Id, string Module, string Arabic, string English, int Fee, Bundle Prize, string Colour, string DarkColour)
    {
        public JObject GameOptions { get; init; } = [];
    }

    sealed class RoomSearch(Account player, ServerState state, Uri address, Room room) : TableSearch(player, state, address)
    {
        public override string For => $"rooms/{room.Id}";
        public override Bundle Price { get; init; } = new() { Tokens = room.Fee };
        public override Reason Reason => "room_fee";
        protected override GameSetup Setup { get; } =
            new(room.Module, state.Random, new() { ["game_options"] = room.GameOptions }) { Occasion = room };
    }
}
