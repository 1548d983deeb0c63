using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Accounts;
using Quorzel.LocalServer.Features;
using Quorzel.LocalServer.Http;
using Quorzel.LocalServer.Items;

[assembly: Feature<PowerEvents>]

namespace Quorzel.LocalServer.Features;

/// <summary>Contests of two teams. What a ticket is worth goes to the player's team when he wins, and to the other one when he loses.</summary>
sealed partial class PowerEvents : RecurringFeature<PowerEvents.Kind>
{
    static readonly Kind[] kinds =
    [
        new(
            1,
            "sea_sand",
            "البحر ضد الرمال",
            "Sea against Sand",
            Begins: -20,
            Lasts: 60,
            new("sea", "البحر", "Sea", "#15607C", "#0E2F40"),
            new("sand", "الرمال", "Sand", "#A04A30", "#3C1426")
        ),
        new(
            2,
            "falcon_fox",
            "الصقور ضد الثعالب",
            "Falcons against Foxes",
            Begins: 2,
            Lasts: 24,
            new("falcon", "الصقور", "Falcons", "#2F6F9F", "#12304A"),
            new("fox", "الثعالب", "Foxes", "#B97A2B", "#5A3410")
        )
        {
            Module = "Baloot",
        },
    ];

    static readonly Ticket[] tickets =
    [
        new("تذكرة صغيرة", "Small ticket", 0, 5, Bundle.Nothing),
        new("تذكرة", "Ticket", 250, 30, new() { Tokens = 450 }),
        new("تذكرة ذهبية", "Golden ticket", 1000, 140, new() { Tokens = 1800, Points = 20 }),
    ];

    static readonly Bundle winnersPrize = new() { Tokens = 2000, PremiumDays = 3 },
        losersPrize = new() { Tokens = 500 };

    static readonly (int First, int Last, Bundle Prize)[] placePrizes =
    [
        (1, 1, new() { Tokens = 5000, Items = [new(2010)] }),
        (2, 10, new() { Tokens = 1000 }),
    ];

    protected override IReadOnlyList<Kind> Kinds => kinds;

    public override JObject Settings(ApiRequest visit) =>
        new()
        {
            ["power_events_count"] = visit.Player is { } player
                ? Editions.Count(edition =>
                    MembershipOf(player, edition) is { } member && (member.Prize is not null || HasFinalPrize(edition, member))
                )
                : 0,
        };

    public override void AddRequests(RouteTable requests)
    {
        requests.Add("GET", "power_events", request =>
            ApiAnswer.Ok(new JObject { ["power_events"] = new JArray(Editions.Select(edition => DescribeForList(edition, request))) })
        );
        Add(requests, "GET", "", (request, edition) =>
        {
            Settle(request.Player!, edition);
            return Show(request, edition);
        });
        Add(requests, "GET", "/leaderboard", (request, edition) =>
            ApiAnswer.Ok(
                new JObject { ["leaderboard_data"] = new JArray(edition.Kind.Teams.Select((_, team) => Rank(edition, team, request))) }
            )
        );
        Add(requests, "POST", "/power_event_users", Join);
        Add(requests, "POST", "/power_event_users/{}/claim_game_prize", ClaimGamePrize);
        Add(requests, "POST", "/power_event_users/{}/claim_prizes", ClaimPrizes);
    }

    void Add(RouteTable requests, string method, string below, Func<ApiRequest, Edition<Kind>, ApiAnswer> answer) =>
        requests.Add(method, "power_events/{}" + below, request =>
            Find(request.PathValues[0]) is { } edition ? answer(request, edition) : ApiAnswer.NotFound
        );

    ApiAnswer Show(ApiRequest request, Edition<Kind> edition) =>
        ApiAnswer.Ok(
            new JObject
            {
                ["power_event"] = Describe(edition, request),
                ["power_event_user"] = MembershipOf(request.Player!, edition) is { } member ? Describe(request, edition, member) : null,
            }
        );

    JObject DescribeForList(Edition<Kind> edition, ApiRequest request)
    {
        var member = MembershipOf(request.Player!, edition);
        return new()
        {
            ["id"] = edition.Id,
            ["starts_at"] = edition.Starts,
            ["ends_at"] = edition.Ends,
            ["state"] = StateOf(edition),
            ["index_image"] = Picture(edition, request),
            ["min_power_points"] = Kind.Minimum,
            ["user_joined"] = member is not null,
            ["time_left"] = Math.Max(0, (edition.Ends - State.Time.GetUtcNow()).TotalSeconds),
            ["tutorial_link"] = "",
            ["winning_team"] = StateOf(edition) == "ended" ? IdOf(edition, WinnerOf(edition)) : 0,
            ["power_event_user"] = member is null ? null : Describe(request, edition, member),
        };
    }

    JObject Describe(Edition<Kind> edition, ApiRequest request)
    {
        var view = DescribeForList(edition, request);
        view.Merge(
            new JObject
            {
                ["name"] = request.Say(edition.Kind.Arabic, edition.Kind.English),
                ["game_module"] = edition.Kind.Module,
                ["num_seats"] = SeatsAtTable,
                ["has_leaderboard"] = true,
                ["teams"] = new JArray(
                    edition.Kind.Teams.Select(
                        (team, i) =>
                            new JObject
                            {
                                ["id"] = IdOf(edition, i),
                                ["power_event_id"] = edition.Id,
                                ["name"] = request.Say(team.Arabic, team.English),
                                ["logo"] = new Uri(request.Server, $"pictures/events/{team.Name}.png").AbsoluteUri,
                                ["score"] = ScoreOf(edition, i),
                                ["background_color_1"] = team.Top,
                                ["background_color_2"] = team.Bottom,
                                ["is_full"] = false,
                            }
                    )
                ),
                ["entry_tickets"] = new JArray(
                    tickets.Select(
                        (ticket, i) =>
                            new JObject(ticket.Prize.Describe(State.Catalogue))
                            {
                                ["id"] = i + 1,
                                ["power_event_id"] = edition.Id,
                                ["name"] = request.Say(ticket.Arabic, ticket.English),
                                ["price"] = ticket.Price,
                                ["power_points"] = ticket.Points,
                                ["pay_to_win"] = false,
                            }
                    )
                ),
                ["prizes"] = new JArray(
                    new JObject(winnersPrize.Describe(State.Catalogue)) { ["min_power_points"] = Kind.Minimum, ["losing_team"] = false },
                    new JObject(losersPrize.Describe(State.Catalogue)) { ["min_power_points"] = Kind.Minimum, ["losing_team"] = true }
                ),
                ["leaderboard_prizes"] = new JArray(
                    placePrizes.Select(band => new JObject(band.Prize.Describe(State.Catalogue))
                    {
                        ["minimum_rank"] = band.First,
                        ["maximum_rank"] = band.Last,
                    })
                ),
            }
        );
        return view;
    }

    static JObject Describe(ApiRequest request, Edition<Kind> edition, Membership member) =>
        new()
        {
            ["id"] = edition.Id * 1_000_000L + request.Player!.Id,
            ["user_id"] = request.Player.Id,
            ["total_power_points"] = member.Points,
            ["power_event_team_id"] = IdOf(edition, member.Team),
            ["claimed_prizes"] = member.HasClaimed,
            ["unclaimed_game_prize"] = member.Prize,
            ["team_name"] = request.Say(edition.Kind.Teams[member.Team].Arabic, edition.Kind.Teams[member.Team].English),
        };

    ApiAnswer Join(ApiRequest request, Edition<Kind> edition)
    {
        if (TeamOf(edition, request.Body["power_event_team_id"]) is not { } team || StateOf(edition) == "ended")
            return ApiAnswer.Refused(422, request.Say("انتهى التسجيل في هذه المنافسة.", "Nobody can join this contest any more."));
        RecordOf<Memberships>(request.Player!).ByEvent.TryAdd(edition.Id, new() { Team = team });
        Save();
        return ApiAnswer.Ok(new JObject());
    }

    ApiAnswer ClaimGamePrize(ApiRequest request, Edition<Kind> edition)
    {
        if (MembershipOf(request.Player!, edition) is not { Prize: { } } member)
            return ApiAnswer.Refused(422, request.Say("لا جائزة هنا.", "There is no prize here."));
        State.Belongings.Give(request.Player!, TakeGamePrize(edition, member), "power_event");
        return Show(request, edition);
    }

    Bundle TakeGamePrize(Edition<Kind> edition, Membership member)
    {
        var ticket = tickets[member.Prize!.Value - 1];
        member.Prize = null;
        member.Points += ticket.Points;
        Score(edition, member.Team, ticket.Points);
        Save();
        return ticket.Prize;
    }

    bool HasFinalPrize(Edition<Kind> edition, Membership member) =>
        StateOf(edition) == "ended" && member is { HasClaimed: false, Points: >= Kind.Minimum };

    ApiAnswer ClaimPrizes(ApiRequest request, Edition<Kind> edition)
    {
        if (MembershipOf(request.Player!, edition) is not { } member || !HasFinalPrize(edition, member))
            return ApiAnswer.Refused(422, request.Say("لا جائزة هنا.", "There is no prize here."));
        foreach (var prize in TakePrizes(request.Player!, edition, member))
            State.Belongings.Give(request.Player!, prize, "power_event");
        return Show(request, edition);
    }

    /// <summary>That of the team, and that of the player's place in it.</summary>
    List<Bundle> TakePrizes(Account player, Edition<Kind> edition, Membership member)
    {
        member.HasClaimed = true;
        List<Bundle> prizes = [member.Team == WinnerOf(edition) ? winnersPrize : losersPrize];
        var place = 1 + PlayersOf(edition, member.Team).FindIndex(entry => entry.Player == player);
        if (Array.Find(placePrizes, band => band.First <= place && place <= band.Last).Prize is { } forPlace)
            prizes.Add(forPlace);
        return prizes;
    }

    protected override void PayOut(Edition<Kind> edition, bool isGoing)
    {
        if (!isGoing)
            return;
        foreach (var player in State.Accounts.Players.ToList())
        {
            if (MembershipOf(player, edition) is not { } member)
                continue;
            if (member.Prize is not null && TakeGamePrize(edition, member) is var won && won != Bundle.Nothing)
                State.Belongings.Award(player, won, "power_event");
            if (member is not { HasClaimed: false, Points: >= Kind.Minimum })
                continue;
            foreach (var prize in TakePrizes(player, edition, member))
                State.Belongings.Award(player, prize, "power_event");
        }
    }

    internal sealed record Kind(int Number, string Name, string Arabic, string English, double Begins, double Lasts, params Team[] Teams)
        : EventKind(Number, Name, Arabic, English, Begins, Lasts)
    {
        /// <summary>Whoever has brought fewer points has no part in the prize.</summary>
        public const int Minimum = 60;

        public string Module { get; init; } = "Vavader";
    }

    /// <param name="Name">Of its picture.</param>
    internal sealed record Team(string Name, string Arabic, string English, string Top, string Bottom);

    /// <summary>What a player pays for a game, and what that brings.</summary>
    sealed record Ticket(string Arabic, string English, int Price, int Points, Bundle Prize);
}
