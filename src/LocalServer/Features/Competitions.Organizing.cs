using System.Globalization;
using System.Security.Cryptography;
using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Accounts;
using Quorzel.LocalServer.Http;
using Quorzel.LocalServer.Tables;

namespace Quorzel.LocalServer.Features;

// What organizers do: create a competition, choose its players, and move them.
sealed partial class Competitions
{
    const int CodeLength = 6,
        MostAtOnce = 10,
        MostRounds = 4,
        DaysAhead = 7,
        PricePerSeat = 300;

    /// <summary>Of the prize, if that is more than the price of the seats.</summary>
    const double Commission = 0.1;

    /// <summary>The form sends a score for every game, but only these have a choice.</summary>
    static readonly string[] scored = ["Vavader", "Brazilian"];

    /// <summary>Letters and digits that nobody takes for others.</summary>
    const string CodeLetters = "abcdefghjkmnpqrstuvwxyz23456789";

    void AddOrganizing(RouteTable requests)
    {
        requests.Add("POST", "competitions", request =>
            Create(request, 1, out var refused) is [var competition]
                ? ApiAnswer.Json(201, Describe(competition, request.Player!, request.Server))
                : refused!
        );
        requests.Add("POST", "competitions/bulk_create", request =>
            Create(request, Math.Clamp((int?)request.Body["count"] ?? 1, 1, MostAtOnce), out var refused) is null
                ? refused!
                : ApiAnswer.Ok(new JObject())
        );
        requests.Add(
            "POST",
            "competitions/{}/start",
            ForOrganizer(
                (competition, _) =>
                {
                    switch (competition.State)
                    {
                        case Competition.Organizing when competition.Bracket.FreeSeat is null:
                            Begin(competition);
                            return done;
                        case Competition.ChangingSeats:
                            Play(competition, 1);
                            return done;
                        default:
                            return null;
                    }
                }
            )
        );
        requests.Add("POST", "competitions/{}/change_seats", For(ChangeSeats));
        requests.Add("POST", "competitions/{}/competition_users/{}/handle.json", ForOrganizer(Handle));
    }

    ApiHandler ForOrganizer(Func<Competition, ApiRequest, ApiAnswer?> answer) =>
        For(
            (competition, request) => (competition.IsOrganizer(request.Player!) ? answer(competition, request) : null) ?? Forbidden(request)
        );

    static ApiAnswer Explain(ApiRequest request, string arabic, string english) =>
        ApiAnswer.Json(406, new JObject { ["title"] = request.Say("غير ممكن", "Not possible"), ["msg"] = request.Say(arabic, english) });

    /// <summary>The form sends most numbers as text.</summary>
    static int Number(JToken? value, int usual = 0) =>
        int.TryParse($"{value}", CultureInfo.InvariantCulture, out var number) ? number : usual;

    List<Competition>? Create(ApiRequest request, int count, out ApiAnswer? refused)
    {
        refused = null;
        var (player, wanted) = (request.Player!, request.Body["competition"] as JObject ?? []);
        if (BannedUntil(player) is not null)
        {
            refused = Explain(request, "أنت ممنوع من المسابقات الآن.", "You are banned from competitions for now.");
            return null;
        }
        var group = (string?)wanted["options"]?["type"] == "group" ? $"{wanted["options"]!["group_id"]}" : "";
        var (party, club) = (State.Features.Get<Parties>().PartyOf(player, group), State.Features.Get<Clubs>().ForOrganizer(player, group));
        if (group != "" && party is null && club is null)
        {
            refused = Explain(request, "لا يحق لك تنظيم مسابقة هنا.", "You may not hold a competition here.");
            return null;
        }
        if (Plan(player, wanted, (bool?)request.Body["has_join_code"] == true) is not { } plan)
        {
            refused = Explain(request, "راجع الرسم والجائزة والموعد.", "Please check the fee, the prize and the time.");
            return null;
        }
        if (player.Tokens < (long)plan.Price * count)
        {
            refused = Explain(request, "رصيدك لا يكفي.", "You don't have enough tokens.");
            return null;
        }
        plan = plan with { Party = party, Club = party is null ? club : null };
        if (plan.Club is { } holder)
            State.Features.Get<Clubs>().KeepChoices(holder, player, wanted);
        return
        [
            .. Enumerable
                .Range(0, count)
                .Select(i =>
                {
                    var competition = Open(i == 0 || plan.Code is null ? plan : plan with { Code = NewCode() });
                    Pay(player, competition, new() { Tokens = plan.Price }, isFounding: true);
                    Introduce(competition, player);
                    return competition;
                }),
        ];
    }

    /// <summary>Null for what nobody may create.</summary>
    CompetitionPlan? Plan(Account player, JObject wanted, bool hasCode)
    {
        var module = (string?)wanted["game_module"] ?? "";
        var setup = new GameSetup(
            module,
            State.Random,
            new() { ["num_players"] = wanted["seats_per_comp_game"], ["game_options"] = ChoicesFor(module, wanted) }
        );
        if (TableGames.Make(setup) is not { Seats: > 1 } game)
            return null;
        var (rounds, fee, prize) = (Number(wanted["num_rounds"], 1), Number(wanted["entry_fee"], -1), Number(wanted["prize"], -1));
        if (rounds is < 1 or > MostRounds || fee < 0 || fee % 10 != 0 || prize < fee)
            return null;

        var seats = game.Seats << (rounds - 1);
        // Clients count six seats like four.
        var paid = game.Seats == 2 ? seats : 4 << (rounds - 1);
        var price = prize + Math.Max((double)PricePerSeat * paid, prize * Commission);
        if (price > int.MaxValue)
            return null;
        if (!TryReadStart(wanted, out var startsAt))
            return null;
        var isOpen = (bool?)wanted["auto_start_and_accept"] == true;
        return new(module)
        {
            Organizer = player,
            Rounds = rounds,
            Fee = fee,
            Prize = new() { Tokens = prize },
            Price = (int)Math.Ceiling(price),
            SeatsPerGame = game.Seats,
            PlayTimeout = Math.Clamp(Number(wanted["play_timeout"], 20), 3, 300),
            GameOptions = setup.Options,
            IsOpen = isOpen,
            Shuffles = (bool?)wanted["auto_shuffle"] == true,
            HasChat = (string?)wanted["allow_comp_chat"] != "off",
            IsInChat = (bool?)wanted["send_to_chat"] == true,
            Code = hasCode ? NewCode() : null,
            StartsWithin = TimeSpan.FromMinutes(Math.Clamp(Number(wanted["start_within_minutes"], 15), 1, 60)),
            StartsAt = startsAt,
        };
    }

    /// <summary>What the game lets its players choose. The oldest choices may stand among what is asked of any competition.</summary>
    static JObject ChoicesFor(string module, JObject wanted)
    {
        var choices = new JObject(wanted["game_options"] as JObject ?? []);
        foreach (var name in new[] { scored.Contains(module) ? "final_score" : "", "close_doubled_cards", "direct_mode" })
        {
            if (wanted[name] is { Type: not JTokenType.Null } value)
                choices.TryAdd(name, value);
        }
        return choices;
    }

    /// <summary>One of the days and hours that the form offers. The hour that has begun is none: then players are only waited for.</summary>
    bool TryReadStart(JObject wanted, out DateTimeOffset? start)
    {
        start = null;
        if ((string?)wanted["start_date"] is not { Length: > 0 } date)
            return true;
        var hour = Number(wanted["round_hour"], -1);
        if (
            hour is < 0 or > 23
            || !DateTime.TryParseExact(date, "yyyy-MM-dd", CultureInfo.InvariantCulture, DateTimeStyles.None, out var day)
        )
            return false;
        var (wish, now) = (new DateTimeOffset(day.AddHours(hour), TimeSpan.FromHours(3)), State.Time.GetUtcNow());
        if (wish > now)
            start = wish;
        return wish > now.AddHours(-1) && wish < now.AddDays(DaysAhead);
    }

    static string NewCode() => RandomNumberGenerator.GetString(CodeLetters, CodeLength);

    ApiAnswer ChangeSeats(Competition competition, ApiRequest request)
    {
        if (
            !competition.IsOrganizer(request.Player!)
            && !(competition.Plan.AllowsChanges && competition.PlayerOf(request.Player!) is not null)
        )
            return Forbidden(request);
        var seats = competition.Bracket.FirstSeats.ToList();
        BracketSeat? Seat(string name) => seats.Find(seat => $"{seat.Id}" == $"{request.Body[name]}");
        if (
            competition.State is not (Competition.Organizing or Competition.ChangingSeats)
            || Seat("seat1_id") is not { } one
            || Seat("seat2_id") is not { } other
        )
            return Explain(request, "لا يمكن تبديل هذين المقعدين.", "These seats can't be changed.");
        (one.Entrant, other.Entrant) = (other.Entrant, one.Entrant);
        Tell(competition);
        return done;
    }

    ApiAnswer? Handle(Competition competition, ApiRequest request)
    {
        var entrant = competition.Requests.Concat(competition.Players).FirstOrDefault(entrant => $"{entrant.Id}" == request.PathValues[1]);
        var isAsking = entrant is not null && competition.Requests.Contains(entrant);
        switch ((string?)request.Body["trigger"])
        {
            case "accept" when isAsking && competition is { State: Competition.Organizing, Bracket.FreeSeat: not null }:
                Accept(competition, entrant!);
                return created;
            case "reject" when isAsking:
            case "remove" when entrant is not null && competition.State == Competition.Organizing:
                TurnAway(competition, entrant!);
                Fill(competition);
                return created;
            case "kick" when entrant is { Status: "accepted" } && competition is { State: Competition.Running, Plan.SeatsPerGame: > 2 }:
                if (competition.Kicked >= competition.Plan.SeatsPerGame / 2)
                    return Explain(request, "لا يمكنك طرد المزيد من اللاعبين.", "You can't kick any more players.");
                competition.Kicked++;
                Note(competition, "comp_log_kicked", competition.Plan.Organizer, entrant.Player);
                GiveUp(competition, entrant, Entrant.KickedOut);
                return created;
            default:
                return null;
        }
    }
}
