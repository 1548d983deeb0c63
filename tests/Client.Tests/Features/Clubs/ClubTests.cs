/*
 * Checks what the club models work out from their JSON: places, raised hands and invitations in a
 * voice room, and roles, guests and copies of a club. The tests about the voice room share one
 * parsed object and only read it. One of them signs a player in within a TestHost, as the
 * questions about "me" depend on who that is.
 */
using Quorzel.Models;

namespace Quorzel.Client.Tests.Models;

public class ClubTests
{
    static readonly GroupVoice room = Json.Read<GroupVoice>(
        """
        {
            "creator_id": 3, "users_invitations": [{"id": 9, "user_id": 7}],
            "users": {
                "speakers": [{"id": 1, "user": {"id": 5}}],
                "listeners": [{"id": 2, "user": {"id": 5}}, {"id": 3, "raised_hand": true, "user": {"id": 6}}, {"id": 4, "raised_hand": true}]
            }
        }
        """
    )!;

    [Fact]
    public void A_voice_room_knows_who_is_where()
    {
        // User 5 is both speaker 1 and listener 2, and the speaker's entry wins. User 6 is found
        // among the listeners, user 8 nowhere.
        Assert.Equal((1, 3, null), (room.GetUserPlatformId(5), room.GetUserPlatformId(6), room.GetUserPlatformId(8)));
        // The listener with id 4 has no user, yet the raised hand counts.
        Assert.Equal(2, room.GetRaisedHandsCount());
        Assert.Equal((0, null), (new GroupVoice().GetRaisedHandsCount(), new GroupVoice().GetUserPlatformId(5)));
    }

    [Fact]
    public void A_voice_room_knows_the_player()
    {
        using var host = new TestHost();
        // With nobody signed in there is no one to find an invitation for.
        Assert.Null(room.GetInviteId(-1));

        SignedIn.LookIn(() => new User { id = 7 }, () => null);

        // Invitation 9 is found by its user_id, 7, the player who has just signed in.
        Assert.Equal((9, true, false), (room.GetInviteId(-1), room.IamInvitedToSpeak(), room.IamSpeaker()));
    }

    [Fact]
    public void A_club_knows_its_roles_and_guests()
    {
        var club = Json.Read<Group>(
            """
            {"group_users": [{"id": 1, "member_type": "creator", "user": {"id": 5}}], "group_guests": [{"id": 2, "user": {"id": 6}}], "group_voice": {}}
            """
        )!;

        Assert.True(club.IsClub() && !club.IsParty());
        // The user's id, 5, decides, not the membership's id, 1.
        Assert.True(club.IsCreator(new() { id = 5 }) && !club.IsCreator(new() { id = 1 }));
        Assert.True(club.GuestUser(6) && !new Group().GuestUser(6));

        // The copy has member entries of its own, so a changed name stays out of the first club,
        // while the voice room is shared by both.
        var copy = club.Clone();
        copy.group_users![0].Login = "changed";
        Assert.Null(club.group_users![0].Login);
        Assert.Same(club.group_voice, copy.group_voice);
    }

    [Fact]
    public void A_membership_without_a_user_has_no_name()
    {
        // The name lives on the user, so without one the assignment is dropped quietly and reading
        // gives null.
        var member = new GroupUser { Login = "lost" };
        Assert.Null(member.Login);
    }
}
