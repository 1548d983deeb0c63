using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Accounts;
using Quorzel.LocalServer.Http;
using Quorzel.LocalServer.Items;
using Quorzel.LocalServer.Sockets;
using Quorzel.LocalServer.Tables;

namespace Quorzel.LocalServer.Features;

// Games for a team, and who is ahead.
sealed partial class PowerEvents
{
    const int SeatsAtTable = 4,
        Crowd = 60_000,
        Members = 30;

    public override void AddCalls(CallTable calls)
    {
        calls.Add(
            "matchmaking",
            "join",
            call => Search(call, Find(call.Argument(2)?["power_event_id"]), (int?)call.Argument(2)?["entry_ticket_id"] ?? 0),
            when: call => (string?)call.Argument(0) == "power_events"
        );
        calls.Add(
            "engine",
            "play_again",
            call =>
            {
                if (Find(DuelOf(call)!.Event) is { } edition)
                    Search(call, edition, MembershipOf(call.Connection.Player!, edition)?.Ticket ?? 0);
            },
            when: call => DuelOf(call) is not null
        );

        Duel? DuelOf(SocketCall call) => State.Tables.OccasionOf<Duel>(call.Argument(0));
    }

    void Search(SocketCall call, Edition<Kind>? edition, int ticket)
    {
        var player = call.Connection.Player!;
        if (edition is null || StateOf(edition) != "started" || ticket < 1 || ticket > tickets.Length)
            return;
        Settle(player, edition);
        if (
            MembershipOf(player, edition) is { Prize: null } member
            && State.Features.Get<Matchmaking>().Join(new DuelSearch(player, State, call.Connection.Server, edition, tickets[ticket - 1]))
        )
            member.Ticket = ticket;
    }

    public override JObject AtTable(Table table, int seat) =>
        table.Setup.Occasion is not Duel duel
            ? base.AtTable(table, seat)
            : new() { ["game_type"] = "power_event_game", ["event_ids"] = new JArray(Enumerable.Repeat(duel.Event, SeatsAtTable)) };

    public override void GameBegins(Table table)
    {
        if (table.Setup.Occasion is not Duel duel)
            return;
        foreach (var player in table.Players.Where(player => !player.IsResident))
            if (RecordOf<Memberships>(player).ByEvent.GetValueOrDefault(duel.Event) is { } member)
                member.Table = table.Id;
    }

    public override void GameEnded(Table table, GameResult result)
    {
        if (table.Setup.Occasion is not Duel duel || Find(duel.Event) is not { } edition)
            return;
        // A draw is no loss.
        if (!result.Seats.Any(seat => seat.HasWon))
        {
            GameClosed(table);
            return;
        }
        foreach (var seat in result.Seats.Where(seat => !seat.Player.IsResident))
            Count(seat.Player, edition, seat.HasWon);
    }

    /// <summary>Whoever still sat there has not lost.</summary>
    public override void GameClosed(Table table)
    {
        if (table.Setup.Occasion is not Duel duel)
            return;
        foreach (var player in table.Players)
            if (RecordOf<Memberships>(player).ByEvent.GetValueOrDefault(duel.Event) is { } member)
                member.Table = null;
    }

    /// <summary>Closing the window saves no points.</summary>
    public override void ServerEnds()
    {
        foreach (var edition in Editions)
        foreach (var player in State.Accounts.Players)
            Count(player, edition, hasWon: false);
    }

    /// <summary>A game that a player has left is lost.</summary>
    void Settle(Account player, Edition<Kind> edition)
    {
        if (
            MembershipOf(player, edition)?.Table is { } table
            && (State.Tables.Find(table) is not { IsOver: false } open || open.SeatOf(player) < 0)
        )
            Count(player, edition, hasWon: false);
    }

    void Count(Account player, Edition<Kind> edition, bool hasWon)
    {
        if (MembershipOf(player, edition) is not { Table: not null } member)
            return;
        member.Table = null;
        if (hasWon)
            member.Prize = member.Ticket;
        else
            Score(edition, 1 - member.Team, tickets[member.Ticket - 1].Points);
        Save();
    }

    /// <summary>Adds to a team, and tells everybody. What comes after the end changes nothing.</summary>
    void Score(Edition<Kind> edition, int team, int points)
    {
        if (StateOf(edition) == "ended")
            return;
        var (scores, id) = (FileOf<Scores>("scores"), IdOf(edition, team));
        scores.ByTeam[id] = scores.ByTeam.GetValueOrDefault(id) + points;
        Save(scores);
        var change = new JObject
        {
            ["power_event_id"] = edition.Id,
            ["power_event_team_id"] = id,
            ["new_points"] = ScoreOf(edition, team),
        };
        foreach (var client in State.Players.Of(null))
            client.Push(["updatePowerEventPoints", new JArray(change)]);
    }

    /// <summary>Residents play on all the time.</summary>
    int ScoreOf(Edition<Kind> edition, int team) =>
        (int)(ShareOf(edition) * Crowd * (1 + 0.1 * new Random(IdOf(edition, team)).NextDouble()))
        + FileOf<Scores>("scores").ByTeam.GetValueOrDefault(IdOf(edition, team));

    int WinnerOf(Edition<Kind> edition) => ScoreOf(edition, 0) >= ScoreOf(edition, 1) ? 0 : 1;

    static int IdOf(Edition<Kind> edition, int team) => edition.Id * 10 + team + 1;

    static int? TeamOf(Edition<Kind> edition, JToken? id) => (int?)id - IdOf(edition, 0) is { } team and (0 or 1) ? team : null;

    Membership? MembershipOf(Account player, Edition<Kind> edition) => RecordOf<Memberships>(player).ByEvent.GetValueOrDefault(edition.Id);

    List<(Account Player, int Points)> PlayersOf(Edition<Kind> edition, int team)
    {
        var (share, chance) = (ShareOf(edition), new Random(IdOf(edition, team)));
        return
        [
            .. Enumerable
                .Range(Resident.FirstGuest + team * Members, Members)
                .Select(id => (long)id)
                .Concat(Resident.All.Where(resident => resident.Id % 2 == team).Select(resident => resident.Id))
                .Select(id => (Player: State.Accounts.Find(id)!, Points: (int)(share * chance.Next(20, 1200))))
                .Concat(
                    State
                        .Accounts.Players.Select(player => (Player: player, Member: MembershipOf(player, edition)))
                        .Where(entry => entry.Member?.Team == team)
                        .Select(entry => (entry.Player, entry.Member!.Points))
                )
                .OrderByDescending(entry => entry.Points),
        ];
    }

    JObject Rank(Edition<Kind> edition, int team, ApiRequest request)
    {
        var rows = PlayersOf(edition, team)
            .Select(
                (entry, i) =>
                    new JObject
                    {
                        ["id"] = entry.Player.Id,
                        ["user_id"] = entry.Player.Id,
                        ["login"] = entry.Player.Login,
                        ["avatar"] = State.Features.Card(entry.Player, request.Server)["avatar"],
                        ["rank"] = i + 1,
                        ["total_power_points"] = entry.Points,
                    }
            )
            .ToList();
        return new()
        {
            ["power_event_team_id"] = IdOf(edition, team),
            ["leaderboard"] = new JArray(rows),
            ["current_user_data"] = rows.Find(row => (long)row["user_id"]! == request.Player!.Id),
        };
    }

    /// <summary>What a table was opened for.</summary>
    sealed record Duel(int Event);

    sealed class Memberships
    {
        public Dictionary<int, Membership> ByEvent { get; set; } = [];
    }

    /// <summary>What a player has to do with a contest.</summary>
    sealed class Membership
    {
        public int Team { get; set; }

        public int Points { get; set; }

        /// <summary>The ticket that was paid for the latest game, from 1.</summary>
        public int Ticket { get; set; }

        /// <summary>A ticket with which he has won, until he takes what it brings.</summary>
        public int? Prize { get; set; }

        public bool HasClaimed { get; set; }

        /// <summary>Where he plays. Whoever leaves has lost.</summary>
        [JsonIgnore]
        public long? Table { get; set; }
    }

    sealed class Scores
    {
        public Dictionary<int, int> ByTeam { get; set; } = [];
    }

    sealed class DuelSearch(Account player, ServerState state, Uri address, Edition<Kind> edition, Ticket ticket)
        : TableSearch(player, state, address)
    {
        public override string For => $"power event {edition.Id}";

        public override Bundle Price { get; init; } = new() { Tokens = ticket.Price };

        public override Reason Reason => "power_event";

        protected override GameSetup Setup { get; } =
            new(edition.Kind.Module, state.Random, new() { ["num_players"] = SeatsAtTable })
            {
                Quick = true,
                Occasion = new Duel(edition.Id),
            };
    }
}
