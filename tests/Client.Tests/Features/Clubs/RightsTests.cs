/*
 * Checks the rules of ClubsHelper without a server: ranks, tabs, permissions, comments, guests and
 * the way to the next level. One fixed club lists a user for each rank, and SignIn puts a chosen
 * user and that club into the global store. Can and CanDeleteComment take neither user nor club
 * and read them from there, so SignIn has to run before them. The other checks hand both over as
 * arguments.
 */
using Quorzel.Models;

namespace Quorzel.Client.Tests.Clubs;

public sealed class RightsTests : IDisposable
{
    /// <summary>
    /// Ids of users in the club below, except Nobody and Gone, who are not in its list. Each is one
    /// digit, because the test of comments joins them into a string.
    /// </summary>
    const int Nobody = 0,
        Creator = 1,
        SuperAdmin = 2,
        Admin = 3,
        Member = 4,
        Asking = 5,
        Trusted = 6,
        Gone = 9;

    /// <summary>
    /// Shared by the tests, which only read it. Somebody who has merely asked is in group_users
    /// too, so being listed doesn't make a member. Trusted has the rank of a member but a
    /// permission level of his own.
    /// </summary>
    static readonly Group club = Json.Read<Group>(
        """
        {"id": 8, "approved": true, "engagement_count": 12, "group_users": [
            {"member_type": "creator", "user": {"id": 1}}, {"member_type": "super_admin", "user": {"id": 2}},
            {"member_type": "admin", "admin_permission_level": 4, "user": {"id": 3}}, {"member_type": "member", "user": {"id": 4}},
            {"member_type": "request", "user": {"id": 5}}, {"member_type": "member", "admin_permission_level": 5, "user": {"id": 6}}
        ]}
        """
    )!;

    readonly ClientHost host = new();

    public void Dispose() => host.Dispose();

    [Theory]
    [InlineData(Nobody, "", "", false)]
    [InlineData(Asking, "", "info posts activities", false)]
    [InlineData(Member, "member", "info posts activities", false)]
    [InlineData(Trusted, "member", "info posts activities requests", true)]
    [InlineData(Admin, "member super admin", "info posts activities", false)]
    [InlineData(SuperAdmin, "member super admin", "info posts activities requests", true)]
    [InlineData(Creator, "member super creator", "info posts activities requests", true)]
    public void A_rank_decides_who_one_is_and_bits_what_one_may(int player, string ranks, string tabs, bool mayAccept)
    {
        // Rank and permission are separate: Trusted is a plain member with level 5 and may accept,
        // while Admin stands higher with level 4 and may not.
        var user = SignIn(player);
        (string, bool)[] are =
        [
            ("member", ClubsHelper.IsMember(club, user)),
            ("super", ClubsHelper.IsSuperMember(club, user)),
            ("admin", ClubsHelper.IsAdmin(club, user)),
            ("creator", ClubsHelper.IsCreator(club, user)),
        ];

        Assert.Equal(ranks, string.Join(' ', are.Where(rank => rank.Item2).Select(rank => rank.Item1)));
        // The tab "safe" is asked for in each case and expected in none.
        Assert.Equal(
            tabs,
            string.Join(
                ' ',
                new[] { "info", "posts", "activities", "requests", "safe" }.Where(tab => ClubsHelper.CanSeeTab(club, user, tab))
            )
        );
        Assert.Equal(mayAccept, ClubsHelper.Can(ClubsHelper.ACCEPT_MEMBER));
        // Asking for two rights joined with | must give the same answer as accepting alone, for
        // each player listed.
        Assert.Equal(mayAccept, ClubsHelper.Can(ClubsHelper.ACCEPT_MEMBER | ClubsHelper.ADD_ANNOUNCEMENT));
        Assert.False(ClubsHelper.IsMember(null, user));
    }

    [Theory]
    [InlineData(Creator, "1234569")]
    [InlineData(SuperAdmin, "2469")]
    [InlineData(Admin, "3469")]
    [InlineData(Member, "4")]
    [InlineData(Nobody, "")]
    public void Comments_go_by_those_above_their_writer(int player, string writers)
    {
        SignIn(player);
        // The ids are tried in rising order, so "2469" for SuperAdmin reads: his own, those of
        // Member and Trusted, and those of Gone, who has left the list. Comments of Asking go to
        // the creator alone.
        Assert.Equal(
            writers,
            string.Concat(new[] { Creator, SuperAdmin, Admin, Member, Asking, Trusted, Gone }.Where(id => ClubsHelper.CanDeleteComment(id)))
        );
    }

    [Fact]
    public void No_open_club_gives_no_rights()
    {
        SignIn(Creator);
        // Comes after SignIn, which opens the club; the other way round the club would be open
        // again.
        UniduxWrapper.Dispatch(ClubsReducer.ActionCreator.UpdateCurrentClub(null));
        Assert.False(ClubsHelper.Can(ClubsHelper.ADD_ANNOUNCEMENT) || ClubsHelper.CanDeleteComment(Creator));
    }

    [Theory]
    [InlineData(8, null, true, true, false)]
    [InlineData(8, 8, false, false, false)]
    [InlineData(8, 9, true, true, false)]
    [InlineData(9, null, false, false, false)]
    [InlineData(null, null, false, false, true)]
    public void Guests_may_what_the_club_lets_them(int? guestOf, int? memberOf, bool isGuest, bool mayPlay, bool hasRecord)
    {
        // Games are switched off in the case with a record, so there the right to play can come
        // only from being in group_users, as user 4 is.
        var open = new Group
        {
            id = 8,
            groupGuest = new() { guests_activities = { games_enabled = !hasRecord } },
            group_users = club.group_users,
        };
        var user = new User
        {
            id = hasRecord ? Member : Nobody,
            group_for_guest = guestOf is { } id ? new() { id = id } : null,
            group = memberOf is { } own ? new() { id = own } : null,
        };
        // A guest of 8 who belongs to club 9 is still a guest of 8, but one who belongs to 8 is
        // not. Chat is expected to be closed to the player in all cases.
        Assert.Equal(
            (isGuest, mayPlay || hasRecord, false),
            (ClubsHelper.IsGuest(open, user), ClubsHelper.guestCanPlayGames(open, user), ClubsHelper.guestCanChat(open, user))
        );
    }

    [Theory]
    [InlineData(12, "10,25,50", "2 12 25 15 1")]
    [InlineData(3, "10,25,50", "3 3 10 10 0")]
    [InlineData(60, "10,25,50", "61 60 -1 0 4")]
    [InlineData(7, "", "8 7 -1 0 1")]
    public void A_club_is_on_its_way_to_the_next_level(int engaged, string thresholds, string progress)
    {
        // Without the option an empty text would give one empty entry, which int.Parse refuses.
        // The case without thresholds needs an empty list.
        var levels = thresholds.Split(',', StringSplitOptions.RemoveEmptyEntries).Select(int.Parse).ToList();
        UniduxWrapper.Dispatch(SettingsReducer.ActionCreator.UpdateConsts(new() { app_consts = new() { group_level_threshold = levels } }));
        // The figures come in the order of the object's properties. With 12 engaged and 10,25,50:
        // 2 above the last threshold, 12 in all, next at 25, 15 between the two, level 1. Past the
        // last threshold the next is -1 and the distance 0, so the first figure is one more than
        // the total, as 61 for 60, and the level is the number of thresholds plus one.
        Assert.Equal(
            progress,
            string.Join(
                ' ',
                ClubsHelper.CalculateActiveMembers(new() { engagement_count = engaged }).Properties().Select(figure => figure.Value)
            )
        );
    }

    /// <summary>
    /// Returns the same user that it has put into the store, for the checks that take him as an
    /// argument.
    /// </summary>
    static User SignIn(int id)
    {
        var user = new User { id = id };
        UniduxWrapper.Dispatch(SettingsReducer.ActionCreator.UpdateUser(new() { user = user, user_settings = new() }));
        UniduxWrapper.Dispatch(ClubsReducer.ActionCreator.UpdateCurrentClub(club));
        return user;
    }
}
