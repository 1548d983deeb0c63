using Quorzel.Models;

namespace Quorzel.Client.Tests.Competitions;

public sealed class CompetitionRulesTests : IDisposable
{
    readonly ClientHost host = new();

    public CompetitionRulesTests()
    {
        foreach (
            var (id, value, module) in new[]
            {
                (1, "100", null),
                (2, "50", null),
                (3, "50", ""),
                (4, "60", "Vavader"),
                (5, "900", "VavaderPlus"),
                (6, "often", null),
            }
        )
            StorageHelper.UpdateCachedItemValue(
                new()
                {
                    id = id,
                    custom_value = value,
                    game_module = module,
                    applies_on = "competition",
                },
                "{}",
                useIdAsKey: true
            );
        StorageHelper.UpdateCachedItemValue(
            new()
            {
                id = 7,
                custom_value = "50",
                applies_on = "event",
            },
            "{}",
            useIdAsKey: true
        );
        SignIn(Enumerable.Range(1, 8));
    }

    public void Dispose() => host.Dispose();

    [Theory]
    [InlineData(40, "Vavader", 3, 4, 4)]
    [InlineData(60, "Vavader", 1, 4, 2)]
    [InlineData(101, "Vavader", null, null, 0)]
    [InlineData(40, "Chess", 3, null, 3)]
    [InlineData(0, "Chess", 6, null, 0)]
    [InlineData(null, "Chess", null, null, 0)]
    public void The_ticket_that_wastes_the_least_pays(int? fee, string module, int? any, int? own, int kinds)
    {
        var competition = new Competition { entry_fee = fee, game_module = module };
        Assert.Equal(
            (any, own, kinds),
            (
                CompetitionsHelper.GetValidGenericTicket(competition)?.id,
                CompetitionsHelper.GetValidGameTicket(competition)?.id,
                competition.GetTicketsCount()
            )
        );
        Assert.Equal((any ?? own) != null, CompetitionsHelper.HaveAtLeastOneTicketTypeForThis(competition));
        Assert.Equal(fee > 0 && (any ?? own) != null, CompetitionsHelper.CanEnterWithAnyTicket(competition));
    }

    [Fact]
    public void Tickets_are_counted_as_far_as_they_are_known()
    {
        var tickets = SignedIn.User!.competition_tickets;
        Assert.Equal(
            (14, 12, 10),
            (
                GameItemsHelper.NumberOfAvailableTickets(tickets),
                GameItemsHelper.NumberOfAvailableTickets(tickets, "VavaderPlus"),
                GameItemsHelper.NumberOfAvailableTickets(tickets, "Chess")
            )
        );
        Assert.Equal(0, GameItemsHelper.NumberOfAvailableTickets(null));
        SignIn([8]);
        Assert.False(CompetitionsHelper.HaveCompetitionsTickets(new() { game_module = "Vavader" }));
    }

    [Theory]
    [InlineData(7, true, "player", false)]
    [InlineData(7, false, "player", true)]
    [InlineData(8, true, "organizer", false)]
    [InlineData(9, true, "watcher request", true)]
    public void Only_who_takes_part_may_write(int me, bool isChatOn, string roles, bool isMute)
    {
        var competition = Json.Read<Competition>(
            """{"user": {"id": 8}, "players": [{"source": "list", "user": {"id": 7}}, {}], "join_requests": [{"user": {"id": 9}}]}"""
        )!;
        competition.allow_comp_chat = isChatOn;
        UniduxWrapper.Dispatch(CompetitionReducer.ActionCreator.UpdateCompetition(competition));
        var user = SignIn([], me);
        (string, bool)[] are =
        [
            ("player", CompetitionsHelper.isPlayer()),
            ("organizer", CompetitionsHelper.isOrganizer()),
            ("watcher", CompetitionsHelper.IAmCompWatcher(competition, user)),
            ("request", CompetitionsHelper.isRequest()),
        ];
        Assert.Equal(roles, string.Join(' ', are.Where(role => role.Item2).Select(role => role.Item1)));
        Assert.Equal(isMute, CompetitionsHelper.IAmNotAuthorized(competition, user));
        user.chat_ban_till = Time.UtcNow.AddHours(1).ToString("O");
        Assert.True(CompetitionsHelper.IAmNotAuthorized(competition, user));
        Assert.Equal(
            (me == 7 ? "list" : null, ""),
            (CompetitionsHelper.MyCompetitionSource(competition), CompetitionsHelper.MyCompetitionSource(null))
        );
    }

    [Theory]
    [InlineData("", false)]
    [InlineData("-1", false)]
    [InlineData("1", true)]
    public void A_ban_ends_by_itself(string minutes, bool isBanned) =>
        Assert.Equal(
            isBanned,
            CompetitionsHelper.IsUserBanned(
                new() { comps_ban_till = minutes == "" ? "" : Time.UtcNow.AddMinutes(int.Parse(minutes)).ToString("O") }
            )
        );

    [Theory]
    [InlineData("money_a", "New", "3124")]
    [InlineData("money_d", "New", "3421")]
    [InlineData("time", "New", "3421")]
    [InlineData("me", "New", "3214")]
    [InlineData("", "New", "1234")]
    [InlineData(null, "Finished", "4321")]
    public void The_list_is_sorted_as_chosen(string? order, string tab, string sorted)
    {
        var list = Json.Read<List<Competition>>(
            """
            [
                {"id": 1, "entry_fee": 5, "start_time": 9, "filled_seats": 7, "num_seats": 8},
                {"id": 2, "entry_fee": 10, "start_time": 7, "filled_seats": 8, "num_seats": 8},
                {"id": 3, "auto_shuffle": true},
                {"id": 4, "entry_fee": 20, "start_time": 7, "must_start_before": 0, "filled_seats": 3, "num_seats": 0, "auto_shuffle": true, "auto_start": true}
            ]
            """
        )!;
        list[1].must_start_before = 1;
        UniduxWrapper.Dispatch(CompetitionReducer.ActionCreator.UpdateSortType(order));
        Assert.Equal(
            sorted,
            string.Concat(CompetitionsHelper.SortComps(UniduxWrapper.State, tab, list).Select(competition => competition.id))
        );
        Assert.Same(list, CompetitionsHelper.FilterComps(UniduxWrapper.State, list));

        UniduxWrapper.Dispatch(CompetitionReducer.ActionCreator.UpdateShuffleFilter(true));
        Assert.Equal([3L, 4], CompetitionsHelper.FilterComps(UniduxWrapper.State, list).Select(competition => competition.id));
        UniduxWrapper.Dispatch(CompetitionReducer.ActionCreator.UpdateStartFilter(true));
        Assert.Equal([4L], CompetitionsHelper.FilterComps(UniduxWrapper.State, list).Select(competition => competition.id));
    }

    /// <summary>With two of each ticket.</summary>
    static User SignIn(IEnumerable<int> tickets, long id = 7)
    {
        var user = new User
        {
            id = id,
            competition_tickets = [.. tickets.Select(ticket => new CompetitionTicket { id = ticket, count = 2 })],
        };
        UniduxWrapper.Dispatch(SettingsReducer.ActionCreator.UpdateUser(new() { user = user, user_settings = new() }));
        return user;
    }
}
