/*
 * Checks the list of clubs by clicking through it against a local server: which answer each row
 * offers, how a refused, sent and withdrawn request changes it, and that the news of an update
 * show once. Rows finds what is on the screen, and Type looks up the club behind a row in the
 * store, so the expected answer comes from the data and not from the row under test.
 */
using Quorzel.LocalServer;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Client.Tests.Clubs;

/// <summary>The list of clubs, and what one can do about each.</summary>
public sealed class ClubsHomeTests
{
    /// <summary>Who is asked answers in minutes, not within two seconds.</summary>
    const double PatientClub = 1 / 60.0;

    [Fact]
    public async Task Each_row_says_whether_one_can_join_ask_or_neither()
    {
        // A slow club leaves the request open long enough for the test to withdraw it with the
        // cancel button.
        await using var server = await LocalServerHost.StartAsync(FastServer.Usual with { Hurry = PatientClub });
        using var host = new PlayingHost(server, new MemoryDisk());
        host.ComeHome();
        host.Click("Clubs");
        host.Until(() => Rows().Length > 5, "the clubs");
        host.Seconds(1);

        // Being full is looked at before the type: an open club at 50/50 offers "Neither", at
        // 49/50 it offers "Join".
        foreach (var row in Rows())
        {
            var expected =
                row.members.Object.GetInChildren<Label>()!.Text == "50/50"
                    ? "Neither"
                    : Type(row) switch
                    {
                        "open" => "Join",
                        "private" => "Neither",
                        _ => "Request",
                    };
            // Single also fails if a row shows no answer, or two at once.
            Assert.Equal(expected, Assert.Single(row.answer.Children, part => part.ActiveSelf).Name);
        }

        var asked = Array.Find(Rows(), row => Type(row) == "closed")!;
        // Applies to one call: the same button pressed again below gets through.
        server.Control.Fail($"clubs/{asked.ClubId}/group_join_requests", 422, """{"error": "This club is full."}""");
        host.Click(asked.requestButton.Object);
        host.Until(() => PopupsScheduler.ContainsPopup("something_went_wrong"), "the refusal");
        Assert.True(asked.requestButton.Object.IsActive, "A refused request leaves the row as it was");
        PopupsScheduler.DismissAll();

        // The button rests for half a second.
        host.Seconds(0.6);
        host.Click(asked.requestButton.Object);
        host.Until(() => asked.cancelButton.Object.IsActive, "that the club is asked");
        host.Until(() => PopupsScheduler.ContainsPopup("joining_club"), "what comes next");
        PopupsScheduler.DismissAll();
        host.Seconds(1);
        host.Click(asked.cancelButton.Object);
        host.Until(() => asked.requestButton.Object.IsActive, "that it can be asked again");

        host.Click(Array.Find(Rows(), row => row.joinButton.Object.IsActive)!.joinButton.Object);
        host.Until(
            () => PopupsScheduler.ContainsPopup("joining_club") && InClubScene.ins.OrNull()?.home.IsActive == true,
            "the welcome inside"
        );
    }

    [Fact]
    public async Task What_an_update_has_brought_is_told_once()
    {
        await using var server = await LocalServerHost.StartAsync(FastServer.Usual);
        using var host = new PlayingHost(server, new MemoryDisk());
        host.ComeHome();
        // A stored value unlike the current one is what makes the popup due.
        StorageHelper.WriteStorage(StorageHelper.WhatsNew, "an earlier one");
        host.Click("Clubs");
        host.ClickIn("club_whats_new");
        host.Until(() => PopupsScheduler.IsListEmpty(), "that it goes");
        // Does what a second visit would do, and must find nothing left to tell.
        ClubsScene.StartWhatsNewPopup();
        Assert.True(PopupsScheduler.IsListEmpty());
    }

    static GroupsListItem[] Rows() => [.. Scenes.FindAll<GroupsListItem>().Where(row => row.Object.IsActive)];

    /// <summary>
    /// Rows are matched by name, and the label may hold the name as RunTimeTextFixer has changed
    /// it, so both forms are compared.
    /// </summary>
    static string Type(GroupsListItem row) =>
        ClubFact.TypeOf(
            UniduxWrapper
                .State.GetState<ClubsState>()
                .clubsList!.Find(club => club.name == row.clubName.Text || RunTimeTextFixer.Fix(club.name) == row.clubName.Text)!
        );
}
