using Quorzel.Client.Tests.Connection;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;
using Quorzel.Shared.UI.Popups.Core.Helpers;

[assembly: FrameExample(
    "go_to_competition",
    """[{"id": 7, "state": "organizing", "user": {"id": 2}, "players": [{"id": 3, "user": {"id": 1001}}]}]"""
)]
[assembly: FrameExample("updateCompetition", """[{"id": 7, "state": "running", "competition_games": [{"id": 1, "round": 0}]}]""")]
[assembly: FrameExample("competition_enqueued", """[{"queue_timeout": 12.5}]""")]
[assembly: FrameExample("competitions_dequeued", """[{"matchmaking_success": false}]""")]

namespace Quorzel.Client.Tests.Competitions;

public sealed class CompetitionActionsTests : IDisposable
{
    readonly ScriptedServer server = new();

    public void Dispose() => server.Dispose();

    static Competition? Open => UniduxWrapper.State.GetState<CompetitionState>().CurrentCompetition;

    [Theory]
    [InlineData("""{"id": 7, "entry_fee": 0}""", """{"hide_deduction_popup_for_free_comps": true}""", "", "tokens")]
    [InlineData("""{"id": 7, "entry_fee": 50}""", "{}", "comp_entrance_popup", "generic_ticket")]
    [InlineData("""{"id": 7, "entry_fee": 5000}""", "{}", "not_enough_tokens", null)]
    [InlineData("""{"id": 7, "entry_fee": 0, "group": {"id": 4, "name": "Falcons"}}""", "{}", "comp_not_in_group", null)]
    public void What_joining_asks_depends_on_what_the_player_has(string competition, string settings, string popup, string? payment)
    {
        server.Answer("post api/v4/competitions/7/competition_users", "{}");
        StorageHelper.UpdateCachedItemValue(
            new()
            {
                id = 1,
                custom_value = "60",
                applies_on = "competition",
            },
            "{}",
            useIdAsKey: true
        );
        SignedIn.User!.competition_tickets = [new() { id = 1, count = 1 }];
        Json.ReadInto(Json.Parse(settings), SignedIn.Settings!);
        CompetitionActions.JoinCompetition(Json.Read<Competition>(competition)!, "competition_list");
        if (popup != "")
            Assert.True(PopupsScheduler.ContainsPopup(popup));
        if (popup == "comp_entrance_popup")
            PopupsScheduler.GetPopupFromList(popup)!.Buttons![0].Callback!();
        Assert.Equal(
            payment is null
                ? []
                :
                [
                    $$"""post api/v4/competitions/7/competition_users {"payment_method":"{{payment}}","source":"competition_list","source_id":null,"join_code":null,"ai_character_id":null}""",
                ],
            server.Asked
        );
    }

    [Theory]
    [InlineData(true, "comp_entrance_popup")]
    [InlineData(false, "new_join_competition_popup")]
    public void In_the_older_room_a_ticket_pays_for_a_player_s_competition(bool isInOlderRoom, string popup)
    {
        StorageHelper.UpdateCachedItemValue(
            new()
            {
                id = 1,
                custom_value = "120",
                applies_on = "competition",
            },
            "{}",
            useIdAsKey: true
        );
        SignedIn.User!.competition_tickets = [new() { id = 1, count = 1 }];
        CompetitionActions.JoinCompetition(
            new()
            {
                id = 7,
                entry_fee = 100,
                user = new() { id = 5 },
            },
            "competition_list",
            isInOlderRoom: isInOlderRoom
        );
        Assert.True(PopupsScheduler.ContainsPopup(popup));
    }

    [Fact]
    public void The_search_shows_the_price_of_what_is_searched_for()
    {
        server.Answer("post api/v4/competitions/7/competition_users", "{}");
        (SignedIn.Settings!.use_comp_matchmaking_animated_suits_layout, SignedIn.User!.game_tokens) = (true, 1000);
        Join(new() { id = 7, entry_fee = 100 });
        Assert.Equal("", PriceIn("arenas_enqueued"));
        Join(
            new()
            {
                rapid_competition = true,
                rapid_competition_id = 3,
                entry_fee = 200,
            }
        );
        Assert.Contains("200", PriceIn("competition_enqueued"));

        void Join(Competition competition)
        {
            CompetitionActions.JoinCompetition(competition, "competition_list");
            PopupsScheduler.GetPopupFromList("comp_entrance_popup")!.SceneObject!.FindDeepChild("Go")!.Get<Button>()!.Clicked.Raise();
        }

        string PriceIn(string search)
        {
            server.Push(search, """[{"queue_timeout": 5}]""");
            var shown = Scenes.FindFirst<CompetitionsMatchmakingSuitsAnimation>()!;
            var price = shown.searched.ActiveSelf ? shown.fee.Text : "";
            PopupsScheduler.DismissAll();
            server.Host.Frames(3);
            return price;
        }
    }

    [Fact]
    public void An_organizer_bans_for_the_reason_that_he_has_chosen()
    {
        CompetitionPopupsHelper.ShowCompetitionBanUserPopUp();
        server.Host.Frames(2);
        var popup = Scenes.FindFirst<BanPopUp>()!;
        popup.reason.segmentButtons[1].Clicked.Raise();
        popup.Object.FindDeepChild("Submit")!.Get<Button>()!.Clicked.Raise();
        server.Host.Frames(2);
        Assert.Contains("bad_complaint", Assert.Single(server.Asked), StringComparison.Ordinal);
    }

    [Fact]
    public void Others_are_asked_in_the_ways_that_the_server_offers()
    {
        SignedIn.Settings!.competition_share_external = true;
        CompetitionActions.GoToCompetition(new() { id = 7, game_module = "Vavader" });
        Scenes.Place(new SceneObject("Room") { Components = { new Canvas() }, Children = { CompetitionSharing.Build() } });
        server.Host.Frames();
        Assert.False(Scenes.Find("Messenger") is { IsActive: true });
        Scenes.Find("DirectShare")!.Get<Button>()!.Clicked.Raise();
        Assert.EndsWith(
            "competitions/7",
            ((BasePopup<ShareSheetParameters>)PopupsScheduler.GetPopupFromList("share_sheet")!).Parameters.Text.Split('\n')[^1].Trim(),
            StringComparison.Ordinal
        );
    }

    [Fact]
    public void A_second_press_waits_for_the_answer_to_the_first()
    {
        server.Answer("post competitions/7/start", "", 500);
        CompetitionActions.StartGame(7, autoShuffle: true);
        CompetitionActions.StartGame(7, autoShuffle: true);
        Assert.Single(server.Asked);
        server.Host.Until(() => PopupsScheduler.ContainsPopup("something_went_wrong"));

        server.Answer("post competitions/7/start", "", 204);
        CompetitionActions.StartGame(7, autoShuffle: true);
        server.Host.Until(() => PopupsScheduler.ContainsPopup("comp_shuffled"));
    }

    [Theory]
    [InlineData("accept", 500, "comp_full_popup")]
    [InlineData("kick", 500, "something_went_wrong")]
    [InlineData("kick", 406, "comp_kick_limit")]
    public void The_organizer_learns_why_a_player_stays(string trigger, int status, string popup)
    {
        server.Answer("post competitions/7/competition_users/3/handle.json", """{"msg": "Three a day"}""", status);
        CompetitionActions.HandlePlayer(trigger, 7, 3);
        server.Host.Until(() => PopupsScheduler.ContainsPopup(popup));
        Assert.Equal([$"post competitions/7/competition_users/3/handle.json trigger={trigger}"], server.Asked);
    }

    [Fact]
    public void The_room_shows_the_competition_asked_for_last()
    {
        server.Answer("get competitions/7", """{"id": 7}""");
        server.Answer("get competitions/8", """{"id": 8}""");
        CompetitionActions.GetCompetition(8);
        CompetitionActions.GetCompetition(7);
        server.Host.Until(() => Open != null);
        server.Host.Frames(5);
        Assert.Equal(7, Open!.id);
    }

    [Fact]
    public void News_reach_the_open_competition_alone()
    {
        CompetitionActions.GoToCompetition(new() { id = 7 });
        server.Push("updateCompetition", """[{"id": 8, "state": "running"}]""");
        Assert.Null(Open!.state);
        server.Push("updateCompetition", """[{"id": 7, "state": "running"}]""");
        Assert.Equal("running", Open.state);
    }
}
