using Newtonsoft.Json.Linq;
using Quorzel.Client.Tests.Connection;
using Quorzel.LocalServer;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Client.Tests.Games;

public sealed class NewTableTests
{
    [Fact]
    public async Task What_is_chosen_is_what_is_played()
    {
        await using var server = await LocalServerHost.StartAsync(FastServer.Usual);
        using var host = new PlayingHost(server, new());
        host.ComeHome();
        host.Click("CreateGame");
        host.Until(() => Scenes.Find("Create") is { IsActive: true }, "the popup");
        host.Seconds(1);
        foreach (var choice in new Place[] { Option("Score", 2), Option("Speed", 2), Option("Type", 0), "Kick" })
            host.Click(choice);
        host.Seconds(1);
        host.Click("Create");
        host.Until(() => Scenes.Find("StartInvitePopUp") is { IsActive: true }, "the table", 30);
        Assert.Equal(
            "61 8 False ",
            string.Join(
                ' ',
                GameStore.Read("game_options.final_score"),
                GameStore.Read("game_options.play_timeout"),
                GameStore.Read("game_options.no_kick_or_reseat"),
                GameStore.Read("password")
            )
        );

        RegularGamesActions.RequestPublicGames();
        host.Until(
            () => UniduxWrapper.State.GetState<GameListState>().games?.Any(game => game.id == GameStore.GameID) == true,
            "the table among the public ones"
        );
    }

    [Theory]
    [InlineData("Tarneeb400", """{"final_score":41,"play_timeout":20}""", 4)]
    [InlineData("KoutBo4", """{"final_score":101,"play_timeout":20}""", 4)]
    [InlineData("Chess", """{"play_timeout":20,"chess_player_time":600}""", 4)]
    [InlineData("Batak", """{"play_timeout":20,"num_rounds":5}""", 4)]
    [InlineData("Concan", """{"play_timeout":20}""", 4)]
    [InlineData("Baloot", """{"qoyod":"false","play_timeout":20}""", 4)]
    [InlineData("Brazilian", """{"play_timeout":20,"direct_mode":false,"final_score":1000}""", 4)]
    [InlineData("Trix", """{"play_timeout":20,"close_doubled_cards":false}""", 4)]
    public void A_game_begins_with_its_own_options(string game, string options, int players)
    {
        using var popup = new Popup(game);
        var sent = popup.Create();
        Assert.Equal(options, Json.Write(sent["game_options"]!));
        Assert.Equal(players, (int)sent["num_players"]!);
        Assert.Matches("^[0-9]{4}$", (string?)sent["password"]);
        Assert.True((bool)sent["free_chat"]!);
    }

    [Theory]
    [InlineData("Baloot", """{"game_options":{"qoyod":"false"},"app_theme_id":null}""")]
    [InlineData("Estimation", """{"game_options":{"num_rounds":18},"app_theme_id":null}""")]
    [InlineData("Brazilian", """{"game_options":{"num_players":4,"direct_mode":false,"final_score":1000},"app_theme_id":null}""")]
    [InlineData("Handgame", """{"game_options":{"num_players":2},"app_theme_id":null}""")]
    public void Playing_at_once_tells_the_few_choices_there_are(string game, string options)
    {
        using var popup = new Popup(game, () => GameStore.EnterGame("Handgame", new ForTwoToFour()), "Games/PlayNowPopup");
        popup.Click("Casual");
        Assert.Equal(options, Json.Write(JArray.Parse(Assert.Single(popup.Sent("play_now")))[2][2]!));
    }

    [Fact]
    public void A_private_table_needs_a_password_and_a_public_one_has_none()
    {
        using var popup = new Popup("Vavader");
        var field = Scenes.Find("Password")!.Get<TextField>()!;
        field.Text = "";
        Assert.Empty(popup.Press());

        popup.Click(Option("Type", 0));
        var sent = popup.Create();
        Assert.Equal(("", false), ((string?)sent["password"], (bool)sent["free_chat"]!));
    }

    [Fact]
    public void Only_members_say_who_may_come_and_stay()
    {
        using var popup = new Popup("Vavader");
        popup.Click("Kick");
        Assert.True(PopupsScheduler.ContainsPopup("join_quorzel_zorva"));
        PopupsScheduler.Dismiss("join_quorzel_zorva");
        var level = Scenes.Find("Level")!.Get<Slider>()!;
        level.Value = 5;
        Assert.Equal(1, level.Value);
        PopupsScheduler.Dismiss("join_quorzel_zorva");

        SignedIn.User!.zorva_left = 3;
        level.Value = 5;
        popup.Click("Kick");
        popup.Click("Leaving");
        var sent = popup.Create();
        Assert.Equal((5, true, true), ((int)sent["by_level"]!, (bool)sent["no_kick_or_reseat"]!, (bool)sent["punishable"]!));
    }

    [Fact]
    public void A_number_of_players_is_remembered_even_when_it_is_no_longer_offered()
    {
        using var popup = new Popup("Handgame", () =>
        {
            GameStore.EnterGame("Handgame", new ForTwoToFour());
            StorageHelper.ES3_Save("HandgamePlayersOption", 5);
        });
        Assert.Equal(0, Scenes.Find("Players")!.Get<QuorzelGenericSegmentedButton>()!.currentIndex);
        Assert.Equal(5, (int)popup.Create()["num_players"]!);
        popup.Open();
        popup.Click(Option("Players", 2));
        Assert.Equal(4, (int)popup.Create()["num_players"]!);
        Assert.Equal(4, StorageHelper.ES3_Load("HandgamePlayersOption", 0));
    }

    static Place Option(string choice, int index) => Scenes.Find(choice)!.Get<QuorzelGenericSegmentedButton>()!.segmentButtons[index];

    sealed class ForTwoToFour : Quorzel.Games.Core.Game
    {
        public override bool ShouldHavePreDrop() => false;

        public override List<List<JToken>> GetRoundScores() => [];

        public override int? GetDefaultNumOfPlayers() => 2;

        public override int[] NumOfPlayersNewGameOptions() => [2, 3, 4];
    }

    /// <summary>The popup for a new table, and what it sends.</summary>
    sealed class Popup : IDisposable
    {
        readonly OnlineHost online = new();
        readonly string path;

        public Popup(string game, Action? before = null, string path = "Games/NewGamePopUp")
        {
            this.path = path;
            online.Socket.Accept();
            before?.Invoke();
            SignedIn.User!.level = 9;
            SignedIn.Settings!.trix_close_doubled_cards_friendly = true;
            UniduxWrapper.State.GetState<GameListState>().gameName = game;
            Open();
        }

        public void Open()
        {
            online.Socket.Sent.Clear();
            PopupsScheduler.Show(new BasePopup("opened") { TemplatePath = path });
            online.Host.Seconds(1);
        }

        public void Click(Place name)
        {
            online.Host.Click(name);
            online.Host.Seconds(0.6);
        }

        public string[] Press()
        {
            Click("Create");
            return Sent("create_game_state");
        }

        public string[] Sent(string call) => [.. online.Socket.Sent.Where(sent => sent.Contains(call, StringComparison.Ordinal))];

        public JObject Create() => (JObject)Json.Parse((string)JArray.Parse(Assert.Single(Press()))[2][2]!);

        public void Dispose() => online.Dispose();
    }
}
