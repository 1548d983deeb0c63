/*
 * Drives the party state through server pushes and checks what ends up in the Unidux store. The
 * constructor seeds parties 7 and 9 by a full list push, once the OnlineHost field is there to
 * receive it. From then on a test sends partial updates through Merge, or deletes a party, and
 * reads the result through Slice. User 1001, the signed-in player, is an ordinary member of party
 * 7, which the membership checks rely on.
 */
using Newtonsoft.Json.Linq;
using Quorzel.Client.Tests.Connection;
using Quorzel.Parties.Scripts.State;
using Quorzel.Shared.UI.Popups.Core;

[assembly: FrameExample(
    "updatePartiesList",
    """[{"parties": {"7": {"id": 7, "name": "Us", "party_users": [{"id": 1, "member_type": "member", "user": {"id": 1001}}]}}}]"""
)]
[assembly: FrameExample("mergeParty", """[{"id": 7, "updates": {"name": "We"}}]""")]

namespace Quorzel.Client.Tests.Parties;

public sealed class PartyStateTests : IDisposable
{
    readonly OnlineHost online = new();

    public PartyStateTests() =>
        MuxReceiver.ExecCommand([
            "updatePartiesList",
            JObject.Parse(
                """
                {"parties": {
                    "7": {"id": 7, "name": "Us", "features_valid_until": 60, "party_users": [{"id": 1, "member_type": "member", "user": {"id": 1001}}, {"id": 2, "member_type": "creator", "user": {"id": 8}}]},
                    "9": {"id": 9, "name": "Others"}}}
                """
            ),
        ]);

    public void Dispose() => online.Dispose();

    /// <summary>
    /// Reads the store anew on each access, so a reference kept from before a push can be compared
    /// with the one after it.
    /// </summary>
    static PartyState Slice => UniduxWrapper.State.GetState<PartyState>();

    static void Merge(long id, string updates) =>
        MuxReceiver.ExecCommand(["mergeParty", new JObject { ["id"] = id, ["updates"] = JObject.Parse(updates) }]);

    [Fact]
    public void A_push_changes_only_what_it_names()
    {
        // A merge has to put a new collection into the state instead of changing this one in
        // place.
        var before = Slice.parties;
        Merge(7, """{"name": "We", "avatar": null}""");
        Assert.NotSame(before, Slice.parties);
        Assert.Equal(("We", 2, true), (Slice.parties[7].name, Slice.parties[7].party_users.Count, Slice.parties[7].IamNormalMember()));
        // A list that is named replaces the old one whole: two members become one, and as 1001 is
        // not in it the player is no longer a member.
        Merge(7, """{"party_users": [{"id": 2, "member_type": "creator", "user": {"id": 8}}]}""");
        Assert.Equal((1, false), (Slice.parties[7].party_users.Count, Slice.parties[7].IamMember()));
    }

    [Fact]
    public void Paid_time_runs_from_when_it_was_told()
    {
        UniduxWrapper.Dispatch(PartyReducer.ActionType.UpdateCurrentParty, Slice.parties[7]);
        var told = Slice.parties[7].response_received_at;
        // These two seconds make a renewed time stamp differ by more than 1 from the one told, so
        // the two merges below can be told apart.
        online.Host.Seconds(2);
        Merge(7, """{"name": "We"}""");
        Assert.Equal(told, Slice.currentParty!.response_received_at);
        Merge(7, """{"features_valid_until": 90}""");
        Assert.True(Slice.currentParty.response_received_at > told + 1);
        // An update of another party must reach the list without taking the place of the current
        // party.
        Merge(9, """{"name": "They"}""");
        Assert.Equal((7, "They"), (Slice.currentParty.id, Slice.parties[9].name));
    }

    [Fact]
    public void Whoever_is_sent_away_while_reading_is_told()
    {
        UniduxWrapper.Dispatch(ChatReducer.ActionCreator.SetChannelID("p_7"));
        // Party 5 is not in the list, so both parties stay. Only the next deletion hits the party
        // whose channel, p_7, is open.
        MuxReceiver.ExecCommand(["deleteParty", 5]);
        Assert.Equal(2, Slice.parties.Count);
        MuxReceiver.ExecCommand(["deleteParty", 7]);
        Assert.Equal([9], Slice.parties.Keys);
        Assert.Equal("", UniduxWrapper.State.GetState<ChatState>().channelID);
        Assert.True(PopupsScheduler.ContainsPopup("party_deleted_popup"));
    }

    [Fact]
    public void What_is_pressed_in_a_conversation_is_never_about_another_party()
    {
        Resources.Mount(Repository.Folder("assets"));
        Merge(7, """{"name": "We"}""");
        Assert.Equal(7, Slice.currentParty!.id);
        ((ScriptedWeb)online.Host.Engine.Platform.Web).Answer = _ => ScriptedWeb.Text("""{"party": {"id": 5, "name": "New"}}""");
        // Party 5 is in no push, so it can only become the current one through the scripted web
        // answer.
        SocialViewManager.ShowConversationPopup("p_5");
        online.Host.Until(() => Slice.currentParty?.id == 5, "the party");
    }

    /// <summary>
    /// The cases lie on both sides of each limit: 3 and 20 letters are refused, 4 and 19 (a to s)
    /// are accepted.
    /// </summary>
    [Theory]
    [InlineData("abc", false)]
    [InlineData("abcd", true)]
    [InlineData("abcdefghijklmnopqrs", true)]
    [InlineData("abcdefghijklmnopqrst", false)]
    public void A_partys_name_has_4_to_19_letters(string name, bool isValid) =>
        Assert.Equal(isValid, Quorzel.Parties.Scripts.Helpers.PartyHelper.IsNameValid(name));
}
