using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Accounts;
using Quorzel.LocalServer.Http;
using Quorzel.LocalServer.Sockets;
using Quorzel.LocalServer.Tables;

namespace Quorzel.LocalServer.Features;

// Players mark a move while they play, and complain about it when they are out, or all games are over.
sealed partial class Competitions
{
    const string Cheating = "cheating",
        BadPartner = "bad_partner";

    const int ShortestText = 30;

    /// <summary>What belongs to a marked move, in lines of the recording. One sees it after it has happened.</summary>
    const int LinesBefore = 12,
        LinesAfter = 3;

    /// <summary>For whoever has to watch a game again, and to write. Once all have done so, nobody waits any longer.</summary>
    static readonly TimeSpan complaintsTake = TimeSpan.FromMinutes(5);

    readonly List<Pin> pins = [];

    /// <summary>Otherwise everybody may complain about anything, when all is over.</summary>
    bool TakesPins => (bool?)State.Options.Settings["new_complain_system_enabled"] ?? NewerScreens;

    void AddPins(CallTable calls)
    {
        calls.Add(
            "engine",
            "update_game_state",
            AtCompetition(
                (player, table) =>
                {
                    if (MayPin(player, table))
                        pins.Add(new(CompetitionOf(table).Next(), player, table, table.RecordedAt.Count));
                }
            ),
            when: call => ActionOf(call) == "report_cheating"
        );
        calls.Add(
            "engine",
            "update_game_state",
            AtCompetition(
                (player, table) =>
                {
                    if (pins.Find(pin => pin.By == player && pin.Table == table) is { } mine)
                        Close(mine);
                }
            ),
            when: call => ActionOf(call) == "remove_cheating_pin"
        );
    }

    void AddComplaints(RouteTable requests)
    {
        requests.Add("POST", "new_competition_complaint/submit", ForPin(Complain));
        requests.Add("POST", "new_competition_complaint/withdraw", ForPin((_, _) => true));
    }

    static string? ActionOf(SocketCall call) => (string?)(call.Argument(1) as JObject)?["action"];

    static Competition CompetitionOf(Table table) => ((CompetitionTable)table.Setup.Occasion!).Competition;

    Action<SocketCall> AtCompetition(Action<Account, Table> act) =>
        call =>
        {
            if (
                !long.TryParse($"{call.Argument(0)}", out var id) || State.Tables.Find(id) is not { Setup.Occasion: CompetitionTable } table
            )
                return;
            act(call.Connection.Player!, table);
            table.Refresh();
        };

    /// <summary>Once in a game: the move can still be changed before he complains.</summary>
    bool MayPin(Account player, Table table) =>
        TakesPins && !table.IsOver && table.SeatOf(player) >= 0 && !pins.Exists(pin => pin.By == player && pin.Table == table);

    /// <summary>What a player is to complain about now. Who plays on is left in peace.</summary>
    Pin? OpenPinOf(Account player, Competition competition) =>
        pins.Find(pin =>
            pin.By == player
            && pin.Competition == competition
            && (
                competition.State == Competition.OnHold
                || (competition.State == Competition.Running && pin.Game.Winners is not null && !IsIn(competition, player))
            )
        );

    ApiHandler ForPin(Func<Pin, JObject, bool> act) =>
        request =>
        {
            var sent = request.Body["new_competition_complaint"] as JObject ?? [];
            if (
                pins.Find(pin => $"{pin.Id}" == $"{sent["id"]}") is not { } pin
                || OpenPinOf(request.Player!, pin.Competition) != pin
                || !act(pin, sent)
            )
                return Forbidden(request);
            Close(pin);
            return ApiAnswer.Ok(new JObject());
        };

    bool Complain(Pin pin, JObject sent)
    {
        var (category, text, line) = (
            (string?)sent["category"],
            $"{sent["description"]}",
            (int?)(sent["pins"] as JArray)?.FirstOrDefault() ?? 0
        );
        var named = (sent["players"] as JArray ?? []).Select(id => $"{id}").ToHashSet();
        var accused = pin.Game.Seats.Where(seat => named.Contains($"{seat.Entrant!.Player.Id}") && seat.Entrant.Player != pin.By).ToList();
        var isKnown = category switch
        {
            Cheating => accused.Count >= (pin.IsTeamGame ? 2 : 1),
            BadPartner => pin.HasPartner && accused is [var partner] && (partner.Index - pin.Game.SeatOf(pin.By)!.Index) % 2 == 0,
            _ => false,
        };
        if (
            !isKnown
            || accused.Count != named.Count
            || text.Length is < ShortestText or > LongestText
            || line < 0
            || line > pin.Table.RecordedAt.Count
        )
            return false;
        foreach (var seat in accused)
        {
            Note(
                pin.Competition,
                Complaint,
                pin.By,
                seat.Entrant!.Player,
                new()
                {
                    ["type"] = category,
                    ["description"] = text,
                    ["game_id"] = pin.Table.Id,
                    ["position"] = line == 0 ? 0 : pin.Table.RecordedAt[line - 1] / 1000.0,
                }
            );
        }
        return true;
    }

    /// <summary>He has complained, or doesn't want to.</summary>
    void Close(Pin pin)
    {
        pins.Remove(pin);
        if (pin.Competition.State == Competition.OnHold)
            AwaitComplaints(pin.Competition);
        else
            Tell(pin.Competition);
    }

    void AwaitComplaints(Competition competition)
    {
        if (!pins.Exists(pin => pin.Competition == competition))
            HearComplaints(competition);
        else if (competition.State == Competition.OnHold)
            Tell(competition);
        else
            Enter(competition, Competition.OnHold, complaintsTake, () => HearComplaints(competition));
    }

    void HearComplaints(Competition competition)
    {
        pins.RemoveAll(pin => pin.Competition == competition);
        if (competition.Log.Exists(entry => entry.Kind == Complaint))
            Judge(competition);
        else
            Finish(competition);
    }

    static JObject Describe(Pin pin) =>
        new()
        {
            ["id"] = pin.Id,
            ["user_id"] = pin.By.Id,
            ["game_id"] = pin.Table.Id,
            ["partnering"] = pin.HasPartner,
            ["enable_select_one_user"] = !pin.IsTeamGame,
            ["pin_range"] = new JArray(Math.Max(0, pin.Line - LinesBefore), Math.Min(pin.Table.RecordedAt.Count, pin.Line + LinesAfter)),
        };
}

/// <summary>A move that a player has marked, to complain about it later.</summary>
/// <param name="Line">How much of the recording there was by then.</param>
sealed record Pin(long Id, Account By, Table Table, int Line)
{
    public Competition Competition => ((CompetitionTable)Table.Setup.Occasion!).Competition;

    public BracketGame Game => ((CompetitionTable)Table.Setup.Occasion!).Game;

    /// <summary>Whoever cheats there does it with his partner.</summary>
    public bool IsTeamGame => Game.Seats.Count > 2 && Game.Played.Exists(played => played.Table == Table.Id && played.Result.HasTeams);

    /// <summary>One, across the table.</summary>
    public bool HasPartner => IsTeamGame && Game.Seats.Count == 4;
}
