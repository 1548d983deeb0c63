/*
 * Checks what players see when a game is over: the newer and the older summary, and the
 * explanation that may come before them. The first three tests open a finished state, build the
 * summary's template under a canvas and read its labels. The last one goes through the real scene
 * change and ends the game there, because it is about the order in time. Resources have to be
 * registered before a template can be loaded.
 */
using Newtonsoft.Json.Linq;

namespace Quorzel.Client.Tests.Games;

public sealed class SummaryTests : TableStage
{
    /// <summary>
    /// The last two columns list seats, a colon and then scores. Partners share one score, hence
    /// "0+2:31". Without partners a loser shares the stage with all who lost, and in a draw the
    /// viewer stands there alone. A watcher, seat -1, sees the winners on stage.
    /// </summary>
    [Theory]
    // Whoever looks at it stands on the stage, with those who have won or lost like him.
    [InlineData(0, true, 4, "[[0,\"31\"],[2,\"31\"]]", "[[1,\"9\"],[3,\"9\"]]", "You won!", "0+2:31", "1+3:9")]
    [InlineData(1, true, 4, "[[0,\"31\"],[2,\"31\"]]", "[[1,\"9\"],[3,\"9\"]]", "Better luck next time", "1+3:9", "0+2:31")]
    [InlineData(-1, true, 4, "[[1,\"31\"],[3,\"31\"]]", "[[0,\"9\"],[2,\"9\"]]", "Game over", "1+3:31", "0+2:9")]
    [InlineData(0, null, 4, "[[2,\"5\"]]", "[[0,\"1\"],[1,\"2\"],[3,\"4\"]]", "Better luck next time", "0+1+3:1+2+4", "2:5")]
    [InlineData(2, null, 3, "[[2,\"5\"]]", "[[0,\"1\"],[1,\"2\"]]", "You won!", "2:5", "0+1:1+2")]
    [InlineData(0, null, 4, "[[0,\"7\"],[1,\"7\"],[2,\"7\"]]", "[[3,\"1\"]]", "It's a draw!", "0:7", "1+2+3:1+7+7")]
    public void Rows_and_heading_depend_on_who_looks(
        int me,
        bool? partners,
        int players,
        string winners,
        string losers,
        string heading,
        string stage,
        string others
    )
    {
        // The expected headings are English, so the language is stored before the summary is
        // built.
        StorageHelper.WriteStorage(StorageHelper.LanguageKey, "English");
        Resources.Register(typeof(State).Assembly);
        // Taken from the expected heading, so a new test case for a draw must have "draw" in it.
        var isDraw = heading.Contains("draw");
        // With two dollar signs, single braces are plain JSON and only double ones insert a value.
        // Null for partners is written as a JSON null.
        Open(
            $$""" "state":"after_hands","partnering":{{Json.Write(partners)}},"final_result":{"winners":{{winners}},"losers":{{losers}},"draw":{{Json.Write(isDraw)}} } """,
            players: players,
            me: me
        );
        var summary = Scenes.Place(
            new SceneObject("Popups")
            {
                Components = { new Canvas(), new CanvasScaler() },
                Children = { Resources.Load<Template>("Prefabs/Popups/Games/All/GameSummaryNew")!.Build() },
            }
        );
        Host.Seconds(1);

        Assert.Equal(heading, summary.FindDeepChild("Result")!.Get<Label>()!.Text);
        Assert.Equal(stage, Shown("Players"));
        Assert.Equal(others, Shown("Others"));
        // A phrase finds its speaker.
        Assert.NotNull(Scenes.FindWithTag("SummaryPlayer0"));

        // Reads the seat from the object's name, so "Player2" gives "2", and the scores from
        // labels named ScoreText. These are separate children, which is why the two lists are
        // joined separately.
        string Shown(string part)
        {
            var children = summary.FindDeepChild(part)!.Children;
            return Join(
                    children
                        .Where(child => child.Name.StartsWith("Player", StringComparison.Ordinal))
                        .Select(player => player.Name["Player".Length..])
                )
                + ":"
                + Join(children.Where(child => child.Name == "ScoreText").Select(score => score.Get<Label>()!.Text));
        }

        // Sorted, so the test does not depend on the order in which rows are laid out.
        static string Join(IEnumerable<string> texts) => string.Join('+', texts.Order());
    }

    [Fact]
    public void The_older_summary_of_a_ranked_game_tells_its_points_and_leads_to_the_season()
    {
        Resources.Register(typeof(State).Assembly);
        var players = $$"""[{"id":{{Me}},"zozura_user_id":5,"points":130},{"id":8,"points":40}]""";
        Open(
            """ "state":"after_hands","game_type":"zozura","new_points":[30,-20],"final_result":{"winners":[[0,"31"]],"losers":[[1,"9"]],"draw":false},"players_info": """
                + players,
            players: 2
        );
        var summary = Scenes.Place(
            new SceneObject("Popups")
            {
                Components = { new Canvas(), new CanvasScaler() },
                Children = { Resources.Load<Template>("Prefabs/Popups/Games/All/GameSummary")!.Build() },
            }
        );
        // The change in points gets a sign and stands before the total: 30 becomes "+30" beside
        // 130, and -20 stays as it is beside 40.
        Assert.Equal(["+30", "130"], Told("Player0"));
        Assert.Equal(["-20", "40"], Told("Player1"));
        var asked = 0;
        SharedEvents.SeasonPlayerChosen.Add(id => asked = id);
        // The season is asked for by zozura_user_id, here 5, and not by the player's id.
        summary.FindDeepChild("MyProfile")!.Get<Button>()!.Clicked.Raise();
        Assert.Equal(5, asked);

        string[] Told(string player) =>
            [.. summary.FindDeepChild(player)!.FindDeepChild("Season")!.Children.Select(part => part.Get<Label>()!.Text)];
    }

    [Fact]
    public void Those_who_want_to_play_on_are_counted()
    {
        Resources.Register(typeof(State).Assembly);
        Open(""" "state":"after_hands","next_game_players":[] """);
        var summary = Scenes.Place(
            new SceneObject("Popups")
            {
                Components = { new Canvas() },
                Children = { Resources.Load<Template>("Prefabs/Popups/Games/All/GameSummaryNew")!.Build() },
            }
        );
        var count = summary.FindDeepChild("Count")!;
        Host.Seconds(1);
        // An empty list hides the counter. Two seats on the list show it at once with their
        // number, without any frame in between.
        Assert.False(count.IsActive);
        Apply("next_game_players = [2,3]");
        Assert.True(count.IsActive);
        Assert.Equal("2", count.GetInChildren<Label>()!.Text);
    }

    /// <summary>
    /// In the first case the summary follows by itself. In the other two, a reason in the state or
    /// a game given up puts an explanation first, which waits for a click.
    /// </summary>
    [Theory]
    [InlineData("", false)]
    [InlineData("ingame.errors.banned", false)]
    [InlineData("", true)]
    public void The_summary_comes_once_the_end_is_explained(string reason, bool isGivenUp)
    {
        // The module is swapped before the scene loads, so that its Conclude is the one asked when
        // the game ends.
        if (isGivenUp)
            GameStore.EnterGame("Vavader", new GivenUp());
        Resources.Register(typeof(State).Assembly);
        Resources.Register(
            new Template("Scenes/Games/Vavader", () =>
                new SceneObject { Components = { new InGameData() }, Children = { PlayerUI.Seat(0), PlayerUI.Seat(2) } }
            )
        );
        Scenes.Place(StartScene.Build());
        SignedIn.Settings!.new_game_summary = true;
        // The id is the one that GameStore.GameID reports for an opened test state.
        UniduxWrapper.Dispatch(GameListReducer.ActionType.UpdateGoToGame, new JObject { ["gameID"] = 4711 });
        OurSceneManager.GoToScene("InGame");
        Host.Until(() => !OurSceneManager.loadingScene);
        Open(""" "state":"in_hand","hs":{} """);
        Host.Frames(3);

        // Sent as one batch with the state last, so the result and the reason are written ahead of
        // the move to after_hands.
        Apply(
            "final_result = {\"winners\":[[2,\"31\"]],\"losers\":[],\"draw\":false}",
            $"game_end_reason_localized = \"{reason}\"",
            "state = \"after_hands\""
        );
        Host.Seconds(0.2);
        Assert.Null(Scenes.Find("GameSummaryNew"));
        if (reason != "" || isGivenUp)
        {
            // Three seconds are well beyond the one second allowed below, so a summary that came
            // by itself would be caught here.
            Host.Seconds(3);
            Assert.Null(Scenes.Find("GameSummaryNew"));
            Host.Click("Continue");
        }
        Host.Until(() => Scenes.Find("GameSummaryNew") != null, "the summary", 1);
        Assert.NotNull(Scenes.Find("WinnerStars(Clone)"));
        // The summary must also stay: two seconds later it is still active.
        Host.Seconds(2);
        Assert.True(Scenes.Find("GameSummaryNew")!.IsActive);
    }

    /// <summary>
    /// Stands for a game that ends by resignation. It shows that message whatever the result says
    /// and ignores how long the closing effect lasts.
    /// </summary>
    sealed class GivenUp : Vavader
    {
        public override void Conclude(PreSummaryPopUp popup, float effectLasts) => popup.ShowResign();
    }
}
