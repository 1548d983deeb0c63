using Quorzel.LocalServer;
using Quorzel.Models;
using Quorzel.Shared.UI.DesignSystem.Buttons;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Client.Tests.Competitions;

public sealed class CreatingTests
{
    [Theory]
    [InlineData(4, 1, "", 1, 8, 2400)]
    [InlineData(2, 1, "", 1, 4, 1200)]
    [InlineData(4, 1, "10000", 1, 8, 12_400)]
    [InlineData(4, 1, "50000", 1, 8, 55_000)]
    [InlineData(6, 0, "5", 3, 4, 3615)]
    [InlineData(4, 3, "900000000", 5, 32, 4_950_000_000)]
    public void The_price_is_the_prize_and_the_seats_or_a_tenth(
        int seatsPerGame,
        int rounds,
        string prize,
        int count,
        int seats,
        long price
    )
    {
        var options = new OptionsState
        {
            seats_per_comp = seatsPerGame,
            numRounds = rounds,
            prize = prize,
            CompsCount = count,
        };
        Assert.Equal((seats, price), (options.Seats, options.price));
    }

    [Theory]
    [InlineData(60, "11")]
    [InlineData(330, "7")]
    [InlineData(180, "9")]
    public void Only_hours_to_come_are_offered_and_sent_as_the_server_counts_them(int minutesAhead, string sentHour)
    {
        using var host = new ClientHost();
        host.Clock.Zone = TimeZoneInfo.CreateCustomTimeZone("Here", TimeSpan.FromMinutes(minutesAhead), null, null);
        Assert.Equal(
            Time.Now.Hour < 23 ? ("Today", Time.Now.Hour + 1) : ("Tomorrow", 0),
            (OptionsState.Days()[0], int.Parse(OptionsState.Hours(OptionsState.Days()[0])[0][..2]))
        );
        Assert.Equal(24, OptionsState.Hours(OptionsState.Days()[^1]).Length);

        var options = new OptionsState { startDate = "2031-05-06", startTime = "09:00" };
        Assert.Equal(("2031-05-06", sentHour), Start());
        options.startDate = options.startTime = "";
        Assert.Equal(("", ""), Start());

        (string?, string?) Start() =>
            options.CompetitionOptions()["competition"] is { } sent ? ((string?)sent["start_date"], (string?)sent["round_hour"]) : default;
    }

    [Fact]
    public void A_planned_competition_begins_at_the_server_s_hour() =>
        Assert.Equal(
            new DateTime(2031, 5, 6, 17, 0, 0, DateTimeKind.Utc),
            CompetitionStatus.StartOf(Json.Read<Competition>("""{"start_date": "2031-05-06", "round_hour": 20}""")!)
        );

    [Fact]
    public async Task A_player_fills_in_the_form_and_finds_himself_in_the_room_of_his_competition()
    {
        await using var server = await LocalServerHost.StartAsync(FastServer.Usual);
        using var host = new PlayingHost(server, new MemoryDisk(), language: "English");
        host.ComeHome();
        var before = SignedIn.User!.game_tokens;
        OurSceneManager.GoToScene("AllCompetitions");
        host.Until(() => OurSceneManager.GetActiveScene() == "AllCompetitions" && !OurSceneManager.loadingScene, "the list");
        host.Seconds(1);
        host.Click("CreateCompetitionPopUp");
        host.Until(() => Scenes.FindAll<CreateCompetitionRenderer>().Count == 1, "the form");
        host.Seconds(1);
        var form = Scenes.FindAll<CreateCompetitionRenderer>()[0].form;

        Assert.Equal("create_comp_msg", Refused());
        host.Click(form.entryFee.Object);
        host.Type("-2x0");
        host.Click(form.prize.Object);
        host.Type("1000");
        Assert.Equal("create_comp_msg", Refused());
        form.gameTurnTimer.Component.Value = 3;
        host.Click(form.joinCodeToggle.Object);
        Assert.True(form.autoAcceptToggle.Component.isOn);
        Assert.Equal("comp_entrance", Refused(isAnswered: true));
        host.Until(
            () =>
                UniduxWrapper.State.GetState<CompetitionState>().CurrentCompetition
                    is { join_code.Length: 6, entry_fee: 20, prize: 1000, num_seats: 8, play_timeout: 20 }
                && CompetitionsHelper.isOrganizer(),
            "the room",
            10
        );
        host.Until(() => SignedIn.User!.game_tokens == before - 3400, "the price");

        // What a press on the button brings up.
        string Refused(bool isAnswered = false)
        {
            host.Seconds(0.6);
            host.Click(form.createButton.Object);
            host.Until(
                () => PopupsScheduler.ContainsPopup("create_comp_msg") || PopupsScheduler.ContainsPopup("comp_entrance"),
                "an answer"
            );
            var shown = PopupsScheduler.ContainsPopup("create_comp_msg") ? "create_comp_msg" : "comp_entrance";
            host.Seconds(0.6);
            if (isAnswered)
                host.Click(PopupsScheduler.GetPopupFromList(shown)!.SceneObject!.GetInChildren<UIButton>()!.Object);
            else
                PopupsScheduler.Dismiss(shown);
            host.Seconds(0.3);
            return shown;
        }
    }

    /// <summary>Only the game itself knows that there is something to choose.</summary>
    [Fact]
    public async Task What_a_game_lets_its_players_choose_stands_in_both_forms_and_on_the_page_of_its_competition()
    {
        await using var server = await LocalServerHost.StartAsync(FastServer.Usual);
        using var host = new PlayingHost(server, new MemoryDisk(), language: "English");
        host.ComeHome();
        GameStore.EnterGame("Batak", new ForAFewRounds());
        UniduxWrapper.State.GetState<GameListState>().gameName = "Batak";
        PopupsScheduler.Show(new BasePopup("table") { TemplatePath = "Games/NewGamePopUp" });
        host.Seconds(1);
        Assert.True(Scenes.FindFirst<NewGamePopUp>()!.numOfRoundsOption.Object.IsActive);
        PopupsScheduler.DismissAll();
        host.Seconds(1);

        // As from a party's chat, which opens over the room of another competition.
        OurSceneManager.GoToScene("InCompetition");
        host.Until(() => OurSceneManager.IsActive("InCompetition") && !OurSceneManager.loadingScene, "the other room");
        UniduxWrapper.Dispatch(CompetitionReducer.ActionCreator.UpdateGameModule("Batak"));
        CompetitionsHelper.CheckCreatePermission(SignedIn.User!, showNewCompsCreationPopup: false, "");
        host.Until(() => Scenes.FindAll<CreateCompetitionRenderer>().Count == 1, "the form");
        host.Seconds(1);
        var form = Scenes.FindAll<CreateCompetitionRenderer>()[0].form;
        form.entryFee.Component.Text = "0";
        form.prize.Component.Text = "100";
        form.gameTurnTimer.Component.Value = 3;
        host.Click(form.optionsParent.GetInChildren<GameOptionRenderer>()!.button.segmentButtons[1]);
        host.Click(form.createButton.Object);
        host.Until(() => PopupsScheduler.ContainsPopup("comp_entrance"), "the question");
        host.Seconds(0.6);
        host.ClickIn("comp_entrance");
        host.Until(() => UniduxWrapper.State.GetState<CompetitionState>().CurrentCompetition is { num_rounds: 2 }, "the room", 10);

        PopupsScheduler.Show(new BasePopup("told") { TemplatePath = "Competitions/CompetitionInfoPopUp" });
        host.Seconds(1);
        Assert.Equal("9", Scenes.Find("num_rounds")!.Find("Value")!.Get<Label>()!.Text);
    }

    sealed class ForAFewRounds : Quorzel.Games.Core.Game
    {
        public override IEnumerable<TableChoice> Choices =>
            [new("num_rounds", 3, 9) { Term = "create_game.rounds", For = ChosenFor.NewTable | ChosenFor.Competition }];

        public override bool ShouldHavePreDrop() => false;

        public override List<List<Newtonsoft.Json.Linq.JToken>> GetRoundScores() => [];
    }
}
