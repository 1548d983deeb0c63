/*
 * Checks how the clubs' part of the store follows requests, their answers and messages pushed by
 * the server, with scripted web answers in place of a server. A test usually fills the store with
 * Open, sets the reply with Answer, calls a method of ClubsActions and then runs UntilAnswered
 * before it looks at Clubs. Answer has to come before the action whose request it serves. The
 * assembly attributes give sample frames for commands that the server pushes.
 */
using Newtonsoft.Json.Linq;
using Quorzel.Client.Tests.Connection;
using Quorzel.Models;

[assembly: FrameExample("update_group_user", """[{"id": 3, "group_id": 5, "member_type": "member", "user": {"id": 1001}}]""")]
[assembly: FrameExample("destroy_group_user", """[{"id": 3, "group_id": 5, "member_type": "member", "user": {"id": 1001}}]""")]
[assembly: FrameExample("add_join_request_to_club", """[{"user_id": 7, "group_id": 5, "invite": false, "user": {"id": 7}}]""")]
[assembly: FrameExample(
    "updateGroupVoicePlatformUsers",
    """[{"group_voice_platform_users": {"speakers": [{"id": 1, "user": {"id": 7}}], "listeners": []}}]"""
)]
[assembly: FrameExample("group_leaderboard", """[{"last_week": [], "current_week": [{"group_id": 5, "score": 3, "name": "x"}]}]""")]

namespace Quorzel.Client.Tests.Clubs;

public sealed class ClubRequestTests : IDisposable
{
    readonly OnlineHost online = new();

    public void Dispose() => online.Dispose();

    static ClubsState Clubs => UniduxWrapper.State.GetState<ClubsState>();

    ScriptedWeb Web => (ScriptedWeb)online.Host.Engine.Platform.Web;

    /// <summary>
    /// The same text and status answer every request until the next call, whatever address is asked
    /// for.
    /// </summary>
    void Answer(string text, int status = 200)
    {
        Web.Answer = _ => ScriptedWeb.Text(text, status);
        // From its first frame on the test runs on the engine's thread.
        online.Host.Frames();
    }

    /// <summary>
    /// A membership's id is the user's id plus 100, so user 1001 has membership 1101. A mix-up of
    /// the two then shows in the address that is asked for.
    /// </summary>
    static void Open(long id, params long[] members) =>
        UniduxWrapper.Dispatch(
            ClubsReducer.ActionCreator.UpdateCurrentClub(
                new()
                {
                    id = id,
                    group_users =
                    [
                        .. members.Select(member => new GroupUser
                        {
                            Id = member + 100,
                            group_id = id,
                            member_type = "member",
                            user = new() { id = member },
                        }),
                    ],
                }
            )
        );

    /// <summary>
    /// Counts all requests since the test began, not those since the last Answer: a second round
    /// has to pass 2. The three frames afterwards give the answer time to reach the store.
    /// </summary>
    void UntilAnswered(int requests = 1)
    {
        online.Host.Until(() => Web.Asked.Count == requests, "the request");
        online.Host.Frames(3);
    }

    /// <summary>
    /// Keeps the method and what follows the version in the path, joined by spaces, as in "DELETE
    /// clubs/5/group_users/1101".
    /// </summary>
    string Asked => string.Join(' ', Web.Asked.Select(request => $"{request.Method} {request.Address.AbsolutePath.Split("/v4/")[^1]}"));

    [Fact]
    public void One_change_tells_everywhere_which_club_is_the_players_own()
    {
        // Here the settings change, and the clubs' state has to follow. The null group merged in
        // below has to clear both, with -1 standing for no club.
        UniduxWrapper.Dispatch(SettingsReducer.ActionCreator.UpdateUserGroup(new() { id = 5 }));
        Assert.Equal(5, Clubs.myClubID);
        UserHelper.MergeUser(SignedIn.User!, """{"group": null}""");
        Assert.Equal((-1, null), (Clubs.myClubID, SignedIn.User!.group));

        Answer("""{"id": 9, "name": "New"}""");
        // No start scene is loaded in this test, so going to the new club logs this error, which
        // would otherwise count as a failure.
        online.Host.ExpectError("There is no start scene");
        ClubsActions.CreateClub("New", "", "open");
        // The second call comes while the first is still unanswered and must not send another
        // request: Asked holds a single "POST clubs" at the end.
        ClubsActions.CreateClub("New", "", "open");
        UntilAnswered();
        Assert.Equal((9, 9, "POST clubs"), (Clubs.myClubID, Clubs.currentGroup!.id, Asked));
    }

    [Fact]
    public void Who_leaves_is_free_to_join_another()
    {
        UniduxWrapper.Dispatch(SettingsReducer.ActionCreator.UpdateUserGroup(new() { id = 5 }));
        Open(5, 7, 1001);
        Answer("{}");
        // The action takes the user's id, while the address below needs that of the membership,
        // 1101, which it has to find among the loaded members.
        ClubsActions.RemoveMember(1001);
        UntilAnswered();
        Assert.Equal("DELETE clubs/5/group_users/1101", Asked);
        // User 1001 is the signed-in player, so the own club is cleared as well as the entry in
        // the list, where user 7 remains.
        Assert.Equal((-1, 1), (Clubs.myClubID, Clubs.currentGroup!.group_users!.Count));
    }

    [Fact]
    public void Staff_sees_who_would_like_to_join()
    {
        Resources.Mount(Repository.Folder("assets"));
        // The player is no member of club 5; this permission alone has to bring the requests into
        // view.
        SignedIn.Settings!.can_ghost_groups = true;
        UniduxWrapper.Dispatch(
            ClubsReducer.ActionCreator.UpdateCurrentClub(
                new()
                {
                    id = 5,
                    join_requests =
                    [
                        new()
                        {
                            user_id = 7,
                            group_id = 5,
                            user = new() { id = 7, login = "Huda" },
                        },
                    ],
                }
            )
        );
        var requests = ClubRequestsList.Build();
        // The list is placed under a canvas and given two frames, so that it can set itself up
        // from the store before it is checked.
        Scenes.Place(new SceneObject("Canvas") { Components = { new Canvas(), new CanvasScaler() }, Children = { requests } });
        online.Host.Frames(2);
        Assert.True(requests.Get<ClubRequestsList>()!.Part.ActiveSelf);
    }

    [Fact]
    public void An_answer_for_another_club_than_the_open_one_comes_too_late()
    {
        Open(5);
        Answer("""{"group_users": [{"id": 1, "user": {"id": 7}}]}""");
        ClubsActions.GetClubMembers();
        // Club 6 opens before a frame has run, so the members of club 5 arrive when another club
        // is current.
        Open(6);
        UntilAnswered();
        Assert.Empty(Clubs.currentGroup!.group_users!);

        // Pushed messages name their club as well. Both of these belong to club 5 and must leave
        // club 6 untouched.
        MuxReceiver.ExecCommand([
            "update_group_user",
            new JObject
            {
                ["id"] = 1,
                ["group_id"] = 5,
                ["user"] = new JObject { ["id"] = 7 },
            },
        ]);
        MuxReceiver.ExecCommand(["add_join_request_to_club", new JObject { ["user_id"] = 7, ["group_id"] = 5 }]);
        Assert.Empty(Clubs.currentGroup.group_users!);
        Assert.Null(Clubs.currentGroup.join_requests);
    }

    [Fact]
    public void An_edit_keeps_what_was_loaded_into_the_club()
    {
        Open(5);
        UniduxWrapper.Dispatch(ClubsReducer.ActionCreator.UpdateTrophies(new()));
        // The same id again counts as an edit, and trophies loaded separately are carried over to
        // the new object. A different id, as with 6 below, starts without them.
        Open(5);
        Assert.NotNull(Clubs.currentGroup!.acquired_trophies);
        Open(6);
        Assert.Null(Clubs.currentGroup.acquired_trophies);
    }

    [Fact]
    public void A_members_new_rank_counts_once_the_server_agrees()
    {
        Open(5, 7);
        var member = Clubs.currentGroup!.group_users![0];
        // The refusal is expected here, and Forgive keeps the error that it raises from failing
        // the test.
        online.Host.Forgive(() =>
        {
            Answer("""{"error": {"msg": "no"}}""", 422);
            ClubsActions.UpdateMember(member, "admin", 3);
            UntilAnswered();
        });
        // Still "member" after status 422: the new rank is written after a good answer and not
        // when the request is sent.
        Assert.Equal("member", Clubs.currentGroup.group_users[0].member_type);
        Answer("{}");
        ClubsActions.UpdateMember(member, "admin", 3);
        UntilAnswered(2);
        Assert.Equal(
            ("admin", 3),
            (Clubs.currentGroup.group_users[0].member_type, Clubs.currentGroup.group_users[0].admin_permission_level)
        );
    }

    [Fact]
    public void The_players_own_club_heads_the_list_and_short_names_are_not_searched_for()
    {
        UniduxWrapper.Dispatch(SettingsReducer.ActionCreator.UpdateUserGroup(new() { id = 5 }));
        Answer("""{"groups": [{"id": 1}, {"id": 2}], "group_user": null}""");
        ClubsActions.GetClubsList();
        UntilAnswered();
        // Club 5 is missing from the answer and is put in front from what the store knows of the
        // player's own club.
        Assert.Equal([5, 1, 2], Clubs.clubsList!.Select(club => club.id));
        List<Group>? found = null;
        // Two letters are too few to search for. The callback has to come at once with an empty
        // list, as no frame runs before the check and a null would fail it.
        ClubsActions.SearchQuorzelClubs("ab", clubs => found = clubs);
        Assert.Empty(found!);
    }
}
