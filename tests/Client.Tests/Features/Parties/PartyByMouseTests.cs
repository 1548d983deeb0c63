/*
 * Takes parties through their life: founding, joining, renaming, buying features, starting a
 * competition, being removed and ending. One player is a whole client worked by mouse, the other a
 * plain client that sends requests to the same server. Each test calls Begin first, which creates
 * both; FoundByOther then supplies a party and its link where the other player is the founder.
 * Progress is read from the party slice of the store and from the list of open popups, always by
 * waiting, because news from the server arrives between frames.
 */
using Newtonsoft.Json.Linq;
using Quorzel.LocalServer;
using Quorzel.LocalServer.Tests;
using Quorzel.Parties;
using Quorzel.Parties.Scripts.Models;
using Quorzel.Parties.Views;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Client.Tests.Parties;

/// <summary>Two players in a party: one by mouse, and somebody else who speaks to the same server.</summary>
public sealed class PartyByMouseTests : IAsyncLifetime
{
    const string Api = "/en/api/v4/";

    /// <summary>
    /// Only the server comes from InitializeAsync. The two clients are made in Begin, and
    /// DisposeAsync relies on them, so a test that leaves Begin out fails there as well.
    /// </summary>
    LocalServerHost server = null!;
    PlayingHost host = null!;
    TestClient other = null!;

    public async Task InitializeAsync() => server = await LocalServerHost.StartAsync(FastServer.Usual);

    public async Task DisposeAsync()
    {
        other.Dispose();
        host.Dispose();
        await server.DisposeAsync();
    }

    /// <summary>
    /// Read from the store at each use, so that a condition inside a wait sees the latest state and
    /// not the one from when the wait began.
    /// </summary>
    static PartyState Slice => UniduxWrapper.State.GetState<PartyState>();

    static Party? Current => Slice.currentParty;

    [Fact]
    public void A_party_is_founded_joined_renamed_paid_for_and_ended()
    {
        Begin();
        SocialViewManager.ToggleSocialView(true, false);
        host.ClickIn(SocialViewManager.SocialViewPopupId, "CreateParty");
        host.ClickIn("create_party_popup", "Name");
        host.Type("Friday");
        host.ClickIn("create_party_popup", "Create");
        host.ClickIn("parties_welcoming_popup", "Ok");
        host.Until(() => Current?.IamCreator() == true, "the party");

        // The player's own client asks for the link, and the other joins with the code cut from
        // it: what follows "code=".
        var link = (string)Wait(other: false, $"party_join_requests/{Current!.id}/invitation_link")["invitation_link"]!;
        Wait(other.Post(Api + "party_users", new() { ["group_id"] = Current!.id, ["join_code"] = link.Split("code=")[1] }));
        host.Until(() => Current!.party_users.Count == 2, "the guest");

        host.ClickIn(SocialViewManager.ConversationPopupId, "Title");
        host.ClickIn("party_profile_popup", "Edit");
        host.ClickIn("party_edit_drawer", "Name");
        // The field already holds "Friday", so the typed text is added to it, with its leading
        // space.
        host.Type(" night");
        host.ClickIn("party_edit_drawer", "Save");
        // The name and the closed drawer are awaited together, since either may come first.
        host.UntilSame(
            () => ("Friday night", false),
            () => (Current!.name, PopupsScheduler.ContainsPopup("party_edit_drawer")),
            "the new name"
        );
        PopupsScheduler.Dismiss("party_profile_popup");

        var tokens = SignedIn.User!.game_tokens;
        host.ClickIn(SocialViewManager.ConversationPopupId, "PartyBanner");
        host.Until(
            () => PopupsScheduler.GetPopupFromList("parties_paid_features")?.SceneObject?.FindDeepChild("Bundle") != null,
            "what is sold"
        );
        // The bundles are given a moment before the third of them is clicked by its position.
        host.Seconds(0.6);
        host.Click(PopupsScheduler.GetPopupFromList("parties_paid_features")!.SceneObject!.FindDeepChild("Bundles")!.Children[2]);
        host.ClickIn("parties_paid_features", "Buy");
        host.ClickIn("parties_purchase_paid_features_confirmation", "Confirm");
        // The third bundle costs 500. Features and balance must both have changed, so neither a
        // free unlock nor a payment without features passes.
        host.Until(() => Current!.HasPaidFeatures() && SignedIn.User!.game_tokens == tokens - 500, "the features");

        // This popup was dismissed before the purchase and the test does not open it again, so the
        // purchase has to lead back to it.
        host.ClickIn("party_profile_popup", "Delete");
        host.ClickIn("party_delete_confirmation");
        host.Until(
            () =>
                Slice.parties.Count == 0
                && !SocialViewManager.IsConversationActive
                && !PopupsScheduler.ContainsPopup("party_profile_popup"),
            "the end"
        );
    }

    [Fact]
    public void A_party_begins_a_competition_for_nothing_and_waits_for_the_next()
    {
        Begin();
        SocialViewManager.ToggleSocialView(true, false);
        host.ClickIn(SocialViewManager.SocialViewPopupId, "CreateParty");
        host.ClickIn("create_party_popup", "Name");
        host.Type("Friday");
        // Enter has to do here what the Create button does in the test before.
        host.PressKey(Key.Enter);
        host.ClickIn("parties_welcoming_popup", "Ok");
        host.Until(() => Current?.IamCreator() == true, "the party");
        // Kept for later, when the conversation is opened again by its channel, "p_" and this id.
        var party = Current!.id;

        host.ClickIn(SocialViewManager.ConversationPopupId, nameof(PartyActivitiesButton));
        host.ClickIn("party_game_picker", "Vavader");
        BeginFirst();
        host.ClickIn("create_party_comp_by_preset", "Create");
        host.Until(
            () =>
                OurSceneManager.IsActive("InCompetition")
                && UniduxWrapper.State.GetState<CompetitionState>().CurrentCompetition
                    is { party_competition: true, game_module: "Vavader" },
            "its room",
            30
        );

        PopupsScheduler.DismissAll();
        host.Seconds(1);
        SocialViewManager.ShowConversationPopup($"p_{party}");
        host.ClickIn(SocialViewManager.ConversationPopupId, nameof(PartyActivitiesButton));
        // The same competition is picked a second time. Now a countdown has to appear, because the
        // next free one is not available yet.
        BeginFirst();
        host.Until(
            () => PopupsScheduler.GetPopupFromList("create_party_comp_by_preset")?.SceneObject?.GetInChildren<TimeCounter>() is not null,
            "the time until the next one"
        );

        // Clicks the first preset in the activities popup. It waits until the box is active,
        // pauses, and then looks it up anew, so the click goes to whatever box is there after the
        // pause.
        void BeginFirst()
        {
            host.Until(
                () =>
                    PopupsScheduler.GetPopupFromList("party_activities_popup")?.SceneObject?.GetInChildren<CompetitionPresetBoxHolder>()
                        is { Object.IsActive: true },
                "what is ready to begin"
            );
            host.Seconds(1);
            host.Click(
                PopupsScheduler.GetPopupFromList("party_activities_popup")!.SceneObject!.GetInChildren<CompetitionPresetBoxHolder>()!.Object
            );
        }
    }

    [Fact]
    public void A_link_leads_into_a_party_and_whoever_is_sent_away_is_told()
    {
        Begin();
        var party = FoundByOther(out var link);

        // Said before the player joins, so that its appearance later proves that earlier messages
        // are loaded too.
        Wait(
            other.Call(
                "symposium",
                "send_message",
                new JObject
                {
                    ["channel_id"] = $"p_{party["id"]}",
                    ["content"] = "welcome",
                    ["content_type"] = "text",
                    ["pseudo_message_id"] = "1",
                }
            )
        );
        DeepLinking.GoTo(link);
        host.Until(() => PopupsScheduler.ContainsPopup("party_join_popup"), "the question");
        host.ClickIn("party_join_popup");
        host.Until(
            () => Current is { name: "Others" } joined && joined.IamMember() && !PopupsScheduler.ContainsPopup("party_join_popup"),
            "that the player is in"
        );

        host.Until(
            () => ChatHelper.GetMessages($"p_{party["id"]}")?.Exists(message => message.Content() == "welcome") == true,
            "what was said before"
        );

        // This is the id of the membership, not of the player. The requests that change a rank or
        // remove somebody are addressed with it.
        var me = Current!.GetPartyUser(SignedIn.User!.id)!.id;
        Rank(MemberType.Admin);
        host.ClickIn(SocialViewManager.ConversationPopupId, "Title");
        host.Until(() => PopupsScheduler.ContainsPopup("party_profile_popup"), "its page");
        // Even as an admin, the player must not be offered to edit a party that somebody else
        // founded.
        Assert.False(PopupsScheduler.GetPopupFromList("party_profile_popup")!.SceneObject!.FindDeepChild("Edit")!.ActiveSelf);
        Rank(MemberType.Member);
        Wait(other.Send("DELETE", $"{Api}party_users/{me}", new() { ["group_id"] = party["id"] }));
        host.Until(
            () =>
                PopupsScheduler.ContainsPopup("party_deleted_popup") && Slice.parties.Count == 0 && !SocialViewManager.IsConversationActive,
            "the news"
        );

        // Changes the player's rank as the founder and waits until the player's client knows, so
        // that the next step does not run against the old rank.
        void Rank(string rank)
        {
            Wait(other.Send("PUT", $"{Api}party_users/{me}", new() { ["group_id"] = party["id"], ["member_type"] = rank }));
            host.Until(() => Current!.GetPartyUser(SignedIn.User!.id)!.member_type == rank, rank);
        }
    }

    [Fact]
    public void Whoever_was_sent_away_while_he_was_offline_finds_no_page_of_the_party()
    {
        Begin();
        var party = FoundByOther(out var link);
        DeepLinking.GoTo(link);
        host.ClickIn("party_join_popup");
        host.Until(() => Current?.IamMember() == true && !PopupsScheduler.ContainsPopup("party_join_popup"), "that the player is in");
        host.ClickIn(SocialViewManager.ConversationPopupId, "Title");
        host.Until(() => PopupsScheduler.ContainsPopup("party_profile_popup"), "its page");

        // Silence is set before the removal and lifted only after the connection is dropped. The
        // client thus misses the news and has to find out for itself once it is back.
        server.Control.Silent = true;
        var me = Current!.GetPartyUser(SignedIn.User!.id)!.id;
        Wait(other.Send("DELETE", $"{Api}party_users/{me}", new() { ["group_id"] = party["id"] }));
        server.Control.Drop(SignedIn.User!.id);
        server.Control.Silent = false;
        // Unlike in the test before, no message about the removal is awaited, only that the page
        // and the conversation close.
        host.Until(
            () => !PopupsScheduler.ContainsPopup("party_profile_popup") && !SocialViewManager.IsConversationActive,
            "the way out",
            30
        );
    }

    /// <summary>
    /// Founds a party named "Others" as the other player, and fetches its invitation link with a
    /// second request, since the link is not taken from the first answer.
    /// </summary>
    JToken FoundByOther(out string link)
    {
        var party = host.Await(
            other.Post(Api + "parties", new() { ["party"] = new JObject { ["name"] = "Others" } }),
            "the other's party",
            30
        ).Body["party"]!;
        link = (string)Wait(other: true, $"party_join_requests/{party["id"]}/invitation_link")["invitation_link"]!;
        return party;
    }

    void Begin()
    {
        host = new(server, new MemoryDisk());
        other = new(server.Address);
        // The list from before the player came home. The wait below compares references, so it
        // ends when the store holds a new list, even an empty one.
        var none = Slice.parties;
        host.ComeHome();
        // An empty list that comes late would take the party away again.
        host.Until(() => Slice.parties != none, "the player's parties");
        Wait(other.SignIn("another"));
        Wait(other.Connect());
    }

    /// <summary>
    /// Asks for a path as either player and gives back the JSON. The plain client needs the prefix
    /// in front of the path, while QuorzelAPI takes it without. For the player only success is
    /// handled, so a refused request leaves the answer null and the wait cannot succeed.
    /// </summary>
    JObject Wait(bool other, string path)
    {
        if (other)
            return JObject.Parse(host.Await(this.other.Send("GET", Api + path), path, 30).Text);
        JObject? answer = null;
        QuorzelAPI.Ask("get", path, onSuccess: got => answer = got);
        host.Until(() => answer is not null, path);
        return answer!;
    }

    /// <summary>
    /// Lets the player's client run on while the other's request is under way. A failed task never
    /// counts as done here.
    /// </summary>
    void Wait(Task task) => host.Until(() => task.IsCompletedSuccessfully, "the other client", 30);
}
